/*
 * Lists the fetched entries of the remote configuration as editable elements and turns the edited
 * ones into overrides. Initialize makes one element per fetched entry and fills it from the stored
 * override where there is one. Saving passes on the elements that differ, clearing passes an empty
 * set, and both go through Override, which stores the set, counts down and restarts.
 */
using Engine.Scene;
using Engine.Timing;
using Newtonsoft.Json;
using Tolvane.Config.Remote;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Screens;

namespace Tolvane.DeveloperTools;

/// <summary>Changes entries of the remote configuration for this device. They hold from the next start on, so the game restarts.</summary>
public sealed class RuntimeCheatsPopup : DeveloperPopup
{
    private const int SecondsToRestart = 3;

    private readonly List<RuntimeCheatsPopupElement> _elements = [];
    private readonly RuntimeCheatsManager _manager = DependencyProvider.Get<RuntimeCheatsManager>();

    public Template<RuntimeCheatsPopupElement> ElementTemplate { get; set; } = null!;

    public Node ElementParent { get; set; } = null!;

    /// <summary>Covers everything while the seconds run.</summary>
    public Node RestartGamePanel { get; set; } = null!;

    public VelkoText RestartGameText { get; set; } = null!;

    public override void Initialize(ZumScreenData? data)
    {
        RestartGamePanel.SetActive(false);
        var overrides = _manager.GetCheatedRemoteConfigs();
        // The loop runs over the fetched keys, so an override whose key is no longer fetched gets
        // no element and is left out of the next save.
        foreach (var (key, fetched) in _manager.OgRemoteConfigs)
            AddElement(key, fetched, overrides.GetValueOrDefault(key));
    }

    /// <summary>What differs from the fetched entries replaces all former overrides.</summary>
    public Task OnSaveClicked() => Override(
        _elements.Where(element => element.HasChanges).ToDictionary(element => element.Key, element => element.GetData()));

    public Task ClearCheatsData()
    {
        // With nothing overridden a restart would change nothing, so the popup just closes.
        if (_manager.GetCheatedRemoteConfigs().Count > 0)
            return Override([]);
        Close();
        return Task.CompletedTask;
    }

    private void AddElement(string key, RemoteConfigObject fetched, string? overridden)
    {
        var element = ElementTemplate.Create(ElementParent);
        // An override is stored as the JSON of a whole entry and stands in for the fetched one
        // without being merged. The fetched entry goes along as the measure for HasChanges.
        element.Initialize(key, overridden == null ? fetched : JsonConvert.DeserializeObject<RemoteConfigObject>(overridden)!, fetched);
        _elements.Add(element);
    }

    private async Task Override(Dictionary<string, RemoteConfigObject> entries)
    {
        // Checked before anything is stored, so a refusal leaves the former overrides as they were
        // and the panel hidden.
        if (!_manager.CanOverride)
            throw new WrongEntryException("You were no super user yet when the game started. Restart it first.");
        _manager.SetCheatedRemoteConfigs(entries);
        RestartGamePanel.SetActive(true);
        for (var left = SecondsToRestart; left > 0; left--)
        {
            RestartGameText.Text = $"Restarting game in {left}...";
            await Delay.Unscaled(1);
        }

        await SaveAndRestart("cheat_tool");
    }
}
