using System.Numerics;

namespace Orvane.UI;

/// <summary>Lets what its object shows grow and change its colour once, or again and again.</summary>
public abstract class UIWave : Component
{
    [Bound]
    public Vector2 FromScale;

    [Bound]
    public Vector2 ToScale = Vector2.One;

    [Bound]
    public float CycleTime = 1;

    [Bound]
    public bool IsLoop;

    /// <summary>Begins again.</summary>
    public void Initialize()
    {
        elapsedTime = 0;
        Show();
    }

    protected override void OnStarted() => Initialize();

    protected override void OnUpdate()
    {
        elapsedTime += Stage.Clock.Step;
        Show();
        if (IsLoop && elapsedTime >= CycleTime)
            elapsedTime %= CycleTime;
    }

    /// <param name="share">How far the colours have come, from 0 to 1.</param>
    protected abstract void Paint(float share);

    private float elapsedTime;

    private void Show()
    {
        float share = Math.Clamp(elapsedTime / CycleTime, 0, 1);
        Node.Scale = Vector2.Lerp(FromScale, ToScale, share);
        Paint(share);
    }
}
