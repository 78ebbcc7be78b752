using Numora.Landscapes;
using Numora.Look;

namespace Numora.Tests.Look;

public sealed class LandscapePicturesTests
{
    [Fact]
    public async Task Pictures_in_cards_drive_no_screens_picture_out()
    {
        var style = GameStyle.Load();
        var pictures = new LandscapePictures(() => style);
        var screen = new LandscapeOrder(style.Chapters[0], Soft: true, Side: 0, Scale: 0.1f, Section.Whole);
        var kept = pictures.Find(screen);
        foreach (var chapter in style.Chapters.Take(20))
            await pictures.Find(screen with { Chapter = chapter, Scale = 0.02f });
        Assert.Same(kept, pictures.Find(screen));

        foreach (var chapter in style.Chapters.Skip(1).Take(4))
            await pictures.Find(screen with { Chapter = chapter });
        Assert.NotSame(kept, pictures.Find(screen));
        // The tests after this one would run within the call that wakes it, and find work under way for ever.
        await Task.Yield();
    }
}
