using System.Numerics;
using Orvane.VO;

namespace Orvane.UI;

/// <summary>
/// Where a notch cuts into the screen, everything on its object becomes smaller and moves off it, the fighters of a battle too: they lie on the
/// same canvas.
/// </summary>
public class MyCanvasScaler : Component
{
    /// <summary>How much higher the screen is than the part of it that can be used.</summary>
    public float rate { get; private set; } = 1;

    /// <summary>What moves off the notch.</summary>
    public Node panelRT => Node;

    /// <summary>Covers what reaches out of the design area and would show beside it. Hidden where nothing is cut off; a canvas may do without.</summary>
    public Node? cullingLayer => _cullingLayer;

    public Node? top => BarNamed("Top");

    public Node? right => BarNamed("Right");

    public Node? bottom => BarNamed("Bottom");

    public Node? left => BarNamed("Left");

    /// <summary>Fits once more: for a screen that has changed.</summary>
    public void ReCanvasScaler() => StartRoutine(FitNextFrame());

    public void SettingCanvasScaler()
    {
        var screen = Stage.Screen;
        var safe = screen.SafeArea;
        float up = 0;
        rate = 1;
        // One that begins in the corner is cut at most where nothing is drawn anyway.
        bool isCut = new Vector2(safe.Left, safe.Bottom).Length() >= leastCut;
        if (isCut)
        {
            float height = Math.Abs(safe.Height - screen.Height) > leastCut ? safe.Height - margin : safe.Height;
            rate = screen.Height / height;
            up = safe.Bottom * 0.5f * GameInfoVO.SCREEN_HEIGHT / height;
        }
        Node.Scale = new(1 / rate);
        Node.Position = new(0, up / rate);
        if (_cullingLayer != null)
            _cullingLayer.Active = isCut;
    }

    protected override void OnStarted()
    {
        SettingCanvasScaler();
        ReCanvasScaler();
    }

    private const float leastCut = 0.01f;

    /// <summary>Pixels that stay free beside a notch.</summary>
    private const float margin = 20;

    [Bound(Optional = true)]
    private Node? _cullingLayer;

    private Node? BarNamed(string name) => _cullingLayer == null ? null : _cullingLayer.Find(name);

    private IEnumerator<Wait> FitNextFrame()
    {
        yield return Wait.Frame;
        SettingCanvasScaler();
    }
}
