/*
 * Checks how a text label measures, wraps, shrinks and places its letters, with a headless host
 * and one scene. xUnit builds a new instance for each test case, so none sees another's labels,
 * and Dispose takes the host down. The tests get their labels from Label, change text, box or
 * settings, and read back sizes, lines and letters. No frame is stepped between a change and the
 * reading, so the label has to lay itself out anew when asked.
 */
using System.Numerics;
using Engine.Hosting;
using Engine.Scene;
using Engine.Typography;

namespace Engine.Tests;

public sealed class TextTests : IDisposable
{
    private readonly GameHost _host = new(new HostOptions { Headless = true });
    private readonly Node _scene;

    public TextTests() => _scene = _host.Stage.AddScene("Test").Node;

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_measured_text_fits_the_box_it_asked_for()
    {
        var label = Label("Every sentence fits the box that it has measured for itself.", 1000, 1000);
        var size = label.PreferredSize(400);
        label.Node.Rect.Top(0, 500, size.X, size.Y);

        // Asking again with the measured width must change nothing: a width even slightly short of
        // the longest line would push a word down and add a line.
        Assert.Equal(size, label.PreferredSize(size.X));
        Assert.InRange(label.LineCount, 3, 5);
        // No font size is set here, so the label's starting size of 40 applies. At 1.3 times that
        // a line is 52 high, and three lines are 156.
        Assert.Equal(label.LineCount * 40 * 1.3f, size.Y, 0.01);
    }

    [Fact]
    public void Letters_that_the_typeface_lacks_come_from_the_system()
    {
        Assert.SkipUnless(File.Exists("/usr/share/fonts/truetype/dejavu/DejaVuSans.ttf"), "No font here is known to have them");

        // The sign for a missing letter is always as wide.
        Assert.NotEqual(Label("ШШШ", 1000, 100).PreferredSize(1000).X, Label("ггг", 1000, 100).PreferredSize(1000).X);
    }

    /// <summary>
    /// A sprite leaves one blank character of its own, which is why two stand before the 35. A
    /// break, written as a tag or as a newline, adds a line but no character, even at the very end.
    /// Unknown tags and a closing tag without its opening one stay as text.
    /// </summary>
    [Theory]
    [InlineData("<sprite=4> 35", "  35", 1)]
    [InlineData("<sprite=\"4\"> 35", "  35", 1)]
    [InlineData("a <b>b</b> <color=#FF9000>c</color><br>d", "a b cd", 2)]
    [InlineData("1 < 2 <Ann> </b>", "1 < 2 <Ann> </b>", 1)]
    [InlineData("", "", 0)]
    [InlineData("line\n", "line", 2)]
    public void Known_tags_vanish_and_others_stay_text(string text, string shown, int lines)
    {
        var label = Label(text, 1000, 200);

        Assert.Equal(shown, string.Concat(label.Characters.Select(letter => letter.Value)));
        Assert.Equal(lines, label.LineCount);
    }

    [Theory]
    [InlineData('\u00A0')]
    [InlineData('\u202F')]
    public void A_sign_is_never_parted_from_its_word(char space)
    {
        var text = $"Niveau réussi{space}!";
        var label = Label(text, 1000, 1000);
        // One unit less than the text needs forces a break, and the ordinary space after "Niveau"
        // is the only place for it.
        label.Node.Rect.Top(0, 500, label.PreferredSize(1000).X - 1, 1000);

        // Y grows upwards, so these are the letters below the first line. Had the sign gone down
        // alone, nothing would be left after trimming.
        Assert.Equal("réussi", string.Concat(label.Characters.Where(letter => letter.Baseline.Y < label.Characters[0].Baseline.Y - 1)
            .Select(letter => letter.Value)).TrimEnd('!', space));
    }

    [Fact]
    public void Automatic_size_shrinks_only_as_far_as_needed()
    {
        var label = Label("A button's label", 300, 80);
        label.FontSize = 80;
        label.MinFontSize = 20;
        label.Wrap = false;
        label.AutoSize = true;

        // The lower bound shows that the text shrank just enough to fit, and not straight to the
        // minimum of 20.
        Assert.InRange(label.TextBounds.Size.X, 280, 300);
        label.Text = "Go";
        Assert.Equal(80, label.ActualFontSize);
    }

    [Fact]
    public void Even_lines_leave_no_word_alone()
    {
        var label = Label("No mistakes earn three crowns.", 1000, 200);
        // Just too narrow for one line, so without evening only the last word goes down and the
        // first line stays nearly full.
        label.Node.Rect.Top(0, 500, label.PreferredSize(1000).X - 1, 200);
        var widest = label.TextBounds.Size.X;

        label.EvenLines = true;

        Assert.Equal(2, label.LineCount);
        Assert.InRange(label.TextBounds.Size.X, 1, widest * 0.75f);

        label.Text += "\nNo mistakes earn three.";
        // Counted in the text, index 17 is the t of "three". It must stay on the second line
        // although a paragraph of another length follows.
        Assert.True(label.Characters[17].Baseline.Y < label.Characters[0].Baseline.Y, "each paragraph is even by itself");
    }

    [Fact]
    public void Figures_are_equally_wide_unless_asked_otherwise()
    {
        var label = Label("111", 500, 100);
        var counter = label.PreferredSize().X;
        Assert.Equal(counter, Label("888", 500, 100).PreferredSize().X, 0.01);

        label.ProportionalFigures = true;
        Assert.True(label.PreferredSize().X < counter - 5);
    }

    [Fact]
    public void A_number_is_centred_by_its_ink()
    {
        var label = Label("12", 200, 100);
        // Figures share one width by default, so a narrow 1 has blank space around it. Centring by
        // those widths would put the visible ink off the middle.
        label.Align = HorizontalAlign.InkCentre;

        var (min, size) = label.TextBounds;

        Assert.Equal(0, min.X + size.X / 2, 0.1);
    }

    [Fact]
    public void Moved_letters_stay_moved_until_the_text_changes()
    {
        var label = Label("Wave", 500, 100);
        label.Characters[1].Offset = new Vector2(0, 30);
        label.Node.Rect.Top(0, 500, 300, 100);
        Assert.Equal(30, label.Characters[1].Offset.Y);

        // The new word has as many letters as the old one, so a label that only compared lengths
        // would fail here.
        label.Text = "Rest";
        Assert.Equal(0, label.Characters[1].Offset.Y);
    }

    private TextLabel Label(string text, float width, float height)
    {
        var node = new Node("Label", _scene);
        node.Rect.Top(0, 500, width, height);
        return node.Add<TextLabel>(label => label.Text = text);
    }
}
