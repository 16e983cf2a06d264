namespace Orvane.Battle.UI;

/// <summary>A small cut-in of one picture. Nothing opens it; players see <see cref="CutIn"/>.</summary>
public sealed class ChainCutin : Component
{
    /// <summary>Seconds.</summary>
    public float animationDuration => Get<Animator>()!.Length;

    public void Play() => Node.Active = true;

    /// <summary>Its one picture comes from the template.</summary>
    public void SetFace() { }

    public void Stop()
    {
        Node.Active = false;
        _image.Picture = null;
    }

    [Bound]
    private Image _image = null!;
}
