/*
 * Fills its node with the soft backdrop of the chapter shown, and looks the chapter up again each
 * time it is enabled.
 */
using Engine.Scene;
using Numora.Chapters;
using Numora.Look.Widgets;

namespace Numora.Screens;

/// <summary>The chapter's landscape, out of focus, between two tabs that slide.</summary>
internal sealed class GroundLayout : Component
{
    private Backdrop? _backdrop;

    public static ITemplate Template => new Template<GroundLayout>(() =>
    {
        var node = Node.Filling("Ground");
        return node.Add<GroundLayout>();
    });

    protected override void OnEnabled()
    {
        var chapter = ChaptersProgressManager.ShownIndex;
        // The backdrop is made on first enabling and reused later, switching without a fade.
        if (_backdrop == null)
            _backdrop = Backdrop.Make(Node, chapter, soft: true);
        else
            _backdrop.Show(chapter, soft: true, fadeSeconds: 0);
    }
}
