using Orvane.Core;
using Orvane.SceneController;

namespace Orvane.Tools;

/// <summary>The pause screen over a battle.</summary>
public sealed class BattlePauseSample : ISample
{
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
