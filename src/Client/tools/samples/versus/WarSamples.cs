using Orvane.Core;
using Scenes.InfluenceBattle;

namespace Orvane.Tools;

/// <summary>The year's great cleaning, on its fifth day.</summary>
public sealed class InfluenceSceneManagerSample : LayoutSample
{
    protected override void Open(Stage stage)
    {
        var page = OpenPage(stage, "versus/InfluenceSceneManager", "同盟戦", "Alliance Battle");
        page.Find("InfluenceInfo")!
            .SetAll(
                "OwnName | SerifText | DisplayPoint | DisplayRank | ItemIcon",
                "朱雀同盟 | いそがなくていい。灯りは、つけておくから。 | 1,840 | 37 | 1040_0001"
            );
        page.Find("DisplayDate")!.Set("12/30 03:59 まで");
        App.core.playerVO.clan_code = "code_clan_0003";
        page.Find("RankingBaseList")!.Get<InfluencePictureManager>()!.Initialize(InfluencePictureSample.Rankings);
    }
}

/// <summary>Four players whose crystals can be attacked, one who is being attacked, earlier attacks, and the best of a force.</summary>
public sealed class MageWarsManagerSample : LayoutSample
{
    public override IReadOnlyList<string> States => ["attacking", "log", "ranking"];

    protected override void Open(Stage stage)
    {
        page = OpenPage(stage, "versus/MageWarsManager", "魔導戦", "Mage Wars");
        page.Find("MyPlayerInfo")!
            .SetAll(
                "FavoriteIcon | PlayerNameText | OwnForce | RankingText | OffenceText | DefenceText | ImageNum",
                "3101 | 灯守 | 朱雀 | 128 | 12/20 | 5/9 | 2,480"
            );
        page.SetAll(
            "MonthlyTabText | WeeklyTabText | RemainingTimeParentGO | HintText",
            "毎月1日更新 | 毎週月曜更新 | - | 結晶は割れものです。お持ち帰りのさいは、両手でどうぞ。"
        );
        page.FillRows(
            "ForceTabs",
            "ForceIcon | ForceName | RankingText | AfterRankingText | MagePoint | FirstGoldTagGO",
            "icons/force-corvin | 青龍 | 1 | st | 128,400 | +",
            "icons/force-mireth | 朱雀 | 2 | nd | 121,950 | -",
            "icons/force-talvor | 白虎 | 3 | rd | 98,200 | -",
            "icons/force-quillon | 玄武 | 4 | th | 87,330 | -"
        );
        page.FillRows(
            "RandomList",
            "ForceCloth | ForceIcon | FavoriteIcon | PlayerNameText | PlayerRankImage | OffenceText | DefenceText | ImageNum | Next",
            "controls/crest-3 | icons/force-corvin | chip 3410 wait_R | 犬です | 位 34 | 8/15 | 3/7 | 1,920 | -",
            "controls/crest-2 | icons/force-talvor | chip 3407 wait_R | ふくらし粉 | 位 23 | 2/6 | 4/5 | 860 | -",
            "controls/crest-4 | icons/force-quillon | chip 3313 wait | 返したはず | 位 32 | 11/14 | 6/8 | 2,210 | +",
            "controls/crest-3 | icons/force-corvin | chip 3302 wait | たぶん猫 | 位 72 | 19/22 | 9/9 | 5,640 | -"
        );
    }

    public override void Enter(Stage stage, string state)
    {
        page.Find("RandomList")!.Set("-");
        if (state == "attacking")
            ShowAttack();
        else if (state == "log")
            ShowLog();
        else
            ShowRanking();
    }

    private void ShowAttack()
    {
        page.SetAll("RandomTab | UnderAttackTab | AttackInfo", "- | + | +");
        page.Find("UnderAttackTab")!.Get<Toggle>()!.IsOn = true;
        var attack = page.Find("AttackInfo")!;
        attack.SetAll(
            "EnemyCrystalRawImage | EnemyFigure | HpGaugeImage | ForceIcon | AttackingText | RemainingTimeText",
            "versus/crystal-4 | chip 3313 wait | 0.46 | icons/force-quillon | 返したはずに攻撃中 | 01:42:08"
        );
        attack.FillRows("BattledUnits", "Who", "3311", "3231", "3404", "3407");
    }

    private void ShowLog()
    {
        page.Find("OffenceLogTab")!.Get<Toggle>()!.IsOn = true;
        var log = page.Find("LogList")!;
        log.Active = true;
        log.FillRows(
            "Content",
            "ForceCrystalRawImage | Outcome | IsWonText | EnemyFavoriteIconRawImage | EnemyPlayerNameText | ForceIconRawImage | Rank | MagePointText | DateText | TimeText",
            "versus/crystal-0 | controls/plate-leaf | 攻撃成功 | 3412 | tabun | icons/force-corvin | 位 38 | 180 | 2026.12/23 | 22:41",
            "versus/crystal-2 | controls/plate-wax | 攻撃失敗 | 3311 | なべのふた | icons/force-talvor | 位 64 | 20 | 2026.12/23 | 20:15",
            "versus/crystal-0 | controls/plate-leaf | 攻撃成功 | 3417 | ENTAI | icons/force-quillon | 位 47 | 210 | 2026.12/22 | 23:08",
            "versus/crystal-0 | controls/plate-leaf | 攻撃成功 | 3410 | 犬です | icons/force-corvin | 位 34 | 160 | 2026.12/21 | 19:52",
            "versus/crystal-4 | controls/plate-wax | 攻撃失敗 | 3332 | ruzの門番 | icons/force-quillon | 位 73 | 20 | 2026.12/20 | 21:30"
        );
    }

    private void ShowRanking()
    {
        var list = page.Find("RankingList")!;
        list.Active = true;
        page.Find("ForceTabs")![0].Get<Toggle>()!.IsOn = true;
        list.Find("ForceNameText")!.Set("青龍勢力ＴＯＰ１００ランキング");
        list.FillRows(
            "Content",
            "RankingText | FirstGoldTagGO | FavoriteIconRawImage | PlayerNameText | PlayerRankImage | OffenceText | DefenceText | ImageNum",
            "1 | + | 3413 | 鳩が九羽 | 位 142 | 38/40 | 21/22 | 12,480",
            "2 | - | 3302 | あと一回だけ | 位 101 | 36/41 | 18/20 | 11,930",
            "3 | - | 3231 | KAERU | 位 83 | 30/36 | 17/21 | 10,260",
            "4 | - | 3302 | たぶん猫 | 位 72 | 19/22 | 9/9 | 5,640",
            "5 | - | 3414 | 栞の森のリス | 位 61 | 18/25 | 8/12 | 5,120",
            "6 | - | 3411 | mado_2F | 位 56 | 16/24 | 7/11 | 4,870"
        );
    }

    private Node page = null!;
}
