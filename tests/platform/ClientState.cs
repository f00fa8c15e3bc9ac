using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Vorlan.Tests;

/// <summary>
/// One process plays one game, so the client keeps its state in static fields. They are noted before the first test
/// touches them, and each new TestHost puts them back: no test sees what another one left.
/// </summary>
internal static class ClientState
{
    private const BindingFlags Statics = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static List<(FieldInfo Field, object? Value, Action? RestoreContents)>? noted;

    public static void Note() => noted ??= typeof(Main).Assembly.GetTypes()
        .Where(type => type.Namespace == nameof(Vorlan) && !type.ContainsGenericParameters && !type.IsDefined(typeof(CompilerGeneratedAttribute)))
        .SelectMany(type => type.GetFields(Statics))
        .Where(field => !field.IsLiteral && !field.FieldType.IsPointer)
        .Select(field => (field, Value: field.GetValue(null)))
        .Select(state => (state.field, state.Value, ContentsOf(state.Value) ?? FieldsOf(state.field, state.Value)))
        .ToList();

    public static void Restore()
    {
        if (noted == null) return;
        foreach (var (field, value, restoreContents) in noted)
        {
            if (!field.IsInitOnly) field.SetValue(null, value);
            restoreContents?.Invoke();
        }
        LoginState.now = new LoginState();
        MapState.now = new MapState();
        LinkState.now = new LinkState();
    }

    /// <summary>An object that is the only one of its kind stays for ever, as the add-on's parts do. Sessions have threads that use their fields.</summary>
    private static Action? FieldsOf(FieldInfo owner, object? value)
    {
        if (!owner.IsInitOnly || value is null or SocketSession || value.GetType().Namespace != nameof(Vorlan)) return null;
        var fields = value.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Select(field => (field, Value: field.GetValue(value)))
            .Select(state => (state.field, state.Value, RestoreContents: ContentsOf(state.Value)))
            .ToArray();
        return () =>
        {
            foreach (var (field, content, restoreContents) in fields)
            {
                if (!field.IsInitOnly) field.SetValue(value, content);
                restoreContents?.Invoke();
            }
        };
    }

    /// <summary>Lists, tables and arrays stay the same objects while what they hold changes.</summary>
    private static Action? ContentsOf(object? value)
    {
        switch (value)
        {
            case Array { Rank: 1 } array:
                var copy = (Array)array.Clone();
                return () => Array.Copy(copy, array, copy.Length);
            case IDictionary table:
                var entries = new List<DictionaryEntry>();
                foreach (DictionaryEntry entry in table) entries.Add(entry);
                return () =>
                {
                    table.Clear();
                    foreach (var entry in entries) table.Add(entry.Key, entry.Value);
                };
            case IList list:
                object?[] items = list.Cast<object?>().ToArray();
                return () =>
                {
                    list.Clear();
                    foreach (object? item in items) list.Add(item);
                };
            case ICollection queue when queue.GetType().GetMethod("Clear") is { } clear:
                return () => clear.Invoke(queue, null);
            case ChatInputListener:
                // The parts of the add-on are single objects with their switches in them.
                var fields = value.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
                    .Select(field => (field, Value: field.GetValue(value)))
                    .Select(state => (state.field, state.Value, RestoreContents: ContentsOf(state.Value)))
                    .ToList();
                return () =>
                {
                    foreach (var (field, fieldValue, restoreContents) in fields)
                    {
                        if (!field.IsInitOnly) field.SetValue(value, fieldValue);
                        restoreContents?.Invoke();
                    }
                };
            default:
                // ObjectList and ObjectTable wrap one of these.
                var inner = value?.GetType().GetField("items") ?? value?.GetType().GetField("entries");
                return inner is { IsStatic: false } ? ContentsOf(inner.GetValue(value)) : null;
        }
    }
}
