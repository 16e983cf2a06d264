using Orvane.Core;

namespace Scenes.Shared;

/// <summary>
/// Fits the camera that draws fighters over dialogs to the canvas. Nothing opens it; players see fighters who lie on the canvas themselves.
/// </summary>
public sealed class OnModalCameraResize : Component
{
    /// <summary>Once for each camera: it goes from what the camera shows now.</summary>
    public void Initialize()
    {
        if (_onModalCamera == null)
            _onModalCamera = Get<Camera>()!;
        defaultCameraSize = _onModalCamera.Size;
        _onModalCamera.Size = defaultCameraSize * SceneLoader.Instance.Node.Find("CullingLayer")!.Parent!.Scale.X;
    }

    /// <summary>May be left out for the one on the same object.</summary>
    [Bound(Optional = true)]
    private Camera? _onModalCamera;

    private float defaultCameraSize;
}
