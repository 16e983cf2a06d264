/*
 * Checks the parts of the battle screen singly, each built from its template with no battle
 * running: gauges, status signs, pop-ups, face cards, the wave sign, the clock and flying numbers.
 * A test puts a part into a state, lets time pass with Play and reads what the nodes then show.
 * Create makes the component on the stage, where Find and IsShown reach its nodes by name. The
 * seconds given to Play matter, since several assertions read an animation halfway or just after
 * its end.
 */
using Engine;
using Orvane.Battle;
using Orvane.Battle.BattleInfo;
using Orvane.Battle.UI;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.ExpeditionMenu.Battle;
using static Orvane.VO.ActiveAbilityEffectMasterVO;

namespace Client.Tests.battle.view;

public class BattleControlsTests : GameTest
{
    [Fact]
    public void What_was_lost_stays_pale_and_then_shrinks()
    {
        var gauge = Create<FaceCard>("faces/FaceCard").HpGauge;
        gauge.Initialize(500, 500);
        gauge.ChangeGauge(200, 500);
        // 200 of 500 is 0.4, and "Fill" jumps there at once. "Lost" still stands at 1, so the
        // strip between them is the damage just taken. No time has been played yet.
        Assert.Equal((0.4f, 1), (Fill(gauge, "Fill"), Fill(gauge, "Lost")));
        Play(0.165);
        // Halfway from 1 to 0.4 is 0.7. The tolerance is there because the value is read while it
        // moves.
        Assert.Equal(0.7f, Fill(gauge, "Lost"), 0.03f);
        Play(0.2);
        Assert.Equal(0.4f, Fill(gauge, "Lost"));

        // What was won shows at once, too, and fills after it.
        gauge.ChangeGauge(450, 500);
        // For a gain the two parts change roles: "Lost" jumps ahead to 450 / 500 = 0.9, while
        // "Fill" waits at 0.4 and climbs to it.
        Assert.Equal((0.4f, 0.9f), (Fill(gauge, "Fill"), Fill(gauge, "Lost")));
        Play(0.35);
        Assert.Equal(0.9f, Fill(gauge, "Fill"));
    }

    [Theory]
    [InlineData((int)BuffKinds.Resist, true)]
    [InlineData((int)BuffKinds.Resist, false)]
    [InlineData((int)BuffKinds.Mine, true)]
    public void What_concerns_one_attribute_has_a_sign_for_each(int kind, bool isGood)
    {
        int[] attributes = [10, 11, 12, 20, 21, 30, 31];
        var signs = attributes.Select(attribute =>
            BuffIconAsset.GetIcon(
                new Buff
                {
                    kind = kind,
                    buff = isGood,
                    attr = attribute,
                }
            )
        );
        // OfType drops nulls, so an attribute without a picture fails this just as two attributes
        // with the same picture do.
        Assert.Equal(attributes.Length, signs.OfType<Picture>().Distinct().Count());
    }

    [Fact]
    public void Each_level_of_weakness_has_a_sign_and_others_the_first()
    {
        var signs = Enumerable
            .Range(0, 6)
            .Select(static level => BuffIconAsset.GetIcon(new Buff { kind = (int)BuffKinds.Weaken, level = level })!)
            .ToList();
        // Levels 0 to 5 give four pictures. As 0 and 5 share that of level 1, levels 1 to 4 must
        // each have their own.
        Assert.Equal(4, signs.Distinct().Count());
        Assert.Equal([signs[1], signs[1]], [signs[0], signs[5]]);
    }

    [Fact]
    public void Resistance_to_another_element_is_told_beside_the_first()
    {
        SampleGame.LogIn();
        var popUps = Create<BuffPopUps>("units/BuffPopUps");
        // Attribute 10 is told twice and 11 once: the repeated 10 adds no second icon, so three
        // calls leave two.
        foreach (int attribute in new[] { 10, 10, 11 })
            popUps.Show(
                new()
                {
                    kind = (int)BuffKinds.Resist,
                    buff = true,
                    start = true,
                    attr = attribute,
                }
            );
        Assert.Equal(2, popUps.Node.GetAllBelow<BattleBuffPopUpIcon>().Count);
    }

    [Fact]
    public void Stored_damage_that_lands_before_it_could_be_counted_up_is_told_at_once()
    {
        SampleGame.LogIn();
        // The panel is hidden inside the boss bar until there is stored damage to show, hence the
        // search among hidden nodes.
        var panel = Stage.Assets.Template("templates/battle/units/BossBar").Create().GetBelow<UpperBossDelayDamage>(hiddenToo: true)!;
        var stored = new R3.ReactiveProperty<long>(0);
        panel.initialize(stored);
        var skill = MasterVO.Instance.active_ability_masters.First(static skill => skill.duration_sec > 5);
        panel.SetBuff(new() { kind = (int)BuffKinds.DelayDamage, ability_code = skill.code });
        stored.Value = 1000;
        // No time is played after the value changes, so the number has not begun to count up to
        // 1000.
        Assert.Equal(0, Told());
        // The duration is in seconds and the argument in milliseconds: for a skill of 10 s this
        // passes 9900. After it a new value is shown whole, without any Play.
        panel.SyncDelayDamageTime(skill.duration_sec * 1000 - 100);
        stored.Value = 1200;
        Assert.Equal(1200, Told());

        double Told() => panel.Node.GetBelow<CountingNumber>()!.Node.Get<NumberLabel>()!.Value;
    }

    [Fact]
    public void More_statuses_than_places_turn_like_pages()
    {
        var row = Create<FaceCard>("faces/FaceCard").Statuses;
        // Seven signs for five places make two pages, one of five and one of two, which change
        // about once a second.
        Picture[] signs = [.. "sword_up leaf dome star_up boot_up mushroom mute".Split(' ').Select(Sign)];
        row.Show([.. signs.Select(sign => new StatusSign(sign))]);
        Assert.Equal(signs[..5], Shown());
        Play(1.05);
        Assert.Equal(signs[5..], Shown());
        Play(1);
        Assert.Equal(signs[..5], Shown());
        Play(1.05);
        var frame = new BattleBuffFrame(row);
        foreach (int attribute in new[] { 10, 11, 12, 20, 21, 30 })
            frame.BuffStart(new() { kind = (int)BuffKinds.Resist, attr = attribute });
        Play(1.05);
        // Six buffs make a page of five and a page of one, and this is the second. Restart then
        // goes back to the first page.
        Assert.Single(Shown());
        frame.Restart();
        Assert.Equal(5, Shown().Count());
        // With attribute 30 gone the five others fit on one page, so a further second changes
        // nothing. With a sixth still there, a single sign would show.
        frame.BuffEnd(new() { kind = (int)BuffKinds.Resist, attr = 30 });
        Play(1.05);
        Assert.Equal(5, Shown().Count());

        // The places stay in the row even when empty; only an enabled image counts as a shown
        // sign.
        IEnumerable<Picture?> Shown() =>
            row.Node.Children.ToArray().Select(place => place.Get<Image>()!).Where(image => image.Enabled).Select(image => image.Picture);
    }

    [Fact]
    public void A_chosen_card_rises_and_goes_back()
    {
        var card = Create<FaceCard>("faces/FaceCard");
        card.State = FaceState.Chosen;
        Play(0.2);
        // The card grows from 104 to 122 within 0.2 s, and "Fallen" takes it back to 104, with the
        // stamp shown and the coins hidden.
        Assert.Equal(122, card.Node.Height, 0.1f);
        Assert.True(IsShown("Hint"));
        card.State = FaceState.Fallen;
        Play(0.2);
        Assert.Equal(104, card.Node.Height, 0.1f);
        Assert.True(IsShown("Stamp"));
        Assert.False(IsShown("CoinRow"));
    }

    [Theory]
    [InlineData(2, 3, "第二波", 2, "")]
    [InlineData(1, 1, "第一波", 1, "")]
    [InlineData(2, 8, "第二波", 0, "2/8")]
    [InlineData(12, 20, "第12波", 0, "12/20")]
    public void Up_to_three_waves_are_beads_and_more_are_a_fraction(int wave, int waves, string name, int lit, string count)
    {
        var sign = Create<WaveSign>("WaveSign");
        sign.Show(wave, waves);
        var on = Stage.Assets.Picture("controls/bead-on");
        Assert.Equal(name, Find("Text").Get<Label>()!.Text);
        // A lit bead is known by its picture. With 2 of 8 waves none is lit, and the text "2/8"
        // stands instead.
        Assert.Equal(lit, sign.Node.GetAllBelow<Image>().Count(image => image.Picture == on));
        Assert.Equal(count, sign.Node.Find("Count")!.Get<Label>()!.Text);
    }

    [Theory]
    [InlineData(84.37, "1:24.37")]
    [InlineData(9.999, "0:09.99")]
    [InlineData(-1, "0:00.00")]
    public void The_clock_counts_whole_hundredths(double seconds, string text)
    {
        // Hundredths are cut off, not rounded: 9.999 reads 0:09.99, where rounding would give
        // 0:10.00. Time below zero reads as zero.
        Create<CandleClock>("CandleClock").Show(seconds, 90);
        Assert.Equal(text, $"{Number("Minutes")}:{Number("Seconds")}.{Number("Hundredths")}");

        string Number(string name) => Find(name).Get<NumberLabel>()!.Text;
    }

    [Theory]
    [InlineData(0, 0, 0, "0.0%")]
    [InlineData(79.9f, 3, 0, "79.9%")]
    [InlineData(164, 3, 1, "64.0%")]
    [InlineData(300, 5, 3, null)]
    public void Lanterns_seals_and_number_tell_how_much_oil_there_is(float points, int lanterns, int seals, string? rest)
    {
        var gauge = Create<BattleFCGaugeController>("faces/SpecialGauge");
        gauge.GaugeUpdate(points);
        Play(0.6);
        var seal = Stage.Assets.Picture("controls/use-on");
        // Each 100 points make a seal, and the rest lights lanterns: 164 gives one seal, 64.0% and
        // three lanterns, 79.9 also three. At 300 there are three seals, all five lanterns and no
        // percentage.
        Assert.Equal(lanterns, gauge.Node.GetAllBelow<Image>().Count(image => image.Node.Name == "Light"));
        Assert.Equal(seals, gauge.Node.GetAllBelow<Image>().Count(image => image.Picture == seal));
        Assert.Equal(rest, IsShown("Rest") ? Find("Rest").Get<NumberLabel>()!.Text : null);
    }

    [Fact]
    public void Numbers_that_have_flown_are_used_again()
    {
        var numbers = new Spares<PopNum>(Stage.Assets.Template("templates/battle/numbers/DamageNumber"), Stage.Root);
        var first = numbers.Take();
        first.Fly(2846, default);
        // While the first number flies, Take hands out another one. After 0.75 s its flight is
        // over and it comes back, ahead of the second, which was taken but never flown.
        Assert.NotEqual(first, numbers.Take());
        Play(0.75);
        Assert.Equal(first, numbers.Take());
    }

    /// <summary>
    /// The path is relative to templates/battle/, and T has to be a component that the template
    /// carries.
    /// </summary>
    private T Create<T>(string template)
        where T : Component => Stage.Assets.Template("templates/battle/" + template).Create<T>();

    private Picture Sign(string status) => Stage.Assets.Picture("texture2d/buff_icon/buff_" + status);

    private static float Fill(UnitGaugeManager gauge, string part) => gauge.Node.Find(part)!.Get<Image>()!.Fill;
}
