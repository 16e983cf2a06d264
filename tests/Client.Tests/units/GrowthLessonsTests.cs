/*
 * Plays the lessons of the fighters' room through the client's own scenes, tapping where the guide
 * points until the lesson counts as had. A test calls Prepare first, which makes the server forget
 * the named lessons and sets what the player owns, and then goes into the room or straight to one
 * of its pages. Act takes one step of the lesson and ActUntil repeats it, while Words, PointedAt
 * and Guide are read afresh at each step because every tap may change them. Where a test logs in
 * again before its last checks, these are about what the server has kept.
 */
using System.Numerics;
using Client.Tests.ways;
using Engine;
using LocalServer;
using LocalServer.Items;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Unit;
using KIND = Orvane.Core.Tutorial.TutorialDatas.KIND;

namespace Client.Tests.units;

/// <summary>Who comes to the fighters' room for the first time does what he is shown, and has grown by it.</summary>
public class GrowthLessonsTests() : WayTest(ReadyPlayer.Advanced)
{
    /// <summary>
    /// Act taps here to show that a tap off the light doesn't end a lesson, so the place must stay
    /// clear of what the guide points at.
    /// </summary>
    private static readonly Vector2 beside = new(-560, 0);
    private static readonly KIND[] lessons = [KIND.UNIT, KIND.UNIT_POWER_UP, KIND.UNIT_ENHANCEMENT, KIND.UNIT_GIFT];

    /// <param name="isPoor">He has spent all that the lessons ask for; otherwise he closes the game in the middle of each thing, and comes back.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_first_three_lessons_lead_to_their_end(bool isPoor)
    {
        // A copy of the array, as a list, goes to Prepare. The growth is then kept as plain
        // numbers, because Pupil is looked up again after logins and its values will have changed
        // by then.
        Prepare(isPoor, [.. lessons]);
        var before = Pupil;
        var (level, rank, grade) = (before.job_level, before.enhancement_level, before.grade);
        var shown = new HashSet<KIND>();
        EnterRoom();
        for (int taps = 0; !TutorialDatas.HasHad(KIND.UNIT); taps++)
        {
            // Each round plays six short stretches before it taps, so 400 rounds are ample; a
            // lesson that hangs fails here with the kinds that had been interrupted so far.
            if (taps == 400)
                FailStuck($"after: {string.Join(", ", shown)}");
            // Only the fourth round of every four (taps 3, 7, 11 and so on) may break off, so he
            // has usually gone some way by then. The order counts: shown.Add comes last and marks
            // a kind only when all else holds, and its false for a known kind keeps each lesson
            // from being interrupted twice.
            if (!isPoor && IsFree && Words == null && PointedAt is not null && taps % 4 == 3 && shown.Add(Guide.playingKind))
            {
                StartAgain();
                LogInAndWait();
                EnterRoom();
            }
            Act();
        }
        // The loop watches KIND.UNIT alone. After this login all four must be had, so none of them
        // may be known to the client only.
        LogInAndWait();
        Assert.All(lessons, static lesson => Assert.True(TutorialDatas.HasHad(lesson)));
        // With nothing to pay with, reaching the end is all that is asked of him; growth is
        // checked for the other case.
        if (isPoor)
            return;
        Assert.True(Pupil.job_level > level && Pupil.enhancement_level > rank && Pupil.grade > grade);
    }

    [Fact]
    public void Before_the_first_present_a_hand_shows_how_he_is_carried()
    {
        Prepare(isPoor: false, [KIND.UNIT, KIND.UNIT_GIFT]);
        EnterRoom();
        for (int taps = 0; !IsShown("GiftTutorialObj"); taps++)
        {
            if (taps == 60)
                FailStuck("before the hand");
            Act();
        }
        // While the hand shows the way, one figure hangs on it and the chip itself is fully
        // transparent, so that he isn't seen twice.
        Assert.Equal((1, 0f), (Find("CarriedFigure").ChildCount, Find("ChipParent").Opacity));
        ActUntil(KIND.UNIT_GIFT);
        Assert.False(IsShown("GiftTutorialObj"));
    }

    /// <summary>Missions lead to a page of growth, which the lesson opens by itself.</summary>
    [Fact]
    public void Whoever_is_led_to_growth_before_its_lesson_is_taught_and_not_refused()
    {
        Prepare(isPoor: false, [.. lessons]);
        // Tab 1 is opened directly, without EnterRoom, because the lesson has to start although
        // nobody was led to it. UsualText carries passing messages such as refusals, so it must
        // stay hidden.
        UnitSceneController.Load(openTab: 1);
        PlayUntil(() => Guide.playingKind == KIND.UNIT_POWER_UP, "the lesson");
        Assert.False(IsShown("UsualText"));
    }

    [Fact]
    public void Where_the_pupil_has_reached_his_top_another_is_raised()
    {
        Prepare(isPoor: false, [KIND.UNIT, KIND.UNIT_POWER_UP]);
        // The pupil can gain no more levels now, so the sum over all fighters is compared: it
        // grows whoever is raised in his place.
        RaiseToTop(Pupil.id);
        int levels = App.core.unitVOs.Sum(static unit => unit.job_level);
        EnterRoom();
        ActUntil(KIND.UNIT_POWER_UP);
        Assert.True(App.core.unitVOs.Sum(static unit => unit.job_level) > levels);
    }

    /// <param name="isLeft">He closes the game in the middle, and comes back.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_first_look_at_skills_brings_a_book_that_raises_them(bool isLeft)
    {
        Prepare(isPoor: false, [KIND.UNIT_SKILL]);
        int before = Pupil.active_abilities[0].level,
            books = BooksOfLesson;
        LookAtSkills();
        if (isLeft)
        {
            PlayUntil(() => PointedAt is not null, "the hand", TapWords);
            StartAgain();
            LogInAndWait();
            LookAtSkills();
        }
        // The book that the lesson brings is the one it uses up: from 50 books the count goes to
        // 51 and back to 50, while the skill gains one level. Leaving in between must neither add
        // a second book nor cost one of his own.
        ActUntil(KIND.UNIT_SKILL);
        Assert.Equal(before + 1, Pupil.active_abilities[0].level);
        Assert.Equal(books, BooksOfLesson);
        LogInAndWait();
        Assert.Equal(before + 1, Pupil.active_abilities[0].level);
        Assert.Equal(books, BooksOfLesson);
    }

    [Fact]
    public void Who_leaves_before_the_hand_has_come_has_no_book()
    {
        Prepare(isPoor: false, [KIND.UNIT_SKILL]);
        int books = BooksOfLesson;
        LookAtSkills();
        // TapWords goes along as the action between looks, since the words have to be tapped away
        // before the book comes. Back is pressed as soon as the count has risen, and at home the
        // count must be the old one again.
        PlayUntil(() => BooksOfLesson > books, "the book", TapWords);
        Stage.PressBack();
        PlayUntil(static () => SceneLoader.Instance.currentSceneName == SceneName.Home && !SceneLoader.Instance.IsSwitching, "home");
        Assert.Equal(books, BooksOfLesson);
    }

    [Fact]
    public void Who_leaves_the_room_in_the_middle_is_taught_when_he_comes_back()
    {
        Prepare(isPoor: false, [KIND.UNIT_SKILL]);
        int books = BooksOfLesson;
        LookAtSkills();
        PlayUntil(() => BooksOfLesson > books, "the book", TapWords);
        ShopSceneController.Load();
        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.Shop && IsFree, "the shop");
        LookAtSkills();
        PlayUntil(() => Words != null, "the lesson");
    }

    /// <summary>He would be taught again, and pay with a book of his own.</summary>
    [Fact]
    public void Nobody_leaves_between_the_rise_and_the_last_words()
    {
        Prepare(isPoor: false, [KIND.UNIT_SKILL]);
        // What another lesson has left behind doesn't hold this one up.
        Guide.playingKind = KIND.EDIT_PARTY;
        int before = Pupil.active_abilities[0].level;
        LookAtSkills();
        // Here the level rises, and the loop stops at once, so that the next one starts in the
        // short time between the rise and the last words.
        for (int taps = 0; Pupil.active_abilities[0].level == before; taps++)
        {
            if (taps == 60)
                FailStuck("before the rise");
            Act();
        }
        // Back is pressed in every round, and none of these may lead out of the room. At 0.05
        // seconds each, 600 rounds give the last words at least 30 seconds to come.
        for (int tries = 0; !TutorialDatas.HasHad(KIND.UNIT_SKILL); tries++)
        {
            if (tries == 600)
                FailStuck("before the last words");
            Stage.PressBack();
            Play(0.05);
            TapWords();
        }
        Assert.Equal(SceneName.Unit, SceneLoader.Instance.currentSceneName);
    }

    /// <param name="isLeft">He closes the game in the middle, and comes back.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_lesson_on_weapons_leads_to_a_place_for_one(bool isLeft)
    {
        Prepare(isPoor: false, [KIND.UNIT, KIND.UNIT_WEAPON]);
        EnterRoom();
        if (isLeft)
        {
            PlayUntil(() => PointedAt is not null, "the hand");
            Act();
            StartAgain();
            LogInAndWait();
            EnterRoom();
        }
        ActUntil(KIND.UNIT_WEAPON);
        // The lesson counts as had while the guide is still playing, so the login waits until he
        // has finished.
        PlayUntil(static () => !Guide.playing, "the weapons to be the player's, over which it was given");
        LogInAndWait();
        Assert.True(TutorialDatas.HasHad(KIND.UNIT_WEAPON));
    }

    [Fact]
    public void The_lesson_on_weapons_can_begin_at_their_own_page()
    {
        Prepare(isPoor: false, [KIND.UNIT_WEAPON]);
        EnterRoom();
        // Sets the kind and starts the lesson by hand, as the test is about a start that doesn't
        // come from the room's first lesson. The toggle checked at the end shows that the page of
        // weapons was opened.
        Guide.playingKind = KIND.UNIT_WEAPON;
        Stage.Root.GetBelow<UnitLessons>()!.TutorialWeaponStart();
        ActUntil(KIND.UNIT_WEAPON);
        Assert.True(Stage.Root.Find("Btn_Equipment")!.Get<Toggle>()!.IsOn);
    }

    private static int BooksOfLesson => MasterVO.Instance.ItemMasterDic["code_item_0100_0000_03"].have_num;

    private void LookAtSkills()
    {
        EnterRoom();
        Find("Btn_Skill").Get<Toggle>()!.IsOn = true;
    }

    /// <summary>
    /// Does nothing while no words are shown, so it can be handed to PlayUntil and called at any
    /// time.
    /// </summary>
    private void TapWords()
    {
        if (Words is var words && words != null)
            Tap(words.Node.StagePosition);
    }

    /// <summary>
    /// Returns at once if the lesson is had already, so Prepare must have made the server forget
    /// it, or the test would prove nothing.
    /// </summary>
    private void ActUntil(KIND lesson)
    {
        for (int taps = 0; !TutorialDatas.HasHad(lesson); taps++)
        {
            if (taps == 60)
                FailStuck($"in {lesson}");
            Act();
        }
    }

    private static UnitVO Pupil => UnitVO.FindByCode(TutorialDatas.TUTORIAL_UNIT_CODE)!;

    private static TutorialPlayer Guide => TutorialPlayer.instance;

    private Label? Words =>
        Stage.Root.GetBelow<NavigationMessageDialog>() is var speaker && speaker != null
            ? speaker.Node.Find("MessageText")!.Get<Label>()
            : null;

    /// <summary>
    /// Logs in twice: once to learn the player's id, and again so that the client takes over the
    /// changed records. Only items he already has a record of are changed, none are added, and his
    /// money stays as it was unless he is to be poor.
    /// </summary>
    private void Prepare(bool isPoor, List<KIND> unknown)
    {
        LogInAndWait();
        int id = App.core.playerVO.id;
        OnServer(records =>
        {
            var player = records.Find<LocalServer.Players.Player>(id)!;
            player.UnlockedTutorials.ExceptWith(unknown.Select(static lesson => (int)lesson));
            if (isPoor)
                player.Money = 0;
            foreach (var item in records.Of<Item>(id))
                item.Num = isPoor ? 0 : 50; // Less than a soul needs to raise his affection by itself.
        });
        LogInAndWait();
    }

    private void RaiseToTop(int unitId)
    {
        var player = App.core.playerVO;
        // The player's rank is taken as the highest job level. Single throws if the fighter isn't
        // his.
        OnServer(records => records.Of<LocalServer.Units.Unit>(player.id).Single(unit => unit.Id == unitId).JobLevel = player.rank);
        LogInAndWait();
    }

    private void EnterRoom()
    {
        UnitSceneController.Load();
        PlayUntil(() => Stage.Root.GetBelow<UnitSceneController>() is var room && room != null && IsFree, "the room");
    }

    private void Act()
    {
        // Six times 0.08 lets movements end before the guide is asked where he points.
        for (int i = 0; i < 6; i++)
            GoOn(0.08);
        // Whoever taps beside the light stays in the lesson.
        if (PointedAt is not null)
            Tap(beside);
        // Words come first, because they wait for a tap whatever the hand points at. Then the
        // place decides the gesture: less than 5 from the injection button it is held, less than 5
        // from the chip it is dragged to the background, and anywhere else a tap is enough. With
        // no place at all the tap goes to the middle.
        if (Words is var words && words != null)
            Tap(words.Node.StagePosition);
        else if (
            PointedAt is { } place
            && IsShown("InjectionButtonImage")
            && Vector2.Distance(place, Find("InjectionButtonImage").StagePosition) < 5
        )
            Hold(place);
        else if (PointedAt is { } chip && IsShown("ChipParent") && Vector2.Distance(chip, Find("ChipParent").StagePosition) < 5)
            Drag(chip, Find("bg").StagePosition);
        else
            // A result waits for a tap too.
            Tap(PointedAt ?? Vector2.Zero);
    }
}
