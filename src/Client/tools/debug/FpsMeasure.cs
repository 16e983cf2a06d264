namespace Orvane.LocalDebug;

/// <summary>The frames of the last second, and the memory that the game holds.</summary>
public sealed class FpsMeasure : Component
{
    protected override void OnStarted() => nextTime = Stage.Clock.Game + 1;

    protected override void OnUpdate()
    {
        frameCount++;
        if (Stage.Clock.Game < nextTime)
            return;
        // A second of game time is shorter while the game runs faster.
        float fps = Stage.Clock.Scale * frameCount;
        _text.Text = $"FPS： {fps}\nメモリ：{Environment.WorkingSet >> 20} MB";
        frameCount = 0;
        nextTime++;
    }

    [Bound]
    private Label _text = null!;

    private int frameCount;
    private double nextTime;
}
