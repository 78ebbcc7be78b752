/*
 * Builds the jigsaw chip of a level with its glow, piece icon, two bars and power-up button, and
 * returns the provider through which the level drives them. Positions are given once for the
 * ordinary frame and again in a Wide callback, so moving a part usually means changing both. The
 * chip starts inactive and is shown by the level's manager once the pieces are laid out.
 */
using Engine.Drawing;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Engine.Widgets;
using Numora.Board;
using Numora.Jigsaw.Screens;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;

namespace Numora.Jigsaw.Levels;

/// <summary>A chip with a piece, a bar and the offer of double pieces.</summary>
internal static class JigsawBarLayout
{
    private const float Width = 532;
    private const float Height = 76;
    private const float Middle = Height / 2;
    /// <summary>
    /// Centre of the bar, measured from the middle of the chip. With a width of 232 it reaches from
    /// -176 to 56; the icon, centred at 44 - 266 = -222 and 76 wide, ends at -184.
    /// </summary>
    private const float BarX = -60;
    private const float BarWidth = 232;
    private const float BarHeight = 38;
    private const float ToasterY = 2000;

    /// <summary>What piece and offer take beside the bar.</summary>
    private const float WideBarAside = 304;

    /// <param name="x">Where the chip begins.</param>
    /// <param name="press">Opens the picture.</param>
    public static JigsawReferenceProvider Make(Node content, float x, float y, Action press)
    {
        var chip = new Node("Jigsaw", content);
        // Top takes the centre of a part, hence the half width: a chip that begins at 0 has its
        // centre at 266.
        chip.Rect.Top(x + Width / 2, y, Width, Height)
            .Wide((rect, frame) => rect.Below(WideLevel.ColumnX(frame), WideLevel.ThirdRow, WideLevel.Column, Height));
        var glowing = Parts.Chip with { Border = new Border(Theme.Style.Colour.Honey, 4), Shadow = new Cast(new Shadow(0, 12, 0.8f), Theme.Style.Colour.Honey) };
        var glow = Surfaces.Part(chip, glowing, 0, Middle, Width, Height)
            .Wide((rect, _) => rect.Top(0, Middle, WideLevel.Column, Height)).Node;
        Surfaces.On(chip, Parts.Chip, catches: true);
        // Also the goal of collected pieces, and what the feedback swells to 1.3 and back when one
        // arrives.
        var icon = Surfaces.Art(chip, "jigsaw", 44 - Width / 2, Middle - 4, Height)
            .Wide((rect, _) => rect.Top(44 - WideLevel.Column / 2, Middle - 4, Height, Height)).Node;
        // Above the bar, where it covers neither numbers nor buttons.
        var toaster = HintLine.Make(content, ToasterY)
            .Wide((rect, frame) => rect.Below(WideLevel.ColumnX(frame), WideLevel.SecondRow));
        var powerUp = PowerUpLayout.Small(chip, Width / 2 - 98, Middle, toaster)
            .Wide((rect, _) => rect.Top(WideLevel.Column / 2 - 98, Middle));
        // The canvas group sits on the chip, so a fade takes icon, bars and offer along. The hint
        // line hangs on content and is not part of it.
        var bar = chip.Add(new JigsawReferenceProvider
        {
            JigsawUI = chip.Add<CanvasGroup>(),
            JigsawSlider = Bar(chip, Theme.Style.Progress.Piece),
            FullSlider = Bar(chip, Theme.Style.Progress.Gold),
            Glow = glow,
            JigsawPowerUp = powerUp,
            AnimEndTransform = icon,
            JigsawBarFeedbackPlayer = icon.Add<FeedbackPlayer>()
                .With(new ScaleStep { RemapZero = 1, RemapOne = 1.3f, Course = Curve.ThereAndBack, Duration = 0.25f }),
        });
        Buttons.On(chip).DoOnClick += press;
        chip.SetActive(false);
        return bar;
    }

    /// <summary>
    /// Called twice for the same place with different fills; the provider shows one of the two at a
    /// time. In the wide frame the bar's left end lies 304 / 2 - 60 = 92 from the chip's edge, just
    /// past the icon, which ends at 44 + 38 = 82.
    /// </summary>
    private static Slider Bar(Node chip, Tone fill) => JigsawScreenLayout.DarkBar(chip, fill, BarX, BarWidth, BarHeight)
        .Wide((rect, _) => rect.Top(BarX, Middle, WideLevel.Column - WideBarAside, BarHeight));
}
