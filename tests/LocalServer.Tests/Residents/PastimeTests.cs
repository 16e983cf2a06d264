/*
 * Walks Pastime.Done through ten days in half-hour steps and checks that its count never falls,
 * ends in a broad range and stands still outside the resident's hours.
 */
using LocalServer.Masters;
using LocalServer.Residents;

namespace LocalServer.Tests.Residents;

public class PastimeTests
{
    [Fact]
    public void What_residents_do_grows_with_the_clock_and_never_shrinks()
    {
        var row = Row.Of(("hours", new object[] { new object[] { 7, 9 }, new object[] { 20, 26 } }));
        var from = new DateTime(2026, 4, 1, 4, 0, 0);
        var before = 0;
        for (var now = from; now < from.AddDays(10); now = now.AddMinutes(30))
        {
            var done = Pastime.Done(1001, row, from, now, 100);
            Assert.True(done >= before);
            before = done;
        }
        Assert.InRange(before, 500, 1500);
        // 10:00 and 18:00 both lie between the spans 7–9 and 20–26.
        Assert.Equal(Pastime.Done(1001, row, from, from.AddHours(6), 100), Pastime.Done(1001, row, from, from.AddHours(14), 100));
    }
}
