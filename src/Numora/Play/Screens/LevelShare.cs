using System.Globalization;
using Engine.Hosting;
using Engine.Timing;
using Numora.Screens;
using SkiaSharp;
using Tolvane.Bridge;
using Tolvane.Common;
using Tolvane.Localisation;
using Tolvane.Network;

namespace Numora.Play.Screens;

/// <summary>
/// Shows a board to friends. A desktop has nothing that takes picture and words together: the picture goes to the player's
/// pictures, the words to the clipboard.
/// </summary>
internal static class LevelShare
{
    private const string FileName = "shared img.png";
    private const string Words = "Brain workout time! Can you crack this puzzle? 🤔";
    private const string Invitation = "Join me here: {0}";

    private static string Text
    {
        get
        {
            var words = LocalizationManager.Localize(Words);
            var page = ServiceSettings.Current.StorePage;
            return page.Length == 0 ? words : $"{words}\n{string.Format(CultureInfo.InvariantCulture, LocalizationManager.Localize(Invitation), page)}";
        }
    }

    /// <param name="picture">Of the screen.</param>
    public static async Task Send(SKImage picture)
    {
        GameHost.Require().Input.Clipboard.Text = Text;
        // Packing so large a picture would hold up several frames.
        using var packed = await Workers.Run(() => picture.Encode(SKEncodedImageFormat.Png, 100));
        var path = await NativeShareUtilities.SaveToGallery(packed.ToArray(), FileName);
        Dudodu.Log($"Share result: {path ?? "not saved"}");
        Notices.Show(path == null ? "The picture could not be saved" : "Saved to your pictures");
    }
}
