using Orvane.Core;
using Orvane.VO;

namespace Orvane.Tools;

/// <summary>The second week of a term: one quest is won, the next waits.</summary>
public sealed class ScoreAttackSceneManagerSample : LayoutSample
{
    protected override void Open(Stage stage)
    {
        var page = OpenPage(stage, "scoreattack/ScoreAttackSceneManager", "スコアタ", "Score Attack");
        page.SetAll(
            "CurrentGrade | GradeNumber | ScoreText | CoinText | DoubleGradeUpText | GradeUpText | KeepGradeUpText | BallonText",
            "scoreattack/grade-3 | 3 | 24,560 pt | 245 個 | 48,000pt | 20,000pt | 8,000pt | このままなら、一段上"
        );
        page.SetAll(
            "Rear | Middle2 | Middle1 | Front | OpenPeriodText | RuleText",
            "chip 3101 wait_R | chip 3302 wait_R | chip 3232 wait_R | chip 3312 wait_R | 12/21 04:00 ～ 01/04 04:00 | 編成コストは六十まで。荷物は軽く。"
        );
        page.FillRows(
            "Content",
            ". | EnemyIconRawImage | AttrIcon | NameText | DifficultyText | ClearPointText | ClearCheckIconObj",
            $"controls/quest-free | {foe}16 | icons/attribute-dark | 閉館五分前 | 20 | 1,000 | +",
            $"controls/quest-next | {foe}14 | icons/attribute-wind | ひと息で三段 | 35 | 2,500 | -",
            $"controls/quest-free | {foe}19 | icons/attribute-light | 注釈は戦いのあと | 50 | 6,000 | -"
        );
    }

    private const string foe = "texture2d/enemy_icon/enemy_00";
}

/// <summary>The player's own class.</summary>
public sealed class ScoreAttackRankingDialogSample : LayoutSample
{
    protected override void Open(Stage stage)
    {
        var dialog = OpenDialog(stage, "scoreattack/ScoreAttackRankingDialog", "places/town");
        dialog.SetAll(
            "GradeShown | GradeNumber | CategorySelectLabel | TermText | First",
            "scoreattack/grade-3 | 3 | CLASS 3 | 01/04 04:00 まで | chip 3416 win"
        );
        dialog.FillRows(
            "Categories",
            "GradeIcon | Word",
            "scoreattack/grade-5 | CLASS 5",
            "scoreattack/grade-4 | CLASS 4",
            "scoreattack/grade-3 | CLASS 3",
            "scoreattack/grade-2 | CLASS 2",
            "scoreattack/grade-1 | CLASS 1"
        );
        dialog.Find("Categories")![2].Get<Toggle>()!.IsOn = true;
        dialog.FillRows(
            "Content",
            "RankingIcon | RankingText | FaceIcon | CrownObje | PlayerNameText | ScoreText",
            "controls/medal-1 |  | 3416 | + | 声が小さい | 86,410",
            "controls/medal-2 |  | 3332 | - | ruzの門番 | 84,205",
            "controls/medal-3 |  | 3311 | - | おかわり三回 | 79,970",
            "controls/medal-plain | 4 | 3409 | - | 五分前集合 | 71,045",
            "controls/medal-plain | 5 | 3302 | - | たぶん猫 | 66,215",
            "controls/medal-plain | 6 | 3414 | - | 上から三冊め | 61,380",
            "controls/medal-plain | 7 | 3413 | - | つくね | 58,902"
        );
    }
}

/// <summary>The quest that comes next.</summary>
public sealed class ScoreAttackQuestInfoScreenSample : LayoutSample
{
    protected override void Open(Stage stage)
    {
        stage.Assets.Template("templates/samples/Room").Create(SceneLoader.Instance.mainContentGO);
        var page = OpenPage(stage, "scoreattack/ScoreAttackQuestInfoScreen", "スコアタ", "Score Attack");
        var quest = MasterVO.Instance.quest_masters.Find(static row => row.code == "code_quest_score_attack_0002")!;
        page.FillFile(
            $"{quest.name} | {quest.description}",
            quest.enemyUnitMasters![0],
            "town",
            "1004_0001 ×5",
            "1999_0020 ×2",
            "0010_0006 ×10"
        );
        page.SetAll("MyRecordScoreText | BaseScoreText", "24,560 | 2,500");
    }
}

/// <summary>Somebody who holds a place in three limits of cost.</summary>
public sealed class SpecialScoreAttackSceneManagerSample : LayoutSample
{
    protected override void Open(Stage stage)
    {
        var page = OpenPage(stage, "scoreattack/SpecialScoreAttackSceneManager", "イベント", "");
        page.Find("LogoImageGO")!.SetAll("NameText | NoteText", "ことば比べ | ひと息でどうぞ。拍手は、指先で。");
        page.Find("NameText")!.Get<Label>()!.Size = 40;
        page.SetAll(
            "FaceSceneController | RankNumberParent | TotalScoreText | OwnContributionText | CurrentContributionText",
            "face 3413 story_02 | 128 | 186,300pt | 186pt | 1,204,300pt"
        );
        page.FillRows(
            "ScoreItemParent",
            "CostText | SdParent | CrownImage | NonRecordSdImage | RankText | PointText",
            "コスト 60 | chip 3332 wait_R | + | - | 96位 | 84,200pt",
            "コスト 45 | chip 3232 wait_R | - | - | 210位 | 61,800pt",
            "コスト 35 | chip 3407 wait_R | - | - | 305位 | 40,300pt"
        );
    }
}

/// <summary>One class up after a term, and what the new class brings.</summary>
public sealed class RankUpAnimeManagerSample : LayoutSample
{
    public override IReadOnlyList<string> States => ["rewards"];

    protected override void Open(Stage stage)
    {
        page = OpenScreen(stage, "scoreattack/RankUpAnimeManager");
        var moment = page.Find("RankUpAnime")!;
        moment.Find("GradeChangeText")!.Set("一段上がりました");
        moment.Find("BeforeGradeImage")!.SetAll(". | GradeNumber", "scoreattack/grade-3 | 3");
        moment.Find("AfterGradeImage")!.SetAll(". | GradeNumber", "scoreattack/grade-4 | 4");
        moment.FillRows("ItemIconParent", "Item", "0000_0002 ×80", "1040_0001 ×2", "0010_0006 ×200");
    }

    public override void Enter(Stage stage, string state)
    {
        page.Find("RankUpAnime")!.Set("-");
        page.Find("AfterGradeImage")!.SetAll(". | GradeNumber", "scoreattack/grade-4 | 4");
        page.SetAll(
            "FaceSceneController | UnitNameText | UnitVoiceText | ResultText | ResultNote",
            @"face 3311 story_02 | ベッカ | ひとつ上がったね。お祝いに、もうひとつ握ったよ。\n……多いほうは、あたしの。 | CLASS 4になりました | 前期の得点 24,560 pt"
        );
        page.FillRows("KeepRewardItemParent", "Item", "0000_0001 ×4000", "1040_0001 ×1");
        page.FillRows("ScoreRewardItemParent", "Item", "0010_0006 ×245");
        page.FillRows("LoginRewardItemParent", "Item", "0010_0006 ×40");
    }

    private Node page = null!;
}
