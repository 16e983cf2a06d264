namespace Orvane.Battle;

/// <summary>The sign of one status.</summary>
public sealed class BattleBuffIcon : Component
{
    public void Initialize(StatusSign sign)
    {
        UpdateBuffTexture(sign.Picture);
        UpdateStackNum(sign.Count);
    }

    /// <param name="picture">None leaves the place empty.</param>
    public void UpdateBuffTexture(Picture? picture)
    {
        _sign.Enabled = picture is not null;
        _sign.Picture = picture;
    }

    /// <param name="count">0 for a status that does not count.</param>
    public void UpdateStackNum(int count)
    {
        _count.Node.Active = count > 0;
        _count.Value = count;
    }

    /// <summary>How strong a status is, its sign does not tell.</summary>
    public void UpdateBuffValue(int value) { }

    [Bound]
    private Image _sign = null!;

    [Bound]
    private NumberLabel _count = null!;
}

/// <param name="Count">How often a status is there that counts; 0 for one that does not.</param>
public readonly record struct StatusSign(Picture? Picture, int Count = 0);
