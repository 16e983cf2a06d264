/*
 * Checks that App.Now follows the machine's clock from the time the server told, but never falls
 * behind that time.
 */
using Orvane.Core;

namespace Client.Tests.core;

public sealed class ClockTests : IDisposable
{
    private readonly Machine machine = new();

    public ClockTests()
    {
        App.Clock = machine;
        ServerConfig.Instance = new ServerConfig();
        ServerConfig.Instance.SetServerTime("2026/04/01 23:00:00");
    }

    public void Dispose()
    {
        // The clock and the configuration are shared by all tests, so both are put back.
        App.Clock = TimeProvider.System;
        ServerConfig.Instance = new ServerConfig();
    }

    [Theory]
    [InlineData(8, "2026/04/02 07:00")]
    [InlineData(-8, "2026/04/01 23:00")]
    public void The_servers_time_goes_on_while_the_machine_sleeps_and_nobody_sets_it_back(int hours, string now)
    {
        // Eight hours on, 23:00 becomes 07:00 of the next day; eight hours back, it stays 23:00.
        machine.Now += TimeSpan.FromHours(hours);

        Assert.Equal(DateTime.Parse(now), App.Now);
    }

    /// <summary>What counts its seconds stands still while it sleeps.</summary>
    private sealed class Machine : TimeProvider
    {
        public DateTimeOffset Now { get; set; } = new(2026, 4, 1, 20, 0, 0, TimeSpan.Zero);

        public override DateTimeOffset GetUtcNow() => Now;

        /// <summary>
        /// Stands still, so only GetUtcNow can tell of the hours slept.
        /// </summary>
        public override long GetTimestamp() => 0;
    }
}
