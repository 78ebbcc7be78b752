using Engine.Hosting.Headless;
using Engine.Scene;
using Numora.Home;
using Numora.Jigsaw.Screens;
using Numora.Leaderboard;
using Numora.Look.Widgets;
using Playtest;
using Tolvane.Screens;
using Tolvane.UI.Buttons;

namespace Numora.Tests.Days;

/// <summary>How a player finds the way through whatever the game puts before it, and what it was.</summary>
internal sealed class Hands(Session session)
{
    private const int MostSteps = 400;
    private const double SecondsToPlace = 8;

    private readonly HashSet<string> _known = [];
    private string _last = "";

    /// <summary>Screens and popups, one after the other.</summary>
    public List<string> Scenes { get; } = [];

    /// <summary>What the game had to say at each visit to the home screen.</summary>
    public List<string> Visits { get; } = [];

    private HeadlessGame Game => session.Game;

    private static bool IsHome => ScreenManager.GetTopScreen() is HomeScreen { IsIntroCompleted: true } && !ScreenManager.IsAnyPopupOpen();

    /// <summary>Answers the game's questions until this is so, and for a moment longer.</summary>
    public void GoOn(Func<bool> isThere, string where, int longer = 1)
    {
        for (int step = 0, arrived = 0; step < MostSteps; step++)
        {
            WayOn.Wait(Game);
            Note();
            arrived = isThere() ? arrived + 1 : 0;
            if (arrived > longer)
                return;
            if (arrived == 0)
                Answer();
        }

        throw new InvalidOperationException($"no way leads to {where}. {string.Join(" ", Scenes.TakeLast(10))} Visible: {Game.VisibleTexts}");
    }

    /// <summary>And sees what the game has to say there. What he follows from there may lead away again.</summary>
    public void GoHome()
    {
        do
        {
            if (ScreenManager.GetTopScreen() is not HomeScreen)
                ScreenManager.OpenHomeScreen();
            var before = Scenes.Count;
            GoOn(() => !ScreenManager.IsAnyPopupOpen(), "the home screen", longer: 5);
            Visits.Add(string.Join("+", Scenes[before..].Where(scene => scene.EndsWith("Popup"))));
        }
        while (!IsHome);
    }

    /// <summary>Takes every reward on show that costs nothing.</summary>
    public void Claim()
    {
        var (tried, place) = (new HashSet<Node>(), ScreenManager.GetTopScreenOrPopup());
        while (FindClaim(tried) is { } button)
        {
            tried.Add(button);
            Game.Tap(button);
            WayOn.Wait(Game);
            GoOn(() => ScreenManager.GetTopScreenOrPopup() is { } top && (top == place || !place.Alive()), "the next reward");
        }
    }

    /// <summary>Scenes that were never seen before the last call.</summary>
    public IReadOnlyList<string> TakeNews()
    {
        var news = Scenes.Distinct().Where(_known.Add).ToList();
        Scenes.Clear();
        return news;
    }

    /// <summary>All that he has.</summary>
    public void PlacePieces()
    {
        if (!Game.FindAll("Place a piece").Exists(Game.IsReachable))
            return;

        session.Hold("Place a piece");
        session.Wait(SecondsToPlace);
        session.LetGo();
    }

    public void Note()
    {
        var now = ScreenManager.GetTopScreenOrPopupType()?.Name ?? "";
        if (now == _last)
            return;

        _last = now;
        Scenes.Add(now);
    }

    private Node? FindClaim(HashSet<Node> tried) => Game.Host.Stage.Root.GetAllInChildren<VelkoButton>()
        .Where(button => button.Node.Name == "Claim" && button.Interactable && !WantsFilm(button) && !tried.Contains(button.Node) && !button.Face().LooksDisabled)
        .Select(button => button.Node)
        .FirstOrDefault(Game.IsReachable);

    private static bool WantsFilm(VelkoButton button) => button.Node.Get<GenericButton>()?.W2eImage?.ActiveInHierarchy == true;

    private void Answer()
    {
        if (BoardPlayer.GuideWaits)
            TapFirst("Target", "Beside");
        else if (ScreenManager.IsPopupOpen(typeof(LeaderboardOverPopup)))
            WeekResult.Take(Game);
        else if (ScreenManager.GetTopScreenOrPopup() is JigsawGameplayPopup { CloseButton.ActiveSelf: false })
            PlacePieces();
        else if (!TapFirst("Start", "TapArea", "Continue"))
            WayOn.TakeStep(Game);
        else
            Game.Step();
    }

    private bool TapFirst(params string[] names)
    {
        if (names.SelectMany(Game.FindAll).FirstOrDefault(Game.IsReachable) is not { } node)
            return false;

        Game.Tap(node);
        return true;
    }
}
