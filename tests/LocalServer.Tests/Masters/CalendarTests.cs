/*
 * Moves a clock through a span of days and checks which of the dated master rows are open, about
 * to end or about to begin. Samples.On gives the rows as they stand on one day, and
 * GameDay.LastReset finds the day whose rows still hold at an hour before the reset. The last test
 * compares the same event as seen from two neighbouring days.
 */
using LocalServer.Masters;
using Rules.Formulas;

namespace LocalServer.Tests.Masters;

public class CalendarTests
{
    private const int Days = 80;

    /// <summary>Lists whose rows name an end, though something of them should always be there.</summary>
    private static readonly string[] Constant = ["event_masters", "pvp_masters", "score_attack_term_masters", "battle_pass_masters"];

    [Fact]
    public void Whenever_one_plays_something_is_open_ends_soon_or_is_about_to_begin()
    {
        for (var day = 0; day < Days; day++)
        {
            var now = new DateTime(2026, 12, 1).AddDays(day);
            // If the reset lies between the two hours, midnight is checked against the rows of the
            // day before and five o'clock against those of the new day.
            foreach (var hour in (int[])[0, 5])
            {
                var time = now.AddHours(hour);
                // The day's rows stay until the reset.
                var masters = Samples.On(GameDay.LastReset(time, Samples.Masters.ResetTime).Date);
                foreach (var list in Constant)
                    Assert.True(masters.All(list).Any(row => row.IsOpen(time)), $"{list} has nothing on {time}");
                var events = masters.All("event_masters");
                // Rows without the time give null, which the pattern turns down like a time that
                // has passed. An event that ends in 15 days counts, one that ends in 15.5 does
                // not.
                Assert.True(events.Any(row => Left(row, "end_at", time) is > 0 and <= 15), $"Nothing ends after {time}");
                Assert.True(events.Any(row => Left(row, "beginning_at", time) is > 0 and <= 15), $"Nothing begins after {time}");
            }
        }
    }

    /// <summary>Two at once would hide one of them.</summary>
    [Fact]
    public void One_season_of_the_arena_follows_the_other()
    {
        for (var time = new DateTime(2026, 12, 1, 1, 0, 0); time < new DateTime(2027, 2, 20); time = time.AddHours(4))
        {
            var masters = Samples.On(GameDay.LastReset(time, Samples.Masters.ResetTime).Date);
            // Fails on none as well as on two, so gaps between seasons are caught too. Rows that
            // belong to an event section are not counted.
            Assert.Single(masters.All("pvp_masters"), row => row.Text("event_section_code").Length == 0 && row.IsOpen(time));
        }
    }

    /// <summary>Tickets are good for as long as the event's page can be seen, and a lock would say that they aren't.</summary>
    [Fact]
    public void An_events_lottery_is_never_locked_while_one_can_draw()
    {
        const int lottery = 20;
        for (var time = new DateTime(2026, 12, 1, 5, 0, 0); time < new DateTime(2027, 2, 20); time = time.AddDays(1))
        {
            var masters = Samples.On(time.Date);
            foreach (var door in masters.All("event_section_button_masters").Where(static row => row.Number("kind") == lottery))
            {
                var section = masters.Get("event_section_masters", door.Text("event_section_code"));
                var its = masters.Get("event_masters", section.Text("event_code"));
                // The span runs to close_at, both ends included. An event without one of the two
                // times is passed over, since a comparison with null is false.
                if (its.Time("beginning_at") <= time && time <= its.Time("close_at"))
                    Assert.True(door.IsOpen(time), $"{its.Text("name")} {time}");
            }
        }
    }

    [Fact]
    public void What_began_yesterday_is_a_day_older_today()
    {
        // Times written relative to today would move by a day between these two views, so equal
        // times show that the event stays where it is.
        var (today, tomorrow) = (Festival(new DateTime(2026, 4, 2)), Festival(new DateTime(2026, 4, 3)));
        Assert.Equal(today.Time("beginning_at"), tomorrow.Time("beginning_at"));
        Assert.Equal(today.Time("close_at"), tomorrow.Time("close_at"));
    }

    private static Row Festival(DateTime day) => Samples.On(day).Get("event_masters", "code_event_0001");

    /// <summary>
    /// In days with their fraction: negative once the time has passed, null where the row has none.
    /// </summary>
    private static double? Left(Row row, string name, DateTime now) => (row.Time(name) - now)?.TotalDays;
}
