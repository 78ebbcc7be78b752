/*
 * Makes a plate with text that fades in and out by itself. Make builds it unseen, and TryShow sets
 * the text and plays the motion, unless one is still running. Notices are not queued: one that
 * comes too early is refused, and the caller learns of it from the answer.
 */
using Engine.Drawing;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Widgets;
using Tolvane.Localisation;

namespace Numora.Jigsaw;

/// <summary>A short notice at a place of its own, where the usual one would cover what it speaks of.</summary>
internal sealed class HintLine : Component
{
    private const float Height = 104;
    private const float LargestWidth = 1080;
    private const float Seconds = 2.4f;

    /// <summary>
    /// Shares of the 2.4 seconds: up in 0.08, about 0.19 seconds, full until 0.92, about 2.2
    /// seconds, then out.
    /// </summary>
    private static readonly Curve ComeAndGo = new(new CurveKey(0, 0), new CurveKey(0.08f, 1), new CurveKey(0.92f, 1), new CurveKey(1, 0));

    private VelkoText _text = null!;
    private FeedbackPlayer _motion = null!;

    public static HintLine Make(Node parent, float y)
    {
        var text = Plates.Make(
            parent, Parts.Toaster, "", Lettering.Label(40, Theme.Style.Colour.Porcelain), 0, y, Height, 60, maxWidth: LargestWidth);
        var plate = text.Node.Parent!;
        // Unseen until the first notice, and taps pass through the plate even while it shows.
        plate.Add<CanvasGroup>(group => (group.Alpha, group.BlocksRaycasts) = (0, false));
        return plate.Add(new HintLine
        {
            _text = text,
            _motion = plate.Add<FeedbackPlayer>().With(new GroupAlphaStep { Duration = Seconds, Course = ComeAndGo, RemapZero = 0, RemapOne = 1 }),
        });
    }

    /// <summary>Answers false while the last notice still stands there.</summary>
    public bool TryShow(string key, params object[] args)
    {
        if (_motion.IsPlaying)
            return false;

        _text.SetText(key, args);
        _motion.Play();
        return true;
    }
}
