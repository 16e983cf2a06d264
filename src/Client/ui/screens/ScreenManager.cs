namespace Orvane.SceneController;

/// <summary>Holds the layers in which full screens lie.</summary>
public sealed class ScreenManager : Component
{
    public static ScreenManager instance
    {
        get
        {
            if (_instance == null)
                _instance = Stage.Current.Root.GetBelow<ScreenManager>(hiddenToo: true);
            return _instance!;
        }
    }

    public Node behindHeaderParent => _behindHeaderParent;

    public Node mainCanvasParent => _mainCanvasParent;

    private static ScreenManager? _instance;

    [Bound]
    private Node _behindHeaderParent = null!;

    [Bound]
    private Node _mainCanvasParent = null!;
}
