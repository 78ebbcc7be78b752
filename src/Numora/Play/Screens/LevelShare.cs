using Engine.Hosting;
using Numora.Play.Powerups;
using Numora.Screens;
using Tolvane.Bridge;
using Tolvane.Common;

namespace Numora.Play.Screens;

/// <summary>
/// Shows a board to friends. A desktop has nothing that takes picture and words together: the picture goes to the player's
/// pictures, the words to the clipboard.
/// </summary>
internal static class LevelShare
{
    private const string FileName = "shared img.png";
    private const string Words = "Brain workout time! Can you crack this puzzle? 🤔";

    /// <param name="picture">An encoded picture of the screen.</param>
    public static async Task Send(byte[] picture)
    {
        GameHost.Require().Input.Clipboard.Text = Words;
        var path = await NativeShareUtilities.SaveToGallery(picture, FileName);
        Dudodu.Log($"Share result: {path ?? "not saved"}");
        Notices.Show(path == null ? "The picture could not be saved" : "Saved to your pictures");
    }
}
