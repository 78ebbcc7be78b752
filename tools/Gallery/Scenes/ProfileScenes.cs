/*
 * Opens the profile screen with sample values for three scenes, one of which goes on to call the
 * edit button's handler.
 */
using Engine.Scene;
using Numora.Profile;
using Tolvane.Localisation;

namespace Gallery.Scenes;

/// <summary>The player's profile and the change of the name.</summary>
internal static class ProfileScenes
{
    public static GalleryScene[] List { get; } =
    [
        new("profile", page => Open(page)),
        new("profile-name", page => Open(page).OnEditBtnClicked()),
        new("profile-wide", page => Open(page)) { IsWide = true },
    ];

    private static ProfileScreen Open(Node page)
    {
        Understudies.Bind();
        var profile = (ProfileScreen)ProfileLayout.Template.Create(page);
        profile.Begin();
        profile.ShowName("Marigold");
        string[] values = ["86", "61", "1018", "8", "3", "137"];
        // Flattens the boxes into one run of texts and pairs them with the values in order; Zip
        // stops at the shorter, so a seventh text would stay as it was.
        foreach (var (text, value) in profile.Boxes.SelectMany<VelkoText[], VelkoText>(box => box).Zip(values))
            text.Text = value;
        return profile;
    }
}
