using Orvane.Battle;
using Orvane.Core;
using Orvane.Proxy;
using Orvane.VO;

namespace Orvane.SceneController;

// What follows when the server has answered: the battle's record is filled and its scene opened, or the player is led back.
public sealed partial class SoloBattleScene
{
    /// <summary>Opens the way to the engine and then the scene.</summary>
    /// <param name="raid">The battle server runs it.</param>
    public static void StartBattle(bool raid, string event_code = "", bool isTutorial = false)
    {
        var core = App.core;
        var battle = core.currentBattleVO!;
        eventCode = event_code;
        if (battle.currentRepeatNum <= 1)
            Settings.Instance.UpdateChangeFpsInBattleFlg(false);
        battle.battleType = raid ? BattleVO.BattleType.RAID : BattleVO.BattleType.SOLO;
        App.proxy.realtimeBattleProxy.OpenBattleCh(battle);
        if (raid)
        {
            core.currentSoloBattle = null;
            core.currentRaidBattle!.event_code = event_code;
        }
        else
        {
            core.currentRaidBattle = null;
            core.currentSoloBattle = new SoloBattle(event_code, isTutorial) { record = battle };
        }
        core.currentBattle!.LoadScene(static scene => scene.Initialize());
    }

    private static void Ask(
        string code,
        int partyKind,
        List<int> unitIds,
        List<int> supportUnitIds,
        Action begin,
        string? event_code = null,
        Action? onError = null,
        bool isRaid = false
    )
    {
        Prepare(isRaid);
        App.proxy.battleProxy.Start(code, partyKind, unitIds, supportUnitIds, false, begin, event_code, OnRefused(onError), isRaid);
    }

    private static void Prepare(bool isRaid)
    {
        GetStandbyRaid = isRaid;
        // The answer makes a new one when the battle server runs the battle. While one is fought, no other is asked for.
        if (!BattleProxy.IsFighting)
            App.core.currentRaidBattle = null;
    }

    private static bool IsGranted(Action? onError)
    {
        if (App.core.currentRaidBattle is not null)
            return true;
        onError?.Invoke();
        LeaveEmptyScene();
        return false;
    }

    /// <summary>
    /// What to do when the server grants no battle. A series and a second try begin in the empty scene: nobody must be left there.
    /// It leads on by itself after the message that every request has; a caller with words of his own takes the message's place.
    /// </summary>
    private static AppLoader.ErrorCallback? OnRefused(Action? onError) =>
        onError is null
            ? null
            : request =>
            {
                onError();
                if (AppLoader.HasRefused(request))
                    LeaveEmptyScene();
            };

    private static void LeaveEmptyScene()
    {
        if (SceneLoader.Instance.currentSceneName == SceneName.Dummy)
            App.LoadDefaultScene(false, false);
    }

    private static BattleVO Take(string kindCode, int repeats, int done, bool isApplicationQuit)
    {
        DialogManager.DestroyChildObjects();
        var battle = App.core.currentBattleVO!;
        battle.quest_code = kindCode;
        (battle.repeatNum, battle.currentRepeatNum, battle.isApplicationQuit) = (repeats, done, isApplicationQuit);
        return battle;
    }

    private static void TakeQuest(BattleVO battle, string? questCode)
    {
        if (!MasterVO.Instance.QuestMasterDic.TryGetValue(questCode ?? "", out var quest))
            return;
        battle.questKind = quest.kind;
        battle.totalDamage = quest.totalDamage;
    }

    private static void TakeWorldBoss(BattleVO battle, string enemyCode)
    {
        battle.x_bgPath = Orvane.Core.AssetBundle.AssetBundlePaths.bg_path + WorldBossMasterVO.BG_NAME;
        battle.bgm_path = WorldBossMasterVO.BGM_NAME;
        battle.quest_code = "";
        battle.enemy_boss_enemy_code = enemyCode;
    }

    private static void BeginRanked(string questCode, Action? onError)
    {
        if (!IsGranted(onError))
            return;
        var battle = App.core.currentBattleVO!;
        battle.quest_code = questCode;
        TakeQuest(battle, questCode);
        StartBattle(raid: true);
    }

    private static string CodeOfSpecialUnit(int id) =>
        id == 0 ? "" : App.core.spScoreAttackUnitVOs?.Find(unit => unit.id == id)?.unit_code ?? "";
}
