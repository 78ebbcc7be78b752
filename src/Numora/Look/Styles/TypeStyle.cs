using Engine.Typography;

namespace Numora.Look.Styles;

/// <summary>A voice: a face with its spacing. <paramref name="Tracking"/> is a share of the text size,
/// <paramref name="Stretch"/> the width of the letters.</summary>
internal record Voice(string Font, float Tracking = 0, float Stretch = 1)
{
    /// <summary>The last word of the font's name.</summary>
    public FontWeight Weight { get; } = Enum.Parse<FontWeight>(Font.Split(' ')[^1]);
}

/// <summary>The voice of titles on a landscape, which carry a dark outline. Lengths are shares of the text size;
/// the outline is drawn once for each of <paramref name="UnderlayStrokes"/>, or figures would show pinholes.</summary>
internal sealed record SceneVoice(
    string Font,
    float Tracking,
    float TrackingNumbers,
    float Underlay,
    IReadOnlyList<float> UnderlayStrokes,
    string UnderlayColour,
    float UnderlayDrop) : Voice(Font, Tracking);

internal sealed record TypeStyle(
    Voice Number,
    Voice NumberLong,
    Voice Display,
    SceneVoice Scene,
    Voice Count,
    Voice Label,
    Voice Text,
    string FiguresInWords,
    float Baseline,
    TextSizes Size);

internal sealed record TextSizes(
    float Reward,
    float Hero,
    float Header,
    float ButtonLarge,
    float Button,
    float ButtonSmall);
