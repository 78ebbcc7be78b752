using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;
using Tolvane.Common;
using Tolvane.Core;

namespace Tolvane.Data;

/// <summary>
/// Owns a feature's record and knows its file. The feature loads it from its own start and changes the record
/// with <see cref="FileHandler{T}.Change"/>; <see cref="Data.CommonDataHandler"/> does the writing.
/// </summary>
public abstract class FileHandler : IFileHandler, IDisposable
{
    public abstract string FileName { get; }

    public abstract DataObject DataObj { get; }

    public Action? DoOnPreSave { get; set; }

    protected DataObject? Data { get; set; }

    protected CommonDataHandler? CommonDataHandler =>
        field ??= DependencyProvider.TryGetInstance<CommonDataHandler>();

    /// <summary>Fills the record from its file, if there is one, and registers the handler.</summary>
    public virtual Task AsyncLoadDataAndRegisterHandler() => ReadAndRegister(text =>
    {
        if (Parse(text) is { } content)
            Fill(text, content);
    });

    public virtual void PreSave() => Guard.Run(() => DoOnPreSave?.Invoke());

    public virtual void OnApplicationPaused()
    {
    }

    /// <summary>Saves what is not saved yet and takes leave of the registry.</summary>
    public virtual void Dispose()
    {
        CommonDataHandler?.DeRegisterFileHandler(this);
        GC.SuppressFinalize(this);
    }

    /// <summary>Whether a start would find nothing damaged in the file if it held that.</summary>
    internal bool Understands(byte[] content)
    {
        try
        {
            var text = Encoding.UTF8.GetString(content);
            Fill((DataObject)Activator.CreateInstance(DataObj.GetType())!, text, JObject.Parse(text));
            return true;
        }
        catch (Exception)
        {
            return false;
        }
    }

    /// <summary>Only what is registered is saved: a record that does not know its file must not take the place of it.</summary>
    protected async Task ReadAndRegister(Action<string> read)
    {
        var registry = CommonDataHandler ?? throw new InvalidOperationException("The save files have no registry yet.");
        var text = await registry.LoadData(this);
        if (text.Length > 0)
            read(text);
        registry.RegisterFileHandler(this);
    }

    private JObject? Parse(string text)
    {
        try
        {
            return JObject.Parse(text);
        }
        catch (JsonException exception)
        {
            ReportDamage("Exception parsing file: ", text, exception);
            return null;
        }
    }

    private void Fill(string text, JObject content)
    {
        try
        {
            Fill(DataObj, text, content);
        }
        catch (Exception exception)
        {
            ReportDamage("Exception in file: ", text, exception);
        }
    }

    /// <summary>A file of an older version has fewer values than the record, one of a newer version more.</summary>
    /// <exception cref="InvalidDataException">It has little in common with the record, which always writes something.</exception>
    private static void Fill(DataObject record, string text, JObject content)
    {
        JsonConvert.PopulateObject(text, record, CommonUtil.NullIgnoreJsonSerializerSettings);
        var own = ((JsonObjectContract)JsonSerializer.CreateDefault().ContractResolver!.ResolveContract(record.GetType())).Properties;
        var known = content.Properties().Count(value => own.GetClosestMatchProperty(value.Name) != null);
        if (known * 2 <= Math.Min(content.Count, own.Count(static value => !value.Ignored)))
            throw new InvalidDataException("The file was emptied, or holds the content of another");
    }

    /// <summary>The next save would overwrite what can perhaps still be mended by hand.</summary>
    private void ReportDamage(string what, string text, Exception exception)
    {
        CommonDataHandler?.ReportDamage(this);
        Dudodu.Log(text);
        Dudodu.Log(what + FileName);
        Dudodu.LogException(exception);
    }
}

/// <summary>The handler of most features: a file name and the class of the record.</summary>
/// <typeparam name="T">The record; a new one holds the values of a new player.</typeparam>
public abstract class FileHandler<T>(string fileName) : FileHandler
    where T : DataObject, new()
{
    public override string FileName => fileName;

    public override DataObject DataObj => DataModifier;

    /// <summary>The record. To be changed with <see cref="Change"/>, or the change is not saved.</summary>
    public T DataModifier => (T)(Data ??= new T());

    /// <summary>Changes the record and has it saved.</summary>
    public void Change(Action<T> change)
    {
        change(DataModifier);
        DataModifier.DirtyBit = true;
    }

    /// <summary>As <see cref="Change"/>, for what holds even if the game ends the next moment.</summary>
    public void ChangeAtOnce(Action<T> change)
    {
        Change(change);
        CommonDataHandler?.SaveNow(this).FireAndForgetSafeAsync(Dudodu.Instance);
    }
}
