/*
 * Feeds made-up SDL events to WindowInput and checks what Touches and Keys show after the next
 * step of GameLoop.
 */
using SDL;
using static SDL.SDL3;

namespace Tests;

public class WindowInputTests
{
    [Fact]
    public void What_the_system_tells_reaches_the_game_once()
    {
        // The touch is expected at 70 because y is turned round: 100 - 30.
        _ = new Stage();
        var mouse = new SDL_MouseButtonEvent { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, button = 1, x = 10, y = 30 };
        WindowInput.Take(new() { button = mouse });
        // From here the event bears SDL's id for a mouse that a touch imitates, so this release
        // must leave the button down.
        mouse.which = SDL_TOUCH_MOUSEID;
        mouse.type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP;
        WindowInput.Take(new() { button = mouse });
        WindowInput.Take(new() { key = new() { type = SDL_EventType.SDL_EVENT_KEY_DOWN, key = SDL_Keycode.SDLK_AC_BACK } });
        GameLoop.Step(0.1f);
        Assert.Equal((1, new Vector2(10, 70), true), (Touches.Count, Touches.Get(0).Position, Touches.IsMouseDown));
        Assert.True(Keys.WentDown(Key.Escape));

        WindowInput.Take(new() { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST } });
        GameLoop.Step(0.1f);
        GameLoop.Step(0.1f);
        Assert.Equal((0, false), (Touches.Count, Touches.IsMouseDown));
    }
}
