/*
 * Opens the gacha windows with their own classes, fed from master data and hand-made results
 * instead of server answers. Each Show logs in, makes a window, initialises it and then opens it,
 * mostly through DialogManager or ScreenManager. Enter either works the open window by its toggles
 * and buttons or closes it and opens another with different data. StepOf supplies the odds tables
 * for both the probability dialog and the selection screen.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Gacha;
using Scenes.Gacha.Probability;
using Scenes.Shared.UnitList;

namespace Orvane.Tools;

/// <summary>The windows of the gacha scene one by one, without a server.</summary>
public sealed class GachaConfirmDialogSample : ISample
{
    public IReadOnlyList<string> States => ["ten times"];

    public void Show(Stage stage) => Open("code_gacha_0010_0001", 1);

    /// <summary>
    /// There is one state, so its name is not looked at. The first dialog is closed beforehand, or
    /// the second would open on top of it.
    /// </summary>
    public void Enter(Stage stage, string state)
    {
        DialogManager.CloseAll();
        Open("code_gacha_0040_0002", 10);
    }

    /// <summary>
    /// Show and Enter differ in the gacha and in ratio, 1 against 10; the 10 passed as second
    /// argument stays the same for both.
    /// </summary>
    private static void Open(string code, int ratio)
    {
        SampleGame.LogIn();
        var dialog = Dialogs.New<GachaConfirmDialog>();
        dialog.Initalize(code, 10, null, ratio);
        DialogManager.Open(dialog);
    }
}

public sealed class ProbabilityDialogSample : ISample
{
    public IReadOnlyList<string> States => ["last", "step", "notes", "fragments"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var gacha = MasterVO.Instance.GachaMasterDic["code_gacha_0011_0001"];
        var dialog = Dialogs.New<ProbabilityDialog>();
        // Gives the dialog steps 1 to 3, keyed by number. They all carry the same tables and
        // differ in step_count alone, which is enough for the step button to have somewhere to go.
        dialog.Initialize(gacha, Enumerable.Range(1, 3).ToDictionary(static step => step, step => StepOf(gacha.code, step)), static _ =>
        { });
        DialogManager.Open(dialog);
    }

    /// <summary>
    /// Works on the dialog that Show has opened. States without a branch of their own press a
    /// toggle: last takes TenthUnitToggle and notes takes NoteToggle.
    /// </summary>
    public void Enter(Stage stage, string state)
    {
        if (state == "step")
            stage.Root.Find("RightStepButtonGO")!.Get<Button>()!.Press();
        else if (state == "fragments")
        {
            // The unit tab comes first, then the exchange area is switched on by hand, so that
            // ChangeButton can be pressed whether or not this gacha would show the area itself.
            stage.Root.Find("UnitToggle")!.Get<Toggle>()!.IsOn = true;
            stage.Root.Find("ExChangeAreaGO")!.Active = true;
            stage.Root.Find("ChangeButton")!.Get<Button>()!.Press();
        }
        else
            stage.Root.Find(state == "last" ? "TenthUnitToggle" : "NoteToggle")!.Get<Toggle>()!.IsOn = true;
    }

    /// <summary>The last of ten is never common.</summary>
    internal static GachaStepMasterVO StepOf(string code, int step)
    {
        // A code without rows gives empty lists, not null. The second list keeps rarity 3 and
        // above: a row of rarity 2 is in the first list but not in the second.
        var table = MasterVO.Instance.gacha_item_masters.FindAll(row => row.gacha_code == code);
        return new()
        {
            gacha_code = code,
            step_count = step,
            gacha_item_masters = table,
            gacha_item_masters_sub = table.FindAll(static row => row.rarity > 2),
        };
    }
}

/// <summary>A card with six stamps.</summary>
public sealed class GachaStampCardDialogSample : ISample
{
    public IReadOnlyList<string> States => ["next", "note"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var dialog = Dialogs.New<GachaStampCardDialog>();
        dialog.Initialize(MasterVO.Instance.GachaMasterDic["code_gacha_0010_0001"], new GachaStampCardVO { gacha_count = 64 });
        DialogManager.Open(dialog);
    }

    /// <summary>
    /// RightArrow for next, NoteButton for the other state.
    /// </summary>
    public void Enter(Stage stage, string state) => stage.Root.Find(state == "next" ? "RightArrow" : "NoteButton")!.Get<Button>()!.Press();
}

/// <summary>The seventh stamp falls, and then what it brings is shown.</summary>
public sealed class StampCardManagerSample : ISample
{
    public IReadOnlyList<string> States => ["taken"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        // Made under the main content and never passed to DialogManager, unlike the dialogs in the
        // other samples; Initialize is the last call it gets here.
        var stamping = Dialogs.New<StampCardManager>(SceneLoader.Instance.mainContentGO);
        stamping.Initialize(
            MasterVO.Instance.GachaMasterDic["code_gacha_0010_0001"],
            new GachaResultVO
            {
                gacha_stamp_card = new GachaStampCardVO { gacha_count = 70 },
                stamp_card_items = [new GachaResultRewardVO { item = new ItemVO("code_item_1999_0005", 20), quantity = 20 }],
            }
        );
    }

    public void Enter(Stage stage, string state) => stage.Root.Find("StampCardNextButton")!.Get<Button>()!.Press();
}

public sealed class GachaSelectScreenSample : ISample
{
    public IReadOnlyList<string> States => ["filtering", "books", "details"];

    /// <summary>
    /// Picks two of the three the screen asks for, so the choice is seen unfinished. The clicks
    /// come after Open, which has already initialised the screen and put it up.
    /// </summary>
    public void Show(Stage stage)
    {
        var screen = Open("code_gacha_0010_0001", 3);
        foreach (string code in (string[])["code_item_0020_3311_01", "code_item_0020_3302_01"])
            screen.OnClickListItem(MasterVO.Instance.ItemMasterDic[code]);
    }

    /// <summary>
    /// The states filtering and details act on the screen from Show and return early. What remains
    /// is books, which closes that screen and opens one that asks for a single pick, then makes it.
    /// </summary>
    public void Enter(Stage stage, string state)
    {
        if (state == "filtering")
        {
            stage.Root.GetBelow<UnitFilterBalloon>()!.Show();
            return;
        }
        if (state == "details")
        {
            stage.Root.GetBelow<GachaSelectUnitListItem>()!.OnLongClick();
            return;
        }
        ScreenManager.CloseAllScreen();
        Open("code_gacha_0032_0001", 1).OnClickListItem(MasterVO.Instance.ItemMasterDic["code_item_0100_0000_01"]);
    }

    /// <summary>
    /// Returns the screen so that callers can click items on it. Step 1 is enough here, as StepOf
    /// gives all steps the same rows.
    /// </summary>
    private static GachaSelectScreen Open(string code, int count)
    {
        SampleGame.LogIn();
        var screen = Dialogs.New<GachaSelectScreen>();
        screen.Initialize(ProbabilityDialogSample.StepOf(code, 1), count, static _ => { });
        ScreenManager.Open(screen, behindHeader: false);
        return screen;
    }
}

/// <summary>What a draw has brought, and a gacha that was never drawn.</summary>
public sealed class GachaHistoryDialogSample : ISample
{
    public IReadOnlyList<string> States => ["empty"];

    /// <summary>
    /// The short codes get their common start in the Select: 1040_0001 becomes code_item_1040_0001.
    /// All six entries have quantity 1.
    /// </summary>
    public void Show(Stage stage) =>
        Open(
            new()
            {
                picked_at = "2026/12/05 21:07:00",
                items =
                [
                    .. "0020_3101_01 0020_3407_01 0001_3311_01 0100_0000_01 1040_0001 0020_3403_01"
                        .Split(' ')
                        .Select(static code => new GachaHistoryItemVO { item_code = "code_item_" + code, quantity = 1 }),
                ],
            }
        );

    /// <summary>
    /// A history with an empty list, not a null one, and with no picked_at. The filled dialog is
    /// closed first.
    /// </summary>
    public void Enter(Stage stage, string state)
    {
        DialogManager.CloseAll();
        Open(new() { items = [] });
    }

    private static void Open(GachaHistoryVO history)
    {
        SampleGame.LogIn();
        var dialog = Dialogs.New<GachaHistoryDialog>();
        dialog.Initialize(MasterVO.Instance.GachaMasterDic["code_gacha_0010_0001"], history);
        DialogManager.Open(dialog);
    }
}

/// <summary>Ten things come out of the drum.</summary>
public sealed class GetItemGachaDialogSample : ISample
{
    public IReadOnlyList<string> States => ["opened"];

    /// <summary>
    /// The dialog goes into a field because Enter carries on with this same one instead of opening
    /// another.
    /// </summary>
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        dialog = Dialogs.New<GetItemGachaDialog>();
        dialog.Initalize();
        DialogManager.Open(dialog, cannotCloseByModal: true);
    }

    public void Enter(Stage stage, string state)
    {
        // Nothing is drawn by chance: each master row of this gacha becomes one reward, so the
        // number of things follows the table. The rewards have to be set before OpenItem below
        // brings them out.
        dialog.SetUpDialog(
            new GachaResultVO
            {
                items =
                [
                    .. MasterVO
                        .Instance.gacha_item_masters.Where(static row => row.gacha_code == "code_gacha_0040_0001")
                        .Select(static row => new GachaResultRewardVO
                        {
                            item = new ItemVO(row.item_code, row.quantity),
                            quantity = row.quantity,
                        }),
                ],
            },
            static () => { }
        );
        dialog.OpenItem();
    }

    /// <summary>
    /// Null until Show has run, so Enter must come after it.
    /// </summary>
    private GetItemGachaDialog dialog = null!;
}

/// <summary>What a book teaches, and a weapon as it comes.</summary>
public sealed class GachaSkillDetailScreenSample : ISample
{
    public IReadOnlyList<string> States => ["weapon", "offer"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        GachaDetails.Open(MasterVO.Instance.ItemMasterDic[book]);
    }

    /// <summary>
    /// Apart from offer, which opens the same book as Show but through OpenOffer, the state leads
    /// to a weapon.
    /// </summary>
    public void Enter(Stage stage, string state)
    {
        DialogManager.CloseAll();
        if (state == "offer")
            GachaDetails.OpenOffer(MasterVO.Instance.ItemMasterDic[book]);
        else
            GachaDetails.Open(MasterVO.Instance.ItemMasterDic["code_item_0001_3311_01"]);
    }

    /// <summary>
    /// Shared by Show and the state offer, so that the two views can be compared on one book.
    /// </summary>
    private const string book = "code_item_0100_0000_03";
}
