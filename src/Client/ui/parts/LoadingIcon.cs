using Orvane.Core;

namespace Scenes.Shared.Icon;

/// <summary>
/// An icon whose pictures are loaded by their package names. Until one is there nothing is shown in its place, never the picture before it.
/// </summary>
public abstract class LoadingIcon : Component
{
    /// <summary>Takes back all pictures that are on their way.</summary>
    public void DisposeLoadSubscription()
    {
        foreach (var pending in _loadSubscriptions)
            pending.Handle?.Dispose();
        _loadSubscriptions.Clear();
    }

    /// <param name="image">Where the picture goes; a new one for the same place takes back the one before.</param>
    /// <param name="path">The picture's package.</param>
    /// <param name="shown">Runs when it is there.</param>
    protected void Load(Image? image, string path, Action? shown = null)
    {
        if (image == null)
            return;
        Cancel(image);
        image.Enabled = false;
        var pending = new Pending(image);
        _loadSubscriptions.Add(pending);
        pending.Handle = SceneLoader.Instance.LoadAssetBundleAsync<Picture>(path, Show);

        void Show(Picture picture)
        {
            _loadSubscriptions.Remove(pending);
            if (image == null)
                return;
            image.Picture = picture;
            image.Enabled = true;
            shown?.Invoke();
        }
    }

    protected void Cancel(Image image)
    {
        var pending = _loadSubscriptions.Find(pending => ReferenceEquals(pending.Image, image));
        if (pending is null)
            return;
        pending.Handle?.Dispose();
        _loadSubscriptions.Remove(pending);
    }

    protected override void OnDestroyed() => DisposeLoadSubscription();

    private readonly List<Pending> _loadSubscriptions = [];

    private sealed class Pending(Image image)
    {
        public Image Image => image;

        public IDisposable? Handle { get; set; }
    }
}
