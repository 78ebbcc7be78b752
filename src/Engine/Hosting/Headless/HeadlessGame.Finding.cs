using System.Text;
using System.Text.RegularExpressions;
using Engine.Drawing;
using Engine.Scene;
using Engine.Typography;

namespace Engine.Hosting.Headless;

public sealed partial class HeadlessGame
{
    private const float LeastAlpha = 0.05f;

    /// <summary>
    /// The one visible node that shows the text, or has that name or end of a path. Of several, the one that a tap would
    /// reach; fails and names the candidates when none or more remain.
    /// </summary>
    public Node Find(string textOrPath)
    {
        var found = FindAll(textOrPath);
        if (found.Count > 1)
            found = found.Where(IsReachable).ToList() is { Count: > 0 } reachable ? reachable : found;

        return found.Count switch
        {
            1 => found[0],
            0 => throw new InvalidOperationException($"Nothing visible matches \"{textOrPath}\". Visible texts: {VisibleTexts}"),
            _ => throw new InvalidOperationException(
                $"Several visible things match \"{textOrPath}\":\n{string.Join('\n', found.Select(node => "  " + node.Path))}"),
        };
    }

    /// <summary>Nodes with that text; without any, nodes with that name or end of a path.</summary>
    public List<Node> FindAll(string textOrPath)
    {
        var texts = Visible(node => node.Get<TextLabel>() is { } label && Shown(label) == textOrPath);
        return texts.Count > 0 ? texts : Visible(node => node.Name == textOrPath || ("/" + node.Path).EndsWith("/" + textOrPath, StringComparison.Ordinal));
    }

    /// <summary>Whether a visible text contains this.</summary>
    public bool Shows(string text) =>
        Visible(node => node.Get<TextLabel>() is { } label && Shown(label).Contains(text, StringComparison.Ordinal)).Count > 0;

    /// <summary>Every active node with its rectangle, components and text, one a line.</summary>
    public string Tree()
    {
        var tree = new StringBuilder();
        Write(Host.Stage.Root, 0, tree);
        return tree.ToString();
    }

    /// <summary>What a player could read, for messages.</summary>
    public string VisibleTexts =>
        string.Join(", ", Visible(node => node.Get<TextLabel>() is { Text.Length: > 0 }).Select(node => $"\"{Shown(node.Get<TextLabel>()!)}\""));

    /// <summary>A tap on its middle would reach it, a part of it or what it is part of.</summary>
    public bool IsReachable(Node node) =>
        Host.Input.HitTest(Centre(node)) is { } hit && (hit == node || node.IsChildOf(hit) || hit.IsChildOf(node));

    private List<Node> Visible(Func<Node, bool> matches)
    {
        var found = new List<Node>();
        Collect(Host.Stage.Root, matches, found);
        return found;
    }

    private void Collect(Node node, Func<Node, bool> matches, List<Node> found)
    {
        if (!node.ActiveInHierarchy || node.Rect.LocalScale.X == 0 || node.Get<CanvasGroup>() is { Enabled: true, Alpha: < LeastAlpha })
            return;
        if (matches(node) && IsOnScreen(node) && node.Get<TextLabel>() is not ({ Enabled: false } or { Alpha: < LeastAlpha }))
            found.Add(node);
        foreach (var child in node.Children)
            Collect(child, matches, found);
    }

    private bool IsOnScreen(Node node)
    {
        var (centre, size) = (Centre(node), Host.Stage.Size);
        return centre.X >= 0 && centre.Y >= 0 && centre.X <= size.X && centre.Y <= size.Y;
    }

    private static string Shown(TextLabel label) => Markup().Replace(label.Text, "").Trim();

    private static void Write(Node node, int depth, StringBuilder tree)
    {
        if (!node.ActiveInHierarchy)
            return;

        var (place, size) = (Centre(node), node.Rect.Size);
        tree.Append(' ', depth * 2).Append(node.Name)
            .Append(FormattableString.Invariant($" [{place.X:0},{place.Y:0} {size.X:0}x{size.Y:0}]"));
        foreach (var component in node.Components)
            tree.Append(' ').Append(component.Enabled ? "" : "-").Append(component.GetType().Name);
        if (node.Get<TextLabel>() is { } label)
            tree.Append(" \"").Append(label.Text.Replace("\n", "\\n")).Append('"');
        tree.Append('\n');
        foreach (var child in node.Children)
            Write(child, depth + 1, tree);
    }

    [GeneratedRegex("<[^<>]+>")]
    private static partial Regex Markup();
}
