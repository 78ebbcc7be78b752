using Engine.Drawing;
using Engine.Drawing.Effects;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Economy;
using Numora.Look;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Numora.Play.Powerups;
using Tolvane.Core;
using Tolvane.UI.Buttons;

namespace Numora.Play.Screens;

/// <summary>What lies below the board: small buttons, the two helpers, and the bar that replaces them while a cell is chosen.</summary>
internal static class ControlsLayout
{
    public const float Height = 260;

    private const float ButtonSize = 132;
    private const float ButtonStep = 156;
    private const float FirstButton = -474;
    private const float HintPlace = 111;
    private const float PickHintPlace = 401;

    private const float BarWidth = 1080;
    private const float BarHeight = 196;
    private const float DimOpacity = 0.6f;
    private const float Beyond = 3000;

    private const float PulseSeconds = 0.8f;
    private const float GlowReach = 28;

    public static void Build(BaseGameplayScreen screen, Node controls, Node content, LevelPlan plan)
    {
        foreach (var (place, button) in plan.Buttons.Index())
            Make(screen, controls, button, FirstButton + place * ButtonStep);

        var prices = DependencyProvider.Get<EconomyManager>().Settings;
        screen.HintPowerUp = MakeHint(screen, controls, prices.HintPrice);
        screen.PickHintPowerUp = MakePickHint(screen, controls, SelectionBar(screen, content, plan.ControlsMiddle), prices.PickHintPrice);
    }

    private static void Make(BaseGameplayScreen screen, Node controls, LevelButton button, float x)
    {
        switch (button)
        {
            case LevelButton.Undo:
                screen.UndoButton = Small(controls, "undo", x, () => screen.PressWithBoard(screen.UndoBtn));
                break;
            case LevelButton.Reset:
                Small(controls, "reset", x, () => screen.PressOnPurpose(screen.ResetLvlBtn));
                break;
            case LevelButton.Share:
                Small(controls, "share", x, () => screen.PressOnPurpose(screen.ShareButton));
                break;
        }
    }

    private static HintPowerup MakeHint(BaseGameplayScreen screen, Node controls, int price)
    {
        var look = PowerUps.Make(controls, "hint", ButtonKind.Lilac, HintPlace, Height / 2);
        var hint = look.Button.Node.Add(new HintPowerup { Look = look, PulsateAnim = Pulse(look), PowerUpCostInCoins = price });
        look.Button.DoOnClick += () => screen.PressOnPurpose(hint.ApplyPowerUp);
        return hint;
    }

    private static PickHintPowerup MakePickHint(BaseGameplayScreen screen, Node controls, PickHintUi selection, int price)
    {
        var look = PowerUps.Make(controls, "pick-hint", ButtonKind.Sky, PickHintPlace, Height / 2);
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

    private static VelkoButton Small(Node controls, string art, float x, Action press)
    {
        var button = Buttons.Square(controls, art, x, Height / 2, ButtonSize);
        button.DoOnClick += press;
        return button;
    }

    /// <summary>The button breathes, and light grows and fades behind its picture: painted once, since blurring costs.</summary>
    private static FeedbackPlayer Pulse(PowerUp look)
    {
        var picture = look.Picture;
        var light = new Node("Light", picture.Node.Parent);
        light.SiblingIndex = picture.Node.SiblingIndex;
        light.Rect.TakePlaceOf(picture.Node.Rect);
        light.Add<Image>(image => (image.Sprite, image.PreserveAspect, image.RaycastTarget) = (picture.Sprite, true, false));
        light.Add<Glow>(glow => (glow.Colour, glow.MaxDistance, glow.SourceAlpha) = (Theme.Style.Colour.Porcelain, GlowReach, 0));
        var shine = light.Add<CanvasGroup>(group => group.Alpha = 0);
        return look.Button.Node.Add<FeedbackPlayer>()
            .With(new ScaleStep { RemapZero = 1, RemapOne = 1.08f, Course = Curve.ThereAndBack, Duration = PulseSeconds, Repeats = -1 })
            .With(new GroupAlphaStep { Group = shine, RemapZero = 0, RemapOne = 1, Course = Curve.ThereAndBack, Duration = PulseSeconds, Repeats = -1 });
    }

    private static PickHintUi SelectionBar(BaseGameplayScreen screen, Node content, float middle)
    {
        var board = screen.GamePlayReferencesProvider;
        var bar = new Node("PickHintUi", content);
        bar.Rect.Top(0, middle, BarWidth, BarHeight);
        var style = Theme.Style;
        var tone = style.Button[ButtonKind.Sky];
        Surfaces.On(bar, new Look.Painters.RaisedPart(tone.Face, tone.Foot, style.Button.Foot, 66)
        {
            Shadow = Parts.Cast(style.Shadow.Button),
            Light = new Look.Painters.Light(tone.Light, 5, 5),
        });
        Surfaces.Art(bar, "pick-hint", -BarWidth / 2 + 120, 91, 128);
        Texts.FromLeft(bar, "Tap an empty tile", Lettering.Display(52, style.Colour.Porcelain), 213, 60, 620);
        Texts.FromLeft(bar, "The right number will fly in", Lettering.Text(42, style.Colour.Porcelain), 213, 124, 620);
        Buttons.Square(bar, "close", BarWidth / 2 - 99, 91, 112).DoOnClick += () => screen.PickHintPowerUp.PickHintUiCloseBtn();
        bar.SetActive(false);
        return bar.Add(new PickHintUi { Dim = Dim(board.GameBoardRectNode), Board = (board.CellsContainer, board.DraggableTileContainer) });
    }

    /// <summary>Belongs to the board, so that it can lie between cells and rack, and reaches far beyond it.</summary>
    private static CanvasGroup Dim(Node board)
    {
        var dim = Cards.Dim(board, DimOpacity).Node;
        dim.Rect.Fill(-Beyond, -Beyond, -Beyond, -Beyond);
        dim.SetActive(false);
        return dim.Add<CanvasGroup>();
    }
}
