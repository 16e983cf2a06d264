using Orvane.VO;

namespace Orvane.Battle.UI;

/// <summary>The usual one: the fighter is seen at once.</summary>
public sealed class BattleCatIn : BaseCutIn
{
    public override void Play(UnitVO unit, ActiveAbilityMasterVO skill)
    {
        base.Play(unit, skill);
        FcPlayer(unit);
    }
}
