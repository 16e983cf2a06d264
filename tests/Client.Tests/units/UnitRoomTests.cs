/*
 * Plays the unit scene on sample data: levels, presents, the search for materials, the toggles,
 * the filter and the badges. Most tests begin with OpenPage, which loads code_unit_3311_01 on a
 * numbered page and hands back a component of the scene. They then press, tap or call a handler,
 * let time run with Play or PlayUntil, and look at labels, positions or App.core. Name, Goal and
 * Money read their labels anew at each use, so a test must keep the text before the step that may
 * change it.
 */
using System.Numerics;
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.Util;
using Orvane.VO;
using Scenes.Unit;
using Scenes.Unit.Enhancement;
using Scenes.Unit.Grade;
using Scenes.Unit.LevelUp;
using Scenes.Unit.UnitList;

namespace Client.Tests.units;

/// <summary>The fighters' room, played without a server.</summary>
public class UnitRoomTests : GameTest
{
    /// <summary>What began a further level flows back, however the hold ends; nothing is bought for it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Money_flows_for_as_long_as_the_button_is_held(bool losesFocus)
    {
        var page = OpenPage<LevelUpGroup>(1);
        string money = Money;
        Stage.Pointer.Down(Find("InjectionButton").StagePosition);
        // The hold must be long enough for money to move and too short for a level to be gained.
        // The two asserts below hold both limits, so a change of speed in the level-up page can
        // call for another time here.
        Play(0.3);
        Assert.NotEqual(money, Money);
        Assert.Equal(0, page.Gained);
        if (losesFocus)
            Stage.Focus(false);
        else
            Stage.Pointer.Up(Find("InjectionButton").StagePosition);
        // Letting go only starts the return. The label needs this second before it shows the first
        // sum again.
        Play(1);
        Assert.Equal(money, Money);
    }

    [Fact]
    public void What_the_next_level_takes_is_told_from_the_one_that_was_reached()
    {
        var page = OpenPage<LevelUpGroup>(1);
        Stage.Pointer.Down(Find("InjectionButton").StagePosition);
        PlayUntil(() => page.Gained > 0, "a level");
        // The label counts on from the level reached during the hold, not from the one he had at
        // first: with 5 in AfterLevel it must read "6 へ".
        Assert.Equal($"{int.Parse(Text("AfterLevel")) + 1} へ", Text("ToNextLevel"));
        // Nothing is bought.
        page.Cancel();
        Stage.Pointer.Up(Find("InjectionButton").StagePosition);
    }

    /// <summary>
    /// Page 3 is the one the other tests open for presents, while -1 is no page at all. Both must
    /// end at the same GradeGroup.
    /// </summary>
    [Theory]
    [InlineData(3)]
    [InlineData(-1)]
    public void Whatever_is_no_other_page_leads_to_the_presents(int page) => Assert.True(OpenPage<GradeGroup>(page).Node.ActiveInTree);

    [Fact]
    public void The_back_key_closes_what_is_told_about_affection_before_it_leaves()
    {
        var page = OpenPage<GradeGroup>(3);
        Tap("Heart");
        Assert.True(IsShown("BalloonGO"));

        Stage.PressBack();
        Play(1);

        // One press of the back key may close only the balloon. The page must still be there, or
        // the same press would have left the room as well.
        Assert.False(IsShown("BalloonGO"));
        Assert.True(page != null && page.Node.ActiveInTree);
    }

    /// <summary>Carried to the presents he takes one; anywhere else he goes back to his dish.</summary>
    [Theory]
    [InlineData("bg", true)]
    [InlineData("PowerUpTips", false)]
    public void A_fighter_is_carried_to_what_he_is_given(string place, bool isGiven)
    {
        var page = OpenPage<GradeGroup>(3);
        bool isTaken = false;
        // Only the first callback is watched, as it is the one called when a present is taken. The
        // other three do nothing, so that the drop has no further effect in this test.
        page.Initialize(() => isTaken = true, (_, _) => { }, (_, _, _, _) => { }, () => { });
        var chip = Find("ChipParent");
        var home = chip.StagePosition;
        Stage.Pointer.Down(home);
        Frame();
        // The drag is played in steps with a frame after each, so that the press, the short move
        // and the long one are handled one after another instead of falling together.
        Stage.Pointer.Move(home + new Vector2(30, 0));
        Frame();
        Stage.Pointer.Move(Find(place).StagePosition);
        Frame();
        Assert.NotEqual(home, chip.StagePosition);
        Stage.Pointer.Up(Find(place).StagePosition);
        Play(0.5);
        Assert.Equal(isGiven, isTaken);
        if (isGiven)
            return;
        // Only a refused drop gets here. Half a second was enough for the figure to travel back to
        // the exact place it was lifted from.
        Assert.Equal(home, chip.StagePosition);
        // Putting him down is no tap.
        Assert.True(chip.GetBelow<ChipController>()!.IsPlaying(ChipController.AnimWait));
    }

    [Fact]
    public void Presents_for_not_even_one_step_lead_back_to_the_next_one()
    {
        var page = OpenPage<GradeGroup>(3);
        string next = Goal;
        // The goal is moved on first. Otherwise it would already stand on the next step, and the
        // last assert would pass even if the button did nothing.
        page.OnClickUpArrow();
        Assert.NotEqual(next, Goal);
        App.core.items.ForEach(static item => item.num = 0);
        page.OnClickMaxUpButton();
        Assert.Equal(next, Goal);
    }

    [Fact]
    public void Whoever_asks_for_all_that_can_be_had_and_has_chosen_it_already_hears_why_it_is_no_more()
    {
        var page = OpenPage<GradeGroup>(3);
        var unit = UnitVO.FindByCode("code_unit_3311_01")!;
        unit.grade = 10;
        // The grade was written straight into the unit, so the page has to be given the unit again
        // before Goal, which picks the row below, fits it.
        page.SetData(unit);
        // Goal is a label's text, so the level is compared as text, too. This finds a row only
        // while the label shows the bare number.
        var needed = MasterVO
            .Instance.unit_grade_present_masters.Find(row => row.unit_code == "code_unit_3311_01" && $"{row.level}" == Goal)!
            .required_item_masters;
        // Each item gets just the quantity that the next step needs, and 0 if the step doesn't
        // need it. If the step takes 5 of one present, he holds 5 of that one and none of the
        // others, so there is a highest goal that he can reach and not pass.
        App.core.items.ForEach(item => item.num = needed.Find(need => need.item_code == item.item_code)?.quantity ?? 0);
        page.OnClickMaxUpButton();
        string highest = Goal;
        // The first press chose the highest goal, so this one can't raise it. It must leave the
        // goal alone and show the message about missing items.
        page.OnClickMaxUpButton();
        Play(0.2);
        Assert.Equal(highest, Goal);
        Assert.Contains(Stage.Root.GetAllBelow<Label>(), static label =>
            label.Text.StartsWith("アイテムが足りないため", StringComparison.Ordinal)
        );
    }

    /// <summary>A room that the player joins from there closes what lies over it, and its battle leads back to him.</summary>
    [Fact]
    public void A_search_is_given_up_by_the_player_alone()
    {
        OpenPage<UnitSceneController>(3);
        // The search is begun twice because each way of closing needs an open dialog. CloseAll,
        // called by the program, must keep the unit to return to, while a tap beside the dialog
        // must empty it.
        Search();
        DialogManager.CloseAll();
        Play(0.5);
        Assert.Equal("code_unit_3311_01", App.core.returnUnitCodeFromBattle);
        Search();
        DialogManager.TapBeside();
        Assert.Equal("", App.core.returnUnitCodeFromBattle);

        void Search()
        {
            Tap(Find("GradeGroup").Find("Item1")!.StagePosition);
            PlayUntil(() => IsShown("MaterialInfoDialog(Clone)"));
            Play(0.5);
        }
    }

    /// <summary>Beside the books the panel lies on his other side.</summary>
    [Theory]
    [InlineData("Btn_Enhancement", 1)]
    [InlineData("Btn_PowerUp", -1)]
    public void A_present_flies_in_from_its_panel(string way, int side)
    {
        OpenPage<UnitSceneController>(0);
        Choose(way);
        Choose("Btn_Gift");
        Stage.Root.GetBelow<GradeGroup>()!.OnTakeTreasure();
        // A tenth of a second catches the present on its way. Once it has arrived, its place would
        // no longer tell the side it came from.
        Play(0.1);
        var present = Find("GiftAnim").Find("Present")!;
        // Math.Sign leaves only the side: a present at X 700 with GiftAnim at 500 gives 1, at 300
        // it gives -1. The panel is measured in the same way, so both must lie on the same side.
        Assert.Equal(side, Math.Sign(present.StagePosition.X - Find("GiftAnim").StagePosition.X));
        Assert.Equal(side, Math.Sign(Find("GradeGroup").StagePosition.X - Find("GiftAnim").StagePosition.X));

        void Choose(string toggle)
        {
            Find(toggle).Get<Toggle>()!.IsOn = true;
            Play(0.5);
        }
    }

    /// <summary>A filter that another list has set hides some here, too.</summary>
    [Fact]
    public void The_shelf_of_fighters_tells_that_it_is_filtered()
    {
        OpenPage<UnitSceneController>(0);
        // The filter is written to the shared FilterStatus and not through this list, which
        // therefore learns of it only when UpdateFilter is called.
        FilterStatus.Instance.unit_attribute_kinds = [10];
        Stage.Root.GetBelow<MainUnitListWindow>()!.UpdateFilter();
        var sign = Find("MainUnitListWindow").Find("Sign1")!;
        Assert.Equal((true, "火"), (sign.ActiveInTree, sign.Find("Name")!.Get<Label>()!.Text));
        // ActiveInTree doesn't tell of opacity. A parent that is faded out would hide the sign
        // although it is active, so the whole chain up to the root is checked.
        for (var above = sign; above != null; above = above.Parent)
            Assert.Equal(1, above.Opacity);
    }

    /// <summary>The quest's file lies over his room, and a victory leads back to the page that asked.</summary>
    [Theory]
    [InlineData(1, "LevelUpGroup", "More")]
    [InlineData(2, "EnhancementGroup", "Item1")]
    [InlineData(3, "GradeGroup", "Item1")]
    public void What_a_fighter_lacks_is_looked_for_from_his_room(int page, string panel, string thing)
    {
        OpenPage<UnitSceneController>(page);
        string name = Name;
        Tap(Find(panel).Find(thing)!.StagePosition);
        PlayUntil(() => IsShown("MaterialQuestListItem(Clone)"), "the places where it is found");
        Play(0.5);
        // Rows whose DiableGO is active are passed over, so the tap falls on a place that can be
        // entered. At least one such row must exist in the sample data.
        Tap(Stage.Root.GetAllBelow<MaterialQuestListItem>().Find(static row => !row.Node.Find("DiableGO")!.Active)!.Node.StagePosition);
        PlayUntil(() => IsShown("BattleButton") || IsShown("RecruitButton"), "the quest's or the raid's file");

        // No battle is fought. The call names neither unit nor page, so the way back must rest on
        // what was kept when the search began, and the panel and name below show that it did.
        new UnitsWayBack().Return(new(), isWin: true, () => { });
        PlayUntil(() => !SceneLoader.Instance.isLoading && IsShown(panel), "the way back");
        Assert.Equal(name, Name);
    }

    [Fact]
    public void The_story_s_own_battles_bring_materials_and_only_raids_bring_money()
    {
        SampleGame.LogIn();
        var story = MasterVO.Instance.QuestMasterDic["code_quest_main_0101_10"];
        Assert.Contains(story.NameWithPlace, Places("code_item_1999_0007"));
        var raids = MasterVO.Instance.quest_masters.FindAll(static quest => quest.isRaid).ConvertAll(static raid => raid.NameWithPlace);
        // An empty set is a subset of any other, so the next assert would pass if no place were
        // listed. This one rules that out.
        Assert.NotEmpty(Places(ItemMasterVO.MONEY_ITEM_CODE));
        // The first argument is the larger set: places for money must lie among the raids, but not
        // each raid has to be listed.
        Assert.Subset(raids.ToHashSet(), Places(ItemMasterVO.MONEY_ITEM_CODE));

        static HashSet<string> Places(string item)
        {
            // The dialog is filled but not opened through DialogManager, so its rows are counted
            // whether they are visible or not.
            var dialog = Dialogs.New<MaterialInfoDialog>();
            dialog.Initialize(MasterVO.Instance.ItemMasterDic[item], 1, static _ => { });
            return
            [
                .. dialog
                    .Node.GetAllBelow<MaterialQuestListItem>(hiddenToo: true)
                    .Select(static row => row.Node.Find("QuestName")!.Get<Label>()!.Text),
            ];
        }
    }

    /// <summary>The pages of growth take the place of his name while they lie beside the books.</summary>
    [Theory]
    [InlineData("Btn_Visual")]
    [InlineData("Btn_Skill")]
    public void A_fighter_has_his_name_again_when_his_growth_is_put_away(string next)
    {
        var name = OpenPage<UnitSceneController>(0).Node.Find("MenuUnitInfo")!;
        Choose("Btn_PowerUp");
        Assert.False(name.ActiveInTree);
        Choose(next);
        Assert.True(name.ActiveInTree);

        void Choose(string book)
        {
            Find(book).Get<Toggle>()!.IsOn = true;
            Play(0.5);
        }
    }

    /// <summary>He is given his presents by hand.</summary>
    [Fact]
    public void The_small_figure_stands_beside_his_growth_by_every_way()
    {
        OpenPage<UnitSceneController>(0);
        Choose("Btn_PowerUp");
        Choose("Btn_Enhancement");
        Choose("Btn_Detail");
        Assert.True(IsShown("ChipCanvas"));
        Choose("Btn_Status");
        Choose("Btn_Visual");
        Choose("Btn_Equipment");
        // A Shift of 0 means that the panel lies at its own place. The toggles before it are a
        // chain, and an offset left over from one of the earlier pages would show here.
        Assert.Equal(0, Find("LeftGroup").Find("StatusGroup")!.Shift.X);

        void Choose(string toggle)
        {
            Find(toggle).Get<Toggle>()!.IsOn = true;
            Play(0.5);
        }
    }

    [Fact]
    public void A_book_that_is_closed_to_beginners_goes_back_to_its_place_and_calls_nobody()
    {
        OpenPage<UnitSceneController>(0);
        var badges = Stage.Root.GetBelow<Badges>()!;
        // The unit must be able to grow, so that the badge shows at first. Its vanishing after the
        // quests are cleared can then only come from the closed book.
        var pupil = App.core.unitVOs.Find(static unit => unit.ableToEnhance || unit.ableToGradeUp)!;
        badges.UpdateShow(pupil);
        Assert.True(IsShown("BookBadge"));
        App.core.playerVO.quests.Clear();
        badges.UpdateShow(pupil);
        Assert.False(IsShown("BookBadge"));

        Find("Btn_PowerUp").Get<Toggle>()!.IsOn = true;
        Play(0.5);

        // The refused toggle is back at its place, while Btn_Visual is still shifted and so
        // remains the chosen one.
        Assert.Equal(Vector2.Zero, Find("Btn_PowerUp").Shift);
        Assert.NotEqual(Vector2.Zero, Find("Btn_Visual").Shift);
    }

    [Fact]
    public void Home_is_marked_while_any_fighter_can_grow()
    {
        SampleGame.LogIn();
        Assert.True(new BadgeVO().HasAbleToEnhanceUnit);

        // With no items left there is nothing to pay for growth, and a newly made BadgeVO must say
        // so.
        App.core.items.Clear();
        Assert.False(new BadgeVO().HasAbleToEnhanceUnit);
    }

    private string Name => Find("UnitName").Get<Label>()!.Text;

    private string Goal => Find("SelectLevelImageNum").Get<Label>()!.Text;

    private string Money => Find("HaveMana").Get<Label>()!.Text;

    /// <summary>
    /// Starts the sample game, opens the unit scene on the page and returns the first T below the
    /// root. T may be a panel or the scene's controller itself. It must be called before any change
    /// to App.core that a test relies on, as it sets up the game.
    /// </summary>
    private T OpenPage<T>(int page)
        where T : Component
    {
        SampleGame.OpenHeader();
        // With souls enough he would ask for no presents.
        App.core.items.Find(static item => item.item_code == "code_item_0020_3311_01")!.num = 0;
        UnitSceneController.Load("code_unit_3311_01", page);
        // That T exists isn't enough, as the scene may still be loading around it. The second
        // played afterwards lets the opening movements end, so that positions and taps hold.
        PlayUntil(() => Stage.Root.GetBelow<T>() != null && !SceneLoader.Instance.isLoading, "the page");
        Play(1);
        return Stage.Root.GetBelow<T>()!;
    }
}
