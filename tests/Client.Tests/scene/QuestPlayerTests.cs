/*
 * Checks when the stories around a quest's battle are told. The server is told to refuse each
 * battle start, so PlayQuest ends in a message and no battle has to be fought. The message also
 * marks the point that PlayQuest has reached, with or without a story before it.
 */
using Client.Tests.net;
using LocalServer.Requests;
using Orvane.Core;
using Orvane.VO;

namespace Client.Tests.scene;

public class QuestPlayerTests : OnlineTest
{
    [Theory]
    [InlineData("code_quest_main_0102_10", true)]
    [InlineData("code_quest_free_0102_01", false)]
    public void The_closing_story_follows_only_the_battle_that_it_belongs_to(string won, bool isTold)
    {
        LogInAndWait();
        Server.Faults.Plan(new PlannedFault("battles/start", Fault.Refuse, Message: "書庫が混み合っています"));
        var quest = MasterVO.Instance.QuestMasterDic["code_quest_main_0102_10"];
        // As a retry it skips the opening story, but still makes this quest the one being played.
        QuestPlayer.Instance.PlayQuest(quest, [], [], null, isRetry: true, "", partyKind: 0);
        PlayUntilMessage();

        App.core.currentBattleVO = new() { quest_code = won };
        QuestPlayer.Instance.isWon = true;
        bool hasLeft = false;
        QuestPlayer.Instance.PlayStoryAfterBattle(() => hasLeft = true);

        // Without a story the callback runs within the call; with one it has to wait. So exactly
        // one of the two is true.
        Assert.NotEqual(isTold, hasLeft);
    }

    [Fact]
    public void The_story_before_a_battle_is_told_each_time_but_not_before_another_try()
    {
        LogInAndWait();
        var quest = MasterVO.Instance.QuestMasterDic["code_quest_main_0102_50"];
        // The second round shows that a story already seen is told again. In the third nothing is
        // skipped, so a story would keep the message from coming.
        foreach (bool isRetry in new[] { false, false, true })
        {
            Server.Faults.Plan(new PlannedFault("battles/start", Fault.Refuse, Message: "書庫が混み合っています"));
            QuestPlayer.Instance.PlayQuest(quest, [], [], null, isRetry, "", partyKind: 0);
            if (!isRetry)
                SkipStory();
            PlayUntilMessage();
            Tap("ConfirmButton");
            Play(1);
        }
    }

    private void SkipStory()
    {
        PlayUntil(static () => StoryManager.Instance.IsStoryPlaying, "the story");
        Play(2);
        Tap("SkipButton");
        Play(0.5);
        Tap("YesButton");
    }
}
