/*
 * Numbers the groups of units an effect can aim at, and sorts them by two fixed lists; a new value
 * counts as neither enemy nor party until it is added there.
 */
namespace BattleServer;

/// <summary>The groups of units that an ability effect can aim at.</summary>
public static class target_const
{
    public enum TARGET_TYPE
    {
        /// <summary>
        /// What TargetSelector.target_kind gives without an effect.
        /// </summary>
        NONE = -1,
        ally_one = 1,
        ally_party = 2,
        ally_all = 3,
        ally_self = 4,
        ally_dead = 6,
        ally_party_dead = 7,
        ally_all_dead = 8,
        enemy_one = 11,
        enemy_party = 12,
        enemy_all = 13,
        enemy_main_party = 14,
        enemy_random = 19,
    }

    static readonly TARGET_TYPE[] enemyTypes =
    [
        TARGET_TYPE.enemy_all,
        TARGET_TYPE.enemy_one,
        TARGET_TYPE.enemy_party,
        TARGET_TYPE.enemy_random,
    ];

    /// <summary>
    /// enemy_party stands in both lists, so both checks say yes to it.
    /// </summary>
    static readonly TARGET_TYPE[] partyTypes = [TARGET_TYPE.ally_party, TARGET_TYPE.ally_party_dead, TARGET_TYPE.enemy_party];

    public static bool IsEnemyType(TARGET_TYPE type) => enemyTypes.Contains(type);

    public static bool IsPartyType(TARGET_TYPE type) => partyTypes.Contains(type);
}
