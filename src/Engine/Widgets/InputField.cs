using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Running;
using Engine.Scene;
using Engine.Typography;

namespace Engine.Widgets;

/// <summary>
/// One line that the player types. A press anywhere on the node, or <see cref="Edit"/>, begins typing; a text longer than
/// its label moves along.
/// </summary>
public sealed partial class InputField : Component, IPointerDown, IDrag, IFocusable, ITextTarget
{
    private readonly EditedText _edited = new();
    private string _before = "";

    /// <summary>Shows the text; a child of this node.</summary>
    public TextLabel Label { get; set; } = null!;

    /// <summary>Shown while there is no text.</summary>
    public Node? Placeholder { get; set; }

    public bool Interactable { get; set; } = true;

    public string Text
    {
        get => _edited.Text;
        set
        {
            if (_edited.Text == value)
                return;

            _edited.Reset(value);
            Show();
            Changed?.Invoke(value);
        }
    }

    /// <summary>Most UTF-16 units that can be typed; 0 for no limit.</summary>
    public int CharacterLimit
    {
        get => _edited.Limit;
        set => _edited.Limit = value;
    }

    /// <summary>Which characters can be typed; all without it.</summary>
    public Func<char, bool>? Accepts
    {
        get => _edited.Accepts;
        set => _edited.Accepts = value;
    }

    public bool IsEditing { get; private set; }

    public event Action<string>? Changed;

    /// <summary>Enter was pressed.</summary>
    public event Action<string>? Submitted;

    /// <summary>Escape has brought the former text back.</summary>
    public event Action? Cancelled;

    /// <summary>Typing has ended, whichever way.</summary>
    public event Action<string>? Ended;

    public bool CanFocus => Interactable && CanvasGroup.AllowsInput(Node);

    /// <summary>Begins typing with everything selected.</summary>
    public void Edit()
    {
        Part<InputSystem>.Require().Focus.Set(this);
        _edited.SelectAll();
        Show();
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (!CanFocus)
            return;

        Part<InputSystem>.Require().Focus.Set(this);
        _edited.MoveTo(IndexAt(e.Position), select: false);
        Show();
    }

    public void OnDrag(PointerEvent e)
    {
        if (!IsEditing)
            return;

        _edited.MoveTo(IndexAt(e.Position), select: true);
        Show();
    }

    public void OnFocusChanged(bool focused)
    {
        IsEditing = focused;
        _composition = "";
        if (focused)
            _before = Text;
        else
            Part<InputSystem>.Require().TextInput?.End();
        Show();
        if (!focused)
            Ended?.Invoke(Text);
    }

    public void OnText(string text)
    {
        _composition = "";
        Change(edited => edited.Insert(text));
    }

    public void OnComposition(string text, int caret)
    {
        _composition = text;
        _compositionCaret = Math.Clamp(caret, 0, text.Length);
        Show();
    }

    protected override void OnCreated()
    {
        if (Node.Get<Graphic>() == null)
            Node.Add<HitArea>();
        Label.RichText = false;
        Label.Wrap = false;
        MakeWindow();
        Show();
    }

    private void Change(Action<EditedText> edit)
    {
        var before = Text;
        edit(_edited);
        Show();
        if (Text != before)
            Changed?.Invoke(Text);
    }

    private int IndexAt(Vector2 position) =>
        Label.Node.Rect.TryWorldToLocal(position, out var local) ? Label.IndexAt(local.X - Label.Node.Rect.LocalBounds.Min.X) : 0;
}
