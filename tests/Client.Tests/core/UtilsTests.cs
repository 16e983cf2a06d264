/*
 * Checks the helpers for texts, times, numbers, random draws, nodes and delayed calls. The pure
 * ones are fed by tables of input and result. The others depend on what GameTest sets up: App.Now
 * for texts about time, the Stage for nodes and delayed calls, and App.Chance for draws. Tests
 * therefore move the clock with Frame or Play and set the random source themselves where the
 * result rests on it.
 */
using System.Numerics;
using Engine;
using Orvane.Core;
using Orvane.Extensions;
using Orvane.Util;
using Scenes.Shared;

namespace Client.Tests.core;

public class UtilsTests : GameTest
{
    /// <summary>
    /// Without minutes the largest unit is counted up: 130 minutes, 2 hours and 10 minutes, read as
    /// 3 hours, and exactly 24 hours already as 2 days. With drawMinute only the minutes are
    /// rounded, and they carry over: 119.5 becomes 120, that is 2 hours and 0 minutes.
    /// </summary>
    [Theory]
    [InlineData(24 * 60, false, "あと2日")]
    [InlineData(130, false, "あと3時間")]
    [InlineData(30.33, false, "あと31分")]
    [InlineData(90.33, true, "あと1時間31分")]
    [InlineData(119.5, true, "あと2時間0分")]
    public void What_is_left_is_rounded_up(double minutes, bool drawMinute, string text) =>
        Assert.Equal(text, Utils.GetRemainingText(App.Now.AddMinutes(minutes), drawMinute));

    /// <summary>
    /// Here units are cut down: 130 minutes ago is 2 hours ago. Ahead, the same 130 read as 2 hours
    /// and 9 minutes, as the part of a minute lost in the text leaves slightly less. A past time
    /// has no future text, and a future time counts as within the hour when asked for the past.
    /// </summary>
    [Theory]
    [InlineData(-2 * 24 * 60 - 5, "2日前", "")]
    [InlineData(-130, "2時間前", "")]
    [InlineData(-20, "1時間以内", "")]
    [InlineData(25 * 60 + 1, "1時間以内", "あと1日")]
    [InlineData(130, "1時間以内", "あと2時間9分")]
    [InlineData(1, "1時間以内", "")]
    public void Times_are_told_from_now(double minutes, string past, string future)
    {
        // In the middle of a minute, whose seconds the text leaves out.
        var now = App.Now;
        // Moves the clock on to second 30: at second 10 it waits 80 % 60 = 20 seconds, at second
        // 45 it waits 45 and reaches 30 of the next minute.
        Frame((90 - now.Second) % 60);
        string time = App.Now.AddMinutes(minutes).ToString("yyyy/MM/dd HH:mm:ss");
        Assert.Equal((past, future), (Utils.DiffPastTime(time), Utils.DiffFutureTime(time)));
    }

    /// <summary>
    /// Joiners go together with the emoji they bind, and a joiner alone goes too. The selector
    /// after 葛 is removed but the character stays. The heart with its U+FE0F is kept, while the
    /// joiner and the flame after it are dropped.
    /// </summary>
    [Theory]
    [InlineData("夜👨\u200D👩\u200D👧食", "夜食")]
    [InlineData("葛\U000E0100城", "葛城")]
    [InlineData("❤\uFE0F\u200D🔥", "❤\uFE0F")]
    [InlineData("\u200D", "")]
    [InlineData("おにぎり", "おにぎり")]
    public void Emoji_leave_nothing_behind(string text, string plain) => Assert.Equal(plain, text.WithoutEmoji());

    /// <summary>
    /// Fractions are cut, so 3599.9 is still 59 seconds past the minute. From 3600 on hours appear
    /// even when they are not asked for. The short form with hours has no seconds, which is why 59
    /// gives 00:00.
    /// </summary>
    [Theory]
    [InlineData(3599.9f, false, false, "59分59秒")]
    [InlineData(3600, false, false, "01時間00分")]
    [InlineData(59, true, true, "00:00")]
    public void Seconds_become_a_time(float seconds, bool hours, bool isShort, string text) =>
        Assert.Equal(text, Utils.ConvertSecToTimeString(seconds, hours, isShort));

    /// <summary>
    /// Brackets, colons and commas inside a string must not break the line. An escaped quote does
    /// not end the string, but a quote after an escaped backslash does. A closing bracket without
    /// an opening one must not take the depth below zero.
    /// </summary>
    [Theory]
    [InlineData("""{"a":1,"b":[2,3]}""", "{\n    \"a\": 1,\n    \"b\": [\n        2,\n        3\n    ]\n}")]
    [InlineData("""["a:{,\"}",1]""", "[\n    \"a:{,\\\"}\",\n    1\n]")]
    [InlineData("""["\\",1]""", "[\n    \"\\\\\",\n    1\n]")]
    [InlineData("}a", "\n}a")]
    public void Json_gets_lines(string json, string lines) => Assert.Equal(lines, JsonHelper.FormatJson(json));

    /// <summary>
    /// The digits run from 0 to 9 and on to z for 35, so 36 is the first number with two; the
    /// greatest uint must pass without overflow.
    /// </summary>
    [Theory]
    [InlineData(1, "1")]
    [InlineData(35, "z")]
    [InlineData(36, "10")]
    [InlineData(uint.MaxValue, "1z141z3")]
    public void Messages_are_counted_in_digits_and_letters(uint number, string text) => Assert.Equal(text, Faye.Util.IntToN(number, 36));

    [Fact]
    public void Texts_and_numbers()
    {
        Assert.Equal(("007", "1234"), (Utils.ZeroPadding(7, 3), Utils.ZeroPadding("1234", 3)));
        Assert.Equal("a\nb\n|\nc", Utils.ConvertVerticalText("ab-c"));
        // Halves go to the even multiple: 2.5 tens become 2 and 3.5 become 4, while 2.6 becomes 3.
        Assert.Equal(
            (20f, 40f, 30f),
            (Utils.RoundToMultiNumber(25, 10), Utils.RoundToMultiNumber(35, 10), Utils.RoundToMultiNumber(26, 10))
        );
        Assert.Equal(("abcd..", "abcd"), ("abcdef".ToMinistry(4), "abcd".ToMinistry(4)));
        Assert.Equal(("Ａ１", "A1", null), ("A1".ToFullWidth(), "Ａ１".ToHalfWidth(), "".ToFullWidth()));
        // The bytes stand for red, green, blue and alpha, from the highest down: 0x33 is 51, and
        // 51 / 255 = 0.2.
        Assert.Equal(new Colour(1, 0, 0, 0.2f), Utils.ConvertHexToColor(0xFF000033));
        Assert.Equal(
            ("+7", "-5", "+12.5"),
            (StatusDisplay.SetSignText(7, true), StatusDisplay.SetSignText(-5, false), StatusDisplay.SetSignText(12.5f, true))
        );
        Assert.Equal([0, 0], new[] { 0, 3, 0 }.Compact());
    }

    /// <summary>
    /// Underscores vanish even when doubled or leading. Capitals that are there already stay, and
    /// the lower form changes just the first letter.
    /// </summary>
    [Theory]
    [InlineData("unit_list_item", "UnitListItem", "unitListItem")]
    [InlineData("__a__b", "AB", "aB")]
    [InlineData("ABC_def", "ABCDef", "aBCDef")]
    [InlineData("__", "", "")]
    public void Names_change_their_spelling(string snake, string upper, string lower) =>
        Assert.Equal((upper, lower), (snake.SnakeToUpperCamel(), snake.SnakeToLowerCamel()));

    [Fact]
    public void Objects_go_a_part_of_the_way()
    {
        // The parent is turned and moved so that stage values and local values differ; a helper
        // that mixed them up would miss the numbers below.
        var node = new Node("Leaf", new Node("Branch", Stage.Root) { Turn = 90, StagePosition = new(50, 0) });
        node.SetPosition(0, 8);
        node.LerpPositionX(100, 2);
        // The share 2 above is held at 1, so x ends at 100. The smooth step of 0.25 is 3 * 0.0625
        // - 2 * 0.015625 = 0.15625, and 8 + 8 * 0.15625 = 9.25.
        node.SmoothStepPositionY(16, 0.25f);
        Assert.Equal("x:100 y:9.25", new Vector2(MathF.Round(node.StagePosition.X, 3), MathF.Round(node.StagePosition.Y, 3)).ToStr());
        // Of bounds that are the wrong way round the lower one is tested first.
        node.ClampPositionX(5, 1);
        Assert.Equal(1, node.StagePosition.X, 0.01f);

        node.SetEulerAnglesZ(10);
        // Turns take the short way: from 10 to 350 is -20 degrees, half of it leads to 0. Under a
        // parent at 90 that is a local turn of -90.
        node.LerpEulerAnglesZ(350, 0.5f);
        Assert.Equal((0f, -90f), (MathF.Round(node.StageTurn, 3), MathF.Round(node.Turn, 3)));
        // From -10, which is 350, to 350.
        node.SetEulerAnglesZ(-10);
        // Taken straight from -10, half the way would end at 170.
        node.SmoothStepEulerAnglesZ(350, 0.5f);
        Assert.Equal(350, node.StageTurn, 0.01f);
        node.SetEulerAnglesZ(0);
        node.LerpRotate(270, 0.5f);
        Assert.Equal(-45, node.StageTurn, 0.01f);
        node.SetPosition(0, 0);
        // The direction to (0, 5) is 90 degrees, plus 10 makes 100. The step of 10 then follows
        // the node's own axis: 10 * cos 100° is about -1.7 and 10 * sin 100° about 9.8.
        node.LookAt2D(new Vector2(0, 5), angle: 10);
        node.AddLocalPositionX(10);
        Assert.Equal((100f, -2f, 10f), (MathF.Round(node.StageTurn), MathF.Round(node.StagePosition.X), MathF.Round(node.StagePosition.Y)));
    }

    [Fact]
    public void A_change_is_told_once_to_the_object_and_those_below_it()
    {
        var told = new List<string>();
        var branch = new Node("Branch", Stage.Root);
        var leaf = new Node("Leaf", branch);
        // New nodes count as changed; this first call uses that up, so the next one must tell
        // nothing.
        branch.HasChangedInChildren(static _ => { });
        branch.HasChangedInChildren(node => told.Add(node.Name));
        Assert.Empty(told);

        // Turning the branch moves the leaf on the stage, so the leaf counts as changed although
        // nothing was set on it. The second HasChanged finds the change already told.
        branch.Turn = 5;
        leaf.HasChanged(() => told.Add("leaf"));
        leaf.HasChanged(() => told.Add("leaf"));
        branch.HasChangedInChildren(node => told.Add(node.Name));
        // A move of the leaf is no change of the branch above it, so "Branch" must not come again
        // after the third entry.
        leaf.SetPosition(1, 2);
        leaf.HasChangedInParent(node => told.Add(node.Name));
        Assert.Equal(["leaf", "Branch", "Leaf"], told[..3]);
        Assert.DoesNotContain("Branch", told[3..]);
    }

    [Fact]
    public void Draws_keep_to_their_bounds_and_weights()
    {
        // A fixed seed makes the draws the same in each run.
        App.Chance = new Random(3);
        // The bounds may come in the wrong order and both can be drawn. The next line guards the
        // upper one, where adding 1 to int.MaxValue would overflow.
        Assert.Equal([2, 3, 4], Enumerable.Range(0, 99).Select(_ => Utils.RandomInt(4, 2)).Distinct().Order());
        Assert.Equal(int.MaxValue, Utils.RandomInt(int.MaxValue, int.MaxValue));
        Assert.Equal(
            [5],
            Enumerable.Range(0, 50).Select(_ => Utils.RandomPick(new Dictionary<string, int> { ["1"] = 0, ["5"] = 2 })).Distinct()
        );
        // When no weight is above zero there is nothing to pick, and -1 says so.
        Assert.Equal(-1, Utils.RandomPick(new Dictionary<string, int> { ["1"] = 0 }));
        Assert.Equal([1, 2, 3, 4], Utils.Shuffle([1, 2, 3, 4]).Order());
    }

    [Fact]
    public void Calls_come_later_unless_they_are_cancelled()
    {
        var told = new List<string>();
        // Game time stands still, so of the two waiting calls only the one that ignores the scale
        // may come; the call for the next frame comes regardless.
        Stage.Clock.Scale = 0;
        Utils.DelayCall(0.1f, () => told.Add("game"));
        Utils.DelayCall(0.1f, () => told.Add("real"), ignoreTimeScale: true);
        Utils.DelayCall(0.1f, () => told.Add("cancelled"), ignoreTimeScale: true).Dispose();
        Utils.NextFrameCall(() => told.Add("next"));
        Play(0.5);
        Assert.Equal(["next", "real"], told);

        Stage.Clock.Scale = 1;
        // Lets the held "game" call come, so that Clear removes it and it is not counted among the
        // ticks.
        Play(0.2);
        told.Clear();
        var timer = Utils.PeriodicTimer(0.1f, () => told.Add("tick"));
        Play(0.35);
        Assert.Equal(3, told.Count);
        // Fire calls once more at once and ends the timer: three ticks in 0.35 seconds and this
        // one make 4, and half a second later it is still 4.
        timer.Fire();
        Play(0.5);
        Assert.Equal(4, told.Count);
    }
}
