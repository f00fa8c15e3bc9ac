using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Vorlan;

/// <summary>The language that the player chose for the whole system.</summary>
public static unsafe class SystemLanguage
{
    /// <summary>Its two-letter code, such as "vi"; empty when the system doesn't tell.</summary>
    public static string code
    {
        get
        {
            int count;
            var locales = SDL_GetPreferredLocales(&count);
            if (locales == null) return "";
            string code = count == 0 ? "" : Marshal.PtrToStringUTF8((IntPtr)locales[0]->language) ?? "";
            SDL_free((IntPtr)locales);
            return code;
        }
    }
}
