/*
 * Connects the host's frame and run cycle to its services. Renderer, mixer and input live as long
 * as the host and are only emptied between runs, while motion and content are made anew for each
 * run. A restart thus goes through EndServices and BeginServices; DisposeServices follows only
 * when the host itself ends.
 */
using Engine.Audio;
using Engine.Content;
using Engine.Drawing;
using Engine.Input;
using Engine.Motion;
using Engine.Running;

namespace Engine.Hosting;

/// <summary>The parts of the stage that draw, listen, move, sound and load.</summary>
public sealed partial class GameHost
{
    public InputSystem Input { get; }

    public Renderer Renderer { get; }

    public AudioMixer Audio { get; }

    public IContentSystem Content { get; private set; } = null!;

    /// <summary>Given by the window.</summary>
    public IDesktop Desktop { get; set; } = new NoDesktop();

    internal MotionRunner Motion { get; private set; } = null!;

    /// <summary>
    /// Needs Renderer, Audio and Life, so the constructor sets them before its first BeginRun.
    /// </summary>
    private void BeginServices()
    {
        Motion = Part<MotionRunner>.Set(new MotionRunner(Clock, () => Life.IsFocused));
        Content = new ContentSystem(ContentFolder, worksAtOnce: () => _options.Headless && !Renderer.MakesAhead);
        if (!_options.Headless)
            Audio.OpenDevice(Errors);
    }

    /// <summary>
    /// The run's token is already cancelled here, but the main thread still accepts work.
    /// </summary>
    private void EndServices()
    {
        Motion.Clear();
        Audio.StopAll(static _ => true);
        Input.Clear();
    }

    private void DisposeServices()
    {
        Renderer.Dispose();
        Audio.Dispose();
    }

    private void DispatchInput() => Input.Dispatch();

    private void StepMotion()
    {
        Motion.Step();
        // Takes unscaled time, so slowing the game clock does not slow the mixer.
        Audio.Step(Clock.UnscaledFrameDelta);
    }

    private void Draw() => Renderer.Draw(Stage, Clock.Unscaled);
}
