/*
 * Fills the training camp windows, from the list of camps through one camp's details and its
 * running state to the result, with fixed text and pictures. As layout samples they open a
 * template and write to its nodes by name with SetAll and FillRows. TrainingCampDetailDialogSample
 * also takes units from App.core and hands them to the list's components.
 * TrainingCampRunningDialogSample alone has a second state, reached by changing the open dialog.
 */
using Orvane.Core;
using Orvane.SceneController;
using Scenes.Shared.UnitList;

namespace Orvane.Tools;

public sealed class TrainingCampDialogSample : LayoutSample
{
    protected override void Open(Stage stage)
    {
        var dialog = OpenDialog(stage, "garden/TrainingCampDialog", "places/study");
        const string columns =
            "TrainingCampBgImage | EndTimeBaseImageGameObject | EndTimeText | TrainingCampNameText | TrainingCampLevelText | TrainingCampTimeText | TrainingCampButtonText";
        // The order of these rows is what FillRewards counts by. Where the second cell is a minus,
        // the end time is off and its text is left empty.
        dialog.FillRows(
            "Content",
            columns,
            $"{picture}1 | - |  | 地下書庫の整理 | 合宿Lv.1 | 00:42:07 | 合宿中",
            $"{picture}3 | + | あと10日 | セレスの朝げいこ | 合宿Lv.3 | 08:00:00 | ここに出撃▶",
            $"{picture}2 | - |  | よその書庫の大そうじ | 合宿Lv.2 | 04:00:00 | ここに出撃▶"
        );
        // Has to follow the rows above, as it looks up a camp by its place in Content: 0 is the
        // first row, 2 the last.
        FillRewards(dialog, 0, "0000_0001", "1020_0001");
        FillRewards(dialog, 1, "1020_0003", "0100_0000_02", "1180_0001");
        FillRewards(dialog, 2, "1020_0002", "0100_0000_01");
    }

    private const string picture = "texture2d/training_camp/training_camp_000";

    /// <summary>
    /// Each item code becomes one row in that camp's own reward list, so the camps can have
    /// different numbers of rewards.
    /// </summary>
    private static void FillRewards(Node dialog, int camp, params string[] items) =>
        dialog.Find("Content")![camp].FillRows("RewardItemGroupParent", ".", items);
}

public sealed class TrainingCampDetailDialogSample : LayoutSample
{
    protected override void Open(Stage stage)
    {
        var dialog = OpenDialog(stage, "garden/TrainingCampDetailDialog", "places/study");
        dialog.SetAll(
            "Picture | HeaderText | RequiredTimeText | SuccessRateText | LeftTimer | LeftTimerText",
            "texture2d/training_camp/training_camp_0003 | セレスの朝げいこ | 08:00:00 | 高 | + | 開催終了まで 9日 12:40"
        );
        dialog.FillRows("RewardItemGroupParent", ".", "1020_0003", "0100_0000_02", "1180_0001");
        dialog.FillRows(
            "BonusTexts",
            "Tick | BonusText",
            "+ | レベル20以上が3人以上",
            "+ | 魂ランクB以上が2人以上",
            "- | フレアキャストのレベル合計が5以上",
            "+ | セレスがいる"
        );
        // Five places for a party of four, so the last one is seen empty.
        dialog.FillRows("Places", ".", "+", "+", "+", "+", "+");
        dialog.FillRows("FaceIconParent", ".", party);
        var units = App.core.unitVOs;
        var list = dialog.Find("GardenUnitWindow")!;
        // The rows are created first and filled by the loop below, which reads units 0 to 8; the
        // player therefore needs at least nine.
        list.FillRows("Content", ".", [.. units.Take(9).Select(static _ => "+")]);
        for (int i = 0; i < 9; i++)
            list.Find("Content")![i].Get<IntegrationUnitListItem>()!.UpdateContent(Row(units[i]));
    }

    /// <summary>
    /// The order counts: it sets both the faces in the dialog and the numbers Row gives to the
    /// units in the list.
    /// </summary>
    private static readonly string[] party = ["3332", "3101", "3312", "3311"];

    private static IntegrationUnitListItemData Row(VO.UnitVO unit)
    {
        // A unit belongs to the party if its code contains one of the numbers. For 3101 the place
        // is 1, so it is selected with count 2. For a unit outside the party FindIndex gives -1,
        // so it is not selected and its count is 0.
        int place = Array.FindIndex(party, number => unit.unit_code.Contains(number, StringComparison.Ordinal));
        return new()
        {
            situation = IntegrationUnitListItemData.eSITUATION.Garden,
            unitVO = unit,
            IsSelected = place >= 0,
            count = place + 1,
        };
    }
}

/// <summary>They are still at it, or back already.</summary>
public sealed class TrainingCampRunningDialogSample : LayoutSample
{
    public override IReadOnlyList<string> States => ["back"];

    /// <summary>
    /// Changes the open dialog in place: the winner's pose replaces the attack, the enemy goes and
    /// the timer shows the end. Name, rewards and success ratio stay as Open has set them.
    /// </summary>
    public override void Enter(Stage stage, string state)
    {
        stage.Root.SetAll("UnitChipParent | EnemyChipParent | CountdownTimer", "chip 3312 win | - | 合宿完了");
        ShowButtons(stage.Root, isRunning: false);
    }

    protected override void Open(Stage stage)
    {
        var dialog = OpenDialog(stage, "garden/TrainingCampRunningDialog", "places/study");
        dialog.SetAll(
            "UnitChipParent | EnemyChipParent | TrainingCampNameText | CountdownTimer | SuccessRatioText",
            "chip 3312 attack_R | enemy 0002 wait | 地下書庫の整理 | 00:42:07 | 高"
        );
        dialog.FillRows("RewardItemGroupParent", ".", "0000_0001", "1020_0001");
        ShowButtons(dialog, isRunning: true);
    }

    /// <summary>
    /// Called from both Open and Enter, so that the three buttons change together: a running camp
    /// can be quit or shortened, and one that is back can only be completed.
    /// </summary>
    private static void ShowButtons(Node dialog, bool isRunning)
    {
        dialog.Find("CompleteButton")!.Get<Button>()!.Interactable = !isRunning;
        dialog.Find("QuitButton")!.Get<Button>()!.Interactable = isRunning;
        dialog.Find("ShortenedButton")!.Get<Button>()!.Interactable = isRunning;
    }
}

public sealed class TrainingCampResultSample : LayoutSample
{
    protected override void Open(Stage stage)
    {
        // The reward cells carry an amount after the code, as in 1020_0001 ×4, where the other
        // camp windows give the code alone.
        var screen = OpenScreen(stage, "garden/TrainingCampResult");
        screen.SetAll("GreatSuccessEffect | TrainingCampName", "+ | 地下書庫の整理");
        screen.FillRows("Party", "Chip", "chip 3312 win", "chip 3311 dance_1", "chip 3101 win", "chip 3232 wait", "chip 3403 win");
        screen.FillRows("DropItems", ".", "0000_0001 ×2000", "1020_0001 ×4", "1999_0005 ×6", "1180_0001 ×1");
    }
}
