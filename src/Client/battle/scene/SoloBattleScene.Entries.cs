/*
 * Starts each kind of battle along much the same path: a request goes out, and a callback fills in
 * the battle's data before it calls StartBattle as its last step. Most entries go through Ask;
 * Rejoin and LoadAsScoreAttack call Prepare and the battle proxy themselves. The two ranked
 * entries leave the beginning to BeginRanked. Callbacks that start with raid: true check IsGranted
 * first, except in Rejoin, where a refusal has its own callback.
 */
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
    ) => Ask(kindCode, partyKind, unitIds, supportUnitIds, event_code: event_code, begin: () =>
        {
            // Take comes first because the steps after it write into the battle it returns.
            var battle = Take(kindCode, a_repeatNum, a_currentRepeatNum, isApplicationQuit);
            if (partyKind == (int)PartyVO.KINDS.WORLD_BOSS)
                TakeWorldBoss(battle, kindCode);
            // For a duel the event code is looked up as a season, whose backgrounds replace the
            // battle's own. A code that isn't found leaves them as they are.
            if (battle.IsDuel && MasterVO.Instance.PvpMasterDic.Find(event_code) is { } season)
                battle.bgPathes = season.bgPathes;
            TakeQuest(battle, kindCode);
            StartBattle(raid: false, event_code, isTutorial);
        });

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
    ) => Ask(kindCode, partyKind, unitIds, [], event_code: event_code, begin: () =>
        {
            if (!IsGranted(null))
                return;
            TakeQuest(Take(kindCode, a_repeatNum, a_currentRepeatNum, isApplicationQuit), kindCode);
            StartBattle(raid: true, event_code, isTutorial);
        });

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
        Ask(kindCode, partyKind, unitIds, [], onError: onError, begin: () =>
        {
            if (!IsGranted(onError))
                return;
            var battle = Take(kindCode, a_repeatNum, a_currentRepeatNum, isApplicationQuit);
            battle.towerVO = towerVO;
            // Only the steps of the tower's current floor are searched. Without a match the battle
            // keeps the backgrounds and music it has.
            if (towerVO.currentTowerFloorMasterVO.steps.Find(step => step.code == kindCode) is { } step)
                (battle.bgPathes, battle.bgm_path) = (step.bgPathes, step.bgm_name);
            TakeQuest(battle, kindCode);
            StartBattle(raid: true);
        });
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
        // "12" gives party kind 12. A code that isn't a number ends the call here: nothing is
        // asked, and neither callback runs.
        if (!int.TryParse(raidCode, out int partyKind))
            return;
        Ask(raidCode, partyKind, unitIds, supportUnitIds, isRaid: true, onError: onError, begin: () =>
        {
            if (!IsGranted(onError))
                return;
            onStartApiCallBack?.Invoke();
            var battle = App.core.currentBattleVO!;
            battle.quest_code = questCode ?? "";
            // The battle keeps its kind when the raid isn't found or has no quest.
            if (MasterVO.Instance.RaidMasterDic.TryGetValue(raidCode, out var raid))
                battle.questKind = raid.questMaster?.kind ?? battle.questKind;
            StartBattle(raid: true);
        });
    }

    /// <summary>Back into a raid that has gone on without the player, or to its result.</summary>
    public static void Rejoin(string questCode, AppLoader.ErrorCallback onRefused)
    {
        Prepare(isRaid: true);
        // The quest's first target code must be a number: int.Parse throws otherwise, before
        // anything is asked.
        var quest = MasterVO.Instance.QuestMasterDic[questCode];
        var core = App.core;
        // The answer is read by it: after a duel the raid would have no enemies.
        core.selectedPartyKind = int.Parse(quest.target_codes[0]);
        App.proxy.battleProxy.Rejoin(
            () =>
            {
                var battle = core.currentBattleVO!;
                (battle.quest_code, battle.questKind, battle.isRejoined) = (quest.code, quest.kind, true);
                // Nobody picks units on this way in, so the player's party is rebuilt from the one
                // the battle holds under his id. The kind it takes was set before the request.
                core.selectedPartyVOs = [battle.GetBattlePartyVO(core.playerVO.id)!.ToParty(core.selectedPartyKind)];
                core.currentRaidBattle!.isBattleStarted = true;
                StartBattle(raid: true);
            },
            onRefused
        );
    }

    /// <summary>What the player's alliance hunts, as the others have left it.</summary>
    public static void LoadAsHunt(HuntingVO hunt, List<int> unitIds)
    {
        Ask(hunt.hunting_code, (int)PartyVO.KINDS.HUNTING, unitIds, [], begin: () =>
        {
            if (!IsGranted(null))
                return;
            // A hunt is begun without a quest code or repeats, hence the empty code and the zeros.
            // TakeQuest is left out, and the hunt itself is set instead.
            var battle = Take("", 0, 0, isApplicationQuit: false);
            battle.hunting_vo = hunt;
            StartBattle(raid: true);
        });
    }

    public static void LoadAsDamageRanking(string questCode, int partyKind, List<int> unitIds, List<int> supportUnitIds, Action? onError)
    {
        Ask(questCode, partyKind, unitIds, supportUnitIds, onError: onError, begin: () => BeginRanked(questCode, onError));
    }

    /// <summary>
    /// The server is asked under the score attack's code, while BeginRanked gets the quest's. Unit
    /// codes are sent only for the special kind, one for each unit id in the same order; otherwise
    /// their list is empty.
    /// </summary>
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
                // Only a refusal is shown and leaves the scene here; other failures pass without a
                // step of their own. onError has no part in this: it is handed to BeginRanked
                // alone.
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
