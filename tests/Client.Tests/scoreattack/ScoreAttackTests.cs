/*
 * Plays the score contest and its special form from the client against a local server. Most tests
 * log in first, then set up the state they need, either in the server's records or in the client's
 * own, and enter the contest through its scene controller. Changes to the server's records reach
 * the client with a later login, so the order of the two matters. The special contest isn't open
 * at the start; its tests move the clock before they log in, since the login brings what belongs
 * to the date.
 */
using System.Numerics;
using Client.Tests.ways;
using Engine;
using LocalServer;
using LocalServer.Requests;
using LocalServer.ScoreAttacks;
using LocalServer.Units;
using Orvane.Battle.UI;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Rules.Protocol;
using Scenes.ScoreAttack;
using Scenes.Shared.Icon;

namespace Client.Tests.scoreattack;

/// <summary>
/// Begins with the prepared advanced player, whose records the tests then adjust.
/// </summary>
public class ScoreAttackTests() : WayTest(ReadyPlayer.Advanced)
{
    private const string coin = "code_item_0010_0006";
    /// <summary>
    /// Days from the start of the test's clock to a time when the special contest is open.
    /// </summary>
    private const double daysToSpecial = 24;

    [Fact]
    public void What_is_won_already_brings_its_finds_once_a_day()
    {
        LogInAndWait();
        // A difficulty already won is what makes the skip possible. With a score of 4,321 the
        // screen has to promise 43 coins.
        Change(static member => (member.MaxDifficulty, member.Score) = (2, 4_321));
        EnterContest();
        Assert.Equal(("4,321 pt", "43 個"), (Text("ScoreText"), Text("CoinText")));

        Play(1);
        Tap("SkipButton");
        // The dialog's button answers only some time after it appears, so being shown is not
        // enough to go on.
        PlayUntil(() => IsShown("ScoreAttackSkipDialog(Clone)") && Find("CloseButton").Get<Button>()!.Answers);
        Assert.Contains("35", Text("MainText"));
        Assert.Equal((false, false), (Find("SkipButton").Get<Button>()!.Interactable, IsShown("SkipButtonPresentIcon")));
        // Compares what the client knows after booking the finds by itself with what a fresh login
        // brings. A difference would mean that client and server count differently.
        string after = Known();
        LogInAndWait();
        Assert.Equal(Known(), after);
    }

    [Fact]
    public void The_end_of_a_term_is_told_before_the_cards_of_the_day()
    {
        LogInAndWait();
        // The score goes into the term that runs now. The client is then started again and the
        // clock moved 15 days on, so that the next login finds this term ended.
        Change(static member => member.Score = 9_999);
        StartAgain();
        Time.Advance(TimeSpan.FromDays(15).TotalSeconds);
        BeginAtTitle();
        PlayUntil(() => IsShown("RankUpAnime") && IsFree, "what the term has brought");
        // Counted while the animation is still shown and again after the reward screen. The reward
        // is in the purse by then, so closing the screen must not add it a second time.
        int coins = MasterVO.Instance.ItemMasterDic[coin].have_num;
        Assert.Equal("二段上がりました", Text("GradeChangeText"));

        Play(0.5);
        Tap("RankUpAnime");
        PlayUntil(() => !IsShown("RankUpAnime"));
        Assert.Equal("CLASS 3になりました", Text("ResultText"));
        Stage.Root.GetBelow<RankUpRewardScreen>()!.OnClick();
        PlayUntil(() => !IsShown("RankUpAnimeManager(Clone)"));
        Assert.Equal(coins, MasterVO.Instance.ItemMasterDic[coin].have_num);
    }

    [Fact]
    public void A_ranking_that_comes_no_more_is_not_seen_at_the_title()
    {
        EnterContest();
        Stage.Root.GetBelow<ScoreAttackTopMenu>()!.OnClickRankingButton();
        // Goes back to the title with no frame since the button was pressed, so the ranking is
        // still on its way. When it comes, it must not open its dialog over the title.
        App.ReturnToTitle();
        PlayUntil(() => IsShown("StartButton"));
        Assert.Null(Stage.Root.Find("ScoreAttackRankingDialog(Clone)"));
    }

    /// <summary>The header's menu offers the contest everywhere.</summary>
    [Fact]
    public void Whoever_asks_for_the_contest_while_he_is_there_stays()
    {
        EnterContest();

        // Asks for the scene that is already open. The call must leave the player there with free
        // controls and not get stuck in a switch.
        ScoreAttackSceneController.Load();

        PlayUntil(() => IsFree);
        Assert.True(IsShown("ScoreAttackTop"));
    }

    [Fact]
    public void What_the_special_contest_drops_names_the_rank_that_its_quest_recommends()
    {
        LogInAndWait();
        var dialog = Dialogs.New<ScoreAttackSkipDialog>();
        // The list of finds is empty here; only the quest's code matters, from which the dialog
        // takes the recommended level in its text.
        dialog.InitializeSpecialScoreAttack([], "code_quest_score_attack_0041", null);
        DialogManager.Open(dialog);
        Play(0.5);
        Assert.StartsWith("推奨33Lv", Text("MainText"));
    }

    /// <summary>The server tells of each reward once.</summary>
    [Fact]
    public void What_all_have_earned_is_handed_out_wherever_the_player_asks_for_the_special_contest()
    {
        Time.Advance(TimeSpan.FromDays(daysToSpecial).TotalSeconds);
        LogInAndWait();
        var gift = MasterVO.Instance.event_masters.First(static row => row is { isOpen: true, isIncludeSpScoreAttack: true });
        // Marks the story as seen, as it would otherwise play on entering and the scene would not
        // become free.
        App.core.playerVO.seen_story_codes.Add(gift.currentStoryCode);
        SpecialScoreAttackSceneController.Load(gift.code);
        PlayUntil(() => Stage.Root.GetBelow<SpecialScoreAttackSceneManager>() != null && IsFree, "the contest");
        Play(1);
        // Read after the first visit and before the planned answer, so that only the reward below
        // can make the difference.
        int power = App.core.playerVO.power;
        // Plans the answer to the next request for the contest: a reward of 7 of one item. It is
        // planned only after the first Load, which would otherwise use it up.
        Server.Faults.Plan(
            new PlannedFault(
                "sp_score_attacks",
                Fault.Rubbish,
                Message: """
                {
                  "ranking_results": [], "total_contribution_point": 5,
                  "rewards": [[{ "item": { "item_code": "code_item_0000_0002", "num": 7 } }]]
                }
                """
            )
        );

        // The player is in the contest already. This second call must still ask the server, since
        // a reward that is told once and not shown now would be lost to the screen.
        SpecialScoreAttackSceneController.Load(gift.code);
        PlayUntil(() => IsShown("GetItemDialog(Clone)") && IsFree, "what was earned");

        Assert.Equal(power + 7, App.core.playerVO.power);
    }

    [Fact]
    public void The_special_contest_is_explained_before_its_story_begins()
    {
        Time.Advance(TimeSpan.FromDays(daysToSpecial).TotalSeconds);
        LogInAndWait();
        var gift = MasterVO.Instance.event_masters.First(static row => row is { isOpen: true, isIncludeSpScoreAttack: true });
        // Makes the player new to both: the story counts as unseen and no part of the lesson as
        // read, so the two compete for the first place.
        App.core.playerVO.seen_story_codes.Remove(gift.currentStoryCode);
        EventStatus.Instance.GetEventState(gift.code).tutorial_view_flg_num = (int)EventStatus.eViewFlgNum.NONE;
        SpecialScoreAttackSceneController.Load(gift.code);
        PlayUntil(() => IsShown("EventPageTutorialDialog(Clone)"), "its lesson");
        // Two seconds in which a story that doesn't wait for the lesson would have started.
        Play(2);
        Assert.False(StoryManager.Instance.IsStoryPlaying);

        Stage.Root.GetBelow<EventPageTutorialDialog>()!.Close();

        PlayUntil(static () => StoryManager.Instance.IsStoryPlaying, "its story");
        Assert.False(IsShown("EventPageTutorialDialog(Clone)"));
    }

    /// <summary>The last battle may have been one of the contest that is held all year, and a login tells what was won before it.</summary>
    [Theory]
    [InlineData("code_quest_score_attack_0003", false, 0)]
    [InlineData("code_quest_score_attack_0004", false, 5)]
    [InlineData("code_quest_score_attack_0004", true, 0)]
    public void Only_what_was_won_in_the_special_contest_counts_there(string quest, bool hasLoggedInSince, int points)
    {
        Time.Advance(TimeSpan.FromDays(daysToSpecial).TotalSeconds);
        LogInAndWait();
        // Puts a finished battle in place without fighting it. Its quest code decides whether the
        // result belongs to the special contest; for the one that does, a score of 5,000 has to
        // count as 5 points.
        App.core.currentBattleVO = new()
        {
            quest_code = quest,
            battleResultVO = new()
            {
                scoreAttackResultVO = new() { updatedPoint = true, final_score = 5_000 },
            },
        };
        // A login brings totals that already hold the earlier battle, so adding the last result
        // again would count it twice. That is why the third row expects 0.
        if (hasLoggedInSince)
            LogInAndWait();
        var contest = MasterVO.Instance.event_masters.First(static row => row is { isOpen: true, isIncludeSpScoreAttack: true });
        App.core.playerVO.seen_story_codes.Add(contest.currentStoryCode);

        SpecialScoreAttackSceneController.Load(contest.code);
        PlayUntil(() => Stage.Root.GetBelow<SpecialScoreAttackSceneManager>() != null && IsFree, "the contest");
        Play(1);

        Assert.Equal(points, App.core.playerVO.sp_score_attack_contributions.Sum(static own => own.point));
    }

    [Fact]
    public void A_lent_fighter_is_for_the_screen_whom_the_engine_knows()
    {
        const int limit = 35;
        Time.Advance(TimeSpan.FromDays(daysToSpecial).TotalSeconds);
        LogInAndWait();
        // Only whom the player doesn't have is lent.
        int player = App.core.playerVO.id;
        // Removes the unit on the server and logs in again, so that the client no longer has it
        // and the contest lends it. The player must own it at this point, or there is nothing to
        // remove.
        OnServer(records => records.Remove(records.Of<Unit>(player).Find(static unit => unit.UnitCode == "code_unit_3404_01")!));
        LogInAndWait();
        var core = App.core;
        // Fills spScoreAttackUnitVOs, so it has to come before the list is read.
        core.PrepareSpScoreAttackUnits(ScoreAttackTermMasterVO.OpenSpecialTerm!);
        var lent = core.spScoreAttackUnitVOs!.First(static unit => unit.IsRental);
        SpecialContest.Fight(lent, limit);
        PlayUntil(static () => App.core.currentBattle is { HasBegun: true }, "the fight");
        var fighter = core.currentBattle!.unitManager!.ownBattleUnitList[0].info;
        var skill = fighter.unit_vo.settedActiveAbilityVOs[0];
        // An order is given only when the fighter's bar is full and the skill has no time left to
        // wait.
        PlayUntil(() => fighter.isAtbMax && skill.left_msec == 0, "his turn");
        SkillOrders.Give(fighter, skill.master!);
        // The waiting time starts when the skill is used. That it rises above 0 shows that the
        // order, given with the screen's record of the fighter, has reached the one who fights.
        PlayUntil(() => skill.left_msec > 0, "his skill");
    }

    /// <summary>Weapons can be worked on while the contest's party is put together.</summary>
    [Fact]
    public void What_is_stamped_on_a_weapon_counts_in_the_special_contest_at_once()
    {
        Time.Advance(TimeSpan.FromDays(daysToSpecial).TotalSeconds);
        LogInAndWait();
        var core = App.core;
        core.PrepareSpScoreAttackUnits(ScoreAttackTermMasterVO.OpenSpecialTerm!);
        // A weapon carried by a unit, as its effect has to show in that unit's power.
        var weapon = core.playerVO.weapons.First(static weapon => weapon.unit_id > 0);
        int before = StrengthThere();

        // The units are not prepared again after this. The power must rise in the list that exists
        // already.
        weapon.SetPassive(new() { passive_ability_code = "code_passive_ability_0011_03", position = 2 });

        Assert.True(StrengthThere() > before);

        // Looks the unit up by id on each call, so the second reading doesn't depend on the object
        // found for the first.
        int StrengthThere() => core.spScoreAttackUnitVOs!.Find(unit => unit.id == weapon.unit_id)!.power;
    }

    /// <summary>The hardest is at the top.</summary>
    [Theory]
    [InlineData(0, 3)]
    [InlineData(2, 1)]
    [InlineData(3, 0)]
    [InlineData(4, 0)]
    public void The_next_quest_to_win_is_in_view(int won, int place)
    {
        // The expected place is 3 minus the number won, and not below 0: with none won the easiest
        // at place 3 is next, with two won it is place 1, and with three or four the top.
        LogInAndWait();
        Change(member => member.MaxDifficulty = won);
        EnterContest();
        var list = Stage.Root.GetBelow<ScoreAttackQuestListScrollView>()!;
        float top = list.CachedScrollRect.Content.Position.Y;
        float row = list.CachedScrollRect.Content.Height / list.tableData.Count;
        // Tests the middle of the row, taking the rows as equally high. At a height of 100, place
        // 3 has its middle at 350, which must lie between the scrolled top and the lower edge of
        // the list.
        Assert.InRange(row * (place + 0.5f), top, top + list.Node.Height);
    }

    [Fact]
    public void The_special_contest_tells_how_many_of_its_finds_come()
    {
        Time.Advance(TimeSpan.FromDays(daysToSpecial).TotalSeconds);
        LogInAndWait();
        var gift = MasterVO.Instance.event_masters.First(static row => row is { isOpen: true, isIncludeSpScoreAttack: true });
        App.core.playerVO.seen_story_codes.Add(gift.currentStoryCode);
        SpecialScoreAttackSceneController.Load(gift.code);
        PlayUntil(() => Stage.Root.GetBelow<SpecialScoreAttackSceneManager>() != null && IsFree, "the contest");

        // The screen is still hidden, so the search has to include hidden nodes. It is filled
        // directly, without tapping a quest first.
        var file = Stage.Root.GetBelow<SpecialScoreAttackQuestInfoScreen>(hiddenToo: true)!;
        file.Initialize(
            MasterVO.Instance.score_attack_battle_masters.Find(static row => row.code == "code_score_attack_battle_0002_01_01")!
        );

        var icons = file.Node.GetAllBelow<DropItemIcon>(hiddenToo: true);
        // Needed because Assert.All passes on an empty list, and the check below would then prove
        // nothing.
        Assert.NotEmpty(icons);
        Assert.All(icons, static icon => Assert.StartsWith("×", icon.Node.Find("DropRateText")!.Get<Label>()!.Text));
    }

    [Fact]
    public void Long_rules_can_be_read_to_their_end()
    {
        LogInAndWait();
        var term = MasterVO.Instance.score_attack_term_masters[0];
        // Twenty lines make the text higher than its window; a short one would have nowhere to
        // scroll.
        term.description = string.Join('\n', Enumerable.Range(1, 20).Select(static line => $"{line}つめの決まり"));
        var dialog = Dialogs.New<SpScoreAttackHelpDialog>();
        dialog.Initialize(term.code);
        DialogManager.Open(dialog);
        Play(0.5);
        var text = Find("InfoText");

        Drag(Vector2.Zero, new(0, 100));

        // Half of the 100 that were dragged is enough, as the text need not follow the finger
        // exactly.
        Assert.True(text.Position.Y > 50);
    }

    /// <summary>
    /// Logs in, so that changes made on the server before are known, and marks the lesson as read
    /// so that it doesn't stand in front of the contest.
    /// </summary>
    private void EnterContest()
    {
        LogInAndWait();
        ScoreAttackTutorialState.Instance.tutorial_view_flg = true;
        ScoreAttackSceneController.Load();
        PlayUntil(() => IsShown("ScoreAttackTop") && IsFree);
    }

    /// <summary>What the player has reached in the term that runs now.</summary>
    private void Change(Action<ScoreMember> change)
    {
        // The id comes from the client, so a login must have happened before. The change itself is
        // made only on the server; EnterContest or another login brings it to the screen.
        int player = App.core.playerVO.id;
        OnServer(records => change(records.Of<ScoreMember>(player)[^1]));
    }
}
