using Orvane.VO;

namespace Orvane.Battle.UI;

/// <summary>Special skills of several players, one on the other: their fighters' photographs on a string, and what the chain is worth.</summary>
public sealed class CrossBurstCutIn : BaseCutIn
{
    public override float animationDuration => _string.Length + base.animationDuration;

    /// <param name="stage">1 for the second in the chain.</param>
    public void Join(UnitVO unit, ActiveAbilityMasterVO skill, int stage)
    {
        Node.Active = true;
        _namePlate.Active = _xBurstFCDamage.Node.Active = false;
        string worth = $"×{(stage < 2 ? skill.chain_bonus1 : skill.chain_bonus2) / 100f + 1}";
        string before = stage < 2 ? "×1.0" : _damages[^1].Text;
        var members = earlier.Take(stage < 2 ? 1 : _cards.Length - 1).Append(unit).ToList();
        for (int i = 0; i < _cards.Length; i++)
            _cards[i].Show(i < members.Count ? Stage.Assets.Picture(PictureOf(members[i])) : null);
        (_damages[0].Text, _damages[^1].Text, _xBurstFCDamage.Text) = (before, worth, worth);
        next = () =>
        {
            Play(unit, skill);
            _xBurstFCDamage.Node.Active = true;
        };
        _string.Play(members.Count < _cards.Length ? "2Cutin" : "3Cutin");
    }

    /// <summary>Each player counts once, with the last fighter.</summary>
    public void Remember(UnitVO unit, bool isNewChain)
    {
        if (isNewChain)
            earlier.Clear();
        int known = earlier.FindIndex(other => other.player_id == unit.player_id);
        if (known < 0)
            earlier.Add(unit);
        else
            earlier[known] = unit;
    }

    public override void Stop()
    {
        next = null;
        base.Stop();
    }

    [Bound]
    private Animator _string = null!;

    [Bound]
    private ChainCard[] _cards = null!;

    /// <summary>What the chain was worth, and what it is worth now.</summary>
    [Bound]
    private Label[] _damages = null!;

    /// <summary>The latter once more, beside the fighter on his band.</summary>
    [Bound]
    private Label _xBurstFCDamage = null!;

    private readonly List<UnitVO> earlier = [];
    private Action? next;

    /// <summary>Called by the string's animation when all photographs hang.</summary>
    private void FcPlayer() => next?.Invoke();
}
