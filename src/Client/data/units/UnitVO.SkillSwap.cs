namespace Orvane.VO;

/// <remarks>A battle may turn a skill into another one; leaving the battle undoes all of that.</remarks>
public partial class UnitVO
{
    // As things stood before the first swap of the battle.
    private SkillLists? beforeSwap;
    private SpecialLists? beforeSpecialSwap;

    /// <summary>What is set and another skill has turned into: it comes back when that one turns on.</summary>
    private readonly List<ActiveAbilityVO> covered = [];

    /// <summary>Where the old form no longer stands, nothing changes: two casts in one turn both name the same successor.</summary>
    /// <param name="passive_recast_ratio">By how many thousandths passive abilities shorten the new skill's first recast.</param>
    public void SwapActiveAbilityVO(string beforeAbilityCode, string afterAbilityCode, int passive_recast_ratio)
    {
        var after = new ActiveAbilityVO { active_ability_code = afterAbilityCode };
        after.UpdateLeftMSecToMax(passive_recast_ratio);
        var master = MasterOf(after);
        if (master.special)
            SwapSpecial(beforeAbilityCode, after, master, passive_recast_ratio);
        else if (settedActiveAbilityVOs.Exists(skill => skill.active_ability_code == beforeAbilityCode))
            SwapNormal(beforeAbilityCode, after);
    }

    /// <summary>The skill that turns into this one in time; nothing when none does.</summary>
    public ActiveAbilityVO? FindEarlierForm(string code) =>
        settedActiveAbilityVOs
            .Concat(specialAbilitieVOs)
            .FirstOrDefault(skill => ActiveAbilityMasterVO.collect_next_active_ability_codes([skill.active_ability_code]).Contains(code));

    public void RevertAbilities()
    {
        if (beforeSpecialSwap is { } specials)
            (special_abilities, keptSpecialActiveAbilityMasterVOs, keptSpecialAbilitieVOs) = specials;
        if (beforeSwap is { } skills)
            (active_abilities, keptSettedActiveAbilityVOs) = skills;
        covered.Clear();
        beforeSpecialSwap = null;
        beforeSwap = null;
    }

    private void SwapNormal(string before, ActiveAbilityVO after)
    {
        beforeSwap ??= new([.. active_abilities], [.. settedActiveAbilityVOs]);
        var known = active_abilities.FindAll(skill => skill.position > 0 && skill.active_ability_code == after.active_ability_code);
        known.RemoveAll(skill => skill.active_ability_code == before);
        var back = covered.FindAll(skill => skill.active_ability_code == before);
        foreach (var skills in new[] { active_abilities, settedActiveAbilityVOs })
        {
            skills.RemoveAll(known.Contains);
            Replace(skills, before, after);
            skills.AddRange(back);
        }
        covered.RemoveAll(back.Contains);
        covered.AddRange(known);
    }

    private void SwapSpecial(string before, ActiveAbilityVO after, ActiveAbilityMasterVO master, int passiveRecastRatio)
    {
        beforeSpecialSwap ??= new([.. special_abilities], [.. specialActiveAbilityMasterVOs], [.. specialAbilitieVOs]);
        Replace(special_abilities, before, after);

        var masters = specialActiveAbilityMasterVOs;
        for (var index = 0; index < masters.Count; index++)
            if (masters[index].code == before)
                masters[index] = master;

        keptSpecialAbilitieVOs = null;
        foreach (var special in specialAbilitieVOs.Where(special => special.active_ability_code == after.active_ability_code))
            special.UpdateLeftMSecToMax(passiveRecastRatio);
    }

    private static void Replace(List<ActiveAbilityVO> skills, string before, ActiveAbilityVO after)
    {
        for (var index = 0; index < skills.Count; index++)
        {
            if (skills[index].active_ability_code != before)
                continue;
            // It takes over the slot too: a skill without one would vanish when the set skills are next picked out.
            after.position = skills[index].position;
            skills[index] = after;
        }
    }

    private sealed record SkillLists(List<ActiveAbilityVO> Learned, List<ActiveAbilityVO> Setted);

    private sealed record SpecialLists(List<ActiveAbilityVO> Abilities, List<ActiveAbilityMasterVO> Masters, List<ActiveAbilityVO> Shown);
}
