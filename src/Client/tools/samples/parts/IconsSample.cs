/*
 * Lays out the game's icons on a sheet, row by row, from the master tables and the sample player.
 * Show fills it with items, weapons, drops and rewards; Enter clears the same sheet and fills it
 * with skills, enemies, stamps, players and more. The sheet is kept in a field, so Show must come
 * first. Some steps write to the player's data just before an icon reads it.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Orvane.Tools;

/// <summary>Items, skills, stamps, enemies and players as icons.</summary>
public sealed class IconsSample : ISample
{
    public IReadOnlyList<string> States => ["others"];

    public void Show(Stage stage)
    {
        sheet = PartSheet.Open(stage);
        // One item stands for each kind, up to ten kinds.
        foreach (var item in rows.item_masters.DistinctBy(item => item.kind).Take(10))
            sheet.Add<ItemIcon>(item.name).Initialize(item.code, iconSize, 12);
        var weapons = App.core.playerVO.weapons;
        // Gives one weapon an ability for each frame from index 1 on: weapon 2 gets ability row 6.
        // This must come before the next loop, which draws the weapons, and the player needs at
        // least as many weapons as there are frames.
        for (int rarity = 1; rarity < App.uiAssets.passiveRarityFrame.Length; rarity++)
            weapons[rarity].weapon_passive_abilities =
            [
                new() { passive_ability_code = rows.passive_ability_masters[rarity * 3].code, rarity = rarity },
            ];
        foreach (var weapon in weapons.Take(10))
            sheet.Add<ItemIcon>($"{weapon.master!.rarity}").Initialize(weapon.master.itemMaster!.code, iconSize, 0, weapon);
        var things = rows.item_masters.FindAll(item => item.kind == (int)ItemMasterVO.ITEM_KIND.GARDEN_OBJECT);
        for (int i = 0; i < 3; i++)
            sheet.Add<ItemIcon>(things[i].name).Initialize(things[i].code, iconSize, 1);
        // The rate also picks the item: 1000, 600 and 300 give rows 25, 15 and 7, since the
        // division drops the remainder. Only the middle one is a bonus drop.
        foreach (int rate in new[] { 1000, 600, 300 })
            sheet.Add<DropItemIcon>("落とし物").Initialize(rows.item_masters[rate / 40].code, 2, rate, iconSize, isBonusDrop: rate == 600);
        // The same reward twice, first still to be had and then already taken.
        foreach (bool had in new[] { false, true })
            sheet.Add<RewardItemIcon>("報酬").Initialize(rows.item_masters[12].code, iconSize, had, 3);
    }

    public void Enter(Stage stage, string state)
    {
        sheet.Clear();
        foreach (var skill in rows.active_ability_masters.DistinctBy(skill => skill.icon_name).Take(10))
            sheet.Add<SkillIcon>(skill.name).SetBy(skill);
        sheet.NextRow();
        foreach (var enemy in rows.enemy_unit_masters.DistinctBy(enemy => enemy.graphic).Take(9))
            sheet.Add<EnemyIcon>().Set(enemy, 3);
        sheet.NextRow();
        foreach (var stamp in rows.stamp_masters.Take(5))
            sheet.Add<StampIcon>(stamp.display_name).Initialize(stamp);
        // Null stands for a place with no stamp in it.
        sheet.Add<StampIcon>("空き").Initialize(null);
        var place = sheet.Add<StampIcon>("パレット");
        place.Initialize(rows.stamp_masters[5], static (StampIcon _) => { }, StampIcon.IconType.Edit);
        place.SetEditNum(6);
        sheet.NextRow();
        sheet.Add<ProfileFaceIcon>().Initialize(App.core.playerVO, showRank: true);
        var ranked = new RankingVO
        {
            ranker_rank = 12,
            ranker_title_code = rows.title_masters[0].code,
            ranker_appearance_code = rows.unit_masters[3].code,
        };
        // The same ranked player with and without the rank, so that the two forms can be compared.
        sheet.Add<ProfileFaceIcon>().Initialize(ranked, showRank: true);
        sheet.Add<ProfileFaceIcon>().Initialize(ranked, showRank: false);
        sheet
            .Add<GardenObjectIcon>("家具", 0.6f)
            .SetGardenObjectIcon(rows.item_masters.Find(item => item.kind == (int)ItemMasterVO.ITEM_KIND.GARDEN_OBJECT)!);
        sheet.Add<GuildIcon>("未選択").Initialize(null);
        sheet.Add<GuildIcon>("同盟").SetGuildIcon(rows.clan_masters[1].icon_path);
        // The ranking must be set before the banner reads the player. The inner braces after
        // "monthly" create no object but fill the one that is already there, so the ranking's
        // constructor has to make it.
        App.core.playerVO.mage_ranking = new()
        {
            monthly =
            {
                self_ranking = new() { rank = 1, ranker_power = 78420 },
            },
        };
        sheet.Add<ForceRankingBanner>("勢力戦").UpdateBy(App.core.playerVO);
        sheet.NextRow();
        var lent = new SpScoreAttackUnitVO(null, null, rows.unit_masters[3], isUpdate: false);
        sheet.Add<SpScoreAttackRecommendUnitIcon>().Initialize(lent, isLeader: true);
        sheet.Add<GardenUnitIcon>("庭").Initialize(App.core.unitVOs[6], sortType: 0);
        sheet.Add<EnemyUnitIcon>("敵").Initialize(rows.enemy_unit_masters[2]);
        sheet.Add<GuardianIcon>().SetStatusGuardianRole((int)StatusVO.KIND.PHYSICAL_OFFENCE);
        sheet.Add<GuardianIcon>().SetAttrRegistGuardianRole((int)StatusVO.ATTR_REGIST_KIND.FIRE);
        sheet.Add<AchieveBookUnitIcon>("図鑑").Initialize(App.core.unitVOs[7]);
        // Walks through the colours from WHITE up to, but without, NONE. A new colour is shown
        // only if its value lies between these two.
        for (
            var colour = EnhancementGradeMasterVO.SOUL_GRADE_COLOR.WHITE;
            colour < EnhancementGradeMasterVO.SOUL_GRADE_COLOR.NONE;
            colour++
        )
            sheet.Add<UnderChipRankBase>("台座", 0.6f).Set(colour);
    }

    private const float iconSize = 92;

    private static MasterVO rows => MasterVO.Instance;

    private PartSheet sheet = null!;
}
