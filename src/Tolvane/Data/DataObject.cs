using System.Text;
using Newtonsoft.Json;

namespace Tolvane.Data;

/// <summary>
/// A feature's saved record. Its public members become the file, under their names or those of their JSON
/// attributes; members missing from a file keep what the constructor gave them.
/// </summary>
public abstract class DataObject
{
    /// <summary>Set with every change: the record holds what no save has taken yet.</summary>
    [JsonIgnore]
    public bool DirtyBit { get; set; }

    /// <summary>A mark only: every file is plain JSON.</summary>
    [JsonIgnore]
    public virtual bool IsEncrypted => false;

    public virtual string ToSnapshot() => JsonConvert.SerializeObject(this);

    public byte[] ToBytes(string fileName) => Encoding.UTF8.GetBytes(ToSnapshot());

    public string DecryptData(string data, string fileName) => data;
}
