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
            answer =>
            {
                if (!AppLoader.HasRefused(answer))
                    return;
                ShortMessage.Show(AppLoader.MessageOf(answer));
                LeaveEmptyScene();
            },
            optionCodes: optionCodes,
            unitCodes: isSpScoreAttack ? unitIds.ConvertAll(CodeOfSpecialUnit) : []
        );
    }
}
