using Engine.Scene;
using Numora.Screens.Features;

namespace Numora.Quests;

/// <summary>Stands where <see cref="DailyQuestButton"/> will be, until there are quests.</summary>
internal sealed class DailyTaskButton : ComingSoonButton
{
    public override bool IsOnOffer => QivDailyQuestsMechanic.Current == null;

    protected override string EventName => "daily_quest";

    public static DailyTaskButton Make(Node parent, float x = 0, float y = 0) => Make(parent, "streak-0", x, y, look => new DailyTaskButton { Look = look });
}
