/*
 * Checks that the targets of bounties and achievements exist, by comparing them with two sets of
 * group names. Run first collects the groups of all enemies and of those skills that some unit or
 * enemy has. Each bounty is then held against one of the sets by its category, and each
 * achievement against a rule for its kind.
 */
namespace Orvane.VO.Checks;

/// <summary>Bounties and achievements name enemies and skills by the groups that all their levels share.</summary>
public sealed class GoalTargets : IMasterCheck
{
    public IEnumerable<MasterProblem> Run(MasterContent content)
    {
        var store = content.Store;
        var enemies = store.enemy_unit_masters.Select(row => row.name_group).ToHashSet();
        // Nobody can see a skill that nobody has.
        var used = store
            .unit_masters.SelectMany(static row => row.initial_active_ability_codes.Concat(row.initial_special_ability_codes))
            .Concat(store.enemy_unit_masters.SelectMany(static row => row.active_ability_codes ?? []))
            .ToHashSet();
        // Owners list skill codes, but goals name groups, so the codes are turned into groups
        // here. If a unit has skill 'a1' of group 'g', a goal may name 'g'.
        var seen = store.active_ability_masters.Where(row => used.Contains(row.code)).Select(static row => row.group_code).ToHashSet();

        for (var index = 0; index < store.bounty_masters.Count; index++)
        {
            var bounty = store.bounty_masters[index];
            var known = bounty.category == (int)BountyMasterVO.CATEGORY.SHOW_SKILL ? seen : enemies;
            // An empty code names no target and passes; a bounty with two unknown codes gives two
            // problems.
            foreach (
                var target in bounty.bountyKindDatas.Where(target => !string.IsNullOrEmpty(target.code) && !known.Contains(target.code))
            )
                yield return new MasterProblem("bounty_masters", index + 1, $"no group is called '{target.code}'");
        }

        for (var index = 0; index < store.achievement_masters.Count; index++)
        {
            var goal = store.achievement_masters[index];
            // A soul rank goal needs a number as its kind_code only when the book shows it. Kinds
            // without a case here pass unchecked, so a new kind with a target needs its own.
            var isKnown = goal.kind switch
            {
                AchievementMasterVO.KIND_UNIT_SOUL_RANK => !goal.ShowInBookScene || int.TryParse(goal.kind_code, out _),
                AchievementMasterVO.KIND_SEEN_SKILL => seen.Contains(goal.kind_code),
                AchievementMasterVO.KIND_ENEMY
                or AchievementMasterVO.KIND_CLAN_RAID_ENEMY
                or AchievementMasterVO.KIND_CLAN_RAID_ENEMY_COUNT => enemies.Contains(goal.kind_code),
                _ => true,
            };
            if (!isKnown)
                yield return new MasterProblem(
                    "achievement_masters",
                    index + 1,
                    $"kind_code '{goal.kind_code}' names no target of its kind"
                );
        }
    }
}
