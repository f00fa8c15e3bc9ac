namespace Vorlan;

/// <summary>
/// Paces a request that may be refused or never answered. What it is meant to change is looked at each time: as long as that stays
/// the same, the next request comes later and later, and after the last one none until something has changed.
/// </summary>
internal struct Attempts
{
    private const int answerMs = 2000;
    private const int longestPauseMs = 60_000;
    private const int mostTries = 8;

    private long state;
    private long lastTime;
    private long nextTime;
    private int tries;

    /// <summary>True when the request may go out now; it then counts as sent.</summary>
    /// <param name="state">What an answer changes.</param>
    /// <param name="pauseMs">The pause after an answered request.</param>
    /// <param name="patienceMs">How long the first answer may take.</param>
    public bool isNext(long state, int pauseMs, int patienceMs = answerMs)
    {
        if (state != this.state)
        {
            if (tries > 0) nextTime = lastTime + pauseMs;
            this.state = state;
            tries = 0;
        }
        long now = SystemUtils.currentTimeMillis();
        if (now < nextTime || tries >= mostTries) return false;
        lastTime = now;
        nextTime = now + Math.Max(pauseMs, Math.Min((long)patienceMs << tries, longestPauseMs));
        tries++;
        return true;
    }

    /// <summary>True once, when the last request has had its time without an answer.</summary>
    public bool isGivenUp()
    {
        if (tries != mostTries || SystemUtils.currentTimeMillis() < nextTime) return false;
        tries++;
        return true;
    }
}
