/*
 * Announces a finished daily quest on a duel's result with a plate that slides in from the right.
 * Make builds it inactive and with empty texts, so nothing shows until SlideIn fills them,
 * activates the node and moves it to the place that the layout gave it.
 */
using Engine.Hosting;
using Engine.Motion;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using Tolvane.Localisation;
using Tolvane.Quests;

namespace Numora.Duels.Results;

/// <summary>The duel was the last one that a quest of the day had asked for.</summary>
internal sealed class QuestPlate : Component
{
    private const float Width = 900;
    private const float Height = 124;
    private const float WideRow = 1114;
    private const float Seconds = 0.4f;

    public required VelkoText Quest { get; init; }

    public required VelkoText Progress { get; init; }

    public static QuestPlate Make(Node content, float y)
    {
        var plate = Surfaces.Part(content, Parts.DoneRow, 0, y, Width, Height)
            .Wide((rect, _) => rect.Below(0, WideRow, Width, Height)).Node;
        plate.Name = "Quest";
        Surfaces.Art(plate, "tab-duels", 70 - Width / 2, Height / 2, 84);
        Surfaces.Part(plate, new TickPart(Theme.Style.Colour.Jade, 5), Width / 2 - 62, Height / 2, 68, 68);
        var quest = Texts.FromLeft(plate, "", Lettering.Label(46), 140, Height / 2, 480);
        var progress = Texts.FromRight(plate, "", Lettering.Count(48, Theme.Style.Colour.JadeDeep), 126, Height / 2, 130).Raw();
        plate.SetActive(false);
        return plate.Add(new QuestPlate { Quest = quest, Progress = progress });
    }

    public void SlideIn(SingleQuestDetailedInfo quest)
    {
        Quest.SetText(quest.QuestName, quest.TargetProgress);
        // The target stands on both sides because the quest is complete: a target of 3 reads
        // "3/3".
        Progress.Text = $"{quest.TargetProgress}/{quest.TargetProgress}";
        Node.SetActive(true);
        // The resting place is read before the shift, since the tween has to end there. On a stage
        // 1080 wide the shift is (1080 + 900) / 2 = 990, just enough to put a centred plate beyond
        // the edge.
        var place = Node.Rect.AnchoredPosition.X;
        Node.Rect.AnchoredPosition = Node.Rect.AnchoredPosition with { X = place + (GameHost.Require().Stage.Size.X + Width) / 2 };
        Tween.AnchoredX(Node.Rect, place, Seconds, Theme.Style.Motion.Ease.Out);
    }
}
