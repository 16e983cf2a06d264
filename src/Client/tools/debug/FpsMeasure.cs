namespace Orvane.LocalDebug;

/// <summary>The frames of the last second, and the memory that the game holds.</summary>
public sealed class FpsMeasure : Component
{
    protected override void OnStarted() => _nextTime = Stage.Clock.Game + 1;

    protected override void OnUpdate()
    {
        _frameCount++;
        if (Stage.Clock.Game < _nextTime)
            return;
        // A second of game time is shorter while the game runs faster.
        float fps = Stage.Clock.Scale * _frameCount;
        _text.Text = $"FPS： {fps}\nメモリ：{Environment.WorkingSet >> 20} MB";
        _frameCount = 0;
        _nextTime++;
    }

    [Bound]
    private Label _text = null!;

    private int _frameCount;
    private double _nextTime;
}
