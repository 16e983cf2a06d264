using Orvane.VO;

namespace Orvane.UI;

/// <summary>Keeps the camera that draws effects over dialogs on the panel that they belong to. Nothing opens it.</summary>
public sealed class EffectCameraScaler : Component
{
    protected override void OnUpdate()
    {
        if (_onModalCamera == null)
            _onModalCamera = Get<Camera>()!;
        float target = _panel.Height * _overlayCanvas.Scale.Y / 2 / Camera.UnitsInWorld;
        if (_onModalCamera.Size == target)
            return;
        Node.StagePosition = _panel.StagePosition;
        _onModalCamera.Size = _overlayCanvas.Height > GameInfoVO.SCREEN_HEIGHT ? target : HeightOf(_overlayCanvas);
    }

    /// <summary>May be left out for the one on the same object.</summary>
    [Bound(Optional = true)]
    private Camera? _onModalCamera;

    [Bound]
    private Node _overlayCanvas = null!,
        _panel = null!;

    /// <summary>How far the canvas's middle lies above the stage's lower edge.</summary>
    private static float HeightOf(Node canvas) => (canvas.StagePosition.Y + Stage.DesignSize.Y / 2) / Camera.UnitsInWorld;
}
