using Orvane.Battle.UI;
using Orvane.SceneController;

namespace Orvane.Tools;

/// <summary>Fighters in a pause screen as no battle shows them yet: his own with all that they can do, and a rival's among the enemies.</summary>
public sealed class BattlePauseLinesSample : BattleSkillsSample
{
    public override double Seconds => base.Seconds + 3;

    protected override ISample Battle => new DuelSample();

    protected override IEnumerator<Wait> Act(BattleUIManager hud)
    {
        var lines = Template(hud, "samples/BattlePauseLines").Create().Find("Lines")!;
        foreach (var view in hud.unitManager!.ownBattleUnitList.Take(2))
            Template(hud, "battle/pause/PlayerLine").Create<BattlePausePlayerBase>(lines).Initialize(view);
        foreach (var view in hud.unitManager.pvpEnemyBattleUnitList.Take(1))
            Template(hud, "battle/pause/EnemyLine").Create<BattlePauseEnemyBase>(lines).InitializePVP(view);
        yield return Wait.Frame;
    }

    private static Template Template(BattleUIManager hud, string name) => hud.Stage.Assets.Template("templates/" + name);
}
