using Orvane.Core;
using Orvane.VO;

namespace Orvane.Tools;

/// <summary>The first form of the boss, more than half worn down, over its place on the map.</summary>
public sealed class WorldBossInfoScreenSample : LayoutSample
{
    protected override void Open(Stage stage)
    {
        var map = new Node("Map", SceneLoader.Instance.mainContentGO) { Extent = new(1520, 640), Position = new(-18, 214) };
        var sea = new Node("Sea", map) { Extent = new(2400, 1600) };
        sea.Add<Image>().Colour = new(0.357f, 0.604f, 0.592f);
        for (int i = 0; i < 2; i++)
        {
            var sheet = new Node("Sheet", map) { Extent = new(760, 640), Position = new(i * 760 - 380, 0) };
            sheet.Add<Image>().Picture = stage.Assets.Picture($"texture2d/ui_bg/1/world_map{i + 1}");
        }
        var page = OpenPage(stage, "worldboss/WorldBossInfoScreen", "マップ", "Map");
        page.SetAll(
            "Boss | BossNameText | BossHpGaugeImage | BossCurrentHpImageNum | BossMaxHpImageNum | TermText",
            "foe 0018 wait | 没食子クジラ | 0.42 | 8,412,600 | 20,000,000 | 開催期間：2026年12月21日〜1月4日"
        );
        page.SetAll(
            "MyTotalDamageRankText | MyMaxDamageRankText | RewardPtIconParent | RewardPtText | RewardPtGaugeImage",
            "#128 | #37 | 1062_0001 | 3,240Pt | 0.56"
        );
        page.SetAll(
            "NextGetRewardPtPointText | NextGetRewardItemIconParent | HaveCostIconParent | HaveCostNumText",
            "Next: 5,000Pt | 1040_0002 ×1 | 1130_0001 | 4"
        );
        page.Find("WorldBossEnemyListItem")!
            .SetAll(
                "TitleText | RequiredRankNumText | RestCountText | RequiredCostIcon | RequiredCostNumText",
                "没食子クジラ | 20 | 本日あと 2/3回 | 1130_0001 | 1"
            );
    }
}

public sealed class WorldBossQuestInfoScreenSample : LayoutSample
{
    protected override void Open(Stage stage)
    {
        stage.Assets.Template("templates/samples/Room").Create(SceneLoader.Instance.mainContentGO);
        var page = OpenPage(stage, "worldboss/WorldBossQuestInfoScreen", "マップ", "Map");
        var boss = MasterVO.Instance.world_boss_enemy_masters[0];
        page.FillFile(
            $"{boss.worldBossMaster!.areaMaster!.name}/{boss.name} | {boss.description}",
            boss.enemyUnitMaster!,
            "harbour",
            "1020_0002 ×2",
            "0000_0001 ×2000",
            "1999_0024 ×3"
        );
        page.SetAll("HaveCostIconParent | HaveCostNumText | RequiredCostIconParent | RequiredCostNumText", "1130_0001 | 4 | 1130_0001 | 1");
    }
}
