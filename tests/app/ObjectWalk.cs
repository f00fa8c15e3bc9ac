/*
 * Finds what the client still holds in memory, by following references with reflection. The walk
 * begins at the static fields of the types in the Vorlan namespace; add sorts each value into
 * ignored, reported or queued, and open lists what a queued object contains and hands it back to
 * add. The queue makes the walk go breadth first, so the first way found to an object is a
 * shortest one. The dictionary seen is both the result and the guard against cycles.
 */
using System.Collections;
using System.Reflection;

namespace Vorlan.Tests;

/// <summary>Walks from the client's static fields through objects and collections.</summary>
internal static class ObjectWalk
{
    /// <summary>
    /// GetFields on a derived type leaves out the private fields of its bases, so open climbs
    /// through BaseType. DeclaredOnly then keeps inherited fields from turning up twice.
    /// </summary>
    private const BindingFlags Instance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    private const BindingFlags Statics = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>Every object that static fields lead to, each with the shortest way to it, such as "GameScreen.instance.captchaMob".</summary>
    public static Dictionary<object, string> objects() => walk((_, _) => { });

    /// <summary>Every flag and text that static fields lead to, by its way.</summary>
    public static Dictionary<string, string> flagsAndTexts()
    {
        var found = new Dictionary<string, string>();
        // A way can occur twice, since all keys of a table share the ending ".keys"; the first
        // value is kept.
        walk((way, value) => found.TryAdd(way, value));
        return found;
    }

    private static Dictionary<object, string> walk(Action<string, string> onValue)
    {
        // Compares by reference: two equal objects are two entries, and no Equals or GetHashCode
        // of the client is run.
        var seen = new Dictionary<object, string>(ReferenceEqualityComparer.Instance);
        var waiting = new Queue<object>();
        foreach (Type type in typeof(Main).Assembly.GetTypes())
        {
            // Only the exact namespace gives starting points; objects of nested namespaces are
            // still opened when a field leads to them. Static fields of open generic types can't
            // be read.
            if (type.Namespace != nameof(Vorlan) || type.ContainsGenericParameters) continue;
            foreach (FieldInfo field in type.GetFields(Statics))
            {
                // Constants hold no state. Reading a static field runs the initialiser of its type
                // if that hasn't happened yet.
                if (!field.IsLiteral && !field.FieldType.IsPointer) add(type.Name + "." + nameOf(field), field.GetValue(null));
            }
        }
        while (waiting.TryDequeue(out object? next)) open(next, seen[next]);
        return seen;

        void add(string way, object? value)
        {
            switch (value)
            {
                case null or Type or Thread or Pointer or MemberInfo or Image or Texture or EffectData: return;
                // Must come before the test for primitives, which would swallow bool.
                case string or bool: onValue(way, value.ToString()!); return;
            }
            if (value.GetType().IsPrimitive || value is Enum or decimal) return;
            // Reading a struct boxes it anew each time, so its reference could not be recognised
            // in seen. It is opened at once, which ends because a struct can contain itself only
            // by way of a reference.
            if (value.GetType().IsValueType) open(value, way);
            else if (seen.TryAdd(value, way)) waiting.Enqueue(value);
        }

        void open(object owner, string way)
        {
            switch (owner)
            {
                // The order counts: arrays and tables are ICollection too, but a table needs its
                // keys in the way. A collection returns here, so its own fields are not listed.
                case Array array:
                    int index = 0;
                    foreach (object? item in array) add($"{way}[{index++}]", item);
                    return;
                case IDictionary table:
                    foreach (DictionaryEntry entry in table)
                    {
                        add($"{way}[{entry.Key}]", entry.Value);
                        if (!entry.Key.GetType().IsValueType) add(way + ".keys", entry.Key);
                    }
                    return;
                case ICollection items:
                    int place = 0;
                    foreach (object? item in items) add($"{way}[{place++}]", item);
                    return;
                case Delegate action:
                    add(way + ".Target", action.Target);
                    return;
            }
            // Objects of other assemblies are recorded, but not looked into.
            if (owner.GetType().Assembly != typeof(Main).Assembly) return;
            for (Type? type = owner.GetType(); type != null && type != typeof(object); type = type.BaseType)
            {
                foreach (FieldInfo field in type.GetFields(Instance))
                {
                    if (!field.FieldType.IsPointer && !field.FieldType.IsByRefLike) add(way + "." + nameOf(field), field.GetValue(owner));
                }
            }
        }
    }

    /// <summary>The name of a property stands in angle brackets in that of its field.</summary>
    private static string nameOf(FieldInfo field) => field.Name.StartsWith('<') && field.Name.IndexOf('>') is > 1 and int end ? field.Name[1..end] : field.Name;
}
