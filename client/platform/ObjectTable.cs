namespace Vorlan;

public class ObjectTable<TKey, TValue> where TKey : notnull
{
    public readonly Dictionary<TKey, TValue> entries = new();
    public void put(TKey key, TValue value) => throw new NotImplementedException();
    public TValue? get(TKey key) => throw new NotImplementedException();
    public bool containsKey(TKey key) => throw new NotImplementedException();
    public void remove(TKey key) => throw new NotImplementedException();
    public int size() => throw new NotImplementedException();
    public void clear() => throw new NotImplementedException();
    public Dictionary<TKey, TValue> enumerate() => throw new NotImplementedException();
}
