namespace Vorlan;

/// <summary>
/// For requests that cost something: the next one waits until the last has changed what the character owns, or has had its time.
/// </summary>
internal struct Answer
{
    private const int patienceMs = 5000;
    private const int mostRefusals = 8;

    private bool isExpected;
    private long state;
    private long least;
    private long until;
    private int refusals;

    /// <summary>The last request has changed nothing.</summary>
    public readonly bool isRefused => refusals > 0;

    /// <summary>So many requests in a row have changed nothing that no further one will.</summary>
    public readonly bool isHopeless => refusals >= mostRefusals;

    /// <summary>A request is on its way.</summary>
    /// <param name="state">What the answer changes.</param>
    /// <param name="least">A smaller change has another cause.</param>
    public void expect(long state, long least = 1)
    {
        isExpected = true;
        this.state = state;
        this.least = least;
        until = SystemUtils.currentTimeMillis() + patienceMs;
    }

    /// <summary>False when the next request may go out.</summary>
    public bool isAwaited(long state)
    {
        if (!isExpected) return false;
        bool isUnchanged = Math.Abs(state - this.state) < least;
        if (isUnchanged && SystemUtils.currentTimeMillis() < until) return true;
        isExpected = false;
        refusals = isUnchanged ? refusals + 1 : 0;
        return false;
    }
}
