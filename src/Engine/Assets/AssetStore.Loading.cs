namespace Engine;

// Loading without holding up the frame, and giving back what is no longer needed.
public sealed partial class AssetStore
{
    /// <summary>
    /// Loads whatever lies at that path: a picture, a figure, a place or a template. The call comes inside this one when it is loaded already,
    /// otherwise later, once, on the main thread; with null when there is nothing.
    /// </summary>
    public void Load(string path, Action<object?> done)
    {
        if (figures.TryGetValue(path, out var known))
            done(known);
        else if (folders.Find(path, ".figure") is not null)
            LoadFigure(path, done);
        else if (folders.Find(path, ".txt") is not null)
            LoadTemplate(path, done);
        else if (folders.Find(path, ".png", ".webp") is not null)
            LoadPicture(path, done);
        else
            done(Scenery(path));
    }

    /// <summary>Forgets one picture or figure; those who show it keep it.</summary>
    public void Forget(string path)
    {
        figures.Remove(path);
        // To forget one of many on the same image would free nothing.
        if (pictures.TryGetValue(path, out var picture) && !picture.SharesItsImage)
            pictures.Remove(path);
    }

    private void LoadFigure(string path, Action<FigureSheet> done)
    {
        loads++;
        Task.Run(() =>
        {
            var decoded = DecodeFigure(path);
            stage.Post(() =>
            {
                loads--;
                if (!figures.ContainsKey(path) && decoded is not null)
                    figures[path] = decoded;
                done(Figure(path));
            });
        });
    }
}
