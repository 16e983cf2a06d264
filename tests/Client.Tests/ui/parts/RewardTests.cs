/*
 * Checks the screens that tell what can be won or has been received: rankings, point rewards,
 * training camps, the question for a rating and the arrival of new fighters. The constructor logs
 * in to the sample game, whose master data feeds many of the tests. A test typically fills a part,
 * lets frames or seconds pass so that layout and animation catch up, and then looks at which nodes
 * are shown. Where a screen takes a callback, the test counts or records it to prove when the
 * screen lets go.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Common;
using Scenes.GachaResult;
using Scenes.PvP;
using Scenes.Shared;
using Scenes.Shared.RewardItemList;

namespace Client.Tests.ui.parts;

public class RewardTests : GameTest
{
    public RewardTests() => SampleGame.LogIn();

    /// <summary>
    /// The year of the last day is written when it differs from that of the first: 2026 to 2027
    /// names both, while a term within 2026 names it once.
    /// </summary>
    [Theory]
    [InlineData(2026, 12, 21, 2027, 1, 3, "第5回目 (2026年12月21日〜2027年1月3日)")]
    [InlineData(2026, 5, 1, 2026, 5, 8, "第5回目 (2026年5月1日〜5月8日)")]
    public void A_ranking_names_its_term(int y1, int m1, int d1, int y2, int m2, int d2, string text)
    {
        var screen = Dialogs.New<RankingScreen>();
        screen.Initialize(
            new RankingResultVO
            {
                count = 5,
                rankings = [],
                beginning_at = new(y1, m1, d1),
                end_at = new(y2, m2, d2),
            },
            "",
            MasterVO.Instance.ranking_masters[0]
        );
        Assert.Equal(text, Find("TermText").Get<Label>()!.Text);
        // The empty list of rankings is what brings up the notice that there are no records.
        Assert.Equal((true, false, true), (IsShown("PrevTermButton"), IsShown("NextTermButton"), IsShown("NoRecordsGO")));
    }

    [Fact]
    public void An_event_without_places_to_win_has_its_points_to_show()
    {
        var dialog = Dialogs.New<CommonRewardDialog>();
        // The empty list means that no places are rewarded, so the toggle for them is hidden and
        // the point list is open from the start.
        dialog.Initialize(RankingVO.KIND.CLAN, MasterVO.Instance.event_masters[0], []);
        DialogManager.Open(dialog);
        Play(0.3);
        Assert.Equal((false, true, true), (IsShown("RankingToggle"), IsShown("PointToggle"), IsShown("PointList")));
    }

    /// <summary>The newest of those that the player has is at the top; what comes again is never all received.</summary>
    [Theory]
    [InlineData(0, "", 0)]
    [InlineData(350, "100 300", 1)]
    [InlineData(9999, "100 300 500 700", 3)]
    public void Point_rewards_open_where_the_player_stands(int points, string received, int rowsAbove)
    {
        var list = Stage.Assets.Template("templates/versus/PvpRewardDialog").Create().GetBelow<PvpRewardScrollView>()!;
        // The totals are shuffled on purpose: Fill has to sort them, which the order of the
        // received ones and the repeating row at the end both show.
        int[] totals = [700, 300, 1000, 100, 500];
        list.Fill(totals.Select(total => new PvpRewardListItemData(Prize(total, repeat: total == 1000 ? 200 : 0), points)));
        Assert.Equal(received, string.Join(' ', list.tableData.Where(row => row.received).Select(row => row.TotalPoint)));
        Assert.Equal(200, list.tableData[^1].RepeatPoint);
        // With 350 points the newest received row is 300, which has one row above it. With 9999 it
        // is 700 with three above, so the content is moved by 276; the repeating 1000 does not
        // count although its points are reached.
        Assert.Equal(rowsAbove * (86 + 6), list.CachedScrollRect.Content.Position.Y);

        static PvpRewardMasterVO Prize(int total, int repeat) =>
            new()
            {
                total_point = total,
                repeat_point = repeat,
                items = [],
            };
    }

    [Fact]
    public void A_camp_shows_each_thing_once_with_its_best_chance()
    {
        // The item a comes with 30 and 50 and must keep 50. The item b comes twice with the same
        // chance and must still be listed once.
        TrainingCampRewardItemMasterVO[] rewards = [Reward("a", 30), Reward("b", 10), Reward("a", 50), Reward("b", 10)];
        Assert.Equal(
            [("a", 50), ("b", 10)],
            RewardItemGroup.BestOfEach(rewards).Select(reward => (reward.item_code, reward.drop_base_ratio))
        );
    }

    /// <summary>
    /// The place runs from 0 at the left end to 1 at the right. An arrow is gone a little before
    /// its end, at 0.04 and 0.96, so stopping slightly short of it leaves no arrow that leads
    /// nowhere.
    /// </summary>
    [Theory]
    [InlineData(0.04f, false, true)]
    [InlineData(0.5f, true, true)]
    [InlineData(0.96f, true, false)]
    public void A_camps_arrow_goes_just_before_the_end(float place, bool hasLeft, bool hasRight)
    {
        // Twelve icons of 72 need far more than the row has; with too few there would be nothing
        // to scroll.
        var rewards = MasterVO.Instance.item_masters.Take(12).Select(item => Reward(item.code, 100));
        var group = Dialogs.New<RewardItemGroup>();
        group.Initialize([.. rewards], SceneLoader.Instance.mainContentGO, 72);
        group.Node.GetBelow<ScrollView>()!.NormalizedPosition = new(place, 0);
        Frame();
        Assert.Equal((hasLeft, hasRight), (IsShown("ItemLeftArrow"), IsShown("ItemRightArrow")));
    }

    /// <summary>Five icons of 50 with the gaps between them take 58 each, and the row has 328.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(5, 5)]
    public void A_camp_knows_how_many_rewards_have_room(int given, int expected)
    {
        var group = Dialogs.New<RewardItemGroup>();
        group.Initialize(
            [.. MasterVO.Instance.item_masters.Take(given).Select(item => Reward(item.code, 100))],
            SceneLoader.Instance.mainContentGO,
            50
        );
        // Five take 290 of the 328 and a sixth would need 348. With no rewards the answer is 0,
        // not the number that would have room.
        Assert.Equal(expected, group.CalcItemIconNum());
    }

    /// <summary>A row of 330 units has room for four.</summary>
    [Theory]
    [InlineData(330, true)]
    [InlineData(520, false)]
    public void A_tap_on_the_arrow_leads_to_rewards_that_have_no_room(float width, bool hasMore)
    {
        var strip = Dialogs.New<RewardStrip>(SceneLoader.Instance.mainContentGO);
        strip.Node.Width = width;
        // One more than the narrow strip can hold, so exactly one is out of sight there, while at
        // 520 all five are visible and neither arrow is needed.
        strip.Fill(Enumerable.Repeat(("code_item_1999_0006", 1), 5));
        Frame();
        Assert.Equal((false, hasMore), (IsShown("LeftArrow"), IsShown("RightArrow")));
        if (!hasMore)
            return;
        Tap("RightArrow");
        // The strip needs time to scroll to its end, after which the arrows have changed places.
        Play(1);
        Assert.Equal((true, false), (IsShown("LeftArrow"), IsShown("RightArrow")));
    }

    [Theory]
    [InlineData("LaterButton", true)]
    [InlineData("NeverButton", false)]
    public void Whoever_has_answered_is_not_asked_again_and_the_game_goes_on(string answer, bool asksAgain)
    {
        // Set by hand, so that an answer given earlier cannot keep the box from opening.
        RateData.Instance.viewRateWindow = true;
        int went = 0;
        RateBoxManager.Instance.TryShowRateBox(force: true, () => went++);
        Play(0.3);
        Tap(answer);
        Play(0.3);
        Assert.Equal((1, asksAgain), (went, RateData.Instance.viewRateWindow));
        RateBoxManager.Instance.TryShowRateBox(force: true, () => went++);
        // After a postponement the box opens again and holds the callback back, so the count stays
        // at 1. After a refusal no box comes and the callback runs within the call, which makes it
        // 2.
        Assert.Equal(asksAgain ? 1 : 2, went);
    }

    /// <summary>The player is asked by himself after five events, and not again for 26 hours after he has put it off.</summary>
    [Theory]
    [InlineData(4, 99, false)]
    [InlineData(5, 99, true)]
    [InlineData(5, 25, false)]
    [InlineData(5, 27, true)]
    public void The_question_waits_also_while_the_game_is_closed(int events, int hours, bool comes)
    {
        // Postponing starts the wait and the events are counted after it. Both have to outlast the
        // new start that follows, or the cases with 5 events and 27 hours would fail.
        RateBoxManager.Instance.Postpone();
        RateBoxManager.Instance.IncrementCustomCounter(events);
        StartAgain();
        Time.Advance(hours * 3600);
        // Without force the conditions decide; with it, as in the test of the answers, they would
        // be passed over.
        RateBoxManager.Instance.TryShowRateBox(force: false, null);
        Assert.Equal(comes, DialogManager.isOpenAnyDialog);
    }

    [Theory]
    [InlineData(3, false)]
    [InlineData(9, true)]
    public void What_a_place_gives_goes_round_when_it_has_no_room(int things, bool goesRound)
    {
        new RankingScreenSample().Show(Stage);
        new RankingScreenSample().Enter(Stage, "rewards");
        // The row is picked by the number of its things, so the sample must contain one with
        // exactly 3 and one with exactly 9.
        var row = Stage.Root.GetAllBelow<RankingRewardListItem>().Find(row => row.Node.Find("RewardList")!.ChildCount == things)!.Node;
        var (first, second) = (row.Find("RewardList")!, row.Find("SecondRewardRect")!);
        Assert.Equal(goesRound, second.Active);
        // The amounts grow by 5 from 1, so the last of three is 11 and the last of nine 41. The
        // last one has no comma behind it.
        Assert.Equal(["1個、", "6個、", $"{things * 5 - 4}個"], [.. Amounts().Take(2), Amounts().Last()]);
        if (!goesRound)
            return;
        // A full minute is followed in steps of a second. The left copy of the row may go out by
        // its own width at most, and the two stay one width and a gap of 100 apart, so they
        // neither overlap nor leave a hole.
        for (int i = 0; i < 60; i++)
        {
            Play(1);
            float left = Math.Min(first.Position.X, second.Position.X);
            Assert.InRange(left, -first.Width, 100);
            Assert.Equal(first.Width + 100, Math.Abs(first.Position.X - second.Position.X), 0.1f);
        }

        IEnumerable<string> Amounts() => first.Children.ToArray().Select(static thing => thing[1].Get<Label>()!.Text);
    }

    [Fact]
    public void New_fighters_speak_and_known_ones_become_souls()
    {
        bool closed = false;
        var screen = Dialogs.New<UnitGetScreen>();
        var units = App.core.unitVOs.GetRange(0, 2);
        // The first fighter is passed as already kept and stands at his highest grade, so he has
        // to appear without the mark for new ones and with one soul.
        units[0].grade = units[0].limitGrade;
        screen.Initialize(units, () => closed = true, keptUnits: [units[0]], isFromTrade: true);
        ScreenManager.Open(screen);
        Play(0.6);
        Assert.False(IsShown("NewImage"));
        Assert.Equal("×1", Find("ItemIcon").GetBelow<Label>()!.Text);
        Assert.Equal($"{units[0].cost}", Find("CostNum").Get<Label>()!.Text);
        Tap("NextObject");
        Play(0.6);
        Assert.True(IsShown("NewImage"));
        Tap("NextObject");
        Frame();
        Assert.True(IsShown("UnitMessage"));
        PlayUntil(() => Find("UnitMessage").GetBelow<Scenery>() != null, "the place where he lives");
        // Closing is asked for while the fighter is still speaking, and must not end the screen
        // before his last word.
        screen.OnClickClose();
        Assert.False(closed);
        PlayUntil(() => IsShown("More"), "his last word");
        Tap("UnitMessage");
        PlayUntil(() => IsShown("EndObject"), "the end");
        Tap("EndObject");
        // A tap as soon as the end appears does nothing yet; the same tap closes the screen once a
        // second and a half has passed.
        Assert.False(closed);
        Play(1.5);
        Tap("EndObject");
        Play(0.2);
        Assert.True(closed);
    }

    [Fact]
    public void Whoever_steps_out_of_his_book_and_speaks_is_seen_up_to_the_tip_of_his_hat()
    {
        const float edge = 320;
        var arrival = Dialogs.New<GachaResultUnitInfo>(SceneLoader.Instance.mainContentGO);
        var message = Dialogs.New<UnitMessage>(SceneLoader.Instance.mainContentGO);
        var cut = new List<string>();
        foreach (var unit in App.core.unitVOs)
        {
            arrival.SetAsNewUnit(unit, lookBackOrSkip: true, 1);
            message.Show(unit.unitMaster, isGacha: true, Stage.Assets.Figure(unit.unitMaster.face_scene_image_path_none_torn));
            PlayUntil(() => arrival.GetUnitObject != null, "his portrait");
            // Both portraits must have been laid out before their pixels are asked for.
            Frame();
            foreach (var portrait in new[] { arrival.GetUnitObject!.Get<Figure>()!, message.Node.GetBelow<Figure>()! })
                if (Enumerable.Range(-500, 800).Any(x => portrait.IsDrawnAt(new(x, edge - 2))))
                    cut.Add($"{unit.unitMaster.name} ({portrait.Node.Parent!.Parent!.Parent!.Name})");
        }
        // The names are gathered first, so that a failure lists everyone who is cut and not just
        // the first.
        Assert.Empty(cut);
    }

    /// <summary>Words for the second transformation come with the tenth grade.</summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void A_bubble_comes_only_with_words(int transformation, bool speaks)
    {
        bool isOver = false;
        var owned = UnitVO.FindByCode("code_unit_3311_01")!;
        // One grade short of the tenth, so there are words for the first transformation but none
        // for the second.
        owned.grade = 9;
        var unit = owned.unitMaster;
        var sheet = Stage.Assets.Figure(unit.face_scene_image_path_none_torn);
        var message = Dialogs.New<UnitMessage>(SceneLoader.Instance.mainContentGO);
        message.Show(unit, isGacha: false, sheet, () => isOver = true, previousModel: sheet, breakNum: transformation);
        PlayUntil(() => IsShown("TapObject"), "his new clothes");
        Assert.Equal(speaks, IsShown("MessageCanvas"));
        // Without words the mark never has to appear and the wait is over at once; the tap must
        // then end the message all the same.
        PlayUntil(() => IsShown("More") == speaks, "his last word");
        Tap("UnitMessage(Clone)");
        Assert.True(isOver);
    }

    private static TrainingCampRewardItemMasterVO Reward(string item, int chance) => new() { item_code = item, drop_base_ratio = chance };
}
