namespace Vorlan;

public class ObjectList<T>
{
    public readonly List<T> items = new();
    public int size() => throw new NotImplementedException();
    public void addElement(T element) => throw new NotImplementedException();
    public void insertElementAt(T element, int index) => throw new NotImplementedException();
    public T? elementAt(int index) => throw new NotImplementedException();
    public void setElementAt(T element, int index) => throw new NotImplementedException();
    public void removeElementAt(int index) => throw new NotImplementedException();
    public void removeElement(T element) => throw new NotImplementedException();
    public void removeAllElements() => throw new NotImplementedException();
    public bool contains(T element) => throw new NotImplementedException();
    public T firstElement() => throw new NotImplementedException();
    public T lastElement() => throw new NotImplementedException();
}
