using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Raid;

namespace Client.Tests.raid;

public class RecruitingTests : GameTest
{
    [Fact]
    public void A_host_can_call_again_after_a_minute()
    {
        new RaidLobbyScreenSample().Show(Stage);
        Play(0.5);
        Assert.Equal((false, "あと59秒"), (CanCall, Text));
        Time.Advance(58);
        Frame();
        Assert.Equal((false, "あと01秒"), (CanCall, Text));
        Time.Advance(2);
        Frame();
        Assert.Equal((true, ""), (CanCall, Text));
    }

    [Theory]
    [InlineData(4, "BattlePartyTab", false)]
    [InlineData(5, "SupportPartyTab", true)]
    public void Supporters_are_seen_from_their_rank_on(int rank, string chosen, bool isSeen)
    {
        new RaidLobbyScreenSample().Show(Stage);
        Play(0.5);
        (App.core.playerVO.rank, App.core.gameInfoVO.support_unit_useable_rank) = (rank, 5);
        Find("RaidLobbyScreen(Clone)").Find("PartyTabs")!.Active = true;
        Tap("SupportPartyTab");
        Play(0.5);
        Assert.Equal((true, isSeen), (Find(chosen).Get<Toggle>()!.IsOn, IsShown("SupportPlaces")));
        Tap("BattlePartyTab");
        Play(0.5);
        Assert.False(IsShown("SupportPlaces"));
    }

    [Fact]
    public void A_force_that_may_not_go_says_so_and_is_chosen_no_longer()
    {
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
        Show(1);
        row.OnClick();
        Show(2);
        row.OnClick();
        Assert.Equal([1], entered);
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
            row.UpdateContent(new RaidMatchingListItemData(room, () => entered.Add(id)));
        }
    }

    [Fact]
    public void One_order_of_the_list_is_always_marked()
    {
        SampleGame.LogIn();
        var sort = Stage.Assets.Template("templates/raid/RaidSortBalloon").Create<RaidSortBalloon>(SceneLoader.Instance.mainContentGO);
        sort.Initialize(static () => { }, null);
        foreach (string order in (string[])["DefaultType", "RankType", "RankType"])
        {
            Open();
            Tap(order);
            Play(0.5);
            Open();
            Assert.Equal(
                [order],
                Find("SortTypeButtonsParent").GetAllBelow<Toggle>().Where(static type => type.IsOn).Select(static type => type.Node.Name)
            );
        }

        void Open()
        {
            if (!sort.isShowWindow)
                sort.Show();
            Play(0.5);
        }
    }

    [Fact]
    public void All_groups_that_are_open_can_be_chosen_and_the_events_stands_apart()
    {
        SampleGame.LogIn();
        var open = MasterVO.Instance.raid_group_masters.FindAll(static group => !group.IsTutorialGroup);
        open.ForEach(static group => group.beginning_at = group.end_at = "");
        var chosen = new List<string>();
        var page = Dialogs.New<RaidSelectQuestGroupManager>();
        page.Initialized(chosen.Add);
        Frame();
        foreach (var button in page.Node.GetAllBelow<Button>())
            button.Press();
        // There is room for one event.
        var others = open.FindAll(static group => !group.IsEventGroup).OrderBy(static group => group.sort_order);
        Assert.Equal([open.Find(static group => group.IsEventGroup)!.code, .. others.Select(static group => group.code)], chosen);
    }

    private bool CanCall => Stage.KeyboardFocus.WithinReach().Contains(Find("RecruitmentAgainButton").Get<Button>()!);

    private string Text => Find("RecruitmentWaitText").Get<Label>()!.Text;
}
