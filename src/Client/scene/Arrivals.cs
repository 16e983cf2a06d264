using System.Runtime.CompilerServices;

namespace Orvane.Core;

/// <summary>
/// What comes to its place when it is loaded. The last thing asked for a place is the one that it gets, however late the others come, and nothing comes to
/// a place that has gone.
/// </summary>
public static class Arrivals
{
    /// <summary>Shows what it showed before until the picture is there.</summary>
    public static void DrawWhenLoaded(this Image place, string path) => place.WhenLoaded<Picture>(path, picture => place.Picture = picture);

    /// <summary>Hides the place until its picture is there.</summary>
    /// <param name="shown">Runs then.</param>
    public static void ShowWhenLoaded(this Image place, string path, Action? shown = null)
    {
        place.Node.Active = false;
        place.WhenLoaded<Picture>(path, picture =>
        {
            place.Picture = picture;
            place.Node.Active = true;
            shown?.Invoke();
        });
    }

    /// <param name="path">A package name; without one nothing comes, nor what was asked for before.</param>
    public static void WhenLoaded<T>(this Component place, string path, Action<T> arrived)
        where T : class
    {
        place.ExpectNothing();
        if (path.Length == 0)
            return;
        var wish = SceneLoader.Instance.LoadAssetBundleAsync<T>(
            path,
            asset =>
            {
                if (place != null)
                    arrived(asset);
            },
            place: place
        );
        if (wish is not null)
            wishes.Add(place, wish);
    }

    /// <summary>As <see cref="WhenLoaded"/>; what takes time comes behind the veil, so that nothing is tapped meanwhile.</summary>
    public static void AwaitBehindVeil<T>(this Component place, string path, Action<T> arrived)
        where T : class
    {
        place.ExpectNothing();
        if (path.Length == 0)
            return;
        var veil = new Veil();
        veil.Wish = SceneLoader.Instance.LoadAssetBundleAsync<T>(
            path,
            asset =>
            {
                veil.Lift();
                if (place != null)
                    arrived(asset);
            },
            veil.Lift,
            place
        );
        if (veil.Wish is null)
            return;
        veil.Fall();
        wishes.Add(place, veil);
    }

    /// <summary>Takes back what the place waits for.</summary>
    public static void ExpectNothing(this Component place)
    {
        if (wishes.TryGetValue(place, out var wish))
            wish.Dispose();
        wishes.Remove(place);
    }

    private static readonly ConditionalWeakTable<Component, IDisposable> wishes = [];

    /// <summary>Covers the screen while something is awaited, unless it is covered already: whoever did that uncovers it.</summary>
    private sealed class Veil : IDisposable
    {
        public IDisposable? Wish { get; set; }

        public void Fall()
        {
            isDown = !SceneLoader.Instance.httpConnectionModalIsActive;
            if (isDown)
                SceneLoader.Instance.ShowHTTPConnectionModal(AppLoader.MODAL_TYPE.NORMAL);
        }

        public void Lift()
        {
            // On the way to another scene it is that one's.
            if (isDown && !SceneLoader.Instance.IsSwitching)
                SceneLoader.Instance.HideHTTPConnectionModal();
            isDown = false;
        }

        public void Dispose()
        {
            Wish?.Dispose();
            Lift();
        }

        private bool isDown;
    }
}
