/*
 * Plays raids end to end by tapping: hosting one and returning to the lobby with the comrades,
 * joining a room from the board, joining by way of a unit's growth tab, and clearing the list of
 * rooms. A step taps a control and then lets PlayUntil run the game until what the next step needs
 * is there, so the lines follow the order of the screens. OpenBoard leads to the raid board,
 * SetOut chooses a party and departs, AwaitRoom hands back the room entered, and Fight lets the
 * battle play itself. Progress is read from shared state such as App.core and
 * SceneLoader.Instance.
 */
using Client.Tests.ways;
using Engine;
using LocalServer;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Raid;
using Scenes.Unit.Enhancement;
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
        PlayUntil(() => Stage.Root.GetBelow<RaidSelectQuestGroupManager>() != null, "the groups");
        // The event's group stands apart; behind the hidden button that all others are copies of comes the first.
        Press(Find("RaidButtonObje(Clone)"));
        PlayUntil(() => Stage.Root.GetBelow<WorldQuestListItem>() != null, "the raids");
        Press(Stage.Root.GetBelow<WorldQuestListItem>()!.Node);
        PlayUntil(() => IsShown("RaidQuestInfoScreen(Clone)"), "the file");
        Press(Find("RaidQuestInfoScreen(Clone)").Find("RecruitButton")!);
        PlayUntil(() => IsShown("RaidTicketDialog(Clone)"), "the ticket");
        Press(Find("RaidTicketDialog(Clone)").Find("RecruitButton")!);
        SetOut();

        // Held on to for the waits below, which read member_count and the ready marks from this
        // very object while the game goes on.
        var room = AwaitRoom();
        PlayUntil(() => room.member_count == MatchingVO.MAX_MEMBER_NUM, "company");
        Press(Find("ReadyButton"));
        // Now and then somebody must go again: then another comes, who has to get ready as well.
        PlayUntil(
            () =>
                room.member_count == MatchingVO.MAX_MEMBER_NUM
                && room.reactiveRaidPlayerVOs.All(member => member.ready || member.playerVO.id == App.core.playerVO.id),
            "all to be ready"
        );
        Press(Find("RaidLobbyScreen(Clone)").Find("StartButton")!);
        // Taken before the fight, because Boxes reads the present count at each access and the
        // check after the return needs the earlier one.
        int boxes = Boxes;
        Fight();
        var comrades = Ids(room);
        // Added by hand once the battle has ended but before PassResults goes through its results,
        // so that the lobby has a clan achievement to tell of in the dialog checked below.
        App.core.currentBattleVO!.battleResultVO.clanAchievements.Add(
            new()
            {
                achievement = new() { achievement_code = "code_achievement_clan_02_01_1" },
                reward_items = [],
            }
        );
        PlayUntil(() => IsShown("RaidLobbyScreen(Clone)"), "the comrades again", meanwhile: PassResults);
        Assert.Equal(comrades, Ids(App.core.currentMatchingVO!));
        Assert.True(Boxes < boxes);
        // Told over the room, which does not answer meanwhile.
        Assert.True(IsShown("ClanPtGotDialog(Clone)") && DialogManager.instance.modalParent.HasActiveChild);
        PlayUntil(() => !DialogManager.isOpenAnyDialog, "the room to answer", meanwhile: DialogManager.TapBeside);

        // Called for its waiting alone: the lobby's buttons must have come in again before the
        // exit can be tapped.
        AwaitRoom();
        Press(Find("ExitButton"));
        PlayUntil(() => !IsShown("RaidLobbyScreen(Clone)") && App.core.currentMatchingVO is null, "the way back");
        // At home the stamps of the day may be due.
        PlayUntil(() => SceneLoader.Instance.currentSceneName is SceneName.Home or SceneName.LoginBonus && IsFree, "home");
        Assert.True(Stage.Root.GetBelow<RaidRecruitingManager>() == null && !ScreenManager.isOpenAnyScreen);

        // The spread fills a list at the call, so comrades is a snapshot that later changes to the
        // room leave alone. The comparison of two such lists heeds their order too.
        static IEnumerable<int> Ids(MatchingVO room) => [.. room.reactiveRaidPlayerVOs.Select(static member => member.playerVO.id)];
    }

    [Fact]
    public void A_raid_of_somebody_else_is_joined()
    {
        OpenBoard();
        PlayUntil(() => Stage.Root.GetBelow<RaidRecruitingQuestListItem>() != null, "the rooms");
        Press(Stage.Root.GetBelow<RaidRecruitingQuestListItem>()!.Node);
        SetOut();
        PlayUntil(() => IsShown("RaidLobbyScreen(Clone)"), "the room");
        Assert.False(App.core.currentMatchingVO!.isOwner);
        // At once, before its buttons have come in from below.
        Find("ReadyButton").Get<Button>()!.Press();
        // Button.Press acts on the button itself, whereas the Press helper of this class would
        // first wait until it answers and so miss the moment. No frame is played in between, so
        // the button has to hide within the call.
        Assert.False(IsShown("ReadyButton"));
        Fight();
    }

    /// <summary>The list of places closes on the way into the room.</summary>
    [Fact]
    public void Whoever_joins_a_raid_on_his_search_for_material_comes_back_to_his_fighter()
    {
        LogInAndWait();
        SampleGame.KeepHomeQuiet(App.core.playerVO);
        var unit = UnitVO.FindByCode("code_unit_3101_01")!;
        // Set before the scene loads, so that the growth tab opens at this step and its second
        // item can lead to the raid sought below.
        unit.enhancement_code = "code_enhancement_3101_01_09";
        UnitSceneController.Load(unit.unit_code, openTab: 2);
        PlayUntil(() => IsFree && IsShown("EnhancementGroup"), "his growth");
        Play(1);
        // Kept to show at the end that the same fighter is on view; Name reads the label afresh at
        // each call.
        string name = Name();
        Tap(Find("EnhancementGroup").Find("Item2")!.StagePosition);
        PlayUntil(() => IsShown("MaterialQuestListItem(Clone)"), "the places where it is found");
        Play(0.5);
        // Its row lies further down.
        Stage.Root.GetAllBelow<MaterialQuestListItem>().Find(static row => IsMoth(row.Node))!.Node.Get<Button>()!.Press();
        PlayUntil(() => IsShown("RaidQuestInfoScreen(Clone)"), "the file");
        Press(Find("RaidQuestInfoScreen(Clone)").Find("JoinButton")!);
        Assert.False(AwaitRoom().isOwner);
        // Here the party is chosen inside the room, through the lobby's own button, and not on the
        // party screen before it as in SetOut.
        TakeRecommended(Find("Recommend"));
        Press(Find("ReadyButton"));
        Fight();
        PlayUntil(() => IsShown("EnhancementGroup"), "the way back", meanwhile: PassResults);
        Assert.Equal(name, Name());

        string Name() => Find("UnitName").Get<Label>()!.Text;

        // Only the end of the name is compared, so anything the label puts before it does not
        // matter. If no row matches, Find gives null and the test stops there.
        static bool IsMoth(Node row) => row.Find("QuestName")!.Get<Label>()!.Text.EndsWith("屋根の大蛾", StringComparison.Ordinal);
    }

    [Fact]
    public void Whoever_resets_the_list_sees_those_who_call_from_then_on()
    {
        OpenBoard();
        PlayUntil(() => Stage.Root.GetBelow<RaidRecruitingQuestListItem>() != null, "the rooms");
        var rooms = Ids();
        Press(Find("ClearButton"));
        PlayUntil(() => Stage.Root.GetBelow<RaidRecruitingQuestListItem>() == null, "an empty list");
        Assert.Empty(Ids());

        // Three steps of 60 seconds, with the server's residents living through each one, give
        // them three turns to act; a single jump of 180 seconds would give them one.
        for (int minute = 0; minute < 3; minute++)
        {
            Time.Advance(60);
            Await(Server.World.Life.Live());
        }
        // One id in common is enough: a room that was listed before the reset and is listed again.
        PlayUntil(() => Ids().Intersect(rooms).Any(), "a host who calls again");

        static List<int> Ids() => [.. App.core.currentMatchingList.Select(static room => room.id)];
    }

    private static int Boxes => MasterVO.Instance.ItemMasterDic["code_item_0041_0006"].have_num;

    /// <summary>
    /// Ends when the board is shown, not when it has rows; the callers wait for the kind of row
    /// they need.
    /// </summary>
    private void OpenBoard()
    {
        Enter(Place.Home);
        Press(Find("QuestListButton"));
        PlayUntil(() => IsShown("QuestListScreen(Clone)"), "the quests");
        // Until all that is new there has broken its lock, no tap counts.
        PlayUntil(
            () => IsShown("RaidRecruitingManager(Clone)"),
            "the board",
            meanwhile: () => Tap(Find("QuestListScreen(Clone)").Find("Raid")!.StagePosition)
        );
    }

    /// <summary>With whom the server recommends.</summary>
    private void SetOut()
    {
        PlayUntil(() => IsShown("PartyEditScreen(Clone)"), "the party");
        // Until the figures of those who wait there are on their way.
        Play(1);
        TakeRecommended(Find("RecommendButtonGO"));
        // Sought below its own screen, since the dialog in TakeRecommended and the lobby have a
        // StartButton as well.
        Press(Find("PartyEditScreen(Clone)").Find("StartButton")!);
    }

    /// <summary>
    /// Accepts the wishes as the dialog proposes them and returns when it has closed. The opener is
    /// passed in because the party screen and the lobby name theirs differently.
    /// </summary>
    private void TakeRecommended(Node opener)
    {
        Press(opener);
        PlayUntil(() => IsShown("AutoDeployDialog(Clone)"), "the wishes");
        Press(Find("AutoDeployDialog(Clone)").Find("StartButton")!);
        PlayUntil(() => !DialogManager.isOpenAnyDialog && !IsShown("AddBalloonGO"), "the fighters");
    }

    private MatchingVO AwaitRoom()
    {
        PlayUntil(() => IsShown("RaidLobbyScreen(Clone)"), "the room");
        // Its buttons come in from below.
        Play(1);
        return App.core.currentMatchingVO!;
    }

    private void Fight()
    {
        BattleAuto.Instance.is_auto = true;
        // Without this wait the next one could look for the results while the scene before the
        // battle is still current. Leaving the results is up to the caller.
        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.SoloBattle, "the fight");
        PlayUntil(() => IsShown("Results"), "its end");
    }

    /// <summary>As soon as it answers.</summary>
    private void Press(Node control)
    {
        // A control without a Button gives null here and is tapped as soon as the game is free.
        // The position is read after the wait, so a control that was still moving is hit where it
        // has come to.
        var button = control.Get<Button>()!;
        PlayUntil(() => IsFree && (button == null || button.Answers), control.Name);
        Tap(control.StagePosition);
    }
}
