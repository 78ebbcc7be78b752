using System.Collections;
using Engine.Scene;
using Tolvane.Localisation;

namespace Tolvane.UI.Layout;

/// <summary>A panel that can grow with its text.</summary>
public sealed class TextPanel : Component
{
    private const float Margin = 30;

    public required VelkoText TextComp { get; init; }

    /// <summary>The rectangle whose height the panel follows; that of the text when not set.</summary>
    public Rect2D? TextRt { get; set; }

    public required Rect2D PanelRt { get; init; }

    public bool ResizablePanel { get; set; }

    public string PanelText => TextComp.Text;

    public void Initialize() => TextRt ??= TextComp.Node.Rect;

    public void SetText(string text)
    {
        Initialize();
        TextComp.SetText(text);
        if (ResizablePanel)
            StartRoutine(Rebuild());
    }

    private IEnumerator Rebuild()
    {
        yield return null;
        PanelRt.SetSize(Axis.Vertical, TextRt!.Height + Margin);
    }
}
