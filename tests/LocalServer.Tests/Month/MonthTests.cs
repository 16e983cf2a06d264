using LocalServer.Presents;

namespace LocalServer.Tests.Month;

[Trait("Seconds", "90")]
public class MonthTests
{
    private const int Evenings = 30;

    /// <summary>How far chance takes a rank from what is promised.</summary>
    private const int RanksByChance = 3;

    [Fact]
    public async Task A_month_over_a_bad_line_loses_and_doubles_nothing_and_brings_what_is_promised()
    {
        await using var test = await TestServer.Start(ReadyPlayer.Fresh);
        using var regular = await Regular.Join(test, seed: 1);
        BadLine.Disturb(test.Server.Faults, seed: 1);
        var first = test.Time.GetUtcNow();
        Progress reached = null!;
        for (var evening = 0; evening < Evenings; evening++)
        {
            test.Time.Set(first.AddDays(evening));
            // Fails when his books and the server's differ.
            reached = await regular.SpendEvening();
            Assert.True(regular.NewToday > 0, $"nothing new on evening {evening + 1}");
            var rank = Progress.PromisedFor(evening + 1).Rank;
            Assert.True(Math.Abs(reached.Rank - rank) <= RanksByChance, $"rank {reached.Rank} of {rank} on evening {evening + 1}");
        }
        Assert.True(regular.Line.Repeated > 100);

        // What lies among the presents stands in no books until it is opened.
        var presents = await test.Act(regular.Client, static call => call.Records.Of<Present>(call.Player.Id));
        Assert.Empty(
            presents
                .Where(static present => present.Subject is not ("持ちきれなかった品" or "ガチャのおまけ"))
                .GroupBy(static present => (present.Subject, present.AttachCode, present.ExpiresAt.Date))
                .Where(static letters => letters.Count() > 1)
                .Select(static letters => letters.Key)
        );

        var promised = Progress.PromisedFor(Evenings);
        // By then he is half a rank ahead, and chance makes another half more or less of it.
        Assert.InRange(reached.SoulRank, promised.SoulRank - 1, promised.SoulRank + 2);
        Assert.InRange(reached.Affection, promised.Affection - 4, promised.Affection + 4);
        Assert.InRange(reached.Skills, promised.Skills - 1, promised.Skills);
    }
}
