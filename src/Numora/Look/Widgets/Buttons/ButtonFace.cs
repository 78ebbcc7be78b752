using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Engine.Widgets;
using Numora.Look.Styles;

namespace Numora.Look.Widgets;

/// <summary>
/// A raised button: shows the state of the button on its node, and moves from one to the next. What stands on the face
/// belongs on <see cref="Content"/>, which goes down with it.
/// </summary>
internal sealed partial class ButtonFace : Graphic
{
    /// <summary>How much of the foot a press takes.</summary>
    private const float PressDepth = 10f / 14;

    private Movement? _pressing;
    private Movement? _hovering;
    private float _press;
    private float _hover;
    private bool _off;
    private ButtonState _state;

    public required float Radius { get; init; }

    public required float Foot { get; init; }

    /// <summary>Width of the line of light.</summary>
    public float Light { get; init; } = 5;

    /// <summary>The line of light runs all round the face, as on cards.</summary>
    public bool LightAllRound { get; init; }

    /// <summary>Small parts cast a smaller shadow.</summary>
    public bool IsSmall { get; init; }

    /// <summary>The room on the face.</summary>
    public required Node Content { get; init; }

    public ButtonKind Kind
    {
        get;
        set
        {
            if (!Change(ref field, value))
                return;

            _parts = null;
            InkContent();
            Redraw();
        }
    }

    /// <summary>Shows the button switched off while it can still be pressed, to say why it does nothing.</summary>
    public bool LooksDisabled
    {
        get;
        set
        {
            field = value;
            SetOff(IsOff);
        }
    }

    /// <summary>Stays down after the press, until what it asked for is answered.</summary>
    public bool StaysDown
    {
        get;
        set
        {
            field = value;
            Show(_state, instant: false);
        }
    }

    /// <summary>It is held off for moments only, in which it does not go grey.</summary>
    public bool StaysLit { get; set; }

    private bool IsOff => LooksDisabled || (_state == ButtonState.Disabled && !StaysLit);

    public override float Overhang => 70;

    /// <summary>Follows the states of a button.</summary>
    public void Follow(Button button)
    {
        button.StateChanged += Show;
        PlaceContent();
        InkContent();
    }

    private void Show(ButtonState state, bool instant)
    {
        var motion = Theme.Style.Motion;
        _state = state;
        SetOff(IsOff);
        var pressed = StaysDown || state == ButtonState.Pressed;
        var over = state is ButtonState.Highlighted or ButtonState.Selected;
        Move(ref _pressing, _press, pressed ? 1 : 0, instant, pressed ? motion.Press : motion.Release, pressed ? motion.Ease.Out : motion.Ease.Spring, SetPress);
        Move(ref _hovering, _hover, over ? 1 : 0, instant, motion.Hover, motion.Ease.Out, SetHover);
    }

    private void Move(
        ref Movement? running, float from, float to, bool instant, float seconds, Ease ease, Action<float> set)
    {
        running?.Stop();
        running = null;
        if (instant || from == to)
            set(to);
        else
            running = Tween.Run(this, seconds, share => set(from + (to - from) * share), ease);
    }

    private void SetPress(float press)
    {
        _press = press;
        PlaceContent();
        Redraw();
    }

    private void SetHover(float hover)
    {
        _hover = hover;
        Redraw();
    }

    private void SetOff(bool off)
    {
        if (_off == off)
            return;

        _off = off;
        InkContent();
        Redraw();
    }

    private void PlaceContent()
    {
        var down = _press * Foot * PressDepth;
        Content.Rect.Fill(top: down, bottom: Foot - down);
    }

    private void InkContent()
    {
        var style = Theme.Style.Button;
        var ink = (_off ? style.Disabled : style[Kind]).Text;
        foreach (var inked in Content.GetAllInChildren<ButtonInk>(inactive: true))
            inked.Show(ink, _off);
    }
}
