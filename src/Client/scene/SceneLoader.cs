using Orvane.SceneController;

namespace Orvane.Core;

/// <summary>
/// Switches scenes behind a fade, keeps what a scene has loaded, and holds what outlives all scenes: the canvas that they lie in, the header,
/// the black layer and the connection veil.
/// </summary>
public sealed partial class SceneLoader : Component
{
    public static SceneLoader Instance => Stage.Only(ref instance);

    /// <summary>The scene that is shown, or the last one while the next is on its way.</summary>
    public string currentSceneName { get; private set; } = SceneName.Initialize;

    /// <summary>The scene before this one; the one in between and the battle do not count.</summary>
    public string preSceneName { get; private set; } = "";

    /// <summary>A switch of scenes is under way.</summary>
    public bool isLoading;

    /// <summary>The navigator of a message is being loaded; taps wait for it.</summary>
    public bool _loadNaviNpc;

    /// <summary>The battle returns to the map to join the next raid room: the veil stays until it has.</summary>
    public bool _reMatching;

    /// <summary>Runs once, when the next switch begins.</summary>
    public Action? _exitSceneAction;

    public Node mainCanvas => _mainCanvas;

    /// <summary>Holds the scene.</summary>
    public Node mainContentGO => _mainContent;

    public GlobalMenu globalMenu => _globalMenu;

    public Node globalMenuGO => _globalMenu.Node;

    public BlackOutInLayer blackOutInLayer => _blackOutInLayer;

    public HTTPConnectionModal httpConnectionModal => _httpConnectionModal;

    /// <summary>Holds presentations that cut into everything else.</summary>
    public Node cutInLayerGO => _cutInLayer;

    /// <summary>Pages about the enemies lie over the way into a battle.</summary>
    public partial bool IsShowingBattleTips { get; }

    public void ChangeMainContent(bool isShow) => _mainContent.Active = isShow;

    public void SetMainCanvasActive(bool isActive) => _mainCanvas.Active = isActive;

    /// <summary>Shows the header.</summary>
    public void EnterGrobalMenu() => globalMenu.headerGO.Active = true;

    /// <summary>Hides the header.</summary>
    public void QuitGlobalMenu() => globalMenu.headerGO.Active = false;

    public SceneControllerBase? GetCurrentController() => GetCurrentControllerBySceneName(currentSceneName);

    /// <summary>The controller of that name; any that there is when the name is unknown.</summary>
    public SceneControllerBase? GetCurrentControllerBySceneName(string name)
    {
        var scene = _mainContent.Find(name);
        var controller = scene == null ? null : scene.GetBelow<SceneControllerBase>(hiddenToo: true);
        return controller != null ? controller : _mainContent.GetBelow<SceneControllerBase>(hiddenToo: true);
    }

    /// <summary>Touches light up wherever the player puts his finger, unless something must be seen as it is.</summary>
    public void SetTapEffectEnable(bool enable) => _tapEffects.enableEffect = enable;

    public void PlayCurrentSceneBgm()
    {
        var controller = GetCurrentController();
        if (controller != null)
            controller.PlayBGM();
    }

    /// <summary>The piece that is on its way, whichever scene wants it.</summary>
    internal string? LoadingMusic { get; set; }

    private static SceneLoader? instance;

    [Bound]
    private Node _mainCanvas = null!;

    [Bound]
    private Node _mainContent = null!;

    [Bound]
    private Node _cutInLayer = null!;

    [Bound]
    private GlobalMenu _globalMenu = null!;

    [Bound]
    private BlackOutInLayer _blackOutInLayer = null!;

    [Bound]
    private HTTPConnectionModal _httpConnectionModal = null!;

    [Bound]
    private TapEffectParent _tapEffects = null!;
}
