/*
 * Runs a raid in a scene of its own, from the session's current raid battle to the default scene.
 * Enabling the scene takes hold of that battle and sets up the menu; each frame then advances it
 * and acts on the status it returns. A loss or a surrender leaves after a short wait, while a
 * victory shows the results first. ReturnDefaultScene clears the session's battle, so the scene
 * keeps a reference of its own to dispose of.
 */
using Orvane.Battle;
using Orvane.Battle.UI;
using Orvane.Core;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>A scene for raids alone: nobody can stop the battle, its owner can only give it up. The game itself fights raids where it fights all else.</summary>
public sealed class RaidBattleSceneController : BattleSceneController
{
    public override string sceneName => SceneName.RaidBattle;

    /// <summary>Opens the menu to give up, until something large has been shown for the first time.</summary>
    public void OnClickRaidRetireMenu()
    {
        if (ableToOpenRetireMenu)
            _raidRetireMenu.Node.Active = true;
    }

    public void Surrender()
    {
        // The server ends the battle only for an order that names its event, and a raid has none.
        App.proxy.realtimeBattleProxy.BattleSurrenderCmd("");
        StartRoutine(ReturnDefaultSceneAfterWait());
    }

    public void OpenBattleResultWindow()
    {
        var battle = App.core.currentBattleVO!;
        App.core.currentRaidBattle!.HideManagers();
        Results.Active = true;
        var result = Results.Find("BattleResult")!.Get<BattleResult>()!;
        result.Initialize(
            battle,
            battle.battle_partyVOs,
            true,
            _ =>
            {
                // The result is taken over before the scene is left, once the window calls back.
                // It comes from the battle held in the local, whatever the session holds by then.
                App.proxy.battleProxy.UpdateAfterBattleResult(battle.battleResultVO);
                ReturnDefaultScene();
            },
            App.core.currentRaidBattle.winUnitCode
        );
        result.Show(autoClose: false);
    }

    public void ReturnDefaultScene()
    {
        var loader = SceneLoader.Instance;
        loader.blackOutInLayer.BlackOut();
        loader.EnterGrobalMenu();
        App.core.currentRaidBattle = null;
        App.LoadDefaultScene(false, false);
    }

    public override void Dispose()
    {
        base.Dispose();
        raid?.Dispose();
        BattleAssets.Instance.Clear();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        inRaidBattle = true;
        PrepareResults();
        raid = App.core.currentRaidBattle;
        _raidRetireMenu.Initialize(
            () => _raidRetireMenu.Node.Active = false,
            () =>
            {
                _raidRetireMenu.Node.Active = false;
                Surrender();
            }
        );
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!inRaidBattle || App.core.currentRaidBattle is not { } battle)
            return;
        switch (battle.OnEnterFrame())
        {
            case ReturnStatus.LOSE:
                inRaidBattle = false;
                battle.ExitWithLost();
                StartRoutine(ReturnDefaultSceneAfterWait());
                break;
            case ReturnStatus.WON:
                inRaidBattle = false;
                OpenBattleResultWindow();
                break;
            // The guard lets this happen once: the flag starts true and nothing sets it back, so
            // the menu stays shut for the rest of the scene.
            case ReturnStatus.CANNOT_PAUSE when ableToOpenRetireMenu:
                ableToOpenRetireMenu = false;
                _raidRetireMenu.Node.Active = false;
                break;
        }
    }

    protected override void OnPaused(bool paused)
    {
        base.OnPaused(paused);
        if (!paused)
            App.proxy.battleProxy.Status(Resume);
    }

    [Bound]
    private RaidRetireMenu _raidRetireMenu = null!;

    private bool inRaidBattle;
    private bool ableToOpenRetireMenu = true;

    /// <summary>The battle that is shown here; the session may have forgotten it already.</summary>
    private RaidBattle? raid;

    private IEnumerator<Wait> ReturnDefaultSceneAfterWait()
    {
        Stage.Clock.Scale = BattleSpeed.normal;
        // Surrender doesn't clear the flag itself. Left set, it would let the battle run on during
        // the wait, and a LOSE or WON could start a second way out.
        inRaidBattle = false;
        yield return Wait.Seconds(1);
        ReturnDefaultScene();
    }

    /// <summary>
    /// The status decides only when the session holds no raid any more: FINISHED then loads the
    /// default scene, and other answers are merely logged. While a raid is held, Return is called
    /// whatever the answer.
    /// </summary>
    private static void Resume(BattleStatusVO answer)
    {
        string state = answer.status switch
        {
            BattleStatusVO.FINISHED => "finished",
            BattleStatusVO.BATTLING => "battling",
            _ => "none",
        };
        Utils.Log("ResumeRaidBattle: " + state);
        if (App.core.currentRaidBattle is { } battle)
            battle.Return();
        else if (answer.status == BattleStatusVO.FINISHED)
            App.LoadDefaultScene(false, false);
    }
}
