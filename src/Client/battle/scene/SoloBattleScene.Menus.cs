using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.SceneController;

// The ways to stop a battle: for a moment, for good, or because the program goes to the background.
public sealed partial class SoloBattleScene
{
    public void OpenSuspendMenu()
    {
        if (!IsUndecided || DialogManager.isOpenAnyDialog)
            return;
        OpenPause(
            () =>
            {
                AbleToOpenSuspendMenu = false;
                Resume();
                Surrender();
            },
            Resume
        );
        Suspend();
    }

    /// <summary>While nothing may lie over the picture, the wish waits: after a victory the next battle would begin by itself.</summary>
    public void OpenStopRepeatMenu()
    {
        wantsToStopRepeat = !AbleToOpenSuspendMenu && !GetSuspendedState;
        if (!AbleToOpenSuspendMenu)
            return;
        Suspend();
        bool isTower = record.towerVO is not null;
        DialogManager.Open(
            YesNoDialog.Build(
                isTower ? "連戦の終了" : "自動周回の停止",
                isTower ? "連戦を終了しますか？" : "自動周回を停止しますか？",
                () =>
                {
                    Resume();
                    Battle!.uiManager!.StopRepeat();
                },
                Resume,
                isTower ? "終了" : "停止",
                "戻る"
            )
        );
    }

    public void OpenTutorialList()
    {
        if (!AbleToOpenSuspendMenu)
            return;
        Suspend();
        DialogManager.Open(TutorialListDialog.Build(sceneName, Resume));
    }

    /// <summary>The battle server doesn't wait: a battle with others goes on behind this menu, and only its owner can end it.</summary>
    public void OpenRetireMenu()
    {
        if (!IsUndecided)
            return;
        OpenPause(record.IsOwner ? Surrender : null);
    }

    public void Suspend()
    {
        if (Battle is not { } battle)
            return;
        battle.Suspend();
        Stage.Clock.Scale = BattleSpeed.stop;
        SceneLoader.Instance.SetTapEffectEnable(false);
        AbleToOpenSuspendMenu = false;
    }

    public void Resume()
    {
        if (Battle is not { } battle)
            return;
        Utils.Log("Resume");
        battle.Resume();
        Stage.Clock.Scale = BattleSpeed.Instance.scale;
        SceneLoader.Instance.SetTapEffectEnable(true);
        AbleToOpenSuspendMenu = !TutorialPlayer.instance.isPlaying;
    }

    /// <summary>Gives up. The battle may have been decided while the player was asked.</summary>
    public void Surrender()
    {
        if (Battle is { IsBattleServerFinished: true })
            return;
        if (record.Lesson is { CanRetire: false })
        {
            ShortMessage.Show(TutorialDatas.TUTORIAL_SHORTMESSAGE_NO_RETIRE);
            return;
        }
        App.proxy.realtimeBattleProxy.BattleSurrenderCmd(eventCode);
        if (record.IsDuel && App.core.currentSoloBattle is not null)
            OpenBattleDefeatResultWindow(isSurrender: true);
        else
            Battle!.GiveUp();
    }

    /// <summary>Escape stops the battle. What lies over it is closed before this is asked.</summary>
    public override bool TakeBackKey()
    {
        if (record.IsRaidBattle)
            OpenRetireMenu();
        else if (Battle is { HasBegun: true })
            OpenSuspendMenu();
        return true;
    }

    protected override void OnPaused(bool paused)
    {
        if (paused)
            OnSuspend();
        else if (isStoppedWithoutMenu || Battle is { record.IsRaidBattle: true })
            LocalNotificationManager.Withdraw();
        else
            OnResume();
        if (Battle is not { } battle || !inBattle)
            return;
        // The scene has no record of its own yet while its battle is on the way.
        if (battle.record.IsRaidBattle)
        {
            if (!paused)
                App.proxy.battleProxy.Status(ResumeRaid);
            else if (battle.uiManager != null)
                // Whoever waits for an order fights on by himself meanwhile.
                battle.uiManager.panelManager.Release();
            return;
        }
        isAway = paused;
        if (!paused)
        {
            ComeBack();
        }
        else if (MayShowMenu(battle))
        {
            if (AbleToOpenSuspendMenu && !SceneLoader.Instance.IsShowingBattleTips && Stage.Clock.Scale >= normalSpeed)
                OpenSuspendMenu();
        }
        // What a lesson has stopped goes on with the lesson, not with the program.
        else if (!battle.IsSuspended && Stage.Clock.Scale > BattleSpeed.stop)
        {
            isStoppedWithoutMenu = true;
            Suspend();
        }
    }

    private const float normalSpeed = 0.99f;

    /// <summary>It can still be stopped, or given up: once it is decided its results are on their way.</summary>
    private bool IsUndecided => AbleToOpenSuspendMenu && inBattle && !isLoseBattle && Battle is { IsBattleServerFinished: false };

    /// <summary>The event of the battle; what repeats it is told the same.</summary>
    internal static string eventCode = "";

    /// <summary>The program went to the background at a moment that allows no menu.</summary>
    private bool isStoppedWithoutMenu;

    private bool isAway;

    private bool wantsToStopRepeat;

    /// <summary>Much may have ended meanwhile: what stopped the battle counts, not what would stop it now.</summary>
    private void ComeBack()
    {
        if (isStoppedWithoutMenu)
            Resume();
        else
            GoOnWithoutMenus();
        isStoppedWithoutMenu = false;
    }

    /// <summary>However the last dialog was closed, the battle goes on when none is left.</summary>
    private void GoOnWithoutMenus()
    {
        if (DialogManager.isOpenAnyDialog || isAway)
            return;
        if (GetSuspendedState)
            Resume();
    }

    /// <param name="retire">Null where the player can't.</param>
    private void OpenPause(Action? retire, Action? goOn = null)
    {
        var dialog = Dialogs.New<BattlePause>();
        dialog.Initialize(Battle!.unitManager!, retire, goOn);
        DialogManager.Open(dialog);
    }

    private static bool MayShowMenu(Battle.BaseBattle battle) =>
        battle.record.Lesson is null or { CanPause: true, PausesInBackground: true }
        && (!battle.record.IsDuel || TutorialDatas.HasHad(TutorialDatas.KIND.PVP))
        && !battle.IsSpecialSkill
        && battle.uiManager != null
        && !battle.uiManager.isWaveEntry;

    /// <summary>A raid goes on without the player; it may be over when he comes back. What has happened is not shown any more.</summary>
    private void ResumeRaid(BattleStatusVO answer)
    {
        switch (answer.status)
        {
            case BattleStatusVO.BATTLING:
                Utils.Log("ResumeRaidBattle: battling");
                break;
            case BattleStatusVO.NONE:
                Utils.LogWarning("ResumeRaidBattle: none");
                break;
            case BattleStatusVO.FINISHED:
                Utils.Log("ResumeRaidBattle: finished");
                break;
            default:
                return;
        }
        if (App.core.currentRaidBattle is not { } raid)
        {
            App.LoadDefaultScene(false, false);
            return;
        }
        raid.Return();
    }
}
