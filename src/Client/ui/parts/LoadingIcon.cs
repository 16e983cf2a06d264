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
        foreach (var image in loadSubscriptions)
            image.ExpectNothing();
        loadSubscriptions.Clear();
    }

    /// <param name="image">Where the picture goes; a new one for the same place takes back the one before.</param>
    /// <param name="path">The picture's package.</param>
    /// <param name="shown">Runs when it is there.</param>
    protected void Load(Image? image, string path, Action? shown = null)
    {
        if (image == null)
            return;
        loadSubscriptions.Add(image);
        image.Enabled = false;
        image.WhenLoaded<Picture>(path, picture =>
        {
            image.Picture = picture;
            image.Enabled = true;
            shown?.Invoke();
        });
    }

    protected static void Cancel(Image image) => image.ExpectNothing();

    protected override void OnDestroyed() => DisposeLoadSubscription();

    /// <summary>Where pictures are awaited, or were.</summary>
    private readonly HashSet<Image> loadSubscriptions = [];
}
