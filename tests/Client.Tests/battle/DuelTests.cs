/*
 * Checks duels between two parties: their opening, the rival's choice of special skills, the lack
 * of any control by the player, and the result pages with their prizes. Tests that change the
 * rival edit the snapshot and hand it to ScreenBattle.Begin themselves, while the others use
 * Begin. The tests of the pages go through OpenResult, which halts the scene, fills in a result
 * and collects each call of the callback in a list, so that both the number of calls and their
 * outcome can be checked.
 */
using Engine;
using Newtonsoft.Json.Linq;
using Orvane.Battle;
using Orvane.Battle.UI;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.PvP;

namespace Client.Tests.battle;

/// <summary>A duel goes by itself. The rival's special skills are chosen here.</summary>
public class DuelTests : BattleTest
{
    [Fact]
    public void Both_parties_present_themselves_and_make_way_for_the_fight()
    {
        // Begin would play on until the fight has begun, and the opening would be missed, so the
        // battle is started directly.
        ScreenBattle.Begin(SampleBattle.ReadSnapshot("duel"));
        PlayUntil(static () => Stage.Current.Root.GetBelow<Versus>() != null, 10);
        var opening = Stage.Root.GetBelow<Versus>()!;
        var words = opening.Node.GetAllBelow<Label>().Select(static label => label.Text).ToList();
        Assert.Contains(App.core.currentBattleVO!.battle_partyVOs[0].player_name, words);
        Assert.Contains(App.core.currentBattleVO!.pvpRivalVO.enemy_player.name, words);
        PlayUntil(static () => !Hud.isWaveEntry, 10);
        Assert.False(opening.Node.ActiveInTree);
        // Nobody has his turn before the fight begins.
        Assert.All(Hud.faceManager.faces, static face => Assert.Equal(FaceState.Waiting, face.Node.GetBelow<FaceCard>()!.State));
    }

    [Fact]
    public void A_question_that_was_left_open_begins_no_second_one()
    {
        Begin("duel");
        var fought = App.core.currentBattleVO;
        // A duel is already on. The call must neither send a request, which would bring up the
        // connection window, nor put another battle in the place of the present one.
        SoloBattleScene.Load("rival", (int)PartyVO.KINDS.PVP, [], []);
        Assert.False(SceneLoader.Instance.httpConnectionModalIsActive);
        Play(1);
        Assert.Same(fought, App.core.currentBattleVO);
    }

    [Fact]
    public void The_rival_uses_special_skills_of_his_own()
    {
        Begin("duel");
        Assert.Equal(4, Hud.faceManager.pvpfaces.Count(static face => face.unitInfo is not null));
        for (int skill = 0; skill < 2; skill++)
        {
            PlayUntil(() => App.core.currentBattle!.IsSpecialSkill, 50);
            // The end of the skill is awaited as well, or the second round would find the first
            // skill still running and count it twice.
            PlayUntil(() => !App.core.currentBattle!.IsSpecialSkill, 20);
        }
    }

    /// <summary>He earns no points, so one that he can't pay would never come.</summary>
    [Fact]
    public void The_rival_uses_the_special_skill_that_he_can_pay()
    {
        var snapshot = SampleBattle.ReadSnapshot("duel");
        var rivals = snapshot["enemy_data"]!;
        rivals["enemy_player"]!["special_point"] = 1000;
        // The codes are strung together in the order of the party, so the first one belongs to the
        // first rival. It keeps the cost that it has in the snapshot.
        var codes = rivals["party_units"]!.SelectMany(static rival => rival["special_ability_codes"]!.Values<string>()).ToList();
        foreach (string? code in codes.Skip(1))
            snapshot[code!]!["reduce_special_point"] = 500;
        ScreenBattle.Begin(snapshot);
        PlayUntil(static () => App.core.currentBattle!.usedEnemyUnitLimitAbilityCode.Values.Any(static used => used.Count > 0), 60);
        // The lists of all rivals are joined, so this also proves that no other skill was used and
        // that the first was used just once.
        Assert.Equal([codes[0]], App.core.currentBattle!.usedEnemyUnitLimitAbilityCode.Values.SelectMany(static used => used));
        Assert.Equal(0, Hud.pvpSpecialGauge.targetPoint);
    }

    /// <summary>He uses it within the first second: on a gauge that only begins to rise it would come out of nothing.</summary>
    [Fact]
    public void The_rivals_gauge_shows_what_he_brings_until_he_uses_it()
    {
        var snapshot = SampleBattle.ReadSnapshot("duel");
        snapshot["enemy_data"]!["enemy_player"]!["special_point"] = 1000;
        ScreenBattle.Begin(snapshot);
        // The HUD isn't there in the first frames after the start, so it is tested for before
        // anything is read from it.
        PlayUntil(static () => Hud != null && !Hud.isWaveEntry && Hud.pvpSpecialGauge.Node.ActiveInTree, 60);
        // The 1000 points that he brings are enough for one use, so one seal must be lit as soon
        // as the gauge is visible.
        Assert.Equal(1, Uses());
        PlayUntil(static () => App.core.currentBattle!.IsSpecialSkill, 20);
        Play(1);
        Assert.Equal(0, Uses());

        int Uses()
        {
            var seal = Stage.Assets.Picture("controls/use-on");
            return Hud.pvpSpecialGauge.Node.GetAllBelow<Image>().Count(image => image.Picture == seal);
        }
    }

    [Fact]
    public void A_rival_uses_special_skills_that_he_has_raised()
    {
        var snapshot = SampleBattle.ReadSnapshot("duel");
        foreach (var rival in snapshot["enemy_data"]!["party_units"]!)
        {
            string first = (string)rival["special_ability_codes"]![0]!;
            // Only the last character changes, so a code that ends in 1 becomes the same code
            // ending in 3.
            string raised = first[..^1] + "3";
            (snapshot[raised] = snapshot[first]!.DeepClone())["code"] = raised;
            rival["special_ability_codes"] = new JArray(raised);
        }
        ScreenBattle.Begin(snapshot);
        PlayUntil(static () => App.core.currentBattle!.usedEnemyUnitLimitAbilityCode.Values.Any(static used => used.Count > 0), 120);
    }

    [Fact]
    public void A_rival_whose_skill_is_called_off_may_use_another_but_not_that_one()
    {
        Begin("duel");
        var battle = App.core.currentBattle!;
        PlayUntil(static () => Hud.faceManager.pvpfaces.Any(static face => face.IsFCAttempted), 50);
        Hud.SetPvPSkillExec(isPlayer: false);
        Assert.DoesNotContain(Hud.faceManager.pvpfaces, static face => face.IsFCAttempted);
        Assert.Single(battle.pvpEnemyLimitAbilityCode);
        // No attempt is pending any more, so calling off again must not add a second code to those
        // that are barred.
        Hud.SetPvPSkillExec(isPlayer: false);
        Assert.Single(battle.pvpEnemyLimitAbilityCode);
    }

    [Fact]
    public void Of_a_rival_who_has_fallen_nothing_comes_back()
    {
        Begin("duel");
        var units = App.core.currentBattle!.unitManager!;
        PlayUntil(() => units.pvpEnemyBattleUnitList.Exists(static rival => rival.HasFallen), 180);
        int shown = Bars();
        // Placing the enemies anew must pass over the fallen one, or his bar would appear again
        // and the count would rise.
        units.InitPositionUnitEnemy();
        Assert.Equal(shown, Bars());

        static int Bars() => Hud.upperUnitInfoManager.Node.GetAllBelow<UpperPlayerUnitInfo>().Count(static bar => bar.Node.Active);
    }

    [Fact]
    public void Neither_side_takes_orders()
    {
        Begin("duel");
        // Begin has just set is_auto to false, so the duel must have switched it on again by
        // itself.
        Assert.True(App.core.currentBattle!.IsAutomatic && BattleAuto.Instance.is_auto);
        Tap(FaceOf(0));
        Assert.False(IsShown("Hint"));
        var rival = Hud.faceManager.pvpfaces[0];
        Stage.Pointer.Down(rival.DragHandle.Node.ToStage(rival.DragHandle.Node.Rect.Centre));
        // The press needs a frame to take effect. Only after it does the rival's unmoved card
        // prove anything.
        Step();
        Assert.False(rival.isDrag);
        Stage.Pointer.Up(default);
    }

    [Theory]
    [InlineData(true, 3)]
    [InlineData(false, 1)]
    public void Victory_and_defeat_bring_prizes_of_their_own_once(bool isWon, int prize)
    {
        var ways = new List<bool>();
        Begin("duel");
        // The stock is counted before the result opens, so that a prize credited at any point from
        // there on is noticed.
        int before = Owned();
        OpenResult(isWon, ways);
        // The tapping goes on well after the last page, so a second call or a second prize would
        // show in the assertions below.
        for (int i = 0; i < 200; i++)
        {
            Tap("Next");
            Play(0.1);
        }
        Assert.Equal([isWon], ways);
        Assert.Equal(before + prize, Owned());

        static int Owned() => App.core.items.Find(static stack => stack.item_code == item)?.num ?? 0;
    }

    /// <summary>They are meant for a fighter's card, which lay there until the last blow.</summary>
    [Fact]
    public void Swipes_do_not_turn_the_pages_of_a_result()
    {
        Begin("duel");
        var ways = new List<bool>();
        OpenResult(isWon: false, ways);
        for (int i = 0; i < 50; i++)
        {
            Stage.Pointer.Down(new(-82, -236));
            // Press, movement and release each get a frame of their own, so that they are seen as
            // a swipe and not as a tap.
            Step();
            Stage.Pointer.Move(new(-82, -100));
            Step();
            Stage.Pointer.Up(new(-82, -100));
            Play(0.2);
        }
        Assert.Empty(ways);
        // Taps at the very place where the swipes ended do turn the pages, which proves that the
        // swipes had no effect because they were swipes and not because nothing lay there.
        PlayUntil(() =>
        {
            Tap(new System.Numerics.Vector2(-82, -100));
            return ways.Count > 0;
        });
    }

    [Fact]
    public void The_tap_that_turns_the_last_page_leads_back()
    {
        Begin("duel");
        var ways = new List<bool>();
        var page = OpenResult(isWon: true, ways).GetBelow<DropItemAndExpResult>()!;
        while (page.state != BattleResult.ANIMATIONSTATE.END_SHOW_ITEM)
        {
            Tap("Next");
            Play(0.1);
        }
        Assert.Empty(ways);
        // A page has to stand for a moment before a tap may turn it, and this wait gives it the
        // time.
        Play(0.5);
        Tap("Next");
        Play(0.1);
        Assert.Equal([true], ways);
    }

    [Fact]
    public void Each_group_of_rewards_for_points_begins_a_page()
    {
        Begin("duel");
        var window = OpenResult(
            isWon: true,
            [],
            [
                [Reward(1)],
                [.. Enumerable.Range(2, 9).Select(Reward)],
            ]
        );
        var body = window.GetBelow<DropItemAndExpResult>()!;
        var pages = new List<int>();
        while (body.state != BattleResult.ANIMATIONSTATE.ALL_END)
        {
            Tap("Next");
            Play(1);
            if (body.state == BattleResult.ANIMATIONSTATE.EVENTREWARD_END)
                pages.Add(window.GetAllBelow<DropCell>().Count);
        }
        // A page holds eight cells. The first group has one reward and the next doesn't fill up
        // its page; the nine of the second group are split into 8 and 1.
        Assert.Equal([1, 8, 1], pages);

        static RewardItemVO Reward(int num) => new() { item = new(item, num) };
    }

    /// <summary>
    /// The prizes and the count of what the player owns must mean the same item, so both take the
    /// code from here.
    /// </summary>
    private const string item = "code_item_1999_0006";

    private Node OpenResult(bool isWon, List<bool> ways, List<List<RewardItemVO>>? events = null)
    {
        var scene = Hud.Node.GetAbove<SoloBattleScene>()!;
        scene.Enabled = false;
        App.core.currentBattleVO!.battleResultVO = new()
        {
            won = isWon,
            reward = new()
            {
                winRewardItemVOs = [new() { reward_item = new() { item = new(item, 3) } }],
                loseRewardItemVOs = [new() { reward_item = new() { item = new(item, 1) } }],
                eventrewardItemVOs = events ?? [],
            },
        };
        var window = scene.Results.GetBelow<PvPResultManager>(hiddenToo: true)!;
        window.Node.Parent!.Active = true;
        // The callback gets the outcome as its argument, so the list ends up with one entry for
        // each call.
        window.Initialize(App.core.currentBattleVO, ways.Add, "");
        window.Show();
        return window.Node;
    }
}
