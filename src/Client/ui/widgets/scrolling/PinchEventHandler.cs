using System.Numerics;
using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.Shared;

/// <summary>Enlarges its content between two limits, round the middle of the view.</summary>
public class PinchEventHandler : PointerEventHandlerBase
{
    /// <summary>How fast it enlarges.</summary>
    [Bound]
    public float multiPinchRate { get; set; } = 1;

    /// <summary>Never below 1, once it is set.</summary>
    public float minScale
    {
        set => _minScale = Math.Max(value, 1);
    }

    public float maxScale
    {
        set => _maxScale = value;
    }

    /// <summary>Two fingers enlarge it from now on.</summary>
    public void Initialize() => _onPinchAction = Pinch;

    /// <summary>Not enlarged, and from its left edge.</summary>
    public void ShowBeginning()
    {
        Stop();
        Content.Scale = Vector2.One;
        NormalizedPosition = Vector2.Zero;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Initialize();
    }

    private void Pinch(float steps)
    {
        if (DialogManager.isOpenAnyDialog || SceneLoader.Instance.globalMenu.IsChatOpen)
            return;
        Stop();
        float before = Content.Scale.X;
        float scale = Math.Max(_minScale, Math.Min(_maxScale, before + steps * scaleOfStep * multiPinchRate));
        Content.Scale = new(scale);
        Content.LocalPosition *= scale / before;
        NormalizedPosition = Vector2.Clamp(NormalizedPosition, Vector2.Zero, Vector2.One);
    }

    /// <summary>As much as two fingers that move apart by a hundred pixels.</summary>
    private const float scaleOfStep = 0.1f;

    [Bound]
    private float _minScale = 0.5f;

    [Bound]
    private float _maxScale = 1;
}
