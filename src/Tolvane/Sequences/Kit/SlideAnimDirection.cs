/*
 * Four directions for a slide, each with an explicit number.
 */
namespace Tolvane.Sequences.Kit;

public enum SlideAnimDirection
{
    SlideUp = 0,
    SlideDown = 1,
    SlideLeft = 2,
    SlideRight = 3,
}
