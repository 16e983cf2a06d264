namespace BattleServer;

/// <summary>The delayed events of a battle, counted in battle time, the soonest first; events of one moment keep the order they were added in.</summary>
public sealed class BattleTimer
{
    readonly List<Schedule> schedules = [];
    readonly List<Schedule> due = [];
    long sequence;

    public Schedule add(int seconds_to_fire, bool periodic, System.Action? callback)
    {
        var schedule = new Schedule(this, seconds_to_fire, periodic, callback, sequence++);
        schedules.Add(schedule);
        sort();
        return schedule;
    }

    public void delete(Schedule schedule)
    {
        schedule.is_canceled = true;
        schedules.Remove(schedule);
    }

    /// <summary>Lets the milliseconds pass, then runs what is due.</summary>
    public void update(int delta_time)
    {
        foreach (var schedule in schedules)
            schedule.delta_time += delta_time;
        fire();
    }

    /// <summary>
    /// Fires each due schedule once, unless an earlier one of the same pass has cancelled it: a status that is renewed in the moment of its
    /// end goes on. The last tick of a poison falls together with its end and comes first, since it was added first. What a callback adds
    /// waits for the next pass.
    /// </summary>
    void fire()
    {
        if (schedules.Count == 0 || !schedules[0].can_fire)
            return;
        due.Clear();
        foreach (var schedule in schedules)
        {
            if (!schedule.can_fire)
                break;
            due.Add(schedule);
        }
        foreach (var schedule in due)
        {
            if (schedule.is_canceled)
                continue;
            schedule.fire();
            if (!schedule.periodic)
                schedules.Remove(schedule);
        }
        sort();
    }

    // Nearly sorted at each call, so that insertion is the fastest way; it is stable and allocates nothing.
    void sort()
    {
        for (var i = 1; i < schedules.Count; i++)
        {
            var schedule = schedules[i];
            var place = i;
            for (; place > 0 && schedule.comes_before(schedules[place - 1]); place--)
                schedules[place] = schedules[place - 1];
            schedules[place] = schedule;
        }
    }

    public sealed class Schedule
    {
        readonly BattleTimer timer;
        readonly System.Action? callback;
        readonly int period;
        readonly long sequence;

        /// <summary>Milliseconds since the schedule was added or last fired.</summary>
        public int delta_time;

        public readonly bool periodic;
        internal bool is_canceled;

        internal Schedule(BattleTimer timer, int seconds_to_fire, bool periodic, System.Action? callback, long sequence)
        {
            this.timer = timer;
            this.callback = callback;
            this.periodic = periodic;
            this.sequence = sequence;
            period = seconds_to_fire * 1000;
        }

        public int left_milliseconds => period - delta_time;

        public bool can_fire => left_milliseconds < 1;

        /// <summary>Runs the callback now and starts the period anew; what ran over stays on the clock.</summary>
        public void fire()
        {
            delta_time = Math.Max(delta_time - period, 0);
            callback?.Invoke();
        }

        public void cancel() => timer.delete(this);

        internal bool comes_before(Schedule other) =>
            left_milliseconds != other.left_milliseconds ? left_milliseconds < other.left_milliseconds : sequence < other.sequence;
    }
}
