using System.Numerics;
using Orvane.Battle;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.SceneController;

// After the results: the next battle of a series, or the way back to where the player came from.
public sealed partial class SoloBattleScene
{
    /// <summary>The player leaves the results, whatever their window.</summary>
    public void ReturnMapScene(bool isWin)
    {
        var battle = App.core.currentBattleVO!;
        var result = battle.battleResultVO;
        App.proxy.battleProxy.UpdateAfterBattleResult(result);
        var homecoming = new Homecoming(battle, QuestPlayer.Instance.questCode);
        battle.towerVO = battle.TowerNow!;

        if (battle.currentRepeatNum < battle.repeatNum)
        {
            battle.currentRepeatNum++;
            if (EndOfSeries(battle, isWin) is { } reason)
                StopRepeat(reason, battle, isWin, () => Return(battle, isWin, homecoming));
            else
                RepeatBattle(battle);
        }
        else if (battle.repeatNum > 0)
        {
            StopRepeat("自動周回が完了しました", battle, isWin, () => Return(battle, isWin, homecoming));
        }
        else
        {
            Return(battle, isWin, homecoming);
        }
    }

    /// <summary>Why a series ends here; null when it goes on.</summary>
    private static string? EndOfSeries(BattleVO battle, bool isWin)
    {
        var player = App.core.playerVO;
        bool isOver = battle.currentRepeatNum == battle.repeatNum;
        bool isFull = player.weapons.Count >= player.max_weapon_count;
        var parties = battle.battle_partyVOs.ConvertAll(static party => party.unitVOs);
        int cost = parties.Sum(static party => party.Sum(static unit => unit.cost));
        if (battle.towerVO is not { } tower)
            return !isWin ? "戦闘に敗北したため、自動周回を停止します。"
                : isOver ? "指定戦闘回数に達したため、自動周回を停止します。"
                : isFull ? "装備品の所持数上限に達したため、自動周回を停止します。"
                // What had raised the limit may have run out.
                : cost > player.max_unit_cost ? "コストオーバーのため、自動周回を停止します。"
                : null;
        var next = tower.currentTowerStepMasterVO;
        var rule = tower.TowerRuleChoiceMaster;
        return !isWin ? "戦闘に敗北したため、連戦を終了します"
            : isOver ? $"{tower.masterVO!.name}をクリアしたため、連戦を終了します。"
            : isFull ? "装備品の所持数上限に達したため、連戦を終了します。"
            : next.kind == (int)TowerStepMasterVO.Kinds.Wall ? "壁にぶつかったため、連戦を終了します。"
            : battle.p_battle_unitVOs.Exists(static unit => !unit.alive) ? "ユニットが倒されたため、連戦を終了します。"
            : player.ap < next.required_ap ? "おにぎりが足りないため、連戦を終了します。"
            : cost > (TowerRuleMasterVO.CostOf(rule) ?? player.max_unit_cost) ? "コストオーバーのため、連戦を終了します。"
            : !TowerRuleMasterVO.Of(rule).TrueForAll(each => parties.TrueForAll(each.Allows))
                ? "塔の掟に合わないパーティのため、連戦を終了します。"
            // Of a new day the player is told first, and waited for: nobody is there, and the game would never end.
            : battle.isApplicationQuit && App.loader.HasNextDayBegun ? "日付が変わったため、連戦を終了します。"
            : null;
    }

    /// <summary>After a victory the message leaves in sight what the battle has brought: its pages have turned by themselves.</summary>
    private static void StopRepeat(string text, BattleVO battle, bool isWin, Action goOn)
    {
        DialogBase message = battle.isApplicationQuit
            ? ApplicationQuitDialog.Build(text, secondsUntilQuit, goOn)
            : ConfirmDialog.Build("確認", text, goOn, "決定");
        message.leavesRestInSight = isWin;
        // It comes by itself: a click beside it was meant for what the battle has brought, and must not take that away.
        DialogManager.Open(message, cannotCloseByModal: true);
        if (isWin)
            message.Node.Position += besideTheSpoils;
    }

    private static readonly Vector2 besideTheSpoils = new(-100, 0);

    private const int secondsUntilQuit = 5;

    private static void RepeatBattle(BattleVO battle)
    {
        var core = App.core;
        List<int> unitIds = [.. core.selectedPartyVOs.SelectMany(static party => party.unitIdsFillZero)];
        var (times, done, isQuit) = (battle.repeatNum, battle.currentRepeatNum, battle.isApplicationQuit);
        // The story of a step would hold up the next one, and perhaps nobody is there to read: it is told when the series is over.
        QuestPlayer.Instance.isWon = false;
        Again(() =>
        {
            if (battle.towerVO is { } tower)
                QuestPlayer.Instance.Climb(tower, unitIds, times, isQuit, done);
            else
                QuestPlayer.Repeat(battle.GetQuestMasterVO!, times, isQuit, unitIds, core.selectedSupporterIds, eventCode, done);
        });
    }

    /// <summary>Leaves for the scene from which the battle was entered.</summary>
    private void Return(BattleVO battle, bool isWin, Homecoming homecoming)
    {
        LastSight.Active = false;
        LastSight.Get<Image>()!.Picture = null;
        var core = App.core;
        (core.currentSoloBattle, core.currentRaidBattle) = (null, null);
        string left = SceneLoader.Instance.preSceneName;
        // What a fighter needs is looked for from his room: whoever fights elsewhere has given up the search.
        if (!isWin || left != SceneName.Unit)
            core.returnUnitCodeFromBattle = "";
        string came =
            battle.hunting_vo is not null ? WayBack.FromHunt
            : battle.isRejoined ? WayBack.FromLogin
            : core.returnUnitCodeFromBattle.Length > 0 ? SceneName.Unit
            // Without a fighter to come back to, his room has nothing to say.
            : left == SceneName.Unit ? SceneName.Home
            : left;
        homecoming.SetOut();
        comeHome = () => WayBack.To(SceneName.Home)!.Return(battle, isWin, homecoming.Arrive);
        // Raids are joined from anywhere, but a scene is filled by whoever leads there.
        (WayBack.To(came) ?? WayBack.To(SceneName.Home)!).Return(battle, isWin, homecoming.Arrive);
        core.returnUnitCodeFromBattle = "";
    }

    /// <summary>Through the empty scene: a battle can't be left for another of its kind. What it shows is still there.</summary>
    internal static void Again(Action begin)
    {
        SceneLoader.Instance.notDisposeAssetBundleNameList = [.. BattleAssets.Instance.loadedAssetsBeforeBattle.Keys];
        DummySceneController.Load(begin);
    }
}
