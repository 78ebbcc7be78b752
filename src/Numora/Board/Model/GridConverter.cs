using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Tolvane.Common;

namespace Numora.Board;

/// <summary>
/// A grid in a save file: its rows of cells. A damaged one reads as none, so that the board is built
/// afresh and the rest of the file survives.
/// </summary>
internal sealed class GridConverter : JsonConverter<Grid>
{
    public override void WriteJson(JsonWriter writer, Grid? value, JsonSerializer serializer)
    {
        if (value is null)
        {
            writer.WriteNull();
            return;
        }

        writer.WriteStartObject();
        writer.WritePropertyName("GridCells");
        serializer.Serialize(writer, value.GridCells);
        writer.WritePropertyName("ColumnCount");
        writer.WriteValue(value.ColumnCount);
        writer.WriteEndObject();
    }

    public override Grid? ReadJson(JsonReader reader, Type objectType, Grid? existingValue, bool hasExistingValue,
        JsonSerializer serializer)
    {
        var json = JToken.Load(reader);
        if (json.Type == JTokenType.Null)
            return null;

        try
        {
            var cells = json["GridCells"]?.ToObject<Cell?[,]>(serializer);
            if (cells is not null && cells.Length > 0 && cells.Cast<Cell?>().All(cell => cell is not null))
                return new Grid(cells!);
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
        }

        Dudodu.LogError("A saved grid is damaged and is left out.");
        return null;
    }
}
