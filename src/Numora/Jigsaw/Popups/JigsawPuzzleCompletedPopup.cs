/*
 * Celebrates a finished picture in a fixed order of movements. Initialize takes the picture and
 * its number of rows from the data, then starts Celebrate, the sound and the tracking at once. The
 * layout must have set Image, Seams and Shine before that, since Celebrate animates them.
 */
using Engine.Drawing;
using Engine.Drawing.Particles;
using Engine.Motion;
using Numora.Constants;
using Numora.Jigsaw.Puzzles;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Screens;
using Tolvane.Audio;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Jigsaw.Popups;

/// <summary>Shows a finished picture: it springs forward, its seams close, and confetti falls.</summary>
internal sealed class JigsawPuzzleCompletedPopup : QuorrelPopup
{
    private const float FirstScale = 0.8f;
    private const float SpringSeconds = 0.45f;
    private const float SeamSeconds = 0.6f;

    public Image Image { get; set; } = null!;

    public PartView Seams { get; set; } = null!;

    public Shine Shine { get; set; } = null!;

    public IReadOnlyList<ParticleEmitter> Particles { get; set; } = [];

    public override void Initialize(ZumScreenData? data)
    {
        // The data is required: null or another kind of screen data throws here or at the next
        // line.
        var finished = (JigsawPuzzleCompletedPopupData)data!;
        Image.Sprite = finished.Sprite;
        // The seams only match the picture if the rows are those it was cut into.
        Seams.Part = new SeamsPart(finished.Rows);
        Celebrate();
        DependencyProvider.Get<AudioController>().PlaySound(AudioConstants.JigsawPuzzleCompletedAudioClipName);
        SendTracking(TrackingConstants.TRACK_VIEW);
    }

    public void ClosePopup()
    {
        SendTracking(TrackingConstants.TRACK_COMPLETE);
        Close();
    }

    private static void SendTracking(string f) =>
        Track.AddTracking(k: TrackingConstants.TRACK_DIALOG, o: GameTrackingConstants.TRACK_JIGSAW_COLLECT_ANIM, f: f);

    private void Celebrate()
    {
        // Scales the frame and not the image, so that the border springs along.
        var frame = Image.Node.Parent!.Rect;
        frame.Scale = FirstScale;
        Tween.Scale(frame, 1, SpringSeconds, Theme.Style.Motion.Ease.Spring);
        // The fade waits for the spring, so the seams are gone after 0.45 + 0.6 = 1.05 seconds;
        // only then do light and confetti start, over a whole picture.
        Tween.Alpha(Seams, 0, SeamSeconds, delay: SpringSeconds).OnComplete(() =>
        {
            Shine.Play();
            foreach (var confetti in Particles)
                confetti.Play();
        });
    }
}

/// <param name="sprite">The finished picture.</param>
/// <param name="rows">Of its pieces.</param>
internal sealed class JigsawPuzzleCompletedPopupData(Sprite sprite, int rows) : ZumScreenData
{
    public Sprite Sprite => sprite;

    public int Rows => rows;
}
