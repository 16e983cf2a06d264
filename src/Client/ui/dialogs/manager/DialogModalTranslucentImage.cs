/*
 * Copies three bound numbers onto the frosted glass when the component starts; later changes to
 * these fields do not reach the glass by themselves.
 */
namespace Orvane.SceneController;

/// <summary>Sets the tone of the frosted glass in a backdrop.</summary>
public sealed class DialogModalTranslucentImage : Component
{
    [Bound(Optional = true)]
    public FrostedGlass? translucentImage;

    [Bound]
    public float vibrancy = 1;

    [Bound]
    public float brightness;

    [Bound]
    public float flatten;

    protected override void OnStarted()
    {
        // The binding is optional, so a missing glass only logs an error and nothing is set.
        if (translucentImage == null)
        {
            Util.Utils.LogError("translucentImageがアタッチされていません");
            return;
        }
        translucentImage.Vibrancy = vibrancy;
        translucentImage.Brightness = brightness;
        translucentImage.Flatten = flatten;
    }
}
