namespace Tolvane.Data;

/// <summary>Joins a folder with a name that comes from outside.</summary>
internal static class SafePath
{
    /// <exception cref="ArgumentException">The name leads out of the folder, or names none of its files.</exception>
    public static string Combine(string folder, string name)
    {
        var root = Path.GetFullPath(folder) + Path.DirectorySeparatorChar;
        var path = Path.GetFullPath(Path.Combine(root, name));
        return path.StartsWith(root, StringComparison.Ordinal) && path.Length > root.Length
            ? path
            : throw new ArgumentException($"'{name}' is no file of this folder", nameof(name));
    }
}
