using Engine.Hosting;
using Engine.Scene;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.UI.Buttons;
using Tolvane.UI.Widgets;

namespace Tolvane.House;

/// <summary>A short film. Whoever stays to its end has earned the reward; who wants to leave earlier is asked once.</summary>
public sealed class FilmPopup : FadingPopup
{
    private const double Length = 10;

    private double _start;
    private int _shown = -1;

    public CircularSlider Dial { get; set; } = null!;

    public VelkoText SecondsText { get; set; } = null!;

    /// <summary>Takes the place of the seconds at the end.</summary>
    public Node Tick { get; set; } = null!;

    public VelkoText WordsText { get; set; } = null!;

    public VelkoButton CollectButton { get; set; } = null!;

    /// <summary>The words and the button.</summary>
    public Node Offer { get; set; } = null!;

    /// <summary>Asks whether to leave, in their place.</summary>
    public Node Question { get; set; } = null!;

    /// <summary>Moves what there is to see.</summary>
    public Action<float> Play { get; set; } = null!;

    public bool IsEarned { get; private set; }

    /// <summary>It goes on while the window is minimised.</summary>
    private double Seconds => GameHost.Require().Clock.Realtime - _start;

    /// <summary>Ends when it has closed; answers whether it was watched to its end.</summary>
    internal static async Task<bool> Watch()
    {
        if (await ScreenManager.OpenPopupAsync<FilmPopup>() is not { } opened)
            return false;

        await opened.Screen.AwaitableZumScreenClose();
        return opened.Screen.IsEarned;
    }

    public override void Initialize(ZumScreenData? data)
    {
        _start = GameHost.Require().Clock.Realtime;
        CollectButton.Interactable = false;
        Tick.SetActive(false);
        Ask(false);
        Follow();
    }

    public void CloseBtn()
    {
        if (IsEarned)
            Close();
        else
            Ask(true);
    }

    public void StayBtn() => Ask(false);

    protected override void OnUpdate()
    {
        if (!IsClosing)
            Follow();
    }

    private void Ask(bool isAsked)
    {
        Question.SetActive(isAsked);
        Offer.SetActive(!isAsked);
    }

    private void Follow()
    {
        var share = (float)Math.Min(1, Seconds / Length);
        Play(share);
        if (IsEarned)
            return;

        Dial.SetValue(share);
        if (share >= 1)
            End();
        else if (_shown != Left)
            Count();
    }

    private int Left => (int)Math.Ceiling(Length - Seconds);

    private void Count()
    {
        _shown = Left;
        SecondsText.Text = $"{_shown}";
        WordsText.SetText("Your reward is ready in {0} s", _shown);
    }

    private void End()
    {
        IsEarned = true;
        SecondsText.Node.SetActive(false);
        Tick.SetActive(true);
        WordsText.SetText("Your reward is ready");
        CollectButton.Interactable = true;
        Ask(false);
    }
}
