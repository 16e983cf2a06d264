/*
 * Shows four dialogs about repeated battles, one at a time. Show logs in and opens the first;
 * Enter closes it and opens the one for the state. Tower, Skip and Result each create a dialog and
 * initialize it before DialogManager opens it. The callbacks they pass are empty.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.World;

namespace Orvane.Tools;

/// <summary>How often to fight for a quest and up a tower; how many battles to skip, and what they bring.</summary>
public sealed class RepeatDialogsSample : ISample
{
    public IReadOnlyList<string> States => ["tower", "skip", "result"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var dialog = Dialogs.New<AutoRepeatDialog>();
        dialog.Initialize(quest, static (_, _) => { });
        DialogManager.Open(dialog);
    }

    public void Enter(Stage stage, string state)
    {
        // The dialog before goes without animation, as the next is opened in the same call.
        DialogManager.CloseWithoutAnimation();
        DialogManager.Open(
            state switch
            {
                "tower" => Tower(),
                "skip" => Skip(),
                _ => Result(),
            }
        );
    }

    private const string quest = "code_quest_free_0102_01";

    private static TowerAutoRepeatDialog Tower()
    {
        var dialog = Dialogs.New<TowerAutoRepeatDialog>();
        dialog.Initialize(static _ => { });
        return dialog;
    }

    private static SpeedTicketDialog Skip()
    {
        var dialog = Dialogs.New<SpeedTicketDialog>();
        dialog.Initialize(quest, static _ => { });
        return dialog;
    }

    private static SpeedTicketResultDialog Result()
    {
        var dialog = Dialogs.New<SpeedTicketResultDialog>();
        // Three battles: one with money and an item, one with neither, and one with both again.
        // Reward turns the null into an empty list of items, not into a list with an empty entry.
        dialog.Iniailize([Reward(2250, "code_item_1999_0011"), Reward(0, null), Reward(48_000, "code_item_1020_0001")], static () => { });
        return dialog;
    }

    /// <param name="item">Some battles bring none.</param>
    private static BattleRewardVO Reward(int money, string? item) =>
        new()
        {
            money = money,
            exp = 80,
            battleRewardItemVOs = item is null ? [] : [new() { reward_item = new() { item = new(item, 1) } }],
        };
}
