/*
 * Tests the party edit screen as a player uses it: filling, swapping and emptying places, choosing
 * leaders, limits and bonuses, and the questions or refusals met on setting out. A test either
 * builds the screen itself, mostly through the Open overloads, or enters a prepared mode through
 * PartyModesSample. It then taps or drags at stage positions and compares the places on the stage
 * with the stored party in App.core. Figures need time to appear, so AwaitFigures has to pass
 * before most taps, and game time advances only through the Play, Frame and similar calls.
 */
using System.Numerics;
using Engine;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Raid;
using Scenes.Shared;
using Scenes.Shared.UnitList;
using Scenes.Unit.List.HaveWeapon;

namespace Client.Tests.party;

public class PartyEditScreenTests : GameTest
{
    /// <summary>
    /// Set by the Open methods or by the test that builds its own screen. Tests that enter through
    /// PartyModesSample leave it null and look up what they need on the stage.
    /// </summary>
    private PartyEditScreen screen = null!;

    [Fact]
    public void More_limits_and_rates_than_usual_lie_over_no_button()
    {
        var sample = new PartyModesSample();
        sample.Show(Stage);
        SampleGame.ForgetRows();
        // The extra options go into the term before Enter, so that the windows are built with
        // them: three numbers for each of two kinds, six more in total.
        var term = MasterVO.Instance.score_attack_term_masters.Find(static row => row.GetScoreAttackMaster!.IsSpecialScoreAttack)!;
        foreach (var kind in (ScoreOptionMasterVO.KINDS[])[ScoreOptionMasterVO.KINDS.max_cost, ScoreOptionMasterVO.KINDS.total_weapon_kind])
            for (int number = 81; number <= 83; number++)
                term.GetScoreOptionMasters.Add(
                    new()
                    {
                        code = $"{kind}{number}",
                        kind = (int)kind,
                        kind_num = number,
                        score_rate = 1.1f,
                    }
                );
        sample.Enter(Stage, "rates");
        Play(1);

        var limits = Stage.Root.GetBelow<CostLimitWindow>()!.Node;
        var toggles = limits.GetAllBelow<Toggle>();
        // Guards the checks below, which would prove little with a handful of toggles.
        Assert.True(toggles.Count > 5);
        Assert.All(toggles, toggle => Assert.True(Bottom(toggle.Node) > Top(limits.Find("Rules")!)));
        Assert.True(toggles[^1].Node.StagePosition.X < limits.StagePosition.X + limits.Width / 2);
        var rates = Stage.Root.GetBelow<PartyEditBonusDialog>()!.Node;
        Assert.All(rates.Find("Weapons")!.Children.ToArray(), cell => Assert.True(Bottom(cell) > Top(rates.Find("BackButton")!)));

        // Y grows upward here: a node at 100 with a height of 40 reaches from 80 to 120. One node
        // lies clear above another when its bottom is greater than the other's top.
        static float Bottom(Node node) => node.StagePosition.Y - node.Height / 2;
        static float Top(Node node) => node.StagePosition.Y + node.Height / 2;
    }

    /// <summary>
    /// The party below has a single fighter and thus one attribute. An option for 1 pays ×1.5,
    /// while an option for 2 leaves the bonus at ×1.0.
    /// </summary>
    [Theory]
    [InlineData(1, "×1.5")]
    [InlineData(2, "×1.0")]
    public void A_party_is_paid_for_its_very_number_of_attributes(int paidNumber, string bonus)
    {
        var sample = new PartyModesSample();
        sample.Show(Stage);
        SampleGame.ForgetRows();
        sample.Enter(Stage, "special");
        Play(1);
        var options = ScoreAttackTermMasterVO.OpenSpecialTerm!.GetScoreOptionMasters;
        const int attributes = (int)ScoreOptionMasterVO.KINDS.total_attribute_kind;
        // Other options of this kind would add their own rates, so the new one has to stand alone.
        options.RemoveAll(static option => option.kind == attributes);
        options.Add(
            new()
            {
                code = "paid",
                kind = attributes,
                kind_num = paidNumber,
                score_rate = 1.5f,
            }
        );
        var alone = App.core.spScoreAttackUnitVOs![0];
        Stage
            .Root.GetBelow<OptionListWindow>()!
            .ChangeUnit(new() { party_units = [new() { unit_id = alone.id, unit_code = alone.unit_code }] });
        Assert.Equal(bonus, Find("AttrBonus").Get<Label>()!.Text);
        // Besides the label, the option's code must be recorded for the player exactly when the
        // number is met.
        Assert.Equal(paidNumber == 1, App.core.playerVO.currentSpScoreAttackMember!.option_codes.Contains("paid"));
    }

    [Fact]
    public void Of_a_group_of_rules_one_counts_and_only_once_it_was_decided()
    {
        var sample = new PartyModesSample();
        sample.Show(Stage);
        sample.Enter(Stage, "rules");
        Play(1);
        var rules = Find("BattleOptionDialog(Clone)").GetAllBelow<BattleOptionCellBase>();
        // Two rules are ticked one after the other. The later one has to replace the earlier,
        // which is why the last battle option of the term is expected alone.
        foreach (var rule in rules.TakeLast(2))
            rule.Node.Get<Toggle>()!.IsOn = true;
        // Ticking records nothing yet; the codes reach the player's member data with the
        // DecideButton.
        Assert.Empty(Chosen());
        Tap("DecideButton");
        Play(1);
        Assert.Equal(
            ScoreAttackTermMasterVO.OpenSpecialTerm!.GetScoreOptionMasters.Last(static option => option.isBattleOption).code,
            Assert.Single(Chosen())
        );

        // Intersects the term's battle options with the recorded codes, so codes of other kinds of
        // option do not disturb the count.
        static IEnumerable<string> Chosen() =>
            ScoreAttackTermMasterVO
                .OpenSpecialTerm!.GetScoreOptionMasters.Where(static option => option.isBattleOption)
                .Select(static option => option.code)
                .Intersect(App.core.playerVO.currentSpScoreAttackMember!.option_codes);
    }

    [Theory]
    [InlineData(PartyVO.KINDS.MAIN, true)]
    [InlineData(PartyVO.KINDS.PVP_EVENT_DEFENSE, false)]
    public void Whoever_only_defends_favours_nobody(PartyVO.KINDS kind, bool isFavoured)
    {
        SampleGame.LogIn();
        // Null until the callback runs, so a dialog that reports nothing fails in both cases
        // instead of passing for false.
        bool? favours = null;
        var dialog = Dialogs.New<AutoDeployDialog>();
        dialog.Initialize((_, _, _, chosen) => favours = chosen, null, (int)kind, isSpecialQuest: true, TutorialDatas.KIND.NONE, false);
        DialogManager.Open(dialog);
        Play(1);
        // Two taps bring a working switch back to its first state, while a defending party must
        // report false regardless. The pause keeps the taps from counting as one double click.
        Tap("SpecialEffect");
        Pause();
        Tap("SpecialEffect");
        dialog.OnClickAutoDeployButton();
        Assert.Equal(isFavoured, favours);
    }

    /// <summary>Another limit has another party.</summary>
    [Fact]
    public void While_leaders_are_chosen_the_cost_limit_stays()
    {
        var sample = new PartyModesSample();
        sample.Show(Stage);
        sample.Enter(Stage, "special");
        Play(0.1);
        AwaitFigures();
        // Keeps the same limits in hand, so that the three checks before, during and after the
        // choice of leaders concern the same objects.
        var limits = Stage.Root.GetBelow<CostLimitWindow>()!.Limits.ToList();
        Assert.All(limits, static limit => Assert.True(limit.Answers));
        Tap("LeaderButtonBG");
        Assert.All(limits, static limit => Assert.False(limit.Answers));
        Pause();
        Tap("LeaderButtonBG");
        Assert.All(limits, static limit => Assert.True(limit.Answers));
    }

    [Fact]
    public void A_leaders_long_description_can_be_scrolled()
    {
        Open();
        var row = Stage.Root.GetAllBelow<PartyEditItem>().Find(static party => party.GetPartyIndex == 0)!;
        var scroll = Find("MainScroll").Get<ScrollView>()!;
        // With the usual text there is nothing to scroll; this is the state that the longer text
        // must change.
        Assert.False(scroll.Vertical);
        var passive = row.unitList[row.GetLeaderUnitIndex].passiveAbilityMasterVO!;
        string usual = passive.description;
        // The description belongs to shared master data. It is made four times as long just for
        // the update of the row and then put back, so that later readers find the usual text.
        passive.description = string.Concat(Enumerable.Repeat(usual, 4));
        row.UpdateLeaderAbility();
        passive.description = usual;
        Assert.True(scroll.Vertical);
        Assert.Equal(1, scroll.NormalizedPosition.Y);
        Assert.True(scroll.Follows(Vector2.UnitY));
    }

    [Fact]
    public void A_place_is_filled_from_the_list_and_emptied_by_the_same_tap()
    {
        Open();
        var middle = Places(0)[1];
        int before = middle.unitId;
        Tap(middle);
        Play(0.5);
        // Place 1 belongs to position 2, so the list may offer only fighters whose first role is
        // 2.
        Assert.All(List.showUnitVOs, unit => Assert.Equal(2, unit.unitMaster.additional_roles[0]));
        Assert.Equal([1], Places(0).Index().Where(static place => IsMarked(place.Item)).Select(static place => place.Index));

        // GetUnitIndex serves as a test of membership here and its positions are discarded: the
        // fighter sought is in no party yet.
        var free = List.showUnitVOs.First(unit => !screen.GetUnitIndex(unit.id, isBattler: true, out _, out _));
        TapInList(free);
        Assert.Equal(free.id, middle.unitId);
        Assert.DoesNotContain(Places(0), place => place.unitId == before);
        // The stored party must follow at once, without the player setting out or leaving the
        // screen.
        Assert.Contains(StoredMain().party_units, slot => slot.unit_id == free.id && slot.unit_index == 1);

        Play(1);
        // The fighter now stands in the chosen place, so the same tap takes him out, on the stage
        // and in the stored party.
        TapInList(free);
        Assert.True(middle.isNull);
        Assert.DoesNotContain(StoredMain().party_units, slot => slot.unit_index == 1);
    }

    [Fact]
    public void An_empty_place_asks_for_somebody_again_when_the_list_has_gone()
    {
        Open();
        var middle = Places(0)[1];
        Tap(middle);
        Play(0.5);
        // Empties the chosen place while the list is still open. The balloon is expected once the
        // list has closed.
        screen.RemoveCurrentUnit();
        List.Close();
        Play(1);
        Assert.True(middle.isNull);
        Assert.True(middle.Node.Find("AddBalloonGO")!.Active);
    }

    [Fact]
    public void The_word_of_a_small_place_gives_way_to_its_fighters_level()
    {
        Open();
        var place = Places(1)[0];
        // The second null matters: it shows that a place which has held a fighter hides the level
        // and brings back its word.
        foreach (var unit in (UnitVO?[])[null, App.core.unitVOs[^1], null])
        {
            place.SetData(unit, null, false, false, false);
            Assert.Equal(
                (unit is null, unit is not null),
                (place.Node.Find("PositionText")!.ActiveInTree, place.Node.Find("UnitLevelNumText")!.ActiveInTree)
            );
        }
    }

    [Fact]
    public void Who_goes_into_battle_himself_supports_nobody()
    {
        Open();
        var row = Stage.Root.GetAllBelow<PartyEditItem>().Find(static party => party.GetPartyIndex == 0)!;
        var middle = Places(0)[1];
        var free = App.core.unitVOs.Where(unit => !screen.GetUnitIndex(unit.id, isBattler: true, out _, out _)).Take(2).ToList();
        // The first supporter is the fighter who already stands in the middle, and the two others
        // are free. Only the first conflicts with the battle party.
        foreach (var unit in free.Prepend(middle.unitVO!))
        {
            var place = Stage.Assets.Template("templates/party/slots/SubUnitInfo").Create<PartyEditUnitInfo>(row.Node);
            place.Join(row);
            // Set before the place is added, so the count is its own index: 0, 1 and 2.
            place.SetPartyUnitIndex(row.supportUnitList.Count);
            place.SetData(unit, null, false, isSupportParty: true, false);
            row.supportUnitList.Add(place);
        }
        Tap(middle);
        Play(0.5);
        List.Close();
        Play(1);
        // The conflicting supporter leaves an empty place with id 0; the other two keep their
        // places and do not move up.
        Assert.Equal([0, free[0].id, free[1].id], row.supportUnitList.Select(static place => place.unitId));
        Assert.Equal("支援闘士が解除されました", Find("UsualText").Get<Label>()!.Text);
    }

    [Fact]
    public void A_figure_that_is_held_changes_places_with_the_one_it_is_dropped_on()
    {
        Open();
        // The four places take positions 1, 2, 2 and 3. The two in the middle may therefore swap,
        // while the rear one is refused in a middle place and both stay where they were.
        var (front, one, other, rear) = (Places(0)[0], Places(0)[1], Places(0)[2], Places(0)[3]);
        List<int> before = [one.unitId, other.unitId];
        Drag(one, other);
        Assert.Equal((before[1], before[0]), (one.unitId, other.unitId));

        List<int> apart = [front.unitId, rear.unitId];
        Drag(rear, one);
        Assert.Equal(apart, new List<int> { front.unitId, rear.unitId });
        Assert.Equal("配置可能な位置が異なるユニットは入れ替える事が出来ません", Find("UsualText").Get<Label>()!.Text);
    }

    [Fact]
    public void Who_has_to_leave_for_another_is_named()
    {
        Open();
        var (front, middle) = (Places(0)[0], Places(0)[1]);
        // The patterns match the whole list of roles: one fighter fits front and middle, the other
        // the front alone.
        var stays = App.core.unitVOs.First(unit => unit.unitMaster.additional_roles is [1, 2]);
        var leaves = App.core.unitVOs.First(unit => unit.unitMaster.additional_roles is [1]);
        screen.SetUnitToInfo(leaves, front, isSwap: true, isSupport: false);
        screen.SetUnitToInfo(stays, middle, isSwap: true, isSupport: false);
        AwaitFigures();
        // The front fighter can't stand in the middle, but the middle one can take the front. He
        // does so, the middle becomes empty, and the message begins with the name of the one who
        // lost his place.
        Drag(front, middle);
        Assert.Equal((stays.id, true), (front.unitId, middle.isNull));
        Assert.StartsWith(leaves.unitMaster.name, Find("UsualText").Get<Label>()!.Text);
    }

    [Fact]
    public void A_tap_chooses_a_place_however_slow_the_frame_was_before_it()
    {
        Open();
        // Carry holds for the same 0.4 seconds to lift a figure. Here the time passes in a single
        // slow frame, which must still count as a tap and open the list.
        Stage.Pointer.Down(Body(Places(0)[1]));
        Frame(0.4);
        Stage.Pointer.Up(Body(Places(0)[1]));
        Frame(0.4);
        Assert.True(List.isShowWindow);
    }

    [Fact]
    public void A_figure_that_is_dropped_beside_all_places_returns_to_its_own()
    {
        Open();
        var middle = Places(0)[2];
        int before = middle.unitId;
        // The target is a position on the stage, not an offset from the figure. The figure's
        // parent must be back at zero within its place, or the figure would be left hanging beside
        // it.
        Carry(Body(middle), new Vector2(0, -250));
        Assert.Equal((before, Vector2.Zero), (middle.unitId, middle.Node.GetBelow<PartyEditChipParent>()!.Node.Position));

        // The same once more with the place chosen and the list open, where a drop could be taken
        // for a change of fighter.
        Tap(middle);
        Play(0.5);
        Carry(Body(middle), new Vector2(0, -200));
        Assert.Equal(before, middle.unitId);
    }

    [Fact]
    public void Who_leads_already_steps_down_when_chosen_again()
    {
        Open();
        var main = Places(0)[0].Node.Parent!.Parent!.Parent!.Get<PartyEditItem>()!;
        Tap("LeaderButtonBG");
        Tap(Places(0)[3]);
        // A double click is one.
        Tap(Places(0)[3]);
        // Had the second tap counted, the leader would have stepped down and the index would be -1
        // instead of 3.
        Assert.Equal((3, 3), (main.GetLeaderUnitIndex, StoredMain().leader_index));
        Assert.NotEmpty(StoredMain().selected_passive_ability_code);
        Pause();
        Tap(Places(0)[3]);
        // Index and ability code must be cleared together, or the party would keep an ability
        // without a leader.
        Assert.Equal((-1, ""), (StoredMain().leader_index, StoredMain().selected_passive_ability_code));
    }

    [Fact]
    public void The_way_back_leaves_also_while_leaders_are_chosen()
    {
        Open();
        Tap("LeaderButtonBG");
        screen.OnClickCloseButton();
        // Nothing here clears the field, so the wait relies on a closed screen comparing equal to
        // null.
        PlayUntil(() => screen == null);
    }

    [Theory]
    [InlineData("over cost", "コストオーバーのため開始できません。")]
    [InlineData("no stamina", "おにぎりが足りません")]
    [InlineData("nobody in the main party", "メインパーティを編成してください")]
    public void Something_keeps_the_party_back_and_is_told(string trouble, string message)
    {
        SampleGame.LogIn();
        // The rank is lowered before the screen opens, so that the screen starts out with it.
        if (trouble == "over cost")
            App.core.playerVO.rank = 10;
        Open("code_quest_main_0102_20");
        AwaitFigures();
        switch (trouble)
        {
            case "over cost":
                // Cheap fighters have to go before Dear chooses from the same list, so that the
                // three parties are costly throughout.
                App.core.unitVOs.RemoveAll(unit => unit.cost < 10);
                screen.ReBuildPartyUnits([Dear(0), Dear(1), Dear(2)]);
                break;
            case "no stamina":
                App.core.playerVO.ap = 0;
                break;
            default:
                // The second party is filled and the first is empty, which shows that another
                // party does not stand in for the main one.
                screen.ReBuildPartyUnits([new PartyVO(), StoredMain()]);
                break;
        }
        AwaitFigures();
        Tap("StartButton");
        Assert.Equal(message, Find("UsualText").Get<Label>()!.Text);
        Assert.False(DialogManager.isOpenAnyDialog);
    }

    [Theory]
    [InlineData(0, 50, true)]
    [InlineData(50, 0, false)]
    public void In_an_event_tower_only_the_real_strength_tells_who_is_wounded(int hp, int realHp, bool mayGo)
    {
        SampleGame.LogIn();
        // A copy takes the tower's kind, so the tower finds a party of its own and the stored main
        // party stays as it is.
        var climbing = StoredMain().Clone();
        climbing.kind = (int)PartyVO.KINDS.TOWER;
        App.core.partyVOs.Add(climbing);
        var master = MasterVO.Instance.tower_masters.Find(row => row.kind == (int)TowerMasterVO.KINDS.TOWER)!;
        // Both values begin at 50 so that the screen opens with an unhurt climber. The values of
        // the case are set afterwards: 0 and 50 may go, 50 and 0 may not.
        var climber = new TowerUnitVO
        {
            unit_id = climbing.party_units[0].unit_id,
            hp = 50,
            real_hp = 50,
        };
        screen = Dialogs.New<PartyEditScreen>();
        screen.InitializeAsEventTower(
            new TowerVO
            {
                tower_code = master.code,
                current_step_code = master.floors[0].steps[0].code,
                units = [climber],
            },
            (_, _) => { },
            null,
            null
        );
        ScreenManager.Open(screen, behindHeader: false);
        Play(0.1);
        AwaitFigures();
        (climber.hp, climber.real_hp) = (hp, realHp);
        Assert.Equal(mayGo, screen.IsAbleClick(climber.unit_id));
        Assert.Equal(mayGo, screen.Decide(null, confirmLimitBreakUnit: false));
    }

    [Fact]
    public void In_a_tower_who_has_not_climbed_yet_is_measured_like_the_others_without_his_weapons()
    {
        SampleGame.LogIn();
        var climbing = StoredMain().Clone();
        climbing.kind = (int)PartyVO.KINDS.TOWER;
        App.core.partyVOs.Add(climbing);
        var master = MasterVO.Instance.tower_masters.Find(row => row.kind == (int)TowerMasterVO.KINDS.TOWER)!;
        screen = Dialogs.New<PartyEditScreen>();
        screen.InitializeAsTower(
            new TowerVO
            {
                tower_code = master.code,
                current_step_code = master.floors[0].steps[0].code,
                units = [],
            },
            (_, _) => { },
            null,
            null
        );
        ScreenManager.Open(screen, behindHeader: false);
        Play(0.1);
        AwaitFigures();
        SortStatus.Instance.unit_sort_type = (int)UnitSortBalloon.TYPE.HP;
        Tap(Places(0)[1]);
        Play(0.5);
        var shown = List.showUnitVOs;
        // At least one fighter must gain strength from his equipment, otherwise the check below
        // could not tell the two values apart.
        Assert.Contains(shown, static unit => unit.statusVO.hp > unit.noEquipstatusVO.hp);
        // It has no gauges with which the value would take turns.
        for (int i = 0; i < 50; i++)
        {
            // Repeated over about five seconds of play, so a text that fades or alternates is
            // caught. DataIndex leads from a visible cell to its fighter, as cells and rows of the
            // list need not have the same order.
            Assert.All(Stage.Root.GetAllBelow<IntegrationUnitListItem>().Where(static cell => cell.Node.ActiveInTree), cell =>
                Assert.Equal(
                    ($"{shown[cell.DataIndex].noEquipstatusVO.hp}", 1),
                    (cell.unitIcon.statusText!.Text, cell.unitIcon.statusText.Node.Opacity)
                )
            );
            Play(0.1);
        }
    }

    [Fact]
    public void Whoever_can_not_hurt_a_barrier_is_asked_before_he_goes()
    {
        const int attributeOfNobody = 99;
        Open();
        // No fighter has this attribute, so the party can't break the barrier whoever is in it.
        screen.BarrierKind = attributeOfNobody;
        Tap("StartButton");
        Play(0.5);
        Assert.Contains("障壁", Find("MainText").Get<Label>()!.Text);
    }

    /// <summary>His figure is still on its way, and the list from which he came stays open.</summary>
    [Fact]
    public void Whoever_sets_out_with_somebody_just_chosen_is_heard()
    {
        Open();
        screen.BarrierKind = 99;
        Tap(Places(0)[0]);
        Play(0.5);
        var standing = Places(0).Select(static place => place.unitId);
        // Called directly and without AwaitFigures, unlike TapInList, so that the start is tapped
        // while the new figure is still missing.
        screen.OnClickUnitList(App.core.unitVOs.First(unit => !standing.Contains(unit.id)));
        Tap("StartButton");
        PlayUntil(() => IsShown("YesNoDialog(Clone)"), "the question");
        Assert.True(List.isShowWindow);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Before_an_events_defence_is_kept_the_player_has_answered_all_questions(bool hasSpecialSkills)
    {
        const int kind = (int)PartyVO.KINDS.PVP_EVENT_DEFENSE;
        SampleGame.LogIn();
        var defending = StoredMain().Clone();
        defending.kind = kind;
        // Without special skills another question comes first, about the missing フレアキャスト. It has
        // to be answered with yes before the one about the defence appears.
        if (!hasSpecialSkills)
            defending.party_units.ForEach(static slot => slot.unitVO!.specialActiveAbilityMasterVOs.Clear());
        App.core.partyVOs.Add(defending);
        bool isGone = false;
        screen = Dialogs.New<PartyEditScreen>();
        screen.Initialize("000000000", kind, 1, (_, _) => isGone = true);
        ScreenManager.Open(screen, behindHeader: false);
        Play(0.1);
        AwaitFigures();
        Tap("StartButton");
        Play(0.5);
        if (!hasSpecialSkills)
        {
            Assert.Contains("フレアキャスト", Find("MainText").Get<Label>()!.Text);
            Tap("YesButton");
            Play(0.5);
        }
        // The questions come one at a time; two dialogs at once would also make the search for
        // MainText ambiguous.
        Assert.Single(Stage.Root.GetAllBelow<YesNoDialog>());
        Assert.Contains("防衛編成", Find("MainText").Get<Label>()!.Text);
        Tap("NoButton");
        Play(0.5);
        Assert.False(DialogManager.isOpenAnyDialog);
        Assert.False(isGone);
        // Declining must leave no trace: the callback has not run and no party is selected.
        Assert.Empty(App.core.selectedPartyVOs);
    }

    [Fact]
    public void A_host_tells_whom_he_looks_for_in_few_words()
    {
        SampleGame.LogIn();
        var raid = MasterVO.Instance.quest_masters.First(quest => quest.isRaid);
        screen = Dialogs.New<PartyEditScreen>();
        screen.Initialize(raid.code, PartyEditScreen.PARTY_KIND_FOR_RAID, 1, (_, _) => { });
        screen.DisplayCommentButton();
        ScreenManager.Open(screen, behindHeader: false);
        Play(0.1);
        AwaitFigures();
        Tap("RaidCommentButton");
        Play(0.5);
        var words = Stage.Root.GetBelow<InputCommentDialog>()!.Node.GetBelow<TextField>()!;
        // One character more than the 20 allowed, so the refusal is tested right at the limit.
        words.Text = new string('あ', 21);
        Tap("DecideButton");
        Assert.Equal("コメントは20文字以内で指定してください", Find("UsualText").Get<Label>()!.Text);

        words.Text = "どなたでも";
        // The same button is tapped again, and without a pause that could pass for a double click.
        Pause();
        Tap("DecideButton");
        Assert.Equal("どなたでも", Find("CommentBalloonText").Get<Label>()!.Text);
        Assert.Equal("どなたでも", RaidCommentText.Instance.commentText);
    }

    [Fact]
    public void Where_the_player_comes_for_the_first_time_nobody_waits()
    {
        SampleGame.LogIn();
        var raid = MasterVO.Instance.quest_masters.First(static quest => quest.isRaid);
        screen = Dialogs.New<PartyEditScreen>();
        screen.Initialize(raid.code, PartyEditScreen.PARTY_KIND_FOR_RAID, 1, (_, _) => { });
        ScreenManager.Open(screen, behindHeader: false);
        Play(0.1);
        // The player does have a main party, but it must not be borrowed for a raid that he has
        // not yet formed a party for.
        Assert.All(Places(0), static place => Assert.True(place.isNull));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Until_the_lesson_on_weapons_the_one_that_it_brings_is_to_be_tried(bool hasHadIt)
    {
        var player = SampleGame.LogIn();
        if (!hasHadIt)
            player.unlocked_tutorials.Remove((int)TutorialDatas.KIND.UNIT_WEAPON);
        // An ordinary weapon of his own gives the dialog something else to select once the lesson
        // is over.
        player.weapons.Add(
            new()
            {
                id = 9999,
                player_id = player.id,
                weapon_code = "code_weapon_3311_01",
                level = 1,
            }
        );
        var dialog = Dialogs.New<WeaponDialog>();
        dialog.Initialize(UnitVO.FindByCode("code_unit_3311_01")!, weapon: null, position: 2, onReturn: null);
        DialogManager.Open(dialog);
        var chosen = Stage.Root.GetBelow<HaveWeaponScrollView>()!.tableData.Find(static row => row.selected)!.weaponVO!;
        // With the lesson still to come, the selected row must be the lesson's weapon; after it,
        // some other one.
        Assert.Equal(hasHadIt, chosen.weapon_code != "code_wepon_1211_08");
    }

    [Fact]
    public void Whoever_sets_out_after_his_first_lesson_has_had_it()
    {
        var player = SampleGame.LogIn();
        player.unlocked_tutorials.Remove((int)TutorialDatas.KIND.EDIT_PARTY);
        // Both the unlocked lesson and the record of its quest go, so that the player counts as a
        // newcomer.
        player.quests.RemoveAll(static quest => quest.quest_code == TutorialDatas.PARTY_EDIT_QUEST_CDOE);
        Open(TutorialDatas.PARTY_EDIT_QUEST_CDOE);
        Assert.True(TutorialPlayer.instance.playing);
        // Closing the lesson does not complete it: the start button stays locked until
        // EnterBattle, which does the unlocking.
        TutorialPlayer.instance.Close();
        AwaitFigures();
        Assert.False(player.unlockPartyEdit);
        Assert.Equal((false, false), (Find("StartButton").Get<Button>()!.Interactable, IsShown("GroupBuffButtonGO")));
        screen.EnterBattle((_, _) => { });
        Assert.True(player.unlockPartyEdit);
    }

    /// <summary>The usual party has four.</summary>
    [Fact]
    public void Where_three_may_go_nobody_waits_and_a_fourth_is_told_why_he_stays()
    {
        SampleGame.LogIn();
        const string term = "code_score_attack_term_0001_01";
        var fight = MasterVO.Instance.score_attack_battle_masters.Find(static row => row.score_attack_term_code == term)!;
        bool hasGone = false;
        screen = Dialogs.New<PartyEditScreen>();
        screen.Initialize(fight.quest_code, (int)PartyVO.KINDS.SCORE_ATTACK, 1, null, score_attack_term_code: term);
        ScreenManager.Open(screen, behindHeader: false);
        Play(0.1);
        Assert.All(Places(0), static place => Assert.True(place.isNull));

        // The stored main party brings four fighters into a fight for three, so Decide must return
        // false and leave its callback alone.
        screen.ReBuildPartyUnits([StoredMain()]);
        Assert.False(screen.Decide((_, _) => hasGone = true, confirmLimitBreakUnit: false));

        Assert.Equal("三人まで。四人めは、控え室でお茶をどうぞ。", Find("UsualText").Get<Label>()!.Text);
        Assert.False(hasGone);
    }

    /// <summary>What the rule of a tower's step allows, no purchase changes.</summary>
    [Fact]
    public void Where_a_rule_limits_the_cost_no_higher_limit_is_sold()
    {
        SampleGame.LogIn();
        new PartyModesSample().Enter(Stage, "tower");
        AwaitFigures();
        Tap("CostExpandButton");
        Play(0.5);
        // The tap went through but opened nothing, since the tower's own rule sets the limit.
        Assert.Null(Stage.Root.GetBelow<PartyCostExpandDialog>());
    }

    [Fact]
    public void A_places_plate_chooses_it_as_its_figure_does()
    {
        Open();
        var place = Places(0)[1];

        // Other tests tap the place at its Reach node. This one aims at the plate, which has to
        // choose the place just the same.
        Tap(place.Node.Find("UnitExpParent")!.StagePosition);
        Play(0.5);

        Assert.True(IsMarked(place));
    }

    [Fact]
    public void Where_nobody_is_chosen_there_are_no_weapons_to_change()
    {
        Open();
        screen.OnClickResetButton();
        Play(1);
        Tap("YesButton");
        // The reset asks first, so the places are empty only after the answer has been played out.
        PlayUntil(() => !DialogManager.isOpenAnyDialog, "empty places");
        Tap("WeaponChange");
        Assert.Equal("ユニットがセットされていません", Find("UsualText").Get<Label>()!.Text);
        Assert.False(DialogManager.isOpenAnyDialog);
    }

    /// <summary>
    /// The usual start: a fresh login, then the screen with figures ready. Tests that change the
    /// player beforehand log in themselves and call the other overload, as a second login could
    /// undo their changes.
    /// </summary>
    private void Open()
    {
        SampleGame.LogIn();
        Open("code_quest_main_0102_20");
        AwaitFigures();
    }

    /// <summary>
    /// Returns after a tenth of a second, when figures may still be missing. Callers that go on to
    /// tap call AwaitFigures first.
    /// </summary>
    private void Open(string quest)
    {
        screen = Dialogs.New<PartyEditScreen>();
        screen.Initialize(quest, (int)PartyVO.KINDS.MAIN, PartyVO.MAX_PARTY_NUM, (_, _) => { });
        ScreenManager.Open(screen, behindHeader: false);
        Play(0.1);
    }

    /// <summary>
    /// The recommend button serves as the sign: as long as it does not answer, the screen is still
    /// busy.
    /// </summary>
    private void AwaitFigures() => PlayUntil(() => Find("RecommendButtonGO").Get<Button>()!.Answers, "the figures");

    /// <summary>A party of the dearest fighters, one of each position, whom no other of these parties has.</summary>
    private static PartyVO Dear(int index)
    {
        int[] positions = [1, 2, 2, 3];
        var party = new PartyVO { index = index };
        for (int place = 0; place < positions.Length; place++)
        {
            // Position 2 is needed twice in each party, so party 0 takes the dearest and second
            // dearest, party 1 the next two (2 and 3) and party 2 those at 4 and 5. Front and rear
            // take one each, at the party's index.
            int nth = positions[place] == 2 ? index * 2 + place - 1 : index;
            var unit = App
                .core.unitVOs.Where(unit => unit.unitMaster.additional_roles[0] == positions[place])
                .OrderByDescending(unit => unit.cost)
                .ElementAtOrDefault(nth);
            // Too few fighters of a position leave the place out of the party instead of failing.
            if (unit is not null)
                party.party_units.Add(
                    new PartyUnitVO
                    {
                        unit_id = unit.id,
                        unit_code = unit.unit_code,
                        unit_index = place,
                    }
                );
        }
        return party;
    }

    /// <summary>
    /// Looked up afresh on each call, and it is the stored object itself. Tests that need a variant
    /// therefore clone it before they change it.
    /// </summary>
    private static PartyVO StoredMain() => App.core.partyVOs.Find(party => party is { kind: 0, index: 0 })!;

    /// <summary>
    /// Rows without places are passed over, and a missing row fails here.
    /// </summary>
    private List<PartyEditUnitInfo> Places(int row) =>
        Stage.Root.GetAllBelow<PartyEditItem>().Find(party => party.GetPartyIndex == row && party.unitList.Count > 0)!.unitList;

    private static bool IsMarked(PartyEditUnitInfo place) =>
        place.Node.Find("PlusIconGO")!.Active && place.Node.Find("SelectEffectGO")!.Active;

    private void Tap(PartyEditUnitInfo place) => Tap(Body(place));

    private static Vector2 Body(PartyEditUnitInfo place) => place.Node.Find("Reach")!.StagePosition;

    private PartyEditUnitListWindow List => Stage.Root.GetBelow<PartyEditUnitListWindow>()!;

    private void TapInList(UnitVO unit)
    {
        Tap(Show(unit));
        AwaitFigures();
    }

    /// <summary>Scrolls the list to him and tells where he is.</summary>
    private Vector2 Show(UnitVO unit)
    {
        var cells = Stage.Root.GetBelow<PartyEditUnitListScrollView>()!;
        // Nine fighters share a row and each row is 141 high: number 20 is in row 20 / 9 = 2, so
        // the list scrolls to 282. A fighter who is not listed gives -1 / 9 = 0, and the search
        // for his cell then fails.
        int row = cells.tableData.FindIndex(row => row.unitVO == unit) / 9;
        cells.setFirstVerticalPosition(row * 141);
        // The cells take on their new rows in this frame; before it, their positions would be
        // those of the old scroll.
        Frame();
        return cells.Cells.First(cell => cell.Node.Active && cells.tableData[cell.DataIndex].unitVO == unit).Node.StagePosition;
    }

    private void Drag(PartyEditUnitInfo from, PartyEditUnitInfo to) => Carry(Body(from), Body(to));

    private void Carry(Vector2 from, Vector2 to)
    {
        Stage.Pointer.Down(from);
        // Holding still first is what lifts the figure; a shorter press would be a tap.
        Play(0.4);
        // Goes a little past the target and lets a frame pass, so that the movement is noticed
        // before the release at the exact spot.
        Stage.Pointer.Move(to + new Vector2(10, 0));
        Frame();
        Stage.Pointer.Up(to);
        Frame();
        AwaitFigures();
    }
}
