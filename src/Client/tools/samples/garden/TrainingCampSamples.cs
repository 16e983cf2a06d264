/*
 * Shows the training camp dialogs: the camps, the choice of a party, a party under way and its
 * result. They all start from SampleCamp.Begin, which furnishes a room and makes sure that the
 * player has a party at a camp, running or already over. The samples then initialize their dialog
 * with that state and open it, and some keep it in a field for Enter to click on.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Garden.TrainingCamp;

namespace Orvane.Tools;

/// <summary>A player with a party at one camp, who is at home otherwise.</summary>
internal static class SampleCamp
{
    /// <summary>
    /// The minutes count from now to the party's end, so a negative number gives one that is over.
    /// They have no effect when the player already has a party of his own, since that one is
    /// returned untouched.
    /// </summary>
    public static TrainingCampPartyVO Begin(Stage stage, double minutesLeft = 42)
    {
        SampleRoom.Furnish(stage);
        var units = App.core.unitVOs;
        // The server's player may have nobody at a camp.
        if (App.core.playerVO.progress_training_camp_parties.TrueForAll(static party => party.id == sampleId))
            App.core.playerVO.progress_training_camp_parties =
            [
                new TrainingCampPartyVO
                {
                    // Marks the party as the sample's. The check above also passes when the list
                    // is empty or holds only this party, so each call makes it anew with the new
                    // end.
                    id = sampleId,
                    training_camp_code = Camp(1).code,
                    status = (int)TrainingCampPartyVO.STATUS.RUNNING,
                    success_ratio = 650,
                    unit_ids = [units[2].id, units[3].id, units[0].id, units[1].id, units[9].id],
                    end_at = App.Now.AddMinutes(minutesLeft).ToString("yyyy/MM/dd HH:mm:ss"),
                },
            ];
        // The list can't be empty here: either it held another party, or it has just been filled.
        return App.core.playerVO.progress_training_camp_parties[0];
    }

    /// <summary>No party of a server's has it.</summary>
    private const int sampleId = 0;

    /// <summary>
    /// The number must be a single digit, as the zeros before it are fixed: 3 gives
    /// code_training_camp_0003. An unknown camp gives null.
    /// </summary>
    public static TrainingCampMasterVO Camp(int number) =>
        MasterVO.Instance.training_camp_masters.Find(camp => camp.code == $"code_training_camp_000{number}")!;
}

/// <summary>
/// The dialog of the camps, with a party out or, for "back", one whose time is up.
/// </summary>
public sealed class TrainingCampDialogSample : ISample
{
    public IReadOnlyList<string> States => ["back"];

    public void Show(Stage stage) => Open(stage, minutesLeft: 42);

    public void Enter(Stage stage, string state)
    {
        // The first dialog has to go before another is opened on the changed party.
        DialogManager.CloseWithoutAnimation();
        Open(stage, minutesLeft: -1);
    }

    private static void Open(Stage stage, double minutesLeft)
    {
        SampleCamp.Begin(stage, minutesLeft);
        var dialog = Dialogs.New<TrainingCampDialog>();
        dialog.Initialize(null, null);
        DialogManager.Open(dialog);
    }
}

/// <summary>Four have been chosen; one place is free.</summary>
public sealed class TrainingCampDetailDialogSample : ISample
{
    public IReadOnlyList<string> States => ["shorten"];

    public void Show(Stage stage)
    {
        // Comes first, so that the party's units count as away and are left out of the free ones
        // below.
        SampleCamp.Begin(stage);
        dialog = Dialogs.New<TrainingCampDetailDialog>();
        dialog.Initialize(SampleCamp.Camp(3), null, null, null);
        var free = App.core.unitVOs.Where(static unit => !App.core.playerVO.TrainingCampPartyIds.Contains(unit.id));
        // True sorts before false in descending order, and the sort is stable: the unit with this
        // code comes first if it is free, then three others in their usual order.
        foreach (var unit in free.OrderByDescending(static unit => unit.unit_code == "code_unit_3332_01").Take(4))
            dialog.Node.GetBelow<Scenes.Garden.UnitList.GardenUnitListWindow>()!.OnClickUnitListItem(unit);
        DialogManager.Open(dialog);
    }

    public void Enter(Stage stage, string state) => dialog.OnClickShortenedButton();

    private TrainingCampDetailDialog dialog = null!;
}

/// <summary>They are still at it, or wait to be fetched.</summary>
public sealed class TrainingCampRunningDialogSample : ISample
{
    public IReadOnlyList<string> States => ["shorten", "party", "back"];

    public void Show(Stage stage) => dialog = Open(SampleCamp.Begin(stage));

    /// <summary>
    /// For "back" a new dialog is opened on a party that ended a minute ago, because the time left
    /// is given through the party.
    /// </summary>
    public void Enter(Stage stage, string state)
    {
        if (state == "shorten")
            dialog.OnClickShortenedButton();
        else if (state == "party")
            dialog.OnClickUnitListButton();
        else
            Open(SampleCamp.Begin(stage, minutesLeft: -1));
    }

    private TrainingCampRunningDialog dialog = null!;

    private static TrainingCampRunningDialog Open(TrainingCampPartyVO party)
    {
        var dialog = Dialogs.New<TrainingCampRunningDialog>();
        dialog.Initialize(party, null, null, null);
        DialogManager.Open(dialog);
        return dialog;
    }
}

/// <summary>
/// What a party brings home after a great success, in front of the other screens.
/// </summary>
public sealed class TrainingCampResultSample : ISample
{
    public IReadOnlyList<string> States => ["finds"];

    public void Show(Stage stage)
    {
        var party = SampleCamp.Begin(stage);
        result = Dialogs.New<TrainingCampResult>(ScreenManager.instance.frontDialog);
        // The last argument removes the result's own node, which is why the result must be created
        // and assigned before this call.
        result.Initialize(
            party,
            [new("code_item_0000_0001", 2000), new("code_item_1020_0001", 4)],
            isGreatSuccess: true,
            result.Node.Destroy
        );
        result.Show(autoClose: false);
    }

    public void Enter(Stage stage, string state)
    {
        // Both delays start now, so the clicks come at 1.2 and 1.4 seconds. The second must stay
        // later than the first.
        stage.Timers.Delay(allAreThere, result.OnClick);
        stage.Timers.Delay(allAreThere + aMoment, result.OnClick);
    }

    private const float allAreThere = 1.2f;
    private const float aMoment = 0.2f;

    private TrainingCampResult result = null!;
}
