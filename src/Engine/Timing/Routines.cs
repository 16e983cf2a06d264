namespace Engine;

/// <summary>All routines of a stage, resumed in the order in which they were started.</summary>
internal sealed class Routines(Stage stage)
{
    public Routine Start(Component owner, IEnumerator<Wait> steps)
    {
        var routine = new Routine(owner, steps);
        if (owner == null || !owner.Node.ActiveInTree)
        {
            Log.Warning($"{owner}: a hidden object can't start a routine.");
            routine.Stop();
            return routine;
        }
        beginning.Add(routine);
        routine.RunSegment(stage.Clock);
        beginning.Remove(routine);
        if (!routine.IsDone)
            routines.Add(routine);
        return routine;
    }

    public void StopAllOf(Component owner)
    {
        StopAllOf(owner, routines);
        StopAllOf(owner, beginning);
    }

    public void Run() => Resume(endOfFrame: false);

    public void RunEndOfFrame() => Resume(endOfFrame: true);

    private readonly List<Routine> routines = [];

    /// <summary>Whoever waits for a routine goes on as soon as it has ended, without losing a frame.</summary>
    private void Run(Routine routine)
    {
        routine.RunSegment(stage.Clock);
        for (int i = 0; routine.IsDone && i < routines.Count; i++)
            if (routines[i].WaitsFor(routine) && routines[i].IsReady(stage.Clock))
                Run(routines[i]);
    }

    /// <summary>Those in their first segment. They join the others after it, behind the ones that it has started.</summary>
    private readonly List<Routine> beginning = [];

    private static void StopAllOf(Component owner, List<Routine> routines)
    {
        for (int i = 0; i < routines.Count; i++)
            if (ReferenceEquals(routines[i].Owner, owner) && !routines[i].IsDone)
                routines[i].Stop();
    }

    private void Resume(bool endOfFrame)
    {
        int count = routines.Count;
        for (int i = 0; i < count; i++)
        {
            var routine = routines[i];
            if (!routine.IsDone && routine.WaitsForEndOfFrame == endOfFrame && routine.IsReady(stage.Clock))
                Run(routine);
        }
        routines.RemoveAll(static routine => routine.IsDone);
    }
}
