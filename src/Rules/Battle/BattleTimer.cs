namespace BattleServer;

/// <summary>The delayed events of a battle, counted in battle time, the soonest first; events of one moment keep the order they were added in.</summary>
public sealed class BattleTimer
{
    readonly List<Schedule> schedules = [];
    readonly List<Schedule> due = [];
    long time;
    long sequence;

    public Schedule add(int seconds_to_fire, bool periodic, System.Action? callback)
    {
        var schedule = new Schedule(this, seconds_to_fire, periodic, callback, sequence++);
        var place = schedules.Count;
        while (place > 0 && schedule.comes_before(schedules[place - 1]))
            place--;
        schedules.Insert(place, schedule);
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
        time += delta_time;
        if (schedules.Count > 0 && schedules[0].can_fire)
            fire();
    }

    /// <summary>
    /// Fires each due schedule once, unless an earlier one of the same pass has cancelled it: a status that is renewed in the moment of its
    /// end goes on. The last tick of a poison falls together with its end and comes first, since it was added first. What a callback adds
    /// waits for the next pass.
    /// </summary>
    void fire()
    {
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
            if (!schedule.is_periodic)
                schedules.Remove(schedule);
        }
    }

    /// <summary>Moves a schedule that comes later than before to its new place.</summary>
    void put_off(Schedule schedule)
    {
        var place = schedules.IndexOf(schedule);
        if (place < 0)
            return;
        for (; place + 1 < schedules.Count && schedules[place + 1].comes_before(schedule); place++)
            schedules[place] = schedules[place + 1];
        schedules[place] = schedule;
    }

    public sealed class Schedule
    {
        readonly BattleTimer timer;
        readonly System.Action? callback;
        readonly int period;
        readonly long sequence;
        long started;

        readonly bool periodic;
        internal bool is_canceled;

        internal Schedule(BattleTimer timer, int seconds_to_fire, bool periodic, System.Action? callback, long sequence)
        {
            this.timer = timer;
            this.callback = callback;
            this.periodic = periodic;
            this.sequence = sequence;
            period = seconds_to_fire * 1000;
            started = timer.time;
        }

        /// <summary>It stays after it has fired.</summary>
        public bool is_periodic => periodic;

        /// <summary>Milliseconds since the schedule was added or last fired.</summary>
        public int delta_time => (int)(timer.time - started);

        /// <summary>Until it is due; below 0 when it is late.</summary>
        public int left_milliseconds => (int)(due_time - timer.time);

        public bool can_fire => left_milliseconds < 1;

        /// <summary>Runs the callback now and starts the period anew; what ran over stays on the clock.</summary>
        public void fire()
        {
            started = Math.Min(due_time, timer.time);
            timer.put_off(this);
            callback?.Invoke();
        }

        public void cancel() => timer.delete(this);

        internal bool comes_before(Schedule other) => due_time != other.due_time ? due_time < other.due_time : sequence < other.sequence;

        long due_time => started + period;
    }
}
