using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using R3;

namespace Orvane.Battle;

/// <summary>A battle that the battle server runs, with others beside the player or alone.</summary>
public sealed class RaidBattle : BaseBattle
{
    /// <summary>Milliseconds without a word from the server after which the battle is given up.</summary>
    public const int NO_RESPONSE_TIME = 200000;

    public int raidDifficulty { get; private set; }

    /// <summary>The room in which the raid was formed; −1 without one.</summary>
    public int matchingId { get; } = App.core.currentMatchingVO?.id ?? -1;

    /// <summary>The server has begun to tell of the battle.</summary>
    public bool isBattleStarted;

    /// <summary>Until the player has joined, what the server tells all is not for him.</summary>
    public bool isBattleJoined { get; private set; }

    public int waitingBattleStartCmdTime { get; private set; }

    public void SetRaidDifficulty(int difficulty) => raidDifficulty = difficulty;

    /// <summary>Takes a member of the room into the battle that its owner has begun, as soon as the room's own screen stands.</summary>
    public void TryLoadScene()
    {
        Utils.Log("RaidBattle.TryLoadScene1");
        if (App.core.currentMatchingVO is { } room)
            room.isJoinRoomSceneLoaded.Where(static isLoaded => isLoaded).Take(1).Subscribe(_ => Enter());
        else
            Enter();

        void Enter()
        {
            Utils.Log("RaidBattle.TryLoadScene2");
            base.LoadScene(static scene => scene.Initialize());
        }
    }

    public override void LoadScene(Action<SoloBattleScene> callback)
    {
        Utils.Log("RaidBattle.LoadScene()");
        base.LoadScene(callback);
    }

    /// <summary>The player was away: what has happened is taken over, not shown.</summary>
    public void Return()
    {
        SettleActions();
        CatchUp();
    }

    /// <summary>Asks for all that was missed while the line was cut, or the player away.</summary>
    public void CatchUp() => _realtimeBattleProxy?.BattleSyncAllCmd();

    public override void OnLoadScene(SceneControllerBase scene)
    {
        base.OnLoadScene(scene);
        BattleAssets.Instance.LoadAssetBundle(record, () =>
        {
            if (!record.IsOwner)
            {
                _mode = BattleMode.WAIT_BATTLE_START;
                waitingBattleStartCmdTime = Now;
                return;
            }
            if (!record.IsRaidBattle)
                Stage.Current.Clock.Scale = BattleSpeed.Instance.scale;
            Initialize(PlayStartSouds);
            isBattleJoined = true;
        });
    }

    public override void StartSyncAll()
    {
        base.StartSyncAll();
        _realtimeBattleProxy?.BattleSyncAllCmd();
        UpdateNoResTime();
    }

    /// <summary>A word from the server.</summary>
    public void UpdateNoResTime() => nores_time = Now;

    public void PlayStartSouds() => PlayBattleStartSound();

    /// <summary>Leaves a lost battle.</summary>
    public void ExitWithLost()
    {
        _mode = BattleMode.SOLO_CONTINUE_NO;
        ExitPross();
    }

    public override void ExitPross()
    {
        base.ExitPross();
        BattleAssets.Instance.Clear();
        _realtimeBattleProxy?.CloseBattleCh();
        _realtimeBattleProxy = null;
    }

    public void StartBattleJoin()
    {
        Utils.Log("RaidBattle.StartBattleJoin");
        StartJoin(() => Initialize(PlayStartSouds));
    }

    /// <summary>Lets the owner begin at once, and everybody else as soon as the server has let him in.</summary>
    public void StartJoin(Action callback)
    {
        if (record.IsOwner)
        {
            callback();
            return;
        }
        App.proxy.battleProxy.MatchJoin(() =>
        {
            callback();
            isBattleJoined = true;
            unitManager!.PlayStartMotionForOwnUnits();
        });
    }

    protected override void Join()
    {
        if (!record.IsOwner)
            StartBattleJoin();
    }

    protected override bool NoResponse()
    {
        if (Now - nores_time < NO_RESPONSE_TIME)
            return false;
        Utils.LogWarning("[RaidBattle.NoResponse] NoResponse occured");
        UpdateNoResTime();
        _mode = BattleMode.JOIN_FAILD;
        return true;
    }

    private int nores_time;

    private static int Now => (int)(Stage.Current.Clock.Game * 1000);
}
