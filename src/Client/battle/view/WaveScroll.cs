namespace Orvane.Battle.UI;

/// <summary>A scroll that unrolls from the middle, says which wave begins, and rolls up again.</summary>
public sealed class WaveScroll : Component
{
    public void Unroll(int wave, int waves)
    {
        Node.Active = true;
        _waves.Show(wave, waves);
        Node.Extent = Node.Extent with { X = 0 };
        Tween.Size(Node, Node.Extent with { X = width }, openSeconds).Ease(Easing.CubicOut).Start();
    }

    public void RollUp() =>
        Tween.Size(Node, Node.Extent with { X = 0 }, closeSeconds).Ease(Easing.CubicIn).Then(() => Node.Active = false).Start();

    /// <summary>Until it has unrolled and been read.</summary>
    public float OpenSeconds => openSeconds + staySeconds;

    public float CloseSeconds => closeSeconds;

    protected override void OnCreated() => width = Node.Extent.X;

    [Bound]
    private WaveSign _waves = null!;

    private const float openSeconds = 0.35f;
    private const float staySeconds = 0.7f;
    private const float closeSeconds = 0.2f;

    private float width;
}
