namespace Orvane.Battle.UI;

/// <summary>A number that jumps out of a blow, rises and goes. It hides itself and can be used again.</summary>
public sealed class FlyingNumber : Component
{
    /// <param name="amount">What is shown, without a sign.</param>
    /// <param name="at">Where it appears, as seen from the parent's pivot.</param>
    /// <param name="word">Stands above it, as 弱点！ does.</param>
    /// <param name="size">1 for a usual blow.</param>
    public void Fly(double amount, System.Numerics.Vector2 at, string word = "", float size = 1)
    {
        this.size = size;
        _amount.Value = amount;
        _word.Text = word;
        start = at;
        time = 0;
        Pose();
    }

    protected override void OnUpdate()
    {
        time += Stage.Clock.Step;
        if (time >= popSeconds + riseSeconds)
            Node.Active = false;
        else
            Pose();
    }

    [Bound(Below = true)]
    private NumberLabel _amount = null!;

    [Bound(Below = true)]
    private Label _word = null!;

    private const float popSeconds = 0.09f;
    private const float riseSeconds = 0.6f;
    private const float rise = 28;
    private const float largest = 1.3f;

    /// <summary>It stays readable for most of its way.</summary>
    private const float fadeFrom = 0.65f;

    private System.Numerics.Vector2 start;
    private float time;
    private float size = 1;

    private void Pose()
    {
        float pop = Math.Min(1, time / popSeconds);
        float up = Math.Clamp((time - popSeconds) / riseSeconds, 0, 1);
        float scale = size * (largest + (1 - largest) * pop);
        Node.Scale = new(scale);
        // It grows upwards: below it is whoever was hit.
        Node.Position = start + new System.Numerics.Vector2(0, Node.Size.Y / 2 * (scale - 1) + rise * Easing.QuadOut.At(up));
        Node.Opacity = up < fadeFrom ? 1 : (1 - up) / (1 - fadeFrom);
    }
}
