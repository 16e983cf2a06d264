using Orvane.Battle.Unit;
using Orvane.Core;
using Orvane.VO;
using Scenes.ExpeditionMenu.Battle;
using static BattleServer.ActiveAbilityConst;

namespace Orvane.Battle.UI;

/// <summary>
/// The display over a battle: it holds all pieces, sets them up once the units stand on the field, and passes the battle's events on to
/// those that show them.
/// </summary>
public sealed partial class BattleUIManager : Component
{
    public const string WAVE_CHANGE_BOSS_SE = BattleUnitManager.WAVE_CHANGE_BOSS_SE;

    /// <summary>What is fought, and by whom.</summary>
    public BattleVO record { get; internal set; } = null!;

    [Bound]
    public PanelManager panelManager = null!;

    [Bound]
    public BuffEffectManager buffEffectManager = null!;

    [Bound]
    public UpperUnitInfoManager upperUnitInfoManager = null!;

    [Bound]
    public FaceManager faceManager = null!;

    [Bound]
    public Loading loading = null!;

    [Bound]
    public ChainCutinManager chainCutinManager = null!;

    [Bound]
    public StageIntroAndEffect introAndEffect = null!;

    [Bound]
    public SpecialGauge specialGauge = null!;

    public BattleHeader battleHeader => _battleHeader;

    /// <summary>The rival's in a duel.</summary>
    [Bound]
    public SpecialGauge pvpSpecialGauge = null!;

    [Bound]
    public WaveFade waveFade = null!;

    /// <summary>Effects and the view belong to the field: the scene names them.</summary>
    [Bound(Optional = true)]
    public BattleEffectManager battleEffectManager = null!;

    [Bound(Optional = true)]
    public CameraController cameraController = null!;

    /// <summary>An entry sequence runs: the controller's own steps wait.</summary>
    public bool isWaveEntry;

    /// <summary>The controller has begun another wave; lessons wait for it and clear it.</summary>
    public bool isWaveStartInTutorial;

    /// <summary>A special skill of the player's side is being shown.</summary>
    public bool isFlarecast;

    /// <summary>Milliseconds in which others may join the special skill that was last shown.</summary>
    public int XBurstLimitTime { get; set; }

    /// <summary>Per cent that whoever joins next gains.</summary>
    public int NextBurstBonus { get; set; }

    public BattleUnitManager? unitManager => App.core.currentBattle?.unitManager;

    public BackgroundField? background => App.core.currentBattle?.background;

    /// <summary>The player's own party is on the field.</summary>
    public bool inBattle => OwnParties.Any(static party => party.inBattle);

    public bool isDestruction => OwnParties.Any(static party => party.isDestruction);

    public bool IsUnitDead => unitManager!.playerBattleUnitList.Exists(static view => !view.unitVO.alive);

    /// <summary>Each use that was asked for already needs its own share of the points.</summary>
    public bool CanUseFlarecast => specialGauge.targetPoint >= (reservedFCCount + 1) * (FC_POINT / 10);

    /// <summary>Once, when the units stand on the field.</summary>
    public void Initialize()
    {
        var (units, battle) = (unitManager!, record);
        bool isDuel = record.IsDuel;
        panelManager.Init();
        faceManager.Initialize(units.ownBattleUnitList, isDuel ? units.pvpEnemyBattleUnitList : null);
        upperUnitInfoManager.CreateUppderUnitInfos(units.playerBattleUnitList, units.enemyBattleUnitList, units.pvpEnemyBattleUnitList);
        // The entry sequence shows them.
        foreach (var enemy in units.enemyBattleUnitList)
            enemy.SetObjectActive(false);
        if (isDuel)
            buffEffectManager.CreateCursor(units.playerBattleUnitList, units.pvpEnemyBattleUnitList);
        else
            buffEffectManager.CreateCursor(units.playerBattleUnitList, units.enemyBattleUnitList);
        _battleHeader.initialize(battle.limit_time, () =>
            _crossBurstTimer.GaugeAction(_battleHeader.GetCrossBurstLimitTime(), XBurstLimitTime, NextBurstBonus)
        );
        InitMainMenuButtons();
        MarkTutorialBattle();
        _inOut.Init();
        _inOut.Node.Active = battle.IsRaidBattle;
        if (battle.IsRaidBattle)
            stampModule.Initialize(App.core.stampMasters.Values, SendStamp);
        specialGauge.Init(OnMaxSpecialPoint);
        pvpSpecialGauge.Init(OnPvPenemyMaxSpecialPoint);
        pvpSpecialGauge.Node.Active = isDuel;
        // He uses them within the first second: the gauge would still be on its way up.
        if (isDuel)
            pvpSpecialGauge.Begin(battle.pvpRivalVO.enemy_player.special_point / 10f);
        reservedFCCount = 0;
    }

    /// <summary>The battle is over: lets go of all that points at its units.</summary>
    public void Dispose()
    {
        loading.Show();
        faceManager.Dispose();
        _battleHeader.DisposeTween();
        upperUnitInfoManager.Dispose();
        buffEffectManager.Dispose();
        introAndEffect.Dispose();
        _menuGroup.Stop();
    }

    public void HideLoading() => loading.Hide();

    protected override void OnUpdate()
    {
        // The scene stands a moment before its battle takes it over.
        if (record is null)
            return;
        // While a face is dragged to a special skill, nothing else is to be pointed at.
        buffEffectManager.Node.Active = !faceManager.selectFC;
        WaitForReconnect();
        if (_inOut.Node.Active)
            _inOut.UpdateInOutButtons();
    }

    [Bound]
    private BattleHeader _battleHeader = null!;

    /// <summary>The player's own: it alone calls on him to join in.</summary>
    [Bound]
    private BattleFCGaugeController _battleFCGaugeController = null!;

    [Bound]
    private BattleInOut _inOut = null!;

    [Bound]
    private CrossBurstTimer _crossBurstTimer = null!;

    /// <summary>The toggles and buttons in the upper right corner; they slide in when the battle begins.</summary>
    [Bound]
    private SlideIn _menuGroup = null!;

    [Bound]
    private Node _battleStartObject = null!;

    private const int noUnit = -1;

    private int selectedUnitID = noUnit;

    /// <summary>Special skills that were asked for and have not been paid for yet.</summary>
    private int reservedFCCount;

    private IEnumerable<BattlePartyVO> OwnParties => record.battle_partyVOs.Where(static party => party.player_id == App.core.playerVO.id);
}
