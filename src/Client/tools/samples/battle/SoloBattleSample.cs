using Orvane.Battle.UI;
using Orvane.Battle.Unit;
using Orvane.Core;

namespace Orvane.Tools;

/// <summary>A real battle: three waves, the last with a boss. It plays by itself.</summary>
public sealed class SoloBattleSample : ISample
{
    public IReadOnlyList<string> States => ["held"];

    public double Seconds => 8;

    public void Show(Stage stage)
    {
        ScreenBattle.Begin(SampleBattle.ReadSnapshot("waves"));
        BattleAuto.Instance.is_auto = true;
    }

    /// <summary>A finger lies on a fighter.</summary>
    public void Enter(Stage stage, string state)
    {
        stage.Timers.Delay(1.5, () =>
        {
            var fighter = stage.Root.GetAllBelow<PlayerBattleUnit>().MaxBy(static view => view.unitVO.specialActiveAbilityMasterVOs.Count)!;
            stage.Root.GetBelow<BuffEffectManager>()!.getUnitChipCursor(fighter)!.ShowSDSkillInfo(fighter);
        });
    }
}
