/*
 * Shows single pieces of the arena without their screens. Most samples go through
 * SamplePiece.Open, which logs in, lays a room into the main content and creates the piece from
 * the template that bears its class name. The sample then fills the piece by hand, and keeps it in
 * a field where Enter has to fill it again.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.InfluenceBattle;
using Scenes.PvP;
using Scenes.Shared.UnitList;

namespace Orvane.Tools;

// Pieces of the arena that no screen opens yet.

public sealed class PvPDisplayRecordSample : ISample
{
    public IReadOnlyList<string> States => ["war", "unplaced"];

    public void Show(Stage stage)
    {
        record = SamplePiece.Open<PvPDisplayRecord>(stage);
        record.Initialize(EVENT_KINDS.Pvp, 12);
    }

    /// <summary>
    /// The same piece is filled again, now for the clan event: 37 for "war", and 0 for "unplaced".
    /// </summary>
    public void Enter(Stage stage, string state) => record.Initialize(EVENT_KINDS.Clan, state == "war" ? 37 : 0);

    private PvPDisplayRecord record = null!;
}

/// <summary>
/// The states are the beginnings of node names: "MainPrize" presses "MainPrizeButton". A new state
/// therefore needs a toggle with a matching name.
/// </summary>
public sealed class PvPEventDetailGroupSample : ISample
{
    public IReadOnlyList<string> States => ["HowToPlay", "MainPrize"];

    public void Show(Stage stage) => SamplePiece.Open<PvPEventDetailGroup>(stage);

    public void Enter(Stage stage, string state) => stage.Root.Find(state + "Button")!.Get<Toggle>()!.IsOn = true;
}

/// <summary>
/// A dialog, not a piece of a screen, so it goes through Dialogs and DialogManager and has to log
/// in and lay the room by itself.
/// </summary>
public sealed class PvPAccumulatedRewardDialogSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        stage.Assets.Template("templates/samples/Room").Create(SceneLoader.Instance.mainContentGO);
        var dialog = Dialogs.New<PvPAccumulatedRewardDialog>();
        dialog.Initialize(ItemMasterVO.PVP_COIN, 30);
        DialogManager.Open(dialog);
    }
}

/// <summary>
/// Shows the prizes of a won battle, 30 arena coins and 1 of the money item, with no battle behind
/// it.
/// </summary>
public sealed class GetItemDisplaySample : ISample
{
    public void Show(Stage stage) =>
        SamplePiece
            .Open<GetItemDisplay>(stage)
            .Initialize(
                new() { winRewardItemVOs = [Prize(ItemMasterVO.PVP_COIN, 30), Prize(ItemMasterVO.MONEY_ITEM_CODE, 1)] },
                isWin: true
            );

    /// <summary>
    /// Wraps an item code and its count in the two layers that the display expects.
    /// </summary>
    private static BattleRewardItemVO Prize(string code, int count) => new() { reward_item = new() { item = new(code, count) } };
}

/// <summary>
/// Won at first, then lost. Setting is called again on the same piece, with two rows both times.
/// </summary>
public sealed class PvPResultSample : ISample
{
    public IReadOnlyList<string> States => ["lost"];

    public void Show(Stage stage)
    {
        result = SamplePiece.Open<PvPResult>(stage);
        result.Setting(isWin: true, rows: 2);
    }

    public void Enter(Stage stage, string state) => result.Setting(isWin: false, rows: 2);

    private PvPResult result = null!;
}

/// <summary>
/// Only the winning picture is shown, so there are no states.
/// </summary>
public sealed class PvPResultImageSample : ISample
{
    public void Show(Stage stage) => SamplePiece.Open<PvPResultImage>(stage).CreateResultImage(isWin: true);
}

/// <summary>With a quest of the code that it asks for, which the game's rows don't have.</summary>
public sealed class PvPBattleConfirmationSample : ISample
{
    public IReadOnlyList<string> States => ["parties", "ready"];

    public void Show(Stage stage)
    {
        var panel = SamplePiece.Open<PvPBattleConfirmation>(stage);
        var rows = MasterVO.Instance;
        // The quest must be there before the panel is initialized. An existing quest that allows
        // the full number of parties is entered under this code; the indexer replaces an entry of
        // the same key, so showing the sample twice does no harm.
        rows.QuestMasterDic["11011"] = rows.quest_masters.Find(static quest => quest.party_count_limit == PartyVO.MAX_PARTY_NUM)!;
        SampleGame.ForgetRows();
        panel.Initialzie();
    }

    public void Enter(Stage stage, string state)
    {
        // Opens the party screen, which "parties" leaves open. "ready" closes it again and so
        // returns to the panel.
        stage.Root.Find("PartyEditButton")!.Get<Button>()!.Press();
        if (state == "ready")
            stage.Root.GetBelow<PartyEditScreen>()!.Close();
    }
}

/// <summary>
/// The button is pressed as soon as it is created, so the piece is seen in its pressed state.
/// </summary>
public sealed class InfluenceSelectedTeamButtonSample : ISample
{
    public void Show(Stage stage) => SamplePiece.Open<InfluenceSelectedTeamButton>(stage).myButton.Press();
}

/// <summary>
/// The class name is part of the path: PvPResult comes from "templates/versus/PvPResult". Renaming
/// a class without its template breaks its sample.
/// </summary>
internal static class SamplePiece
{
    /// <summary>Opens a part of a screen by itself.</summary>
    public static T Open<T>(Stage stage)
        where T : Component
    {
        // Login comes before the main content is used, and the room is created before the piece.
        SampleGame.LogIn();
        var parent = SceneLoader.Instance.mainContentGO;
        stage.Assets.Template("templates/samples/Room").Create(parent);
        return stage.Assets.Template("templates/versus/" + typeof(T).Name).Create<T>(parent);
    }
}
