namespace Orvane.SceneController;

/// <summary>Tells how rare a thing or a person is: by the metal of the frame, and by the diamonds on its lower edge.</summary>
public sealed class RarityFrame : Component
{
    /// <summary>From 1, paper, to 5, illuminated; 0 for an empty place.</summary>
    [Bound]
    public int Rarity
    {
        get => rarity;
        set
        {
            rarity = value;
            if (isCreated)
                Show();
        }
    }

    /// <summary>The frame's metal where there is no rarity, from 1 to 5: it has no diamonds.</summary>
    public int Metal
    {
        get => metal;
        set
        {
            metal = value;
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
    private Image _frame = null!;

    [Bound(Optional = true)]
    private Image? _diamonds;

    [Bound]
    private Picture[] _frames = null!;

    [Bound(Optional = true)]
    private Picture[] _diamondRows = [];

    /// <summary>Brass over the picture's corners.</summary>
    [Bound(Optional = true)]
    private Image? _corners;

    [Bound(Optional = true)]
    private Picture? _plainCorners;

    [Bound(Optional = true)]
    private Picture? _richCorners;

    /// <summary>What only the rarest have: rays behind the frame, a crown on top.</summary>
    [Bound(Optional = true)]
    private Node? _rays;

    [Bound(Optional = true)]
    private Node? _crown;

    private int rarity = 1;
    private int metal = 1;
    private bool isCreated;

    private void Show()
    {
        // Nothing is rarer than the last frame tells: such a number means nothing.
        int rarity = this.rarity > _frames.Length ? 0 : this.rarity;
        int step = Math.Clamp(rarity > 0 ? rarity : metal, 1, _frames.Length);
        _frame.Picture = _frames[step - 1];
        // Their objects belong to the template: what a screen hides there stays hidden.
        if (_diamonds != null)
        {
            _diamonds.Picture = _diamondRows[step - 1];
            _diamonds.Enabled = rarity > 0;
        }
        if (_corners != null)
        {
            _corners.Enabled = rarity > 1;
            _corners.Picture = step > 3 ? _richCorners : _plainCorners;
        }
        if (_rays != null)
            _rays.Active = rarity == 5;
        if (_crown != null)
            _crown.Active = rarity == 5;
    }
}
