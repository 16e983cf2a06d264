namespace Scenes.Shared.Icon;

/// <summary>An icon whose picture is loaded by its package name. Until it is there nothing is shown, never the picture before it.</summary>
public abstract class LoadingIcon : Component
{
    /// <summary>Takes back the picture that is on its way.</summary>
    public void DisposeLoadSubscription()
    {
        _loadSubscription?.Dispose();
        _loadSubscription = null;
    }

    protected void Load(Image? image, string path)
    {
        DisposeLoadSubscription();
        if (image == null)
            return;
        image.Enabled = false;
        _loadSubscription = Stage.Assets.LoadPicture(path, Show);

        void Show(Picture picture)
        {
            if (image == null)
                return;
            image.Picture = picture;
            _loadSubscription = null;
            image.Enabled = true;
        }
    }

    protected override void OnDestroyed() => DisposeLoadSubscription();

    private IDisposable? _loadSubscription;
}
