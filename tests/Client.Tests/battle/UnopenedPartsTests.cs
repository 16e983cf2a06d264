/*
 * Drives single parts of the battle through their own methods and checks the places, flags and
 * sounds that follow. Many tests first call Begin and then reach the fighters through Units and
 * the interface through Hud; others need only a bare node or a login through SampleGame. Where
 * exact places count, the battle is paused or the frames are stepped by number with Frames, so
 * that a value can be asserted for a known moment.
 */
using System.Numerics;
using Engine;
using Newtonsoft.Json.Linq;
using Orvane.Battle;
using Orvane.Battle.UI;
using Orvane.Battle.Unit;
using Orvane.Core;
using Orvane.Proxy;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.Util;
using Orvane.VO;
using static Orvane.Battle.UI.NormalAttackButton;

namespace Client.Tests.battle;

/// <summary>Pieces of the battle that nothing opens yet.</summary>
public class UnopenedPartsTests : BattleTest
{
    /// <summary>
    /// Looks the battle up at each use, so it follows the one Begin has started; with no current
    /// battle it throws.
    /// </summary>
    private static BattleUnitManager Units => App.core.currentBattle!.unitManager!;

    [Fact]
    public void Parties_slide_out_to_the_right_and_in_from_the_left()
    {
        Begin();
        // Running animations must end first, since the place read below is the origin of all the
        // distances that follow.
        App.core.currentBattle!.PauseBattle(true);
        PlayUntil(Units.CheckFinishAnim, 5);
        var party = Units.playerBattleUnitList[0].Root.Parent!;
        var start = party.Position;
        Units.StartRoutine(Units.UnitOutMove(start));
        Frames(30);
        // 23 steps of 50 make 1150 to the right, reached within the 30 frames.
        Assert.Equal(start + new Vector2(23 * 50, 0), party.Position);
        Units.StartRoutine(Units.UnitInMove(start));
        // No frame has passed yet: starting the routine alone already puts the party 500 to the
        // left. Ten frames bring it back, so after nine it is 50 short and the tenth lands exactly
        // on the start.
        Assert.Equal(start - new Vector2(10 * 50, 0), party.Position);
        Frames(9);
        Assert.Equal(start - new Vector2(50, 0), party.Position);
        Frames(1);
        Assert.Equal(start, party.Position);
    }

    [Fact]
    public void Trial_voices_take_turns_from_the_second_on()
    {
        Begin();
        // The order of the list is what is tested: each call must start the voice that comes next.
        foreach (string voice in new[] { "cv_3231_001", "cv_3311_001", "cv_3101_001" })
        {
            Units.PlayDummyVoice();
            PlayUntil(() => SoundManager.Instance.voicePlayer.IsPlaying(voice), 1);
        }
    }

    [Fact]
    public void A_part_of_a_bar_follows_no_more_once_it_has_found_its_last_place()
    {
        Begin();
        var view = Units.playerBattleUnitList[0];
        var bars = Hud.upperUnitInfoManager;
        // The first unit's bar lies over the others.
        var bar = bars.Node.GetAllBelow<UpperPlayerUnitInfo>(hiddenToo: true)[^1].Node;
        var part = bar.Find("Bar")!;
        // The place is given in the coordinates the bar itself stands in, the offset is added, and
        // the part ends up relative to its bar: 30 to the left plus (5, 5) gives (-25, 5).
        bars.SetInfoNeutralPos(view, "Bar", bar.Position - new Vector2(30, 0), new(5, 5), isFinal: true);
        Assert.Equal(new(-25, 5), part.Position);
        // Were the part still following, this call would move it to (7, 7), as the place is now
        // the bar's own.
        bars.SetInfoNeutralPos(view, "Bar", bar.Position, new(7, 7), isFinal: false);
        Assert.Equal(new(-25, 5), part.Position);
    }

    [Fact]
    public void What_an_enemy_drops_leaps_aside_and_comes_to_rest_below()
    {
        var item = new Node("item") { Active = false }.Add<EnemyDropItem>();
        item.Create();
        Frames(60);
        // It may leap to either side, by 1 to 50. The value found is kept, because the later check
        // wants the same side distance, with the height down from 0 to -75 and the turn back at 0.
        float side = item.Node.Position.X;
        Assert.InRange(Math.Abs(side), 1, 50);
        Assert.Equal(0, item.Node.Position.Y, 0.01f);
        Assert.NotEqual(0, item.Node.Turn);
        Frames(60);
        Assert.Equal((new Vector2(side, -75), 0f), (item.Node.Position, item.Node.Turn));
    }

    /// <summary>
    /// The rows give the order of precedence: each one takes away the reason that won in the row
    /// before. With 0 hp and every flag set the answer is still Dead; with 1 hp the same flags give
    /// AlreadySelected.
    /// </summary>
    [Theory]
    [InlineData(0, true, true, true, NoUseReason.Dead)]
    [InlineData(1, true, true, true, NoUseReason.AlreadySelected)]
    [InlineData(1, false, true, true, NoUseReason.HasStun)]
    [InlineData(1, false, false, true, NoUseReason.HasBerserker)]
    [InlineData(1, false, false, false, NoUseReason.Enable)]
    public void A_plain_blow_has_its_own_reasons(int hp, bool isOrdered, bool isStunned, bool isRaging, NoUseReason expected)
    {
        var button = new Node("button").Add<NormalAttackButton>();
        // A button without a unit answers Disable, both before Initialize and again after Dispose.
        Assert.Equal(NoUseReason.Disable, button.ConfirmInteractable());
        button.Initialize(
            new UnitVO
            {
                real_hp = hp,
                action_inquiry = isOrdered,
                hasStun = isStunned,
                hasBerserker = isRaging,
            }
        );
        Assert.Equal(expected, button.ConfirmInteractable());
        button.Dispose();
        Assert.Equal(NoUseReason.Disable, button.ConfirmInteractable());
    }

    [Fact]
    public void A_small_cut_in_is_seen_until_it_is_stopped()
    {
        SampleGame.LogIn();
        var cutIn = Dialogs.New<ChainCutin>();
        cutIn.Play();
        Frames(1);
        Assert.Equal((true, 0.6f), (cutIn.Node.Active, cutIn.animationDuration));
        // No frame is played between this call and the check, so Stop has to hide the node at
        // once.
        cutIn.Stop();
        Assert.False(cutIn.Node.Active);
    }

    [Fact]
    public void The_time_stops_with_the_last_enemy_counted()
    {
        Begin();
        // Of 2 enemies the first decrement leaves 1 and the time runs on; the second reaches 0 and
        // pauses it.
        Hud.InitRestEnemyNum(2);
        Hud.DecrimentEnemyNum();
        Assert.False(Hud.GetPaused());
        Hud.DecrimentEnemyNum();
        Assert.True(Hud.GetPaused());
    }

    [Fact]
    public void A_skill_can_be_pressed_for_somebody_else()
    {
        Begin(hasQuickGauge: true);
        var other = Hud.faceManager.faces[1].unitInfo!;
        var button = Hud.panelManager.actionPanel.Node.GetBelow<ActionButton>(hiddenToo: true)!;
        // Refused as long as the button hasn't been given this unit. UpdateUnitInfo hands it the
        // unit with one of its skills, after which the same call succeeds and marks the unit's
        // action_inquiry.
        Assert.False(button.PvPSkillExec(other));
        button.UpdateUnitInfo(other, other.unit_vo.specialAbilitieVOs[0]);
        Assert.True(button.PvPSkillExec(other));
        Assert.True(other.unit_vo.action_inquiry);
    }

    [Fact]
    public void A_places_light_comes_over_the_fighters_while_it_opens()
    {
        Begin();
        var place = Stage.Assets.Template("templates/battle/Place");
        // Both nodes go into the template's original before it is played, so that the place
        // created from it has them. Naming the parent in the constructor is enough to attach them.
        _ = new Node("Front", place.Original);
        _ = new Node("BgEffect", place.Original) { Position = new(30, 10), Active = false };
        int ends = 0;
        var intro = Hud.introAndEffect;
        var shown = intro.CreateAndPlay(place, () => ends++);
        Assert.False(shown.Find("Front")!.Active);
        var light = intro.Node.Find("BgEffect")!;
        // The light has changed its parent from the place to the intro and been switched on; its
        // height went from 10 to 60 while 30 across stayed.
        Assert.Equal((intro.Node, new Vector2(30, 60), true), (light.Parent, light.Position, light.Active));
        Assert.Equal(1, ends);
        intro.PlayIntroOperation(() => ends++);
        // Clearing drops the callback that is still pending, so 60 frames later the count is still
        // 1. The next operation, left alone for as many frames, raises it to 2.
        intro.ClearIntro();
        Frames(60);
        Assert.Equal(1, ends);
        intro.PlayIntroOperation(() => ends++);
        Frames(60);
        Assert.Equal(2, ends);
    }

    [Fact]
    public void Who_touches_a_units_chip_is_told_whose_it_is()
    {
        Begin();
        var told = new List<BattleUnitBase>();
        var unit = Units.playerBattleUnitList[0];
        var chip = Hud.buffEffectManager.getUnitChipCursor(unit)!;
        // Clicked before a listener is given, the chip must simply do nothing for the list; the
        // single entry expected at the end comes from the second click.
        chip.OnClick();
        chip.Initialize(unit, told.Add);
        chip.OnClick();
        Assert.Equal([unit], told);
    }

    [Fact]
    public void Effects_can_stand_where_they_concern_everybody()
    {
        Begin();
        App.core.currentBattle!.PauseBattle(true);
        PlayBattle(2);
        var unit = Units.ownBattleUnitList[0];
        unit.ShowEffect("", showAll: true, isReverse: false, null, "");
        unit.ShowEffect("", new Vector2(120, 40), isReverse: false, null, "");
        // Any skill will do whose first effect is aimed at the own party. The list pattern passes
        // over skills without effects and ignores further effects.
        var healing = MasterVO.Instance.ActiveAbilityMasterDic.Values.First(static skill =>
            skill.effects is [{ target_kind: (int)ActiveAbilityEffectMasterVO.TargetKinds.AllyParty }, ..]
        );
        Units.PlayEffect(healing.code, BattleVO.UNIT_TYPE_PLAYER, unit, showAll: true, isAnotherEffect: false);
        var places = Stage
            .Root.GetAllBelow<PassingEffect>()
            .Where(static effect => effect.Node.Active)
            .Select(static effect => effect.Node.StagePosition)
            .ToList();
        // Given in world units and scaled to the stage, where the comparison allows 0.1 for
        // rounding.
        var ofParty = new Vector2(-0.5f, -1) * Camera.UnitsInWorld;
        Assert.Contains(places, place => Vector2.Distance(place, ofParty) < 0.1f);
        Assert.Contains(Vector2.Zero, places);
        Assert.Contains(new(120, 40), places);
        Assert.Equal(
            [new(0.5f, -1, 1000, 1), new(-2.75f, 3, 1000, 0.75f)],
            Units.playerBattleUnitList.Select(static view => view.posAndScalePartyEffect).Distinct().Take(2)
        );
        Assert.Equal(new(0, 0, 1000, 1), Units.enemyBattleUnitList[0].posAndScalePartyEffect);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Automatic_play_can_be_two_buttons(bool wasOn)
    {
        SampleGame.LogIn();
        var buttons = Dialogs.New<SetAI>();
        // With no battle running this leaves On visible and Off hidden. Within a battle, below,
        // the same call shows Off instead.
        buttons.UnsetAICmd();
        Assert.Equal((true, false), Shown());
        Begin(isAutomatic: wasOn);
        buttons = Dialogs.New<SetAI>();
        buttons.Init();
        Assert.Equal((wasOn, !wasOn), Shown());
        if (wasOn)
            buttons.UnsetAICmd();
        else
            buttons.SetAICmd();
        Assert.Equal((!wasOn, wasOn), Shown());
        // The choice has to reach both the running battle and the setting in BattleAuto; a change
        // to just one of them would fail here.
        Assert.Equal((!wasOn, !wasOn), (App.core.currentBattle!.IsAutomatic, BattleAuto.Instance.is_auto));

        (bool, bool) Shown() => (buttons.Node.Find("On")!.Active, buttons.Node.Find("Off")!.Active);
    }

    [Fact]
    public void What_makes_skills_recover_sooner_is_summed_for_each()
    {
        Begin();
        var window = Dialogs.New<SDSkillInfoWindow>();
        Frames(1);
        window.Initialize(Units.ownBattleUnitList[0]);
        // A copy, because the window may hold ratios of the unit's own already and only the
        // increase is compared.
        var before = window.RecastRatio.ToArray();
        window.UpdateRecastRatio([
            Sooner(100, [12, 14]),
            Sooner(50, []),
            new()
            {
                kind = 211,
                condition_kind = 11,
                ratio = 500,
            },
        ]);
        // The 100 applies just to the listed skills, the second and fourth place; the 50 has an
        // empty list and applies to all four. That makes 50 and 150 in turn, and the 500 under
        // condition_kind 11 adds nothing.
        Assert.Equal([50, 150, 50, 150], window.RecastRatio.Zip(before, static (now, then) => now - then));

        static PassiveAbilityEffectMasterVO Sooner(int ratio, List<int> skills) =>
            new()
            {
                kind = 211,
                condition_kind = 1,
                ratio = ratio,
                target_actions = skills,
            };
    }

    [Fact]
    public void A_cut_in_goes_on_without_its_fighter()
    {
        Begin();
        var cutIn = Hud.chainCutinManager.Node.GetBelow<BaseCutIn>(hiddenToo: true)!;
        var unit = Units.ownBattleUnitList[0].unitVO;
        // The second round shows that Play brings the fighter back after it was hidden.
        for (int i = 0; i < 2; i++)
        {
            cutIn.Play(unit, unit.specialActiveAbilityMasterVOs[0]);
            Assert.True(Fighter.Enabled);
            cutIn.AnimationUnitHide();
            Assert.False(Fighter.Enabled);
        }
        Assert.Equal(0, cutIn.animationNextDuration);
        cutIn.Stop();
    }

    /// <summary>
    /// Looked up anew each time. It is the image that is switched off, not its node, hence Enabled
    /// and not Active in the checks.
    /// </summary>
    private Image Fighter => Hud.chainCutinManager.Node.GetBelow<CutIn>()!.Node.Find("Fighter")!.Get<Image>()!;

    [Fact]
    public void An_effects_clip_can_call_its_sound()
    {
        Begin();
        var sound = new Node("effect").Add<BattleEffectSE>();
        // Called before the test names a sound, this only has to pass without throwing. The sound
        // awaited below is the one set in effectSEName.
        sound.PlaySE("");
        sound.effectSEName = BattleUnitManager.WAVE_CHANGE_SE;
        sound.PlaySE("");
        PlayUntil(static () => SoundManager.Instance.sePlayer.IsPlaying(BattleUnitManager.WAVE_CHANGE_SE), 1);
    }

    [Fact]
    public void A_line_of_the_score_sheet_hides_all_but_its_name()
    {
        SampleGame.LogIn();
        var line = Stage.Assets.Template("templates/battle/results/ScoreLine").Create<ScoreAttackBattleResultText>();
        line.UpdateLabel(40);
        line.ChengeViewText(false);
        // Hidden labels are read as well, or the second one would be missing here. It must be both
        // hidden and emptied, while the first stays visible with the 40 in its text.
        Assert.Equal([(true, "コスト40自己スコア"), (false, "")], Texts().Take(2));
        line.ChengeViewText(true);
        Assert.All(Texts(), static text => Assert.True(text.Active));

        IEnumerable<(bool Active, string Text)> Texts() =>
            line.Node.GetAllBelow<Label>(hiddenToo: true).Select(static label => (label.Node.Active, label.Text));
    }

    [Fact]
    public void Enemies_can_be_read_from_a_servers_words()
    {
        SampleGame.LogIn();
        var enemies = BattleProxy.BuildEnemyUnitVOs(
            JObject.Parse("""{"enemy_units":[{"code":"code_enemy_0001","max_hp":300,"battle_index":2},null]}""")
        );
        Assert.Equal(("code_enemy_0001", 300, 2), (enemies[0]!.code, enemies[0]!.max_hp, enemies[0]!.battle_index));
        // A null in the list keeps its place as null and isn't skipped, so positions still match
        // those the server sent.
        Assert.Null(enemies[1]);
    }

    /// <summary>
    /// Plays exactly this many frames, unlike PlayUntil, which ends on a condition; the distances
    /// asserted above depend on that count.
    /// </summary>
    private void Frames(int count)
    {
        for (int i = 0; i < count; i++)
            Frame();
    }
}
