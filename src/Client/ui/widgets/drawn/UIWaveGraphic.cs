using System.Numerics;

namespace Orvane.UI;

/// <summary>Lets a picture or a text grow and change its colour once, or again and again.</summary>
public class UIWaveGraphic : Component
{
    [Bound]
    public Vector2 FromScale;

    [Bound]
    public Vector2 ToScale = Vector2.One;

    [Bound]
    public Colour FromColor = Colour.White;

    [Bound]
    public Colour ToColor = new(0, 0, 0, 0);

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

    protected virtual void Paint(float share)
    {
        var graphic = Get<Graphic>();
        if (graphic != null)
            graphic.Colour = Colour.Mix(FromColor, ToColor, share);
    }

    private float elapsedTime;

    private void Show()
    {
        float share = Math.Clamp(elapsedTime / CycleTime, 0, 1);
        Node.Scale = Vector2.Lerp(FromScale, ToScale, share);
        Paint(share);
    }
}
