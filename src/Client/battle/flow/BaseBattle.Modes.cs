using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Battle;

// One frame after the other, from the first unit on the field to the result.
public abstract partial class BaseBattle
{
    public const int BATTLE_PLAYERS_POLLING_FIRST_TIME = 2000;
    public const int BATTLE_PLAYERS_POLLING_TIME = 10000;

    public ReturnStatus OnEnterFrame()
    {
        float step = Stage.Current.Clock.Step;
        modeTime += step;
        tutorialTime += step;
        if (uiManager == null || uiManager.isWaveEntry)
            return ReturnStatus.STAY;
        if (!record.IsRaidBattle && _mode == BattleMode.BATTLE_LOOP && uiManager.isFlarecast)
        {
            SlowDownForSpecialSkill();
            unitManager!.StepFallen();
            return ReturnStatus.CANNOT_PAUSE;
        }
        return Step();
    }

    /// <summary>The last blow is to be seen, although the battle was left for a while.</summary>
    public void StartWonUnitStartWait() => _mode = BattleMode.WON_UNIT_START_WAIT;

    public void StartLoadResult() => _mode = BattleMode.LOAD_RESULT;

    /// <summary>Whether nothing has been heard of the battle for too long; the mode has been changed then.</summary>
    protected virtual bool NoResponse() => false;

    /// <summary>A guest joins a raid that runs already.</summary>
    protected virtual void Join() { }

    /// <summary>Times that the full state is asked for again, and the frames between them.</summary>
    private const int mostRetries = 4;
    private const int framesBetweenRetries = 150;

    /// <summary>A battle that can't begin must not wait for ever.</summary>
    private const float longestSilence = 20;
    private const float longestTutorial = 30;

    private const string usualPlace = "gameobject/bg/town";

    private int battle_players_polling_timer;
    private bool battle_players_polling_first_time = true;
    private bool battleProxyFinish;

    private ReturnStatus Step()
    {
        switch (_mode)
        {
            case BattleMode.WAIT_BATTLE_START:
                _mode = BattleMode.CREATE_UNIT_WAIT;
                Join();
                return ReturnStatus.STAY;
            case BattleMode.CREATE_UNIT_WAIT:
                if (unitManager!.playerBattleUnitList.Count > 0 && unitManager.IsCreatedUnit())
                {
                    StartSyncAll();
                    _mode = BattleMode.SYNC_ALL_WAIT;
                }
                return ReturnStatus.STAY;
            case BattleMode.SYNC_ALL_WAIT:
                return AwaitState();
            case BattleMode.BATTLE_LOOP:
                return Fight();
            case BattleMode.WON_UNIT_START_WAIT:
                AwaitLastBlow();
                return ReturnStatus.CANNOT_PAUSE;
            case BattleMode.WON_UNIT_WAIT:
                BattleLoop();
                StopClock();
                if ((unitManager!.AllUnitFinish() || IsModeTimeOut) && (this is not RaidBattle || IsOverWaitTimeInRaid))
                    _mode = BattleMode.FINISH;
                return ReturnStatus.CANNOT_PAUSE;
            case BattleMode.LOST:
                // The engine is ahead: the last of them is still to be seen falling.
                if (!isBattleSurrender && !IsModeTimeOut && !unitManager!.HasEverybodyFallen())
                {
                    BattleLoop();
                    return ReturnStatus.CANNOT_PAUSE;
                }
                if (isBattleSurrender)
                    PlayBattleRetireSound();
                else
                    MusicResultLose();
                _mode = BattleMode.LOAD_RESULT;
                return ReturnStatus.CANNOT_PAUSE;
            case BattleMode.FINISH:
                BattleLoop();
                _mode = BattleMode.FINISH_LOOP;
                return ReturnStatus.STAY;
            case BattleMode.FINISH_LOOP:
                BattleLoop();
                if (isBattleFinished)
                    _mode = BattleMode.LOAD_RESULT;
                return ReturnStatus.STAY;
            case BattleMode.LOAD_RESULT:
                BattleLoop();
                _mode = BattleMode.LOAD_RESULT_WAIT;
                AskForResult();
                FadeOutBGM();
                return ReturnStatus.STAY;
            case BattleMode.LOAD_RESULT_WAIT:
                return AwaitResult();
            case BattleMode.JOIN_FAILD:
                _mode = BattleMode.JOIN_FAILD_WAIT;
                TellLostConnection();
                return ReturnStatus.STAY;
            case BattleMode.SOLO_CONTINUE_NO:
                PlayBattleRetireSound();
                return ReturnStatus.STAY;
            default:
                return ReturnStatus.STAY;
        }
    }

    /// <summary>Special skills are shown at the usual speed; the player's own comes back after the last one.</summary>
    private void SlowDownForSpecialSkill()
    {
        if (Stage.Current.Clock.Scale != BattleSpeed.speedx2 || keepTimeSpeed != BattleSpeed.normal)
            return;
        keepTimeSpeed = BattleSpeed.speedx2;
        Stage.Current.Clock.Scale = BattleSpeed.normal;
        uiManager!.SetBattleSpeedToggle(false);
    }

    private ReturnStatus AwaitState()
    {
        if (!initFlg)
            return ReturnStatus.STAY;
        if (record.battleType == BattleVO.BattleType.RAID)
            AskAgain();
        else if (modeTime > longestSilence)
            _mode = BattleMode.JOIN_FAILD;
        if (!syncAllPross)
            return ReturnStatus.STAY;
        // Whoever comes in the middle has not seen the blows before.
        unitManager!.ShowHpAsItIs();
        _mode = BattleMode.BATTLE_LOOP;
        if (!battleStartFlg)
        {
            battleStartFlg = true;
            BattleStart();
        }
        return ReturnStatus.START;
    }

    private void AskAgain()
    {
        if (++syncAllRetryFrameNum < framesBetweenRetries)
            return;
        syncAllRetryFrameNum = 0;
        if (++syncAllRetry < mostRetries)
            _realtimeBattleProxy?.BattleSyncAllCmd();
        else
            _mode = BattleMode.JOIN_FAILD;
    }

    private void BattleStart()
    {
        uiManager!.isWaveEntry = true;
        StartStageIntro(SendStart);
        uiManager.HideLoading();
        onBattleStart?.Invoke();
    }

    /// <summary>Builds the place and lets both sides enter; the battle may begin afterwards.</summary>
    private void StartStageIntro(Action callback)
    {
        var place = record.bgPathes.Select(BattleAssets.Instance.GetAsset<Template>).FirstOrDefault(static place => place is not null);
        background!.Init(uiManager!.CreateStageIntroAndEffect(place ?? Stage.Current.Assets.Template(usualPlace), callback));
    }

    /// <summary>The owner of a raid begins it for all; every other battle is the player's own.</summary>
    private void SendStart()
    {
        if (startPross || (App.core.currentRaidBattle is not null && !record.IsOwner))
            return;
        startPross = true;
        _realtimeBattleProxy?.BattleStartCmd();
    }

    private ReturnStatus Fight()
    {
        if (NoResponse())
            return ReturnStatus.STAY;
        if (isTutorial && tutorialTime > longestTutorial)
        {
            _realtimeBattleProxy?.ForceWinCmd();
        }
        else
        {
            BattleLoop();
            PollPlayers();
        }
        return unitManager!.isLastAttackEffect ? ReturnStatus.CANNOT_PAUSE : ReturnStatus.STAY;
    }

    private void BattleLoop()
    {
        unitManager!.StepAll();
        GiveLateAnswers();
    }

    private void PollPlayers()
    {
        int between = battle_players_polling_first_time ? BATTLE_PLAYERS_POLLING_FIRST_TIME : BATTLE_PLAYERS_POLLING_TIME;
        if (GameClock - battle_players_polling_timer <= between)
            return;
        battle_players_polling_first_time = false;
        battle_players_polling_timer = GameClock;
        _realtimeBattleProxy?.BattlePlayerIdsCmd();
    }

    /// <summary>The time that is left is the time at which the last enemy fell. The end of a special skill lets the clock run again.</summary>
    private void StopClock()
    {
        if (unitManager!.HasEveryEnemyFallen())
            uiManager!.PauseBattleTimer();
    }

    private void AwaitLastBlow()
    {
        BattleLoop();
        StopClock();
        if (unitManager!.isLastAttackEffect)
        {
            Stage.Current.Clock.Scale = BattleSpeed.slow;
            return;
        }
        unitManager.PrepareUnitFinish();
        if (!unitManager.AllUnitFinish() && !IsModeTimeOut)
            return;
        PlayWinSound();
        unitManager.playerBattleUnitList.ForEach(static view => view.Won());
        _mode = BattleMode.WON_UNIT_WAIT;
    }

    private void AskForResult()
    {
        battleProxyFinish = false;
        Judge(BattleProxyFinishCallback);
    }

    private void BattleProxyFinishCallback()
    {
        battleProxyFinish = true;
        record.battleResultVO.won = won;
        if (isTutorial)
            LentUnits.Return();
    }

    private ReturnStatus AwaitResult()
    {
        BattleLoop();
        if (!battleProxyFinish)
            return ReturnStatus.STAY;
        ExitPross();
        return won
            ? isTutorial
                ? ReturnStatus.TUTORIAL_WON
                : ReturnStatus.WON
            : ReturnStatus.LOSE;
    }

    private static void TellLostConnection() =>
        DialogManager.Open(
            ConfirmDialog.Build("エラー", "サーバとの接続が切れました。 \nタイトル画面に戻ります。", App.ReturnToTitle, "決定")
        );
}
