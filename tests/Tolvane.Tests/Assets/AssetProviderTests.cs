/*
 * Checks how assets and scenes are loaded, copied, preloaded and unloaded, on a game whose content
 * is read as JSON. Loading spans steps of the game, so the tests start a task and then let the
 * game run until it ends. The private Load does both in one call, for the shared asset or for a
 * copy.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Tolvane.Assets;
using Tolvane.Tests.Data;

namespace Tolvane.Tests.Assets;

public sealed class AssetProviderTests : IDisposable
{
    private const string Settings = "settings/remote-configuration.json";

    private readonly SaveRun _run = new();
    private readonly AssetProvider _assets = new(new BootloaderConfigProvider());

    public AssetProviderTests()
    {
        // Has to be set before the first load, as it turns the text of a file into the object
        // asked for.
        _run.Game.Host.Content.ReadObject = JsonConvert.DeserializeObject;
        _run.Game.Finish(_assets.Initialize());
    }

    [Theory]
    [InlineData(Settings, true)]
    [InlineData("no such file", false)]
    [InlineData("wordmark", false)]
    public void A_failed_load_by_path_answers_nothing_and_one_by_reference_fails(string key, bool isThere)
    {
        Assert.Equal(isThere, Load<JObject>(key) != null);
        Assert.Equal(isThere, Load<JObject>(key, copy: true) != null);
        var byReference = _assets.LoadAssetAsync<JObject>(new AssetReference(key));
        // Waits for the end without taking the result, so that a failed task can be looked at
        // below instead of throwing here.
        _run.Game.Headless.AdvanceUntil(() => byReference.IsCompleted);

        Assert.Equal(isThere, byReference.IsCompletedSuccessfully);
        // A failure is also reported to the game, while a good load leaves no exception there.
        Assert.Equal(isThere, _run.Game.Reports.Exceptions().Length == 0);
    }

    [Fact]
    public void A_copy_belongs_to_its_caller()
    {
        var source = Load<JObject>(Settings)!;
        var copy = Load<JObject>(Settings, copy: true)!;
        copy["auth_tech"] = "changed";

        // The shared asset is one instance for its callers, so a change to it would reach them
        // all; a copy is a new object at each call.
        Assert.Same(source, Load<JObject>(Settings));
        Assert.NotEqual("changed", source["auth_tech"]!.ToString());
        Assert.NotSame(copy, Load<JObject>(Settings, copy: true));
    }

    [Fact]
    public void A_preload_tells_its_progress_before_its_end_and_serves_at_once_afterwards()
    {
        var progress = new List<float>();
        // The synchronous call does not load: it answers null until the asset is there, which is
        // why the same call succeeds after the preload.
        Assert.Null(_assets.LoadAsset<JObject>(Settings));

        var preload = _assets.PreloadAssetsAsync<JObject>("settings", progress.Add);
        Assert.False(preload.IsCompleted);
        _run.Game.Finish(preload);

        Assert.All(progress, value => Assert.InRange(value, 0, 1));
        Assert.NotEmpty(progress);
        Assert.NotNull(_assets.LoadAsset<JObject>(Settings));
    }

    [Fact]
    public void A_scene_can_take_the_place_of_all_others_and_is_unloaded_once()
    {
        var stage = _run.Game.Host.Stage;
        _run.Game.Host.Content.Register("Lake", new SceneTemplate("Lake", _ => { }));
        stage.AddScene("Former");
        var (token, failures, unloaded) = (0, 0, 0);
        _assets.LoadSceneAsync("Lake", LoadSceneMode.Single, activeOnLoad: true, loaded => token = loaded, _ => failures++);
        // This load asks for Single as well, but its failure must not clear the stage: Lake has to
        // be the only scene left that is not persistent.
        _assets.LoadSceneAsync("no such scene", LoadSceneMode.Single, activeOnLoad: true, null, _ => failures++);
        _run.Game.Headless.AdvanceUntil(() => token != 0 && failures == 1);
        Assert.Equal(["Lake"], stage.Scenes.Where(scene => !scene.Persistent).Select(scene => scene.Name));

        // The second call uses a token that is already spent. It is reported as invalid and its
        // callback is not called, so the count stays at 1.
        for (var i = 0; i < 2; i++)
            _assets.UnloadSceneAsync(token, () => unloaded++);
        Assert.Equal(1, unloaded);
        Assert.Contains(_run.Game.Reports.Exceptions(), report => report.ToString()!.Contains("Token is invalid"));
    }

    public void Dispose() => _run.Dispose();

    private T? Load<T>(string key, bool copy = false)
        where T : class
    {
        var load = copy ? _assets.LoadAssetDataAsync<T>(key) : _assets.LoadAssetAsync<T>(key);
        return _run.Game.Wait(load);
    }
}
