using Orvane.VO;

namespace Scenes.GachaResult;

// His skills, and how they grow when he comes once more.
public sealed partial class GachaResultUnitInfo
{
    private const float secondsUntilGrowth = 1.1f;

    /// <summary>The first row is never used: skill by skill, they begin with the second.</summary>
    [Bound]
    private GachaUnitSkillListItem[] _skillInfos = null!;

    [Bound]
    private GachaResultFcData[] _fcInfos = null!;

    private List<GachaUnitSkillListItem>? shownSkills;

    /// <summary>One row for each skill that he was born with.</summary>
    private List<GachaUnitSkillListItem> skillInfos
    {
        get
        {
            if (shownSkills is not null)
                return shownSkills;
            int count = Math.Min(unitVO!.unitMaster.initial_active_ability_codes.Count, _skillInfos.Length - 1);
            for (int i = 0; i < _skillInfos.Length; i++)
                _skillInfos[i].Node.Active = i > 0 && i <= count;
            return shownSkills = [.. _skillInfos.Skip(1).Take(count)];
        }
    }

    /// <param name="changeLevel">The level to be shown for somebody new; below 1 that of the skill.</param>
    /// <param name="finished">Those of these families have not risen.</param>
    private void SetSkillsInfo(UnitVO unit, bool isKnown, int changeLevel, int risen = 0, List<string>? finished = null)
    {
        for (int i = 0; i < skillInfos.Count; i++)
        {
            var skill = SkillLevels.BornWith(unit, i);
            bool stands = skill?.master is { } row && finished?.Contains(row.group_code) == true;
            skillInfos[i].Set(skill, isKnown, changeLevel, stands ? 0 : risen);
        }
    }

    private void ShowSpecialSkills(UnitVO unit)
    {
        foreach (var row in _fcInfos)
            row.Node.Active = false;
        int first = unit.unitMaster.initial_active_ability_codes.Count > manySkills ? 1 : 0;
        var skills = unit.specialActiveAbilityMasterVOs;
        for (int i = 0; i < skills.Count && first + i < _fcInfos.Length; i++)
        {
            _fcInfos[first + i].Node.Active = true;
            _fcInfos[first + i].Initialize(skills[i], unit.id, lookBackOrSkip);
        }
    }

    /// <summary>With more than these, the first row for special skills is taken.</summary>
    private const int manySkills = 3;

    private IEnumerator<Wait> SoulResult(bool isLevelCheck, bool isFromTrade, bool grows)
    {
        grows = grows && CheckSkillLevelUp(isLevelCheck, isFromTrade);
        // The record first: whoever leaves now has it all the same. After a trade it has risen already.
        if (grows && !isFromTrade)
            SkillLevels.Raise(unitVO!, addUnitNum);
        yield return Wait.Seconds(secondsUntilGrowth);
        if (grows)
            foreach (var row in skillInfos)
                row.PlayAddExp(isFromTrade);
        if (Array.Exists(_fcInfos, static row => row.Node.Active && row.isLevelUp))
            foreach (var row in _fcInfos)
                if (row.Node.Active)
                    row.StartRoutine(row.LevelUp(unitVO!));
        ableToNext = true;
    }

    /// <summary>Any of them can still grow.</summary>
    private bool CheckSkillLevelUp(bool isLevelCheck, bool isFromTrade)
    {
        for (int i = 0; i < skillInfos.Count; i++)
            if (
                SkillLevels.BornWith(unitVO!, i) is { } skill
                && (isFromTrade || !skill.GetIsMaxLevel)
                && (!isLevelCheck || SkillLevels.RowOf(skill, skill.level + 1) is not null)
            )
                return true;
        return false;
    }
}
