using System.Numerics;

namespace Orvane.Battle.UI;

/// <summary>What a blow took or a spell gave.</summary>
public sealed class PopNum : FlyingSign
{
    public override float Height =>
        _word.Text.Length > 0 && !IsWordAbove ? wordTop * size + largestHalf : Math.Max(row, _amount.Size * packed) * size;

    /// <summary>With its word, also while another number shows that: it comes back when the other goes.</summary>
    public override float Top => (_word.Text.Length > 0 ? wordTop : letters) * size + Node.Size.Y / 2 * (size - 1);

    /// <summary>The word begins left of the digits.</summary>
    public override float Width => Math.Max(base.Width, (_word.Text.Length > 0 && !IsWordAbove ? Node.Size.X : _amount.TextWidth) * size);

    /// <summary>What stands above it, as 弱点！ does.</summary>
    public string Word => _word.Text;

    /// <summary>The number above it says the same: once is enough.</summary>
    public bool IsWordAbove
    {
        get => !_word.Enabled;
        set
        {
            _word.Enabled = !value;
            if (_weaponLabel != null)
                _weaponLabel!.Enabled = !value && _weaponLabel.Picture is not null;
        }
    }

    /// <param name="amount">What is shown, without a sign.</param>
    /// <param name="at">Where it appears, as seen from the parent's pivot.</param>
    /// <param name="word">Stands above it, as 弱点！ does.</param>
    /// <param name="size">1 for a usual blow.</param>
    /// <param name="colour">In place of its own.</param>
    /// <param name="opacity">Before it fades.</param>
    /// <param name="weapon">The kind of weapon against which the target is weak; stands before the word.</param>
    public void Fly(
        double amount,
        Vector2 at,
        string word = "",
        float size = 1,
        Colour? colour = null,
        float opacity = 1,
        Picture? weapon = null
    )
    {
        (this.size, this.opacity) = (size, opacity);
        _amount.Colour = colour ?? own;
        _amount.Value = amount;
        _word.Text = word;
        if (_weaponLabel != null)
            _weaponLabel!.Picture = weapon;
        IsWordAbove = false;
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
        Node.Opacity *= opacity;
        float scale = size * (largest + (1 - largest) * pop);
        Node.Scale = new(scale);
        // It grows upwards: below it is whoever was hit.
        Node.Position += new Vector2(0, Node.Size.Y / 2 * (scale - 1));
    }

    [Bound]
    private NumberLabel _amount = null!;

    [Bound]
    private Label _word = null!;

    /// <summary>Only blows against enemies meet such a weakness.</summary>
    [Bound(Optional = true)]
    private Image? _weaponLabel;

    private const float largest = 1.3f;
    private const float wordTop = 49;

    /// <summary>How far down whatever comes above the word may reach.</summary>
    private const float largestHalf = 23;

    /// <summary>Of the letters' size, for digits reach neither up nor down as far as letters.</summary>
    private const float packed = 0.9f;

    private float size = 1;
    private float opacity = 1;
    private Colour own;
}
