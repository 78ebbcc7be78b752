using Engine.Hosting;
using Tolvane.Common;

namespace Tolvane.Bridge;

/// <summary>
/// A desktop has no share sheet: words go to the clipboard, pictures to the player's picture folder. Neither asks for a
/// permission.
/// </summary>
public static class NativeShareUtilities
{
    private const string Album = "Numora";

    public static void ShareText(string title, string description, string? url = null) =>
        GameHost.Require().Input.Clipboard.Text =
            string.Join(Environment.NewLine, new[] { title, description, url }.Where(line => !string.IsNullOrEmpty(line)));

    /// <inheritdoc cref="SaveToGallery"/>
    public static Task<string?> ShareTexture(string title, string description, byte[] picture, string fileName, string? url = null)
    {
        ShareText(title, description, url);
        return SaveToGallery(picture, fileName);
    }

    /// <param name="picture">An encoded picture.</param>
    /// <param name="fileName">With extension, without folders. A picture of that name is replaced.</param>
    /// <returns>Where it was saved, or null.</returns>
    public static async Task<string?> SaveToGallery(byte[] picture, string fileName)
    {
        try
        {
            var pictures = Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.Create);
            var folder = Directory.CreateDirectory(Path.Combine(pictures, Album)).FullName;
            var path = Path.Combine(folder, Path.GetFileName(fileName));
            await File.WriteAllBytesAsync(path, picture);
            Dudodu.Log($"Image saved at: {path}");
            return path;
        }
        catch (Exception exception)
        {
            Dudodu.LogError($"Image not saved to gallery : {exception.Message}");
            return null;
        }
    }
}
