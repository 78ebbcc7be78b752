/*
 * Looks through all labels and buttons under a screen node and returns one sentence for each
 * fault, or nothing if there is none. Both searches first drop what a player cannot see, by way of
 * IsHidden, and then compare rectangles in local or stage coordinates. The results are lazy: the
 * stage is read while the caller enumerates, so enumerate them before the game moves on.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Hosting.Headless;
using Engine.Scene;
using Engine.Typography;
using Engine.Widgets;
using Tolvane.Localisation;

namespace Numora.Tests;

/// <summary>Finds by rectangles what a player would see at a glance: cut texts, buttons out of reach, English among French.</summary>
internal static class ScreenCheck
{
    private const float Tolerance = 2;

    /// <summary>Of the intended size; a text that needs more shrinking wants other words.</summary>
    private const float SmallestShare = 0.78f;

    /// <summary>What a wide window shows is larger, and may shrink more in the narrowest one.</summary>
    private const float SmallestShareInWide = 0.5f;

    /// <summary>Canvas units. A wide window has 1440 of them, and is looked at from afar.</summary>
    private const float SmallestInWide = 25.99f;

    /// <summary>All that ship.</summary>
    public static string[] Languages { get; } = ["English", "Spanish", "French", "German", "Portuguese", "Italian"];

    public static IEnumerable<string> FindFaults(HeadlessGame game, Node screen) =>
        screen.GetAllInChildren<TextLabel>().SelectMany(label => FindFaults(game, label))
            .Concat(screen.GetAllInChildren<Button>().SelectMany(button => FindFaults(game, button)));

    /// <summary>
    /// A label can have several faults at once, as each check stands by itself.
    /// </summary>
    private static IEnumerable<string> FindFaults(HeadlessGame game, TextLabel label)
    {
        if (label is { Text: "" } or { Alpha: 0 } || IsHidden(label.Node))
            yield break;

        var (min, size) = label.TextBounds;
        var room = label.Node.Rect.Size;
        // Two units over are let through: in a room 100 wide, a text of 102 passes and one of 103
        // is cut.
        if (size.X > room.X + Tolerance || size.Y > room.Y + Tolerance)
            yield return $"\"{label.Text}\" is cut: {size} in {room}";
        // For an intended size of 50, the text may shrink to 39, or to 25 in a wide window.
        if (label.ActualFontSize < (game.Host.Stage.IsWide ? SmallestShareInWide : SmallestShare) * label.FontSize)
            yield return $"\"{label.Text}\" is too long: {label.ActualFontSize} instead of {label.FontSize}";
        // The font size is in the label's own units, so the scale of the node has to go in: 20 at
        // a scale of 1.2 shows as 24 and is too small.
        if (game.Host.Stage.IsWide && label.ActualFontSize * ScaleOf(label.Node) is < SmallestInWide and var shown)
            yield return $"\"{label.Text}\" is too small: {shown}";
        // Takes the bounds of the text, not of its node, whose rectangle may be larger or smaller
        // than the words.
        if (!IsInWindow(game, label.Node, min, size))
            yield return $"\"{label.Text}\" leaves the window";
        // Keys without a letter, such as plain numbers, need no translation.
        if (label is VelkoText { ShouldLocalise: true, LocalizationKey: { } key } && key.Any(char.IsLetter) && !LocalizationManager.HasKey(key))
            yield return $"\"{key}\" has no translations";
    }

    private static IEnumerable<string> FindFaults(HeadlessGame game, Button button)
    {
        if (!button.CanFocus || IsHidden(button.Node))
            yield break;

        var (min, size) = button.Node.Rect.LocalBounds;
        // At most one fault for each button: one that leaves the window is not tested for being
        // covered as well.
        if (!IsInWindow(game, button.Node, min, size))
            yield return $"{button.Node.Path} leaves the window";
        else if (!game.IsReachable(button.Node))
            yield return $"{button.Node.Path} is covered";
    }

    /// <summary>
    /// The length in the world of one local unit upwards, which takes in the scales of all nodes
    /// above.
    /// </summary>
    private static float ScaleOf(Node node) =>
        Vector3.Distance(node.Rect.LocalToWorld(Vector3.UnitY), node.Rect.LocalToWorld(Vector3.Zero));

    /// <summary>
    /// Asks each node above, not the node itself. A mask hides by the centre, so a node that is cut
    /// but has its centre inside is still checked.
    /// </summary>
    private static bool IsHidden(Node node)
    {
        var centre = node.Rect.WorldCentre;
        for (var above = node.Parent; above != null; above = above.Parent)
            if (above.Get<Mask>()?.Contains(new Vector2(centre.X, centre.Y)) == false || above.Get<CanvasGroup>() is { Enabled: true, Alpha: 0 } || IsCutByList(above, node))
                return true;
        return false;
    }

    /// <summary>What a list holds beyond its window comes in by scrolling.</summary>
    private static bool IsCutByList(Node list, Node node)
    {
        // Stricter than the centre test: an entry whose low corner lies outside the list's mask is
        // skipped, even if its centre is inside. Only a node with both a ScrollView and a Mask
        // counts as a list.
        var (min, _) = node.Rect.LocalBounds;
        var corner = node.Rect.LocalToWorld(new Vector3(min, 0));
        return list.Get<ScrollView>() != null && list.Get<Mask>()?.Contains(new Vector2(corner.X, corner.Y)) == false;
    }

    private static bool IsInWindow(HeadlessGame game, Node node, Vector2 min, Vector2 size)
    {
        var stage = game.Host.Stage;
        // Only the low and the high corner are turned into stage coordinates, where the window
        // runs from 0 to the stage's size.
        var (low, high) = (node.Rect.LocalToWorld(new Vector3(min, 0)), node.Rect.LocalToWorld(new Vector3(min + size, 0)));
        return low.X >= -Tolerance && low.Y >= -Tolerance && high.X <= stage.Size.X + Tolerance && high.Y <= stage.Size.Y + Tolerance;
    }
}
