using System.Collections.Concurrent;
using System.Text.Json;

namespace Art;

/// <summary>
/// Brings a folder up to date with a list of packages: only what has changed since the last run is painted, on all cores.
/// The stamp names everything that the drawings are made of: while it stays, nothing has changed.
/// </summary>
internal sealed class Packer(string folder, IReadOnlyList<Package> packages, string stamp, Action<int, int, string>? tell = null)
{
    /// <summary>What lies in the folder: what it was made of, and for each package its hash and the ends of its files' names.</summary>
    private sealed record Ledger(string Stamp, Dictionary<string, Entry> Packages);

    private sealed record Entry(string Hash, string[] Files);

    private const string LedgerName = "art.json";

    private string LedgerPath => Path.Combine(folder, LedgerName);

    /// <summary>Returns how many packages had to be painted.</summary>
    public int Run()
    {
        var old = ReadLedger();
        if (
            old.Stamp == stamp
            && packages.All(package => old.Packages.TryGetValue(package.Path, out var entry) && Complete(package.Path, entry))
        )
        {
            return 0;
        }
        var entries = new ConcurrentDictionary<string, Entry>();
        int done = 0;
        int painted = 0;
        // Without a limit a busy machine gets more and more threads, each with a picture in hand.
        var limit = new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount };
        Parallel.ForEach(Partitioner.Create(packages, EnumerablePartitionerOptions.NoBuffering), limit, package =>
        {
            var draft = package.Prepare();
            if (old.Packages.TryGetValue(package.Path, out var entry) && entry.Hash == draft.Hash && Complete(package.Path, entry))
                entries[package.Path] = entry;
            else
            {
                entries[package.Path] = new(draft.Hash, Write(package.Path, draft));
                Interlocked.Increment(ref painted);
            }
            tell?.Invoke(Interlocked.Increment(ref done), packages.Count, package.Path);
        });
        foreach (var (path, entry) in old.Packages)
        {
            string[] kept = entries.TryGetValue(path, out var now) ? now.Files : [];
            foreach (string gone in entry.Files.Except(kept))
                File.Delete(Path.Combine(folder, path + gone));
        }
        var ledger = new Ledger(stamp, entries.OrderBy(entry => entry.Key, StringComparer.Ordinal).ToDictionary());
        File.WriteAllText(LedgerPath, JsonSerializer.Serialize(ledger));
        return painted;
    }

    private Ledger ReadLedger()
    {
        try
        {
            return JsonSerializer.Deserialize<Ledger>(File.ReadAllText(LedgerPath)) ?? new("", []);
        }
        catch (Exception error) when (error is IOException or JsonException)
        {
            return new("", []); // nothing there yet, or a run was cut short: everything is drawn
        }
    }

    private bool Complete(string path, Entry entry) => entry.Files.All(file => File.Exists(Path.Combine(folder, path + file)));

    private string[] Write(string path, Draft draft)
    {
        string target = Path.Combine(folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        var written = new List<string>();
        foreach (var (extension, content) in draft.Paint())
        {
            // Whole or not at all: a run may be cut short, and the first start's window takes its picture as soon as it is there.
            string file = target + extension;
            File.WriteAllBytes(file + ".new", content);
            File.Move(file + ".new", file, overwrite: true);
            written.Add(extension);
        }
        return [.. written];
    }
}
