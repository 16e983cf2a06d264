namespace Engine;

/// <summary>Calls for later. They belong to no object: hiding or destroying whoever asked for them does not stop them.</summary>
public sealed class Timers
{
    internal Timers(Clock clock) => this.clock = clock;

    /// <summary>Calls back in the next frame, first come, first served.</summary>
    public IDisposable NextFrame(Action action) => AfterFrames(1, action);

    public IDisposable AfterFrames(int frames, Action action) => Add(new Call(action) { Frame = clock.FrameCount + Math.Max(1, frames) });

    /// <summary>Calls back after some seconds of game time, or of real time.</summary>
    public IDisposable Delay(double seconds, Action action, bool realTime = false) =>
        Add(new Call(action) { Time = (realTime ? clock.Real : clock.Game) + seconds, RealTime = realTime });

    internal void Run()
    {
        // Calls that are added meanwhile stand behind this count: they wait for the next frame.
        int count = calls.Count;
        for (int i = 0; i < count; i++)
        {
            var call = calls[i];
            if (!call.IsDone && call.IsDue(clock))
            {
                call.IsDone = true;
                Stage.Guard(call.Action, static action => action());
            }
        }
        calls.RemoveAll(static call => call.IsDone);
    }

    private readonly Clock clock;
    private readonly List<Call> calls = [];

    private Call Add(Call call)
    {
        calls.Add(call);
        return call;
    }

    private sealed class Call(Action action) : IDisposable
    {
        public Action Action { get; } = action;

        public long? Frame { get; init; }

        public double Time { get; init; }

        public bool RealTime { get; init; }

        public bool IsDone { get; set; }

        public bool IsDue(Clock clock) => Frame is { } frame ? clock.FrameCount >= frame : (RealTime ? clock.Real : clock.Game) >= Time;

        public void Dispose() => IsDone = true;
    }
}
