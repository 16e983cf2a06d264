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
