using System.Collections.Concurrent;

namespace Engine;

// A screen that is large: everything it shows is decoded beside the main thread before it is built.
public sealed partial class AssetStore
{
    /// <summary>
    /// Gets ready what a template shows: the pictures, figures and places that its file, its styles and the templates in it name. They are
    /// decoded on other threads; the call comes later, once, on the main thread, unless the handle is disposed before.
    /// A template that is ready is handed over inside the call, and there is no handle.
    /// </summary>
    public IDisposable? LoadTemplate(string path, Action<Template> done) => LoadTemplate(path, done, Everyone);

    /// <summary>
    /// The same for a template that is needed later: what is on the screen meanwhile keeps moving, and this takes a little longer.
    /// It is built in a frame of its own, so that whoever is called then only copies it.
    /// </summary>
    public void PrepareTemplate(string path, Action<Template>? done = null) =>
        LoadTemplate(
            path,
            template =>
                stage.Post(() =>
                {
                    _ = template.Original;
                    if (done is not null)
                        stage.Post(() => done(template));
                }),
            Readers.ForEach
        );

    private delegate void ReadEach(IEnumerable<string> names, Action<string> read);

    /// <summary>With all processors: the player waits for nothing else.</summary>
    private static void Everyone(IEnumerable<string> names, Action<string> read) => Parallel.ForEach(names, read);

    private Request? LoadTemplate(string path, Action<Template> done, ReadEach readEach)
    {
        if (ready.TryGetValue(path, out var shown) && shown.All(name => IsThere(name) || IsFigureThere(name)))
        {
            done(Template(path));
            return null;
        }
        var handle = new Request();
        Action call = () =>
        {
            if (!handle.IsCancelled)
                done(Template(path));
        };
        if (awaited.TryGetValue(path, out var others))
        {
            awaited[path] = others + call;
            return handle;
        }
        awaited[path] = call;
        var wanted = new NamedAssets(this, folders, stage.Styles, [.. pictures.Keys.Where(IsThere), .. figures.Keys.Where(IsFigureThere)]);
        loads++;
        Read(() =>
        {
            try
            {
                wanted.Decode(path, readEach);
            }
            catch (Exception)
            {
                // What can't be read is reported when the template is built. Whoever waits for it gets the call all the same.
            }
            stage.Post(() =>
            {
                loads--;
                foreach (var (name, decoded) in wanted.Pictures)
                    Keep(name, decoded);
                foreach (var (name, sheet) in wanted.Figures)
                    Keep(name, sheet);
                ready[path] = [.. wanted.Names.Where(name => pictures.ContainsKey(name) || figures.ContainsKey(name))];
                awaited.Remove(path, out var calls);
                Stage.CallEach(calls);
            });
        });
        return handle;
    }

    /// <summary>Templates that are being got ready, with the calls that wait for them.</summary>
    private readonly Dictionary<string, Action> awaited = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Templates that were got ready, with the pictures that they show.</summary>
    private readonly Dictionary<string, string[]> ready = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Looks through content lines for names of assets. What is missing is left for the template itself to report.</summary>
    private sealed class NamedAssets(AssetStore store, AssetFolders folders, Styles styles, HashSet<string> known)
    {
        public ConcurrentDictionary<string, Decoded> Pictures { get; } = new(StringComparer.OrdinalIgnoreCase);

        public ConcurrentDictionary<string, FigureSheet> Figures { get; } = new(StringComparer.OrdinalIgnoreCase);

        public void Decode(string template, ReadEach readEach)
        {
            Include(template);
            readEach(names, Decode);

            void Decode(string name)
            {
                if (known.Contains(name) || folders.Find(name, ".png", ".webp") is null)
                    return;
                if (folders.Find(name, ".figure") is null)
                    Pictures[name] = store.Decode(name);
                else if (store.DecodeFigure(name) is { } sheet)
                    Figures[name] = sheet;
            }
        }

        /// <summary>All that it shows, whether it is there already or not.</summary>
        public IEnumerable<string> Names => names;

        private readonly HashSet<string> names = new(StringComparer.OrdinalIgnoreCase);
        private readonly HashSet<string> seen = [];

        private void Include(string template)
        {
            if (!seen.Add(template) || folders.Find(template, ".txt") is null)
                return;
            foreach (var line in store.ReadTemplate(template, []))
                Take(line);
        }

        private void Take(ContentLine line)
        {
            if (line is { First: "use", Words.Count: > 1 })
                Include(line.Words[1].Text);
            foreach (var setting in line.Settings)
            foreach (string value in Values.List(setting.Value))
                if (setting.Name != "style")
                    TakeName(value);
                else if (seen.Add("style " + value) && styles.Find(value) is { } style)
                    Take(style);
            foreach (var child in line.Children)
                Take(child);
        }

        private void TakeName(string value)
        {
            if (!value.Contains('/') || !names.Add(value))
                return;
            if (folders.Find(value, ".png", ".webp") is null && folders.Find(value, ".json") is { } place)
                names.UnionWith(SceneryPlan.PicturesOf(value, File.ReadAllBytes(place)));
        }
    }
}
