using Client.Tests.ways;
using Engine;
using LocalServer;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Raid;
using Scenes.World;

namespace Client.Tests.raid;

/// <summary>With the mouse into a raid, through it, and into the next one, in the company of residents.</summary>
public class RaidWayTests() : WayTest(ReadyPlayer.Advanced)
{
    [Fact]
    public void A_raid_is_hosted_and_fought_again()
    {
        OpenBoard();
        Press(Find("HostButton"));
        Await("the groups", () => Stage.Root.GetBelow<RaidSelectQuestGroupManager>() != null);
        // The event's group stands apart; behind the hidden button that all others are copies of comes the first.
        Press(Find("RaidButtonObje(Clone)"));
        Await("the raids", () => Stage.Root.GetBelow<WorldQuestListItem>() != null);
        Press(Stage.Root.GetBelow<WorldQuestListItem>()!.Node);
        Await("the file", () => IsShown("RaidQuestInfoScreen(Clone)"));
        Press(Find("RaidQuestInfoScreen(Clone)").Find("RecruitButton")!);
        Await("the ticket", () => IsShown("RaidTicketDialog(Clone)"));
        Press(Find("RaidTicketDialog(Clone)").Find("RecruitButton")!);
        SetOut();

        var room = AwaitRoom();
        Await("company", () => room.member_count == MatchingVO.MAX_MEMBER_NUM);
        Press(Find("ReadyButton"));
        Await("all to be ready", () =>
            room.reactiveRaidPlayerVOs.All(member => member.ready || member.playerVO.id == App.core.playerVO.id)
        );
        Press(Find("RaidLobbyScreen(Clone)").Find("StartButton")!);
        int boxes = Boxes;
        Fight();
        App.core.currentBattleVO!.battleResultVO.clanAchievements.Add(
            new()
            {
                achievement = new() { achievement_code = "code_achievement_clan_02_01_1" },
                reward_items = [],
            }
        );
        Await("the comrades again", () => IsShown("RaidLobbyScreen(Clone)"), meanwhile: PassResults);
        Assert.True(Boxes < boxes);
        // Told over the room, which does not answer meanwhile.
        Assert.True(IsShown("ClanPtGotDialog(Clone)") && DialogManager.instance.modalParent.HasActiveChild);
        Await("the room to answer", () => !DialogManager.isOpenAnyDialog, meanwhile: DialogManager.TapBeside);

        room = AwaitRoom();
        Assert.Equal(MatchingVO.MAX_MEMBER_NUM, room.member_count);
        Press(Find("ExitButton"));
        Await("the way back", () => !IsShown("RaidLobbyScreen(Clone)") && App.core.currentMatchingVO is null);
        Await("the board", () => Stage.Root.GetBelow<RaidRecruitingManager>() != null);
    }

    [Fact]
    public void A_raid_of_somebody_else_is_joined()
    {
        OpenBoard();
        Await("the rooms", () => Stage.Root.GetBelow<RaidRecruitingQuestListItem>() != null);
        Press(Stage.Root.GetBelow<RaidRecruitingQuestListItem>()!.Node);
        SetOut();
        var room = AwaitRoom();
        Assert.False(room.isOwner);
        Press(Find("ReadyButton"));
        Fight();
    }

    private static int Boxes => MasterVO.Instance.ItemMasterDic["code_item_0041_0006"].have_num;

    private void OpenBoard()
    {
        Enter(Place.Home);
        Press(Find("QuestListButton"));
        Await("the quests", () => IsShown("QuestListScreen(Clone)"));
        // Until all that is new there has broken its lock, no tap counts.
        Await(
            "the board",
            () => IsShown("RaidRecruitingManager(Clone)"),
            meanwhile: () => Tap(Find("QuestListScreen(Clone)").Find("Raid")!.StagePosition)
        );
    }

    /// <summary>With whom the server recommends.</summary>
    private void SetOut()
    {
        Await("the party", () => IsShown("PartyEditScreen(Clone)"));
        // Until the figures of those who wait there are on their way.
        Play(1);
        Press(Find("RecommendButtonGO"));
        Await("the wishes", () => IsShown("AutoDeployDialog(Clone)"));
        Press(Find("AutoDeployDialog(Clone)").Find("StartButton")!);
        Await("the fighters", () => !DialogManager.isOpenAnyDialog && !IsShown("AddBalloonGO"));
        Press(Find("PartyEditScreen(Clone)").Find("StartButton")!);
    }

    private MatchingVO AwaitRoom()
    {
        Await("the room", () => IsShown("RaidLobbyScreen(Clone)"));
        // Its buttons come in from below.
        Play(1);
        return App.core.currentMatchingVO!;
    }

    private void Fight()
    {
        BattleAuto.Instance.is_auto = true;
        Await("the fight", () => SceneLoader.Instance.currentSceneName == SceneName.SoloBattle);
        Await("its end", () => IsShown("Results"));
    }

    /// <summary>As soon as it answers.</summary>
    private void Press(Node control)
    {
        var button = control.Get<Button>()!;
        Await(control.Name, () => IsFree && (button == null || button.Answers));
        Tap(control.StagePosition);
    }
}
