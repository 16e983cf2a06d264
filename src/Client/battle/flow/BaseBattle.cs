using Orvane.Battle.UI;
using Orvane.Battle.Unit;
using Orvane.Core;
using Orvane.Proxy;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Battle;

/// <summary>
/// One battle as the screen sees it. The engine decides everything, here or on the battle server; this turns its messages into what is seen,
/// sends the player's orders back, and goes from mode to mode until the result is there.
/// </summary>
public abstract partial class BaseBattle
{
    public const string WIN_BGM = "bgm_system_0600";
    public const string LOSE_SE = "se_system_0602";

    /// <summary>What is fought, by whom, and how it ends.</summary>
    public required BattleVO record { get; set; }

    /// <summary>Skills that may be used only so many times, as the display counts them.</summary>
    public List<string> usedLimitAbilityCode { get; } = [];

    public List<string> pvpPlayerLimitAbilityCode { get; } = [];

    public List<string> pvpEnemyLimitAbilityCode { get; } = [];

    /// <summary>The special skills that each unit has used, by its id.</summary>
    public Dictionary<int, List<string>> usedUnitLimitAbilityCode { get; } = [];

    public Dictionary<int, List<string>> usedEnemyUnitLimitAbilityCode { get; } = [];

    public string? event_code;

    public bool isTutorial { get; protected init; }

    public BattleMode _mode
    {
        get => mode;
        protected set
        {
            Utils.Log("mode = " + value);
            mode = value;
            modeTime = 0;
        }
    }

    /// <summary>Null until the battle's scene is there.</summary>
    public BattleUIManager? uiManager => managers == null ? null : managers.uiManager;

    public BattleUnitManager? unitManager => managers == null ? null : managers.unitManager;

    public BackgroundField? background => managers == null ? null : managers.backGround;

    public BattleEffectManager? effectManager => managers == null ? null : managers.effectManager;

    /// <summary>The engine has said its last word.</summary>
    public bool isBattleFinished { get; private set; }

    public bool IsBattleServerFinished { get; private set; }

    /// <summary>Seconds that the local clock is ahead of the engine's.</summary>
    public double unixTimeOffset { get; private set; }

    /// <summary>Who struck the last blow; empty when nobody did.</summary>
    public string winUnitCode => winUnit == null ? "" : winUnit.unitCode ?? "";

    /// <summary>A special skill is being shown.</summary>
    public bool IsSpecialSkill { get; private set; }

    /// <summary>All is loaded, and both sides have come.</summary>
    public bool HasBegun => _mode >= BattleMode.BATTLE_LOOP && uiManager is var hud && hud != null && !hud.isWaveEntry;

    /// <summary>Whatever is waited for has had its time.</summary>
    public bool IsModeTimeOut => modeTime >= 5;

    public bool IsOverWaitTimeInRaid => modeTime >= 3;

    /// <summary>The player has stopped the battle.</summary>
    public bool IsSuspended { get; private set; }

    /// <summary>The player gives up: the battle is lost whatever its rules say.</summary>
    public bool isBattleSurrender { get; private set; }

    /// <summary>Who puts the result into the battle's record and then calls back: the server, unless a sample does without one.</summary>
    public Action<Action> Judge { get; init; }

    protected BaseBattle() => Judge = callback => App.proxy.battleProxy.Finish(event_code, callback, RivalRank);

    /// <summary>Asks the engine for everything that it knows.</summary>
    public virtual void StartSyncAll() => syncAllPross = false;

    /// <summary>Leaves the engine.</summary>
    public virtual void ExitPross()
    {
        BattleSounds.FadeOutEffects();
        if (unitManager != null)
            unitManager.RevertAllUnitAbilities();
    }

    /// <summary>Takes the battle's scene over as soon as it stands.</summary>
    public virtual void OnLoadScene(SceneControllerBase scene)
    {
        scene.ClearEventOnEnterComplete();
        managers = scene.Get<ManagerContainer>()!;
        managers.Show(record);
        _mode = BattleMode.LOAD_ASSET_BUNDLE_WAIT;
    }

    /// <param name="callback">Gets the scene before the battle takes it over.</param>
    public virtual void LoadScene(Action<SoloBattleScene> callback)
    {
        SceneLoader.Instance.LoadSceneAsync(SceneName.SoloBattle, controller =>
        {
            var scene = (SoloBattleScene)controller;
            callback(scene);
            OnLoadScene(scene);
        });
        _mode = BattleMode.LOAD_SCENE_WAIT;
    }

    /// <summary>Brings everybody onto the field.</summary>
    /// <param name="onBattleStart">Runs when the fight is about to begin.</param>
    public void Initialize(Action onBattleStart)
    {
        this.onBattleStart = onBattleStart;
        _mode = BattleMode.CREATE_UNIT_WAIT;
        effectManager!.InitCameraScale(Stage.DesignSize.Y / GameInfoVO.SCREEN_HEIGHT);
        if (!initFlg)
        {
            initFlg = true;
            syncAllRetry = syncAllRetryFrameNum = 0;
            isBattleFinished = won = IsBattleServerFinished = false;
            startPross = syncAllPross = battleStartFlg = IsSpecialSkill = false;
        }
        unitManager!.CreateUnit();
        foreach (var view in unitManager.ownBattleUnitList)
            usedUnitLimitAbilityCode[view.unitVO.id] = [];
        foreach (var view in unitManager.pvpEnemyBattleUnitList)
            usedEnemyUnitLimitAbilityCode[view.unitVO.id] = [];
        uiManager!.Initialize();
    }

    /// <summary>Whether the battle would stand still if the player had not stopped it.</summary>
    private bool standsStill;

    /// <summary>Stops the battle, or lets it go on. While the player has stopped it, that waits for him.</summary>
    public void PauseBattle(bool pause)
    {
        standsStill = pause;
        // A raid goes on without him.
        if (!IsSuspended || App.core.currentRaidBattle is { isBattleStarted: true })
            HoldStill(pause);
    }

    /// <summary>The player stops the battle.</summary>
    public void Suspend()
    {
        if (IsSuspended)
            return;
        standsStill = uiManager != null && uiManager.GetPaused();
        HoldStill(true);
        IsSuspended = true;
    }

    /// <summary>The player comes back. The battle goes on, unless it would stand still without him too.</summary>
    public void Resume()
    {
        if (!IsSuspended)
            return;
        IsSuspended = false;
        HoldStill(standsStill);
    }

    /// <summary>The player gives up. On the way to the next wave the engine stands still: it must hear of that at once.</summary>
    public void GiveUp()
    {
        isBattleSurrender = true;
        PauseBattle(false);
    }

    private void HoldStill(bool pause)
    {
        if (uiManager == null || unitManager == null)
            return;
        uiManager.SetStopAbilityATB(pause);
        unitManager.SetStopATB(pause);
        if (pause)
            uiManager.PauseBattleTimer();
        else
            uiManager.PlayBattleTimer();
        BattlePauseCmd(pause);
    }

    public void HideManagers()
    {
        if (uiManager != null)
            uiManager.Node.Active = false;
    }

    public void Dispose()
    {
        DisposeWaitLoadSpecialSkillEnumerator();
        if (managers != null)
        {
            unitManager!.Dispose();
            uiManager!.Dispose();
            background!.Dispose();
        }
        usedLimitAbilityCode.Clear();
        pvpPlayerLimitAbilityCode.Clear();
        pvpEnemyLimitAbilityCode.Clear();
        usedUnitLimitAbilityCode.Clear();
        usedEnemyUnitLimitAbilityCode.Clear();
        runningActionDic.Clear();
        stackSpecialActionInfos.Clear();
        managers = null;
    }

    /// <summary>A skill of the unit has become another one.</summary>
    public void ReloadSkillIcons(int battle_index)
    {
        if (uiManager == null || unitManager == null)
            return;
        var view = unitManager.GetUnitPlayer(battle_index);
        if (view != null)
            uiManager.buffEffectManager.ReloadSkillIcon(view);
        uiManager.ReloadSpecialSkill();
    }

    /// <summary>Takes the orders; none after the battle has been left.</summary>
    protected RealtimeBattleProxy? _realtimeBattleProxy = App.proxy.realtimeBattleProxy;

    private ManagerContainer? managers;
    private BattleMode mode;

    /// <summary>Seconds of game time in this mode, and since the first frame.</summary>
    private float modeTime;
    private float tutorialTime;

    private bool initFlg;
    private bool startPross;
    private bool syncAllPross;
    private bool battleStartFlg;
    private int syncAllRetry;
    private int syncAllRetryFrameNum;
    private bool won;
    private Action? onBattleStart;
    private PlayerBattleUnit? winUnit;

    /// <summary>The speed that comes back after a special skill.</summary>
    private float keepTimeSpeed = 1;

    /// <summary>-1 when nobody was challenged.</summary>
    private int RivalRank =>
        App.proxy.pvpProxy.pvpRivalList.Find(rival => rival.id == record.pvpRivalVO?.enemy_player.id)?.rival_rank ?? -1;

    private static int GameClock => (int)(Stage.Current.Clock.Game * 1000);
}
