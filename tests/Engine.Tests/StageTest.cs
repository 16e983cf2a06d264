namespace Engine.Tests;

/// <summary>A stage with a time that only moves when the test says so; what the program logs as an error fails the test.</summary>
public abstract class StageTest : IDisposable
{
    protected StageTest()
    {
        Stage = new Stage(Time, folders = new AssetFolders(folder));
        Log.Output = (level, text) =>
        {
            if (level != LogLevel.Info)
                Logged.Add(text);
        };
    }

    protected ManualTime Time { get; } = new();

    protected Stage Stage { get; }

    /// <summary>Warnings and errors. A test that expects some takes them out.</summary>
    protected List<string> Logged { get; } = [];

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
        Assert.Empty(Logged);
        GC.SuppressFinalize(this);
    }

    private readonly AssetFolders folders;
    private readonly string folder = Path.Combine(Path.GetTempPath(), "engine-" + Guid.NewGuid().ToString("N"));
}
