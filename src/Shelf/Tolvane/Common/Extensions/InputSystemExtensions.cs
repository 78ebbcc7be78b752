using Engine.Input;

namespace Tolvane.Common.Extensions;

public static class InputSystemExtensions
{
    /// <summary>Whether the first touch, or the held mouse, is over anything that catches it.</summary>
    public static bool IsPointerOverUiSceneObject(this InputSystem input) =>
        input.Touches.Count > 0 && input.NodeUnder(input.Touches[0].Id) != null;
}
