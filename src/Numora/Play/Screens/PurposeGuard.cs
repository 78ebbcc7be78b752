using Engine.Hosting;
using Engine.Input;
using Engine.Scene;
using Tolvane.Screens;

namespace Numora.Play.Screens;

/// <summary>
/// Tells a press that is meant for an open board from one that belongs to what came before it: who taps quickly through
/// other screens goes on for a moment after they have gone.
/// </summary>
internal sealed class PurposeGuard : Component
{
    /// <summary>Seconds from the start of the screen in which nobody has seen what it offers.</summary>
    private const float AfterOpening = 1.6f;

    /// <summary>Seconds between a press elsewhere and one that is meant.</summary>
    private const float AfterOtherPress = 0.6f;

    /// <summary>Seconds until a player can have seen that the board is open.</summary>
    private const float ToSee = 0.3f;

    private double _meantFrom;

    /// <summary>Whether the screen takes presses; popups above it are looked at here.</summary>
    public required Func<bool> IsOpen { get; init; }

    private static double Now => GameHost.Require().Clock.Time;

    /// <summary>To be asked once for each press. A refused one belongs to those before it.</summary>
    public bool IsPressMeant()
    {
        if (IsOpen() && Now >= _meantFrom)
            return true;

        Wait(AfterOtherPress);
        return false;
    }

    protected override void OnCreated() => Wait(AfterOpening);

    protected override double NextUpdate => double.PositiveInfinity;

    protected override void OnUpdate()
    {
        var isOpen = IsOpen();
        if (!isOpen)
            Wait(ToSee);
        if (HasPressBegun() && (!isOpen || ScreenManager.IsAnyPopupOpen()))
            Wait(AfterOtherPress);
    }

    /// <summary>Allocates nothing, as it runs in every frame.</summary>
    private static bool HasPressBegun()
    {
        var touches = GameHost.Require().Input.Touches;
        for (var i = 0; i < touches.Count; i++)
            if (touches[i].Phase == TouchPhase.Began)
                return true;
        return false;
    }

    private void Wait(float seconds) => _meantFrom = Math.Max(_meantFrom, Now + seconds);
}
