namespace Orvane.Battle.UI;

/// <summary>The fuse burns down to the brass; then the fighter may act.</summary>
public sealed class TurnFuse : Component
{
    /// <summary>How much has burnt, from 0 to 1.</summary>
    [Bound]
    public float Burnt
    {
        get => burnt;
        set
        {
            burnt = Math.Clamp(value, 0, 1);
            if (isCreated)
                Show();
        }
    }

    protected override void OnCreated()
    {
        isCreated = true;
        Show();
    }

    [Bound]
    private Image _glowing = null!;

    [Bound]
    private Image _spark = null!;

    [Bound]
    private Image _star = null!;

    private float burnt;
    private bool isCreated;

    private void Show()
    {
        _glowing.Fill = burnt;
        _spark.Node.Position = new((burnt - 0.5f) * Node.Extent.X, 0);
        _spark.Enabled = burnt < 1;
        _star.Enabled = burnt >= 1;
    }
}
