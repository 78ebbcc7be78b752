/*
 * Builds the scene that several benches draw: a gradient picture, a bed and 11 by 11 numbered
 * cells under one root in a headless game. The constructor does all of it and then advances the
 * game half a second, so a caller gets a board that has already been through its first frames. The
 * board owns the game, and disposing of it ends both.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Hosting.Headless;
using Engine.Scene;
using Engine.Typography;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using SkiaSharp;

namespace FrameBench;

/// <summary>A full board over a landscape: 121 cells with their numbers, and a rack.</summary>
internal sealed class Board : IDisposable
{
    public const int Side = 11;
    public const float Cell = 98;
    private const float Top = 700;
    private static readonly CellLook[] Looks = [CellLook.Given, CellLook.Correct, CellLook.Filled, CellLook.Empty];

    public Board()
    {
        Game = new HeadlessGame();
        Root = new Node("Board", Game.Host.Stage.AddScene("Bench").Node);
        Root.Rect.Fill();
        Background = Root.Add<Image>(image => image.Sprite = Sky());
        Bed = Surfaces.Part(Root, BedPart, 0, Top + Side * Cell / 2, Side * Cell, Side * Cell);
        for (var i = 0; i < Side * Side; i++)
            AddCell(i);
        Game.Advance(0.5);
    }

    public HeadlessGame Game { get; }

    public Node Root { get; }

    public Image Background { get; }

    public PartView Bed { get; }

    /// <summary>
    /// Filled row by row, so entry 12 is the second cell of the second row. HandDrawn reads the
    /// faces and numbers from here.
    /// </summary>
    public List<(PartView Face, TextLabel Number)> Cells { get; } = [];

    public static BedPart BedPart => Parts.Bed([SKRect.Create(0, 0, Side, Side)], Cell);

    public void Dispose() => Game.Dispose();

    private static Sprite Sky() => Sprite.Painted("Sky", new Vector2(1179, 2556), static (canvas, size) =>
    {
        using var shader = SKShader.CreateLinearGradient(
            new SKPoint(0, 0), new SKPoint(0, size.Y), [new SKColor(0xFF8FC7E8), new SKColor(0xFFF7D9B0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawPaint(paint);
    });

    private void AddCell(int index)
    {
        // Gives the centre of the cell, with x counted from the middle column and y downwards from
        // Top. Index 0 lands at (-490, 749) and index 120 at (490, 1729); the row needs the
        // integer division.
        var (x, y) = ((index % Side - (Side - 1) / 2f) * Cell, Top + (index / Side + 0.5f) * Cell);
        var face = Surfaces.Part(Root, Parts.Cell(Looks[index % Looks.Length]), x, y, Cell, Cell);
        // The numbers run from 10 to 99 and begin again at index 90, so they all have two digits.
        Cells.Add((face, Texts.Centred(Root, $"{index % 90 + 10}", Lettering.Number(54), x, y, Cell).Raw()));
    }
}
