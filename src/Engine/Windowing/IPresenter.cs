using Engine.Drawing;

namespace Engine.Windowing;

/// <summary>Brings the renderer's picture into the window.</summary>
internal interface IPresenter : IDisposable
{
    /// <summary>How it works, for the log.</summary>
    string Name { get; }

    /// <summary>Whether showing a picture waits for the display.</summary>
    void WaitForDisplay(bool wait);

    /// <summary>Answers false when the graphics card has lost everything and a new presenter is needed.</summary>
    bool Present(Renderer renderer, int width, int height);
}
