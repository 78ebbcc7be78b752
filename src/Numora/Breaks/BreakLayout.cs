/*
 * Builds the popup for a short break: a card with a window onto the chapter's landscape, a
 * steaming cup and a button to go on. The message is not known yet when the template is built, so
 * the popup gets a delegate, Say, which writes it on the card later. The steam moves by itself on
 * each frame.
 */
using Engine.Drawing;
using Engine.Hosting;
using Engine.Scene;
using Numora.Chapters;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using Tolvane.House;
using Tolvane.Screens;

namespace Numora.Breaks;

/// <summary>A cup of tea in the landscape, and something to know.</summary>
internal static class BreakLayout
{
    private const float Height = 966;
    private const float Top = 795;
    private const float WindowTop = 92;
    private const float WindowHeight = 320;
    private const float CupSize = 250;
    private const float CupY = 178;
    private const float WordsY = 474;
    private const float EquationY = 596;
    private const float LoneWordsY = 560;

    public static ITemplate Template => ScreenTemplate.Of<BreakPopup>((pause, background, content) =>
    {
        Cards.Dim(background, Theme.Style.Scene.RewardDim);
        var card = Cards.Plain(content, Top, Height);
        Cards.Plaque(card, "Short break", Cards.Width);
        // Placed by its middle, so half the height is added to the top: 92 + 160 = 252.
        var window = Frames.Window(card, Theme.Chapter(ChaptersProgressManager.ShownIndex), 0, WindowTop + WindowHeight / 2, 852, WindowHeight);
        // The cup's shadow is made before the cup, so that the cup covers it. Its middle lies at
        // 178 + 250 × 0.47 = 295.5.
        Surfaces.Part(window, new FlatPart(Theme.Style.Colour.PlumDeep.WithAlpha(76)), 0, CupY + CupSize * 0.47f, CupSize * 1.06f, 30);
        Surfaces.Art(window, "teacup", 0, CupY, CupSize);
        Surfaces.Art(window, "steam", -2, CupY - CupSize * 0.42f, CupSize * 0.62f).Node.Add<RisingSteam>();
        HouseChip.Make(window);
        var button = Buttons.Primary(card, "Continue", 0, 816, 600, 160);
        button.DoOnClick += () => pause.Close();
        button.IsDefault = button.IsWayOut = true;
        // Write only adds to the card and clears nothing, so it is meant for one message per
        // popup.
        pause.Say = message => Write(card, message);
    });

    private static void Write(Node card, HouseMessage message)
    {
        // Without an equation, which is then empty and not null, the words move down to 560 and
        // may take three lines. Otherwise they get one line at 474, above the equation.
        var isAlone = message.Equation.Length == 0;
        Texts.Centred(card, message.Text, Lettering.Text(46), 0, isAlone ? LoneWordsY : WordsY, 820, lines: isAlone ? 3 : 1);
        if (!isAlone)
            EquationPicture.Make(card, message.Equation, EquationY);
    }

    /// <summary>Rises from the cup and dissolves, again and again.</summary>
    private sealed class RisingSteam : Component
    {
        private const float Seconds = 3;
        private const float Way = 46;

        private float _time;
        private float _start;

        /// <summary>
        /// Each frame sets the height from this starting point, so that rounding cannot add up over
        /// many rounds.
        /// </summary>
        protected override void OnStart() => _start = Node.Rect.AnchoredPosition.Y;

        protected override void OnUpdate()
        {
            // The remainder keeps the time below 3 seconds. At 1.5 the share is 0.5: the steam is
            // 23 above its start and at its strongest, 0.7. At both ends the sine is zero, which
            // hides the jump back down.
            _time = (_time + GameHost.Require().Clock.Delta) % Seconds;
            var share = _time / Seconds;
            Node.Rect.AnchoredPosition = Node.Rect.AnchoredPosition with { Y = _start + Way * share };
            Node.Get<Image>()!.Alpha = 0.7f * MathF.Sin(MathF.PI * share);
        }
    }
}
