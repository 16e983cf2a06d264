using Orvane.VO;

namespace Orvane.Battle.UI;

/// <summary>Special skills of several players, one on the other: their fighters' photographs on a string, and what the chain is worth.</summary>
public sealed class CrossBurstCutIn : BaseCutIn
{
    public override float animationDuration => _string.Length + base.animationDuration;

    /// <summary>1 for the second in the chain.</summary>
    public int XBurstStage { get; set; }

    /// <summary>Those before, one for each player.</summary>
    public List<UnitVO> PastUnitVOs { get; } = [];

    public override void Play(UnitVO unit, ActiveAbilityMasterVO skill)
    {
        base.Play(unit, skill);
        _namePlate.Active = _xBurstFCDamage.Node.Active = false;
        SetDamage(skill);
        var members = PastUnitVOs.Take(XBurstStage < 2 ? 1 : _cards.Length - 1).Append(unit).ToList();
        for (int i = 0; i < _cards.Length; i++)
            SetCutInCard(_cards[i], members.ElementAtOrDefault(i));
        _stringState.PlayCutIn = () =>
        {
            FcPlayer(unit);
            _xBurstFCDamage.Node.Active = true;
        };
        _string.Play(members.Count < _cards.Length ? "2Cutin" : "3Cutin");
    }

    /// <summary>Each player counts once, with the last fighter.</summary>
    public void Remember(UnitVO unit, bool isNewChain)
    {
        if (isNewChain)
            PastUnitVOs.Clear();
        int known = PastUnitVOs.FindIndex(other => other.player_id == unit.player_id);
        if (known < 0)
            PastUnitVOs.Add(unit);
        else
            PastUnitVOs[known] = unit;
    }

    public override void Stop()
    {
        _stringState.PlayCutIn = null;
        base.Stop();
    }

    [Bound]
    private Animator _string = null!;

    [Bound]
    private CrossBurstStateAinme _stringState = null!;

    [Bound]
    private ChainCard[] _cards = null!;

    /// <summary>What the chain was worth, and what it is worth now.</summary>
    [Bound]
    private Label[] _damages = null!;

    /// <summary>The latter once more, beside the fighter on his band.</summary>
    [Bound]
    private Label _xBurstFCDamage = null!;

    /// <summary>What the chain is worth with this skill, and was without it.</summary>
    private void SetDamage(ActiveAbilityMasterVO skill)
    {
        string worth = $"×{(XBurstStage < 2 ? skill.chain_bonus1 : skill.chain_bonus2) / 100f + 1}";
        string before = XBurstStage < 2 ? "×1.0" : _damages[^1].Text;
        (_damages[0].Text, _damages[^1].Text, _xBurstFCDamage.Text) = (before, worth, worth);
    }

    private void SetCutInCard(ChainCard card, UnitVO? unit) => card.Show(unit is null ? null : Stage.Assets.Picture(PictureOf(unit)));
}
