namespace Orvane.Tools;

/// <summary>Level 4: two pages wait to be taken, the golden cover is not bought.</summary>
public sealed class BattlePassTopPageManagerSample : LayoutSample
{
    protected override void Open(Stage stage)
    {
        var page = OpenPage(stage, "battlepass/BattlePassTopPageManager", "バトルパス", "BattlePass");
        page.SetAll(
            "HeaderLevelText | PassName | ResetDateText | RequireImage | HeaderDescText",
            "Lv.4 | 夜ふかし日誌 | リセット日時：01/14 3:59 まで | 0.4 | 40EXP / 100EXP"
        );
        page.SetAll("NextRecommendText | NormalNextRecommendIcon | PremiumNextRecommendIcon", "Lv.5 | 1040_0001 | 1040_0002");
        page.SetAll("Sleeper | ReaderText", "chip 3419 sleep_R | 一日一頁。……今日のぶんは、もう夢で読みました。");
        page.FillRows(
            "Content",
            "RewardLevelText | NormalRewardIconBase | Check | PremiumRewardIconBase | Reached | NormalRewardReceiveButton",
            "Lv.1 | 0000_0001 ×1000 | + | 0000_0002 ×20 | + | -",
            "Lv.2 | 1004_0001 ×5 | + | 1999_0002 ×5 | + | -",
            "Lv.3 | 1999_0001 ×3 | - | 1110_0001 ×1 | + | +",
            "Lv.4 | 1999_0003 ×5 | - | 1999_0005 ×5 | + | +",
            "Lv.5 | 1040_0001 ×1 | - | 1040_0002 ×1 | - | -",
            "Lv.6 | 0000_0001 ×1000 | - | 0000_0002 ×20 | - | -",
            "Lv.7 | 1004_0001 ×5 | - | 1999_0002 ×5 | - | -"
        );
    }
}
