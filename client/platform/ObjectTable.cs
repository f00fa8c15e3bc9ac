namespace Vorlan;

/// <summary>A hash table that answers an unknown key with nothing.</summary>
public class ObjectTable<TKey, TValue> where TKey : notnull
{
    public readonly Dictionary<TKey, TValue> entries = new();

    public void put(TKey key, TValue value) => entries[key] = value;

    public TValue? get(TKey key) => entries.TryGetValue(key, out var value) ? value : default;

    public bool containsKey(TKey key) => entries.ContainsKey(key);

    public void remove(TKey key) => entries.Remove(key);

    public int size() => entries.Count;

    public void clear() => entries.Clear();

    /// <summary>All entries, in no defined order.</summary>
    public Dictionary<TKey, TValue> enumerate() => entries;
}
