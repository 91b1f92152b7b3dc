/*
 * Turns the system's events into calls on Touches and Keys, and tells the system when and where
 * text is typed. Window.HearEvents first calls FollowTarget, then drains the events; those that
 * Window.Hear doesn't use itself come to Take. Positions pass through Window.ToScreen, so
 * receivers get pixels of the picture, counted from its lower left corner. The static fields
 * remember what the system was last told, so that FollowTarget, called again and again, speaks to
 * it only after a change.
 */
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Hands what the system tells of fingers, mouse and keys to <see cref="Touches"/> and <see cref="Keys"/>.</summary>
static unsafe class WindowInput
{
    /// <summary>
    /// Either key is enough, as the mask is only tested for not being 0.
    /// </summary>
    const SDL_Keymod Command = SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI;

    /// <summary>
    /// Whom text input was last started for; null when nobody is typed into.
    /// </summary>
    static ITypedInto? s_target;
    /// <summary>
    /// The last place told to the system, in pixels of the picture. It outlives its target.
    /// </summary>
    static Area s_place;
    /// <summary>
    /// The real time at which the target last changed; the wait for last words counts from here.
    /// </summary>
    static double s_change;

    public static void Take(in SDL_Event e)
    {
        switch (e.Type)
        {
            // The system also tells of fingers as if they were a mouse, and the other way round.
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION when e.motion.which != SDL_TOUCH_MOUSEID:
                Touches.Move(Window.ToScreen(e.motion.x, e.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.which != SDL_TOUCH_MOUSEID && e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                Touches.Press(Window.ToScreen(e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.which != SDL_TOUCH_MOUSEID && e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                Touches.Release(Window.ToScreen(e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                // Only the position is converted; the wheel's own steps go on as they come.
                Touches.Wheel(Window.ToScreen(e.wheel.mouse_x, e.wheel.mouse_y), new(e.wheel.x, e.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN when e.tfinger.touchID != SDL_MOUSE_TOUCHID:
                // The finger's number goes along, so that several fingers at once can be told
                // apart.
                Touches.Press(Finger(e.tfinger), (long)e.tfinger.fingerID);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION when e.tfinger.touchID != SDL_MOUSE_TOUCHID:
                Touches.Move(Finger(e.tfinger), (long)e.tfinger.fingerID);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP when e.tfinger.touchID != SDL_MOUSE_TOUCHID:
                Touches.Release(Finger(e.tfinger), (long)e.tfinger.fingerID);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                Touches.Cancel();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                // The release of a button or key held now may go to another window and never
                // arrive here.
                Touches.Cancel();
                Keys.Interrupt();
                break;
            // A key that ToKey doesn't know gives null and matches no case, so it is dropped here;
            // what it writes comes separately as text input.
            case SDL_EventType.SDL_EVENT_KEY_DOWN when ToKey(e.key.key) is { } key:
                Keys.Press(key, (e.key.mod & Command) != 0, (e.key.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0, e.key.repeat);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP when ToKey(e.key.key) is { } key:
                Keys.Release(key);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Keys.Type(e.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                Keys.Compose(e.edit.GetText() ?? "");
                break;
        }
    }

    /// <summary>
    /// The system sends texts, and a phone shows its keyboard, only while there is somebody to type into, and a moment longer: an input
    /// method whose last words nobody hears lets the first letter of the next text pass as a Latin one.
    /// </summary>
    public static void FollowTarget()
    {
        const double lastWords = 0.5; // seconds
        var target = Keys.Target;
        if (target != null && target.Place is var place && place != s_place)
        {
            s_place = place;
            var density = Window.PixelDensity;
            // The picture counts upwards and the system downwards, so the upper edge, Y + Height,
            // becomes the area's y. With a window 1000 pixels high, density 2, no bars, Y 100 and
            // Height 40, that is (1000 - 140) / 2 = 430, and h is 20.
            var corner = Window.FromScreen(new(place.X, place.Y + place.Height));
            var area = new SDL_Rect
            {
                x = (int)corner.X, y = (int)corner.Y,
                w = (int)(place.Width / density), h = (int)(place.Height / density),
            };
            SDL_SetTextInputArea(Window.Handle, &area, 0);
        }
        if (!ReferenceEquals(target, s_target))
        {
            (s_target, s_change) = (target, Time.RealNow);
            SDL_StopTextInput(Window.Handle); // what was begun for one must not go on for the next
            // This also runs when the new target is null, which keeps input open for the last
            // words. If the target goes at 10.0 seconds, the first call after 10.5 stops it.
            SDL_StartTextInput(Window.Handle);
        }
        else if (target == null && SDL_TextInputActive(Window.Handle) && Time.RealNow > s_change + lastWords) SDL_StopTextInput(Window.Handle);
    }

    /// <summary>
    /// Fingers come as fractions of the window, 0 to 1. ToScreen multiplies by the density, so it
    /// is divided out first: 0.25 of 2000 pixels at density 2 is 250 units, then 500 pixels, less
    /// the bar.
    /// </summary>
    static Vector2 Finger(in SDL_TouchFingerEvent e) => Window.ToScreen(e.x * Window.Size.X / Window.PixelDensity, e.y * Window.Size.Y / Window.PixelDensity);

    /// <summary>
    /// Keys that mean the same are joined, such as both Enter keys. Null means that Keys hears
    /// neither press nor release.
    /// </summary>
    static Key? ToKey(SDL_Keycode key) => key switch
    {
        SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK => Key.Escape,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_TAB => Key.Tab,
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
        SDL_Keycode.SDLK_DELETE => Key.Delete,
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_UP => Key.Up,
        SDL_Keycode.SDLK_DOWN => Key.Down,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,
        SDL_Keycode.SDLK_A => Key.A,
        SDL_Keycode.SDLK_C => Key.C,
        SDL_Keycode.SDLK_V => Key.V,
        SDL_Keycode.SDLK_X => Key.X,
        _ => null,
    };
}
