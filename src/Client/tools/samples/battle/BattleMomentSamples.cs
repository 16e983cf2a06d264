using Orvane.Battle.UI;
using Orvane.Core;
using Orvane.SceneController;
using Rules.Lessons;

namespace Orvane.Tools;

/// <summary>The pause screen over a battle.</summary>
public sealed class BattlePauseSample : ISample
{
    public double Seconds => secondsBefore + 2;

    public void Show(Stage stage)
    {
        new SoloBattleSample().Show(stage);
        SceneLoader.Instance.StartRoutine(OpenMenu());
    }

    private static IEnumerator<Wait> OpenMenu()
    {
        yield return Wait.Seconds(secondsBefore);
        yield return Wait.Until(static () => SoloBattleScene.AbleToOpenSuspendMenu && !App.core.currentBattle!.uiManager!.isWaveEntry);
        App.core.currentBattle!.uiManager!.Node.GetAbove<SoloBattleScene>()!.OpenSuspendMenu();
    }

    private const double secondsBefore = 10;
}

/// <summary>A fighter's special skill, as soon as there are points for it.</summary>
public sealed class BattleSpecialSample : ISample
{
    public double Seconds => 15;

    public void Show(Stage stage)
    {
        new SoloBattleSample().Show(stage);
        SceneLoader.Instance.StartRoutine(Fire());
    }

    /// <summary>Whoever can do it first.</summary>
    private static IEnumerator<Wait> Fire()
    {
        yield return Wait.Until(static () => App.core.currentBattle!.uiManager != null);
        var battle = App.core.currentBattle!;
        while (!battle.IsSpecialSkill)
        {
            foreach (var face in battle.uiManager!.faceManager.faces.Where(static face => face.unitInfo is { alive: true }))
            foreach (var skill in face.specialSkillPanel.SpecialSkillIcons)
                skill.SpecialSkillExec();
            yield return Wait.Seconds(1);
        }
    }
}

/// <summary>The player's finger on the display: the skills of a fighter.</summary>
public class BattleSkillsSample : ISample
{
    public virtual double Seconds => secondsBefore + 1;

    public void Show(Stage stage)
    {
        Battle.Show(stage);
        SceneLoader.Instance.StartRoutine(Use());
    }

    protected virtual ISample Battle => new SoloBattleSample();

    protected virtual IEnumerator<Wait> Act(BattleUIManager hud)
    {
        Tap(hud.faceManager.faces[0].DragHandle.Node);
        yield return Wait.Frame;
    }

    protected static void Tap(Node node)
    {
        node.Stage.Pointer.Down(node.StagePosition);
        node.Stage.Pointer.Up(node.StagePosition);
    }

    private IEnumerator<Wait> Use()
    {
        yield return Wait.Until(static () =>
            App.core.currentBattle!.uiManager != null && App.core.currentBattle.uiManager.faceManager.faces[0].unitInfo is not null
        );
        var hud = App.core.currentBattle!.uiManager!;
        yield return Wait.Seconds(secondsBefore);
        yield return SceneLoader.Instance.StartRoutine(Act(hud));
    }

    private const double secondsBefore = 9;
}

/// <summary>Whom a skill may strike.</summary>
public sealed class BattleTargetsSample : BattleSkillsSample
{
    /// <summary>He has just struck: his skills recover first.</summary>
    public override double Seconds => base.Seconds + 5;

    protected override IEnumerator<Wait> Act(BattleUIManager hud)
    {
        yield return SceneLoader.Instance.StartRoutine(base.Act(hud));
        yield return Wait.Until(() => hud.panelManager.actionPanel.actionButtonList.Any(static button => button.ableToUse));
        var button = hud.panelManager.actionPanel.actionButtonList.First(static button => button.ableToUse);
        Tap(button.Node);
    }
}

/// <summary>The special skills, while the portrait is dragged.</summary>
public sealed class BattleChoicesSample : BattleSkillsSample
{
    /// <summary>The gauge fills first.</summary>
    public override double Seconds => base.Seconds + 3;

    protected override IEnumerator<Wait> Act(BattleUIManager hud)
    {
        yield return Wait.Until(() => hud.specialGauge.targetPoint >= 100);
        var portrait = hud.faceManager.faces[1].DragHandle.Node;
        portrait.Stage.Pointer.Down(portrait.StagePosition);
        yield return Wait.Frame;
        portrait.Stage.Pointer.Move(portrait.StagePosition + new System.Numerics.Vector2(10, 60));
    }
}

/// <summary>The second battle of a new player: the special skill is to be dragged.</summary>
public sealed class BattleLessonSample : ISample
{
    public void Show(Stage stage)
    {
        ScreenBattle.Begin(SampleBattle.ReadSnapshot("waves"), LessonBattle.Second);
        SceneLoader.Instance.StartRoutine(Listen(stage));
    }

    private static IEnumerator<Wait> Listen(Stage stage)
    {
        yield return Wait.Until(() => stage.Root.GetBelow<NavigationMessageDialog>() != null);
        yield return Wait.RealSeconds(secondsToRead);
        stage.Root.GetBelow<NavigationMessageDialog>()!.onClickModal();
    }

    private const double secondsToRead = 3;
}

/// <summary>The third battle of a new player, which goes by itself: he sees the switches that he will have.</summary>
public sealed class BattleWatchedSample : ISample
{
    public double Seconds => 9;

    public void Show(Stage stage) => ScreenBattle.Begin(SampleBattle.ReadSnapshot("waves"), LessonBattle.Third);
}

/// <summary>The last blow, in the moment when it tears the picture outwards.</summary>
public sealed class BattleLastBlowSample : BattleSkillsSample
{
    protected override IEnumerator<Wait> Act(BattleUIManager hud)
    {
        var units = App.core.currentBattle!.unitManager!;
        units.StartLastAttackEffect(units.playerBattleUnitList[0].Chip.Middle, units.enemyBattleUnitList[0].Chip.Middle, static () => { });
        yield return Wait.Frame;
    }
}

/// <summary>The ground shakes under a boss.</summary>
public sealed class BattleBossSample : BattleSkillsSample
{
    /// <summary>First he is looked at.</summary>
    public override double Seconds => base.Seconds + 1.6;

    protected override ISample Battle => new BattleGiantSample();

    protected override IEnumerator<Wait> Act(BattleUIManager hud) => hud.BossAppearance();
}
