using System.Numerics;

namespace Orvane.Battle.UI;

/// <summary>What a blow took or a spell gave.</summary>
public sealed class FlyingNumber : FlyingSign
{
    public override float Height => (_word.Text.Length > 0 ? row + wordHeight : row) * size;

    /// <param name="amount">What is shown, without a sign.</param>
    /// <param name="at">Where it appears, as seen from the parent's pivot.</param>
    /// <param name="word">Stands above it, as 弱点！ does.</param>
    /// <param name="size">1 for a usual blow.</param>
    /// <param name="colour">In place of its own.</param>
    public void Fly(double amount, Vector2 at, string word = "", float size = 1, Colour? colour = null)
    {
        this.size = size;
        _amount.Colour = colour ?? own;
        _amount.Value = amount;
        _word.Text = word;
        Fly(at);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        own = _amount.Colour;
    }

    protected override void Pose(float pop, float up)
    {
        base.Pose(pop, up);
        float scale = size * (largest + (1 - largest) * pop);
        Node.Scale = new(scale);
        // It grows upwards: below it is whoever was hit.
        Node.Position += new Vector2(0, Node.Size.Y / 2 * (scale - 1));
    }

    [Bound(Below = true)]
    private NumberLabel _amount = null!;

    [Bound(Below = true)]
    private Label _word = null!;

    private const float largest = 1.3f;
    private const float wordHeight = 22;

    private float size = 1;
    private Colour own;
}
