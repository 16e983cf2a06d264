using R3;

namespace Engine;

/// <summary>Streams that go by frames (<c>Observable.EveryUpdate</c>, watched values) get them from the stage, on its thread.</summary>
internal sealed class StageFrames : FrameProvider
{
    /// <summary>Makes the stage's frames and its game time the ones that streams go by, unless they are told others.</summary>
    public static void Install()
    {
        if (ObservableSystem.DefaultFrameProvider is StageFrames)
            return;
        ObservableSystem.DefaultFrameProvider = new StageFrames();
        ObservableSystem.DefaultTimeProvider = new StageTime();
        ObservableSystem.RegisterUnhandledExceptionHandler(static failure => Stage.Report("In a stream", failure));
    }

    public override long GetFrameCount() => Stage.Current.Clock.FrameCount;

    public override void Register(IFrameRunnerWorkItem work) => Stage.Current.FrameWork.Add(work);
}

/// <summary>What streams want to do in each frame, in the order in which they began.</summary>
internal sealed class FrameWork(Clock clock)
{
    public void Add(IFrameRunnerWorkItem work) => items.Add(work);

    public void Run()
    {
        // What begins meanwhile stands behind this count: it waits for the next frame.
        int count = items.Count;
        for (int i = 0; i < count; i++)
            if (!GoesOn(items[i]!))
                items[i] = null;
        items.RemoveAll(static item => item is null);
    }

    private readonly List<IFrameRunnerWorkItem?> items = [];

    private bool GoesOn(IFrameRunnerWorkItem item)
    {
        try
        {
            return item.MoveNext(clock.FrameCount);
        }
        catch (Exception failure)
        {
            Stage.Report("In a stream", failure);
            return false;
        }
    }
}
