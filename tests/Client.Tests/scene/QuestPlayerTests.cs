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
        QuestPlayer.Instance.PlayQuest(quest, [], [], null, isRetry: true, "", partyKind: 0);
        PlayUntilMessage();

        App.core.currentBattleVO = new() { quest_code = won };
        QuestPlayer.Instance.isWon = true;
        bool hasLeft = false;
        QuestPlayer.Instance.PlayStoryAfterBattle(() => hasLeft = true);

        Assert.NotEqual(isTold, hasLeft);
    }

    [Fact]
    public void Whoever_comes_again_after_a_defeat_goes_straight_into_the_battle()
    {
        LogInAndWait();
        var quest = MasterVO.Instance.QuestMasterDic["code_quest_main_0102_50"];
        Server.Faults.Plan(new PlannedFault("battles/start", Fault.Refuse, Message: "書庫が混み合っています"));
        Go();
        PlayUntil(static () => StoryManager.Instance.IsStoryPlaying, "the story");
        Play(2);
        Tap("SkipButton");
        Play(0.5);
        Tap("YesButton");
        PlayUntilMessage();
        Tap("ConfirmButton");
        Play(1);

        Server.Faults.Plan(new PlannedFault("battles/start", Fault.Refuse, Message: "もう一度どうぞ"));
        Go();
        PlayUntilMessage();
        Assert.Equal("もう一度どうぞ", Message);

        void Go() => QuestPlayer.Instance.PlayQuest(quest, [], [], null, isRetry: false, "", partyKind: 0);
    }
}
