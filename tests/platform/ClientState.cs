using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Vorlan.Tests;

/// <summary>
/// One process plays one game, so the client keeps its state in static fields and in the objects that they lead to. All of
/// it is noted before the first test touches it, and each new TestHost puts it back: no test sees what another one left.
/// </summary>
internal static class ClientState
{
    private const BindingFlags Statics = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    private const BindingFlags Fields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly HashSet<object> seen = new(ReferenceEqualityComparer.Instance);
    private static readonly List<Action> restore = [];

    public static void Note()
    {
        if (restore.Count > 0) return;
        foreach (Type type in typeof(Main).Assembly.GetTypes())
        {
            if (type.Namespace == nameof(Vorlan) && !type.ContainsGenericParameters && !type.IsDefined(typeof(CompilerGeneratedAttribute)))
            {
                NoteFields(type, Statics, null);
            }
        }
    }

    public static void Restore()
    {
        foreach (Action step in restore) step();
        LoginState.now = new LoginState();
        MapState.now = new MapState();
        LinkState.now = new LinkState();
    }

    private static void NoteFields(Type type, BindingFlags kind, object? owner)
    {
        foreach (FieldInfo field in type.GetFields(kind))
        {
            if (field.IsLiteral || field.FieldType.IsPointer) continue;
            object? value = field.GetValue(owner);
            if (!field.IsInitOnly) restore.Add(() => field.SetValue(owner, value));
            NoteObject(value);
        }
    }

    /// <summary>Lists, tables and arrays stay the same objects while what they hold changes. Sessions have threads that use their fields.</summary>
    private static void NoteObject(object? value)
    {
        if (value is null or string or ValueType or SocketSession or Texture || !seen.Add(value)) return;
        switch (value)
        {
            case Array { Rank: 1 } array:
                var copy = (Array)array.Clone();
                restore.Add(() => Array.Copy(copy, array, copy.Length));
                if (!array.GetType().GetElementType()!.IsValueType) NoteAll(copy);
                break;
            case IDictionary table:
                var entries = new List<DictionaryEntry>();
                foreach (DictionaryEntry entry in table) entries.Add(entry);
                restore.Add(() =>
                {
                    table.Clear();
                    foreach (DictionaryEntry entry in entries) table.Add(entry.Key, entry.Value);
                });
                NoteAll(entries.Select(entry => entry.Value));
                break;
            case IList list:
                object?[] items = list.Cast<object?>().ToArray();
                restore.Add(() =>
                {
                    list.Clear();
                    foreach (object? item in items) list.Add(item);
                });
                NoteAll(items);
                break;
            case ICollection queue when queue.GetType().GetMethod("Clear") is { } clear:
                restore.Add(() => clear.Invoke(queue, null));
                break;
            default:
                for (Type? type = value.GetType(); type?.Namespace == nameof(Vorlan); type = type.BaseType) NoteFields(type, Fields, value);
                break;
        }
    }

    private static void NoteAll(IEnumerable values)
    {
        foreach (object? value in values) NoteObject(value);
    }
}
