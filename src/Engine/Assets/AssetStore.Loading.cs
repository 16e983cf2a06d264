using System.Collections.Concurrent;

namespace Engine;

// Loading without holding up the frame, and giving back what is no longer needed.
public sealed partial class AssetStore
{
    /// <summary>
    /// Loads whatever lies at that path: a picture, a figure, a place, a template or a sound. The call comes inside this one when it is loaded already,
    /// otherwise later, once, on the main thread; with null when there is nothing.
    /// </summary>
    public void Load(string path, Action<object?> done)
    {
        if (IsFigureThere(path))
            done(figures[path]);
        else if (folders.Find(path, ".figure") is not null)
            LoadFigure(path, done);
        else if (folders.Find(path, ".txt") is not null)
            LoadTemplate(path, done);
        else if (folders.Find(path, ".png", ".webp") is not null)
            LoadPicture(path, done);
        else if (folders.Find(path, ".ogg") is { } file)
            LoadSound(path, file, done);
        else if (folders.Find(path, ".json") is { } place)
            LoadScenery(path, place, done);
        else
            done(null);
    }

    /// <summary>Forgets one picture or figure; those who show it keep it.</summary>
    public void Forget(string path)
    {
        if (figures.Remove(path, out var figure) && figure.Image is { } image)
            Pixels.LetGo(image);
        // To forget one of many on the same page would free nothing.
        if (!pictures.TryGetValue(path, out var picture) || picture.Pixels is AtlasPage)
            return;
        pictures.Remove(path);
        Pixels.LetGo(picture.Pixels);
    }

    /// <summary>New files have come: what was missing may be there now.</summary>
    public void LookAgain()
    {
        folders.Refresh();
        foreach (string path in missing)
        {
            pictures.Remove(path);
            figures.Remove(path);
        }
        missing.Clear();
    }

    /// <summary>
    /// Reads inside the call what somebody loads, in place of beside the main thread; he gets it with the next frame all the same. So a player without
    /// a window takes the same course each time, however busy the machine is.
    /// </summary>
    public bool ReadsAtOnce { get; set; }

    private void Read(Action read)
    {
        if (ReadsAtOnce)
            read();
        else
            Readers.Run(read);
    }

    private void LoadFigure(string path, Action<FigureSheet> done)
    {
        loads++;
        Read(() =>
        {
            var decoded = DecodeFigure(path);
            stage.Post(() =>
            {
                loads--;
                if (decoded is not null)
                    Keep(path, decoded);
                done(Figure(path));
            });
        });
    }

    private void LoadScenery(string path, string file, Action<object?> done)
    {
        var there = pictures.Keys.Where(IsThere).ToHashSet(StringComparer.OrdinalIgnoreCase);
        loads++;
        Read(() =>
        {
            var decoded = new ConcurrentDictionary<string, Decoded>();
            // A place that can't be read is reported when it is put together.
            var names = Readable(file, () => SceneryPlan.PicturesOf(path, File.ReadAllBytes(file))) ?? [];
            Readers.ForEach(names.Distinct().Where(name => !there.Contains(name)), name => decoded[name] = Decode(name));
            stage.Post(() =>
            {
                loads--;
                foreach (var (name, picture) in decoded)
                    Keep(name, picture);
                done(Scenery(path));
            });
        });
    }

    /// <summary>Sounds that somebody still holds are not decoded twice; nobody else keeps them.</summary>
    private readonly Dictionary<string, WeakReference<SoundClip>> sounds = new(StringComparer.OrdinalIgnoreCase);

    private void LoadSound(string path, string file, Action<object?> done)
    {
        if (sounds.TryGetValue(path, out var held) && held.TryGetTarget(out var known))
        {
            done(known);
            return;
        }
        loads++;
        if (ReadsAtOnce)
            Open();
        else
            Task.Run(Open);

        void Open()
        {
            var clip = Readable(file, () => SoundClip.Open(file));
            stage.Post(() =>
            {
                loads--;
                if (clip is not null)
                    sounds[path] = new(clip);
                done(clip);
            });
        }
    }
}
