using SDL;

namespace Vorlan;

/// <summary>Translates SDL's key codes.</summary>
public static class SdlKeys
{
    /// <summary>The character of the key or one of HostKey; 0 for keys that the client doesn't know.</summary>
    public static int toHostKey(SDL_Keycode key) => key switch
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
}
