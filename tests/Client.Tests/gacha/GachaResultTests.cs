/*
 * Plays whole draws against the local server, from the film over the books on their shelf to the
 * album with its buttons. Draw starts one and AwaitFilm waits until the result scene is ready;
 * after the film is skipped, TapOn takes one step at a time until the last buttons appear. To
 * prove that the client reckoned rightly, several tests note what it knows, log in again and
 * compare that with what the server then tells. Loops of taps have a bound, so a scene that gets
 * stuck fails instead of running on.
 */
using Client.Tests.net;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.GachaResult;

namespace Client.Tests.gacha;

public class GachaResultTests : OnlineTest
{
    private const string stamped = "code_gacha_0010_0001";
    private const string redrawn = "code_gacha_0014_0001";

    /// <summary>Skills rise on the panel of whoever is presented, and elsewhere for those who are not: however the player skips, each of them once.</summary>
    [Theory]
    [InlineData("never")]
    [InlineData("at the shelf")]
    [InlineData("after the second")]
    public void What_was_drawn_is_what_the_server_gave(string skips)
    {
        LogInAndWait();
        string before = Known();
        Draw(stamped);
        Tap("MovieSkipButton");
        if (skips == "at the shelf")
        {
            // A level of -1 is written into all units as a mark. After the skip at least one must
            // have lost it, which shows that the skip itself brought the level up to date.
            const int lower = -1;
            App.core.unitVOs.ForEach(static unit => unit._beforeSpecialLevel = lower);
            Scene.OnClickSkip();
            // Whose special skill rose unseen doesn't show it when he next comes.
            Assert.Contains(App.core.unitVOs, static unit => unit._beforeSpecialLevel != lower);
        }
        // The buttons may already be there beneath a dialog, so both are asked: the end is reached
        // when they are shown and nothing lies over them.
        for (int taps = 0; !IsShown("ButtonParent") || DialogManager.isOpenAnyDialog; taps++)
        {
            Assert.True(taps < 400, "It has no end.");
            if (skips == "after the second" && taps == 6)
                Scene.OnClickSkip();
            TapOn();
        }
        string known = Known() + Special();
        Assert.NotEqual(before, known);
        Tap(IsShown("CancelButtonGO") ? "CancelButtonGO" : "OkButtonGO");
        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.Gacha && IsFree);
        Assert.True(SceneLoader.Instance.globalMenuGO.Active);
        LogInAndWait();
        // What the client had worked out from the draw must equal what a fresh login brings.
        Assert.Equal(Known() + Special(), known);
    }

    [Fact]
    public void Every_kind_of_draw_ends_in_its_album()
    {
        LogInAndWait();
        // The wealth is given on the server, so a second login is needed before the client knows
        // that it can pay.
        Enrich();
        LogInAndWait();
        foreach (
            var gacha in MasterVO.Instance.gacha_masters.Where(static gacha =>
                gacha is { isOpen: true, IsItemGacha: false } && gacha.kind != (int)GachaMasterVO.KIND.PACK
            )
        )
        {
            // How a draw is started depends on its master: one with a choice gets its first
            // recommended item, one with a price for five is drawn as five, and the rest as ten.
            if (gacha.select_count > 0)
                GachaResultSceneController.LoadAsSelect(gacha.code, [gacha.recommended_item_codes[0]], null);
            else if (gacha.five_shot_price > 0)
                GachaResultSceneController.LoadAsFiveShot(gacha.code, null);
            else
                GachaResultSceneController.Load(gacha.code, 10, null);
            AwaitFilm();
            Tap("MovieSkipButton");
            Scene.OnClickSkip();
            for (int taps = 0; !IsShown("ButtonParent") || DialogManager.isOpenAnyDialog; taps++)
            {
                Assert.True(taps < 60, $"{gacha.name} has no end.");
                TapOn();
            }
            bool isLeft = false;
            // The scene is left before the next draw starts. AwaitFilm asks for the scene's name,
            // and the album of the last draw would answer to it.
            DummySceneController.Load(onEnterComplete: () => isLeft = true);
            PlayUntil(() => isLeft);
        }
        string known = Known() + Special();
        LogInAndWait();
        Assert.Equal(Known() + Special(), known);
    }

    [Fact]
    public void The_last_of_ten_single_draws_shows_what_its_stamp_brings()
    {
        LogInAndWait();
        // Nine draws are already on the card, so the single one below is the tenth, and its stamp
        // has to open the dialog.
        var card = new LocalServer.Draws.GachaStampCard
        {
            PlayerId = App.core.playerVO.id,
            GachaStampCardCode = MasterVO.Instance.GachaMasterDic[stamped].gacha_stamp_card_code,
            GachaCount = 9,
        };
        OnServer(records => records.Add(card));
        Draw(stamped, count: 1);
        Tap("MovieSkipButton");
        Scene.OnClickSkip();
        PlayUntil(() => IsShown("GetItemDialog(Clone)"));
    }

    [Fact]
    public void Whoever_skips_just_as_the_film_ends_finds_the_books_shut()
    {
        LogInAndWait();
        Draw(stamped);
        PlayUntil(() => !IsShown("MovieSkipButton"), "the film's end");
        // A skip that comes too late for the film must not count for the shelf: the books still
        // wait for their tap. One second later the same call does pass them.
        Scene.OnClickSkip();
        Assert.True(IsShown("ListTapScrren"));
        Play(1);
        Scene.OnClickSkip();
        Assert.False(IsShown("ListTapScrren"));
    }

    /// <summary>The film has a button of its own.</summary>
    [Fact]
    public void The_back_key_skips_what_comes_after_the_film()
    {
        LogInAndWait();
        Draw(stamped, count: 1);
        // During the film the back key does nothing, which the tap on the film's own button
        // proves, as that must still be there. After it the key skips to the end.
        Stage.PressBack();
        Play(0.2);
        Tap("MovieSkipButton");
        Stage.PressBack();
        PlayUntil(() => IsShown("ButtonParent"), "the end");
    }

    [Fact]
    public void A_draw_that_may_be_repeated_is_the_players_when_he_says_so()
    {
        LogInAndWait();
        string before = Known();
        Draw(redrawn, count: 10);
        Tap("MovieSkipButton");
        Tap("AllSkipButton");
        PlayUntil(() => IsShown("RedoingGachaButton"));
        string first = Drawn();
        Play(1);
        Tap("RedoingGachaButton");
        // The film's button alone could belong to either draw; only different fighters show that
        // the second has come.
        PlayUntil(() => IsShown("MovieSkipButton") && IsFree && Drawn() != first);
        Play(0.5);
        // Neither the first draw nor the second may reach the player's belongings before he has
        // decided. They are compared again at the end of the second draw, and must differ after
        // the decision.
        Assert.Equal(before, Known());

        Tap("MovieSkipButton");
        for (int taps = 0; !IsShown("RedoingDecisionButton"); taps++)
        {
            Assert.True(taps < 400, "It has no end.");
            TapOn();
        }
        Assert.Equal(before, Known());
        Play(1);
        Tap("RedoingDecisionButton");
        Play(0.5);
        Tap("YesButton");
        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.Gacha && IsFree);
        string known = Known() + Special();
        LogInAndWait();
        Assert.Equal(Known() + Special(), known);
        Assert.NotEqual(before, Known());
    }

    [Fact]
    public void Whoever_turns_the_books_at_a_steady_pace_does_not_throw_them_away_in_the_end()
    {
        LogInAndWait();
        Draw(redrawn, count: 10);
        Tap("MovieSkipButton");
        string drawn = Drawn();
        // The taps that turn the books fall on the very place where the button for drawing anew
        // will appear.
        var place = new System.Numerics.Vector2(-128, -273);
        int afterTheEnd = 0;
        for (int taps = 0; afterTheEnd < 8; taps++)
        {
            Assert.True(taps < 400, "It has no end.");
            // Counts the taps made while the button is shown. Eight of them, 0.7 seconds apart, go
            // on for more than five seconds and still must not draw anew.
            if (IsShown("RedoingGachaButton"))
                afterTheEnd++;
            Tap(place);
            Play(0.7);
        }
        Assert.Equal(drawn, Drawn());

        // Nor does whoever puts the question away with a slow double click.
        Tap("RedoingDecisionButton");
        Play(1);
        Tap(place);
        Play(0.6);
        Assert.False(DialogManager.isOpenAnyDialog);
        // The tap before has closed the question, and this one, 0.6 seconds later, falls on the
        // button beneath it. It must have no effect.
        Tap(place);
        Play(1);
        Assert.Equal(drawn, Drawn());

        // The place is the button's: after a look at them he may draw anew.
        Play(3);
        Tap(place);
        PlayUntil(() => IsShown("MovieSkipButton") && IsFree && Drawn() != drawn);
    }

    [Fact]
    public void Whoever_is_refused_on_the_way_to_another_draw_finds_back()
    {
        LogInAndWait();
        Draw("code_gacha_0010_0001", count: 1);
        Tap("MovieSkipButton");
        Scene.OnClickSkip();
        PlayUntil(() => IsShown("RetryButtonGO"));
        Play(1);
        Tap("RetryButtonGO");
        Play(0.5);
        // The power is taken away in the server's records only. The client still believes that it
        // can pay and sends the draw, which the server then refuses.
        OnServer(records => records.All<LocalServer.Players.Player>().ForEach(player => (player.FreePower, player.PaidPower) = (0, 0)));
        Tap("DecideButton");
        PlayUntil(() => IsShown("ConfirmDialog(Clone)"));
        Play(1);
        Tap("ConfirmButton");
        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.Gacha && IsFree);
    }

    [Fact]
    public void New_is_what_the_player_did_not_have_before_the_draw()
    {
        LogInAndWait();
        var weapons = App.core.playerVO.weapons;
        string owned = weapons[0].weapon_code;
        // The player has both codes at first. One is taken from the client's list to be strange to
        // him, and the book is reduced by the whole number he has, so that it is new as well.
        string strange = weapons.First(weapon => weapon.weapon_code != owned).weapon_code;
        weapons.RemoveAll(weapon => weapon.weapon_code == strange);
        const string book = "code_item_0100_0000_03";
        App.proxy.inventoryProxy.ReduceItem(book, MasterVO.Instance.ItemMasterDic[book].have_num);
        List<GachaResultRewardVO> drawn = [Weapon(strange, 900_001), Weapon(strange, 900_002), Weapon(owned, 0), Book(), Book()];
        // The five are judged together against what was there before them, so both strange weapons
        // and both books are new. The third book is added by a later call, when the player already
        // has the book, and is not.
        App.proxy.gachaProxy.AddGachaResult(drawn);
        drawn.Add(Book());
        App.proxy.gachaProxy.AddGachaResult([drawn[^1]]);
        GachaResultSceneController.LoadFinished(stamped, new GachaResultVO { items = drawn }, null);
        AwaitFilm();
        Tap("MovieSkipButton");
        var panels = Stage.Root.GetBelow<RewardEffectGroup>(hiddenToo: true)!;
        panels.Node.Active = true;

        // In the order of the list: two strange weapons, the owned one, two books of the same
        // draw, and the book that came after it.
        Assert.Equal([true, true, false, true, true, false], drawn.Select(IsMarked));

        GachaResultRewardVO Book() => new() { item = new(book, 1), quantity = 1 };

        bool IsMarked(GachaResultRewardVO reward)
        {
            panels.Show(reward, isSkip: true, lookBack: true, isRedoingGacha: false);
            Play(0.1);
            return IsShown("NewObject");
        }

        static GachaResultRewardVO Weapon(string code, int id) =>
            new()
            {
                weapons =
                [
                    new()
                    {
                        id = id,
                        weapon_code = code,
                        level = 1,
                    },
                ],
                quantity = 1,
            };
    }

    [Fact]
    public void Whoever_cuts_one_greeting_short_hears_the_next_rare_one_and_all_after_it()
    {
        LogInAndWait();
        // Greeting is used here just to ask for isRare, so common and rare are told apart as the
        // scene's own rewards tell it.
        var common = App.core.unitVOs.FindAll(static unit => !Greeting(unit).isRare);
        var rare = App.core.unitVOs.Find(static unit => Greeting(unit).isRare)!;
        UnitVO[] drawn = [common[0], common[1], rare, common[2]];
        GachaResultSceneController.LoadFinished(stamped, new GachaResultVO { items = [.. drawn.Select(Greeting)] }, null);
        AwaitFilm();
        Tap("MovieSkipButton");
        var heard = new List<string>();
        for (int taps = 0; !IsShown("ButtonParent"); taps++)
        {
            Assert.True(taps < 400, "It has no end.");
            var message = Stage.Root.GetBelow<UnitMessage>();
            string speaker = message != null ? message.Node.Find("UnitName")!.Get<Engine.Label>()!.Text : "";
            // A name is noted when it is first seen, and the tap waits for the next turn, so a
            // speaker is never passed before he has been written down.
            if (speaker.Length > 0 && !heard.Contains(speaker))
                heard.Add(speaker);
            else
                TapOn();
            // The skip is pressed for the first speaker alone. It passes over the second, who is
            // common, but stops at the rare one, and from there on the last is heard too.
            if (speaker == common[0].unitMaster.name)
                Tap("SkipButtonGO");
        }

        Assert.Equal([common[0].unitMaster.name, rare.unitMaster.name, common[2].unitMaster.name], heard);

        static GachaResultRewardVO Greeting(UnitVO unit) =>
            new()
            {
                unit = unit,
                isNewUnit = true,
                quantity = 1,
            };
    }

    [Fact]
    public void No_film_tells_what_comes_by_the_one_before()
    {
        var common = Drawing(rarity: 1);
        var rare = Drawing(rarity: 4);
        var films = new HashSet<string>();
        // A common draw goes before each rare one, since the choice may depend on the film shown
        // last. In 50 rounds the rare draws must use as many different films as there are for
        // legends, and the film of a common draw must be among them, so no film gives the rarity
        // away.
        for (int draws = 0; draws < 50; draws++)
        {
            GachaResultSceneController.CheckResult(common);
            films.Add(GachaResultSceneController.CheckResult(rare));
        }
        Assert.Equal(
            (GachaResultSceneController.LEGEND_RARE_MOVIE_COUNT, true),
            (films.Count, films.Contains(GachaResultSceneController.CheckResult(common)))
        );

        static GachaResultVO Drawing(int rarity) => new() { items = [new() { unit = new() { rarity = rarity } }] };
    }

    /// <summary>
    /// The codes in the order of the shelf. A reward without a fighter leaves an empty place, so
    /// the positions of the others are kept.
    /// </summary>
    private static string Drawn() =>
        string.Join(
            ',',
            SceneLoader
                .Instance.mainContentGO.GetAllBelow<Scenes.GachaResult.FooterGachaRewardListItem>(hiddenToo: true)
                .Select(static row => row.reward.unit?.unit_code)
        );

    /// <summary>
    /// The cast fails outside the result scene, so this may be used only after AwaitFilm.
    /// </summary>
    private GachaResultSceneController Scene => (GachaResultSceneController)SceneLoader.Instance.GetCurrentController()!;

    /// <summary>
    /// Ordered by id, so that the text can be compared across logins whatever order the units come
    /// in; a unit without a special skill leaves an empty place.
    /// </summary>
    private static string Special() =>
        string.Join(
            ',',
            App.core.unitVOs.OrderBy(static unit => unit.id)
                .Select(static unit => unit.specialActiveAbilityMasterVOs.FirstOrDefault()?.level)
        );

    private void Draw(string gacha, int count = 10)
    {
        GachaResultSceneController.Load(gacha, count, null);
        AwaitFilm();
    }

    private void AwaitFilm()
    {
        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.GachaResult && IsFree);
        Play(0.5);
    }

    /// <summary>He can pay for everything.</summary>
    private void Enrich() =>
        OnServer(records =>
        {
            var player = records.All<LocalServer.Players.Player>().Single(static player => player.Id == App.core.playerVO.id);
            (player.Money, player.FreePower, player.PaidPower) = (1_000_000, 10_000, 10_000);
            // The number is set on items that the player already has; none are added.
            records.All<LocalServer.Items.Item>().FindAll(item => item.PlayerId == player.Id).ForEach(static item => item.Num = 500);
        });

    /// <summary>Takes whatever waits for a tap.</summary>
    private void TapOn()
    {
        // Pictures still loading could put off what a tap should meet, so they are awaited before
        // looking for a button.
        PictureTaker.AwaitAssets(Stage);
        // The stamp card and the next object come before the closing of a dialog, and the tap on a
        // free place is the last resort.
        string? button = new[] { "StampCardNextButton", "NextObject" }.FirstOrDefault(IsShown);
        if (button is not null)
            Tap(button);
        else if (IsShown("EndObject"))
            Tap("CloseButton");
        else
            Tap(new System.Numerics.Vector2(-300, 200));
        Play(0.4);
    }
}
