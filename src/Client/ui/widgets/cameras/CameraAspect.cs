using Orvane.Util;

namespace Orvane.UI;

/// <summary>Gives its camera as much of the screen's height as belongs to the screen's shape, once when it starts.</summary>
public abstract class CameraAspect : Component
{
    /// <summary>Width by height of a screen that the view fills.</summary>
    protected abstract float WantedAspect { get; }

    /// <summary>Where the view begins, as a share of the screen's height.</summary>
    protected abstract float BottomFor(float windowAspect, float height);

    protected override void OnStarted()
    {
        if (Get<Camera>() == null)
            return;
        float windowAspect = Stage.Screen.Width / Stage.Screen.Height;
        float height = windowAspect / WantedAspect;
        Utils.Log("windowaspect:" + windowAspect);
        Utils.Log("scaleheight:" + height);
        float bottom = BottomFor(windowAspect, height);
        Node.Anchors = (new(0, bottom), new(1, bottom + height));
        Node.Position = Node.Extent = default;
    }
}

/// <summary>For the upper part of a divided screen.</summary>
public sealed class MainCameraAspect : CameraAspect
{
    protected override float WantedAspect => 16f / 9;

    protected override float BottomFor(float windowAspect, float height) => 0.75f * windowAspect + 0.5f - height;
}

/// <summary>For the lower part.</summary>
public sealed class MenuCameraAspect : CameraAspect
{
    protected override float WantedAspect => 16f / 15;

    protected override float BottomFor(float windowAspect, float height) => 0.5f - 0.75f * windowAspect;
}
