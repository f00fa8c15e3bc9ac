namespace Vorlan;

/// <summary>A growable list that answers a wrong index with nothing instead of failing.</summary>
public class ObjectList<T>
{
    public readonly List<T> items = new();

    public int size() => items.Count;

    public void addElement(T element) => items.Add(element);

    /// <summary>Inserts before the index; an index outside 0 to size is an error.</summary>
    public void insertElementAt(T element, int index) => items.Insert(index, element);

    public T? elementAt(int index) => isInside(index) ? items[index] : default;

    public void setElementAt(T element, int index)
    {
        if (isInside(index)) items[index] = element;
    }

    public void removeElementAt(int index)
    {
        if (isInside(index)) items.RemoveAt(index);
    }

    /// <summary>Removes the first equal element, if there is one.</summary>
    public void removeElement(T element) => items.Remove(element);

    public void removeAllElements() => items.Clear();

    public bool contains(T element) => items.Contains(element);

    public T firstElement() => items[0];

    public T lastElement() => items[^1];

    private bool isInside(int index) => (uint)index < (uint)items.Count;
}
