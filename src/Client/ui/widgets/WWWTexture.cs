using Orvane.Core;

namespace Orvane.UI;

/// <summary>
/// Shows a picture from an address. Those that it has had once it keeps; a placeholder stands for one that can't be had.
/// </summary>
public sealed class WWWTexture : Component
{
    /// <summary>
    /// A routine that the caller runs on one of its own components. A picture that is known already calls nobody back, a missing one
    /// (404) <paramref name="errorcallback"/>, anything else <paramref name="callback"/>.
    /// </summary>
    public IEnumerator<Wait> SetTexture(string url, Action? callback = null, Action? errorcallback = null)
    {
        wanted = url;
        Show(null, placeholder: false);
        if (cachedSpriteDic.TryGetValue(url, out var known))
        {
            Show(known, placeholder: false);
            yield break;
        }
        var request = ServerRequest.Start(url, new Dictionary<string, string>());
        wwwGetters.Add(request);
        double latest = Stage.Clock.Real + patience;
        yield return Wait.Until(() => request.isDone || Stage.Clock.Real >= latest);
        wwwGetters.Remove(request);
        if (!request.isDone)
            request.Abandon();
        Picture? picture = null;
        if (request.isDone && request.error.Length == 0 && Stage.Assets.TryReceive(url, request.bytes))
        {
            Stage.Assets.LoadPicture(url, read => picture = read);
            yield return Wait.Until(() => picture is not null);
            cachedSpriteDic[url] = picture!;
        }
        // A slow answer must not cover a picture that was asked for after it.
        if (wanted == url)
            Show(picture, placeholder: picture is null);
        (request.isDone && request.error == "404 Not Found" ? errorcallback : callback)?.Invoke();
    }

    /// <summary>Forgets the pictures, and what is still on its way.</summary>
    public void Dispose()
    {
        cachedSpriteDic.Clear();
        foreach (var request in wwwGetters)
            request.Abandon();
        wwwGetters.Clear();
    }

    protected override void OnDestroyed() => Dispose();

    /// <summary>Seconds of real time that a picture may take. Pages wait for theirs.</summary>
    private const double patience = 20;

    /// <summary>Shown when there is no picture.</summary>
    [Bound(Optional = true)]
    private Node? _dummyImage;

    private readonly Dictionary<string, Picture> cachedSpriteDic = [];
    private readonly List<ServerRequest> wwwGetters = [];
    private string wanted = "";

    private void Show(Picture? picture, bool placeholder)
    {
        var image = Get<Image>()!;
        image.Picture = picture;
        image.Colour = picture is null ? Colour.Clear : Colour.White;
        image.Enabled |= picture is not null;
        if (_dummyImage != null)
            _dummyImage.Active = placeholder;
    }
}
