using Tolvane.Footer;
using Tolvane.Screens;

namespace Numora.Footer;

/// <summary>A tab of the game: always there, open to everyone, never badged.</summary>
/// <param name="label">Its English name.</param>
internal abstract class TabHandler<TScreen>(string label) : IFooterFeatureHandler
    where TScreen : ZumScreen
{
    public string FeatureLabel => label;

    public IReadOnlyList<Type> FooterScreens { get; } = [typeof(TScreen)];

    public void OnFooterClicked() => ScreenManager.OpenScreen<TScreen>(MakeData("footer"));

    /// <summary>Ends when the screen stands, so that the splash has something to make way for.</summary>
    public Task OnLoadAsHomeScreen() => ScreenManager.OpenScreenAsync<TScreen>(MakeData("auto"));

    public bool IsFeatureUnlocked() => true;

    /// <param name="startSource">What opens the screen, for telemetry.</param>
    protected virtual ZumScreenData MakeData(string startSource) => new() { StartSource = startSource };
}
