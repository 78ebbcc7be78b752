/*
 * Shows the pop button when the bus asks for it and fires one pressed signal, whether the player
 * clicks or the wait runs out. Both ways meet in OnBubblePopContainerPressed, while
 * BubblePopDisabledSignal hides the button without that signal.
 */
using System.Collections;
using Engine.Scene;
using Engine.Timing;
using Tolvane.Core;
using Tolvane.UI.Buttons;

namespace Tolvane.Mechanics.Bubbles;

/// <summary>The button that pops a bubble. It is pressed by itself where the player waits too long.</summary>
public sealed class BubblePopContainerBehaviour : Component
{
    private const float AutoPopDuration = 1;

    private readonly SignalBus _signalBus = DependencyProvider.Get<SignalBus>();

    public required VelkoButton Button { get; init; }

    public void OnBubblePopContainerPressed()
    {
        // Hiding first stops the pending wait, so a click is not followed by a second, automatic
        // press. It also lets a listener ask for the button again during Fire without having it
        // hidden afterwards.
        Hide();
        _signalBus.Fire(default(BubblePopButtonPressedSignal));
    }

    protected override void OnCreated()
    {
        _signalBus.Register<BubblePopWaitForButtonPressSignal>(OnWaitForButtonPress);
        _signalBus.Register<BubblePopDisabledSignal>(OnBubblePopDisabled);
        Button.DoOnClick += OnBubblePopContainerPressed;
    }

    protected override void OnDestroyed()
    {
        _signalBus.Unregister<BubblePopWaitForButtonPressSignal>(OnWaitForButtonPress);
        _signalBus.Unregister<BubblePopDisabledSignal>(OnBubblePopDisabled);
    }

    private void OnWaitForButtonPress(BubblePopWaitForButtonPressSignal signal)
    {
        Button.Node.SetActive(true);
        Button.Node.SetLast();
        // A repeated request starts the wait afresh instead of leaving two running.
        StopRoutines();
        StartRoutine(PressLater());
    }

    private void OnBubblePopDisabled(BubblePopDisabledSignal signal) => Hide();

    private IEnumerator PressLater()
    {
        yield return Wait.Seconds(AutoPopDuration);
        OnBubblePopContainerPressed();
    }

    private void Hide()
    {
        StopRoutines();
        Button.Node.SetActive(false);
    }
}

/// <summary>A bubble waits to be popped.</summary>
public readonly record struct BubblePopWaitForButtonPressSignal;

/// <summary>The bubble is gone.</summary>
public readonly record struct BubblePopDisabledSignal;

/// <summary>
/// Fired for a click and for the automatic press alike; it does not tell which.
/// </summary>
public readonly record struct BubblePopButtonPressedSignal;
