using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Play.Tests;

/// <summary>A screen that nobody sees, with a mouse of its own: whoever works at this machine keeps his.</summary>
internal sealed class HiddenScreen : IDisposable
{
    /// <summary>Skips the test where there can't be one.</summary>
    public HiddenScreen(string root)
    {
        var start = new ProcessStartInfo("bash", ["-c", opening])
        {
            WorkingDirectory = root,
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        host = Process.Start(start)!;
        string? line = host.StandardOutput.ReadLine();
        if (line is null)
            Assert.Skip($"There is no screen to play on: {host.StandardError.ReadToEnd().Trim()}");
        (name, key) = (line.Split(' ')[0], line.Split(' ')[1]);
        // The runtime keeps its own variables to itself.
        _ = setenv("XAUTHORITY", key, 1);
        display = XOpenDisplay(name);
        Assert.True(display != 0, $"The screen {name} can't be reached.");
        screen = XDefaultRootWindow(display);
    }

    /// <summary>Whether one colour covers most of it: there is no window, or only a veil in it.</summary>
    public bool IsBlank
    {
        get
        {
            nint image = XGetImage(display, screen, 0, 0, width, height, planes: -1, format: 2);
            int[] pixels = new int[width * height];
            // Four numbers stand before their address.
            Marshal.Copy(Marshal.ReadIntPtr(image, 4 * sizeof(int)), pixels, 0, pixels.Length);
            _ = XDestroyImage(image);
            return pixels.CountBy(static pixel => pixel).Max(static colour => colour.Value) > pixels.Length / 2;
        }
    }

    /// <summary>Starts a program whose window opens here.</summary>
    public Process Start(string program, params string[] arguments) =>
        Process.Start(
            new ProcessStartInfo(program, arguments)
            {
                Environment =
                {
                    ["DISPLAY"] = name,
                    ["XAUTHORITY"] = key,
                    // It would rather take the desktop that is there, and be heard.
                    ["SDL_VIDEO_DRIVER"] = "x11",
                    ["SDL_AUDIO_DRIVER"] = "dummy",
                },
            }
        )!;

    public void Tap(int x, int y)
    {
        _ = XTestFakeMotionEvent(display, -1, x, y, 0);
        _ = XTestFakeButtonEvent(display, 1, isDown: true, 0);
        // Milliseconds later.
        _ = XTestFakeButtonEvent(display, 1, isDown: false, 100);
        _ = XFlush(display);
    }

    /// <summary>Does what the cross in its corner does, to the window under the mouse.</summary>
    public void CloseWindow()
    {
        _ = XQueryPointer(display, screen, out _, out nint window, out _, out _, out _, out _, out _);
        var message = new ClientMessage
        {
            Type = 33,
            Window = window,
            Kind = XInternAtom(display, "WM_PROTOCOLS", false),
            Format = 32,
            Content = XInternAtom(display, "WM_DELETE_WINDOW", false),
        };
        _ = XSendEvent(display, window, false, 0, ref message);
        _ = XFlush(display);
    }

    public void Dispose()
    {
        _ = XCloseDisplay(display);
        host.StandardInput.Close();
        host.WaitForExit();
        host.Dispose();
    }

    private const int width = 1280;
    private const int height = 720;

    /// <summary>Tells the screen's name and the file with the key to it. It stays until the input ends.</summary>
    private const string opening = """
        unset DISPLAY WAYLAND_DISPLAY
        exec .ci/with-display bash -c '
            . .ci/prepare
            need libxtst6 "/usr/lib/*/libXtst.so.6" "/usr/lib*/libXtst.so.6" && echo $DISPLAY $XAUTHORITY && read
        '
        """;

    private readonly Process host;
    private readonly string name;
    private readonly string key;
    private readonly nint display;
    private readonly nint screen;

    [StructLayout(LayoutKind.Sequential, Size = 24 * sizeof(long))]
    private struct ClientMessage
    {
        public int Type;
        public nint Serial;
        public int IsSent;
        public nint Display;
        public nint Window;
        public nint Kind;
        public int Format;
        public nint Content;
    }

    [DllImport("libc")]
    private static extern int setenv(string name, string value, int overwrites);

    [DllImport("libX11.so.6")]
    private static extern nint XOpenDisplay(string name);

    [DllImport("libX11.so.6")]
    private static extern int XCloseDisplay(nint display);

    [DllImport("libX11.so.6")]
    private static extern nint XDefaultRootWindow(nint display);

    [DllImport("libX11.so.6")]
    private static extern nint XGetImage(nint display, nint window, int x, int y, int width, int height, nint planes, int format);

    [DllImport("libX11.so.6")]
    private static extern int XDestroyImage(nint image);

    [DllImport("libX11.so.6")]
    private static extern int XQueryPointer(
        nint display,
        nint window,
        out nint root,
        out nint child,
        out int rootX,
        out int rootY,
        out int x,
        out int y,
        out int buttons
    );

    [DllImport("libX11.so.6")]
    private static extern nint XInternAtom(nint display, string name, bool onlyIfExists);

    [DllImport("libX11.so.6")]
    private static extern int XSendEvent(nint display, nint window, bool propagates, nint mask, ref ClientMessage message);

    [DllImport("libX11.so.6")]
    private static extern int XFlush(nint display);

    [DllImport("libXtst.so.6")]
    private static extern int XTestFakeMotionEvent(nint display, int screen, int x, int y, nint delay);

    [DllImport("libXtst.so.6")]
    private static extern int XTestFakeButtonEvent(nint display, int button, bool isDown, nint delay);
}
