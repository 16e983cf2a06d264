using System.Runtime.CompilerServices;
using Engine;
using Orvane.Battle.UI;
using Orvane.Battle.Unit;
using Orvane.Core;
using Orvane.SceneController;

namespace Client.Tests.battle;

/// <summary>Players fight for hours: what a battle needed goes with it.</summary>
public class LeftBattleTests : BattleTest
{
    [Fact]
    public void Nothing_holds_a_battle_that_was_left()
    {
        var left = FightAndLeave();
        // The next one takes the places of all that only remembers the last.
        FightAndLeave();
        // The thread that the engine worked on last may not have come round to letting go of it.
        SpinWait.SpinUntil(
            () =>
            {
                GC.Collect();
                GC.WaitForPendingFinalizers();
                GC.Collect();
                return left.TrueForAll(static part => !part.Held.IsAlive);
            },
            patience
        );
        Assert.Equal([], left.Where(static part => part.Held.IsAlive).Select(static part => part.Name));
    }

    [Fact]
    public void What_still_flies_when_a_battle_is_left_strikes_nobody()
    {
        Begin(isAutomatic: true);
        var fighters = App.core.currentBattle!.unitManager!.playerBattleUnitList;
        PlayUntil(
            () =>
                Stage
                    .Root.GetAllBelow<PassingEffect>()
                    .Exists(thing => fighters.Exists(view => view.Chip.Sheet == thing.Node.GetBelow<Figure>()!.Sheet)),
            60
        );
        App.core.currentBattle!.HideManagers();
        App.core.currentSoloBattle = null;
        PlayBattle(2);
    }

    [Fact]
    public void Whoever_strikes_when_a_battle_is_left_does_no_more()
    {
        Begin(isAutomatic: true);
        var fighters = App.core.currentBattle!.unitManager!.playerBattleUnitList;
        var scene = Hud.Node.GetAbove<SoloBattleScene>()!.Node;
        PlayUntil(() => fighters.Exists(static view => view.mode == BattleUnitBase.MODE.ATTACK_LOOP), 60);
        App.core.currentSoloBattle = null;
        scene.Active = false;
    }

    /// <summary>In a method of its own, so that no variable of the test holds what it looks for.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private List<(string Name, WeakReference Held)> FightAndLeave()
    {
        Begin(isAutomatic: true);
        PlayBattle(10);
        var battle = App.core.currentBattle!;
        List<(string, WeakReference)> parts =
        [
            ("battle", new(battle)),
            ("scene", new(Hud.Node.GetAbove<SoloBattleScene>())),
            ("display", new(Hud)),
            ("fighter", new(battle.unitManager!.playerBattleUnitList[0])),
            ("enemy", new(battle.unitManager.enemyBattleUnitList[0])),
        ];
        battle.ExitPross();
        App.proxy.realtimeBattleProxy.DestroyLocalBattle();
        DummySceneController.Load();
        PlayUntil(static () => SceneLoader.Instance.currentSceneName == SceneName.Dummy && !SceneLoader.Instance.isLoading, 20);
        App.core.currentSoloBattle = null;
        PlayBattle(2);
        return parts;
    }
}
