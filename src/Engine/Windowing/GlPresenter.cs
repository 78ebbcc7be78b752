/*
 * Shows the renderer's picture in an SDL window through OpenGL, with Skia drawing into the
 * window's own framebuffer. AskForContext must run before the window is made; TryCreate then
 * builds the GL context and Skia's context on top of it, or answers null so that the caller can
 * turn to something else. Present copies the renderer's surface into the back buffer and swaps.
 * FindTarget keeps the wrapped framebuffer from frame to frame until the size changes.
 */
using Engine.Drawing;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Windowing;

/// <summary>Draws with OpenGL, on the graphics card where there is one.</summary>
internal sealed unsafe class GlPresenter : IPresenter
{
    private const uint EightBitColour = 0x8058;
    private const int LoseContextOnReset = 1;

    private readonly SDL_Window* _window;
    private readonly SDL_GLContextState* _gl;

    /// <summary>Answers 0 while all is well; null where the driver cannot tell.</summary>
    private readonly delegate* unmanaged[Stdcall]<uint> _findReset;
    private SKSurface? _target;
    private SKSizeI _size;

    private GlPresenter(SDL_Window* window, SDL_GLContextState* gl, GRContext context)
    {
        _window = window;
        _gl = gl;
        Context = context;
        // Looked up here because the GL context is already current, which SDL needs for finding GL
        // functions.
        _findReset = SDL_GL_ExtensionSupported("GL_ARB_robustness")
            ? (delegate* unmanaged[Stdcall]<uint>)SDL_GL_GetProcAddress("glGetGraphicsResetStatusARB")
            : null;
    }

    public string Name => "OpenGL";

    public GRContext Context { get; }

    /// <summary>To be called before the window is made.</summary>
    public static void AskForContext()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DOUBLEBUFFER, 1);
    }

    public static GlPresenter? TryCreate(SDL_Window* window)
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_RESET_NOTIFICATION, LoseContextOnReset);
        var gl = SDL_GL_CreateContext(window);
        if (gl == null)
        {
            // A driver may refuse a context with reset notification, so the second try goes
            // without. The attribute is global to SDL and would otherwise stay set.
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_RESET_NOTIFICATION, 0);
            gl = SDL_GL_CreateContext(window);
        }

        if (gl == null)
            return null;

        // On an EGL context, asking for EGL's own functions makes the drawing library take the wrong way in.
        using var functions = GRGlInterface.Create(name => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name));
        var context = functions == null ? null : GRContext.CreateGl(functions);
        if (context != null)
            return new GlPresenter(window, gl, context);

        // No presenter owns the GL context yet, so it has to be destroyed here.
        SDL_GL_DestroyContext(gl);
        return null;
    }

    public void WaitForDisplay(bool wait) => SDL_GL_SetSwapInterval(wait ? 1 : 0);

    public bool Present(Renderer renderer, int width, int height)
    {
        // An abandoned context does not recover, so from then on each call ends here with false.
        if (Context.IsAbandoned || !SDL_GL_MakeCurrent(_window, _gl))
            return false;

        if (FindTarget(width, height)?.Canvas is not { } canvas)
            return false;

        // Black stays visible where the renderer has no surface yet or one smaller than the
        // window.
        canvas.Clear(SKColors.Black);
        if (renderer.Surface is { } surface)
            surface.Draw(canvas, 0, 0, null);
        // Skia collects its drawing commands; they must reach OpenGL before the swap, or the frame
        // would come up without them.
        Context.Flush();
        var shown = SDL_GL_SwapWindow(_window);
        // After a reset the GL objects are gone. Abandoning makes Skia forget them without further
        // GL calls, and the return value below becomes false.
        if (_findReset != null && _findReset() != 0)
            Context.AbandonContext();
        return shown && !Context.IsAbandoned;
    }

    public void Dispose()
    {
        // The order matters: the surface lives in Skia's context, and that frees its objects
        // through the GL context, which therefore goes last.
        _target?.Dispose();
        Context.Dispose();
        SDL_GL_DestroyContext(_gl);
    }

    /// <summary>Null where the card gives none.</summary>
    private SKSurface? FindTarget(int width, int height)
    {
        if (_target != null && _size.Width == width && _size.Height == height)
            return _target;

        _target?.Dispose();
        _size = new SKSizeI(width, height);
        // Framebuffer 0 is the window itself, here with no multisampling and 8 stencil bits.
        // OpenGL counts its rows from the bottom, hence the origin below.
        using var window = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, EightBitColour));
        return _target = SKSurface.Create(Context, window, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
    }
}
