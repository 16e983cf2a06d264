/*
 * Gives the player tickets on the local server, turns 49 of them into votes for a character and
 * compares the tickets, totals and ranking that follow. The clock has to be inside the vote's
 * section before the login, and the tickets must be in the records before the scene is entered. A
 * second login then checks what the client had worked out.
 */
using Client.Tests.net;
using Engine;
using LocalServer.Items;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Vote;

namespace Client.Tests.votes;

public class VoteTests : OnlineTest
{
    private const string ticket = "code_item_1160_0001";

    [Fact]
    public void Tickets_become_votes_and_votes_bring_rewards()
    {
        var world = Server.World;
        var opening = world.Masters.Get("event_section_masters", "code_event_section_0006_03").Time("beginning_at")!.Value;
        // A section that has already begun is visited 39 days after its opening, a coming one on
        // the day after it.
        WaitFor(opening.AddDays(opening < world.Now ? 39 : 1));
        LogInAndWait();
        int player = App.core.playerVO.id;
        OnServer(records => Inventory.Put(records, player, ticket, 100, Server.World.Now));
        Enter(Place.Vote);
        int tickets = MasterVO.Instance.ItemMasterDic[ticket].have_num;
        Tap("CloseButton");
        Play(1);
        Tap("VoteButton");
        Play(1);
        // Back closes the dialog alone; the player stays in the scene.
        Stage.PressBack();
        Play(1);
        Assert.Equal((false, SceneName.Vote), (DialogManager.isOpenAnyDialog, SceneLoader.Instance.currentSceneName));
        Tap("VoteButton");
        Play(1);
        // 49 votes stay one short of the first target, so 50 must still be shown as the next.
        Stage.Root.GetBelow<AmountPicker>()!.Choose(49);
        Stage.Root.GetBelow<VoteDialog>()!.OnClickVoteButton();
        PlayUntil(() => App.core.playerVO.vote_charas.Count == 1);

        Assert.Equal(tickets - 49, MasterVO.Instance.ItemMasterDic[ticket].have_num);
        Assert.Equal(("49", "50"), (Text("TotalVoteAmountText"), Text("NextTargetText")));
        Assert.Equal(
            $"開催日時：{Server.World.Masters.Get("event_section_masters", "code_event_section_0006_03").Time("end_at"):MM/dd HH:mm} まで",
            Text("LimitText")
        );
        Find("RankingToggle").Get<Toggle>()!.IsOn = true;
        Assert.Equal((true, false), (IsShown("VoteRankingScrollView"), IsShown("VoteCharaScrollView")));
        Assert.NotEmpty(Stage.Root.GetBelow<VoteRankingScrollView>()!.tableData);
        // What the client knows after voting must equal what a new login tells it.
        string after = Known();
        LogInAndWait();
        Assert.Equal(Known(), after);
    }
}
