using Engine.Motion;
using Engine.Typography;

namespace Numora.Play.Words;

/// <summary>Writes a text letter by letter: each comes from double size and becomes solid on its way.</summary>
internal static class LetterReveal
{
    private const float EachLetter = 0.4f;
    private const float BetweenLetters = 0.05f;
    private const float StartScale = 2;

    /// <summary>Share of a letter's way: a few frames. Longer, and letters would be seen through each other.</summary>
    private const float UntilSolid = 0.12f;

    /// <summary>Seconds until the last letter stands.</summary>
    public static float GetDuration(string text) =>
        text.Length == 0 ? 1 : BetweenLetters * (text.Length - 1) + EachLetter;

    /// <param name="text">Letters whose time has not come are hidden.</param>
    /// <param name="time">Seconds since the start.</param>
    public static void Show(TextLabel text, float time)
    {
        for (var i = 0; i < text.Characters.Count; i++)
        {
            var way = Math.Clamp((time - BetweenLetters * i) / EachLetter, 0, 1);
            var share = Ease.InOutQuad.At(way);
            text.Characters[i].Scale = float.Lerp(StartScale, 1, share);
            text.Characters[i].Opacity = Math.Min(1, way / UntilSolid);
        }
    }
}
