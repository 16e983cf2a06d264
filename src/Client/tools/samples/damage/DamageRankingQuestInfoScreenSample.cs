namespace Orvane.Tools;

/// <summary>After the first try of the day.</summary>
public sealed class DamageRankingQuestInfoScreenSample : LayoutSample
{
    protected override void Open(Stage stage) =>
        OpenPage(stage, "damage/DamageRankingQuestInfoScreen", "イベント", "")
            .SetAll(
                "EnemyChipParent | TitleText | DescriptionText | MyRecordTotalDamageText | MyRankingNumText | RequiredCostNumText",
                "foe 0013 wait | 大口への一撃 | 閉まらない口に、いちばん大きな音を立ててください。 | 1,284,600 | 128位 | 2"
            );
}
