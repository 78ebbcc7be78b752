/*
 * Checks the shipped style sheet for completeness and the parser for its refusal of an incomplete
 * one.
 */
using System.Text;
using System.Text.Json;
using Numora.Look.Styles;

namespace Numora.Tests.Look;

public sealed class StyleSheetTests
{
    [Fact]
    public void Shipped_sheet_is_complete()
    {
        var style = GameStyle.Load();

        Assert.Equal(51, style.Chapters.Count);
        // Chapters name their land and hour by key, so a misspelt key would show here and not when
        // the chapter is drawn.
        Assert.All(style.Chapters, chapter => Assert.True(
            style.Landscape.Lands.ContainsKey(chapter.Land) && style.Landscape.Hours.ContainsKey(chapter.Hour)));
        Assert.All(Enum.GetValues<CellLook>(), look => Assert.Contains(look, style.Cell.States));
    }

    [Fact]
    public void Missing_value_is_named()
    {
        // The canvas has a width only, so parsing must fail and name the absent contentWidth.
        using var json = new MemoryStream(Encoding.UTF8.GetBytes("""{ "canvas": { "width": 1179 } }"""));

        var error = Assert.Throws<JsonException>(() => StyleSheet.Parse(json));

        Assert.Contains("contentWidth", error.Message);
    }
}
