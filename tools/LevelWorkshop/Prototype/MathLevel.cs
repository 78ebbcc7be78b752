using Newtonsoft.Json;

namespace LevelWorkshop.Prototype;

/// <summary>A level of the prototype board. The game's own levels have another form.</summary>
internal sealed class MathLevel
{
    [JsonProperty("pieces")] public List<MathPiece> pieces { get; } = [];

    public MathPiece? Find(int x, int y, int type) => pieces.Find(piece => piece.xPos == x && piece.yPos == y && piece.type == type);
}
