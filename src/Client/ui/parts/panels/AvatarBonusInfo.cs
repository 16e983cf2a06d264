using System.Globalization;
using Orvane.VO;

namespace Scenes.Shared;

/// <summary>How much more a party brings home, thanks to what its fighters wear. Nothing opens it.</summary>
public sealed class AvatarBonusInfo : Component
{
    public void SetData(List<PartyVO> parties) =>
        SetData(parties.Sum(party => party.party_units.Sum(unit => unit.unitVO?.drop_bonus_level ?? 0)));

    /// <summary>Of those who are in the room now.</summary>
    public void SetData(MatchingVO matching) =>
        SetData(matching.reactiveRaidPlayerVOs.Sum(member => member.partyUnitVOs.Sum(unit => unit?.drop_bonus_level ?? 0)));

    public void SetData(List<BattlePartyVO> parties) => SetData(parties.Sum(party => party.unitVOs.Sum(unit => unit.drop_bonus_level)));

    public void SetData(int sumLevel)
    {
        _sumLevelValue.Write(sumLevel);
        double ratio = MasterVO.Instance.DropBonusLevelMasterDic.GetValueOrDefault(sumLevel)?.ratio_for_double ?? defaultRatio;
        _bonusValue.Text = "×" + ratio.ToString("F1", CultureInfo.InvariantCulture);
    }

    private const double defaultRatio = 0;

    [Bound]
    private Label _sumLevelValue = null!;

    [Bound]
    private Label _bonusValue = null!;
}
