/*
 * Checks the arena: its rewards, rivals, battle points, banners, seasons and the history of
 * attacks. Most tests show PvPEventManagerSample, through Open or by themselves, and then work on
 * the manager or group they find on the stage; the smaller parts are made from templates or called
 * directly. No real server is needed: where a request matters, a ScriptedServer gives a fixed
 * reply, and the client must be pointed at its address before the request is sent. Such answers
 * are awaited with PlayInRealTimeUntil, while the rest runs on played time.
 */
using Client.Tests.net;
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.PvP;

namespace Client.Tests.versus;

/// <summary>The arena as its records make it, without a server.</summary>
public class ArenaTests : GameTest
{
    /// <summary>
    /// The first reward in the order of the rows counts, not the nearest: with "300 100" and 50
    /// points, 250 remain to 300. A reward that is just reached is no longer ahead, and 0 means
    /// that none is left.
    /// </summary>
    [Theory]
    [InlineData("100 300", 150, 150)]
    [InlineData("300 100", 50, 250)]
    [InlineData("100 300 500+200", 350, 150)]
    [InlineData("100 300 500+200", 500, 200)]
    [InlineData("100 300 500+200", 850, 50)]
    [InlineData("100", 100, 0)]
    public void The_next_reward_is_the_first_that_is_still_ahead(string rewards, int points, int remaining)
    {
        // Each word is a total, with the step of its repetition after a plus. "500+200" is reached
        // at 500, 700, 900 and so on, so 850 points leave 50. Without a plus the step is 0, and
        // the reward comes once.
        var rows = rewards
            .Split(' ')
            .Select(static reward => reward.Split('+'))
            .Select(static reward => new PvpRewardMasterVO
            {
                total_point = int.Parse(reward[0]),
                repeat_point = reward.Length > 1 ? int.Parse(reward[1]) : 0,
            });
        Assert.Equal(remaining, DisplayToNextRewardCount.Next([.. rows], points).Remaining);
    }

    [Theory]
    [InlineData(59, "59分前")]
    [InlineData(60, "04/01 11:00")]
    [InlineData(125, "04/01 09:55")]
    public void An_attack_of_the_last_hour_tells_the_minutes(int minutesAgo, string told)
    {
        SampleGame.LogIn();
        var now = App.Now;
        // The clock is set to noon on the first of April of its own year, so that the expected
        // texts are fixed. 59 minutes earlier is still told in minutes; 60 gives 11:00 and 125
        // gives 09:55, both with the date.
        Time.Advance((new DateTime(now.Year, 4, 1, 12, 0, 0) - now).TotalSeconds);
        Assert.Equal(told, PvPOpponent.TimeOf(App.Now.AddMinutes(-minutesAgo)));
    }

    [Theory]
    [InlineData(true, "なべのふた", 0)]
    [InlineData(false, "左ききの右手", 2)]
    public void Whoever_is_still_learning_finds_the_weakest_first(bool hasLearned, string first, int place)
    {
        Open();
        // Tutorial 30 tells whether the player has learned the arena. It must be taken away before
        // Show, which puts the cards in order.
        if (!hasLearned)
            App.core.playerVO.unlocked_tutorials.Remove(30);
        var rivals = Stage.Root.GetBelow<PvPEventOpponentManager>()!;
        rivals.Show(SampleArena.Season, winCount: 0, rate: 1000);
        Assert.Equal(first, rivals.Cards[0].Node.Find("PlayerName")!.Get<Label>()!.Text);
        Assert.False(IsShown("WinIcon"));
        Play(0.1);
        rivals.Cards[0].BattleButton.Press();
        // The number is the rival's place in the data and not that of his card. For a learner the
        // first card belongs to the rival at index 2, and the duel must be fought against that
        // one.
        Assert.Equal(place, App.proxy.pvpProxy.selectRivalDataNum);
    }

    [Fact]
    public void A_rival_without_parties_cant_be_challenged_and_keeps_nobody_away()
    {
        Open();
        var rivals = Stage.Root.GetBelow<PvPEventOpponentManager>()!;
        // The new rival comes last and has no parties, so he gets the fourth card. The first three
        // must stay open to a challenge.
        App.proxy.pvpProxy.pvpRivalList.Add(new() { name = "留守", favorite_unit_code = "" });
        rivals.Show(SampleArena.Season, winCount: 0, rate: 1000);
        Assert.Equal([true, true, true, false], rivals.Cards.Select(static card => card.BattleButton.Interactable));
        // Only the battle is closed: his face can still be pressed and opens the details.
        rivals.Cards[3].Node.Find("FaceButton")!.Get<Button>()!.Press();
        Play(0.5);
        Assert.True(IsShown("PvPEventDetailDialog(Clone)"));
    }

    /// <summary>A login may have brought no record of either.</summary>
    [Fact]
    public void What_an_events_duels_bring_is_counted_from_the_first_on()
    {
        SampleGame.LogIn();
        var war = MasterVO.Instance.PvpMasterDic[SampleWar.Join()];
        App.core.eventItemVOs.Clear();
        Assert.Equal(0, PvPDisplayPointManager.GetDisplayPoint(war));
        // Asking for the points has itself added a record for the event. The list was emptied
        // before, so it must be the only one.
        Assert.Equal(war.event_code, Assert.Single(App.core.eventItemVOs).event_code);
    }

    [Theory]
    [InlineData("code_event_0002", "influence_battle_top")]
    [InlineData("code_pvp_0001", "top.json")]
    public void The_war_of_the_alliances_has_a_list_of_rivals_of_its_own(string code, string expected)
    {
        Open();
        using var server = new ScriptedServer { Reply = """{"rivals":{},"win_count":0,"player_rate":0}""" };
        ServerConfig.Instance.SetConfigFromDebugInput(server.Address);
        var season = MasterVO.Instance.pvp_masters.Find(row => row.code == code)!;
        // The war's first part runs on around its duels.
        if (season.event_master is { } war)
            foreach (var section in war.section_masters)
                (section.beginningAt, section.endAt) = (App.Now.AddDays(-1), App.Now.AddDays(1));
        bool isFilled = false;
        Stage.Root.GetBelow<PvPEventOpponentManager>()!.Initialize(season, () => isFilled = true);
        SampleGame.ForgetRows();
        PlayInRealTimeUntil(() => isFilled);
        // The reply is the same in both cases, so only the address that was asked tells which list
        // of rivals the season uses.
        Assert.StartsWith("POST /api/pvp_events/" + expected, server.Asked);
    }

    [Theory]
    [InlineData(1000, "龍玉10個を消費して\n焼きおにぎりを1回復しますか？")]
    [InlineData(9, "龍玉が足りません。購入しに行きますか？")]
    public void Without_battle_points_nobody_fights_but_may_buy_some(int power, string question)
    {
        Open();
        // Both counts of battle points are emptied, so a duel has to be paid for first. A recovery
        // costs 10: with 1000 the player is asked whether to spend them, with 9 he can't pay.
        var player = App.core.playerVO;
        (player.bp, player.bpr.Value, player.free_power, player.paid_power) = (0, 0, power, 0);
        Stage.Root.GetBelow<PvPEventOpponentManager>()!.Cards[0].BattleButton.Press();
        Play(1);
        // With too little, the offer to recover comes first all the same. Only after its YesButton
        // does the question about buying more appear.
        if (power < 10)
        {
            Tap("YesButton");
            Play(1);
        }
        Assert.Equal(question, Stage.Root.GetBelow<YesNoDialog>()!.Node.Find("MainText")!.Get<Label>()!.Text);
        Assert.False(IsShown("PartyEditScreen(Clone)"));
    }

    [Fact]
    public void The_button_beside_the_points_sells_one_before_they_are_needed()
    {
        Open();
        using var server = new ScriptedServer { Reply = "{}" };
        ServerConfig.Instance.SetConfigFromDebugInput(server.Address);
        var player = App.core.playerVO;
        // One below the maximum leaves room for exactly one recovery: with a maximum of 5 the
        // player has 4, and the purchase must bring him to 5.
        player.bp = player.bpr.Value = App.core.gameInfoVO.max_bp - 1;
        Tap("BpRecoveryButton");
        Play(1);
        Assert.Equal("龍玉10個を消費して\n焼きおにぎりを1回復しますか？", Find("MainText").Get<Label>()!.Text);
        Tap("YesButton");
        PlayInRealTimeUntil(() => player.bpr.Value == App.core.gameInfoVO.max_bp);
        Assert.Equal("焼きおにぎりを1回復しました", Find("UsualText").Get<Label>()!.Text);
    }

    [Fact]
    public void A_duel_that_is_bought_can_be_fought_at_once()
    {
        Open();
        using var server = new ScriptedServer { Reply = "{}" };
        ServerConfig.Instance.SetConfigFromDebugInput(server.Address);
        // The count is kept before the purchase, as the wait below ends only when it has risen.
        // The reply is empty, so the client raises it by itself.
        int before = App.core.playerVO.bpr.Value;
        Stage.Root.GetBelow<PvPEventInformationGroup>()!.OnClickBpRecoveryButton();
        PlayInRealTimeUntil(() => App.core.playerVO.bpr.Value > before);
        Assert.StartsWith("POST /api/pvp_events/bp_recovery", server.Asked);
    }

    /// <summary>
    /// Zero has two meanings. For a Pvp event it is a count like any other and keeps its unit,
    /// while for a Clan event it means no place yet, so a word takes the place of the number and
    /// the unit is hidden.
    /// </summary>
    [Theory]
    [InlineData(EVENT_KINDS.Pvp, 0, "最大連勝数", "0", true)]
    [InlineData(EVENT_KINDS.Clan, 0, "貢献度順位", "未参加", false)]
    [InlineData(EVENT_KINDS.Clan, 37, "貢献度順位", "37", true)]
    public void Whoever_has_no_place_in_a_war_yet_has_not_taken_part(EVENT_KINDS kind, int count, string label, string shown, bool hasUnit)
    {
        var record = Stage.Assets.Template("templates/versus/PvPDisplayRecord").Create<PvPDisplayRecord>(Stage.Root);
        record.Initialize(kind, count);
        Assert.Equal(
            (label, shown, hasUnit),
            (Find("RecordLabel").Get<Label>()!.Text, Find("DisplayCount").Get<Label>()!.Text, IsShown("RecordUnitLabel"))
        );
    }

    [Fact]
    public void An_event_shows_its_banner_and_spends_points_of_its_own()
    {
        var sample = new PvPEventManagerSample();
        sample.Show(Stage);
        sample.Enter(Stage, "event");
        Play(0.5);
        Assert.True(IsShown("EventBp") && !IsShown("BpTable"));
        var banner = Stage.Root.GetBelow<EventBannerListItem>()!.Node.Find("Image")!.Get<Image>()!;
        // The picture arrives some time after the dialog, so it is waited for instead of being
        // looked at once.
        PlayUntil(() => banner.Picture is not null, "its banner");
        // Only the event's own points are emptied. If the button looked at the ordinary ones, the
        // party screen could open, and the last assert would fail.
        App.core.playerVO.ebpr.Value = 0;
        Stage.Root.GetBelow<PvPEventOpponentManager>()!.Cards[0].BattleButton.Press();
        Play(0.5);
        Assert.False(IsShown("PartyEditScreen(Clone)"));
    }

    /// <summary>The points of an event's teams are won in quests, too, and the arena counts its own alone.</summary>
    [Theory]
    [InlineData("code_event_0002", "ほこりの玉")]
    [InlineData("code_event_0003", "闘技場Pt")]
    public void What_is_counted_bears_the_name_under_which_it_has_that_sum(string season, string name)
    {
        Open();
        // The group is searched for even if it is hidden, then filled again with the season under
        // test in place of the sample's own.
        Stage.Root.GetBelow<PvPEventInformationGroup>(hiddenToo: true)!.Initialize(MasterVO.Instance.PvpMasterDic[season]);
        Assert.Equal(name, Find("PointsWord").Get<Label>()!.Text);
    }

    [Fact]
    public void A_season_without_an_event_tells_until_when_its_points_count()
    {
        Open();
        Assert.True(IsShown("DateText"));
        Assert.Equal($"{SampleArena.Season.endAt:MM/dd HH:mm}まで", Find("DateText").Get<Label>()!.Text);
    }

    [Fact]
    public void The_banner_of_another_event_tells_that_ones_end()
    {
        var sample = new PvPEventManagerSample();
        sample.Show(Stage);
        var seasons = MasterVO.Instance.pvp_masters.FindAll(static row => row.event_master is not null);
        // Each season ends on a day of its own: the first tomorrow, the second the day after, and
        // so on. With equal ends the set below would hold fewer texts and couldn't show that each
        // banner tells its own.
        foreach (var (days, season) in seasons.Index())
            (season.beginningAt, season.endAt) = (App.Now.AddDays(-1), App.Now.AddDays(1 + days));
        sample.Enter(Stage, "event");
        var ends = new HashSet<string>();
        var dots = Find("DotParent").Children.ToArray();
        // The first page is open at the start, so the first dot carries the picture of a lit one.
        // The others are compared with it.
        var lit = dots[0].Get<Image>()!.Picture;
        for (int page = 0; page < seasons.Count; page++)
        {
            Play(0.5);
            ends.Add(Find("DateText").Get<Label>()!.Text);
            // Exactly one dot is lit, and its index is that of the page.
            Assert.Equal([page], dots.Index().Where(dot => dot.Item.Get<Image>()!.Picture == lit).Select(static dot => dot.Index));
            // On the last page there is nowhere further to go, so three seasons take two taps.
            if (page < seasons.Count - 1)
                Tap("RightArrow");
        }
        Assert.Equal(seasons.Select(static season => $"{season.endAt:MM/dd HH:mm}まで").ToHashSet(), ends);
        Stage.Root.GetBelow<EventBannerScrollrect>()!.Clear();
        Assert.Equal(0, Find("DotParent").ChildCount);
    }

    [Fact]
    public void Whoever_comes_back_from_a_duel_after_the_seasons_end_is_told_that_he_goes_home()
    {
        SampleGame.LogIn();
        // The season must still be open when the scene is loaded. Only afterwards is its end moved
        // to yesterday, as if it had run out during the duel.
        PvPEventSceneController.Load(MasterVO.Instance.pvp_masters.Find(static row => row.isOpen)!.code);
        var season = PvPEventSceneController.Season!;
        var end = season.endAt;
        season.endAt = App.Now.AddDays(-1);

        PvPEventSceneController.Return(static () => { });

        PlayUntil(() => IsShown("ConfirmDialog(Clone)"), "a word about the season's end");
        Assert.Equal("イベント期間が終了したためホームに戻ります。", Find("ConfirmDialog(Clone)").Find("MainText")!.Get<Label>()!.Text);
        // Other tests share the rows.
        season.endAt = end;
    }

    [Fact]
    public void An_attacker_can_stand_at_the_gate_but_not_be_challenged()
    {
        new DefenseHistoryBaseSample().Show(Stage);
        Play(0.5);
        var attack = SampleArena.Attacks()[0];
        var row = Stage.Root.GetBelow<PvPOpponent>()!;
        // The attacker is shown on the same kind of card as a rival, with name, strength and
        // party, but its battle button must stay shut.
        row.SetOpponentSymbol(attack);
        var card = row.Node.GetBelow<PvPEventOpponentSymbol>()!;
        Assert.Equal(
            (attack.name, $"{attack.power}", attack.mainUnitCodeList.Count, false),
            (
                card.Node.Find("PlayerName")!.Get<Label>()!.Text,
                card.Node.Find("PartyStrength")!.Get<Label>()!.Text,
                card.Node.GetBelow<PartyUnitIcon>()!.Count,
                card.BattleButton.Interactable
            )
        );
    }

    /// <summary>They have no code. Only a rival's card tells developers of that.</summary>
    [Fact]
    public void The_history_passes_over_empty_places_without_a_word()
    {
        new DefenseHistoryBaseSample().Show(Stage);
        var attack = SampleArena.Attacks()[0];
        // An empty code in the middle of the party stands for a place without a unit.
        attack.mainUnitCodeList[1] = "";
        var row = Stage.Root.GetBelow<PvPOpponent>()!;
        var told = new List<string>();
        using var trace = new Trace(told);

        // The icons are filled directly here, without the rival's card, and must not report the
        // empty place.
        row.Node.GetBelow<PartyUnitIcon>()!.Initialize(attack.mainUnitCodeList);
        Assert.DoesNotContain(told, IsOfPlace);

        row.SetOpponentSymbol(attack);
        // The card reports the place once. This also shows that the trace is listening, without
        // which the silence above would prove nothing.
        Assert.Single(told, IsOfPlace);
        // The expected line is taken out of Logged, too, so that it doesn't remain there after the
        // test.
        Logged.RemoveAll(IsOfPlace);

        static bool IsOfPlace(string line) => line.Contains("取得できなかったKey");
    }

    /// <summary>
    /// Winning changes the word on the button for another duel, and the arrow tells of more rows:
    /// three come without it, four with it.
    /// </summary>
    [Theory]
    [InlineData(true, 3, "連戦", false)]
    [InlineData(false, 4, "再出陣", true)]
    public void What_a_duel_has_brought_tells_whether_there_is_more(bool isWin, int rows, string word, bool hasMore)
    {
        var result = Stage.Assets.Template("templates/versus/PvPResult").Create<PvPResult>(Stage.Root);
        result.Setting(isWin, rows);
        Assert.Equal((word, hasMore), (Find("RetlyText").Get<Label>()!.Text, IsShown("ArrorBase")));
        Assert.Equal(rows, Stage.Root.GetBelow<PvPGetItemListScrollView>()!.tableData.Count);
    }

    private void Open()
    {
        new PvPEventManagerSample().Show(Stage);
        Play(0.2);
    }
}
