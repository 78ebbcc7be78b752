/*
 * Names a board cell; equal coordinates make equal places, also as keys.
 */
namespace LevelWorkshop.Puzzles;

internal readonly record struct Place(int Row, int Column);
