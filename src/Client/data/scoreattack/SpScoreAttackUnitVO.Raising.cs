/*
 * Lifts a unit's values to the minimums of a RaisingStatusMasterVO, while values already higher
 * stay. RaiseStatus takes level and grade by Math.Max, but leaves the enhancement and the skills
 * to helpers, since those are codes that must be swapped for the row of the wanted level. The
 * constructor calls it last, because it compares with what the unit already holds.
 */
namespace Orvane.VO;

/// <remarks>The floor under level, enhancement, grade and skills: nobody is at a disadvantage for having played less.</remarks>
public partial class SpScoreAttackUnitVO
{
    public void RaiseStatus(RaisingStatusMasterVO raisingStatusMaster)
    {
        job_level = Math.Max(job_level, raisingStatusMaster.level);
        RaiseEnhancement(raisingStatusMaster.enhancement_level);
        grade = Math.Max(grade, raisingStatusMaster.grade);
        foreach (var skill in active_abilities)
            RaiseSkill(skill, raisingStatusMaster.ability_level);
    }

    private void RaiseEnhancement(int level)
    {
        if (EnhancementMasterVO.GetEnhanceLevel(enhancement_code) >= level)
            return;
        // The row must match the level exactly; without one the unit keeps its code and its slots.
        var enhancement = MasterVO.Instance.enhancement_masters.Find(row => row.unit_code == unit_code && row.level == level);
        if (enhancement is null)
            return;
        enhancement_code = enhancement.code;
        // The slots follow the new level, while original_max_weapon_count keeps the number from
        // before.
        max_weapon_count = MasterVO.Instance.EnhancementGradeMasterDic[level].max_weapon_count;
    }

    private static void RaiseSkill(ActiveAbilityVO skill, int level)
    {
        if (skill.master is not { } current || current.level >= level)
            return;
        var raised = MasterVO.Instance.active_ability_masters.Find(row => row.group_code == current.group_code && row.level == level);
        if (raised is not null)
            skill.UpdateCode(raised.code);
    }
}
