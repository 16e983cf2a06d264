using LocalServer;
using LocalServer.Tests;
using LocalServer.Tests.Month;
using Orvane.Core;

namespace Benchmarks;

/// <summary>
/// Plays two months of evenings, or as many as are named, and prints how the fighters grew beside what is promised:
/// <c>./bench month [EVENINGS [FOLDER]]</c>. It fails when something was lost or doubled, or when an evening held nothing that he had not done before.
/// His game is kept in the folder, for <c>./play --data FOLDER</c>: what somebody meets who has played for weeks shows in no younger one.
/// </summary>
public sealed class MonthBenchmark : IBenchmark
{
    private const int Usual = 60;

    public string Name => "month";

    public bool OnlyByName => true;

    public IEnumerable<Figure> Measure(string[] arguments)
    {
        var evenings = arguments is [var count, ..] ? int.Parse(count) : Usual;
        var test = TestServer.Start(ReadyPlayer.Fresh).GetAwaiter().GetResult();
        try
        {
            using var regular = Regular.Join(test, seed: 1).GetAwaiter().GetResult();
            BadLine.Disturb(test.Server.Faults, seed: 1);
            var first = test.Time.GetUtcNow();
            var dull = new List<int>();
            for (var evening = 1; evening <= evenings; evening++)
            {
                test.Time.Set(first.AddDays(evening - 1));
                var (reached, promised) = (regular.SpendEvening().GetAwaiter().GetResult(), Progress.PromisedFor(evening));
                yield return Compare("rank", reached.Rank, promised.Rank);
                yield return Compare("soul-rank", reached.SoulRank, promised.SoulRank);
                yield return Compare("affection", reached.Affection, promised.Affection);
                yield return Compare("skills", reached.Skills, promised.Skills);
                yield return new($"evening-{evening}-new", regular.NewToday, "quests never won before");
                if (regular.NewToday == 0)
                    dull.Add(evening);

                Figure Compare(string what, double now, double then) =>
                    new($"evening-{evening}-{what}", now, FormattableString.Invariant($"of {then:0.#}"));
            }
            if (arguments is [_, var folder])
                Keep(test, regular, folder);
            if (dull.Count > 0)
                throw new InvalidOperationException("There was nothing new to do on the evenings " + string.Join(", ", dull));
        }
        finally
        {
            test.DisposeAsync().AsTask().GetAwaiter().GetResult();
        }
    }

    private static void Keep(TestServer test, Regular regular, string folder)
    {
        // A player without a name is asked for one, and whoever has had no lesson is led by the hand.
        test.Act(regular.Client, static call =>
            {
                call.Player.Name = "常連";
                call.Player.UnlockedTutorials.UnionWith(call.Masters.Get("ready_player_masters", "advanced").Numbers("unlocked_tutorials"));
            })
            .GetAwaiter()
            .GetResult();
        test.Stop().GetAwaiter().GetResult();
        var kept = Path.Combine(folder, "server");
        Directory.CreateDirectory(kept);
        foreach (var file in Directory.EnumerateFiles(test.Folder))
            File.Copy(file, Path.Combine(kept, Path.GetFileName(file)), overwrite: true);

        SettingsStore.Open(Path.Combine(folder, "settings"));
        LoginID.Instance.uuid = Regular.Device;
        LoginID.Instance.Save();
        SettingsStore.Open(null);
        Console.Error.WriteLine(
            FormattableString.Invariant(
                $"./play --data \"{folder}\" --date \"{test.Time.GetUtcNow().AddDays(1).ToLocalTime():yyyy-MM-dd HH:mm}\""
            )
        );
    }
}
