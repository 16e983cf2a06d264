using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;
using R3;

namespace Scenes.Raid;

// How long the room is still open, when it may be announced again, and the sign of life.
public sealed partial class RaidLobbyScreen
{
    /// <summary>Announces the room again to all who look for one.</summary>
    public void OnClickRecruitmentAgainButton() =>
        App.proxy.matchingProxy.RecruitmentAgain(() =>
        {
            if (this != null)
                WaitToRecruit(recruitmentAgainSec);
        });

    public void OnClickDisableRecruitmentAgainButton()
    {
        if (room.member_count < MatchingVO.MAX_MEMBER_NUM)
            ShortMessage.Show("既に募集中です");
    }

    protected override void OnUpdate()
    {
        if (hasLeft || isSettingOut || IsLesson || !isOwner)
            return;
        bool areBack = room.reactiveRaidPlayerVOs.All(static member => member.playerVO.inspected || IsMe(member));
        if (_startButton.Interactable == areBack)
            return;
        _startButton.Interactable = areBack;
        _startText.Text = areBack ? "共闘開始" : "待機中";
    }

    private const int recruitmentAgainSec = 60;

    [Bound]
    private Countdown _remainingTimeText = null!,
        _recruitmentWaitText = null!;

    /// <summary>Lies in the first free seat.</summary>
    [Bound]
    private Node _recruitment = null!;

    [Bound]
    private Button _recruitmentAgainButton = null!;

    private bool wasFull;

    /// <summary>Whoever has been let go from the first raid may sit in any other room, and leave it.</summary>
    private bool IsLesson =>
        quest.code == TutorialDatas.TUTORIAL_RAID_CODE && TutorialPlayer.instance.playingKind == TutorialDatas.KIND.RAID;

    /// <summary>Who knows the phrase finds the room without being called.</summary>
    private bool CanRecruit => isOwner && string.IsNullOrEmpty(room.secret_key) && !IsLesson;

    private void BeginTimes()
    {
        WaitToRecruit(recruitmentAgainSec);
        SetPollTimer();
    }

    /// <summary>The server forgets whoever is silent.</summary>
    private void SetPollTimer() =>
        subscriptions.Add(Observable.Interval(TimeSpan.FromSeconds(App.core.gameInfoVO.matching_poll_interval)).Subscribe(_ => Poll()));

    /// <summary>A lesson takes as long as it takes.</summary>
    private void LightCandle()
    {
        if (!IsLesson)
            _remainingTimeText.Run(
                room.receiveDate.AddSeconds(room.left_sec),
                static left => $"{(int)left.TotalMinutes:D2}:{left.Seconds:D2}",
                TellTimeIsUp
            );
    }

    private void TellTimeIsUp()
    {
        if (!isSettingOut)
            QuitLobby(isOwner ? "時間切れのため、パーティを解散しました。" : "時間切れのため、パーティが解散されました", kicked: false);
    }

    /// <summary>Whoever the server no longer knows in the room has lost his line for too long.</summary>
    private void Poll()
    {
        if (!hasLeft && !isSettingOut)
            App.proxy.matchingProxy.Poll(null, answer =>
            {
                if (!AppLoader.HasRefused(answer) || this == null || hasLeft)
                    return;
                Forget();
                QuitLobby("レイドが解散されました。", kicked: true);
            });
    }

    private void PlaceRecruitment(int seat)
    {
        bool isFull = seat >= _raidLobbyItemList.Length;
        // Whoever has just lost a member may look for another one at once.
        if (wasFull && !isFull)
            WaitToRecruit(0);
        wasFull = isFull;
        _recruitment.Active = CanRecruit && !isFull;
        if (!isFull)
            _recruitment.StagePosition = _raidLobbyItemList[seat].Node.StagePosition;
    }

    private void WaitToRecruit(int seconds)
    {
        _recruitmentAgainButton.Interactable = seconds == 0;
        _recruitmentWaitText.Run(
            App.Now.AddSeconds(seconds),
            static left => left > TimeSpan.Zero ? $"あと{(int)left.TotalSeconds:D2}秒" : "",
            () => _recruitmentAgainButton.Interactable = true
        );
    }
}
