using System.Numerics;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>The program's window: it shows a stage through OpenGL and brings it the mouse and the keyboard.</summary>
public sealed unsafe partial class GameWindow : IDisplay, IGraphicsCard, IDisposable
{
    /// <summary>Opens the window, larger or smaller where the display is.</summary>
    /// <param name="name">By which desktops know the program's windows, in plain letters; the program file's where none is given.</param>
    /// <exception cref="WindowException">There is no display or no OpenGL; the message tells the player what to do.</exception>
    public GameWindow(string title, int width, int height, string? name = null)
    {
        SDL_SetAppMetadata(title, null, name);
        PrepareTextEntry();
        SessionBus.DoWithoutIfThereIsNone();
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new WindowException(
                $"No window can be opened here ({SDL_GetError()}). Start the game on a desktop, or under 'xvfb-run'."
            );
        SDL_Rect room;
        if (SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &room))
            (width, height) = WindowSize.On((room.w, room.h), width, height);
        using var survival = XErrors.Survive();
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DOUBLEBUFFER, 1);
        window = SDL_CreateWindow(
            title,
            width,
            height,
            SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY
        );
        gl = window == null ? null : SDL_GL_CreateContext(window);
        if (gl == null)
            throw new WindowException(
                $"The window needs OpenGL ({SDL_GetError()}). Install your graphics driver, or Mesa's software OpenGL."
            );
        SDL_GL_SetSwapInterval(1);
        // Below this the smallest writing can't be read.
        SDL_SetWindowMinimumSize(window, Math.Min(width, 852), Math.Min(height, 480));

        resolve = static name => IsForOtherSystem(name) ? 0 : SDL_GL_GetProcAddress(name);
        using var glInterface = GRGlInterface.Create(resolve);
        context = glInterface is null
            ? null!
            : GRContext.CreateGl(glInterface, new GRContextOptions { GlyphCacheTextureMaximumBytes = glyphs });
        if (context is null)
            throw new WindowException("This OpenGL is too old to draw with. Install your graphics driver, or Mesa's software OpenGL.");
        context.SetResourceCacheLimit(160 * 1024 * 1024);
    }

    /// <summary>Waits for the screen before each picture; measurements switch it off.</summary>
    public bool WaitsForScreen
    {
        set => SDL_GL_SetSwapInterval(value ? 1 : 0);
    }

    /// <summary>Runs once, when the first picture is on the screen.</summary>
    public event Action? FirstShown;

    /// <summary>Plays the stage until the window is closed. No <c>await</c> may run before or in here: drawing belongs to one thread.</summary>
    public void Run(Stage stage)
    {
        stage.Clipboard = new SystemClipboard();
        long next = TimeProvider.System.GetTimestamp();
        sound = Task.Run(stage.Sound.Open);
        while (!isClosed && !stage.IsLeaving)
        {
            TakeEvents(stage);
            if (isClosed)
                break;
            if (stage.IsPaused)
            {
                // Nobody sees it, but what arrives is still to be dealt with.
                stage.Frame();
                SDL_WaitEventTimeout(null, 100);
                continue;
            }
            stage.Frame(this);
            FollowTextField(stage);
            next = WaitForNextFrame(next, stage);
        }
        stage.Quit();
        sound.Wait();
        stage.Sound.Close();
    }

    /// <summary>From any thread.</summary>
    public void Close() => isClosed = true;

    /// <summary>From any thread. False when it is still there by then: where the desktop has ended, it may never answer again.</summary>
    public bool IsGoneWithin(TimeSpan patience) => gone.Wait(patience);

    public void Show(Stage stage)
    {
        CollectBetweenScenes(stage);
        GiveBackLeftovers(stage);
        // What stands on the screen already is not drawn again: a game that rests costs next to nothing.
        bool isStale = stage.LooksChanged();
        var canvas = Surface().Canvas;
        if (mustDraw)
            stage.Screen = Screen();
        // Two frames in a row are neither late nor waiting, or pictures would never come, and a scene with many large ones would stand still.
        isLate = !isLate && stage.Clock.SinceBegin > lateAfter;
        hasWaited = !isLate && stage.Assets.SendAhead(this) && !hasWaited && hasShown;
        if (hasWaited || TryFirstUse(stage))
        {
            mustDraw |= isStale;
            return;
        }
        if (!isStale && !mustDraw)
            return;
        mustDraw = false;
        canvas.Clear(SKColors.Black);
        stage.Draw(canvas, pixelWidth, pixelHeight);
        Present();
        ForgetOldTextures();
    }

    /// <summary>The picture that stands for the window where the desktop lists it. One that can't be read changes nothing.</summary>
    public void SetIcon(string file)
    {
        using var codec = SKCodec.Create(file);
        using var picture = codec is null
            ? null
            : SKBitmap.Decode(codec, codec.Info.WithColorType(SKColorType.Rgba8888).WithAlphaType(SKAlphaType.Unpremul));
        if (picture is null)
            return;
        var icon = SDL_CreateSurfaceFrom(picture.Width, picture.Height, SDL_PIXELFORMAT_RGBA32, picture.GetPixels(), picture.RowBytes);
        SDL_SetWindowIcon(window, icon);
        SDL_DestroySurface(icon);
    }

    /// <summary>Shows whatever a program draws by itself, without a stage.</summary>
    public void Show(Action<SKCanvas> draw)
    {
        draw(Surface().Canvas);
        Present();
    }

    /// <summary>Shows what a program draws by itself until something has ended. False when the window is closed before.</summary>
    public bool ShowUntil(Task end, Action<SKCanvas> draw)
    {
        SDL_Event received;
        for (Show(draw); !end.Wait(100); Show(draw))
        {
            while (SDL_PollEvent(&received))
                isClosed |= (SDL_EventType)received.type == SDL_EventType.SDL_EVENT_QUIT;
            if (isClosed)
                return false;
        }
        return true;
    }

    public void Dispose()
    {
        // OpenGL surfaces that are left to the garbage collector crash the process.
        aside?.Dispose();
        surface?.Dispose();
        target?.Dispose();
        context.Dispose();
        SDL_GL_DestroyContext(gl);
        SDL_DestroyWindow(window);
        SDL_Quit();
        gone.Set();
    }

    /// <summary>Bytes of a page with the signs of all writing on the screen. There are up to four; by itself the library takes twice as much.</summary>
    private const int glyphs = 2 << 20;

    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* gl;
    private readonly GRContext context;

    // Kept because the drawing library calls it for as long as it lives.
    private readonly GRGlGetProcedureAddressDelegate resolve;
    private GRBackendRenderTarget? target;
    private SKSurface? surface;

    /// <summary>Never seen.</summary>
    private SKSurface? aside;
    private int pixelWidth;
    private int pixelHeight;
    private volatile bool isClosed;
    private readonly ManualResetEventSlim gone = new();

    /// <summary>Looks for the sound device.</summary>
    private Task sound = Task.CompletedTask;

    /// <summary>The window lost what it showed, or never had it.</summary>
    private bool mustDraw = true;
    private bool hasShown;

    /// <summary>Seconds after which a frame has no time left for pictures that it does not show.</summary>
    private const double lateAfter = 0.01;
    private bool isLate;

    /// <summary>The last frame was spent on a large image.</summary>
    private bool hasWaited;

    /// <summary>Functions of the other window system exist by name but crash when they are called.</summary>
    private static bool IsForOtherSystem(string name) =>
        name.StartsWith("egl", StringComparison.Ordinal) && SDL_EGL_GetCurrentDisplay() == 0;

    void IGraphicsCard.Send(SKImage image, bool isShownInManySizes) =>
        DrawAside(image, isShownInManySizes ? SKMipmapMode.Nearest : SKMipmapMode.None);

    SKImage? IGraphicsCard.Move(SKImage image, bool isShownInManySizes)
    {
        var moved = image.ToTextureImage(context, isShownInManySizes, budgeted: false);
        // Only this thread may give it back. One that was forgotten is better lost than left to the collector.
        if (moved is not null)
            GC.SuppressFinalize(moved);
        return moved;
    }

    /// <summary>Drawing an image anywhere brings it to the graphics card, where it stays for a while.</summary>
    private void DrawAside(SKImage image, SKMipmapMode mipmaps)
    {
        aside ??= SKSurface.Create(context, true, new SKImageInfo(1, 1, SKColorType.Rgba8888));
        aside.Canvas.DrawImage(image, SKRect.Create(1, 1), new SKSamplingOptions(SKFilterMode.Linear, mipmaps));
        context.Flush();
    }

    private void Present()
    {
        surface!.Canvas.Flush();
        context.Flush();
        SDL_GL_SwapWindow(window);
        if (hasShown)
            return;
        hasShown = true;
        FirstShown?.Invoke();
    }

    private SKSurface Surface()
    {
        int width;
        int height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        if (surface is not null && (width, height) == (pixelWidth, pixelHeight))
            return surface;
        (pixelWidth, pixelHeight) = (width, height);
        mustDraw = true;
        surface?.Dispose();
        target?.Dispose();
        const uint rgba8 = 0x8058;
        target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, rgba8));
        return surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
    }

    /// <summary>The window speaks of its own units, from the upper left corner.</summary>
    private ScreenArea Screen()
    {
        int width;
        int height;
        SDL_Rect safe;
        SDL_GetWindowSize(window, &width, &height);
        if (!SDL_GetWindowSafeArea(window, &safe))
            return new(pixelWidth, pixelHeight);
        float density = pixelWidth / (float)width;
        return new(
            pixelWidth,
            pixelHeight,
            new(safe.x * density, (height - safe.y - safe.h) * density, safe.w * density, safe.h * density)
        );
    }

    private void TakeEvents(Stage stage)
    {
        SDL_Event received;
        while (SDL_PollEvent(&received))
            Take(received, stage);
    }

    private void Take(in SDL_Event received, Stage stage)
    {
        switch ((SDL_EventType)received.type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                isClosed = true;
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when received.button.Button == SDLButton.SDL_BUTTON_LEFT:
                stage.KeyboardFocus.Leave();
                stage.Pointer.Down(ToStage(received.button.x, received.button.y), (SDL_GetTicksNS() - received.button.timestamp) * 1e-9);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when received.button.Button == SDLButton.SDL_BUTTON_LEFT:
                stage.Pointer.Up(ToStage(received.button.x, received.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                stage.Pointer.Move(ToStage(received.motion.x, received.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                stage.Pointer.Wheel(received.wheel.y);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when IsForFullScreen(received.key):
                if (!received.key.repeat)
                    SwitchFullScreen();
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                Press(received.key, stage);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                stage.Keyboard.Type(received.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                stage.Keyboard.Compose(received.edit.GetText() ?? "");
                break;
            // The machine may have had none so far.
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED when !received.adevice.recording:
                sound = sound.ContinueWith(_ => stage.Sound.Open(), TaskScheduler.Default);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                stage.WindowChanged(WindowChange.Minimised);
                break;
            // A large window that was minimised comes back large: not every system calls that restored.
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
            case SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                stage.WindowChanged(WindowChange.Restored);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                mustDraw = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                stage.WindowChanged(WindowChange.FocusGained);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                stage.WindowChanged(WindowChange.FocusLost);
                break;
        }
    }

    /// <summary>The mouse speaks of the window's own units, which may be coarser than pixels.</summary>
    private Vector2 ToStage(float x, float y)
    {
        var (middleX, middleY, scale) = OnWindow(0, 0);
        return new((x - middleX) / scale, (middleY - y) / scale);
    }

    /// <summary>A point of the stage in the window's own units, and how many of them make one of the stage's.</summary>
    private (float X, float Y, float Scale) OnWindow(float x, float y)
    {
        int width;
        int height;
        SDL_GetWindowSize(window, &width, &height);
        float scale = Math.Min(width / Stage.DesignSize.X, height / Stage.DesignSize.Y);
        return (width / 2f + x * scale, height / 2f - y * scale, scale);
    }

    /// <summary>Takes what comes meanwhile at once: of a click, some systems tell no other time than that at which it is taken.</summary>
    private long WaitForNextFrame(long due, Stage stage)
    {
        var time = TimeProvider.System;
        due += time.TimestampFrequency / stage.FrameRate;
        if (due <= time.GetTimestamp())
            return time.GetTimestamp();
        SDL_Event received;
        while (SDL_WaitEventTimeout(&received, (int)MillisecondsLeft()))
            Take(received, stage);
        SDL_DelayPrecise((ulong)(MillisecondsLeft() * 1e6));
        return due;

        double MillisecondsLeft() => Math.Max(0, (due - time.GetTimestamp()) * 1e3 / time.TimestampFrequency);
    }
}

/// <summary>The window can't be opened; the message says in a sentence what to do.</summary>
public sealed class WindowException(string message) : Exception(message);
