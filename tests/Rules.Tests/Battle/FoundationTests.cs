/*
 * Checks the parts that the battle rests on: target groups, message documents, the filling of
 * records from JSON, the timer, chance and stacked statuses. The tests work on these parts
 * directly and build no battle. Time and chance are given by hand, through `update` and through
 * seeds or `FixedRandom`, so the results are the same on each run.
 */
using Newtonsoft.Json.Linq;
using static BattleServer.ActiveAbilityConst;
using static BattleServer.target_const;

namespace BattleServer.Tests;

public class FoundationTests
{
    /// <summary>
    /// The name of a type does not decide its group: `enemy_main_party` counts neither as an enemy
    /// type nor as a party type, while `ally_party_dead` counts as a party.
    /// </summary>
    [Theory]
    [InlineData(TARGET_TYPE.enemy_main_party, false, false)]
    [InlineData(TARGET_TYPE.enemy_party, true, true)]
    [InlineData(TARGET_TYPE.ally_party_dead, false, true)]
    [InlineData(TARGET_TYPE.NONE, false, false)]
    public void Target_groups(TARGET_TYPE type, bool enemy, bool party)
    {
        Assert.Equal(enemy, IsEnemyType(type));
        Assert.Equal(party, IsPartyType(type));
    }

    [Fact]
    public void Messages_keep_integers_and_reals_apart()
    {
        // A whole real keeps its ".0", and 1234 / 10f must come out as 123.4 without the digits a
        // widening to double would add. Both ways of writing, directly and through `JObject`, have
        // to give the same text.
        var message = new Entries
        {
            { "count", 1 },
            { "points", 1234 / 10f },
            { "time", 2.0 },
            { "none", (string?)null },
            { "hits", DocumentList.Of([-3, 0]) },
            {
                "inner",
                new Entries { { "on", true } }
            },
        };

        const string text = """{"count":1,"points":123.4,"time":2.0,"none":null,"hits":[-3,0],"inner":{"on":true}}""";
        Assert.Equal(text, message.ToString());
        Assert.Equal(text, message.ToJObject().ToString(Newtonsoft.Json.Formatting.None));
        Assert.Equal(-3, message["hits"][0].Int);
    }

    /// <summary>
    /// The starting values let the test tell a field that was left alone from one that was filled.
    /// These are fields and not properties because the binder takes references to them.
    /// </summary>
    public class Record
    {
        public int number = 1;
        public float real = 1;
        public string text = "old";
        public ABILITY_KIND kind;
        public List<int> numbers = [];
        public List<string> texts = [];
    }

    [Fact]
    public void Records_fill_only_the_fields_that_their_values_fit()
    {
        var binder = new RecordBinder<Record>
        {
            { "number", static record => ref record.number },
            { "real", static record => ref record.real },
            { "text", static record => ref record.text },
            { "kind", static record => ref record.kind },
            { "numbers", static record => ref record.numbers },
            { "list", static record => ref record.texts },
        };
        var record = new Record();

        // A value that does not fit leaves its field as it was: 5000000000 is beyond an int, the
        // integer 7 is not taken for a real, and 3 is no string. In a list of strings the null is
        // dropped and the rest kept.
        binder.Bind(record, JObject.Parse("""{"number": 5000000000, "real": 7, "text": 3, "kind": 12, "list": ["a", null, "b"]}"""));
        Assert.Equal((1, 1f, "old", ABILITY_KIND.poison), (record.number, record.real, record.text, record.kind));
        Assert.Equal(["a", "b"], record.texts);

        // Written as 7.0 the number is taken for the real field, and a null leaves the old text in
        // place.
        binder.Bind(record, JObject.Parse("""{"number": -5, "real": 7.0, "text": null, "numbers": [1, 2]}"""));
        Assert.Equal((-5, 7f, "old"), (record.number, record.real, record.text));
        Assert.Equal([1, 2], record.numbers);

        // Lists of numbers are stricter than single fields: one element of the wrong kind throws
        // instead of being passed over.
        Assert.Throws<SnapshotException>(() => binder.Bind(record, JObject.Parse("""{"numbers": [1.5]}""")));
    }

    [Fact]
    public void Timer_fires_a_periodic_schedule_once_an_update_and_keeps_the_rest()
    {
        var timer = new BattleTimer();
        var fired = 0;
        timer.add(3, true, () => fired++);

        // Of the 7000 ms the first firing uses 3000 and leaves 4000. The update by 0 fires again
        // and leaves 1000; 1999 more make 2999, 1 ms short of the third.
        timer.update(7000);
        Assert.Equal(1, fired);
        timer.update(0);
        Assert.Equal(2, fired);
        timer.update(1999);
        Assert.Equal(2, fired);
    }

    [Fact]
    public void Timer_runs_what_is_due_in_order_unless_an_earlier_one_cancels_it()
    {
        var timer = new BattleTimer();
        var fired = "";
        BattleTimer.Schedule? second = null;
        // The callback refers to `second` before it is assigned, which works because nothing runs
        // until `update`. It cancels a schedule due at the same moment, so "2" is never added. "0"
        // was added last but is due first.
        timer.add(2, false, () =>
        {
            fired += "1";
            second!.cancel();
            timer.add(0, false, () => fired += "4");
        });
        second = timer.add(2, true, () => fired += "2");
        timer.add(1, false, () => fired += "0");

        timer.update(2000);
        Assert.Equal("01", fired);
        // What a callback adds during an update waits for the next one, even with a delay of 0.
        // This keeps a schedule that renews itself from looping within one update.
        timer.update(2000);
        Assert.Equal("014", fired);
    }

    [Fact]
    public void Chance_can_be_replayed_and_keeps_its_bounds()
    {
        // The same seed must give the same sequence, so that a battle can be replayed. The upper
        // bound of `Range` is excluded.
        var first = new Random(42);
        var second = new Random(42);
        for (var i = 0; i < 10_000; i++)
        {
            var drawn = first.Range(0, 1000);
            Assert.InRange(drawn, 0, 999);
            Assert.Equal(drawn, second.Range(0, 1000));
        }

        // Even the highest draw wins 1000 in 1000 and even the lowest loses 0 in 1000, so sure and
        // impossible chances do not depend on luck. An entry of weight 0 is not picked either,
        // which leaves null.
        var highest = new Election(new FixedRandom(0.9999f));
        Assert.True(highest.lot(1000, 1000));
        Assert.False(highest.lot(998, 1000));
        Assert.False(new Election(new FixedRandom(0)).lot(0, 1000));
        Assert.Null(new RandomPicker<string>(first, [new("never", 0)]).pick());
    }

    [Fact]
    public void Strongest_three_statuses_count()
    {
        var raising = new StackedStatuses(ActiveAbilityConst.BUFF_KINDS.speed, buff: true, highest_first: true);
        var lowering = new StackedStatuses(ActiveAbilityConst.BUFF_KINDS.speed, buff: false, highest_first: false);
        foreach (var value in new[] { 10, 20, 5, 30 })
        {
            raising.Add(new StackedStatus($"ability_{value}", null!, value));
            lowering.Add(new StackedStatus($"ability_{value}", null!, -value));
        }

        // 30 + 20 + 10 = 60, and the 5 no longer counts though it stays in the list. For lowering
        // statuses the strongest is the smallest number, so `highest_first` has to be false there;
        // otherwise -5 would rank first.
        Assert.Equal((60, -60), (raising.SumOfStrongest, lowering.SumOfStrongest));
        Assert.Equal([30, 20, 10, 5], raising.Ordered().Select(status => status.value));
        Assert.Equal([-30, -20, -10, -5], lowering.Ordered().Select(status => status.value));
    }
}
