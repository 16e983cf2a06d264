using Orvane.Core;
using Orvane.Core.Tutorial;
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
        if (battle.towerVO is { } tower)
            battle.towerVO = App.core.playerVO.towers.Find(own => own.tower_code == tower.tower_code) ?? tower;

        if (battle.currentRepeatNum < battle.repeatNum)
        {
            battle.currentRepeatNum++;
            if (EndOfSeries(battle, isWin) is { } reason)
                StopRepeat(reason, battle, () => Return(battle, isWin, homecoming.Arrive));
            else
                RepeatBattle(battle);
        }
        else if (battle.repeatNum > 0)
        {
            StopRepeat("自動周回が完了しました", battle, () => Return(battle, isWin, homecoming.Arrive));
        }
        else
        {
            Return(battle, isWin, homecoming.Arrive);
        }
    }

    /// <summary>Why a series ends here; null when it goes on.</summary>
    private static string? EndOfSeries(BattleVO battle, bool isWin)
    {
        bool isTower = battle.towerVO is not null;
        string ends = isTower ? "連戦を終了します。" : "自動周回を停止します。";
        if (!isWin)
            return "戦闘に敗北したため、" + (isTower ? "連戦を終了します" : ends);
        var player = App.core.playerVO;
        return battle.currentRepeatNum == battle.repeatNum
            ? isTower
                ? "黄泉比良坂をクリアしたため、連戦を終了します。"
                : "指定戦闘回数に達したため、自動周回を停止します。"
            : player.weapons.Count >= player.max_weapon_count
                ? "装備品の所持数上限に達したため、" + ends
                : !isTower
                    ? null
                    : battle.towerVO!.currentTowerStepMasterVO.kind == wallStep
                        ? "壁にぶつかったため、連戦を終了します。"
                        : battle.p_battle_unitVOs.Exists(static unit => !unit.alive)
                            ? "ユニットが倒されたため、連戦を終了します。"
                            : null;
    }

    private static void StopRepeat(string text, BattleVO battle, Action goOn) =>
        DialogManager.Open(
            battle.isApplicationQuit
                ? ApplicationQuitDialog.Build(text, secondsUntilQuit, goOn)
                : ConfirmDialog.Build("確認", text, goOn, "決定")
        );

    private const int wallStep = 2;
    private const int secondsUntilQuit = 5;
    private const string firstQuest = "code_quest_main_0101_10";
    private const string secondQuest = "code_quest_main_0101_20";
    private const string lastOfFirstPart = "code_quest_main_0105_50";

    private static void RepeatBattle(BattleVO battle)
    {
        var core = App.core;
        List<int> unitIds = [.. core.selectedPartyVOs.SelectMany(static party => party.unitIdsFillZero)];
        int kind = core.selectedPartyKind;
        Again(() =>
        {
            if (kind == (int)PartyVO.KINDS.TOWER)
                LoadAsTower(
                    battle.towerVO.currentTowerStepMasterVO.code,
                    kind,
                    unitIds,
                    battle.repeatNum,
                    battle.currentRepeatNum,
                    battle.isApplicationQuit,
                    battle.towerVO
                );
            else if (
                core.isServerForFreeBattle
                && (QuestMasterVO.KIND)battle.questKind is QuestMasterVO.KIND.FREE or QuestMasterVO.KIND.EVENT_STORY
            )
                LoadAsServerBattle(
                    battle.quest_code,
                    kind,
                    unitIds,
                    eventCode,
                    battle.repeatNum,
                    battle.currentRepeatNum,
                    battle.isApplicationQuit
                );
            else
                Load(
                    battle.quest_code,
                    kind,
                    unitIds,
                    core.selectedSupporterIds,
                    eventCode,
                    battle.repeatNum,
                    battle.currentRepeatNum,
                    battle.isApplicationQuit
                );
        });
    }

    /// <summary>Leaves for the scene from which the battle was entered.</summary>
    private static void Return(BattleVO battle, bool isWin, Action arrive)
    {
        var core = App.core;
        (core.currentSoloBattle, core.currentRaidBattle) = (null, null);
        if (!isWin)
            core.returnUnitCodeFromBattle = "";
        string came = core.returnUnitCodeFromBattle.Length > 0 ? SceneName.Unit : SceneLoader.Instance.preSceneName;
        core.returnUnitCodeFromBattle = "";
        switch (came)
        {
            case SceneName.World when core.selectedPartyKind == (int)PartyVO.KINDS.WORLD_BOSS:
                string area = MasterVO.Instance.WorldBossEnemyMasterDic.TryGetValue(battle.enemy_boss_enemy_code, out var boss)
                    ? boss.worldBossMaster.area_code
                    : "";
                WorldSceneController.LoadWithOpenWorldBoss(arrive, area);
                break;
            case SceneName.World when isWin:
                WorldSceneController.LoadWithOpenQuest(arrive, QuestToShow(battle), true, false, false, false, core.currentWorldCode);
                break;
            case SceneName.World or SceneName.Home:
                HomeSceneController.Load(false, arrive);
                break;
            case SceneName.PlayerCreate or SceneName.TapStart or SceneName.WorldStory:
                ReturnToStory(battle, isWin, arrive);
                break;
            case var other when Stage.Current.Assets.Has("scenes/" + other) && other is not (SceneName.Dummy or SceneName.SoloBattle):
                SceneLoader.Instance.LoadSceneAsync(other, _ => arrive());
                break;
            default:
                arrive();
                App.LoadDefaultScene(false, false);
                break;
        }
    }

    /// <summary>The list on the map opens at this quest; at none when another battle follows.</summary>
    private static string QuestToShow(BattleVO battle)
    {
        bool isInFirstSteps = battle.quest_code == secondQuest && !App.core.playerVO.IsUnlockTutorial((int)TutorialDatas.KIND.END);
        return isInFirstSteps || battle.battleResultVO.next_matching is not null ? "" : battle.quest_code;
    }

    private static void ReturnToStory(BattleVO battle, bool isWin, Action arrive)
    {
        AppsFlyerManager.Instance.trackMainStoryCompletion(battle.quest_code);
        if (isWin && battle.quest_code == firstQuest)
            PlayerSetNameSceneController.Load(() => GoToStory(arrive));
        else if (battle.quest_code == lastOfFirstPart || (isWin ? battle.quest_code == secondQuest : App.core.playerVO.clearTutorialStory))
            HomeSceneController.Load(false, arrive);
        else
            GoToStory(arrive);

        void GoToStory(Action then) => WorldStorySceneController.ReLoad(then, (int)OnStoryMap(battle.quest_code, isWin));
    }

    /// <summary>Who went to find what somebody asks for is asked for it again; after a quest of the story the fighter walks on.</summary>
    private static WorldStorySceneController.RELOAD_OPTION OnStoryMap(string questCode, bool isWin) =>
        MasterVO.Instance.QuestMasterDic.GetValueOrDefault(questCode) is not { } quest ? WorldStorySceneController.RELOAD_OPTION.NONE
        : quest.kind == (int)QuestMasterVO.KIND.COLLECT
        || MasterVO.Instance.delivery_masters.Exists(row => row.collecting_quest_code == questCode)
            ? WorldStorySceneController.RELOAD_OPTION.OPEN_DELIVERY_INFO
        : isWin ? WorldStorySceneController.RELOAD_OPTION.DEFEAT_ANDMOVE
        : WorldStorySceneController.RELOAD_OPTION.NONE;
}
