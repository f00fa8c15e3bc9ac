/*
 * Gives code that takes its time from a TimeProvider a clock that moves only when advance is
 * called, so timestamps, UTC time and timers agree. CreateTimer puts a one-shot timer into a list
 * guarded by a lock; advance takes out whatever falls due, earliest first, sets the clock to that
 * moment and runs the callback on the calling thread.
 */
namespace Vorlan.Night;

/// <summary>Time that stands still until it is moved on. Each timer runs at its own time on the way.</summary>
public sealed class DrivenTime : TimeProvider
{
    private static readonly DateTimeOffset begin = new(2026, 1, 1, 22, 0, 0, TimeSpan.Zero);
    private readonly List<DrivenTimer> timers = [];
    // Everything that counts from 0 lies a day back.
    private long now = TimeSpan.TicksPerDay;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => Volatile.Read(ref now);

    public override DateTimeOffset GetUtcNow() => begin.AddTicks(GetTimestamp());

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new DrivenTimer(this, () => callback(state));
        timer.Change(dueTime, period);
        return timer;
    }

    public void advance(TimeSpan time)
    {
        long end = now + time.Ticks;
        // Looks again after each callback, so a timer that a callback sets still runs in this call
        // if it falls due by the end. With the end 50 ms away, a 20 ms timer that sets itself
        // again runs at 20 and at 40.
        while (takeNext(end) is { } timer)
        {
            Volatile.Write(ref now, timer.due);
            timer.run();
        }
        Volatile.Write(ref now, end);
    }

    private DrivenTimer? takeNext(long end)
    {
        lock (timers)
        {
            var first = timers.MinBy(timer => timer.due);
            if (first == null || first.due > end) return null;
            timers.Remove(first);
            return first;
        }
    }

    private sealed class DrivenTimer(DrivenTime time, Action action) : ITimer
    {
        public long due { get; private set; }
        public Action run => action;

        /// <summary>Runs once; nobody here needs a timer that repeats itself.</summary>
        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            if (period != Timeout.InfiniteTimeSpan) throw new NotSupportedException("a timer runs once");
            lock (time.timers)
            {
                // Taken out first, so a timer that is set again while it waits stands in the list
                // only once.
                time.timers.Remove(this);
                if (dueTime == Timeout.InfiniteTimeSpan) return true;
                due = time.now + dueTime.Ticks;
                time.timers.Add(this);
            }
            return true;
        }

        public void Dispose()
        {
            lock (time.timers)
                time.timers.Remove(this);
        }

        public ValueTask DisposeAsync()
        {
            Dispose();
            return default;
        }
    }
}
