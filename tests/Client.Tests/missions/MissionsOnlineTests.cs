/*
 * Plays the missions window from home: rewards fetched singly and all at once, prices for
 * bounties, and the ways from a bounty to a quest or a raid and back. Taps go through the client
 * to a real server, so the tests wait for what appears on the screen, or for ServerRequest to be
 * idle, before they compare. Most begin with Enter and Open; OpenQuestOfBounty and
 * OpenRaidOfBounty go on from there to the file of a quest or raid. What the client should gain is
 * read before the tap and compared afterwards. Windows are told apart by node names, since several
 * have buttons of the same name.
 */
using System.Numerics;
using Client.Tests.ways;
using Engine;
using LocalServer;
using LocalServer.Requests;
using LocalServer.Tests;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Home.Achievement;
using Scenes.Raid;
using MENU = Scenes.Home.Achievement.MainAchievementWindow.MENU;

namespace Client.Tests.missions;

/// <summary>With the mouse, against a real server that counts and pays.</summary>
public class MissionsOnlineTests() : WayTest(ReadyPlayer.Advanced)
{
    /// <summary>
    /// Compared by its beginning only, so whatever the row writes after it doesn't matter.
    /// </summary>
    private const string greeting = "夜ふかしの挨拶";

    [Fact]
    public void What_was_done_at_home_is_rewarded_once_and_the_badge_goes_out()
    {
        Enter(Place.Home);
        Tap("TapAreaFace");
        Play(0.5);
        // The tap on the face is what the mission counts. The window is opened only when no
        // request is underway, or it could show the mission as not yet done.
        PlayUntil(() => IsFree && !ServerRequest.IsAnyUnderway, "the server to count it");
        Open();
        Tap(Tab(MENU.ACHIEVE_DAILY).Node.Find("Toggle")!.StagePosition);
        Play(0.5);
        // Both are read before the reward is fetched; afterwards ap must be 10 higher and the
        // badge one lower.
        int waiting = App.core.badgeVO!.achievementAndBounty.Value;
        int ap = App.core.playerVO.ap;
        Assert.StartsWith(greeting, Names[0]);

        Tap("ReceiveButton");
        PlayUntil(() => IsShown("GetItemDialog(Clone)"), "the reward");
        Play(1);

        Assert.Equal(ap + 10, App.core.playerVO.ap);
        Assert.Equal(waiting - 1, App.core.badgeVO!.achievementAndBounty.Value);
        Assert.DoesNotContain(Names, static name => name.StartsWith(greeting));
        Assert.False(Tab(MENU.ACHIEVE_DAILY).Node.Find("BadgeObject")!.Active);
        // Nothing else on the daily page waits to be fetched, so the button for all must be out of
        // use.
        Assert.False(Find("AllReceiveButton").Get<Button>()!.Interactable);

        // A mission lies below the window, and would lead away.
        var place = Find("WayWord").StagePosition;
        // The first tap may only put the reward away; the second falls on what is there
        // afterwards. After both, the missions must still be open and nothing must have led
        // elsewhere.
        for (int taps = 0; taps < 2; taps++)
        {
            Tap(place);
            Play(0.25);
        }
        Play(1);
        Assert.True(IsShown("MainAchievementWindow(Clone)") && IsFree);
    }

    [Fact]
    public void All_of_a_page_is_fetched_at_once()
    {
        Enter(Place.Home);
        Open();
        Tap(Tab(MENU.ACHIEVE_TOTAL).Node.Find("Toggle")!.StagePosition);
        Play(0.5);
        // This page's rewards are checked by the player's power, which must have grown, whatever
        // the amount.
        int power = App.core.playerVO.power;

        Tap("AllReceiveButton");
        PlayUntil(() => IsShown("GetItemDialog(Clone)"), "the reward");
        Play(1);

        Assert.True(App.core.playerVO.power > power);
        Assert.False(Tab(MENU.ACHIEVE_TOTAL).Node.Find("BadgeObject")!.Active);
    }

    /// <summary>Each is told in a window that he taps away where the next one's button lies. What only lies below the window is not meant.</summary>
    [Fact]
    public void Whoever_fetches_one_after_the_other_is_heard_at_once()
    {
        const int several = 4;
        Enter(Place.Home);
        Open();
        Tap(Tab(MENU.ACHIEVE_TOTAL).Node.Find("Toggle")!.StagePosition);
        Play(0.5);
        int waiting = App.core.badgeVO!.achievementAndBounty.Value;
        // The place is kept, not the row: a fetched row leaves the list and the next one takes its
        // place.
        var place = Find("ReceiveButton").StagePosition;
        // Measured by the real clock, because the server's answers take real time. The loop gives
        // up after 20 seconds, so a client that doesn't hear ends in the check below, which allows
        // 5, and not in an endless wait.
        double begun = Stage.Clock.Real;
        while (waiting - App.core.badgeVO!.achievementAndBounty.Value < several && Stage.Clock.Real - begun < 20)
        {
            Tap(place);
            Play(0.4);
        }
        Assert.InRange(Stage.Clock.Real - begun, 0, 5);

        PlayUntil(() => IsShown("GetItemDialog(Clone)"), "the last reward");
        Play(1);
        for (int taps = 0; taps < 2; taps++)
        {
            // The same height but the middle of the screen, so the taps close the reward without
            // pressing ReceiveButton again.
            Tap(place with { X = 0 });
            Play(0.25);
        }
        Assert.False(IsShown("GetItemDialog(Clone)"));
        Assert.True(IsShown("MainAchievementWindow(Clone)") && IsFree);
    }

    [Fact]
    public void A_fighter_who_comes_introduces_himself_and_the_missions_wait()
    {
        Enter(Place.Home);
        Open();
        var mission = Stage.Root.GetBelow<AchievementListScrollView>()!.tableData[0].achievementVO;
        // Changed in the client's list alone, before the tap: the server pays what it always
        // would, but the client announces a fighter.
        mission.reward_item_masters = [new() { item_code = "code_item_0020_3312_01", amount = 1 }];

        Tap("ReceiveButton");
        PlayUntil(() => IsShown("UnitGetScreen(Clone)") && IsFree, "the fighter");
        // The missions are put aside while the fighter is introduced, and must come back by
        // themselves when his screen is closed.
        Assert.False(IsShown("MainAchievementWindow(Clone)"));
        PlayUntil(() => IsShown("NextObject"), "the way on");
        Tap("NextObject");
        Play(1);
        Tap("CloseButton");
        Play(1);

        Assert.True(IsShown("MainAchievementWindow(Clone)"));
        Assert.False(IsShown("UnitGetScreen(Clone)"));
        Assert.False(IsShown("GetItemDialog(Clone)"));
        Tap("CloseButton");
        Play(1);
        // Going on to the world shows that nothing invisible was left above home to catch the
        // taps.
        Tap("WorldButton");
        AwaitScene("World");
    }

    [Fact]
    public void What_an_event_adds_is_shown_list_by_list()
    {
        Enter(Place.Home);
        Open();
        int money = App.core.playerVO.money;
        // The answer is written by hand, and has to be planned before the button is tapped. The
        // missions' own reward is another item than the event's; the event gives 5, then a
        // fighter, then 7. In this string single braces are plain text and double ones insert a
        // value, such as the player's present rank_exp, which thus stays as it is.
        Server.Faults.Plan(
            new PlannedFault(
                "achievements/complete_all",
                Fault.Rubbish,
                Message: $$"""
                {
                  "rank": 40, "rank_exp": {{App.core.playerVO.rank_exp}}, "updated_achievements": [],
                  "reward_items": [{ "item": { "item_code": "code_item_0000_0002", "num": 50 } }],
                  "event_rewards": [
                    [{ "item": { "item_code": "code_item_0000_0001", "num": 5 } }],
                    [{ "units": [{{Newtonsoft.Json.JsonConvert.SerializeObject(
                    new
                    {
                        id = 1,
                        unit_code = "code_unit_3411_01",
                        grade = 1,
                    }
                )}}] }],
                    [{ "item": { "item_code": "code_item_0000_0001", "num": 7 } }]
                  ]
                }
                """
            )
        );

        Tap("AllReceiveButton");
        PlayUntil(() => IsTold("ミッション報酬"), "the missions' own");
        TapBeside();
        // Two rounds for the two lists of items. The fighter stands between them in the answer,
        // yet his screen comes after both.
        for (int list = 0; list < 2; list++)
        {
            PlayUntil(() => IsTold("累積報酬を獲得しました"), "the event's");
            // Whoever clicks on hasn't seen it yet.
            TapBeside();
            // The first tap must leave the list standing; only the second puts it away.
            Assert.True(IsTold("累積報酬を獲得しました"));
            TapBeside();
        }

        // Who has come has no page of his own.
        PlayUntil(() => IsShown("UnitGetScreen(Clone)"), "the fighter");
        Assert.False(IsShown("GetItemDialog(Clone)"));
        // 5 and 7 from the event's two lists; the 50 of the other item don't count as money.
        Assert.Equal(money + 12, App.core.playerVO.money);

        bool IsTold(string label) =>
            IsShown("GetItemDialog(Clone)") && Find("GetItemDialog(Clone)").Find("Text")!.Get<Label>()!.Text == label;
    }

    [Fact]
    public void The_price_for_those_who_were_caught_is_paid()
    {
        Enter(Place.Home);
        var bounty = App.core.playerVO.displayable_bounties[0];
        // Each target with a count above zero must be caught often enough, or the price couldn't
        // be fetched.
        foreach (var target in bounty.master.bountyKindDatas.Where(static target => target.count > 0))
            Hunt(target);
        var marks = App.core.badgeVO!;
        // The badge is the sum of what waits in missions and in bounties, and must hold right
        // after the hunts, before the window is opened.
        Assert.Equal(marks.AchievementRewardCount + marks.BountyRewardCount, marks.achievementAndBounty.Value);
        Open();
        PlayUntil(() => IsFree, "the lock to break");
        Assert.True(Tab(MENU.BOUNTY_SOLO).Node.Find("BadgeObject")!.Active);
        Tap(Tab(MENU.BOUNTY_SOLO).Node.Find("Toggle")!.StagePosition);
        Play(0.5);
        // Sought below the first bounty group, as other rows have a button of the same name.
        var button = Stage.Root.GetBelow<BountyGroup>()!.Node.Find("ReceiveButton")!;

        Tap(button.StagePosition);
        PlayUntil(() => IsShown("GetItemDialog(Clone)"), "the price");
        TapBeside();

        Assert.False(IsShown("GetItemDialog(Clone)"));
        Assert.False(button.Get<Button>()!.Interactable);
        Assert.False(Tab(MENU.BOUNTY_SOLO).Node.Find("BadgeObject")!.Active);

        // Where most of them are, so that the tickets last.
        void Hunt(BountyKindData target)
        {
            // Takes, among the quests that are cleared, open and can be skipped, the one where a
            // single run meets most of the target.
            var quest = MasterVO
                .Instance.quest_masters.Where(static quest => quest is { can_skip: true, isCleared: true, ableToEnter: true })
                .MaxBy(Caught)!;
            bool isDone = false;
            var units = App.core.unitVOs.Take(4).Select(static unit => unit.id).ToList();
            // The number of runs is rounded up: for 10 wanted and 4 in each run, (10 + 4 - 1) / 4
            // gives 3. The quest must hold at least one of them, as zero can't be divided by.
            App.proxy.battleProxy.UseSpeedTicket(units, [], quest.code, (target.count + Caught(quest) - 1) / Caught(quest), null, _ =>
                isDone = true
            );
            PlayUntil(() => isDone && IsFree, "the battles to be skipped");

            // Counts over all enemy groups of the quest, so someone who appears in two groups
            // counts twice. The match is by name_group, not by the single enemy's code.
            int Caught(QuestMasterVO quest) =>
                quest
                    .target_codes.SelectMany(static group => MasterVO.Instance.EnemyGroupMasterDic[group].enemyUnitMasterVOs)
                    .Count(enemy => enemy.name_group == target.code);
        }
    }

    [Fact]
    public void Who_is_wanted_can_be_looked_for_and_the_missions_are_there_again_afterwards()
    {
        Enter(Place.Home);
        OpenQuestOfBounty();
        Assert.False(IsShown("BountyInfoDialog(Clone)"));
        OpenParties();
        // The missions must not lie over the parties. They are only put aside, though, and the way
        // back below goes through the quest's file to the bounty.
        Assert.False(IsShown("MainAchievementWindow(Clone)"));
        Tap("ReturnButton");
        Play(1);

        Tap("Btn_Back");
        Play(1);

        AssertBountyLiesOverMissions();
        Assert.False(IsShown("BattleButton"));
        // Both windows have a CloseButton, so each is sought below its own window, the upper one
        // first.
        Tap(Find("BountyInfoDialog(Clone)").Find("CloseButton")!.StagePosition);
        Play(0.5);
        Tap(Find("MainAchievementWindow(Clone)").Find("CloseButton")!.StagePosition);
        Play(0.5);
        Assert.False(DialogManager.isOpenAnyDialog);
    }

    [Fact]
    public void Who_is_caught_with_a_ticket_is_counted_at_once()
    {
        Enter(Place.Home);
        OpenQuestOfBounty();
        UseTicket();

        Tap(Find("SpeedTicketResultDialog(Clone)").Find("CloseButton")!.StagePosition);
        // Waits for the requests as well, since the dialog may be back before the server's new
        // count is.
        PlayUntil(() => IsShown("BountyInfoDialog(Clone)") && IsFree && !ServerRequest.IsAnyUnderway, "the bounty");
        Play(1);

        AssertBountyLiesOverMissions();
        // KillCount is a text. Anything but "0" shows that the skipped battle has reached the
        // dialog without its being opened again.
        Assert.NotEqual("0", Find("KillCount").Get<Label>()!.Text);
    }

    [Fact]
    public void A_rank_that_a_ticket_brings_is_celebrated_before_the_missions_are_there_again()
    {
        Enter(Place.Home);
        OpenQuestOfBounty();
        UseTicket();
        var player = App.core.playerVO;
        int rank = player.rank;
        // Set on the client, after the ticket and before its result is closed, so that closing it
        // finds a rise due. It is the total that the next rank asks for: a player of rank 40 gets
        // that of 41. That row must exist.
        player.rank_exp = MasterVO.Instance.player_rank_masters.Find(row => row.rank == rank + 1)!.total_required_exp;

        Tap(Find("SpeedTicketResultDialog(Clone)").Find("CloseButton")!.StagePosition);
        PlayUntil(() => IsShown("PlayerRankUpDialog(Clone)"), "the celebration");
        Assert.Equal(rank + 1, player.rank);
        // The celebration must be tapped away before the bounty can return, so the wait taps
        // beside it as it goes.
        PlayUntil(
            () => IsShown("BountyInfoDialog(Clone)") && !ServerRequest.IsAnyUnderway,
            "the bounty",
            meanwhile: DialogManager.TapBeside
        );
        Play(1);

        AssertBountyLiesOverMissions();
    }

    [Fact]
    public void Who_joins_others_against_who_is_wanted_sees_their_room()
    {
        Enter(Place.Home);
        OpenRaidOfBounty();
        string wanted = Stage.Root.GetBelow<RaidQuestInfoScreen>()!.Node.Find("EnemyNameText")!.Get<Label>()!.Text;
        // The screen shows only a name, so the raid's code is found through it: an open raid whose
        // first target bears the name that was read.
        string raid = MasterVO
            .Instance.quest_masters.Find(quest => quest is { isRaid: true, ableToEnter: true } && Enemy(quest) == wanted)!
            .code;
        // The other player's room must stand before JoinButton is tapped, or there would be none
        // to join.
        HostElsewhere(raid);

        Tap("JoinButton");
        PlayUntil(() => IsShown("RaidLobbyScreen(Clone)") && IsFree, "the room");
        Play(1);

        Assert.False(DialogManager.isOpenAnyDialog);
        Tap("ExitButton");
        PlayUntil(() => !IsShown("RaidLobbyScreen(Clone)") && IsFree, "home");
        // Whoever went into a room comes back to a bare home; the missions don't return, unlike
        // after turning back from the parties.
        Assert.False(DialogManager.isOpenAnyDialog);

        static string Enemy(QuestMasterVO quest) => MasterVO.Instance.RaidMasterDic[quest.target_codes[0]].enemyUnitMaster.name;
    }

    [Fact]
    public void A_room_can_be_opened_against_who_is_wanted_and_the_missions_wait()
    {
        Enter(Place.Home);
        OpenRaidOfBounty();
        Tap("RecruitButton");
        PlayUntil(() => IsShown("RaidTicketDialog(Clone)"), "what it costs");
        Play(1);
        // The raid's file has a RecruitButton too, so the one in the dialog is sought below it,
        // and only among visible nodes.
        var recruit = Find("RaidTicketDialog(Clone)").Find("RecruitButton", hiddenToo: false)!;
        Tap(recruit.StagePosition);
        PlayUntil(() => IsShown("PartyEditScreen(Clone)") && IsFree, "the parties");
        Assert.False(IsShown("MainAchievementWindow(Clone)"));
        Play(1);

        Tap("ReturnButton");
        Play(1);
        Tap("Btn_Back");
        Play(1);

        // Two steps back, from the parties and from the raid's file, end at the missions, and the
        // file itself must be gone from the tree.
        Assert.True(IsShown("MainAchievementWindow(Clone)"));
        Assert.Null(Stage.Root.GetBelow<RaidQuestInfoScreen>());
    }

    [Fact]
    public void Who_is_to_host_a_raid_is_led_to_where_he_chooses_one()
    {
        Enter(Place.Home);
        // Goes the mission's way directly with a mission made by hand, so no such row needs to be
        // in the player's list.
        AchievementWays.Go(new() { kind = AchievementMasterVO.KIND_RAID_HOST });
        PlayUntil(() => IsFree && Stage.Root.GetBelow<RaidSelectQuestGroupManager>() != null, "the raids to host");
    }

    /// <summary>From home to the file of a quest in which somebody is met who is wanted.</summary>
    private void OpenQuestOfBounty()
    {
        Open();
        // The window is open before a tab's lock has finished breaking, and a tap on the tab
        // before that would be lost.
        PlayUntil(() => IsFree, "the lock to break");
        Tap(Tab(MENU.BOUNTY_SOLO).Node.Find("Toggle")!.StagePosition);
        Play(0.5);
        Tap(Stage.Root.GetBelow<BountyListItem>()!.Node.StagePosition);
        PlayUntil(() => IsShown("BountyInfoDialog(Clone)"), "who is wanted");
        Play(0.5);
        // Passes over rows whose DiableGO is active and takes the first that is left; if there is
        // none, First throws.
        var quest = Stage.Root.GetAllBelow<BountyQuestListItem>().First(static row => !row.Node.Find("DiableGO")!.Active);
        Tap(quest.Node.StagePosition);
        PlayUntil(() => IsShown("BattleButton"), "the quest");
        Play(1);
    }

    /// <summary>From home to the file of the raid against somebody who is wanted.</summary>
    private void OpenRaidOfBounty()
    {
        Open();
        PlayUntil(() => IsFree, "the lock to break");
        Tap(Tab(MENU.BOUNTY_RAID).Node.Find("Toggle")!.StagePosition);
        Play(0.5);
        Tap(Stage.Root.GetBelow<BountyListItem>()!.Node.StagePosition);
        // The raid's tab leads from the list straight to the raid's file, without the
        // BountyInfoDialog that OpenQuestOfBounty meets.
        PlayUntil(() => Stage.Root.GetBelow<RaidQuestInfoScreen>() != null && IsFree, "the raid");
        Play(1);
    }

    /// <summary>Another player waits in a room for that raid.</summary>
    private void HostElsewhere(string raid)
    {
        using var host = new TestClient(Server.Address);
        // The login comes first and is awaited, since host.Party is needed for the request. The
        // room lives on the server, so it can still be joined after this client is disposed.
        Await(host.LogIn("host"));
        Await(host.Post("matchings", new { code = raid, unit_ids = host.Party }));
    }

    /// <summary>Wins the quest without a fight, up to the list of what it has brought.</summary>
    private void UseTicket()
    {
        OpenParties();
        // The way to skip is found by the words on it, and the tap goes to where the label stands.
        Tap(Stage.Root.GetAllBelow<Label>().First(static label => label.Text == "スキップ").Node.StagePosition);
        PlayUntil(() => IsShown("UseTicketNumInputField"), "the tickets");
        Play(0.5);
        Tap("DecideButton");
        PlayUntil(() => IsShown("SpeedTicketResultDialog(Clone)") && IsFree, "the result");
        Play(2);
    }

    private void OpenParties()
    {
        Tap("BattleButton");
        PlayUntil(() => IsShown("PartyEditScreen(Clone)") && IsFree, "the parties");
        Play(1);
    }

    /// <summary>What a backdrop covers lies elsewhere.</summary>
    private void AssertBountyLiesOverMissions()
    {
        // The dialogs' node has exactly one child, the bounty; the missions are still visible but
        // hang elsewhere in the tree.
        Assert.Equal("BountyInfoDialog(Clone)", Assert.Single(DialogManager.instance.Node.Children.ToArray()).Name);
        Assert.True(IsShown("MainAchievementWindow(Clone)"));
    }

    private List<string> Names =>
        [.. Stage.Root.GetAllBelow<MainAchievementItem>().Select(static row => row.Node.Find("MainText")!.Get<Label>()!.Text)];

    /// <summary>Closes what the player has seen.</summary>
    private void TapBeside()
    {
        Play(0.5);
        // A tap while the game isn't free would be swallowed, and the window would still be there
        // afterwards.
        PlayUntil(() => IsFree, "the veil to lift");
        Tap(new Vector2(0, -300));
        Play(0.5);
    }

    private void Open()
    {
        Tap("BountyButton");
        PlayUntil(() => IsShown("MainAchievementWindow(Clone)") && IsFree, "the missions");
        Play(0.5);
    }

    /// <summary>
    /// Hidden tabs are searched too, so a tab can be asked for whether or not it is on show. A menu
    /// without a tab makes First throw.
    /// </summary>
    private AchievementCategoryButton Tab(MENU menu) =>
        Stage.Root.GetAllBelow<AchievementCategoryButton>(hiddenToo: true).First(tab => tab.menu == menu);
}
