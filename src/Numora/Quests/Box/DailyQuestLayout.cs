using Engine.Layout;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Tolvane.Localisation;
using Tolvane.Quests;

namespace Numora.Quests;

/// <summary>How the day's quests look on a card.</summary>
internal static class DailyQuestLayout
{
    private const float BoxWidth = 1080;
    private const float RowWidth = 1010;
    private const float RowHeight = 126;
    private const float RowGap = 14;
    private const float RowsTop = 112;
    private const float TextLeft = 138;
    private const float BarWidth = 430;
    private const float BoxPlace = 62;

    private static readonly Dictionary<QuestType, string> Art = new()
    {
        [QivQuestType.NumberOfLevelsWithoutErrors] = "quest-flawless",
        [QivQuestType.NumberOfRelaxLevels] = "quest-levels",
        [QivQuestType.NumberOfExpertLevels] = "quest-levels",
        [QivQuestType.NumberOfTotalLevels] = "quest-levels",
        [QivQuestType.NumberOfDailyChallenges] = "tab-daily",
        [QivQuestType.NumberOfDuels] = "tab-duels",
    };

    public static string ArtOf(QuestType questType) => Art.GetValueOrDefault(questType, "quest-equations");

    /// <param name="top">The card's upper edge.</param>
    public static DailyQuestBox Make(Node parent, float top, float height)
    {
        var card = Cards.Plain(parent, top, height, BoxWidth);
        card.Name = "DailyQuests";
        Texts.FromLeft(card, "Daily Quests", Lettering.Display(50), 50, 62, 500);
        var rows = new Node("Rows", card);
        rows.Rect.Top(0, RowsTop + (height - RowsTop) / 2, RowWidth, height - RowsTop);
        rows.Add<VerticalGroup>(group => group.Spacing = RowGap);
        return card.Add(new DailyQuestBox { QuestItem = Row, TaskHolder = rows });
    }

    /// <summary>A complete quest has its figures in the place of its name.</summary>
    public static void PlaceProgress(VelkoText progress, bool isAlone)
    {
        progress.Apply(isAlone
            ? Lettering.Count(44, Theme.Style.Cell.States[CellLook.Correct].Text)
            : Lettering.Count(36, Theme.Style.Colour.InkSoft));
        progress.Node.Rect.AnchoredPosition = isAlone ? new(TextLeft + 120, -RowHeight / 2) : new(TextLeft + BarWidth + 146, -88);
    }

    private static Template<DailyQuestsOutroItemUI> Row { get; } = new(() =>
    {
        var node = new Node("Quest");
        node.Rect.Centre(0, 0, RowWidth, RowHeight);
        var row = Surfaces.On(node, Parts.Row, catches: true);
        var icon = Surfaces.Art(node, "quest-equations", 72 - RowWidth / 2, RowHeight / 2, 88);
        var name = Texts.FromLeft(node, "", Lettering.Label(40), TextLeft, 42, 700);
        var bar = Bars.Make(node, Theme.Style.Progress.Water, TextLeft + BarWidth / 2 - RowWidth / 2, 88, BarWidth, 32, onLight: true);
        var progress = Texts.FromLeft(node, "", Lettering.Count(36), TextLeft + BarWidth + 26, 88, 240).Raw();
        var box = Surfaces.Art(node, "box-red", RowWidth / 2 - BoxPlace, RowHeight / 2, 92).Node;
        var tick = Surfaces.Art(node, "tick", RowWidth / 2 - BoxPlace, RowHeight / 2, 60, Theme.Style.Colour.Jade).Node;
        var claim = Buttons.Raised(node, ButtonKind.Jade, "Claim", RowWidth / 2 - 236, RowHeight / 2, 220, 96);
        var item = node.Add(new DailyQuestsOutroItemUI
        {
            Row = row,
            QuestIcon = icon,
            QuestNameText = name,
            QuestProgressText = progress,
            Bar = bar,
            RewardIcon = box,
            TickIcon = tick,
            ClaimButton = claim,
            Highlight = node.Add<FeedbackPlayer>()
                .With(new ScaleStep { RemapZero = 1, RemapOne = 1.04f, Course = Curve.ThereAndBack, Duration = 0.3f }),
        });
        claim.DoOnClick += item.OnClaimBtnClick;
        return item;
    });
}
