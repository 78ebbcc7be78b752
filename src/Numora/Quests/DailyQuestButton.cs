using System.Globalization;
using Engine.Scene;
using Numora.Look.Widgets;
using Numora.Screens.Features;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Screens;

namespace Numora.Quests;

/// <summary>The quests of the day: the time left for them, and the days in a row on which all were done.</summary>
internal sealed class DailyQuestButton : BaseEventButton
{
    private readonly SignalBus _signalBus = DependencyProvider.Get<SignalBus>();
    private QivDailyQuestsMechanic? _quests;

    public required VelkoText StreakText { get; init; }

    public override bool IsOnOffer => QivDailyQuestsMechanic.Current != null;

    protected override string EventName => "daily_quest";

    protected override string TrackG => "locked";

    public static DailyQuestButton Make(Node parent, float x = 0, float y = 0) =>
        FeatureButton.Make(parent, "streak-0", x, y, look => new DailyQuestButton { Look = look, StreakText = EventButtons.Rank(look) });

    public override void OnButtonClicked()
    {
        FireClickTracking();
        var screen = ScreenManager.GetCurrentScreen();
        ScreenManager.OpenPopup<DailyQuestPopup>(new ZumScreenData { StartSource = screen, HostScreen = screen });
    }

    public void SetUI()
    {
        JewelNotif.SetActive(_quests?.QuestsFileHandler.GetQuestsData().Exists(quest => quest.IsCompleted()) == true);
        if (_quests == null)
            return;

        ShowTime((long)CommonUtil.GetSecondsUntilEndOfDay());
        var streak = _quests.GetCurrentStreak();
        StreakText.Text = streak.ToString(CultureInfo.InvariantCulture);
        StreakText.Node.Parent!.SetActive(streak > 0);
        Look.Picture.Sprite = StreakTiers.Flame(streak);
    }

    protected override void OnEnabled()
    {
        _signalBus.Register<PopupClosedSignal>(OnPopupClosed);
        _quests = QivDailyQuestsMechanic.Current;
        if (_quests != null)
        {
            _quests.OnTimerChangedAction += ShowTime;
            _quests.OnQuestCompleteAction += OnDayCompleted;
        }

        SetUI();
    }

    protected override void OnDisabled()
    {
        _signalBus.Unregister<PopupClosedSignal>(OnPopupClosed);
        if (_quests == null)
            return;

        _quests.OnTimerChangedAction -= ShowTime;
        _quests.OnQuestCompleteAction -= OnDayCompleted;
    }

    /// <summary>After a level, boxes are opened on the screen itself.</summary>
    private void OnPopupClosed(PopupClosedSignal signal) => SetUI();

    private void OnDayCompleted() => NewQuests.Await(this, SetUI);
}
