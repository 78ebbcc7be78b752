/*
 * Feeds small sheets, written as lines of comma-separated text, to LocalizationManager and checks
 * what it gives back. Read joins the lines below a header that names the languages; a test then
 * sets the language and asks for a key. The dictionary is static, so it is emptied before and
 * after each test, or texts of one would show up in the next.
 */
using Tolvane.Localisation;

namespace Tolvane.Tests.Localisation;

public sealed class LocalizationTests : IDisposable
{
    private readonly GameRun _run = new();
    private readonly HashSet<string> _seenKeys = [];

    public LocalizationTests() => LocalizationManager.Dictionary.Clear();

    [Theory]
    [InlineData("Play,Jouer", "Play", "Jouer")]
    [InlineData("\"Say \"\"hi\"\", please\",\"Dis \"\"salut\"\", merci\"", "Say \"hi\", please", "Dis \"salut\", merci")]
    [InlineData("Two,\"Deux\r\nlignes\"", "Two", "Deux\nlignes")]
    [InlineData(" Room , Place ", "Room", "Place")]
    [InlineData("Wide,好。走", "Wide", "好。 走")]
    [InlineData("Empty,\"\"", "Empty", "\"")]
    [InlineData("Missing,", "Missing", "Missing")]
    [InlineData("Short", "Short", "Short")]
    [InlineData(",no key", "unknown", "unknown")]
    public void Reads_a_cell(string line, string key, string expected)
    {
        // French stands first among the languages, so the second cell is the one looked up. With
        // no English cell either, the key itself is the answer.
        Read("Key,French,English", line);
        LocalizationManager.Language = "French";

        Assert.Equal(expected, LocalizationManager.Localize(key));
    }

    [Fact]
    public void Falls_back_to_English_and_to_what_can_be_formatted()
    {
        Read("Key,English,French", "hi,Hello,", "n,Level {0},Niveau {1}", "hi,again,encore");
        LocalizationManager.Language = "French";

        // The French cell is empty, so English serves. It also shows that the second row for `hi`
        // was dropped, since that one has French.
        Assert.Equal("Hello", LocalizationManager.Localize("hi"));
        // {1} cannot be filled from a single argument, and the key comes back bare.
        Assert.Equal("n", LocalizationManager.Localize("n", 4));
        Assert.Equal("+7", LocalizationManager.Localize("+{0}", 7));
        Assert.Equal(
            ["Duplicated key `hi` found in `Sheet`. This key is not loaded."],
            _run.Reports.Exceptions().Where(message => message.StartsWith("Duplicated", StringComparison.Ordinal)));
    }

    [Theory]
    [InlineData("English", "66.7%")]
    [InlineData("French", "66,7 %")]
    public void Numbers_follow_the_language(string language, string expected)
    {
        // The decimal point and the percent pattern are keys like others. English leaves both
        // empty and so uses the keys themselves.
        Read("Key,English,French", ".,,\",\"", "{0}%,,{0} %");
        LocalizationManager.Language = language;

        Assert.Equal(expected, LocalizationManager.LocalizePercentage("66.7"));
    }

    [Fact]
    public void A_sheet_with_a_language_twice_is_left_out()
    {
        Read("Key,English,English", "a,b,c");
        Assert.False(LocalizationManager.IsLanguageAvailable("English"));
    }

    [Fact]
    public void Shown_texts_follow_the_language()
    {
        Read("Key,English,French", "Play,Play,Jouer", "Level {0},Level {0},Niveau {0}");
        var scene = _run.Host.Stage.AddScene("Texts").Node;
        var authored = Text("Play");
        var composed = Text("placeholder");
        composed.SetText("Level {0}", 3);
        // Created empty, so that localising is off before the name `Play` is set; a player's name
        // must not be translated.
        var name = Text("");
        (name.ShouldLocalise, name.Text) = (false, "Play");
        _run.Frame();

        LocalizationManager.Language = "French";
        // No frame runs after the switch: the labels change at once. They keep key and arguments,
        // so `Level 3` can return later.
        Assert.Equal(["Jouer", "Niveau 3", "Play"], [authored.Text, composed.Text, name.Text]);
        LocalizationManager.Language = "English";
        Assert.Equal(["Play", "Level 3", "Play"], [authored.Text, composed.Text, name.Text]);

        VelkoText Text(string text) => new Engine.Scene.Node("Text", scene).Add<VelkoText>(label => label.Text = text);
    }

    public void Dispose()
    {
        LocalizationManager.Dictionary.Clear();
        _run.Dispose();
    }

    private void Read(params string[] lines) => LocalizationManager.Read("Sheet", string.Join('\n', lines), _seenKeys);
}
