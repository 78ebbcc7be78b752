using Newtonsoft.Json;

namespace Tolvane.Data;

/// <summary>For records that may pass through a decryption step. A damaged file fails the load.</summary>
public abstract class EncryptedFileHandler : FileHandler
{
    public override async Task AsyncLoadDataAndRegisterHandler()
    {
        var text = await RegisterAndRead();
        if (text.Length == 0)
            return;
        if (DataObj.IsEncrypted)
            text = DataObj.DecryptData(text, FileName);
        JsonConvert.PopulateObject(text, DataObj);
    }
}
