namespace Orvane.VO;

/// <summary>How skills rise when a fighter meets his other self: each level is a row of its own, and none rises beyond the last.</summary>
internal static class SkillLevels
{
    /// <summary>The skill that the fighter was born with in that place, at the level that it has now; null when he lacks it.</summary>
    public static ActiveAbilityVO? BornWith(UnitVO unit, int place) =>
        MasterVO.Instance.ActiveAbilityMasterDic.TryGetValue(unit.unitMaster.initial_active_ability_codes[place], out var first)
            ? unit.active_abilities.Find(skill => skill.master?.group_code == first.group_code)
            : null;

    public static ActiveAbilityMasterVO? RowOf(ActiveAbilityVO skill, int level) =>
        MasterVO.Instance.active_ability_masters.Find(row => row.group_code == skill.master!.group_code && row.level == level);

    /// <summary>Raises all that he was born with.</summary>
    public static void Raise(UnitVO unit, int levels)
    {
        for (int i = 0; i < unit.unitMaster.initial_active_ability_codes.Count; i++)
            if (BornWith(unit, i) is { } skill)
                Raise(skill, levels);
        unit.ResetSettedActiveAbilityVOs();
    }

    public static void Raise(ActiveAbilityVO skill, int levels)
    {
        if (RowOf(skill, Math.Min(skill.level + levels, skill.MaxLevel)) is not { } row)
            return;
        skill.exp = skill.GetExpAt(row.level);
        skill.UpdateCode(row.code);
    }
}
