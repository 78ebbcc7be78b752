using System.Reflection;
using Engine.Timing;
using Newtonsoft.Json;
using Numora.Look;
using Tolvane.Config.Remote;
using Tolvane.Core;
using Tolvane.Data;

namespace Numora.Boot;

/// <summary>
/// What is done for the first time takes many times as long as ever after: the first save, the first settings of a
/// feature, the first look at a drawing. While the player looks at the first screen, a worker does all of it once, so that
/// no frame has to wait for it. Once for each process is enough.
/// </summary>
internal static class Rehearsal
{
    private static bool _hasBegun;

    public static void Begin()
    {
        if (_hasBegun)
            return;

        _hasBegun = true;
        var records = DependencyProvider.Get<CommonDataHandler>().RecordTypes;
        var settings = DependencyProvider.Get<RemoteConfigManager>();
        var theme = Theme.Current;
        Workers.Run(() =>
        {
            foreach (var record in records)
                Try(() => ((DataObject)Activator.CreateInstance(record)!).ToSnapshot());
            foreach (var type in typeof(Rehearsal).Assembly.GetTypes().Where(type => type.IsAssignableTo(typeof(IKeyedRuntime))))
                Try(() => JsonConvert.DeserializeObject(settings.GetRuntimeValue(KeyOf(type)), type));
            theme.ReadAllArt();
        });
    }

    private static string KeyOf(Type settings) =>
        (string)settings.GetProperty(nameof(IKeyedRuntime.Key), BindingFlags.Public | BindingFlags.Static)!.GetValue(null)!;

    /// <summary>A failure is ignored here: the same work, done in earnest, reports it.</summary>
    private static void Try(Action action)
    {
        try
        {
            action();
        }
        catch (Exception)
        {
            // Nothing that is made here is kept.
        }
    }
}
