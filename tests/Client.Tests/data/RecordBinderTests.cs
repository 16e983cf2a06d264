/*
 * Checks how RecordBinder turns JSON into records and back. The nested classes at the end are the
 * records it fills; their field types, names and attributes are the cases, so a change there
 * changes what the tests prove. Read binds the fields it accepts, fills in absent ones and runs
 * hooks on what was present in the JSON. A wrong value inside a list costs one row and is noted in
 * the list of problems, while one outside a list, or broken JSON, throws.
 */
using Orvane.VO;

namespace Client.Tests.data;

public class RecordBinderTests
{
    [Fact]
    public void Fills_every_kind_of_field_that_binds_and_no_other()
    {
        var row = RecordBinder.Read<Everything>(
            """
            {
              "unknown": { "deep": [1, { "er": 2 }] }, "number": -7, "big": 9000000000, "single": 1.5, "real": 2, "truth": true, "text": "灯\n\"り\"",
              "inner": { "name": "x" }, "inners": [{ "name": "a" }, null, { "name": "b" }], "numbers": [1, 2], "words": ["p", "q"], "maybe": 4,
              "unmarked": 5, "hidden": 6, "_cache": 7, "x_cache": 8, "when": "2026/01/01", "map": { "a": 1 }, "Property": 9
            }
            """
        );

        Assert.Equal((-7, 9000000000, 1.5f, 2.0, true, "灯\n\"り\""), (row.number, row.big, row.single, row.real, row.truth, row.text));
        Assert.Equal("x", row.inner.name);
        // The null between the two rows is dropped, so places in the list do not match places in
        // the JSON.
        Assert.Equal(["a", "b"], row.inners.Select(inner => inner.name));
        Assert.Equal([1, 2], row.numbers);
        Assert.Equal(["p", "q"], row.words);
        Assert.Equal(4, row.maybe);
        Assert.Null(row.unmarked);
        // These have values in the JSON and must stay at their defaults: a NonSerialized field,
        // two cache names, a DateTime and a property.
        Assert.Equal((0, 0, 0, default, 0), (row.hidden, row._cache, row.x_cache, row.when, row.Property));
        Assert.Null(row.map);
    }

    /// <summary>
    /// Unlike an ordinary list of records, this field keeps its nulls, since the place of a unit
    /// carries meaning.
    /// </summary>
    [Fact]
    public void Where_places_count_a_null_takes_one()
    {
        var room = RecordBinder.Read<MatchingVO>("""{ "party_units_json": [null, { "id": 2 }, null] }""");
        Assert.Equal([null, 2, null], room.party_units_json.Select(unit => unit?.id));
    }

    /// <summary>
    /// Null in the JSON is treated like a missing key: the constructor's value stays, and lists and
    /// records left null by the constructor are made. Fields marked AbsentIsNull are the exception
    /// and remain null.
    /// </summary>
    [Theory]
    [InlineData("{}")]
    [InlineData(
        """{ "text": null, "inner": null, "inners": null, "numbers": null, "words": null, "maybe": null, "own": null, "list": null }"""
    )]
    public void What_is_absent_keeps_the_constructors_value_and_no_list_is_null(string json)
    {
        var row = RecordBinder.Read<Everything>(json);

        Assert.Equal("default", row.text);
        Assert.Equal("inner default", row.inner.name);
        Assert.Empty(row.inner.deeper);
        Assert.Empty(row.inners);
        Assert.Empty(row.numbers);
        Assert.Empty(row.words);
        Assert.Null(row.maybe);
        Assert.Null(row.own);
        Assert.Null(row.list);
    }

    /// <summary>
    /// First holds a Second, which holds a First again. Making absent records without a stop would
    /// never end, so first.second is left null.
    /// </summary>
    [Fact]
    public void Absent_records_that_hold_each_other_are_made_once()
    {
        var row = RecordBinder.Read<CoupleOwner>("{}");

        Assert.NotNull(row.first);
        Assert.Null(row.first.second);
    }

    // After some thousand rows the setters are compiled.
    [Fact]
    public void The_last_of_many_rows_binds_like_the_first()
    {
        const string Row =
            """{ "number": 1, "big": 2, "single": 0.5, "real": 0.25, "truth": true, "text": "a", "inner": { "name": "b" }, "maybe": 3 }""";
        var rows = RecordBinder.Read<Many>($$"""{ "rows": [{{string.Join(',', Enumerable.Repeat(Row, 10_000))}}] }""").rows;

        Assert.Equal(10_000, rows.Count);
        // The records have no comparison of their own, so their written text is compared. The
        // values are then checked as well, because two equally wrong rows would also match.
        Assert.Equal(RecordBinder.Write(rows[0]), RecordBinder.Write(rows[^1]));
        Assert.Equal((1, 2L, 0.5f, 0.25, true, "a", "b", 3), Values(rows[^1]));
        Assert.Empty(rows[^1].words);

        static (int, long, float, double, bool, string, string, int?) Values(Everything row) =>
            (row.number, row.big, row.single, row.real, row.truth, row.text, row.inner.name, row.maybe);
    }

    /// <summary>
    /// The row with a number as its name is lost whole, yet the rest of it must be skipped
    /// correctly to find the next row. It gives one problem, not one per field. The index counts
    /// places in the JSON, and the path begins with the type of the row.
    /// </summary>
    [Fact]
    public void A_bad_row_leaves_the_rest_of_its_list()
    {
        var problems = new List<string>();
        var row = RecordBinder.Read<Everything>(
            """{ "inners": [{ "name": "a" }, { "deeper": [{}], "name": 5, "more": [[1], {}] }, 3, { "name": "b" }], "number": 1 }""",
            problems
        );

        Assert.Equal(["a", "b"], row.inners.Select(inner => inner.name));
        Assert.Equal(1, row.number);
        Assert.Equal(["Inner[1].name: expected a text, found the number 5", "Inner[2]: expected an object, found the number 3"], problems);
    }

    /// <summary>
    /// There is no list whose row could be given up, so Read throws. Text is not turned into a
    /// number, and 3000000000 is beyond the int limit of 2147483647.
    /// </summary>
    [Theory]
    [InlineData("""{ "number": "7" }""", "number: expected a whole number, found the text \"7\"")]
    [InlineData("""{ "number": 3000000000 }""", "number: expected a whole number, found the number 3000000000")]
    [InlineData("""{ "inner": { "name": false } }""", "inner.name: expected a text, found a truth value")]
    public void A_wrong_value_outside_any_list_is_the_callers(string json, string message) =>
        Assert.Equal(message, Assert.Throws<RecordFormatException>(() => RecordBinder.Read<Everything>(json)).Message);

    /// <summary>
    /// A document cut off within a list is not a bad row: nothing of it is returned. ThrowsAny is
    /// needed because the JSON reader throws a type derived from JsonException.
    /// </summary>
    [Theory]
    [InlineData("""{ "inners": [{ "name": "a" }, { "na""")]
    [InlineData("""{ "number": 1 } trailing""")]
    [InlineData("")]
    public void A_broken_document_is_never_half_read(string json) =>
        Assert.ThrowsAny<System.Text.Json.JsonException>(() => RecordBinder.Read<Everything>(json));

    [Fact]
    public void Hooks_run_after_filling_from_the_inside_out_but_not_for_absent_records()
    {
        // The list is static and outlives a single read, so it is emptied before each part.
        Hooked.Calls.Clear();
        RecordBinder.Read<Hooked>("""{ "name": "outer", "child": { "name": "inner" } }""");
        Assert.Equal(["inner", "outer"], Hooked.Calls);

        Hooked.Calls.Clear();
        // The absent record is made without any JSON behind it, so its hook has nothing to follow
        // up.
        RecordBinder.Read<HookedOwner>("{}");
        Assert.Empty(Hooked.Calls);
    }

    [Fact]
    public void A_field_declared_anew_binds_in_the_derived_record()
    {
        var row = RecordBinder.Read<Redeclared>("""{ "name": [1, 2] }""");

        Assert.Equal([1, 2], row.name);
        // The cast is what reaches the hidden base field; through Redeclared the name means the
        // list.
        Assert.Equal("inner default", ((Inner)row).name);
    }

    [Fact]
    public void Writing_is_the_inverse_of_reading()
    {
        var json =
            """{ "number": 3, "text": "灯", "inner": { "name": "x" }, "inners": [{ "name": "a" }], "numbers": [1], "real": 0.1, "maybe": 2 }""";
        var once = RecordBinder.Write(RecordBinder.Read<Everything>(json));

        Assert.Contains("\"text\":\"灯\"", once);
        // The first output is compared with the second, not with the input, which leaves out
        // fields and has an order of its own.
        Assert.Equal(once, RecordBinder.Write(RecordBinder.Read<Everything>(once)));
        Assert.Equal("""{"id":5}""", new BaseVO { id = 5 }.json);
    }

#pragma warning disable CS0649
    /// <summary>
    /// The list has no initial value, so the empty one seen in the tests comes from the binder.
    /// </summary>
    public class Inner
    {
        public string name = "inner default";
        public List<Inner> deeper;
    }

    public class Redeclared : Inner
    {
        public new List<int> name;
    }

    /// <summary>
    /// The fields down to list are to be bound, and those from hidden on are to be left alone.
    /// </summary>
    public class Everything
    {
        public int number;
        public long big;
        public float single;
        public double real;
        public bool truth;
        public string text = "default";
        public Inner inner;
        public List<Inner> inners;
        public int[] numbers;
        public List<string> words;

        /// <summary>
        /// The mark also decides whether an int? is bound at all: unmarked has none and stays null
        /// although the JSON gives it 5.
        /// </summary>
        [AbsentIsNull]
        public int? maybe;

        [AbsentIsNull]
        public Inner own;

        [AbsentIsNull]
        public List<int> list;

        [NonSerialized]
        public int hidden;
        public int? unmarked;
        public int _cache;
        public int x_cache;
        public DateTime when;
        public Dictionary<string, int> map;

        public int Property { get; set; }
    }

    /// <summary>
    /// Notes the order of the hooks in Calls by name, which works only because the name is filled
    /// before the hook runs.
    /// </summary>
    public class Hooked : IRecordHooks
    {
        public static readonly List<string> Calls = [];
        public string name;

        /// <summary>
        /// With this mark the innermost child stays null and no further record is made for it.
        /// </summary>
        [AbsentIsNull]
        public Hooked child;

        public void OnBeforeSerialize() { }

        public void OnAfterDeserialize() => Calls.Add(name);
    }

    public class Many
    {
        public List<Everything> rows;
    }

    public class CoupleOwner
    {
        public First first;
    }

    public class First
    {
        public Second second;
    }

    public class Second
    {
        public First first;
    }

    public class HookedOwner
    {
        public Hooked hooked;
    }
}
