using Orvane.Battle;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.SceneController;

// The ways into a battle: each asks the server for one, and begins it when it is granted.
public sealed partial class SoloBattleScene
{
    /// <summary>A battle that runs in the client: a quest, a duel, a world boss.</summary>
    public static void Load(
        string kindCode,
        int partyKind,
        List<int> unitIds,
        List<int> supportUnitIds,
        string event_code = "",
        int a_repeatNum = 0,
        int a_currentRepeatNum = 0,
        bool isApplicationQuit = false,
        bool isTutorial = false
    )
    {
        Prepare(isRaid: false);
        var repeats = new Repeats(a_repeatNum, a_currentRepeatNum, isApplicationQuit);
        App.proxy.battleProxy.Start(
            kindCode,
            partyKind,
            unitIds,
            supportUnitIds,
            false,
            () =>
            {
                var battle = Take(kindCode, repeats);
                if (partyKind == (int)PartyVO.KINDS.WORLD_BOSS)
                    TakeWorldBoss(battle, kindCode);
                TakeQuest(battle, kindCode);
                eventCode = event_code;
                StartBattle(raid: false, event_code, isTutorial);
            },
            event_code,
            OnRefused(null)
        );
    }

    /// <summary>A quest that the battle server runs.</summary>
    public static void LoadAsServerBattle(
        string kindCode,
        int partyKind,
        List<int> unitIds,
        string event_code = "",
        int a_repeatNum = 0,
        int a_currentRepeatNum = 0,
        bool isApplicationQuit = false,
        bool isTutorial = false
    )
    {
        Prepare(isRaid: false);
        var repeats = new Repeats(a_repeatNum, a_currentRepeatNum, isApplicationQuit);
        App.proxy.battleProxy.Start(
            kindCode,
            partyKind,
            unitIds,
            [],
            false,
            () =>
            {
                if (!IsGranted(null))
                    return;
                TakeQuest(Take(kindCode, repeats), kindCode);
                eventCode = event_code;
                StartBattle(raid: true, event_code, isTutorial);
            },
            event_code,
            OnRefused(null)
        );
    }

    public static void LoadAsTower(
        string kindCode,
        int partyKind,
        List<int> unitIds,
        int a_repeatNum,
        int a_currentRepeatNum,
        bool isApplicationQuit,
        TowerVO towerVO
    ) => LoadAsSpiralTower(kindCode, partyKind, unitIds, a_repeatNum, a_currentRepeatNum, isApplicationQuit, towerVO, null);

    public static void LoadAsSpiralTower(
        string kindCode,
        int partyKind,
        List<int> unitIds,
        int a_repeatNum,
        int a_currentRepeatNum,
        bool isApplicationQuit,
        TowerVO towerVO,
        Action? onError
    )
    {
        Prepare(isRaid: false);
        eventCode = "";
        var repeats = new Repeats(a_repeatNum, a_currentRepeatNum, isApplicationQuit);
        App.proxy.battleProxy.Start(
            kindCode,
            partyKind,
            unitIds,
            [],
            false,
            () =>
            {
                if (!IsGranted(onError))
                    return;
                var battle = Take(kindCode, repeats);
                battle.towerVO = towerVO;
                if (towerVO.currentTowerFloorMasterVO.steps.Find(step => step.code == kindCode) is { } step)
                    (battle.bgPathes, battle.bgm_path) = (step.bgPathes, step.bgm_name);
                TakeQuest(battle, kindCode);
                StartBattle(raid: true);
            },
            errorCallback: OnRefused(onError)
        );
    }

    /// <param name="raidCode">A number: it is the kind of the party too.</param>
    /// <param name="questCode">Only the owner of the room has one.</param>
    public static void LoadAsRaid(
        string raidCode,
        List<int> unitIds,
        List<int> supportUnitIds,
        Action? onStartApiCallBack,
        Action? onError,
        string? questCode
    )
    {
        if (!int.TryParse(raidCode, out int partyKind))
            return;
        Prepare(isRaid: true);
        eventCode = "";
        App.proxy.battleProxy.Start(
            raidCode,
            partyKind,
            unitIds,
            supportUnitIds,
            false,
            () =>
            {
                if (!IsGranted(onError))
                    return;
                onStartApiCallBack?.Invoke();
                var battle = App.core.currentBattleVO!;
                battle.quest_code = questCode ?? "";
                if (MasterVO.Instance.RaidMasterDic.TryGetValue(raidCode, out var raid))
                {
                    _enemyCode = raid.enemyUnitMaster.code;
                    battle.questKind = raid.questMaster?.kind ?? battle.questKind;
                }
                StartBattle(raid: true);
            },
            errorCallback: OnRefused(onError),
            isRaid: true
        );
    }

    public static void LoadAsDamageRanking(
        string questCode,
        int partyKind,
        List<int> unitIds,
        List<int> supportUnitIds,
        Action? onError,
        TowerVO? towerVO = null
    )
    {
        Prepare(isRaid: false);
        eventCode = "";
        App.proxy.battleProxy.Start(
            questCode,
            partyKind,
            unitIds,
            supportUnitIds,
            false,
            () => BeginRanked(questCode, onError),
            errorCallback: OnRefused(onError)
        );
    }

    public static void LoadAsScoreAttack(
        string scoreAttackBattleCode,
        string questCode,
        int partyKind,
        List<int> unitIds,
        List<int> supportUnitIds,
        Action? onError,
        List<string>? optionCodes,
        string event_code,
        bool isSpScoreAttack
    )
    {
        Prepare(isRaid: false);
        eventCode = "";
        App.proxy.battleProxy.Start(
            scoreAttackBattleCode,
            partyKind,
            unitIds,
            supportUnitIds,
            false,
            () => BeginRanked(questCode, onError),
            event_code,
            answer => ShortMessage.Show(AppLoader.MessageOf(answer)),
            optionCodes: optionCodes,
            unitCodes: isSpScoreAttack ? unitIds.ConvertAll(CodeOfSpecialUnit) : []
        );
    }

    /// <summary>Opens the way to the engine and then the scene.</summary>
    /// <param name="raid">The battle server runs it.</param>
    public static void StartBattle(bool raid, string event_code = "", bool isTutorial = false)
    {
        var core = App.core;
        var battle = core.currentBattleVO!;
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
            core.currentSoloBattle = new SoloBattle(event_code, isTutorial) { enemy_group_codes = battle.iEnemyGroupCodes };
        }
        core.currentBattle!.LoadScene(static scene => scene.Initialize());
    }

    /// <summary>Whom the last battle on the server was fought against; the raid lobby shows it afterwards.</summary>
    private static string? _enemyCode;

    private sealed record Repeats(int Asked, int Done, bool LeavesGame);

    private static void Prepare(bool isRaid)
    {
        GetStandbyRaid = isRaid;
        // The answer makes a new one when the battle server runs the battle.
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
    /// Without either, the message that every request has is enough.
    /// </summary>
    private static AppLoader.ErrorCallback? OnRefused(Action? onError) =>
        onError is null && !IsInEmptyScene
            ? null
            : request =>
            {
                if (onError is null)
                {
                    AppLoader.Print("確認", AppLoader.MessageOf(request), callback: LeaveEmptyScene);
                    return;
                }
                onError();
                LeaveEmptyScene();
            };

    private static bool IsInEmptyScene => SceneLoader.Instance.currentSceneName == SceneName.Dummy;

    private static void LeaveEmptyScene()
    {
        if (IsInEmptyScene)
            App.LoadDefaultScene(false, false);
    }

    private static BattleVO Take(string kindCode, Repeats repeats)
    {
        DialogManager.DestroyChildObjects();
        var battle = App.core.currentBattleVO!;
        battle.quest_code = kindCode;
        (battle.repeatNum, battle.currentRepeatNum, battle.isApplicationQuit) = (repeats.Asked, repeats.Done, repeats.LeavesGame);
        return battle;
    }

    private static void TakeQuest(BattleVO battle, string? questCode)
    {
        if (!MasterVO.Instance.QuestMasterDic.TryGetValue(questCode ?? "", out var quest))
            return;
        battle.questKind = quest.kind;
        battle.totalDamage = quest.totalDamage;
        _enemyCode = quest.enemyUnitMasters?.FirstOrDefault()?.code;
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
