using Engine.Drawing;
using Engine.Input;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Economy;
using Numora.Look;
using Numora.Look.Widgets;
using Tolvane.UI.Buttons;
using Tolvane.UI.Widgets;

namespace Numora.Screens.TopBars;

internal static class TopBarLayout
{
    private const float Row = 108;
    private const float CoinsX = -382;
    private const float CornerX = 488;
    private const float Step = 124;
    private const float EyeY = 228;

    /// <summary>In a wide window, from the frame's edges.</summary>
    public const float WideRow = 84;
    public const float WideCoins = 158;
    private const float WideCorner = 52;
    private const float WideSquare = 104;
    private const float WideNoAds = 388;
    private const float WideEye = -414;

    /// <summary>What the eye hides: put the whole content of the screen in here.</summary>
    public static Node HideableContent(Node content)
    {
        var shown = Node.Filling("Shown", content);
        shown.Add<CanvasGroup>(group => group.Enabled = false);
        return shown;
    }

    /// <summary>Coins at the left; no ads, profile, medals and settings at the right, with the eye below.</summary>
    public static ScreenTopHud Menu(Node content, Node shown)
    {
        var noAds = Buttons.Square(shown, "no-ads", CornerX - 3 * Step, Row).WideLeft(WideNoAds, WideRow);
        var profile = Buttons.Square(shown, "profile", CornerX - 2 * Step, Row).InWideRow(3);
        var medals = Buttons.Square(shown, "medal", CornerX - Step, Row).InWideRow(2);
        var settings = Buttons.Square(shown, "settings", CornerX, Row).InWideRow(1);
        var eye = Buttons.Glass(shown, "eye", CornerX, EyeY).WideRight(WideEye, WideRow);
        var coins = Coins(shown, CoinsX, Row).WideLeft(WideCoins, WideRow);
        var bar = shown.Add(new ScreenTopHud
        {
            CurrencyElement = coins,
            ContentAlpha = shown.Get<CanvasGroup>(),
            BgButton = MakeBackgroundButton(content),
            NoAdsButton = noAds,
            Buttons = [noAds, profile, medals, settings, eye],
        });
        noAds.DoOnClick += bar.NoAdsButtonClicked;
        profile.DoOnClick += bar.ProfileButtonClicked;
        medals.DoOnClick += bar.OnMedalButtonClicked;
        settings.DoOnClick += bar.SettingsButtonClicked;
        eye.DoOnClick += bar.ShowBgClicked;
        coins.VelkoButton.DoOnClick += bar.OnCurrencyButtonPressed;
        bar.BgButton!.DoOnClick += bar.BgButtonClicked;
        return bar;
    }

    /// <summary>The player's coins; the whole pill is a button.</summary>
    public static CurrencyElement Coins(Node parent, float x, float y, bool plus = true)
    {
        var pill = CoinPills.Make(parent, x, y, plus);
        return pill.Button.Node.Add(new CurrencyElement
        {
            CountText = pill.Count,
            Image = pill.Coin,
            VelkoButton = pill.Button,
            Currency = NumoraInventory.Coins.Value,
            FeedbackPlayer = pill.Count.Node.Add<FeedbackPlayer>().With(new CountStep { Duration = Theme.Style.Motion.CountUp }),
        });
    }

    /// <summary>Gives a square button its place in the first row of a wide window, which is the same on all screens.</summary>
    /// <param name="place">1 in the right corner, 2 beside it ...; -1 in the left corner.</param>
    public static VelkoButton InWideRow(this VelkoButton button, int place) => button.Wide((rect, frame) =>
    {
        var x = frame / 2 - WideCorner - (Math.Abs(place) - 1) * Step;
        rect.Top(Math.Sign(place) * x, WideRow, WideSquare, WideSquare);
    });

    private static VelkoButton MakeBackgroundButton(Node content)
    {
        var node = Node.Filling("Landscape", content);
        node.Add<HitArea>();
        var button = node.Add<VelkoButton>();
        button.TakesFocus = false;
        node.SetActive(false);
        return button;
    }
}
