using Newtonsoft.Json;

namespace Numora.Chapters;

/// <summary>Solved equations that complete each chapter. Chapters past the end need as many as the last.</summary>
internal sealed class ChaptersProgressDataAsset
{
    public const string Key = "ChaptersProgressData";

    [JsonProperty("chaptersProgressData", Required = Required.Always)]
    private readonly List<int> _chaptersProgressData = [];

    public int Count => _chaptersProgressData.Count;

    public int GetTotalProgress(int index) => _chaptersProgressData[Math.Clamp(index, 0, _chaptersProgressData.Count - 1)];
}
