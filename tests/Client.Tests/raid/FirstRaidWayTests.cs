/*
 * Follows the guiding hand through the first raid, from home through the fight and home again.
 * Forget makes the player somebody who has not had the lessons and reloads home, where the
 * guidance starts. FollowHandUntil then plays frame by frame and does what the hand asks until a
 * condition holds. Changes to the player are made twice, in the server's records and in the
 * client's data, so that the two agree.
 */
using Client.Tests.ways;
using Engine;
using LocalServer;
using LocalServer.Items;
using LocalServer.Players;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;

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
        // Whoever has left the lesson keeps RAID as had and lacks only RAID4; the other lacks
        // both.
        Forget(hasLeftLesson ? [TutorialDatas.KIND.RAID4] : [TutorialDatas.KIND.RAID, TutorialDatas.KIND.RAID4]);
        FollowHandUntil(HasComeHomeFromRaid);
        Assert.True(App.core.playerVO.hasFoughtFirstRaid && TutorialDatas.HasHad(TutorialDatas.KIND.RAID));
        Assert.Null(App.core.currentMatchingVO);
        Assert.NotEqual(TutorialDatas.KIND.RAID, TutorialPlayer.instance.playingKind);
    }

    [Fact]
    public void Whoever_rises_in_rank_with_it_is_celebrated_before_he_is_led_home()
    {
        Enter(Place.Home);
        var player = App.core.playerVO;
        int rank = player.rank;
        // One point short of the next rank: if that takes 500, he gets 499, and whatever the raid
        // earns lifts him over it.
        int nearly = PlayerRankMasterVO.RequiredRankExpFor(rank + 1) - 1;
        OnServer(records => records.Find<Player>(player.id)!.RankExp = nearly);
        player.rank_exp = nearly;
        Forget([TutorialDatas.KIND.RAID, TutorialDatas.KIND.RAID4]);

        FollowHandUntil(() => IsShown("PlayerRankUpDialog(Clone)"));
        // Ten seconds without a touch show that the guidance does not take the celebration away.
        Play(10);
        Assert.True(IsShown("PlayerRankUpDialog(Clone)"));
        FollowHandUntil(HasComeHomeFromRaid);
        Assert.Equal((rank + 1, 0), (player.rank, TutorialPlayer.instance.waitingFlg));
    }

    /// <summary>A raid that is lost costs what it takes, too.</summary>
    [Fact]
    public void Whoever_lacks_what_the_raid_takes_is_let_go_and_goes_on_with_it()
    {
        Enter(Place.Home);
        int missing = MasterVO.Instance.ItemMasterDic[boxes].have_num;
        Give(-missing);
        Forget([TutorialDatas.KIND.RAID, TutorialDatas.KIND.RAID4]);
        // No guidance and a free screen together mean that the hand has let him go, and not that
        // it is only between two steps.
        FollowHandUntil(() => IsShown("RaidQuestInfoScreen(Clone)") && Guidance() is null && IsFree);
        Play(5);
        Assert.False(Find("RecruitButton").Get<Button>()!.Interactable);

        // He may leave. With his next visit home leads him there again.
        Tap("CloseButton");
        Play(1);
        Assert.False(IsShown("RaidQuestInfoScreen(Clone)"));
        HomeSceneController.Load(login: false);
        FollowHandUntil(() => IsShown("RaidQuestInfoScreen(Clone)") && Guidance() is null && IsFree);
        Play(5);
        // He gets back just what was taken, so the same button that was locked can now be tapped.
        Give(missing);
        App.core.RefreshAp();
        Tap("RecruitButton");
        FollowHandUntil(HasComeHomeFromRaid);
    }

    protected override void GoOnFrom(string scene)
    {
        // The others are on their way.
        if (!IsShown("RaidLobbyScreen(Clone)"))
            base.GoOnFrom(scene);
    }

    private static bool HasComeHomeFromRaid() =>
        IsCleared(TutorialDatas.TUTORIAL_RAID_CODE) && SceneLoader.Instance.currentSceneName == SceneName.Home;

    private void FollowHandUntil(Func<bool> isThere)
    {
        for (int frame = 0; !isThere(); frame++)
        {
            // Each frame is a thirtieth of a second, so the limit is about eleven minutes of play.
            // Beyond it the test fails and says where the hand stood.
            if (frame > longestWay)
                FailStuck($"at {Guidance()}");
            GoOn(1.0 / 30);
            // Acts on every tenth frame at most, about three times a second, which leaves the
            // screen time to respond.
            if (frame % 10 == 0 && MayAct)
                Act();
        }
    }

    /// <summary>
    /// A negative number takes away. The player must already have a record of the item, as none is
    /// made here.
    /// </summary>
    private void Give(int number)
    {
        int player = App.core.playerVO.id;
        OnServer(records => records.Find<Item>($"{player} {boxes}")!.Num += number);
        App.proxy.inventoryProxy.AddItemVO(boxes, number);
    }

    private void Forget(TutorialDatas.KIND[] kinds)
    {
        int[] lessons = [.. kinds.Cast<int>()];
        int id = App.core.playerVO.id;
        OnServer(records => records.Find<Player>(id)!.UnlockedTutorials.ExceptWith(lessons));
        foreach (int lesson in lessons)
            App.core.playerVO.unlocked_tutorials.Remove(lesson);
        // Comes last, because home must find the lessons already forgotten on both sides.
        HomeSceneController.Load(login: false);
    }

    private const string boxes = "code_item_0041_0006";

    /// <summary>In frames. On a busy machine many of them pass while the server works.</summary>
    private const int longestWay = 20_000;
}
