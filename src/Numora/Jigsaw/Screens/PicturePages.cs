/*
 * Shows the finished pictures either as a strip turned page by page or as a wall where each can be
 * clicked. Show fills the frames and makes the buttons; Hang switches between the two forms and
 * can be called before or after it. Drag and wheel both end in Turn, which moves the strip and
 * refuses steps that lead outside the pages. The current page is kept while the wall is shown, so
 * the strip returns to it.
 */
using Engine.Drawing;
using Engine.Input;
using Engine.Motion;
using Engine.Scene;
using Numora.Jigsaw.Popups;
using Numora.Look.Widgets;
using Tolvane.Screens;
using Tolvane.UI.Buttons;
using Tolvane.UI.Widgets;

namespace Numora.Jigsaw.Screens;

/// <summary>
/// Pictures side by side. Each swipe turns one page, as does the wheel. On a wall all of them are seen, and a click shows one large.
/// </summary>
internal sealed class PicturePages : Component, IBeginDrag, IDrag, IScroll
{
    public const float PageWidth = 980;

    private const float TurnSeconds = 0.2f;

    private Movement? _turning;
    private int _count;
    /// <summary>
    /// Already the target while a turn is running; the dot follows when the movement is complete.
    /// </summary>
    private int _page;
    private WheelSteps _wheel;
    private bool _isOnWall;
    private IReadOnlyList<VelkoButton> _buttons = [];

    public required Node Strip { get; init; }

    public required IReadOnlyList<Image> Images { get; init; }

    public required NavigationDotHandler Dots { get; init; }

    public Action? Swiped { get; set; }

    /// <summary>Shows those that have a frame.</summary>
    public void Show(IReadOnlyList<Sprite> pictures)
    {
        _count = Math.Min(pictures.Count, Images.Count);
        for (var i = 0; i < Images.Count; i++)
        {
            Images[i].Node.Parent!.SetActive(i < _count);
            if (i < _count)
                Images[i].Sprite = pictures[i];
        }

        Dots.Initialize(_count, interactive: false, _page);
        // Comes after the sprites are set, because MakeButton names each frame after its sprite.
        _buttons = [.. Images.Take(_count).Select(MakeButton)];
        // Gives the new buttons the state of the form chosen earlier.
        Hang(_isOnWall);
    }

    /// <param name="onWall">Their places there are those of the layout.</param>
    public void Hang(bool onWall)
    {
        _isOnWall = onWall;
        // A turn cut short would pull the strip away from its new place. The strip is therefore
        // set directly, page 2 at -1960, and the dot is activated below.
        _turning?.Stop();
        Strip.Rect.AnchoredPosition = new(onWall ? 0 : -_page * PageWidth, 0);
        Dots.Node.SetActive(!onWall);
        // Before Show there are no dots to activate.
        if (_count > 0)
            Dots.ActivateDot(_page);
        foreach (var button in _buttons)
            button.Enabled = onWall;
    }

    public void OnBeginDrag(PointerEvent e)
    {
        if (_isOnWall)
            return;

        // Dragging to the left brings the next page. Swiped is called even at the first or last
        // page, where Turn does nothing.
        Turn(e.Position.X < e.PressPosition.X ? 1 : -1);
        Swiped?.Invoke();
    }

    /// <summary>
    /// The page has turned at the start of the drag; the strip does not follow the pointer.
    /// </summary>
    public void OnDrag(PointerEvent e)
    {
    }

    public void OnScroll(PointerEvent e) => Turn(_wheel.Count(e));

    private void Turn(int pages)
    {
        // Steps are refused whole, not shortened: on page 3 of 0 to 4, a wheel count of 2 does
        // nothing. A running turn blocks the next one.
        if (pages == 0 || _isOnWall || _turning is { IsAlive: true } || _page + pages < 0 || _page + pages >= _count)
            return;

        _page += pages;
        _turning = Tween.AnchoredX(Strip.Rect, -_page * PageWidth, TurnSeconds).OnComplete(() => Dots.ActivateDot(_page));
    }

    private VelkoButton MakeButton(Image image)
    {
        var frame = image.Node.Parent!;
        frame.Name = image.Sprite!.Name;
        frame.Add<HitArea>();
        var button = Buttons.On(frame);
        button.DoOnClick += () =>
        {
            Swiped?.Invoke();
            ScreenManager.OpenPopup<JigsawCollectionPopup>(new JigsawCollectionPopupData(image.Sprite!));
        };
        return button;
    }
}
