namespace Orvane.SceneController;

/// <summary>Holds the layers in which full screens lie.</summary>
public sealed class ScreenManager : Component
{
    public static ScreenManager instance => Stage.Only(ref _instance);

    public Node behindHeaderParent => _behindHeaderParent;

    public Node mainCanvasParent => _mainCanvasParent;

    private static ScreenManager? _instance;

    [Bound]
    private Node _behindHeaderParent = null!;

    [Bound]
    private Node _mainCanvasParent = null!;
}
