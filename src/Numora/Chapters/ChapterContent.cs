/*
 * Joins each chapter of the theme with its words from the file and registers the result under the
 * key by which ChapterController looks it up.
 */
using Engine.Content;
using Newtonsoft.Json;
using Numora.Landscapes;
using Numora.Look;

namespace Numora.Chapters;

/// <summary>Puts the chapters where they are looked for: their names come from the journey's landscapes, their words from a file.</summary>
internal static class ChapterContent
{
    private const string FileKey = "chapters.json";

    public static async Task Register(IContentSystem content)
    {
        var words = JsonConvert.DeserializeObject<List<Words>>(await content.Load<string>(FileKey).AsTask()) ?? [];
        // Matching is by name, not by order. Single throws if a chapter has no words or has them
        // twice, which ends the registration there. The label ch_ plus index is also the one
        // ChapterController downloads by.
        foreach (var (index, chapter) in Theme.Style.Chapters.Index())
            content.Register(ChapterMetaData.KeyOf(index), Describe(chapter, words.Single(w => w.Name == chapter.Name)), $"ch_{index}");
    }

    private static ChapterMetaData Describe(Chapter chapter, Words words) => new()
    {
        chapterName = words.Name,
        chapterDescription = $"{words.Look}\n{words.Invite}",
        fontColor = Theme.Style.Colour.Porcelain,
        fontShadowColor = Theme.Style.Colour.PlumDeep,
        bgParticles = ChapterParticles.For(chapter),
    };

    private sealed record Words(string Name, string Look, string Invite);
}
