/*
 * Takes steps on the pages of levels, souls and presents against a local server, and checks both
 * what the client shows and what a new login brings back. BecomeRich changes the server's records
 * so that steps can be paid for, and a login has to follow before the client knows of it. Page
 * brings a page into view without its tab, and Pour, Raise and Give each take one step on it and
 * tell whether there was one to take. ShowResult and OpenGifts lead to the state from which the
 * tests of results and grades start.
 */
using System.Numerics;
using Client.Tests.net;
using Engine;
using LocalServer.Items;
using LocalServer.Requests;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.GachaResult;
using Scenes.Shared;
using Scenes.Unit;
using Scenes.Unit.Enhancement;
using Scenes.Unit.Grade;
using Scenes.Unit.LevelUp;
using Scenes.Unit.Memory;

namespace Client.Tests.units;

/// <summary>What the pages of growth show after many steps is what the server has stored.</summary>
public class GrowthStepsTests : OnlineTest
{
    /// <summary>
    /// More than a quarter of these, 250, must really be taken; otherwise agreement at the end
    /// would say little.
    /// </summary>
    private const int steps = 1000;

    /// <summary>Each step is one that a page offers: levels poured in, a soul raised, a present given, by one or by as much as there is for.</summary>
    [Fact]
    public void After_a_thousand_steps_client_and_server_agree_to_the_number()
    {
        LogInAndWait();
        int player = App.core.playerVO.id;
        OnServer(records => BecomeRich(records, player));
        LogInAndWait();
        UnitSceneController.Load();
        PlayUntil(() => Stage.Root.GetBelow<UnitSceneController>() != null && IsFree);
        var levels = Page<LevelUpGroup>();
        var souls = Page<EnhancementGroup>();
        var gifts = Page<GradeGroup>();
        // All three pages count into the same number when a step has been answered, so the loop
        // can wait for it without knowing which page was used.
        int done = 0;
        levels.Initialize((_, _, _, _) => done++, () => { }, () => { });
        souls.Initialize((_, _, _, _, _) => done++, () => { });
        gifts.Initialize(() => { }, (_, _) => { }, (_, _, _, _) => done++, () => { });
        // The fixed seed gives the same row of choices in each run, so a failure can be repeated.
        var chance = new Random(7);
        for (int step = 0; step < steps; step++)
        {
            var unit = App.core.unitVOs[chance.Next(App.core.unitVOs.Count)];
            int before = done;
            // One step in three is poured, for 0 to 7 frames, and no frames may well bring no
            // level. Souls and presents are raised in bulk one time in three.
            bool isAsked = chance.Next(3) switch
            {
                0 => Pour(levels, unit, chance.Next(8)),
                1 => Raise(souls, unit, isBulk: chance.Next(3) == 0),
                _ => Give(gifts, unit, isBulk: chance.Next(3) == 0),
            };
            // Where nothing was asked, no answer will come, and waiting for one would only end in
            // a failure.
            if (isAsked)
                PlayUntil(() =>
                {
                    // Who has seen it a few hundred times taps it away.
                    CanvasModal.Instance.OnClick();
                    return done > before;
                });
            // What still covers the page goes away first, or it would be in the way of the next
            // step.
            CanvasModal.Instance.Hide();
            PlayUntil(() => !DialogManager.isOpenAnyDialog);
        }
        Assert.True(done > steps / 4, $"Only {done} steps could be taken.");
        // Must be taken before the login, which replaces what the client has reckoned by itself
        // with what the server has stored.
        string known = Known();
        LogInAndWait();
        Assert.Equal(Known(), known);
    }

    /// <summary>Without a level he hears it at once, otherwise when the result is on its way.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(12, 3)]
    public void Whoever_waits_for_the_release_hears_how_many_levels_it_has_brought(int frames, double seconds)
    {
        LogInAndWait();
        int player = App.core.playerVO.id;
        OnServer(records => BecomeRich(records, player));
        LogInAndWait();
        UnitSceneController.Load();
        PlayUntil(() => Stage.Root.GetBelow<UnitSceneController>() != null && IsFree);
        var page = Page<LevelUpGroup>();
        page.Initialize((_, _, _, _) => { }, () => { }, () => { });
        var told = new List<int>();
        page.SetCallBackOnPointerUp(told.Add);
        // Twelve frames of 0.2 are 2.4 seconds of pressing, enough for a level, and then nothing
        // may be told at the release. Without a frame there is no level, and a 0 is told at once.
        Assert.Equal(frames > 0, Pour(page, App.core.unitVOs[0], frames));
        Assert.Equal(frames > 0 ? [] : [0], told);
        Play(seconds + 0.1);
        // One entry in the list means that he is told once and not again later. In the case
        // without a level this also shows that Gained is 0.
        Assert.Equal([page.Gained], told);
    }

    /// <summary>He taps the result away where the button lies, and presses again at once.</summary>
    [Fact]
    public void Whoever_goes_on_pouring_after_a_result_is_heard()
    {
        LogInAndWait();
        int player = App.core.playerVO.id;
        OnServer(records => BecomeRich(records, player));
        LogInAndWait();
        UnitSceneController.Load(App.core.unitVOs.MinBy(static unit => unit.job_level)!.unit_code, openTab: 1);
        PlayUntil(() => Stage.Root.GetBelow<LevelUpGroup>() != null && IsFree);
        Play(1);
        var page = Stage.Root.GetBelow<LevelUpGroup>()!;
        // Found once and used throughout: the taps that end the result fall on the very spot where
        // the button lies beneath it, and that is where the next press has to be heard.
        var place = Find("InjectionButton").StagePosition;
        Stage.Pointer.Down(place);
        PlayUntil(() => page.Gained > 0, "a level");
        Stage.Pointer.Up(place);
        PlayUntil(() => Stage.Root.GetBelow<GrowthResult>() != null, "the result");
        // One tap may only hurry the result on, so he taps until it is gone.
        while (Stage.Root.GetBelow<GrowthResult>() != null)
        {
            Tap(place);
            Play(0.4);
        }
        // The shown amount is compared as text. That it differs after 0.3 seconds, with the
        // pointer still down, shows that the new press pours.
        string money = Money();
        Stage.Pointer.Down(place);
        Play(0.3);
        Assert.NotEqual(money, Money());
        Stage.Pointer.Up(place);

        string Money() => Find("HaveMana").Get<Label>()!.Text;
    }

    [Fact]
    public void Whoever_hurries_a_result_sees_all_of_it_before_a_tap_leaves_it()
    {
        LogInAndWait();
        var unit = UnitVO.FindByCode("code_unit_3332_01")!;
        ShowResult(unit);
        // Each of the first two taps only hurries the result, and the hint must not be there
        // before either of them. It comes after the second, and only then does a tap leave.
        for (int tap = 0; tap < 2; tap++)
        {
            Assert.False(IsShown("Hint"));
            Tap(Vector2.Zero);
            Play(0.6);
        }
        Play(0.3);
        Assert.True(IsShown("Hint"));
        Tap(Vector2.Zero);
        Play(0.1);
        Assert.Null(Stage.Root.GetBelow<GrowthResult>());
    }

    /// <summary>His sword raises what he heals by a share, and so what he grows by.</summary>
    [Fact]
    public void A_result_tells_by_how_much_all_of_him_has_grown()
    {
        LogInAndWait();
        var unit = UnitVO.FindByCode("code_unit_3332_01")!;
        // Kept as a number, since the step changes the fighter's status. The display must tell the
        // whole difference between both totals, not just what the step itself adds.
        int before = unit.statusVO.mind;
        ShowResult(unit);
        // Looked for among the hidden nodes too, because the result may not have come to this part
        // yet.
        var told = Stage.Root.GetBelow<GrowthResult>()!.Node.GetBelow<DiffStatusDisplay>(hiddenToo: true)!;
        Assert.Equal(unit.statusVO.mind - before, told.statusKindToDiffValue[StatusVO.KIND.MIND]);
    }

    /// <summary>The guard, whose taps lead on, goes with any failure.</summary>
    [Fact]
    public void A_result_during_which_something_fails_still_leads_back_to_the_fighter()
    {
        LogInAndWait();
        var unit = UnitVO.FindByCode("code_unit_3332_01")!;
        ShowResult(unit);
        // Left alone, the result stays; so whatever ends it further on is not the time that has
        // passed.
        Play(3);
        Assert.NotNull(Stage.Root.GetBelow<GrowthResult>());

        // Coming back from a minimised window asks the server for users/resume, and this request
        // is refused. The refusal lies over the result, which has to outlast it and go once it is
        // confirmed.
        Server.Faults.Plan(new PlannedFault("users/resume", Fault.Refuse, Message: "満員です"));
        Stage.WindowChanged(WindowChange.Minimised);
        Stage.WindowChanged(WindowChange.Restored);
        PlayUntil(() => IsShown("ConfirmButton"), "the refusal");
        Play(1);
        Assert.NotNull(Stage.Root.GetBelow<GrowthResult>());
        Tap("ConfirmButton");
        PlayUntil(() => Stage.Root.GetBelow<GrowthResult>() == null && IsFree, "the fighter's page");
        Assert.False(ScreenManager.isOpenAnyScreen);
        Logged.Clear();
    }

    /// <summary>His second grade opens one, and he is raised from the first to the fourth at once.</summary>
    [Fact]
    public void Several_grades_at_once_tell_of_a_story_that_one_between_them_has_opened()
    {
        LogInAndWait();
        string fighter = App.core.unitVOs.Find(static unit => StoryOf(unit.unit_code) is not null)!.unit_code;
        var page = OpenGifts(fighter, grade: 1);
        // One step, to grade 2, is chosen at the start. Each arrow adds another, so two of them
        // make it 4, and the presents for all three steps are given at once.
        page.OnClickUpArrow();
        page.OnClickUpArrow();
        page.OnClickMaxPointEffect();
        string news = $"シナリオ「{StoryOf(fighter)!.title}」の解放条件を達成しました";
        PlayUntil(() => Stage.Root.GetAllBelow<Label>().Any(label => label.Text == news), news);
        Assert.Equal(4, UnitVO.FindByCode(fighter)!.grade);

        // The story that belongs to the fighter and has a key of kind_code 2, or null; the search
        // above uses the null to pass over fighters without one.
        static PlayStoryMasterVO? StoryOf(string unitCode) =>
            MasterVO.Instance.play_story_masters.Find(row =>
                row.pair_kind_code == unitCode && row.keys.Exists(static key => key.kind_code == "2")
            );
    }

    [Fact]
    public void With_the_eighteenth_grade_come_words_of_its_own()
    {
        // Has to be a constant, because the pattern further down compares unit_code with it.
        const string fighter = "code_unit_3332_01";
        LogInAndWait();
        var page = OpenGifts(fighter, grade: 17);
        Assert.True(Give(page, UnitVO.FindByCode(fighter)!, isBulk: false));
        string words = App
            .core.voiceMasters.Find(static row => row is { unit_code: fighter, kind: (int)VoiceMasterVO.KIND_ENUM.GRADE_UP_LV18 })!
            .message;
        // Line breaks are taken out on both sides, since the label may break the words in other
        // places than the master data.
        PlayUntil(() => Stage.Root.GetAllBelow<Label>().Any(label => label.Text.Replace("\n", "") == words.Replace("\n", "")), words);
    }

    [Fact]
    public void At_his_highest_grade_his_voice_is_enough()
    {
        LogInAndWait();
        string fighter = App.core.unitVOs.Find(static unit => unit.limitGrade == 5)!.unit_code;
        // The highest grade here is 5, so from 4 a single step reaches it.
        var page = OpenGifts(fighter, grade: 4);
        Assert.True(Give(page, UnitVO.FindByCode(fighter)!, isBulk: false));
        PlayUntil(
            () =>
            {
                // His seam bursts first, and a memory comes back.
                if (Stage.Root.GetBelow<UnitMessage>() != null)
                    Tap(Vector2.Zero);
                if (Stage.Root.GetBelow<MemoryStoryMessage>() is var memory && memory != null)
                    memory.OnClick();
                return Stage.Root.GetBelow<GrowthResult>() != null;
            },
            "the result"
        );
        Assert.True(UnitVO.FindByCode(fighter)!.isLimitGrade);
        // The result's own line stays hidden at the last grade; it is searched for among hidden
        // nodes, or it couldn't be found at all.
        Assert.False(Stage.Root.GetBelow<GrowthResult>()!.Node.GetBelow<SpokenLine>(hiddenToo: true)!.IsShown);
    }

    /// <summary>A later step may ask for less kinds than an earlier one.</summary>
    [Fact]
    public void Whoever_can_not_pay_for_several_steps_sees_what_is_missing()
    {
        LogInAndWait();
        // Everything here is changed in the client alone, and no login may follow, as it would
        // bring the server's values back. The fighter is put at level 2, so that his next steps
        // are those of rows 3 and 4.
        var unit = App.core.unitVOs.Find(static unit => unit.enhancement_level <= 2)!;
        unit.enhancement_code = Row(2).code;
        // A material that step 3 needs and step 4 doesn't. First throws if the master data has
        // none.
        string white = Row(3).required_item_masters.Select(static need => need.item_code).Except(CodesOf(Row(4))).First();
        // All materials of both steps are there in plenty, and then this one is set to 0, so
        // exactly one slot can be lacking.
        foreach (string code in CodesOf(Row(3)).Union(CodesOf(Row(4))))
            App.proxy.inventoryProxy.AddItemVO(code, 999);
        App.core.items.Find(item => item.item_code == white)!.num = 0;
        UnitSceneController.Load(unit.unit_code, openTab: 2);
        PlayUntil(() => Stage.Root.GetBelow<EnhancementGroup>() != null && IsFree);

        // Adds step 4 to step 3. The lacking material belongs to the earlier of the two, and it
        // must not drop out because the later one has no use for it.
        Page<EnhancementGroup>().OnClickUpArrow();

        var missing = Assert.Single(Stage.Root.GetAllBelow<EnhancementRequireItem>(), static slot => slot.lack);
        missing.OnClick();
        PlayUntil(() => IsShown("MaterialInfoDialog(Clone)"), "where it is found");
        // Step 4 asks for none of it, so the number for both steps together is that of row 3.
        int ofOneStep = Row(3).required_item_masters.Find(need => need.item_code == white)!.quantity;
        Assert.Equal($"{ofOneStep}", Find("RequireNum").Get<Label>()!.Text);

        EnhancementMasterVO Row(int level) =>
            MasterVO.Instance.enhancement_masters.Find(row => row.unit_code == unit.unit_code && row.level == level)!;
        static IEnumerable<string> CodesOf(EnhancementMasterVO row) => row.required_item_masters.Select(static need => need.item_code);
    }

    [Theory]
    [InlineData(20_000, "闘士を、ここまで\n運んでください")]
    [InlineData(0, "贈り物が、まだ\n足りません")]
    public void Nobody_is_asked_to_carry_a_fighter_who_can_not_be_given_anything(int presents, string asked)
    {
        LogInAndWait();
        int player = App.core.playerVO.id;
        OnServer(records =>
        {
            foreach (string code in Presents)
            {
                // Put makes sure that there is a record to find, and then Num is set outright, so
                // that the count is exactly 20,000 or 0 whatever he had before.
                Inventory.Put(records, player, code, 1, App.Now);
                records.Find<Item>($"{player} {code}")!.Num = presents;
            }
        });
        LogInAndWait();
        UnitSceneController.Load();
        PlayUntil(() => Stage.Root.GetBelow<UnitSceneController>() != null && IsFree);
        var page = Page<GradeGroup>();
        page.SetData(UnitVO.FindByCode("code_unit_3332_01")!);
        // The words and the chance to grow must agree: he is to be carried only if there is
        // something to give.
        Assert.Equal(presents > 0, CanGrow(page));
        Assert.Equal(asked, page.Node.Find("PlaceWord")!.Get<Label>()!.Text);
    }

    private static IEnumerable<string> Presents =>
        MasterVO
            .Instance.unit_grade_present_masters.SelectMany(static row => row.required_item_masters.Select(static item => item.item_code))
            .Distinct();

    /// <summary>
    /// Makes the steps of growth payable and leaves levels to be gained: job levels go back to 1
    /// while the rank is 95. Grades and soul levels stay as they are.
    /// </summary>
    private void BecomeRich(LocalServer.Storage.Records records, int playerId)
    {
        var player = records.Find<LocalServer.Players.Player>(playerId)!;
        (player.Rank, player.Money) = (95, 90_000_000);
        // Otherwise some of it may come back between the last look and the login.
        player.Ap = LocalServer.Players.Points.MaxAp(player, Server.World.Masters);
        foreach (var unit in records.Of<LocalServer.Units.Unit>(playerId))
            (unit.JobLevel, unit.Exp) = (1, 0);
        var needed = MasterVO
            .Instance.enhancement_masters.SelectMany(static row => row.required_item_masters.Select(static item => item.item_code))
            .Concat(Presents);
        // Souls and presents may need the same item, and Distinct keeps it from being put in
        // twice.
        foreach (string code in needed.Distinct())
            Inventory.Put(records, playerId, code, 20_000, App.Now);
    }

    /// <summary>The player can pay for everything, and the fighter stands at that grade.</summary>
    private GradeGroup OpenGifts(string fighter, int grade)
    {
        int player = App.core.playerVO.id;
        OnServer(records =>
        {
            BecomeRich(records, player);
            // BecomeRich leaves the grade alone, so it is set here, before the login. First throws
            // if the player doesn't have this fighter.
            records.Of<LocalServer.Units.Unit>(player).First(unit => unit.UnitCode == fighter).Grade = grade;
        });
        LogInAndWait();
        UnitSceneController.Load(fighter, openTab: 3);
        PlayUntil(() => Stage.Root.GetBelow<UnitSceneController>() != null && IsFree);
        return Page<GradeGroup>();
    }

    /// <summary>His soul rises by as much as there is for, on his own page.</summary>
    private void ShowResult(UnitVO unit)
    {
        UnitSceneController.Load(unit.unit_code, openTab: 2);
        PlayUntil(() => Stage.Root.GetBelow<EnhancementGroup>() != null && IsFree);
        // Fails right here if the fighter can't be raised, rather than later while waiting for a
        // result that won't come.
        Assert.True(Raise(Page<EnhancementGroup>(), unit, isBulk: true));
        PlayUntil(() => Stage.Root.GetBelow<GrowthResult>() != null);
    }

    /// <summary>
    /// Finds the page even when hidden and switches on its node and then each parent, up to the
    /// first that is already active in the tree. With a hidden page in a hidden panel, both are
    /// switched on and the walk ends above them. Other pages aren't hidden, so several can be used
    /// side by side.
    /// </summary>
    private T Page<T>()
        where T : Component
    {
        var page = Stage.Root.GetBelow<T>(hiddenToo: true)!;
        for (var node = page.Node; !node.ActiveInTree; node = node.Parent!)
            node.Active = true;
        return page;
    }

    /// <summary>
    /// Presses, holds for the given frames of 0.2 seconds and lets go. What was gained is read
    /// before the release, so the answer is about the pressing alone.
    /// </summary>
    private bool Pour(LevelUpGroup page, UnitVO unit, int frames)
    {
        page.SetData(unit);
        page.OnPointerDownInjectionButton();
        for (int i = 0; i < frames; i++)
            Frame(0.2);
        bool hasGained = page.Gained > 0;
        page.OnPointerUpInjectionButton();
        return hasGained;
    }

    private bool Raise(EnhancementGroup page, UnitVO unit, bool isBulk)
    {
        // SetData comes first, since the button's state depends on the fighter. In bulk, as many
        // steps are chosen as he can pay for; if the button still can't be pressed, nothing is
        // sent and the answer is false.
        page.SetData(unit, isSoulRankUp: false);
        if (isBulk)
            page.OnClickMaxUpButton();
        if (!page.EnhanceButton.Interactable)
            return false;
        page.OnClickEnhanceButton();
        // Some steps ask for a confirmation first and some don't. Its button is pressed only once
        // it answers, as a press while the dialog is still opening could be lost.
        if (DialogManager.isOpenAnyDialog)
        {
            var submit = DialogManager.instance.GetTopDialog()!.Find("SubmitButton")!.Get<Button>()!;
            PlayUntil(() => submit.Answers);
            submit.Press();
        }
        return true;
    }

    /// <summary>There is a step to be had: for presents, or for a touch.</summary>
    private static bool CanGrow(GradeGroup page) => page.Node.Find("ArrowGO")!.Active || page.TouchPlace != null;

    /// <summary>
    /// Gives the presents without the drag, by calling what stands at its end. False means that
    /// there was no step and nothing was sent.
    /// </summary>
    private static bool Give(GradeGroup page, UnitVO unit, bool isBulk)
    {
        page.SetData(unit);
        if (isBulk)
            page.OnClickMaxUpButton();
        if (!CanGrow(page))
            return false;
        page.OnClickMaxPointEffect();
        return true;
    }
}
