using SDL;
using static SDL.SDL3;

namespace Engine;

// As large as the screen, and back.
public sealed unsafe partial class GameWindow
{
    /// <summary>Where the window stood before it took the whole screen by itself.</summary>
    private SDL_Rect? oldPlace;

    private static bool IsForFullScreen(in SDL_KeyboardEvent key) =>
        key.key == SDL_Keycode.SDLK_F11 || (key.key == SDL_Keycode.SDLK_RETURN && (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0);

    private void SwitchFullScreen()
    {
        if (oldPlace is { } old)
        {
            oldPlace = null;
            MoveTo(old);
            return;
        }
        bool isFull = (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;
        SDL_Rect place;
        SDL_GetWindowPosition(window, &place.x, &place.y);
        SDL_GetWindowSize(window, &place.w, &place.h);
        SDL_SetWindowFullscreen(window, !isFull);
        if (isFull || SDL_SyncWindow(window))
            return;
        // Without a window manager nobody carries that out.
        SDL_SetWindowFullscreen(window, false);
        SDL_Rect display;
        if (!SDL_GetDisplayBounds(SDL_GetDisplayForWindow(window), &display))
            return;
        oldPlace = place;
        MoveTo(display);
    }

    private void MoveTo(SDL_Rect place)
    {
        SDL_SetWindowPosition(window, place.x, place.y);
        SDL_SetWindowSize(window, place.w, place.h);
    }
}
