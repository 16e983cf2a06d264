using System.Collections.Concurrent;
using System.Net;
using System.Net.Http.Headers;

namespace Orvane.Core.AssetBundle;

/// <summary>
/// Fetches files beside the game. It can be paused and goes on where it was, also within a file; what arrives damaged is fetched again.
/// </summary>
public sealed class PackageDownload(IReadOnlyList<PackageFile> packages, string host, string folder)
{
    /// <summary>How many packages are downloaded at the same time.</summary>
    public const int MAX_PARALLEL_LOAD_NUM = 30;

    public long Size { get; } = packages.Sum(static package => package.size);

    /// <summary>How many of the files have been fetched or given up, from 0 to 1.</summary>
    public float Progress => packages.Count == 0 ? 1 : (float)finished.Count / packages.Count;

    /// <summary>Everything was fetched or given up.</summary>
    public bool IsDone => isDone;

    public bool IsPaused => running is null && !IsDone;

    /// <summary>What could not be had, after several tries.</summary>
    public IReadOnlyCollection<PackageFile> Failed => failed;

    /// <summary>Begins or goes on.</summary>
    public void Resume()
    {
        if (running is not null || IsDone)
            return;
        running = new CancellationTokenSource();
        var token = running.Token;
        // The run before may still hold a file.
        last = last.ContinueWith(_ => Run(token), TaskScheduler.Default).Unwrap();
    }

    public void Pause()
    {
        running?.Cancel();
        running = null;
    }

    internal static HttpClient Client(string url) => new Uri(url).IsLoopback ? local.Value : remote.Value;

    private const int tries = 3;

    /// <summary>A host that says nothing for so long is given up.</summary>
    internal static readonly TimeSpan longestSilence = TimeSpan.FromSeconds(30);

    private static readonly Lazy<HttpClient> remote = new(static () => new HttpClient());
    private static readonly Lazy<HttpClient> local = new(static () => new HttpClient(new SocketsHttpHandler { UseProxy = false }));

    private readonly ConcurrentDictionary<string, bool> finished = new();
    private readonly ConcurrentBag<PackageFile> failed = [];
    private CancellationTokenSource? running;
    private Task last = Task.CompletedTask;
    private volatile bool isDone;

    private async Task Run(CancellationToken pause)
    {
        try
        {
            var left = packages.Where(package => !finished.ContainsKey(package.name)).ToList();
            var width = new ParallelOptions { MaxDegreeOfParallelism = MAX_PARALLEL_LOAD_NUM, CancellationToken = pause };
            await Parallel.ForEachAsync(left, width, async (package, token) => await Fetch(package, token));
            isDone = true;
        }
        catch (OperationCanceledException)
        {
            // Paused.
        }
    }

    private async Task Fetch(PackageFile package, CancellationToken pause)
    {
        string file = Path.Combine(folder, package.name);
        for (int attempt = 0; attempt < tries; attempt++)
            if (await TryFetch(package, file, pause))
            {
                finished[package.name] = true;
                return;
            }
        failed.Add(package);
        finished[package.name] = false;
    }

    private async Task<bool> TryFetch(PackageFile package, string file, CancellationToken pause)
    {
        string part = file + ".part";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            await Receive(package, part, pause);
            if (PackageCatalogue.Matches(part, package))
            {
                File.Move(part, file, overwrite: true);
                return true;
            }
            File.Delete(part);
        }
        catch (Exception failure)
            when (failure is HttpRequestException or IOException or UnauthorizedAccessException
                || (failure is OperationCanceledException && !pause.IsCancellationRequested)
            )
        {
            Log.Info($"'{package.name}' did not arrive: {failure.Message}");
        }
        return false;
    }

    /// <summary>Goes on behind what has arrived before.</summary>
    private async Task Receive(PackageFile package, string part, CancellationToken pause)
    {
        string url = $"{host}/{string.Join('/', package.name.Split('/').Select(Uri.EscapeDataString))}";
        using var request = new HttpRequestMessage(HttpMethod.Get, url);
        await using var target = new FileStream(part, FileMode.OpenOrCreate, FileAccess.Write);
        if (target.Length > 0 && target.Length < package.size)
            request.Headers.Range = new RangeHeaderValue(target.Length, null);
        using var answer = await Client(url).SendAsync(request, HttpCompletionOption.ResponseHeadersRead, pause);
        answer.EnsureSuccessStatusCode();
        if (answer.StatusCode != HttpStatusCode.PartialContent)
            target.SetLength(0);
        target.Seek(0, SeekOrigin.End);
        // What is longer than was promised might never end.
        await Copy(answer, target, package.size, pause);
    }

    /// <summary>Takes what the host sends, for as long as it sends anything.</summary>
    internal static async Task Copy(HttpResponseMessage answer, Stream target, long most, CancellationToken stop)
    {
        await using var source = await answer.Content.ReadAsStreamAsync(stop);
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(stop);
        byte[] block = new byte[64 * 1024];
        int read;
        do
        {
            patience.CancelAfter(longestSilence);
            read = await source.ReadAsync(block, patience.Token);
            await target.WriteAsync(block.AsMemory(0, read), stop);
        } while (read > 0 && target.Length <= most);
    }
}
