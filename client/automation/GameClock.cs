namespace Vorlan;

/// <summary>Runs jobs that wait between their steps. Each step is part of a game tick, so no job needs a thread.</summary>
public static class GameClock
{
    private static readonly List<Job> jobs = new();

    /// <summary>Starts a job with the next tick. It yields the milliseconds until its next step.</summary>
    /// <param name="worker">The job ends when this character has left the game.</param>
    public static Job start(string name, IEnumerator<int> steps, Char? worker = null)
    {
        var job = new Job(name, steps, worker);
        jobs.Add(job);
        return job;
    }

    public static void update()
    {
        if (jobs.Count == 0) return;
        long now = SystemUtils.currentTimeMillis();
        // A step may start further jobs: they stand behind the index and wait for the next tick.
        for (int i = jobs.Count - 1; i >= 0; i--)
        {
            jobs[i].update(now);
            if (!jobs[i].isRunning) jobs.RemoveAt(i);
        }
    }

    public sealed class Job(string name, IEnumerator<int> steps, Char? worker)
    {
        private long dueTime;

        public bool isRunning { get; private set; } = true;

        public void stop() => isRunning = false;

        internal void update(long now)
        {
            if (worker != null && worker != Char.myCharInstance) stop();
            if (!isRunning || now < dueTime) return;
            try
            {
                isRunning = steps.MoveNext() && isRunning;
                dueTime = now + steps.Current;
            }
            catch (Exception failure)
            {
                stop();
                DebugLog.failure("Add-on, " + name + ": ", failure);
            }
        }
    }
}
