namespace Vorlan;

/// <summary>Runs jobs that wait between their steps. Each step is part of a game tick, so no job needs a thread.</summary>
public static class GameClock
{
    private static readonly List<Job> jobs = new();

    /// <summary>Starts a job with the next tick. It yields the milliseconds until its next step.</summary>
    /// <param name="forCharacter">The job waits while the character is out of the game, and ends when another one enters it.</param>
    public static Job start(string name, IEnumerator<int> steps, bool forCharacter = false)
    {
        var job = new Job(name, steps, forCharacter);
        jobs.Add(job);
        return job;
    }

    public static void update()
    {
        AddOnJobs.checkWorker();
        if (jobs.Count == 0) return;
        long now = SystemUtils.currentTimeMillis();
        // A step may start further jobs: they stand behind the index and wait for the next tick.
        for (int i = jobs.Count - 1; i >= 0; i--)
        {
            jobs[i].update(now);
            if (!jobs[i].isRunning) jobs.RemoveAt(i);
        }
    }

    /// <summary>Ends what runs for a character.</summary>
    public static void endJobs()
    {
        foreach (Job job in jobs)
        {
            if (job.forCharacter) job.stop();
        }
    }

    public sealed class Job(string name, IEnumerator<int> steps, bool forCharacter)
    {
        private long dueTime;

        public bool forCharacter { get; } = forCharacter;
        public bool isRunning { get; private set; } = true;

        public void stop() => isRunning = false;

        internal void update(long now)
        {
            if (!isRunning || now < dueTime || (forCharacter && !AddOnJobs.isWorkerHere)) return;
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
