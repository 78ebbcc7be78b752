using Engine.Audio;
using Engine.Content;
using Engine.Drawing;
using Engine.Input;
using Engine.Motion;
using Engine.Typography;

namespace Engine.Hosting;

/// <summary>The parts of the stage that draw, listen, move, sound and load.</summary>
public sealed partial class GameHost
{
    private InputSystem? _input;

    public InputSystem Input => _input ??= new InputSystem(this);

    public Renderer Renderer { get; } = new();

    public Fonts Fonts => field ??= new Fonts(Path.Combine(ContentFolder, "font"), Path.Combine(ContentFolder, "art"));

    public AudioMixer Audio { get; } = new();

    public IContentSystem Content { get; private set; } = null!;

    /// <summary>Given by the window.</summary>
    public IDesktop Desktop { get; set; } = new NoDesktop();

    internal MotionRunner Motion { get; private set; } = null!;

    private void BeginServices()
    {
        Motion = new MotionRunner(Clock, Life);
        Content = new ContentSystem(ContentFolder, worksAtOnce: () => _options.Headless && !Renderer.MakesAhead);
        if (!_options.Headless)
            Audio.OpenDevice(Errors);
    }

    private void EndServices()
    {
        Motion.Clear();
        Audio.StopAll();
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
        Audio.Step(Clock.UnscaledFrameDelta);
    }

    private void Draw() => Renderer.Draw(Stage, Clock.Unscaled);
}
