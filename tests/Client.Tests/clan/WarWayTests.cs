/*
 * Plays the war of the alliances through the client's screens against a server whose clock and
 * records the tests can reach: choosing or drawing a side, earning points, the rankings and the
 * result. The clock is set first, by GoTo or within HaveFought, and the player logs in after it,
 * since what he may do depends on the moment of the war. ChooseAlliance goes through the choice
 * once its screen is open, Earn gives points directly on the server, and PlayOn taps through
 * whatever waits for a tap.
 */
using System.Numerics;
using Engine;
using LocalServer.Goals;
using LocalServer.Players;
using LocalServer.Raids;
using LocalServer.Requests;
using LocalServer.Rewards;
using Orvane.Core;
using Orvane.Proxy;
using Orvane.SceneController;
using Orvane.VO;
using Rules.Formulas;
using Rules.Protocol;
using Scenes.Clan;
using Scenes.Common;
using Scenes.Home.Achievement;
using Scenes.Ranking;

namespace Client.Tests.clan;

public class WarWayTests : WarTest
{
    [Fact]
    public void A_player_joins_an_alliance_and_fetches_what_he_earns()
    {
        // An hour after the choosing has begun, so that the player still has a free choice.
        GoTo("select_beginning_at");
        LogInAndWait();
        bool hasChosen = false;
        ClanSelectScreen.Open(ClanBattleMasterVO.GetShowClanMaster!, () => hasChosen = true);
        // Nobody is talked to while he chooses.
        PlayInRealTimeUntil(() => !Server.Channels.HasListeners(FayeProxy.WORLD_CHAT_CH));
        // The callback given to Open is what ends the tapping in here; the name that comes back is
        // compared with the alliance he is in afterwards.
        string wanted = ChooseAlliance(() => hasChosen);
        PlayInRealTimeUntil(() => Server.Channels.HasListeners(FayeProxy.WORLD_CHAT_CH));
        Assert.Equal(wanted, MasterVO.Instance.ClanMasterDic[App.core.playerVO.clan_code].name);

        // 150 points pass the step at 100 and reach no further one, so a single tap fetches 3000
        // money, the last received point becomes 100 and not 150, and the button goes away.
        Earn(150);
        Enter(Place.Clan);
        int money = App.core.playerVO.money;
        Tap("PtTreasureButton");
        PlayUntil(() => App.core.playerVO.clan_last_received_point == 100);
        Assert.Equal((money + 3000, false), (App.core.playerVO.money, IsShown("PtTreasureButton")));

        // What the event gives besides has a list of its own.
        ClanPtRewardDialog.Create(war);
        // The list is looked for among hidden nodes too, because nothing is played between
        // creating the dialog and reading its rows.
        var rewards = Stage.Root.GetBelow<CommonPtRewardScrollView>(hiddenToo: true)!.tableData;
        Assert.Equal(MasterVO.Instance.event_section_reward_masters.Count(static row => row.isClanTotalPointReward), rewards.Count);
        // The dearest is on top of the ladder.
        Assert.Equal(rewards.Max(static row => row.TotalPoint), rewards[0].TotalPoint);
    }

    [Fact]
    public void The_players_of_his_alliance_can_be_what_the_page_begins_with()
    {
        GoTo("beginning_at");
        LogInAndWait();
        bool isIn = false;
        // The answer to joining and a free screen are both awaited, or the points would be given
        // before he belongs to an alliance.
        App.proxy.clanProxy.Join(_ => isIn = true);
        PlayUntil(() => isIn && IsFree);
        // This item is the alliance's own kind of point, not the one that Earn gives by default.
        Earn(150, ClanMasterVO.PointItem.code);
        ClanSceneController.Load(showClanRank: false);
        PlayUntil(() => IsFree && Stage.Root.GetBelow<ClanIndividualRankingListItem>() != null);
        // Without the alliances' rank asked for, the page has to begin with the players' tab on
        // and the alliances' list hidden; the tap then shows that the other one can still be
        // reached.
        Assert.Equal((true, false), (Find("PersonalRankToggle").Get<Toggle>()!.IsOn, IsShown("ClanRankingContents")));
        Tap("ClanRankToggle");
        PlayUntil(() => IsShown("ClanRankingContents"));
    }

    [Fact]
    public void Where_nobody_may_choose_a_card_decides()
    {
        GoTo("beginning_at");
        // Goes on by one whole round, to the same hour after the beginning of the next war.
        WaitFor(Server.World.Now.AddDays(RelativeTime.RoundDays));
        LogInAndWait();
        // Otherwise it would be told first.
        App.core.playerVO.seen_story_codes.Add(MasterVO.Instance.EventMasterDic.Find(war)!.currentStoryCode);
        bool isDrawn = false;
        InfluenceSelectedTeamSceneController.Load(null, () => isDrawn = true);
        var draw = Stage.Root.GetBelow<ClanRandomSelectPlayer>()!;
        // Another screen lies over it for a while.
        Play(2);
        // Half a second hidden in the middle of its opening must not keep the draw from going on.
        draw.Node.Parent!.Active = false;
        Play(0.5);
        draw.Node.Parent!.Active = true;
        // The modal in front takes the taps until the opening is over; only when it is inactive
        // can the cards be dragged.
        PlayOn(draw.OnClickFrontModal, () => !draw.Node.Find("FrontModalGO")!.Active);
        // Places are read only now that the opening is over, as the later comparisons count on
        // cards that lie still.
        var (card, other) = (draw.Node.GetAllBelow<ClanRandomSelectCard>()[0].Node, draw.Node.GetAllBelow<ClanRandomSelectCard>()[1].Node);
        var (row, frame) = (card.StagePosition, draw.Node.Find("Place")!.StagePosition);

        // Let go on the way, it goes back to its place.
        Drag(row, Vector2.Lerp(row, frame, 0.4f));
        // Time for the card to travel back. Let go after 0.4 of the way, it has neither stayed nor
        // decided anything.
        Play(0.5);
        Assert.Equal((row, ""), (card.StagePosition, App.core.playerVO.clan_code));
        Drag(row, frame);
        // It has decided: a hasty player can't lay another one over it.
        var left = other.StagePosition;
        // Nothing is played after the first card was laid down, so this drag comes as early as a
        // player's could.
        Drag(left, frame);
        Assert.Equal(left, other.StagePosition);
        PlayOn(draw.OnClickFrontModal, () => isDrawn);
        // Chance picks the alliance, so the test can only ask that it is one of those that exist.
        Assert.Contains(App.core.playerVO.clan_code, MasterVO.Instance.ClanMasterDic.Keys);
    }

    [Fact]
    public void Whoever_joins_hears_at_once_which_rooms_his_alliance_has_open()
    {
        GoTo("beginning_at");
        LogInAndWait();
        // Which alliance he will get is not known beforehand, so each of them is given an open
        // room. What a room needs besides its alliance is taken from one the server already has.
        OnServer(static records =>
        {
            var known = records.All<Room>()[0];
            foreach (string alliance in MasterVO.Instance.ClanMasterDic.Keys)
                records.Add(
                    new Room
                    {
                        RaidCode = known.RaidCode,
                        ClanCode = alliance,
                        ClosesAt = known.ClosesAt,
                        Members = known.Members,
                    }
                );
        });
        App.proxy.clanProxy.Join(null);
        // Joining alone has to bring the rooms: he neither logs in again nor changes the scene
        // before the list is looked at.
        PlayUntil(static () =>
            App.core.playerVO.belongToClan && App.core.currentMatchingList.Any(static room => room.clan_code == App.core.playerVO.clan_code)
        );
    }

    [Fact]
    public void Home_tells_of_the_war_and_leads_whoever_comes_too_late_to_choose_to_where_he_is_assigned()
    {
        // An hour after the choosing has ended, so he can only be assigned.
        GoTo("select_end_at");
        LogInAndWait();
        HomeSceneController.Load(login: false);
        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.InfluenceSelectedTeam, "the quill", meanwhile: () => PassBy());
        // The scene may be there before the server's answer is, so belonging to an alliance is
        // awaited by itself.
        PlayUntil(static () => App.core.playerVO.belongToClan);
    }

    [Fact]
    public void In_its_first_days_the_way_to_the_event_leads_by_the_choice_to_its_page()
    {
        GoTo("select_beginning_at");
        LogInAndWait();
        HomeSceneController.SettingEventDialogViewFlg();
        HomeSceneController.Load(login: false);
        AwaitScene(SceneName.Home);

        // A mission leads to its quests, past the event's page.
        AchievementWays.Go(new() { kind = AchievementMasterVO.KIND_QUEST_CLEAR_NUM, area_code = "code_area_event_0002" });
        // He belongs to no alliance yet, so the choice comes up before the page he was sent to.
        PlayUntil(() => Stage.Root.GetBelow<ClanOptionallySelectPlayer>() != null, "the choice", meanwhile: () => PassBy());
        // The choice was opened by the game and gives the test no callback; that no screen is open
        // any more tells that it is done.
        ChooseAlliance(static () => !ScreenManager.isOpenAnyScreen);
        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.EventPage && IsFree, "the page", meanwhile: () => PassBy());
        Assert.True(App.core.playerVO.belongToClan);
    }

    [Fact]
    public void Who_comes_after_it_and_belongs_to_nobody_hears_that_it_is_over()
    {
        GoTo("end_at");
        LogInAndWait();
        // The page is asked for directly, an hour after the end, and a dialog has to come up in
        // answer.
        EventPageSceneController.Load(war, EVENT_ENTER_STATE.Top, null);
        PlayUntil(() => IsShown("ConfirmDialog(Clone)"));
        Assert.Contains(Stage.Root.GetAllBelow<Label>(), static label =>
            label.Text.StartsWith("イベントの開催期間が終了しました。", StringComparison.Ordinal)
        );
    }

    /// <param name="isCovered">A screen that was tapped before lies over the result when it comes.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_has_fought_is_told_once_how_it_ended(bool isCovered)
    {
        // This logs in by itself to learn the player's id and then changes his record on the
        // server. The client knows of the change only after the second login.
        HaveFought(knowsResult: false);
        LogInAndWait();
        Assert.True(App.core.playerVO.clan_result_flg);
        bool hasSeen = false;
        ClanResultScreen.Open(() => hasSeen = true);
        var result = Stage.Root.GetBelow<ClanResultScreen>()!;
        if (isCovered)
        {
            // An empty screen covers the result for two seconds, while it would be playing, and is
            // then taken away; the taps after it must still lead to the end.
            ScreenManager.Open(new Node("other").Add<ScreenBase>());
            Play(2);
            ScreenManager.Return();
        }
        PlayOn(result.OnClickFrontModal, () => hasSeen);
        // A new login asks the server again, so the flag shows what the server has kept and not
        // only what the client has set.
        LogInAndWait();
        Assert.False(App.core.playerVO.clan_result_flg);
    }

    [Fact]
    public void An_events_ranking_shows_who_is_around_the_player_who_is_first_and_how_the_alliances_stand()
    {
        GoTo("select_beginning_at");
        LogInAndWait();
        Earn(1);
        CommonRankingDialog.Create(MasterVO.Instance.EventMasterDic.Find(war)!, RankingVO.KIND.ALL_PLAYERS);
        PlayUntil(() => IsShown("CommonRankingDialog(Clone)") && IsFree);
        Play(0.4);
        // The dialog begins with the same list that PlayerButton leads back to further down, and
        // both times it is empty.
        Assert.True(IsShown("EmptyNote"));

        Tap("TopButton");
        Assert.False(IsShown("EmptyNote"));
        // The top list has to begin at rank 1 and leave out none of the first three.
        Assert.Equal([1, 2, 3], Stage.Root.GetBelow<CommonRankingScrollView>()!.tableData.Take(3).Select(place => place.rankingVO!.rank));

        Tap("PlayerButton");
        Assert.True(IsShown("EmptyNote"));
        Tap("ClanButton");
        // The alliances' standing comes a while after the tap and is shown as a picture, in place
        // of both the list and its note.
        PlayUntil(() => IsShown("InfluencePicture"));
        Assert.False(IsShown("List"));
        Assert.False(IsShown("EmptyNote"));
    }

    [Fact]
    public void What_a_series_of_battles_has_done_for_the_alliance_is_told_when_it_ends()
    {
        GoTo("beginning_at");
        LogInAndWait();
        App.proxy.clanProxy.Join(null);
        PlayUntil(static () => App.core.playerVO.belongToClan);
        // Read before going to the server, whose records are found by this id.
        int player = App.core.playerVO.id;
        // The first of the battles pays for it.
        OnServer(records =>
            records.Add(
                new Goal
                {
                    PlayerId = player,
                    AchievementCode = "code_achievement_clan_01_03_1",
                    Status = GoalStatus.Reached,
                    KindAmount = 10,
                    CountedAt = Server.World.Now,
                }
            )
        );
        Enter(Place.Home);
        App.core.selectedPartyVOs = [App.core.partyVOs[0]];
        // The battles are fought without anyone at the controls, so the series can end by itself.
        BattleAuto.Instance.is_auto = true;
        QuestPlayer.Repeat(
            MasterVO.Instance.QuestMasterDic["code_quest_free_0101_01"],
            times: 2,
            isQuit: false,
            App.core.partyVOs[0].unitIdsFillZero,
            [],
            ""
        );
        // The series of two ends in a dialog that has to be confirmed; what was done for the
        // alliance is told only after that.
        PlayUntil(() => IsShown("ConfirmDialog(Clone)") && IsFree, "the end of the series");
        Play(1);
        Tap("ConfirmButton");
        PlayUntil(() => IsShown("ClanPtGotDialog(Clone)"), "what it has done");
    }

    /// <returns>The name of the second, which he joins.</returns>
    private string ChooseAlliance(Func<bool> hasChosen)
    {
        // The screen must be open already, or there is nothing to find here.
        var selection = Stage.Root.GetBelow<ClanOptionallySelectPlayer>()!;
        PlayOn(selection.OnClickFrontModal, () => !selection.Node.Find("FrontModalGO")!.Active);
        // One step to the right leads from the first alliance to the second. The name is read
        // after it, since the same label names whichever is in front.
        Tap("RightArrow");
        string wanted = selection.Node.Find("NameText")!.Get<Label>()!.Text;
        Tap("DecideButton");
        // The button can be seen before it takes taps, so both are awaited.
        PlayUntil(() => IsShown("YesButton") && Find("YesButton").Get<Button>()!.Answers);
        Tap("YesButton");
        PlayOn(selection.OnClickFrontModal, hasChosen);
        return wanted;
    }

    /// <summary>
    /// Needs a player who has logged in, as his id comes from the client. Only the server's records
    /// are changed here; the client learns of the points when it next asks.
    /// </summary>
    private void Earn(int points, string item = "code_item_1060_0001")
    {
        int player = App.core.playerVO.id;
        Call.Act(Server.World, call =>
            {
                // The call has to act as the player before anything is given, since the reward
                // goes to whoever the call stands for.
                call.Become(call.Records.Find<Player>(player)!);
                Rewarding.Give(call, item, points);
            })
            .GetAwaiter()
            .GetResult();
    }

    /// <summary>Taps on until it holds.</summary>
    private void PlayOn(Action tap, Func<bool> condition) =>
        PlayUntil(() =>
        {
            // Asked before the tap as well, so that no tap follows once the condition holds: it
            // could hit whatever has come up next.
            if (!condition())
                tap();
            // Asked again, so that a tap which fulfils the condition ends the wait at once.
            return condition();
        });
}
