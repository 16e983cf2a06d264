/*
 * Turns the row lists of the master data into dictionaries, so that a row is found by its code,
 * level or other key without a search. Initialize and the public BuildLookups both lead to the
 * private BuildLookups, which stores the handler for bad keys and then fills one look-up after
 * another through ByKey and ByTwoKeys. The handler decides what a bad key does: if it throws, the
 * build ends there; if it returns, only that row is left out. The lists must be loaded beforehand.
 * The look-ups hold the same row objects as the lists, and a new build replaces the dictionaries,
 * so one kept from before still shows the old rows.
 */
using System.Runtime.CompilerServices;
using Orvane.Core;

namespace Orvane.VO;

public partial class MasterVO
{
    /// <summary>
    /// The look-ups start empty and not null: before the build, TryGetValue and Find simply miss,
    /// while the indexer throws KeyNotFoundException.
    /// </summary>
    public Dictionary<int, PlayerRankMasterVO> PlayerRankMasterDic = [];
    public Dictionary<string, ItemMasterVO> ItemMasterDic = [];
    public Dictionary<string, EnhancementMasterVO> EnhancementMasterDic = [];
    public Dictionary<string, BgmMasterVO> BgmMasterDic = [];
    public Dictionary<string, NpcMasterVO> NpcMasterDic = [];
    public Dictionary<string, MissionMasterVO> MissionMasterDic = [];
    public Dictionary<string, MissionConditionMasterVO> MissionCondititonMasterDic = [];
    public Dictionary<string, AchievementMasterVO> AchievementMasterDic = [];
    public Dictionary<string, EnemyGroupMasterVO> EnemyGroupMasterDic = [];
    public Dictionary<string, EnemyUnitMasterVO> EnemyUnitMasterDic = [];
    public Dictionary<string, GachaMasterVO> GachaMasterDic = [];
    /// <summary>
    /// Keyed by the stamp's name, where most other look-ups use a code.
    /// </summary>
    public Dictionary<string, StampMasterVO> StampMasterDic = [];
    public Dictionary<string, ShopMasterVO> ShopMasterDic = [];
    public Dictionary<string, ActiveAbilityMasterVO> ActiveAbilityMasterDic = [];
    public Dictionary<string, PvpMasterVO> PvpMasterDic = [];
    public Dictionary<string, RewardMasterVO> RewardMasterDic = [];
    public Dictionary<string, ShopHelpMasterVO> ShopHelpMasterDic = [];
    public Dictionary<int, AvatarMasterVO> AvatarMasterDic = [];
    public Dictionary<string, DropBonusMasterVO> DropBonusMasterDic = [];
    public Dictionary<int, DropBonusLevelMasterVO> DropBonusLevelMasterDic = [];
    public Dictionary<string, RaidMasterVO> RaidMasterDic = [];
    public Dictionary<string, RequiredItemDiscountMasterVO> RequiredItemDiscountMasterDic = [];
    public Dictionary<string, LoginBonusMasterVO> LoginBonusMasterDic = [];
    public Dictionary<string, BingoMasterVO> BingoMasterDic = [];
    public Dictionary<string, HuntingMasterVO> HuntingMasterDic = [];
    public Dictionary<string, GardenMasterVO> GardenMasterDic = [];
    public Dictionary<string, GardenThemeMasterVO> GardenThemeMasterDic = [];
    public Dictionary<string, GardenObjectMasterVO> GardenObjectMasterDic = [];
    public Dictionary<string, GardenObjectAttributeMasterVO> GardenObjectAttributeMasterDic = [];
    /// <summary>
    /// Keyed by the kind itself, so only one row can stand for each kind.
    /// </summary>
    public Dictionary<int, GardenObjectKindMasterVO> GardenObjectKindMasterDic = [];
    public Dictionary<string, GardenSpecialTalkMasterVO> GardenSpecialTalkMasterDic = [];
    public Dictionary<string, SpecialTalkRewardMasterVO> SpecialTalkRewardDic = [];
    public Dictionary<int, ActiveAbilityLevelMasterVO> ActiveAbilityLevelMasterDic = [];
    public Dictionary<string, UnitMasterVO> UnitMasterDic = [];
    public Dictionary<string, UnitAttributeMasterVO> UnitAttributeMasterDic = [];
    public Dictionary<int, UnitGradeMasterVO> UnitGradeMasterDic = [];
    public Dictionary<string, UnitGradePresentMasterVO> UnitGradePresentMasterDic = [];
    /// <summary>
    /// The outer key is the group code and the inner one the level. Either step can miss: a group
    /// without rows has no inner dictionary at all, and a group that exists may lack the level.
    /// </summary>
    public Dictionary<string, Dictionary<int, UnitGradeAttributeMasterVO>> UnitGradeAttributeMasterDic = [];
    public Dictionary<int, UnitLevelMasterVO> UnitLevelMasterDic = [];
    public Dictionary<string, Dictionary<int, UnitLevelAttributeMasterVO>> UnitLevelAttributeMasterDic = [];
    public Dictionary<int, EnhancementGradeMasterVO> EnhancementGradeMasterDic = [];
    public Dictionary<string, Dictionary<int, EnhancementAttributeMasterVO>> EnhancementAttributeMasterDic = [];
    public Dictionary<string, UnitOffsetMasterVO> UnitOffsetMasterDic = [];
    public Dictionary<string, WeaponMasterVO> WeaponMasterDic = [];
    /// <summary>
    /// Group code, then level. Several rows may share such a pair, and only the first of them in
    /// the list can be found here; the others must be sought in weapon_attribute_masters.
    /// </summary>
    public Dictionary<string, Dictionary<int, WeaponAttributeMasterVO>> WeaponAttributeMasterDic = [];
    /// <summary>
    /// Rarity, then level: [4][10] is the row for level 10 of rarity 4. Both keys are plain
    /// numbers, so swapping them compiles and finds the wrong row or none.
    /// </summary>
    public Dictionary<int, Dictionary<int, WeaponLevelMasterVO>> WeaponLevelMasterDic = [];
    public Dictionary<string, BountyMasterVO> BountyMasterDic = [];
    public Dictionary<string, QuestMasterVO> QuestMasterDic = [];
    public Dictionary<string, TowerMasterVO> TowerMasterDic = [];
    public Dictionary<string, AreaMasterVO> AreaMasterDic = [];
    public Dictionary<string, DeliveryMasterVO> DeliveryMasterDic = [];
    public Dictionary<string, ChapterMasterVO> ChapterMasterDic = [];
    public Dictionary<string, ClanMasterVO> ClanMasterDic = [];
    public Dictionary<string, VoteMasterVO> VoteMasterDic = [];
    public Dictionary<string, TitleMasterVO> TitleMasterDic = [];
    public Dictionary<string, HomeMasterVO> HomeMasterDic = [];
    public Dictionary<string, TitleBackGroundMasterVO> TitleBackGroundMasterDic = [];
    public Dictionary<string, BuffMasterVO> BuffMasterDic = [];
    public Dictionary<string, BoxMasterVO> BoxMasterDic = [];
    public Dictionary<string, BoxPackItemMasterVO> BoxPackItemMasterDic = [];
    public Dictionary<string, WorldBossMasterVO> WorldBossMasterDic = [];
    public Dictionary<string, WorldBossEnemyMasterVO> WorldBossEnemyMasterDic = [];
    public Dictionary<string, MsgVO> MsgDic = [];
    public Dictionary<string, UnitTradeMasterVO> UnitTradeMasterDic = [];
    public Dictionary<string, CharaMasterVO> CharaMasterDic = [];
    public Dictionary<string, EventMasterVO> EventMasterDic = [];
    public Dictionary<string, TeamMasterVO> TeamMasterDic = [];
    public Dictionary<int, KeyRingMasterVO> KeyRingMasterDic = [];

    /// <summary>Builds the look-ups, and keeps what the next title shows. Must run once after every load, before anything reads one.</summary>
    /// <exception cref="MasterKeyException">A key is missing or stands twice; the look-ups after it are not built.</exception>
    public void Initialize() => BuildLookups(static problem => throw problem, static places => TitleBackGround.Instance.Store(places));

    /// <summary>As <see cref="Initialize"/>, but tells every bad key, leaves its row out of the look-up, and keeps nothing for the title.</summary>
    public void BuildLookups(Action<MasterKeyException> onBadKey) => BuildLookups(onBadKey, static _ => { });

    /// <param name="onBadKey">Hears of every bad key; its row is left out.</param>
    /// <param name="keepForTitle">Gets the title's places as soon as they are known: a bad key further down leaves the title its season.</param>
    private void BuildLookups(Action<MasterKeyException> onBadKey, Action<Dictionary<string, TitleBackGroundMasterVO>> keepForTitle)
    {
        // Must come before the first look-up, because ByKey and ByTwoKeys take the handler from
        // this field and not as a parameter.
        this.onBadKey = onBadKey;
        PlayerRankMasterDic = ByKey(player_rank_masters, row => row.rank);
        ItemMasterDic = ByKey(item_masters, row => row.code);
        EnhancementMasterDic = ByKey(enhancement_masters, row => row.code);
        BgmMasterDic = ByKey(bgm_masters, row => row.code);
        NpcMasterDic = ByKey(npc_masters, row => row.code);
        MissionMasterDic = ByKey(mission_masters, row => row.code);
        MissionCondititonMasterDic = ByKey(mission_condition_masters, row => row.code);
        AchievementMasterDic = ByKey(achievement_masters, row => row.code);
        EnemyGroupMasterDic = ByKey(enemy_group_masters, row => row.code);
        EnemyUnitMasterDic = ByKey(enemy_unit_masters, row => row.code);
        GachaMasterDic = ByKey(gacha_masters, row => row.code);
        StampMasterDic = ByKey(stamp_masters, row => row.name);
        ShopMasterDic = ByKey(shop_masters, row => row.code);
        ActiveAbilityMasterDic = ByKey(active_ability_masters, row => row.code);
        PvpMasterDic = ByKey(pvp_masters, row => row.code);
        RewardMasterDic = ByKey(reward_masters, row => row.code);
        ShopHelpMasterDic = ByKey(shop_help_masters, row => row.code);
        AvatarMasterDic = ByKey(avatar_masters, row => row.code);
        DropBonusMasterDic = ByKey(drop_bonus_masters, row => row.code);
        DropBonusLevelMasterDic = ByKey(drop_bonus_level_masters, row => row.level);
        RaidMasterDic = ByKey(raid_masters, row => row.code);
        RequiredItemDiscountMasterDic = ByKey(required_item_discount_masters, row => row.code);
        LoginBonusMasterDic = ByKey(login_bonus_masters, row => row.code);
        BingoMasterDic = ByKey(bingo_masters, row => row.code);
        HuntingMasterDic = ByKey(hunting_masters, row => row.code);
        GardenMasterDic = ByKey(garden_masters, row => row.code);
        GardenThemeMasterDic = ByKey(garden_theme_masters, row => row.code);
        GardenObjectMasterDic = ByKey(garden_object_masters, row => row.code);
        GardenObjectAttributeMasterDic = ByKey(garden_object_attribute_masters, row => row.code);
        GardenObjectKindMasterDic = ByKey(garden_object_kind_masters, row => row.kind);
        GardenSpecialTalkMasterDic = ByKey(garden_special_talk_masters, row => row.code);
        SpecialTalkRewardDic = ByKey(special_talk_reward_masters, row => row.code);
        ActiveAbilityLevelMasterDic = ByKey(active_ability_level_masters, row => row.level);
        UnitMasterDic = ByKey(unit_masters, row => row.code);
        UnitAttributeMasterDic = ByKey(unit_attribute_masters, row => row.code);
        UnitGradeMasterDic = ByKey(unit_grade_masters, row => row.level);
        UnitGradePresentMasterDic = ByKey(unit_grade_present_masters, row => row.code);
        UnitGradeAttributeMasterDic = ByTwoKeys(unit_grade_attribute_masters, row => row.group_code, row => row.level);
        UnitLevelMasterDic = ByKey(unit_level_masters, row => row.level);
        UnitLevelAttributeMasterDic = ByTwoKeys(unit_level_attribute_masters, row => row.group_code, row => row.level);
        EnhancementGradeMasterDic = ByKey(enhancement_grade_masters, row => row.level);
        EnhancementAttributeMasterDic = ByTwoKeys(enhancement_attribute_masters, row => row.group_code, row => row.level);
        UnitOffsetMasterDic = ByKey(unit_offset_masters, row => row.code);
        WeaponMasterDic = ByKey(weapon_masters, row => row.code);
        // A repeated pair of group and level is allowed in this list and passes without a report.
        // A row without a group code is still reported.
        WeaponAttributeMasterDic = ByTwoKeys(weapon_attribute_masters, row => row.group_code, row => row.level, keepFirst: true);
        WeaponLevelMasterDic = ByTwoKeys(weapon_level_masters, row => row.rarity, row => row.level);
        BountyMasterDic = ByKey(bounty_masters, row => row.code);
        QuestMasterDic = ByKey(quest_masters, row => row.code);
        TowerMasterDic = ByKey(tower_masters, row => row.code);
        AreaMasterDic = ByKey(area_masters, row => row.code);
        DeliveryMasterDic = ByKey(delivery_masters, row => row.code);
        ChapterMasterDic = ByKey(chapter_masters, row => row.code);
        ClanMasterDic = ByKey(clan_masters, row => row.code);
        VoteMasterDic = ByKey(vote_masters, row => row.code);
        TitleMasterDic = ByKey(title_masters, row => row.code);
        HomeMasterDic = ByKey(home_masters, row => row.code);
        TitleBackGroundMasterDic = ByKey(title_back_ground_masters, row => row.code);
        // Stands directly behind its look-up, since under Initialize a bad key in any list below
        // ends the method. A bad key in a list above, or in the title's own list, throws before
        // this line, and the title is then given nothing. A new look-up that the title does not
        // need belongs below it.
        keepForTitle(TitleBackGroundMasterDic);
        BuffMasterDic = ByKey(buff_masters, row => row.code);
        BoxMasterDic = ByKey(box_masters, row => row.code);
        BoxPackItemMasterDic = ByKey(box_pack_item_masters, row => row.code);
        WorldBossMasterDic = ByKey(world_boss_masters, row => row.code);
        WorldBossEnemyMasterDic = ByKey(world_boss_enemy_masters, row => row.code);
        MsgDic = ByKey(msg_masters, row => row.code);
        UnitTradeMasterDic = ByKey(unit_trade_masters, row => row.code);
        CharaMasterDic = ByKey(chara_masters, row => row.code);
        EventMasterDic = ByKey(event_masters, row => row.code);
        TeamMasterDic = ByKey(team_masters, row => row.code);
        KeyRingMasterDic = ByKey(key_ring_masters, row => row.code);

        // Read once, so that all rows are judged by the same moment.
        var now = App.Now;
        // The choice is made at build time: a row whose period starts later does not enter the
        // list by the mere passing of time. As the last step, it is not reached when a bad key has
        // thrown.
        current_sp_attack_masters = [.. sp_attack_masters.Distinct().Where(row => row.IsActiveAt(now))];
    }

    /// <summary>
    /// Null until BuildLookups sets it, so the two helpers below may only run from there.
    /// </summary>
    private Action<MasterKeyException> onBadKey;

    /// <summary>
    /// Makes a look-up with one row for each key; the earliest row wins. With the keys A, B, A,
    /// rows 0 and 1 go in and row 2 is reported. The compiler fills the last parameter with the
    /// text of the argument, so the report reads "item_masters[2]: the key A stands twice"; passing
    /// the list under another name changes that text. A number as key is never null, so rows that
    /// lack one all count as 0, and the second of them is reported as a duplicate.
    /// </summary>
    private Dictionary<TKey, TRow> ByKey<TKey, TRow>(
        List<TRow> rows,
        Func<TRow, TKey?> key,
        [CallerArgumentExpression(nameof(rows))] string list = ""
    )
        where TKey : notnull
    {
        // Sized for all rows, so it need not grow while it fills. A list that is null throws here
        // and does not reach the handler.
        var lookup = new Dictionary<TKey, TRow>(rows.Count);
        // Counts by index because the report names the row. The null test comes first, as TryAdd
        // throws on a null key; on a key already present TryAdd returns false and leaves the
        // earlier row in place. The key is read again for the report, where null makes the
        // exception say that there is no key.
        for (var index = 0; index < rows.Count; index++)
            if (key(rows[index]) is not { } value || !lookup.TryAdd(value, rows[index]))
                onBadKey(new MasterKeyException(list, index, key(rows[index])));
        return lookup;
    }

    /// <summary>
    /// Groups the rows by the outer key and, within each group, by a number. The rows (g1, 1), (g1,
    /// 2), (g2, 1) give g1 with levels 1 and 2, and g2 with level 1. Their order in the list does
    /// not matter unless a pair repeats; then the earlier row stays. keepFirst changes only whether
    /// the repetition is reported, not which row is kept.
    /// </summary>
    private Dictionary<TOuter, Dictionary<int, TRow>> ByTwoKeys<TOuter, TRow>(
        List<TRow> rows,
        Func<TRow, TOuter?> outerKey,
        Func<TRow, int> innerKey,
        bool keepFirst = false,
        [CallerArgumentExpression(nameof(rows))] string list = ""
    )
        where TOuter : notnull
    {
        var lookup = new Dictionary<TOuter, Dictionary<int, TRow>>();
        for (var index = 0; index < rows.Count; index++)
        {
            var row = rows[index];
            // Only the outer key can be missing, since the inner one is an int. With an int as
            // outer key, as for the rarity of weapon levels, this branch is never taken.
            if (outerKey(row) is not { } outer)
            {
                // The null makes the exception say that the row has no key.
                onBadKey(new MasterKeyException(list, index, null));
                // Needed for a handler that returns: the row has no group to go into, and the loop
                // goes on with the next.
                continue;
            }
            // The first row of a group creates its inner dictionary and later rows join it. That
            // first row always finds room, so no group is left empty.
            if (!lookup.TryGetValue(outer, out var inner))
                lookup.Add(outer, inner = []);
            // TryAdd stands first so that the row is tried whatever keepFirst says; the flag only
            // silences the report. A second row for group g1 and level 2 is reported with the key
            // "g1, 2".
            if (!inner.TryAdd(innerKey(row), row) && !keepFirst)
                onBadKey(new MasterKeyException(list, index, $"{outer}, {innerKey(row)}"));
        }
        return lookup;
    }
}
