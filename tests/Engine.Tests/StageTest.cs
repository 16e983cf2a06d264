namespace Engine.Tests;

/// <summary>A stage with a time that only moves when the test says so; what the program logs as an error fails the test.</summary>
public abstract class StageTest : IDisposable
{
    protected StageTest()
    {
        FontShelf.Shared.Folder = TestFiles.Fonts;
        Stage = new Stage(Time, folders = new AssetFolders(folder));
        Log.Output = (kind, text) =>
        {
            if (kind != LogKind.Log)
                Logged.Add(text);
        };
    }

    protected ManualTime Time { get; } = new();

    protected Stage Stage { get; }

    /// <summary>Warnings and errors. What a test doesn't <see cref="Expect"/> fails it.</summary>
    protected List<string> Logged { get; } = [];

    /// <summary>Takes out one entry for each of these parts of its text, which must be there.</summary>
    protected void Expect(params string[] parts)
    {
        foreach (string part in parts)
        {
            int place = Logged.FindIndex(entry => entry.Contains(part));
            Assert.True(place >= 0, $"Nobody has logged '{part}', only: {string.Join('\n', Logged)}");
            Logged.RemoveAt(place);
        }
    }

    /// <summary>Lets some time pass and plays one frame.</summary>
    protected void Frame(double seconds = 1.0 / 60)
    {
        Time.Advance(seconds);
        Stage.Frame();
    }

    /// <summary>Writes a content file into the stage's folder.</summary>
    protected void Write(string path, string text)
    {
        string file = PathOf(path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
        folders.Refresh();
    }

    protected string PathOf(string path) => Path.Combine(folder, path);

    public void Dispose()
    {
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
        Assert.True(Logged.Count == 0, string.Join("\n", Logged));
        GC.SuppressFinalize(this);
    }

    private readonly AssetFolders folders;
    private readonly string folder = Path.Combine(Path.GetTempPath(), "engine-" + Guid.NewGuid().ToString("N"));
}
