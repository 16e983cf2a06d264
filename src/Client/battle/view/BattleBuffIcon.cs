namespace Orvane.Battle;

/// <summary>The sign of one status.</summary>
public sealed class BattleBuffIcon : Component
{
    /// <summary>One without a picture leaves the place empty.</summary>
    public void Show(StatusSign sign)
    {
        _sign.Enabled = sign.Picture is not null;
        _sign.Picture = sign.Picture;
        _count.Node.Active = sign.Count > 0;
        _count.Value = sign.Count;
    }

    [Bound]
    private Image _sign = null!;

    [Bound]
    private NumberLabel _count = null!;
}

/// <param name="Count">How often a status is there that counts; 0 for one that does not.</param>
public readonly record struct StatusSign(Picture? Picture, int Count = 0);
