/*
 * Opens the dialogs that tell of rewards, ranks, action points, enemies and newly opened quests.
 * Each sample logs in, bends the player's data or picks master rows to suit its dialog, fills the
 * dialog and only then opens it. The changes go into the shared player and game data, so they have
 * to be made after the login and before the dialog is built.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Tools;

/// <summary>A full page of things; then the fighters who came with them.</summary>
public sealed class GetItemDialogSample : ISample
{
    public IReadOnlyList<string> States => ["duel", "second page", "units", "crowd"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        // Amounts grow by 7 so that each cell differs: 1, 8, 15 and so on up to 64 for the tenth.
        // The third, with 15, is marked as a bonus drop.
        var items = App.core.items.Take(10).Select((item, i) => new ItemVO(item.item_code, 1 + i * 7) { isBonusDrop = i == 2 });
        DialogManager.Open(dialog = GetItemDialog.Build([.. items], "以下のアイテムを入手しました", null, App.core.unitVOs.GetRange(0, 3)));
    }

    public void Enter(Stage stage, string state)
    {
        if (state == "crowd")
        {
            DialogManager.CloseWithoutAnimation();
            // No items, only fighters; GetRange throws if the player has fewer than 14.
            DialogManager.Open(GetItemDialog.Build([], "以下のアイテムを入手しました", unitVOs: App.core.unitVOs.GetRange(0, 14)));
            return;
        }
        if (state == "duel")
        {
            dialog.SetPvpPoint(isWin: true, winCount: 7, itemCount: 12340);
            return;
        }
        // One click leads to the second page; "units" clicks once more after a delay of 1 to get
        // to the fighters.
        dialog.OnClick();
        if (state == "units")
            stage.Timers.Delay(1, dialog.OnClick);
    }

    /// <summary>
    /// Kept from Show, because Enter goes on with the same dialog.
    /// </summary>
    private GetItemDialog dialog = null!;
}

public sealed class PlayerRankUpDialogSample : ISample
{
    public void Show(Stage stage)
    {
        var player = SampleGame.LogIn();
        // The experience is set to the total for two ranks above the present one, so a player of
        // rank 10 gets that of rank 12. The table must have that row.
        player.rank_exp = MasterVO.Instance.player_rank_masters.Find(row => row.rank == player.rank + 2)!.total_required_exp;
        var dialog = Dialogs.New<PlayerRankUpDialog>();
        dialog.Initialize(null, null, isAfterBattle: false, autoClose: false);
        DialogManager.Open(dialog, createFirstModal: true);
    }
}

public sealed class ApHealDialogSample : ISample
{
    public IReadOnlyList<string> States => ["more"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        App.core.gameInfoVO.max_ap = 999;
        // Both paid values are set to 100, after the maximum has been raised to 999, so that there
        // is something to heal with and room for it.
        App.core.gameInfoVO.paid_ap = App.core.gameInfoVO.paid_ap_power = 100;
        DialogManager.Open(ApHealDialog.Build());
    }

    public void Enter(Stage stage, string state) => stage.Root.Find("PlusButton")!.Get<Button>()!.Press();
}

public sealed class EnemyInfoDialogSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        // Takes the quest with the most kinds of enemy; a quest without an enemy list counts as 0.
        var quest = MasterVO.Instance.quest_masters.MaxBy(row => row.enemyUnitMasters?.Count ?? 0)!;
        var dialog = Dialogs.New<EnemyInfoDialog>();
        // The counts stand in the same order as the enemies, one for each.
        dialog.Initialize(quest.enemyUnitMasters!, [.. quest.enemyUnitMasters!.Select(enemy => quest.GetEnemyNum(enemy.code))]);
        DialogManager.Open(dialog);
    }
}

public sealed class NewReleaseDialogSample : ISample
{
    public IReadOnlyList<string> States => ["area"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var dialog = Dialogs.New<NewReleaseDialog>();
        // Only the first five free quests are listed, or fewer if there are not so many.
        dialog.SetQuest(
            MasterVO.Instance.quest_masters.Where(quest => quest.kind == (int)QuestMasterVO.KIND.FREE).Take(5),
            static () => { }
        );
        DialogManager.Open(dialog);
    }

    public void Enter(Stage stage, string state)
    {
        // The quest dialog is hidden, and a new one is filled with an area instead.
        stage.Root.GetBelow<NewReleaseDialog>()!.Hide();
        var dialog = Dialogs.New<NewReleaseDialog>();
        dialog.SetAria(MasterVO.Instance.area_masters[0], static () => { });
        DialogManager.Open(dialog);
    }
}

public sealed class CheckRequiredQuestDialogSample : ISample
{
    public void Show(Stage stage)
    {
        // With the player's quests cleared, no quest in the list has a record of his.
        SampleGame.LogIn().quests.Clear();
        DialogManager.Open(CheckRequiredQuestDialog.Build(MasterVO.Instance.quest_masters));
    }
}
