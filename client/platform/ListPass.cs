namespace Vorlan;

/// <summary>Walks over lists whose elements may leave them on the way.</summary>
public static class ListPass
{
    /// <summary>
    /// Runs a step once for every element, in list order, also when the step takes this element or others out of the
    /// list. An element that fails is logged, and the others go on. Pass a static lambda, so that nothing is allocated.
    /// </summary>
    public static void each<T>(ObjectList<T> list, Action<T> step) where T : class
    {
        int index = 0;
        while (index < list.size())
        {
            T? element = list.elementAt(index);
            if (element != null) run(step, element);
            // When something before the next element has gone, that one has moved to this place.
            if (ReferenceEquals(list.elementAt(index), element)) index++;
        }
    }

    private static void run<T>(Action<T> step, T element)
    {
        try
        {
            step(element);
        }
        catch (Exception failure)
        {
            DebugLog.failure("Update of " + typeof(T).Name + ": ", failure);
        }
    }
}
