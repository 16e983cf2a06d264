using Orvane.Core;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Battle.Unit;

/// <summary>Owns every unit on the field: builds them from the battle's record, puts them into their places, and finds them.</summary>
public sealed partial class BattleUnitManager : Component
{
    public const string WAVE_CHANGE_SE = "se_battle_0501";
    public const string WAVE_CHANGE_BOSS_SE = "se_battle_0502";

    /// <summary>What is fought, and by whom.</summary>
    public BattleVO record { get; internal set; } = null!;

    /// <summary>Everybody on the player's side.</summary>
    public List<PlayerBattleUnit> playerBattleUnitList { get; } = [];

    /// <summary>Those of them that are his own.</summary>
    public List<OwnBattleUnit> ownBattleUnitList { get; } = [];

    /// <summary>The enemies of all waves.</summary>
    public List<EnemyBattleUnit> enemyBattleUnitList { get; } = [];

    /// <summary>The rival's fighters in a duel.</summary>
    public List<PvPEnemyBattleUnit> pvpEnemyBattleUnitList { get; } = [];

    /// <summary>The party goes on to the next wave: what happens meanwhile waits.</summary>
    public bool isWaveEvent { get; private set; }

    /// <summary>The last blow is being shown.</summary>
    public bool isLastAttackEffect { get; private set; }

    /// <summary>The last blow has been seen to land: nothing begins any more.</summary>
    public bool IsDecided => isLastAttackEffect || (hasSeenLastBlow && App.core.currentBattle!.IsBattleServerFinished);

    /// <summary>The seconds until whoever acts now should begin: nobody waits once the last blow has landed.</summary>
    public double TakeCue() =>
        IsDecided ? 0 : cues.Take(Stage.Clock.Game, All.Count(static view => view.unitVOBase.alive && view.Node.ActiveInTree));

    /// <summary>Those who can be seen on its side.</summary>
    public IEnumerable<BattleUnitBase> SideOf(BattleUnitBase unit) =>
        All.Where(view => view is PlayerBattleUnit == unit is PlayerBattleUnit && view.Node.ActiveInTree);

    /// <summary>Holds everybody on the other side.</summary>
    [Bound]
    public Node enemyUnitsGO = null!;

    private IEnumerable<BattleUnitBase> All => playerBattleUnitList.Concat(Rivals).Concat(enemyBattleUnitList);

    private IEnumerable<BattleUnitBase> Rivals => record.IsDuel ? pvpEnemyBattleUnitList : [];

    public void CreateUnit()
    {
        ClearUnit();
        hasSeenLastBlow = false;
        CreatePlayerUnits();
        if (record.IsDuel)
            CreatePvPEnemyPlayerUnits();
        else
            CreateEnemyUnits();
        comingWaves.Clear();
        uiManager.InitWaveNum(record.iEnemyGroupCodes.Count);
    }

    public void ClearUnit()
    {
        ownBattleUnitList.Clear();
        Remove(playerBattleUnitList);
        Remove(enemyBattleUnitList);
        Remove(pvpEnemyBattleUnitList);
    }

    public void Dispose()
    {
        _popNumEmitter.Dispose();
        ClearUnit();
    }

    /// <summary>Whether all stand; puts the enemies into their places.</summary>
    public bool IsCreatedUnit()
    {
        bool isReady = playerBattleUnitList.TrueForAll(static view => view.ReadyCheck());
        InitPositionUnitEnemy();
        return isReady;
    }

    public void ShowHpAsItIs()
    {
        foreach (var view in All)
            view.SyncRealHpWithBattleRealHp();
    }

    /// <summary>One frame of the battle for everybody.</summary>
    public void StepAll()
    {
        foreach (var view in playerBattleUnitList)
            Step(view);
        foreach (var view in pvpEnemyBattleUnitList)
            Step(view);
        foreach (var view in enemyBattleUnitList)
            Step(view);
        KeepAlive();
    }

    /// <summary>While a special skill is shown all others stand still, but nobody stands who has no HP left.</summary>
    public void StepFallen()
    {
        foreach (var view in playerBattleUnitList)
            StepIfFallen(view);
        foreach (var view in pvpEnemyBattleUnitList)
            StepIfFallen(view);
        foreach (var view in enemyBattleUnitList)
            StepIfFallen(view);
    }

    public void SetPositionUnitPlayer()
    {
        var battle = record;
        var rows = new List<int>();
        foreach (var view in playerBattleUnitList)
            view.SetInitPosAndScale(battle.IsRaidBattle ? RowInRaid(view, rows) : Math.Max(0, PartyVO.GetPartyIndexFor(view.unitVO)));
        battle.SyncActiveUnitVOs();
        SetInOut();
    }

    public void SetInOut()
    {
        foreach (var party in record.battle_partyVOs)
        {
            foreach (var unit in party.unitVOs)
            {
                var view = GetUnitPlayer(unit.battle_index);
                if (view == null)
                    continue;
                if (party.changeParty == BattlePartyVO.CHANGE_PARTY_IN)
                    view.InSet();
                else if (party.changeParty == BattlePartyVO.CHANGE_PARTY_OUT && party.knockback)
                    view.KnockbackSet();
                else if (party.changeParty == BattlePartyVO.CHANGE_PARTY_OUT)
                    view.OutSet();
            }
            party.changeParty = BattlePartyVO.CHANGE_PARTY_NONE;
        }
    }

    public void InitPositionUnitEnemy()
    {
        foreach (var view in enemyBattleUnitList)
        {
            if (view.enemyUnitVO.pos < 0)
                continue;
            view.SetInitPosition();
            uiManager.buffEffectManager.SetCursorPos(view);
        }
        foreach (var view in pvpEnemyBattleUnitList)
        {
            view.SetInitPvPPosAndScale(view.party_index);
            // All take their places anew whenever the engine tells of one: whoever has fallen would get his bar back.
            if (!view.HasFallen)
                view.SetObjectActivation();
        }
    }

    public void SyncAllUnitUpperInfo()
    {
        foreach (
            var view in playerBattleUnitList.Concat(Rivals).Concat(enemyBattleUnitList.Where(static enemy => !enemy.enemyUnitVO.IsLarge))
        )
            uiManager.upperUnitInfoManager.SyncUnitInfoPosAndScale(view);
    }

    public void SetActiveUnitPlayer(bool active)
    {
        bool isRaid = record.battleType == BattleVO.BattleType.RAID;
        foreach (var view in playerBattleUnitList)
            if (isRaid || view is OwnBattleUnit)
            {
                view.Node.Active = active;
                if (active)
                    uiManager.upperUnitInfoManager.Show(view);
                else
                    uiManager.upperUnitInfoManager.Hide(view);
            }
    }

    /// <summary>Stops or restarts the turns of the player's side, as far as they are shown.</summary>
    public void SetStopATB(bool stop) => playerBattleUnitList.ForEach(view => view.SetStopATB(stop));

    public void PlayStartMotionForOwnUnits() => ownBattleUnitList.ForEach(static view => view.PlayStartMotion());

    public void ReturnWait() => ownBattleUnitList.ForEach(static view => view.SetMotion(ChipController.AnimWait));

    public void PrepareUnitFinish() => playerBattleUnitList.ForEach(static view => view.PrepareToFinish());

    /// <summary>Nobody who is to be seen is still in the middle of something.</summary>
    public bool AllUnitFinish() =>
        playerBattleUnitList.Concat<BattleUnitBase>(enemyBattleUnitList).All(static view => !view.Node.ActiveInTree || view.IsFinish);

    public bool AllPlayerUnitFinish() => playerBattleUnitList.TrueForAll(static view => view.IsDeadFinish);

    /// <summary>No blow is on its way to the player's side, and whoever has no HP left lies on the ground.</summary>
    public bool HasEverybodyFallen() =>
        playerBattleUnitList.TrueForAll(static view =>
            !view.Node.ActiveInTree || (!view.IsAwaitingBlow && (view.unitVO.alive || view.IsDeadFinish))
        );

    public bool HasEveryEnemyFallen() => enemyBattleUnitList.TrueForAll(static view => !view.Node.ActiveInTree || view.HasFallen);

    /// <summary>Whom the living enemies hate most. The list is the same until the next call.</summary>
    public List<int> GetHighHateUnitIds()
    {
        hated.Clear();
        foreach (var view in enemyBattleUnitList)
            if (view.enemyUnitVO.real_hp != 0)
                hated.Add(view.enemyUnitVO.hate_unit_id);
        return hated;
    }

    public void RevertAllUnitAbilities()
    {
        playerBattleUnitList.ForEach(static view => view.unitVO.RevertAbilities());
        pvpEnemyBattleUnitList.ForEach(static view => view.unitVO.RevertAbilities());
    }

    /// <summary>Any unit, by its side and its number there.</summary>
    public BattleUnitBase? GetBattleUnit(int unit_type, int battle_index) =>
        unit_type switch
        {
            BattleVO.UNIT_TYPE_PVPENEMY => GetUnitPvPEnemy(battle_index),
            BattleVO.UNIT_TYPE_ENEMY => GetUnitEnemy(battle_index),
            _ => GetUnitPlayer(battle_index),
        };

    public BattleUnitBase? GetBattleUnit(BattleInfo.Unit? unit) => unit is null ? null : GetBattleUnit(unit.unit_type, unit.battle_index);

    public PlayerBattleUnit? GetUnitPlayer(int battle_index) => playerBattleUnitList.Find(view => view.unitVO.battle_index == battle_index);

    public EnemyBattleUnit? GetUnitEnemy(int battle_index) =>
        enemyBattleUnitList.Find(view => view.enemyUnitVO.battle_index == battle_index);

    public PvPEnemyBattleUnit? GetUnitPvPEnemy(int battle_index) =>
        pvpEnemyBattleUnitList.Find(view => view.unitVO.battle_index == battle_index);

    public OwnBattleUnit? FindOwnBattleUnit(int battle_index) => ownBattleUnitList.Find(view => view.unitVO.battle_index == battle_index);

    protected override void OnCreated() => _field.SortsAsOne = true;

    private static UI.BattleUIManager uiManager => App.core.currentBattle!.uiManager!;

    [Bound]
    private Node _field = null!;

    /// <summary>One for each party; the first is the main party's.</summary>
    [Bound]
    private Node[] _playerPartys = null!;

    [Bound]
    private UnitPrefabAsset _unitPrefabAsset = null!;

    // From the scene: numbers fly over the bars, which are no part of the field.
    [Bound(Optional = true)]
    private PopNumEmitter _popNumEmitter = null!;

    private readonly List<int> hated = [];
    private readonly Cues cues = new();

    private const double longestRest = 1.1;
    private double latestMotion;
    private bool hasSeenLastBlow;
    private int restless;

    /// <summary>While all wait for their turns, one after the other shifts his weight: a fight never stands still.</summary>
    private void KeepAlive()
    {
        double now = Stage.Clock.Game;
        if (uiManager.isWaveEntry || App.core.currentBattle!.IsSpecialSkill)
            latestMotion = now;
        int count = playerBattleUnitList.Count + pvpEnemyBattleUnitList.Count + enemyBattleUnitList.Count;
        for (int place = 0; place < count; place++)
            if (At(place).IsMoving)
                latestMotion = now;
        for (int tried = 0; tried < count && now - latestMotion > longestRest; tried++)
            if (At(restless++ % count).ShiftWeight())
                latestMotion = now;
    }

    private static void StepIfFallen(BattleUnitBase view)
    {
        if (!view.unitVOBase.alive)
            Step(view);
    }

    /// <summary>Whoever can't be shown keeps nobody else: a battle that was won had stood still for ever.</summary>
    private static void Step(BattleUnitBase view) => Stage.GuardOften(view, static view => view.onEnterFrame());

    private BattleUnitBase At(int place)
    {
        if (place < playerBattleUnitList.Count)
            return playerBattleUnitList[place];
        place -= playerBattleUnitList.Count;
        return place < pvpEnemyBattleUnitList.Count
            ? pvpEnemyBattleUnitList[place]
            : enemyBattleUnitList[place - pvpEnemyBattleUnitList.Count];
    }

    private void CreatePlayerUnits()
    {
        var battle = record;
        for (int place = 0; place < battle.battle_partyVOs.Count; place++)
            foreach (var unit in battle.battle_partyVOs[place].unitVOs)
                CreatePlayerUnit(unit, battle.battle_partyVOs[place], place);
    }

    private void CreatePlayerUnit(UnitVO unit, BattlePartyVO party, int place)
    {
        unit.ClearBuff();
        // Whoever comes into a running battle may see blows before the first word on those whom they hit.
        unit.battle_real_hp = unit.max_hp = unit.real_hp;
        unit.max_mp = unit.real_mp;
        bool isSpecialAttack = App.core.IsSelectedPartySpScoreAttack;
        if (!isSpecialAttack && (unit.battle_index <= 0 || GetUnitPlayer(unit.battle_index) != null))
            return;
        var holder = _playerPartys[Math.Min(unit.partyIndex is > 0 and var index ? index : place, _playerPartys.Length - 1)];
        if (isSpecialAttack || unit.isOwn)
        {
            var own = _unitPrefabAsset.BuildOwnBattleUnit(unit, party, holder);
            own.party_index = PartyVO.GetPartyIndexFor(unit);
            own.party_unit_index = unit.party_unit_index;
            ownBattleUnitList.Add(own);
            playerBattleUnitList.Add(own);
            return;
        }
        var other = _unitPrefabAsset.BuildPlayerBattleUnit(unit, party, holder);
        other.party_unit_index = party.GetIndexFor(unit);
        playerBattleUnitList.Add(other);
    }

    private void CreateEnemyUnits()
    {
        foreach (var enemy in record.enemy_unitVOs)
            enemyBattleUnitList.Add(_unitPrefabAsset.BuildEnemyBattleUnit(enemy, enemyUnitsGO));
    }

    private void CreatePvPEnemyPlayerUnits()
    {
        foreach (var rival in record.pvpRivalVO.party_units)
            CreatePvPEnemyPlayerUnit(rival);
    }

    private void CreatePvPEnemyPlayerUnit(PvPRivalVO.EnemyUnitVO rival)
    {
        var view = _unitPrefabAsset.BuildPvPEnemyBattleUnit(rival, enemyUnitsGO);
        view.party_index = rival.party_index;
        view.party_unit_index = rival.index;
        pvpEnemyBattleUnitList.Add(view);
    }

    /// <summary>The player's own party stands in front, those of the others behind in the order in which they come.</summary>
    private static int RowInRaid(PlayerBattleUnit view, List<int> others)
    {
        if (view is OwnBattleUnit)
            return 0;
        int player = view.unitVO.player_id;
        if (!others.Contains(player))
            others.Add(player);
        return others.IndexOf(player) + 1;
    }

    private static void Remove<T>(List<T> views)
        where T : BattleUnitBase
    {
        foreach (var view in views)
        {
            view.Destructor();
            // Hidden, it no longer acts in what is left of the frame: the battle's display has gone.
            view.Root.Active = false;
            view.Root.Destroy();
        }
        views.Clear();
    }
}
