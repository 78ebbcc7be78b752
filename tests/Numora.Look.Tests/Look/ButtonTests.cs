/*
 * Presses a primary button in a headless scene and checks the movement of its face, its clicks,
 * its disabled look and that it causes no drawing at rest. Each test gets a new button and a click
 * count of 0 from the constructor, and moves time on by hand so that animations can end before
 * anything is measured.
 */
using Engine.Scene;
using Numora.Look;
using Numora.Look.Widgets;
using Tests.Shared;
using Tolvane.UI.Buttons;

namespace Numora.Tests.Look;

public sealed class ButtonTests : GameTest
{
    private readonly VelkoButton _button;
    private int _clicks;

    public ButtonTests()
    {
        _button = Buttons.Primary(Scene, "Play", 0, 1200);
        _button.DoOnClick += () => _clicks++;
        Advance(0.1);
    }

    private Node Content => _button.Node.Get<ButtonFace>()!.Content;

    [Fact]
    public void Content_goes_down_with_the_pressed_face_and_comes_back()
    {
        var rest = Content.Rect.WorldCentre.Y;
        var place = _button.Node.Rect.WorldCentre;

        Game.Press(new(place.X, place.Y));
        Advance(0.3);
        // Y grows upwards, so a pressed face lies lower by the style's Press; half a unit is
        // allowed.
        Assert.Equal(rest - Theme.Style.Button.Press, Content.Rect.WorldCentre.Y, 0.5f);

        Game.Release(new(place.X, place.Y));
        Advance(0.5);
        Assert.Equal(rest, Content.Rect.WorldCentre.Y, 0.5f);
        Assert.Equal(1, _clicks);
    }

    [Fact]
    public void Disabled_button_greys_its_label_and_ignores_taps()
    {
        _button.Interactable = false;
        Game.Tap(_button.Node);

        Assert.Equal(0, _clicks);
        Assert.Equal(Theme.Style.Button.Disabled.Text, _button.Label().Colour);
    }

    [Fact]
    public void Resting_button_draws_nothing()
    {
        // The first second lets the button settle; frames drawn after it would mean that something
        // still asks for drawing.
        Advance(1);
        var drawn = Game.Host.Renderer.DrawCount;

        Advance(1);

        Assert.Equal(drawn, Game.Host.Renderer.DrawCount);
    }
}
