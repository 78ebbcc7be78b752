using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Numora.Look;

namespace Numora.Play.Powerups;

/// <summary>Darkens everything but the board while a cell is chosen, and says what to do in the place of the controls.</summary>
internal sealed class PickHintUi : Component
{
    private const float FadeSeconds = 0.2f;
    private const float RiseSeconds = 0.25f;
    private const float Rise = 60;

    private float _place;

    /// <summary>Lies above the rack and below the cells.</summary>
    public required CanvasGroup Dim { get; init; }

    /// <summary>The cells, and what lies above everything on the board.</summary>
    public required (Node Cells, Node Above) Board { get; init; }

    public void Show()
    {
        Dim.Node.SetActive(true);
        Dim.Node.SetLast();
        Board.Cells.SetLast();
        Board.Above.SetLast();
        Dim.Alpha = 0;
        Tween.Alpha(Dim, 1, FadeSeconds);

        Node.SetActive(true);
        Node.Rect.AnchoredPosition = Node.Rect.AnchoredPosition with { Y = _place - Rise };
        Tween.AnchoredY(Node.Rect, _place, RiseSeconds, Theme.Style.Motion.Ease.Out);
    }

    public void Hide()
    {
        Node.SetActive(false);
        Tween.Alpha(Dim, 0, FadeSeconds).OnComplete(() =>
        {
            if (Node.ActiveSelf)
                return;

            Dim.Node.SetActive(false);
            Board.Cells.SetFirst();
        });
    }

    protected override void OnCreated() => _place = Node.Rect.AnchoredPosition.Y;
}
