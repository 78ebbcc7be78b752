using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Look.Widgets;
using Numora.Screens.Features;

namespace Numora.Race;

internal sealed partial class DesertRaceButton
{
    public static DesertRaceButton Make(Node parent, float x = 0, float y = 0) =>
        FeatureButton.Make(parent, "race", x, y, look => new DesertRaceButton
        {
            Look = look,
            LevelCompletedText = EventButtons.Rank(look),
            NotifFeedbackPlayer = look.Picture.Node.Add<FeedbackPlayer>()
                .With(new ShakeStep { Turn = 9, Swings = 2, Duration = 0.8f })
                .With(new PauseStep { AfterAll = true, Duration = 1.6f })
                .With(new LoopStep { Repeats = -1 }),
        });
}
