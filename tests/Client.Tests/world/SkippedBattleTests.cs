using Client.Tests.ways;
using LocalServer;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.World;

namespace Client.Tests.world;

/// <summary>Quests that are won without a fight, against a real server.</summary>
public class SkippedBattleTests() : WayTest(ReadyPlayer.Advanced)
{
    [Fact]
    public void Two_tickets_bring_the_spoils_of_two_battles()
    {
        Enter(Place.Home);
        WorldSceneController.LoadWithOpenQuest(null, "", false, false, false, false, 1);
        AwaitScene("World");
        var quest = MasterVO.Instance.QuestMasterDic["code_quest_free_0102_01"];
        Assert.True(quest.isCleared);
        Stage.Root.GetBelow<QuestInfoScreenContainer>()!.Open(quest.code, viewjoin: true, null, null);
        Await("the quest", () => IsShown("BattleButton"));
        Play(1);
        Tap("BattleButton");
        Await("the party", () => IsShown("PartyEditScreen(Clone)"));
        Play(1);
        var (stamina, money, exp) = (App.core.playerVO.ap, App.core.playerVO.money, App.core.playerVO.rank_exp);

        Tap(Stage.Root.GetAllBelow<Engine.Label>().First(static label => label.Text == "スキップ").Node.StagePosition);
        Await("the tickets", () => IsShown("UseTicketNumInputField"));
        Play(0.5);
        Tap("PlusButton");
        Tap("DecideButton");
        Await("the result", () => Stage.Root.GetBelow<SpeedTicketResultDialog>() != null);
        Play(2);

        Assert.Equal(stamina - 2 * quest.required_item_num, App.core.playerVO.ap);
        Assert.Equal(exp + 2 * quest.exp, App.core.playerVO.rank_exp);
        Assert.Equal(money + 2 * quest.money, App.core.playerVO.money);
        Assert.Equal(
            ["1回目", "2回目", "合計"],
            Stage.Root.GetAllBelow<SpeedTicketResultListItem>().Select(static row => row.Node.Find("Label")!.Get<Engine.Label>()!.Text)
        );
        Tap("CloseButton");
        Await("the file", () => Stage.Root.GetBelow<SpeedTicketResultDialog>() == null && IsShown("BattleButton"));
    }
}
