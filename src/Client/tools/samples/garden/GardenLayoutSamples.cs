using Orvane.Core;
using Orvane.SceneController;
using Scenes.Shared.UnitList;

namespace Orvane.Tools;

/// <summary>A furnished room below the windows of the garden.</summary>
public abstract class GardenLayoutSample : LayoutSample
{
    protected static Node OpenWindow(Stage stage, string template)
    {
        var room = OpenPage(stage, "samples/GardenRoom", "白の部屋", "Room");
        return stage.Assets.Template("templates/" + template).Create(room);
    }

    protected static void FillCategories(Node window, int chosen)
    {
        window.FillRows("Categories", "Word", "テーマ", "家具", "小物", "ラグ", "床", "壁紙", "壁掛", "吊り");
        window.Find("Categories")![chosen].Get<Toggle>()!.IsOn = true;
    }
}

public sealed class ShopBuildingWindowSample : GardenLayoutSample
{
    protected override void Open(Stage stage)
    {
        var window = OpenWindow(stage, "garden/ShopBuildingWindow");
        FillCategories(window, chosen: 1);
        window.SetAll("CurrencyNumText | FooterText", "540 | 家具：すべて");
        window.FillRows(
            "Content",
            "GardenObjectIcon | CostText | NewBadge | BuildingNameText | StatusText | PriceText | HaveNumText | Disable | Disable/Text",
            $"{piece}0109_01 | 5 | + | 小声のピアノ | 回復力＋2 | 200 | ×0 | - | ",
            $"{piece}0107_01 | 2 | - | 返却の棚 | 防御力＋1 | 200 | ×2 | - | ",
            $"{piece}0104_01 | 3 | - | 読みかけソファ | HP＋10 | 300 | ×1 | - | ",
            $"{piece}0108_01 | 3 | - | 月夜の屏風 | 敏捷性＋1 | 300 | ×10 | + | 所持上限",
            $"{piece}0102_01 | 4 | + | 本のしみ抜き風呂 | 毒耐性＋1% | 400 | ×0 | - | ",
            $"{piece}0103_01 | 6 | - | 表紙ぶとん | HP＋20 | 600 | ×1 | - | "
        );
    }

    internal const string piece = "texture2d/garden_thumbnail/th_furniture_";
}

public sealed class HaveBuildingWindowSample : GardenLayoutSample
{
    protected override void Open(Stage stage)
    {
        const string piece = ShopBuildingWindowSample.piece;
        var window = OpenWindow(stage, "garden/HaveBuildingWindow");
        FillCategories(window, chosen: 1);
        window.Find("FooterText")!.Set("家具：設置数 5/40");
        window.FillRows(
            "Content",
            "GardenObjectIcon | CostText | BuildingNameText | StatusText | InfoButton | Disable | Disable/Text",
            $"{piece}0106_01 | 1 | 司書のイス | 攻撃力＋1 | - | - | ",
            $"{piece}0110_01 | 1 | 遅れる時計 | 敏捷性＋1 | - | - | ",
            $"{piece}0701_01 | 4 | 灯りのなる木 | 生産する | + | - | ",
            $"{piece}0109_01 | 5 | 小声のピアノ | 回復力＋2 | - | - | ",
            $"{piece}0104_01 | 3 | 読みかけソファ | HP＋10 | - | + | 設置済み",
            $"{piece}0107_01 | 2 | 返却の棚 | 防御力＋1 | - | + | 設置済み",
            $"{piece}0105_01 | 4 | お茶の机 | 敏捷性＋1 | - | + | 設置済み"
        );
    }
}

public sealed class TrainingCampDialogSample : LayoutSample
{
    protected override void Open(Stage stage)
    {
        var dialog = OpenDialog(stage, "garden/TrainingCampDialog", "places/study");
        const string columns =
            "TrainingCampBgImage | EndTimeBaseImageGameObject | EndTimeText | TrainingCampNameText | TrainingCampLevelText | TrainingCampTimeText | TrainingCampButtonText";
        dialog.FillRows(
            "Content",
            columns,
            $"{picture}1 | - |  | 地下書庫の整理 | 合宿Lv.1 | 00:42:07 | 合宿中",
            $"{picture}3 | + | あと10日 | セレスの朝げいこ | 合宿Lv.3 | 08:00:00 | ここに出撃▶",
            $"{picture}2 | - |  | よその書庫の大そうじ | 合宿Lv.2 | 04:00:00 | ここに出撃▶"
        );
        FillRewards(dialog, 0, "0000_0001", "1020_0001");
        FillRewards(dialog, 1, "1020_0003", "0100_0000_02", "1180_0001");
        FillRewards(dialog, 2, "1020_0002", "0100_0000_01");
    }

    private const string picture = "texture2d/training_camp/training_camp_000";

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
        dialog.FillRows("Places", ".", "+", "+", "+", "+", "+");
        dialog.FillRows("FaceIconParent", ".", party);
        var units = App.core.unitVOs;
        var list = dialog.Find("GardenUnitWindow")!;
        list.FillRows("Content", ".", [.. units.Take(9).Select(static _ => "+")]);
        for (int i = 0; i < 9; i++)
            list.Find("Content")![i].Get<IntegrationUnitListItem>()!.UpdateContent(Row(units[i]));
    }

    private static readonly string[] party = ["3332", "3101", "3312", "3311"];

    private static IntegrationUnitListItemData Row(VO.UnitVO unit)
    {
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
        var screen = OpenScreen(stage, "garden/TrainingCampResult");
        screen.SetAll("GreatSuccessEffect | TrainingCampName", "+ | 地下書庫の整理");
        screen.FillRows("Party", "Chip", "chip 3312 win", "chip 3311 dance_1", "chip 3101 win", "chip 3232 wait", "chip 3403 win");
        screen.FillRows("DropItems", ".", "0000_0001 ×2000", "1020_0001 ×4", "1999_0005 ×6", "1180_0001 ×1");
    }
}
