/*
 * Builds the bonus puzzle button for two places, after a level and under the leaderboard. Both
 * ways make their own play button and pass it to Make, which lays it with a claim and a locked
 * button in one node, all filling the same space. Make then gives the three, with the progress bar
 * and its count, to a BonusPuzzleExtendedButton and connects their clicks to its methods.
 */
using System.Numerics;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Widgets;
using Tolvane.UI.Buttons;

namespace Numora.BonusPuzzle;

internal static class ExtendedButtonLayout
{
    private const float LockSize = 62;
    private const float BarHeight = 28;
    private const float CountSize = 38;

    /// <summary>Below the way to the next level.</summary>
    public static BonusPuzzleExtendedButton AfterLevel(Node content, float y, float width, float height)
    {
        // The room is only a temporary parent, as the real one is made in Make, which moves the
        // button over.
        var play = Buttons.Expert(new Node("Room"), "Bonus Puzzle {0}", 0, height / 2, width, height, icon: "bonus-puzzle");
        play.Node.Add(new Breath { Every = 3 });
        return Make(content, y, new Size(width, height), play, "Bonus Puzzle", isFromGameEndScreen: true);
    }

    /// <summary>Below the leaderboard.</summary>
    public static BonusPuzzleExtendedButton BelowLeaderboard(Node content, float y, float width, float height)
    {
        var play = Buttons.Expert(new Node("Room"), "Play", 0, height / 2, width, height, icon: "play");
        return Make(content, y, new Size(width, height), play, "Play", isFromGameEndScreen: false);
    }

    /// <summary>
    /// The locked word is what the locked button shows in place of the play button's label.
    /// </summary>
    private static BonusPuzzleExtendedButton Make(
        Node content, float y, Size size, VelkoButton play, string lockedWord, bool isFromGameEndScreen)
    {
        var node = new Node("BonusPuzzle", content);
        node.Rect.Top(0, y, size.Width, size.Height);
        play.Node.SetParent(node);
        var claim = Buttons.Primary(node, "Claim", 0, size.Height / 2, size.Width, size.Height);
        // After a level Enter goes on to the next one.
        play.IsDefault = claim.IsDefault = !isFromGameEndScreen;
        var locked = MakeLocked(node, lockedWord, size);
        // In a wide window it is as wide as what stands above it.
        foreach (var one in new[] { play, claim, locked })
            one.Node.Rect.Fill();
        // The bar takes the right third of the face and ends 44 before its edge: at a width of 900
        // it is 306 wide around 253, so it ends at 406 of 450.
        var barWidth = 0.34f * size.Width;
        var barX = size.Width / 2 - barWidth / 2 - 44;
        var middle = size.Middle;
        // Bar and count are children of the locked button's face, so they come and go with it.
        var face = locked.Face().Content;
        var progress = Bars.Make(face, Theme.Style.Progress.Gold, barX, middle + 0.16f * size.Height, barWidth, BarHeight, onLight: true);
        progress.Node.Get<PartView>()!.Part = Parts.DisabledTrack;
        // The count stands over the bar: 0.15 of the height above the middle, against 0.16 below
        // it. Its text stays empty here and is reached through InnerLabel.
        var count = Texts.Centred(face, "", Lettering.Count(CountSize, Theme.Style.Colour.DisabledText), barX, middle - 0.15f * size.Height, barWidth).Raw();
        // The buttons fill their node, which can grow wider than the size given here. Side 1 keeps
        // bar and count at the right end then.
        Hang(progress.Node.Rect, 1, size);
        Hang(count.Node.Rect, 1, size);
        var button = node.Add(new BonusPuzzleExtendedButton
        {
            IsFromGameEndScreen = isFromGameEndScreen,
            Play = play,
            Claim = claim,
            Locked = locked,
            Progress = progress,
            InnerLabel = count,
        });
        // Connected last, because the handlers are methods of the component just made.
        play.DoOnClick += button.OpenGameboardScreen;
        claim.DoOnClick += button.OnClaimClick;
        locked.DoOnClick += button.ShowProgressCta;
        return button;
    }

    /// <summary>It can be pressed all the same, to say what is missing.</summary>
    private static VelkoButton MakeLocked(Node parent, string word, Size size)
    {
        var button = Buttons.Second(parent, word, 0, size.Height / 2, size.Width, size.Height);
        var face = button.Face();
        face.LooksDisabled = true;
        // Leaves room for the neighbours: 44 + 62 + 16 = 122 on the left for the lock, and on the
        // right the bar with its margin of 44 and 20 more.
        button.Label().Node.Rect.Fill(left: 44 + LockSize + 16, right: 0.34f * size.Width + 64);
        // The lock's left edge lies 44 inside the face; side 0 then holds it at that end.
        var picture = Surfaces.Art(face.Content, "lock", 44 + LockSize / 2 - size.Width / 2, size.Middle, LockSize, Theme.Style.Colour.DisabledText);
        Hang(picture.Node.Rect, 0, size);
        return button;
    }

    /// <summary>Keeps a part at one end of the face, and at its place around the middle.</summary>
    private static void Hang(Rect2D part, float side, Size size)
    {
        // HangOn has to come first, since the next line reads the position it leaves. The anchor
        // then goes to half the height, and adding size.Middle makes up for that move.
        part.HangOn(side, size.Width);
        part.Place(new(side, 0.5f), part.AnchoredPosition + new Vector2(0, size.Middle), part.SizeDelta);
    }

    private readonly record struct Size(float Width, float Height)
    {
        /// <summary>Of the face, which has a foot.</summary>
        public float Middle => Height / 2 - 6;
    }
}
