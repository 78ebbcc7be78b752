/*
 * Lights the cells of an equation one after another and sends a sparkle along with them. Run
 * starts three things that share only the cell views and the step ANIM_DELAY: each view's own
 * animation, the routine Light, and the tweens of the head. Because they are not otherwise tied
 * together, a change of pace has to reach all three.
 */
using System.Collections;
using Engine.Drawing;
using Engine.Hosting;
using Engine.Motion;
using Engine.Scene;
using Numora.Board;
using Numora.Constants;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;

namespace Numora.Rewards.Levels;

/// <summary>A light that runs through a solved equation. Behind it the cells return to their green.</summary>
internal sealed class EquationLight : Component
{
    private const float Glowing = 0.2f;
    private const float HeadSize = 116;
    private const float HeadFade = 0.18f;

    /// <summary>
    /// Read from the theme at each use; the SymbolLit style must have a Face, or this throws.
    /// </summary>
    private static FlatPart LitLink => new(Theme.Style.Cell.States[CellLook.SymbolLit].Face!.Value, 0);

    public void Run(IReadOnlyList<Cell> cells)
    {
        var views = cells.Select(cell => cell.CellView).OfType<BaseCellView>().ToList();
        // SendHead takes the first and last view, so an empty list must stop here.
        if (views.Count == 0)
            return;

        for (var i = 0; i < views.Count; i++)
            views[i].AnimateAsCorrect(i * GameConstants.ANIM_DELAY);
        StartRoutine(Light(views));
        SendHead(views);
    }

    private static IEnumerator Light(List<BaseCellView> views)
    {
        // Remembers each look before the light changes it; a view without one ends as Correct.
        var before = views.ConvertAll(view => view.Face?.Look);
        var clock = GameHost.Require().Clock;
        var (lit, left) = (0, 0);
        for (var time = 0f; left < views.Count; time += clock.Delta)
        {
            // Cell i lights at i steps. A loop rather than a single test, so a long frame catches
            // up on several cells.
            for (; lit < views.Count && time >= lit * GameConstants.ANIM_DELAY; lit++)
                Show(views[lit], views[lit] is FixedCellView { Link: not null } ? CellLook.SymbolLit : CellLook.Lit, LitLink);
            // Cell i goes out 0.2 seconds after it was due to light; left never passes lit, so no
            // cell is restored before it was lit. With 5 cells the routine ends once 4 steps and
            // 0.2 seconds have passed.
            for (; left < lit && time >= left * GameConstants.ANIM_DELAY + Glowing; left++)
                Show(views[left], before[left] ?? CellLook.Correct, Parts.Link);
            yield return null;
        }
    }

    private static void Show(BaseCellView view, CellLook look, FlatPart link)
    {
        view.Face?.Show(look);
        if (view is FixedCellView { Link: { } bar } && bar.Get<PartView>() is { } picture)
            picture.Part = link;
    }

    /// <summary>A sparkle marks how far the light has come.</summary>
    private void SendHead(List<BaseCellView> views)
    {
        var head = new Node("Head", Node);
        head.Rect.Centre(0, 0, HeadSize, HeadSize);
        head.Rect.Position = views[0].Node.Rect.WorldCentre;
        head.Rect.Scale = 0;
        head.Add<Image>(image => (image.Sprite, image.RaycastTarget) = (Theme.Art("sparkle"), false));
        // One step per cell: for 5 cells the head travels 5 steps, growing over the first 2.5,
        // then shrinks for 0.18 seconds and is destroyed.
        var seconds = views.Count * GameConstants.ANIM_DELAY;
        Tween.Scale(head.Rect, 1, seconds / 2, Theme.Style.Motion.Ease.Out);
        Tween.Position(head.Rect, views[^1].Node.Rect.WorldCentre, seconds, Ease.Linear);
        Tween.Scale(head.Rect, 0, HeadFade, Theme.Style.Motion.Ease.Fall, seconds).OnComplete(() => head.Destroy());
    }
}
