using SDL;

namespace Vorlan;

/// <summary>Translates SDL's keys.</summary>
public static class SdlKeys
{
    /// <summary>The character of the key or one of HostKey; 0 for keys that the client doesn't know.</summary>
    public static int toHostKey(SDL_Keycode key, SDL_Scancode place) => digitAt(place) ?? key switch
    {
        SDL_Keycode.SDLK_UP => HostKey.UP,
        SDL_Keycode.SDLK_DOWN => HostKey.DOWN,
        SDL_Keycode.SDLK_LEFT => HostKey.LEFT,
        SDL_Keycode.SDLK_RIGHT => HostKey.RIGHT,
        SDL_Keycode.SDLK_F1 => HostKey.F1,
        SDL_Keycode.SDLK_F2 => HostKey.F2,
        SDL_Keycode.SDLK_F3 => HostKey.F3,
        SDL_Keycode.SDLK_BACKSPACE => HostKey.BACKSPACE,
        SDL_Keycode.SDLK_TAB => HostKey.TAB,
        SDL_Keycode.SDLK_RETURN => HostKey.RETURN,
        >= SDL_Keycode.SDLK_SPACE and <= SDL_Keycode.SDLK_TILDE => (int)key,
        _ => 0,
    };

    /// <summary>The main row stands for digits in every layout, also where it types letters or marks.</summary>
    private static int? digitAt(SDL_Scancode place) => place switch
    {
        SDL_Scancode.SDL_SCANCODE_0 => '0',
        >= SDL_Scancode.SDL_SCANCODE_1 and <= SDL_Scancode.SDL_SCANCODE_9 => '1' + (place - SDL_Scancode.SDL_SCANCODE_1),
        _ => null,
    };
}
