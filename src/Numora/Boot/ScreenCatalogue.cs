using Engine.Content;
using Engine.Scene;
using Numora.Play.Screens;
using Numora.Profile;
using Numora.Screens;
using Tolvane.Screens;
using Tolvane.Sessions;

namespace Numora.Boot;

/// <summary>Every screen and popup of the game with its layout. One that is missing here cannot be opened.</summary>
internal static class ScreenCatalogue
{
    /// <summary>By class name.</summary>
    private static IEnumerable<ITemplate> Screens =>
    [
        NoInternetLayout.Template,
        GameplayLayout.Mode,
        GameplayLayout.DailyChallenge,
        ProfileLayout.Template,
    ];

    /// <summary>Opened when there may be no screen yet, and above everything.</summary>
    private static List<Type> ImportantPopups =>
    [
        typeof(NoInternetPopup),
    ];

    public static ScreenManagerAsset Register(IContentSystem content)
    {
        content.Register(ScreenManagerConstants.GameFooter, FooterLayout.Template);
        content.Register(ScreenManagerConstants.GenericToaster, ToasterLayout.Template);
        return new ScreenManagerAsset
        {
            MapAssetReferences = [.. Screens.Select(template => ScreenManagerAssetEntry.Register(content, template))],
            ImportantPopups = ImportantPopups,
            Ground = GroundLayout.Template,
        };
    }
}
