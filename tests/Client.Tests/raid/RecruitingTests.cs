/*
 * Checks the parts around recruiting for a raid one by one: the lobby, the filter and sort
 * balloons, the rows of rooms, the quest groups and the channels. A test shows a sample or creates
 * a single part, puts the values it needs into shared objects such as App.core, and then reads
 * what is on view. Where time matters, Time.Advance moves the clock and a following Frame or Play
 * lets the view take it up; without that the old text would still be read. Rooms built here count
 * from receiveDate, which is therefore set to App.Now.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Raid;
using Scenes.Shared.UnitList;
using FILTER_TYPE = Scenes.Shared.UnitList.PartyEditScreen.FILTER_TYPE;

namespace Client.Tests.raid;

public class RecruitingTests : GameTest
{
    [Fact]
    public void A_host_can_call_again_after_a_minute()
    {
        new RaidLobbyScreenSample().Show(Stage);
        Play(0.5);
        // Half a second of the minute has been played, so 59.5 seconds are left and the label
        // rounds down to 59. Another 58 leave 1.5, shown as 01, and 2 more go past zero, where the
        // text empties and the button comes within reach.
        Assert.Equal((false, "あと59秒"), (CanCall, Countdown));
        Time.Advance(58);
        Frame();
        Assert.Equal((false, "あと01秒"), (CanCall, Countdown));
        Time.Advance(2);
        Frame();
        Assert.Equal((true, ""), (CanCall, Countdown));
    }

    /// <summary>
    /// The required rank is set to 5 in the test, so 4 falls just short and the tap leaves the
    /// battle tab chosen, while 5 is already enough.
    /// </summary>
    [Theory]
    [InlineData(4, "BattlePartyTab", false)]
    [InlineData(5, "SupportPartyTab", true)]
    public void Supporters_are_seen_from_their_rank_on(int rank, string chosen, bool isSeen)
    {
        new RaidLobbyScreenSample().Show(Stage);
        Play(0.5);
        (App.core.playerVO.rank, App.core.gameInfoVO.support_unit_useable_rank) = (rank, 5);
        // The tabs are made active by hand, as the tap on one of them needs it to be there.
        Find("RaidLobbyScreen(Clone)").Find("PartyTabs")!.Active = true;
        Tap("SupportPartyTab");
        Play(0.5);
        Assert.Equal((true, isSeen), (Find(chosen).Get<Toggle>()!.IsOn, IsShown("SupportPlaces")));
        var room = Stage.Root.GetBelow<RaidLobbyScreen>()!;
        room.SwapUnitData(0, 0, 0, 3);
        bool isRefused = ShortMessage.instance.Node.GetBelow<Label>()!.Text == "武器種が異なる支援ユニットは入れ替える事が出来ません";
        // With the supporters open the swap is refused, with the message that the weapon types
        // differ. Otherwise that message must be absent and the room must still be editing its
        // battle party.
        Assert.Equal((isSeen, !isSeen), (isRefused, room.IsEditBattleParty()));
        Tap("BattlePartyTab");
        Play(0.5);
        Assert.False(IsShown("SupportPlaces"));
    }

    [Fact]
    public void A_force_that_may_not_go_says_so_and_is_chosen_no_longer()
    {
        // Chosen before the balloon is shown, so the fall back to 0 comes from showing it and not
        // from a tap.
        FilterStatus.Instance.unit_group = 2;
        new RaidFilterBalloonSample().Show(Stage);
        Assert.Equal(0, FilterStatus.Instance.unit_group);
        Assert.Equal((false, true, false, true), (IsShown("NotSeiryu"), IsShown("NotByakko"), IsShown("NotSuzaku"), IsShown("NotGenbu")));
        Tap("NotByakko");
        Assert.Equal("白虎勢力は使用が制限されています", ShortMessage.instance.Node.GetBelow<Label>()!.Text);
    }

    [Fact]
    public void A_tap_on_a_room_that_has_just_gone_does_not_enter_the_next_one()
    {
        SampleGame.LogIn();
        var entered = new List<int>();
        var row = Dialogs.New<RaidMatchingListItem>();
        // One row is given room 1 and, right after the tap on it, room 2. The second tap follows
        // with no time played, so it still belongs to the room that was there before and must not
        // count.
        Show(1);
        row.OnClick();
        Show(2);
        row.OnClick();
        Assert.Equal([1], entered);
        // After half a second the row takes taps again, which shows that it was held back only for
        // a while.
        Play(0.5);
        row.OnClick();
        Assert.Equal([1, 2], entered);

        void Show(int id)
        {
            var room = new MatchingVO
            {
                id = id,
                raid_code = MasterVO.Instance.QuestMasterDic["code_quest_raid_0003"].target_codes[0],
                left_sec = 272,
                member_count = 1,
                receiveDate = App.Now,
            };
            // Each call hands over a new callback with its own id, so entered tells which room the
            // row stood for when a tap got through.
            row.UpdateContent(new RaidMatchingListItemData(room, () => entered.Add(id)));
        }
    }

    [Fact]
    public void One_order_of_the_list_is_always_marked()
    {
        SampleGame.LogIn();
        var sort = Stage.Assets.Template("templates/raid/RaidSortBalloon").Create<RaidSortBalloon>(SceneLoader.Instance.mainContentGO);
        sort.Initialize(static () => { }, null);
        // RankType comes twice because the second tap hits the order already marked; a plain
        // toggle would switch off then and leave none marked.
        foreach (string order in (string[])["DefaultType", "RankType", "RankType"])
        {
            Open();
            Tap(order);
            Play(0.5);
            Open();
            // The names of all marked toggles are compared as a list, so none marked fails just as
            // two would.
            Assert.Equal(
                [order],
                Find("SortTypeButtonsParent").GetAllBelow<Toggle>().Where(static type => type.IsOn).Select(static type => type.Node.Name)
            );
        }

        void Open()
        {
            // Shows the balloon only if it is closed, so it can be called whether or not the last
            // choice has closed it.
            if (!sort.isShowWindow)
                sort.Show();
            Play(0.5);
        }
    }

    [Fact]
    public void All_groups_that_are_open_can_be_chosen_and_the_events_stands_apart()
    {
        SampleGame.LogIn();
        SampleGame.ForgetRows();
        var open = MasterVO.Instance.raid_group_masters.FindAll(static group => !group.IsTutorialGroup);
        open.ForEach(static group => group.beginning_at = group.end_at = "");
        var chosen = new List<string>();
        var page = Dialogs.New<RaidSelectQuestGroupManager>();
        // The page reports a chosen group by its code, and the presses below thus fill the list in
        // the order of the buttons.
        page.Initialized(chosen.Add);
        Frame();
        foreach (var button in page.Node.GetAllBelow<Button>())
            button.Press();
        // There is room for one event.
        var others = open.FindAll(static group => !group.IsEventGroup).OrderBy(static group => group.sort_order);
        // The event's group is expected first and the others by rising sort_order, so the places
        // of the buttons are checked along with their number.
        Assert.Equal([open.Find(static group => group.IsEventGroup)!.code, .. others.Select(static group => group.code)], chosen);
    }

    [Theory]
    [InlineData(FayeChannelVO.ChannelStatus.Busy, "Busy", true)]
    [InlineData(FayeChannelVO.ChannelStatus.Full, "Full", false)]
    public void A_channel_stays_as_it_was_when_its_state_is_not_known(FayeChannelVO.ChannelStatus before, string mark, bool canGo)
    {
        SampleGame.LogIn();
        var channel = Dialogs.New<ChangeChannelButton>(SceneLoader.Instance.mainContentGO);
        channel.Init(
            new()
            {
                name = "2番棚",
                active = true,
                status = (int)before,
            },
            static () => { }
        );
        // A cast to an enum is not checked, so 9 gets through as the state that is not known. Mark
        // and access must stay as Init left them: a busy channel can be entered, a full one
        // cannot.
        channel.ChangeStatus(active: true, (FayeChannelVO.ChannelStatus)9);
        Assert.Equal((true, canGo), (IsShown(mark), channel.Node.Get<Toggle>()!.Interactable));
    }

    /// <summary>Nobody gets in within the last second.</summary>
    [Fact]
    public void A_room_closes_before_its_last_second()
    {
        SampleGame.LogIn();
        var room = new MatchingVO
        {
            id = 7,
            raid_code = MasterVO.Instance.QuestMasterDic["code_quest_raid_0003"].target_codes[0],
            left_sec = 60,
            member_count = 1,
            receiveDate = App.Now,
        };
        // The row gets the room as well, but only its place in the shared list can show at the end
        // that the closing has removed it.
        App.core.currentMatchingList.Add(room);
        var row = Dialogs.New<RaidMatchingListItem>();
        row.UpdateContent(new RaidMatchingListItemData(room, static () => { }));
        // Of 60 seconds 59.9 are left here, cut down to 0:59. The next step leaves 1.1, shown as
        // 0:01 and still open; the last leaves 0.9, which reads 0:00 and closes the room though
        // its time is not quite up.
        Assert.Equal(("0:59", false), After(0.1));
        Assert.Equal(("0:01", false), After(58.8));
        Assert.Equal(("0:00", true), After(0.2));
        Assert.DoesNotContain(room, App.core.currentMatchingList);

        (string, bool) After(double seconds)
        {
            Time.Advance(seconds);
            Frame();
            return (row.Node.Find("RemainingTimeText")!.Get<Label>()!.Text, row.Node.Find("RecruitingEndIconObje")!.Active);
        }
    }

    /// <summary>Whoever goes to the raid stands in no other party that the player keeps for it.</summary>
    [Fact]
    public void A_room_keeps_its_party_and_what_its_places_show()
    {
        new RaidLobbyScreenSample().Show(Stage);
        Play(0.5);
        var room = Stage.Root.GetBelow<RaidLobbyScreen>()!;
        int fighter = App.core.currentMatchingVO!.reactiveRaidPlayerVOs[0].partyUnitVOs[0]!.id;
        // Another party of the same kind that holds the fighter already standing in the room; the
        // update below must take him out of it.
        var second = new PartyVO
        {
            kind = room.partyKind,
            index = 1,
            party_units = [new() { unit_id = fighter }],
        };
        App.core.partyVOs.Add(second);

        room.UpdatePartyVOs();
        Assert.Empty(second.party_units);

        // Each click goes one step further, and the edit items and the party screen keep a filter
        // type of their own, so both are compared after each one.
        foreach (var next in (FILTER_TYPE[])[FILTER_TYPE.GROUP, FILTER_TYPE.COST, FILTER_TYPE.EXP])
        {
            room.OnClickFilterButton();
            Assert.Equal((next, next), (RaidLobbyEditItem.currentFilterType, PartyEditScreen.currentFilterType));
        }
    }

    /// <summary>A figure that is drawn anew blinks.</summary>
    [Fact]
    public void A_guest_is_shown_anew_only_when_something_about_him_has_changed()
    {
        SampleGame.LogIn();
        var shown = Guest();
        // Guest builds a new object at each call, so this holds only if the contents are compared
        // and not the references.
        Assert.True(shown.LooksLike(Guest()));
        // Each change touches one thing: the player, a weapon, a supporter's cost or the number of
        // supporters. The weapon needs a second master entry whose code differs from the first.
        Action<RaidUnitVO>[] changes =
        [
            static unit => unit.player_id++,
            static unit => unit.weapons_info[0].weapon_code = MasterVO.Instance.weapon_masters[1].code,
            static unit => unit.supporters[0].supporter_cost++,
            static unit => unit.supporters.Clear(),
        ];
        Assert.All(changes, change =>
        {
            // A fresh guest for each change keeps them from adding up, so each has to be noticed
            // by itself.
            var other = Guest();
            change(other);
            Assert.False(shown.LooksLike(other));
        });

        static RaidUnitVO Guest() =>
            new()
            {
                id = 5,
                player_id = 9,
                unit_code = App.core.unitVOs[0].unit_code,
                rarity = App.core.unitVOs[0].rarity,
                job_level = 1,
                grade = 1,
                weapons_info = [new() { weapon_code = MasterVO.Instance.weapon_masters[0].code, level = 1 }],
                supporters = [new(3)],
            };
    }

    /// <summary>
    /// Asks whether the keyboard focus could reach the button, which being visible alone would not
    /// tell.
    /// </summary>
    private bool CanCall => Stage.KeyboardFocus.WithinReach().Contains(Find("RecruitmentAgainButton").Get<Button>()!);

    private string Countdown => Text("RecruitmentWaitText");
}
