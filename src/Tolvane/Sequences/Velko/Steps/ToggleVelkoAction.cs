using Engine.Scene;

namespace Tolvane.Sequences.Velko.Steps;

/// <summary>Shows something on the sequence's screen, or hides what another step has shown through the same channel.</summary>
public abstract class ToggleVelkoAction : VelkoAction
{
    public DisplayMode DisplayMode { get; init; }

    public Template<VelkoActionElement>? Template { get; init; }

    public bool SkipAnimation { get; init; }

    protected ShownElementChannel? Shared => Channel as ShownElementChannel;

    protected override void CustomPlayAction()
    {
        if (Shared != null && DisplayMode == DisplayMode.Show)
            Show(Shared);
        else if (Shared?.Shown is { } shown)
            shown.HideElement(() => shown.Node.Destroy(), SkipAnimation);
        MarkAsCompleted();
    }

    protected override void CustomStopAction()
    {
        if (Shared?.Shown is not { } shown)
            return;

        shown.ForceStopAnimation();
        shown.Node.Destroy();
    }

    protected abstract void Show(ShownElementChannel channel);

    /// <summary>Hands the channel something new; null without a screen or a template.</summary>
    protected VelkoActionElement? Create(ShownElementChannel channel) =>
        channel.CurrentScreen?.ContentToReParent is { } content && Template != null
            ? channel.Shown = Template.Create(content)
            : null;

    /// <summary>What is shown already moves; what is on its way out is left to go.</summary>
    protected VelkoActionElement? Reuse(ShownElementChannel channel) =>
        channel.Shown is { IsLeaving: false } shown ? shown : Create(channel);
}

public enum DisplayMode
{
    Show = 0,
    Hide = 1,
}
