/*
 * Keeps the system's text entry in step with the stage's text field and turns key presses into
 * commands for the stage. The window's loop calls FollowTextField after each frame it plays, so a
 * change of field reaches the system one frame at a time. Key presses that don't switch full
 * screen come to Press, where the first matching branch wins. Characters for a field arrive as
 * text events of their own, so with a field open Press hands on only editing keys.
 */
using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Engine;

// What is typed goes to the stage's text field; text entry is open only while there is one, with the field's place.
public sealed unsafe partial class GameWindow
{
    private TextField? entered;
    private (Area Field, float Caret) entryPlace;

    /// <summary>The stage draws unfinished text itself, where it belongs; only the list of candidates is the system's.</summary>
    private static void PrepareTextEntry() => SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8);

    private void FollowTextField(Stage stage)
    {
        var field = stage.Keyboard.Field;
        if (!ReferenceEquals(field, entered))
        {
            // From one field straight to another, only the unfinished text is dropped: entry stays
            // open, neither stopped nor started.
            if (entered is not null)
                SDL_ClearComposition(window);
            if (field is null)
                SDL_StopTextInput(window);
            else if (entered is null)
                SDL_StartTextInput(window);
            entered = field;
            // Forgets the old place, so that a new field at the very same spot still has its place
            // sent below.
            entryPlace = default;
        }
        if (field is null || field.EntryPlace == entryPlace)
            return;
        entryPlace = field.EntryPlace;
        // The stage counts upwards and the window downwards, so the field's top left corner
        // becomes the rectangle's origin. At a scale of 2, a field of 300 by 40 becomes 600 by 80.
        var (x, y, scale) = OnWindow(entryPlace.Field.Left, entryPlace.Field.Top);
        var area = new SDL_Rect
        {
            x = (int)x,
            y = (int)y,
            w = (int)(entryPlace.Field.Width * scale),
            h = (int)(entryPlace.Field.Height * scale),
        };
        // The caret counts from the field's left edge, so it is scaled but not shifted.
        SDL_SetTextInputArea(window, &area, (int)(entryPlace.Caret * scale));
    }

    private static void Press(in SDL_KeyboardEvent key, Stage stage)
    {
        if (key.key == SDL_Keycode.SDLK_ESCAPE)
        {
            if (!key.repeat)
                stage.PressBack();
        }
        else if ((key.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0)
        {
            // Comes before Tab and the field: Control with an arrow neither edits nor moves the
            // focus.
            PressWithControl(key.key, stage);
        }
        else if (key.key == SDL_Keycode.SDLK_TAB)
        {
            stage.KeyboardFocus.StepOn(back: (key.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0);
        }
        else if (stage.Keyboard.Field == null)
        {
            // Arrow and function keys have codes far above 127 and stop here. Return (13) and
            // Space (32) pass, and then reach Choose as well.
            if (!key.repeat && (uint)key.key < 128)
                stage.PressKey((char)key.key);
            Choose(key, stage.KeyboardFocus);
        }
        else if (EditKeyOf(key.key) is { } edit)
        {
            stage.Keyboard.Press(edit, marks: (key.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0);
        }
    }

    private static void Choose(in SDL_KeyboardEvent key, KeyboardFocus focus)
    {
        switch (key.key)
        {
            case SDL_Keycode.SDLK_LEFT:
                focus.Go(-Vector2.UnitX);
                break;
            case SDL_Keycode.SDLK_RIGHT:
                focus.Go(Vector2.UnitX);
                break;
            case SDL_Keycode.SDLK_UP:
                focus.Go(Vector2.UnitY);
                break;
            case SDL_Keycode.SDLK_DOWN:
                focus.Go(-Vector2.UnitY);
                break;
            // Held arrows keep moving, but a held Return or Space presses once.
            case SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_SPACE when !key.repeat:
                focus.Press();
                break;
        }
    }

    private static void PressWithControl(SDL_Keycode key, Stage stage)
    {
        var keyboard = stage.Keyboard;
        switch (key)
        {
            case SDL_Keycode.SDLK_V:
                keyboard.Type(stage.Clipboard.Text);
                break;
            case SDL_Keycode.SDLK_C:
                Keep(keyboard.Copy());
                break;
            case SDL_Keycode.SDLK_X:
                Keep(keyboard.Cut());
                break;
            case SDL_Keycode.SDLK_A:
                keyboard.MarkAll();
                break;
        }

        void Keep(string copied)
        {
            // With nothing copied, the clipboard keeps what it had.
            if (copied.Length > 0)
                stage.Clipboard.Text = copied;
        }
    }

    private sealed class SystemClipboard : Clipboard
    {
        public override string Text
        {
            get => SDL_GetClipboardText() ?? "";
            set => SDL_SetClipboardText(value);
        }
    }

    /// <summary>
    /// Null means that the key edits nothing; a letter's text comes by its own event.
    /// </summary>
    private static EditKey? EditKeyOf(SDL_Keycode key) =>
        key switch
        {
            SDL_Keycode.SDLK_LEFT => EditKey.Left,
            SDL_Keycode.SDLK_RIGHT => EditKey.Right,
            SDL_Keycode.SDLK_UP => EditKey.Up,
            SDL_Keycode.SDLK_DOWN => EditKey.Down,
            SDL_Keycode.SDLK_HOME => EditKey.Home,
            SDL_Keycode.SDLK_END => EditKey.End,
            SDL_Keycode.SDLK_BACKSPACE => EditKey.Backspace,
            SDL_Keycode.SDLK_DELETE => EditKey.Delete,
            SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => EditKey.Enter,
            _ => null,
        };
}
