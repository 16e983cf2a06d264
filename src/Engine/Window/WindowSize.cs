namespace Engine;

/// <summary>How large a window opens.</summary>
public static class WindowSize
{
    /// <summary>What a window's size is meant for.</summary>
    private const float usualWidth = 1920;
    private const float usualHeight = 1080;

    /// <summary>The system's bar over the window.</summary>
    private const float title = 40;

    /// <summary>On a larger display it takes the same share as on a usual one, on a small one all that there is.</summary>
    /// <param name="room">Of the display, without the system's own panels.</param>
    public static (int Width, int Height) On((int Width, int Height) room, int width, int height)
    {
        float larger = Math.Max(1, Math.Min(room.Width / usualWidth, room.Height / usualHeight));
        float scale = Math.Min(larger, Math.Min(room.Width / (float)width, (room.Height - title) / height));
        return ((int)(width * scale), (int)(height * scale));
    }
}
