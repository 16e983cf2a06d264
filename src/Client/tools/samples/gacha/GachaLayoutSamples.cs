/*
 * Fills the gacha dialogs and screens with fixed sample content, so that their layouts can be seen
 * without a draw. Each sample overrides Open, opens a template by its path and writes into its
 * nodes by name: SetAll for single nodes, FillRows for lists. Names and values are strings parted
 * by bars and matched by position, so a column added to one side needs a cell on the other. Both
 * stamp samples share FillCard. GachaSelectScreenSample also takes master data, because its unit
 * items and info panel are filled through their components.
 */
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.UnitList;

namespace Orvane.Tools;

public sealed class GachaConfirmDialogSample : LayoutSample
{
    /// <summary>
    /// The string is verbatim, so \n goes to SetAll as a backslash and an n, not as a line break.
    /// </summary>
    protected override void Open(Stage stage) =>
        OpenDialog(stage, "gacha/GachaConfirmDialog")
            .SetAll(
                "Waiting | ItemIcon | ItemName | RequireNum | HaveNum | Description",
                @"chip 3242 wait | 0000_0002 | 龍玉 | 500 | 1,250 | 龍玉を消費してガチャを10回行います\nよろしいですか？\n(龍玉は無償入手分から先に消費されます)"
            );
}

public sealed class ProbabilityDialogSample : LayoutSample
{
    protected override void Open(Stage stage)
    {
        var dialog = OpenDialog(stage, "gacha/ProbabilityDialog");
        dialog.SetAll(
            "PickUp | PickUpName | PickUpNote | UnitTotalProbabilityText | ProbabilityKindText",
            "face 3101 story_01 | オリエル | 灯守り | R：10.0%　SR：40.0%　SSR：35.0%　UR：12.0%　LR：3.0% | "
                + "[1回ガチャ]とSR以上一体確定の[10回ガチャ]の1～9枠目の提供割合"
        );
        // Nine columns, so nine cells in a row. The plus or minus in the seventh belongs to
        // PickUpGO: here the first two units have it on and the other four off.
        dialog.FillRows(
            "Content",
            "Face | NameText | AttrIcon | UnitKindIcon | UnitPositionIcon | UnitGroupIcon | PickUpGO | RarityText | ProbabilityText",
            $"3101 | オリエル | {attribute}light | icons/kind-41 | {position}rear | icons/force-mireth | + | LR | 0.429%",
            $"3242 | ハルマ | {attribute}dark | icons/kind-41 | {position}rear | icons/force-mireth | + | LR | 0.429%",
            $"3311 | ベッカ | {attribute}fire | icons/kind-22 | {position}front | icons/force-talvor | - | LR | 0.429%",
            $"3332 | セレス | {attribute}light | icons/kind-01 | {position}front | icons/force-quillon | - | LR | 0.429%",
            $"3302 | モルガ | {attribute}curse | icons/kind-11 | {position}middle | icons/force-corvin | - | LR | 0.429%",
            $"3313 | ヴァイス | {attribute}dark | icons/kind-31 | {position}middle | icons/force-quillon | - | LR | 0.429%"
        );
    }

    /// <summary>
    /// The rows above add the last part of the path, so {attribute}light becomes
    /// icons/attribute-light.
    /// </summary>
    private const string attribute = "icons/attribute-";
    private const string position = "controls/position-";
}

/// <summary>A card with six stamps, and the one that has just fallen after ten draws.</summary>
public sealed class GachaStampCardDialogSample : LayoutSample
{
    protected override void Open(Stage stage)
    {
        var dialog = OpenDialog(stage, "gacha/GachaStampCardDialog");
        dialog.SetAll("Keeper | KeeperName | KeeperText", "face 3417 story_01 | コヨミ | 期限は、守られています。");
        FillCard(dialog, stamps: 6);
    }

    /// <summary>
    /// Expects a screen that holds a GachaStampCard node. The value of stamps runs from 0 to 10,
    /// the places on the card; with justStamped the last of them is shown as falling instead of as
    /// already there.
    /// </summary>
    internal static void FillCard(Node screen, int stamps, bool justStamped = false)
    {
        var card = screen.Find("GachaStampCard")!;
        card.Find("NoticeText")!.Set("＊スタンプカードが最後まで埋まった後は1枚目の内容を繰り返します。");
        // Ten places in two lists of five: row 0 puts indexes 0 to 4 into ItemListParrent1, row 1
        // puts 5 to 9 into ItemListParrent2.
        for (int row = 0; row < 2; row++)
            card.FillRows(
                $"ItemListParrent{row + 1}",
                "Place | ItemIcon | NumText | CheckObject | GetEffect",
                [.. Enumerable.Range(row * 5, 5).Select(Line)]
            );

        string Line(int index)
        {
            // With stamps 7 and justStamped, index 6 is new: its CheckObject is off and its
            // GetEffect on. Indexes 0 to 5 are checked without the effect, and 7 to 9 have
            // neither. Without justStamped, all indexes below stamps are checked.
            bool isNew = justStamped && index == stamps - 1;
            return $"{index + 1} | {rewards[index].Item} | ×{rewards[index].Amount} | {(index < stamps && !isNew ? "+" : "-")} | {(isNew ? "+" : "-")}";
        }
    }

    /// <summary>
    /// Read by place on the card, so FillCard needs ten entries here; a shorter array would make
    /// Line fail on its index.
    /// </summary>
    private static readonly (string Item, int Amount)[] rewards =
    [
        ("1004_0001", 10),
        ("1999_0002", 5),
        ("1040_0001", 1),
        ("1110_0001", 1),
        ("1040_0002", 1),
        ("1004_0001", 10),
        ("1999_0005", 10),
        ("1040_0001", 1),
        ("1120_0001", 1),
        ("1151_0001", 1),
    ];
}

public sealed class StampCardManagerSample : LayoutSample
{
    protected override void Open(Stage stage)
    {
        var screen = OpenScreen(stage, "gacha/StampCardManager");
        screen.SetAll("Keeper | KeeperName | KeeperText", "face 3417 story_02 | コヨミ | 本日中に、押せました。");
        GachaStampCardDialogSample.FillCard(screen, stamps: 7, justStamped: true);
    }
}

public sealed class GachaSelectScreenSample : LayoutSample
{
    protected override void Open(Stage stage)
    {
        var screen = OpenScreen(stage, "gacha/GachaSelectScreen");
        screen.SetAll(
            "Portrait | TitleText | SubText | CounterText | OfferText",
            "face 3302 story_02 | 闘士を3人選択してください | 長押しで闘士の詳細を確認することが出来ます | 2/3 | えらんで三冊"
        );
        screen.FillRows("SelectedUnitIconFrameParent", ".", "+", "+", "+");
        // Two picked units over the three frames filled above, in step with the 2/3 in
        // CounterText. Change picked and that text together.
        screen.FillRows("SelectedUnitIconParent", ".", picked);
        screen.Find("UnitInfo")!.Get<UnitInfo>()!.Set(MasterVO.Instance.UnitMasterDic["code_unit_3302_01"]);
        // The rows have to exist before the loop below can index them; the plus signs merely
        // create one row for each offered unit.
        screen.FillRows("Content", ".", [.. offered.Select(static _ => "+")]);
        for (int i = 0; i < offered.Length; i++)
            screen.Find("Content")![i].Get<IntegrationUnitListItem>()!.UpdateContent(Offer(offered[i]));
    }

    /// <summary>
    /// Has to stay above offered: static fields are initialised in the order they are written, and
    /// offered spreads this array. The order of the numbers also decides the count that Offer
    /// gives.
    /// </summary>
    private static readonly string[] picked = ["3311", "3302"];
    private static readonly string[] offered =
    [
        .. picked,
        .. "3101 3242 3332 3313 3103 3232 3312 3231 3402 3405 3409 3413 3414 3416 3404 3406 3408 3410".Split(' '),
    ];

    /// <summary>
    /// IndexOf gives -1 for a unit that is not picked, so its count becomes 0. The picked ones
    /// count from 1: 3311 gets 1 and 3302 gets 2.
    /// </summary>
    private static IntegrationUnitListItemData Offer(string number) =>
        new()
        {
            situation = IntegrationUnitListItemData.eSITUATION.SelectGacha,
            _itemMasterVO = MasterVO.Instance.ItemMasterDic[$"code_item_0020_{number}_01"],
            IsSelected = picked.Contains(number),
            count = Array.IndexOf(picked, number) + 1,
        };
}
