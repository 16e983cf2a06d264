using System.Runtime.InteropServices;
using SDL;

namespace Engine;

/// <summary>
/// The X window system ends the whole process at the first call that fails. While a window opens that must not be: on a machine without
/// OpenGL one does, and the player is to read why.
/// </summary>
internal sealed unsafe class XErrors : IDisposable
{
    public static XErrors? Survive() => SDL3.SDL_GetCurrentVideoDriver() == "x11" ? new() : null;

    public void Dispose() => XSetErrorHandler(former);

    private readonly delegate* unmanaged<nint, nint, int> former = XSetErrorHandler(&Ignore);

    [UnmanagedCallersOnly]
    private static int Ignore(nint display, nint error) => 0;

    [DllImport("libX11.so.6")]
    private static extern delegate* unmanaged<nint, nint, int> XSetErrorHandler(delegate* unmanaged<nint, nint, int> handler);
}
