namespace Engine.Drawing;

/// <summary>Shows a picture that is painted beside the game and takes long: a screen opens when it is there.</summary>
public interface IPaintedAhead
{
    /// <summary>Begins while the part is detached. Ends with the picture, or without one if painting fails.</summary>
    Task PaintAhead();
}
