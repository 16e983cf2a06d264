using Client.Tests.ways;
using LocalServer;
using LocalServer.Players;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;

namespace Client.Tests.raid;

/// <summary>The lesson in which three fight together, for somebody who has just come so far.</summary>
public class FirstRaidWayTests() : GuidedWayTest(ReadyPlayer.Advanced)
{
    /// <param name="hasLeftLesson">He has closed its window before, and gone away without a fight.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_hand_leads_through_the_first_raid(bool hasLeftLesson)
    {
        Enter(Place.Home);
        Forget(hasLeftLesson ? [TutorialDatas.KIND.RAID4] : [TutorialDatas.KIND.RAID, TutorialDatas.KIND.RAID4]);
        for (
            int frame = 0;
            !IsCleared(TutorialDatas.TUTORIAL_RAID_CODE) || SceneLoader.Instance.currentSceneName != SceneName.Home;
            frame++
        )
        {
            if (frame > longestWay)
                FailStuck($"at {Guidance()}");
            GoOn(1.0 / 30);
            if (frame % 10 == 0 && MayAct)
                Act();
        }
        Assert.True(App.core.playerVO is { hasFoughtFirstRaid: true } player && player.IsUnlockTutorial((int)TutorialDatas.KIND.RAID));
        Assert.Null(App.core.currentMatchingVO);
        Assert.NotEqual(TutorialDatas.KIND.RAID, TutorialPlayer.instance.playingKind);
    }

    protected override void GoOnFrom(string scene)
    {
        // The others are on their way.
        if (!IsShown("RaidLobbyScreen(Clone)"))
            base.GoOnFrom(scene);
    }

    private void Forget(TutorialDatas.KIND[] kinds)
    {
        int[] lessons = [.. kinds.Cast<int>()];
        int id = App.core.playerVO.id;
        OnServer(records => records.Find<Player>(id)!.UnlockedTutorials.ExceptWith(lessons));
        foreach (int lesson in lessons)
            App.core.playerVO.unlocked_tutorials.Remove(lesson);
        HomeSceneController.Load(login: false);
    }

    /// <summary>In frames. On a busy machine many of them pass while the server works.</summary>
    private const int longestWay = 20_000;
}
