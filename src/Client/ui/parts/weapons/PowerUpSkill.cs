/*
 * Shows a skill through the base class, with a weapon's three bonuses for it.
 */
using Orvane.VO;

namespace Scenes.Shared;

/// <summary>A skill that a weapon makes stronger, and by how much.</summary>
public sealed class PowerUpSkill : SkillInfo
{
    public void Set(ActiveAbilityMasterVO skill, WeaponAttributeMasterVO bonus)
    {
        Set(skill);
        // A tenth of the stored ratio is shown, and the cast drops the fraction: 155 gives 15.5
        // and shows 15.
        _mpPower.CreateNum((long)(bonus.mp_bonus_ratio * 0.1f));
        _tpPower.CreateNum((long)(bonus.special_point_bonus_ratio * 0.1f), ImageNum.ALIGNMENT.CENTER);
        _ctPower.CreateNum((long)(bonus.recast_bonus_ratio * 0.1f));
    }

    [Bound]
    private ImageNum _mpPower = null!,
        _tpPower = null!,
        _ctPower = null!;
}
