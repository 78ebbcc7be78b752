/*
 * Drives a text field the way a player does, through taps, keys, typed text and input-method text
 * fed to the game, and checks what the field then holds, shows and reports. The constructor builds
 * the field with its label and placeholder under the scene and advances the game once before a
 * test touches it. A test must tap the field before typing, since that is what starts editing.
 * WindowSide takes the place of the window's text input, so a test can see the caret it is given
 * and the end of editing.
 */
using System.Numerics;
using Engine.Input;
using Engine.Scene;
using Engine.Typography;
using Engine.Widgets;
using Tests.Shared;

namespace Engine.Tests;

public sealed class InputFieldTests : GameTest
{
    private readonly InputField _field;
    private readonly Node _placeholder;

    public InputFieldTests()
    {
        var node = new Node("Name", Scene);
        node.Rect.Centre(0, 0, 400, 100);
        var label = new Node("Text", node);
        label.Rect.Fill();
        _placeholder = new Node("Placeholder", node);
        _field = node.Add<InputField>(field =>
        {
            field.Label = label.Add<TextLabel>(text => text.Align = HorizontalAlign.Left);
            field.Placeholder = _placeholder;
            field.CharacterLimit = 14;
        });
        Advance(0.1);
    }

    /// <summary>Keys are written in angle brackets, "^" is Control and "+" is Shift; the bar is the caret.</summary>
    [Theory]
    [InlineData("Ann<Left><Left>x", "Ax|nn")]
    [InlineData("Ann<Home><Delete>a<End>e", "anne|")]
    [InlineData("one two<^Left>x", "one x|two")]
    [InlineData("one two<^Backspace>", "one |")]
    [InlineData("Ann<+Left><+Left>x", "Ax|")]
    [InlineData("Ann<^A><^C><End><^V><^V>", "AnnAnnAnn|")]
    [InlineData("Ann<^A><^X>b<^V>", "bAnn|")]
    [InlineData("A👩‍🚀b<Left><Backspace>", "A|b")]
    [InlineData("12345678901234567", "12345678901234|")]
    [InlineData("1234567890123👍", "1234567890123|")]
    [InlineData("a\nb", "ab|")]
    public void Typing_changes_the_text_at_the_caret(string input, string expected)
    {
        Game.Tap(_field.Node);
        // Splitting at both brackets puts plain text at even places and key names at odd ones.
        // "Ann<Left><Left>x" gives "Ann", "Left", "", "Left", "x"; the empty piece between two
        // keys is not typed.
        foreach (var part in input.Split('<', '>').Select((text, index) => (text, IsKey: index % 2 == 1)))
            if (part.IsKey)
                PressKey(part.text);
            else if (part.text.Length > 0)
                Game.Type(part.text);
        // The text is read before the bar goes in, because a full field of 14 refuses the bar and
        // the test then appends it itself. The emoji takes two UTF-16 units, so after 13 digits it
        // would make 15 and is left out whole, while the bar still fits.
        var text = _field.Text;
        Game.Type("|");

        Assert.Equal(expected, text.Length == 14 ? text + "|" : _field.Text);
        Assert.False(_placeholder.ActiveSelf);
    }

    [Fact]
    public void Enter_submits_escape_restores_and_a_press_elsewhere_ends()
    {
        var log = new List<string>();
        _field.Submitted += text => log.Add("submitted " + text);
        _field.Ended += text => log.Add("ended " + text);

        Game.Tap(_field.Node);
        Game.Type("Ann");
        Game.Press(Key.Enter);
        // Enter has ended the editing, so it must be started again before "Bob" can be typed.
        // Escape then ends with "Ann", the text from before, and submits nothing.
        _field.Edit();
        Game.Type("Bob");
        Game.Press(Key.Escape);
        Game.Tap(_field.Node);
        Game.Type("e");
        Game.Tap(new Vector2(10, 10));

        Assert.Equal(["submitted Ann", "ended Ann", "ended Ann", "ended Anne"], log);
    }

    [Fact]
    public void An_input_method_shows_its_text_before_it_is_taken()
    {
        var window = new WindowSide();
        Game.Host.Input.TextInput = window;
        Game.Tap(_field.Node);
        Game.Feed.TextComposed("にほ", 2);
        Game.Step();
        Assert.Equal(("にほ", ""), (_field.Label.Text, _field.Text));
        Assert.True(window.Caret > 0);

        // The composition is emptied before the finished text arrives; otherwise the label would
        // show both.
        Game.Feed.TextComposed("", 0);
        Game.Type("日本");
        Assert.Equal(("日本", "日本"), (_field.Label.Text, _field.Text));
        Game.Host.Input.Focus.Clear();
        Assert.True(window.HasEnded);
    }

    private void PressKey(string name)
    {
        // One leading sign chooses the modifier and is trimmed off to leave a Key name: "^Left" is
        // Key.Left with Control. An empty or unknown name throws.
        var modifiers = name[0] switch { '^' => KeyModifiers.Control, '+' => KeyModifiers.Shift, _ => KeyModifiers.None };
        Game.Press(Enum.Parse<Key>(name.TrimStart('^', '+')), modifiers);
    }

    private sealed class WindowSide : ITextInput
    {
        public float Caret { get; private set; }

        public bool HasEnded { get; private set; }

        public void Begin(Vector2 min, Vector2 size, float caret) => Caret = caret;

        public void End() => HasEnded = true;
    }
}
