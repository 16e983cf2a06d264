using Orvane.VO;

namespace Orvane.SceneController;

// Whoever was known already learns from his other selves. Those who are presented learn on their panel, the others here: each of them once.
public sealed partial class GachaResultSceneController
{
    private bool updateEnd;

    /// <summary>Special skills rise to the level that the server tells.</summary>
    private void LevelUpUnit()
    {
        foreach (
            var (code, level) in gachaResultVO
                .items.Where(static reward => reward is { unit: not null, special_level_group: not null })
                .GroupBy(static reward => reward.unit.unit_code, static reward => reward.special_level_group)
                .Select(static same => (same.Key, same.Last()))
        )
            if (UnitVO.FindByCode(code) is { } unit && (unit.SpecialLevelGroupVO?.level ?? 0) < level.level)
                unit.SetSpecialLevelGroupVO(level, true);
    }

    /// <param name="isDecided">The player has kept a draw that he might have made again: only now it is his.</param>
    private void UpdateUnitAbility(bool isDecided)
    {
        if (updateEnd && !isDecided)
            return;
        updateEnd = true;
        foreach (var reward in gachaResultVO.items)
        {
            if (reward.isNewUnit || reward.unit is null)
                continue;
            var unit = isRedoingGacha && !isDecided ? reward.unit : UnitVO.FindByCode(reward.unit.unit_code);
            if (unit is null)
                continue;
            // Whoever skips it doesn't see it rise when the fighter next comes.
            unit._beforeSpecialLevel = unit.SpecialLevelGroupVO?.level ?? 1;
            if (!showedReward.Contains(reward))
                SkillLevels.Raise(unit, reward.quantity);
        }
    }
}
