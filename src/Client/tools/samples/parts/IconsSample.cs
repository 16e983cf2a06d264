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
        foreach (var item in rows.item_masters.DistinctBy(item => item.kind).Take(10))
            sheet.Add<ItemIcon>(item.name).Initialize(item.code, iconSize, 12);
        foreach (var weapon in App.core.playerVO.weapons.Take(10))
            sheet.Add<ItemIcon>($"{weapon.master!.rarity}").Initialize(weapon.master.itemMaster!.code, iconSize, 0, weapon);
        var things = rows.item_masters.FindAll(item => item.kind == (int)ItemMasterVO.ITEM_KIND.GARDEN_OBJECT);
        for (int i = 0; i < 3; i++)
            sheet.Add<ItemIcon>(things[i].name).Initialize(things[i].code, iconSize, 1);
        foreach (int rate in new[] { 1000, 600, 300 })
            sheet.Add<DropItemIcon>("落とし物").Initialize(rows.item_masters[rate / 40].code, 2, rate, iconSize, isBonusDrop: rate == 600);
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
        sheet.Add<StampIcon>("空き").Initialize(null);
        sheet.Add<ProfileFaceIcon>("自分").Initialize(App.core.playerVO, showRank: true);
        sheet
            .Add<GardenObjectIcon>("家具", 0.6f)
            .SetGardenObjectIcon(rows.item_masters.Find(item => item.kind == (int)ItemMasterVO.ITEM_KIND.GARDEN_OBJECT)!);
        sheet.Add<GuildIcon>("未選択").Initialize(null);
        App.core.playerVO.mage_ranking = new()
        {
            weekly =
            {
                self_ranking = new() { rank = 1, ranker_power = 78420 },
            },
        };
        sheet.Add<ForceRankingBanner>("勢力戦").UpdateBy(App.core.playerVO);
        var lent = new SpScoreAttackUnitVO(null, null, rows.unit_masters[3], isUpdate: false);
        sheet.Add<SpScoreAttackRecommendUnitIcon>().Initialize(lent, isLeader: true);
        sheet.Add<GuardianIcon>().SetStatusGuardianRole((int)StatusVO.KIND.PHYSICAL_OFFENCE);
        sheet.Add<GuardianIcon>().SetAttrRegistGuardianRole((int)StatusVO.ATTR_REGIST_KIND.FIRE);
        sheet.Add<AchieveBookUnitIcon>("図鑑").Initialize(App.core.unitVOs[7]);
        sheet.Add<UnderChipRankBase>("台座").Set(EnhancementGradeMasterVO.SOUL_GRADE_COLOR.GOLD);
    }

    private const float iconSize = 92;

    private static MasterVO rows => MasterVO.Instance;

    private PartSheet sheet = null!;
}
