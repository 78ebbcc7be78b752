using Newtonsoft.Json;

namespace Tolvane.Data;

/// <summary>For records that may pass through a decryption step. A damaged file fails the load.</summary>
public abstract class EncryptedFileHandler : FileHandler
{
    public override Task AsyncLoadDataAndRegisterHandler() => ReadAndRegister(text =>
        JsonConvert.PopulateObject(DataObj.IsEncrypted ? DataObj.DecryptData(text, FileName) : text, DataObj));
}
