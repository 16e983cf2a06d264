/*
 * Shows the file of a tower's step for handmade runs. Show opens the plain file; Enter leaves it
 * and opens the event tower's file, over which the advice and rule states lay a dialog. Run makes
 * the data for both: it takes the first tower of a kind and stands before its first step that
 * passes a test.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.World;

namespace Orvane.Tools;

/// <summary>The file of a tower's next step, that of an event's tower, and the advice for it.</summary>
public sealed class TowerFilesSample : ISample
{
    public IReadOnlyList<string> States => ["event", "extra", "advice", "rule"];

    public void Show(Stage stage)
    {
        // LogIn runs first, as its result is what the global menu is initialized with.
        SceneLoader.Instance.globalMenu.Initialize(SampleGame.LogIn());
        var file = Dialogs.New<TowerQuestInfoScreen>();
        file.Initialize(Run(TowerMasterVO.KINDS.YOMOTU, static step => step.chests is { Count: > 0 }), null);
        Open(file);
    }

    public void Enter(Stage stage, string state)
    {
        // Leaves the file that Show or the last state has opened before a new one comes.
        ScreenManager.Return();
        // The extra state wants an extra step; the others want an ordinary step with a guide
        // description, which the advice dialog below depends on. This search runs for the event
        // state too, though its run is replaced just after, so a fitting step must exist then as
        // well.
        var run = Run(TowerMasterVO.KINDS.YOMOTU, step =>
            state == "extra" ? step.extra_flg : step.guide_description is not null && !step.extra_flg
        );
        if (state == "event")
            run = Run(TowerMasterVO.KINDS.TOWER, static step => step.chests is { Count: > 0 });
        var step = run.currentTowerStepMasterVO;
        var file = Dialogs.New<EventTowerQuestInfoScreen>();
        file.InitializeEventTower(run, step);
        // The picture comes through a callback, so the file may open before its title image is
        // there.
        SceneLoader.Instance.LoadAssetBundleAsync<Picture>(run.masterVO!.bannerPath, file.SetTitleImage);
        Open(file);
        // Event and extra end here, so the description read below comes from a step that was
        // chosen for having one.
        if (state is not ("advice" or "rule"))
            return;
        var advice = Dialogs.New<TowerDescriptionDialog>();
        advice.Initialize(
            step.guide_description!,
            ["code_unit_3312_01", "code_unit_3232_01"],
            MasterVO.Instance.tower_rule_choice_masters[0].rule_description
        );
        DialogManager.Open(advice);
        // The button belongs to the dialog just opened, so it is clicked last.
        if (state == "rule")
            advice.OnClickRuleButton();
    }

    private static void Open(ScreenBase file) => ScreenManager.Open(file, backModal: true);

    /// <summary>A run that stands before the first such step.</summary>
    private static TowerVO Run(TowerMasterVO.KINDS kind, Func<TowerStepMasterVO, bool> isWanted)
    {
        // A tower of this kind must exist. Its floors are joined in order, so the first fitting
        // step is sought through the whole tower, and First throws if no step fits.
        var tower = MasterVO.Instance.tower_masters.Find(row => row.kind == (int)kind)!;
        return new()
        {
            tower_code = tower.code,
            current_step_code = tower.floors.SelectMany(static floor => floor.steps).First(isWanted).code,
            rule_choice_code = MasterVO.Instance.tower_rule_choice_masters[0].code,
            units = [],
        };
    }
}
