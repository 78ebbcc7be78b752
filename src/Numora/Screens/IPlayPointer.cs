namespace Numora.Screens;

/// <summary>A screen with a way to the next level.</summary>
internal interface IPlayPointer
{
    /// <summary>The player was sent here to go on playing: the button draws attention to itself.</summary>
    void PointAtPlay();
}
