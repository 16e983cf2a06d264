/*
 * Checks which line a unit says, given its rows and the clock. A test builds a small world from a
 * date and a few rows of master data, asks for a line of one kind, and moves the clock where the
 * answer depends on earlier visits. What has been said and when is kept in the settings per
 * player, so tests that rely on it open the store before they ask.
 */
using Client.Tests.data;
using Orvane.Core;
using Orvane.Sound;

namespace Client.Tests.scene;

public class VoiceTests
{
    /// <summary>
    /// Hours run past midnight: 01:59 counts as 25:59 and is within 22 to 26, 02:00 is 26 and is
    /// out. Dates may cross the new year. An end day without an end hour is over as it begins, so
    /// 10 January at 00:01 is too late, whereas end_time 24 keeps 31 December to its last minute.
    /// Days without months, or a grade that isn't reached, give no line.
    /// </summary>
    [Theory]
    [InlineData("2026/03/05 23:10", "\"start_time\": 22, \"end_time\": 26", true)]
    [InlineData("2026/03/05 01:59", "\"start_time\": 22, \"end_time\": 26", true)]
    [InlineData("2026/03/05 02:00", "\"start_time\": 22, \"end_time\": 26", false)]
    [InlineData("2026/12/25 12:00", "\"start_month\": 12, \"start_day\": 20, \"end_month\": 1, \"end_day\": 10", true)]
    [InlineData("2026/01/05 12:00", "\"start_month\": 12, \"start_day\": 20, \"end_month\": 1, \"end_day\": 10", true)]
    [InlineData("2026/01/10 00:01", "\"start_month\": 12, \"start_day\": 20, \"end_month\": 1, \"end_day\": 10", false)]
    [InlineData("2026/12/31 23:59", "\"start_month\": 12, \"start_day\": 1, \"end_month\": 12, \"end_day\": 31, \"end_time\": 24", true)]
    [InlineData("2026/03/05 12:00", "\"start_day\": 5, \"end_day\": 6", false)]
    [InlineData("2026/03/05 12:00", "\"required_grade\": 3", false)]
    public void A_line_is_said_in_its_own_time(string now, string row, bool isSaid)
    {
        using var world = new TestWorld(now, $$"""{ "voice_masters": [{ "unit_code": "a", "kind": 30, "message": "!", {{row}} }] }""");

        Assert.Equal(isSaid, VoiceManager.PickVoice(30, "a") is not null);
    }

    [Fact]
    public void Who_was_away_for_days_is_greeted_as_one_who_comes_back()
    {
        SettingsStore.Open(null);
        using var world = new TestWorld(
            "2026/04/01 12:00",
            """{ "voice_masters": [{ "unit_code": "a", "kind": 20, "message": "again" }, { "unit_code": "a", "kind": 270, "message": "at last" }] }"""
        );

        Assert.Equal("again", VoiceManager.PickVoice(20, "a")!.message);
        // Three days are not yet long enough. The next gap of four is, but only for a player who
        // has been here before; asking once records the visit, so the second call says "again".
        world.Pass(TimeSpan.FromDays(3));
        Assert.Equal("again", VoiceManager.PickVoice(20, "a")!.message);
        world.Pass(TimeSpan.FromDays(4));
        // Somebody else has never been here.
        SettingsStore.Player = 8;
        Assert.Equal("again", VoiceManager.PickVoice(20, "a")!.message);
        SettingsStore.Player = 0;
        Assert.Equal("at last", VoiceManager.PickVoice(20, "a")!.message);
        Assert.Equal("again", VoiceManager.PickVoice(20, "a")!.message);
    }

    [Fact]
    public void A_line_for_one_time_goes_first_and_only_once()
    {
        SettingsStore.Open(null);
        using var world = new TestWorld(
            masters: """{ "voice_masters": [{ "unit_code": "a", "kind": 30, "number": "1", "is_once_play": true, "start_month": 4, "start_day": 1, "end_month": 4, "end_day": 9, "message": "once" }] }"""
        );

        Assert.Equal("once", VoiceManager.PickVoice(30, "a")!.message);
        // The mark is kept under the kind 30 followed by the number 1 of the row.
        Assert.Equal(1, SettingsStore.GetInt("301", 0));
    }

    [Fact]
    public void A_feast_day_greets_each_player_once_and_again_next_year()
    {
        SettingsStore.Open(null);
        using var world = new TestWorld(
            "2026/12/24 20:00",
            """
            { "voice_masters": [
                { "unit_code": "a", "kind": 30, "message": "always" },
                { "unit_code": "a", "kind": 30, "number": "1", "is_once_play": true, "start_month": 12, "start_day": 24, "end_month": 12, "end_day": 25, "message": "feast" }
            ] }
            """
        );
        // A fixed seed makes the choice between the two lines the same in each run.
        App.Chance = new Random(1);
        string[] Greetings() => [.. Enumerable.Range(0, 20).Select(static _ => VoiceManager.PickVoice(30, "a")!.message)];

        foreach (int player in (int[])[1, 2])
        {
            SettingsStore.Player = player;
            // The first of twenty picks must be the feast line. The second twenty must contain the
            // ordinary one, which shows that the feast no longer pushes it aside.
            Assert.Equal("feast", Greetings()[0]);
            Assert.Contains("always", Greetings());
        }
        world.Pass(TimeSpan.FromDays(30));
        Assert.DoesNotContain("feast", Greetings());
        // 30 and 335 days make 365, so it is 24 December 2027 at 20:00. The player is still number
        // 2, who has heard the line a year ago and must hear it again.
        world.Pass(TimeSpan.FromDays(335));
        Assert.Equal("feast", Greetings()[0]);
    }
}
