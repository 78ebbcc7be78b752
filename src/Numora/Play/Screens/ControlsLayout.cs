/*
 * Builds the controls of a level screen and hands the undo button and both helpers to that screen,
 * which ties them to its board once a level is loaded. Build needs the board's references on the
 * screen beforehand, because the selection bar dims that board. Parts have one place for ordinary
 * windows and another, given to Wide, for wide ones. Clicks on the small buttons and helpers pass
 * through the screen's press methods, which drop them while the screen is blocked or has no board.
 */
using Engine.Drawing;
using Engine.Drawing.Effects;
using Engine.Motion;
using Engine.Scene;
using Numora.Board;
using Numora.Economy;
using Numora.Look;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Numora.Play.Powerups;
using Tolvane.Core;

namespace Numora.Play.Screens;

/// <summary>What lies below the board: small buttons, the two helpers, and the bar that replaces them while a cell is chosen.</summary>
internal static class ControlsLayout
{
    public const float Height = 260;

    private const float ButtonSize = 132;
    private const float ButtonStep = 156;
    /// <summary>
    /// Counted from the middle of the controls: with a step of 156 the first three buttons stand at
    /// -474, -318 and -162, with 24 free between them.
    /// </summary>
    private const float FirstButton = -474;
    private const float HintPlace = 111;
    private const float PickHintPlace = 401;

    private const float BarWidth = 1080;
    private const float BarHeight = 196;
    private const float DimOpacity = 0.6f;
    private const float Beyond = 3000;

    /// <summary>
    /// At full swell the two helpers together take 5 percent of one helper's width from this gap,
    /// so 24 suffices only while a helper is narrower than 480.
    /// </summary>
    private const float WideHelperGap = 24;
    private const float WideHelpersY = 1174;
    private const float WideBarHeight = 236;
    private const float WideBarMiddle = 111;
    private const float WideBarPicture = 98;
    private const float WideBarText = 184;
    private const float WideBarTextAlone = 40;
    /// <summary>
    /// Keeps the text off the close button, whose middle is 92 from the bar's edge and whose half
    /// is 56: it reaches 148 inwards, which leaves 20 free.
    /// </summary>
    private const float WideBarTextEnd = 168;
    private const float WideBarClose = 92;

    private const float PulseSeconds = 0.8f;

    /// <summary>Both swell at once, and must not touch.</summary>
    private const float HelperPulse = 0.05f;

    private const float GlowReach = 28;

    public static void Build(BaseGameplayScreen screen, Node controls, Node content, LevelPlan plan)
    {
        foreach (var (place, button) in plan.Buttons.Index())
            Make(screen, controls, button, plan, place);

        var prices = DependencyProvider.Get<EconomyManager>().Settings;
        screen.HintPowerUp = MakeHint(screen, controls, prices.HintPrice);
        // The bar is an argument and so is built first; the screen has no pick hint helper until
        // this line ends.
        screen.PickHintPowerUp = MakePickHint(screen, controls, SelectionBar(screen, content, plan.ControlsMiddle), prices.PickHintPrice);
    }

    private static void Make(BaseGameplayScreen screen, Node controls, LevelButton button, LevelPlan plan, int place)
    {
        // Undo waits only for a board, while restarting and sharing must pass the purpose guard
        // too. Whatever is neither undo nor reset becomes the share button.
        var (art, press) = button switch
        {
            LevelButton.Undo => ("undo", () => screen.PressWithBoard(screen.UndoBtn)),
            LevelButton.Reset => ("reset", () => screen.PressOnPurpose(screen.ResetLvlBtn)),
            _ => ("share", (Action)(() => screen.PressOnPurpose(screen.ShareButton))),
        };
        var made = Buttons.Square(controls, art, FirstButton + place * ButtonStep, Height / 2, ButtonSize).Wide((rect, frame) =>
        {
            // On a rail the buttons form one column with the last at its foot: of three, place 0
            // goes two steps up and place 2 none. Without a rail they stand side by side.
            var (right, up) = WideLevel.HasRail ? (0, plan.Buttons.Count - 1 - place) : (place, 0);
            rect.Below(
                WideLevel.RailX - frame / 2 + right * WideLevel.RailStep, WideLevel.RailFoot - up * WideLevel.RailStep,
                GameplayLayout.BackSize, GameplayLayout.BackSize);
        });
        made.DoOnClick += press;
        // Stays null where the plan has no undo; the screen then leaves its touch handler without
        // a button.
        if (button == LevelButton.Undo)
            screen.UndoButton = made;
    }

    /// <summary>In a wide window both helpers together are as wide as the tray above them.</summary>
    private static void PlaceHelper(PowerUp look, int side) => look.Button.Wide((rect, frame) =>
    {
        // The gap comes off before halving. In a column of 1000 each helper is 488 wide with its
        // middle 256 from the column's, so the outer edges meet those of the column.
        var width = (WideLevel.Column - WideHelperGap) / 2;
        rect.Below(WideLevel.ColumnX(frame) + side * (width + WideHelperGap) / 2, WideHelpersY, width, rect.SizeDelta.Y);
    });

    private static HintPowerup MakeHint(BaseGameplayScreen screen, Node controls, int price)
    {
        var look = PowerUps.Make(controls, "hint", ButtonKind.Lilac, HintPlace, Height / 2);
        PlaceHelper(look, -1);
        var hint = look.Button.Node.Add(new HintPowerup { Look = look, PulsateAnim = Pulse(look), PowerUpCostInCoins = price });
        look.Button.DoOnClick += () => screen.PressOnPurpose(hint.ApplyPowerUp);
        return hint;
    }

    private static PickHintPowerup MakePickHint(BaseGameplayScreen screen, Node controls, PickHintUi selection, int price)
    {
        var look = PowerUps.Make(controls, "pick-hint", ButtonKind.Sky, PickHintPlace, Height / 2);
        PlaceHelper(look, 1);
        var pick = look.Button.Node.Add(new PickHintPowerup
        {
            Look = look,
            PulsateAnim = Pulse(look),
            PowerUpCostInCoins = price,
            PickHintUi = selection,
            GameScreenBottomHud = controls,
        });
        look.Button.DoOnClick += () => screen.PressOnPurpose(pick.ApplyPowerUp);
        return pick;
    }

    /// <summary>The button breathes, and light grows and fades behind its picture: painted once, since blurring costs.</summary>
    private static Breath Pulse(PowerUp look)
    {
        var picture = look.Picture;
        var light = new Node("Light", picture.Node.Parent);
        // Taking the picture's own index puts the light before it among the siblings, so that it
        // is painted behind.
        light.SiblingIndex = picture.Node.SiblingIndex;
        light.Rect.TakePlaceOf(picture.Node.Rect);
        light.Add<Image>(image => (image.Sprite, image.PreserveAspect, image.RaycastTarget) = (picture.Sprite, true, false));
        light.Add<Glow>(glow => (glow.Colour, glow.MaxDistance, glow.SourceAlpha) = (Theme.Style.Colour.Porcelain, GlowReach, 0));
        var shine = light.Add<CanvasGroup>(group => group.Alpha = 0);
        var pulse = look.Button.Node.Add(new Breath { Every = PulseSeconds, Move = Show });
        pulse.Enabled = false;
        return pulse;

        void Show(float time)
        {
            shine.Alpha = Curve.ThereAndBack.At(time);
            // Swell and light share one value: at alpha 0 the button has its normal size, at alpha
            // 1 it is 1.05 times as large.
            look.Button.Node.Rect.Scale = 1 + HelperPulse * shine.Alpha;
        }
    }

    private static PickHintUi SelectionBar(BaseGameplayScreen screen, Node content, float middle)
    {
        var board = screen.GamePlayReferencesProvider;
        var bar = new Node("PickHintUi", content);
        bar.Rect.Top(0, middle, BarWidth, BarHeight)
            .Wide((rect, frame) => rect.Below(WideLevel.ColumnX(frame), WideHelpersY, WideLevel.Column, WideBarHeight));
        var style = Theme.Style;
        var tone = style.Button[ButtonKind.Sky];
        Surfaces.On(bar, new Look.Painters.RaisedPart(tone.Face, tone.Foot, style.Button.Foot, 66)
        {
            Shadow = Parts.Cast(style.Shadow.Button),
            Light = new Look.Painters.Light(tone.Light, 5, 5),
        });
        var picture = Surfaces.Art(bar, "pick-hint", -BarWidth / 2 + 120, 91, 128)
            .Wide((rect, _) => rect.Top(WideBarPicture - WideLevel.Column / 2, WideBarMiddle, 128, 128)).Node;
        var title = Texts.FromLeft(bar, "Tap an empty tile", Lettering.Display(52, style.Colour.Porcelain), 213, 60, 620)
            .Wide((rect, _) => PlaceBarText(rect, 66, 56));
        var sentence = Texts.FromLeft(bar, "The right number will fly in", Lettering.Text(42, style.Colour.Porcelain), 213, 124, 620)
            .Wide((rect, _) => PlaceBarText(rect, 146, 110));
        bar.Add(new ShapeFollower
        {
            Follow = stage =>
            {
                // The picture goes only in a wide window that is not roomy. PlaceBarText asks the
                // same question, so the two must agree.
                picture.SetActive(!stage.IsWide || WideLevel.IsRoomy);
                (title.FontSize, sentence.FontSize, sentence.Wrap) = stage.IsWide ? (48, 36, true) : (52, 42, false);
            },
        });
        // The helper is looked up at the click, not now: the screen receives it only after this
        // bar is built.
        Buttons.Square(bar, "close", BarWidth / 2 - 99, 91, 112)
            .Wide((rect, _) => rect.Top(WideLevel.Column / 2 - WideBarClose, WideBarMiddle, 112, 112)).DoOnClick += () => screen.PickHintPowerUp.PickHintUiCloseBtn();
        bar.SetActive(false);
        return bar.Add(new PickHintUi { Dim = Dim(board.GameBoardRectNode), Board = (board.CellsContainer, board.DraggableTileContainer) });
    }

    /// <summary>Between picture and close button; without the picture from the bar's edge on.</summary>
    private static void PlaceBarText(Rect2D rect, float y, float height)
    {
        var left = WideLevel.IsRoomy ? WideBarText : WideBarTextAlone;
        var width = WideLevel.Column - left - WideBarTextEnd;
        // The place is that of the text's middle, counted from the bar's. In a roomy column of
        // 1000 the text is 648 wide around 8, so it runs from -316 to 332: 184 from the left edge,
        // 168 from the right.
        rect.Top(left + (width - WideLevel.Column) / 2, y, width, height);
    }

    /// <summary>Belongs to the board, so that it can lie between cells and rack, and reaches far beyond it.</summary>
    private static CanvasGroup Dim(Node board)
    {
        var dim = Cards.Dim(board, DimOpacity).Node;
        // Negative insets push each edge 3000 outwards, past the board.
        dim.Rect.Fill(-Beyond, -Beyond, -Beyond, -Beyond);
        dim.SetActive(false);
        return dim.Add<CanvasGroup>();
    }
}
