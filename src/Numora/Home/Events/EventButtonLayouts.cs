/*
 * Puts the event buttons together from painted looks and the components that give them life. A
 * public factory names a piece of art and passes a function that builds the component from the
 * finished look; Make joins the two, hides the dot and wires the click. Since the parts are handed
 * over in that function, a component has its label and dot before it joins the node. DailyTasks
 * and BrainMaster go through Soon as well, which replaces their label, and Leaderboard gets its
 * shine from AddShine.
 */
using Engine.Drawing;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using SkiaSharp;

namespace Numora.Home.Events;

/// <summary>The buttons of the live features, ready to work. Places are those of <see cref="EventButtons"/>.</summary>
internal static class EventButtonLayouts
{
    /// <summary>
    /// Half the way of the shine: the strip runs from -170 to 170, 340 in all. Its resting place
    /// uses the same number, so the motion starts where the strip already stands.
    /// </summary>
    private const float ShineReach = 170;

    public static DlrButton DailyReward(Node parent, float x = 0, float y = 0) =>
        Make(parent, "daily-reward", x, y, look => new DlrButton { ContentText = look.Label, JewelNotif = look.Dot });

    public static DailyChallengeButton DailyChallenge(Node parent, float x = 0, float y = 0) =>
        Make(parent, "tab-daily", x, y, look => new DailyChallengeButton { ContentText = look.Label, JewelNotif = look.Dot });

    public static BattleModeButton Duels(Node parent, float x = 0, float y = 0) =>
        Make(parent, "tab-duels", x, y, look => new BattleModeButton { ContentText = look.Label, JewelNotif = look.Dot });

    public static JigsawButton Jigsaw(Node parent, float x = 0, float y = 0) =>
        Make(parent, "jigsaw", x, y, look => new JigsawButton { ContentText = look.Label, JewelNotif = look.Dot });

    public static BonusPuzzleButton BonusPuzzle(Node parent, float x = 0, float y = 0) =>
        Make(parent, "bonus-puzzle", x, y, look => new BonusPuzzleButton { ContentText = look.Label, JewelNotif = look.Dot });

    public static VureRivuroButton Ladder(Node parent, float x = 0, float y = 0) =>
        Make(parent, "ladder", x, y, look => new VureRivuroButton { ContentText = look.Label, JewelNotif = look.Dot });

    public static AdwallButton OtherGames(Node parent, float x = 0, float y = 0)
    {
        var button = Make(parent, "maker-mark", x, y, look => new AdwallButton { ContentText = look.Label, JewelNotif = look.Dot });
        // Has to follow Make, since the label comes into being with the look and is reached
        // through the finished button.
        button.ContentText.SetText("Games");
        return button;
    }

    public static LeaderBoardButton Leaderboard(Node parent, float x = 0, float y = 0) =>
        Make(parent, "leaderboard", x, y, look => new LeaderBoardButton
        {
            ContentText = look.Label,
            JewelNotif = look.Dot,
            Face = look.Button.Face(),
            ShinePlayer = AddShine(look.Button.Face().Content),
        });

    public static DesertRaceButton DesertRace(Node parent, float x = 0, float y = 0) => Make(parent, "race", x, y, look =>
    {
        // Kept in a variable because the component needs it twice: the text itself, and the node
        // around it as RankObject.
        var rank = EventButtons.Rank(look);
        // The shake of 0.8 seconds and the pause of 1.6 after it make a round of 2.4 seconds. The
        // player sits on the picture's node, so label and rank keep still.
        return new DesertRaceButton
        {
            ContentText = look.Label,
            JewelNotif = look.Dot,
            LevelCompletedText = rank,
            RankObject = rank.Node.Parent!,
            NotifFeedbackPlayer = look.Picture.Node.Add<FeedbackPlayer>()
                .With(new ShakeStep { Turn = 9, Swings = 2, Duration = 0.8f })
                .With(new PauseStep { AfterAll = true, Duration = 1.6f })
                .With(new LoopStep { Repeats = -1 }),
        };
    });

    public static DailyQuestButton DailyQuests(Node parent, float x = 0, float y = 0) => Make(parent, "streak-0", x, y, look => new DailyQuestButton
    {
        ContentText = look.Label,
        JewelNotif = look.Dot,
        StreakIcon = look.Picture,
        StreakText = EventButtons.Rank(look),
    });

    public static DailyTaskButton DailyTasks(Node parent, float x = 0, float y = 0) =>
        Soon(Make(parent, "streak-0", x, y, look => new DailyTaskButton { ContentText = look.Label, JewelNotif = look.Dot }));

    public static BrainMasterButton BrainMaster(Node parent, float x = 0, float y = 0) =>
        Soon(Make(parent, "quest-flawless", x, y, look => new BrainMasterButton { ContentText = look.Label, JewelNotif = look.Dot }));

    /// <summary>
    /// Hands back the button it was given, so that a factory can wrap it around Make and keep the
    /// exact type.
    /// </summary>
    private static T Soon<T>(T button)
        where T : ComingSoonButton
    {
        button.ContentText.SetText("Soon");
        return button;
    }

    private static T Make<T>(Node parent, string art, float x, float y, Func<EventButton, T> make)
        where T : BaseEventButton
    {
        var look = EventButtons.Make(parent, art, x, y);
        // Hidden before the component is added: an OnEnabled that lights the dot, as that of
        // JigsawButton does, then has the last word.
        look.Dot.SetActive(false);
        var button = look.Button.Node.Add(make(look));
        look.Button.DoOnClick += button.OnButtonClicked;
        return button;
    }

    /// <summary>A slanting strip of light that waits beside the face.</summary>
    private static FeedbackPlayer AddShine(Node face)
    {
        // The mask cuts the strip off outside the face, 6 in from its edges. Without it the strip
        // would be seen waiting at its side.
        var window = new Node("Shine", face);
        window.Rect.Fill(6, 6, 6, 6);
        window.Add<RectMask>(mask => mask.Radius = 44);
        var strip = Surfaces.Part(window, new FlatPart(SKColors.White.WithAlpha(130), 0), -ShineReach, 70, 34, 260).Node;
        strip.Rect.RotationZ = -24;
        // The player sits on the window but moves the strip inside it; moving the window would
        // carry the mask along.
        return window.Add<FeedbackPlayer>().With(new PositionStep
        {
            Target = strip,
            Space = MoveSpace.Anchored,
            Duration = 0.7f,
            X = new AxisCourse { Course = Curve.Smooth, RemapZero = -ShineReach, RemapOne = ShineReach },
        });
    }
}
