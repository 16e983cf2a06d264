using Engine;
using Orvane.SceneController;

namespace Client.Tests.scene;

/// <summary>A scene that tells what happens to it. Its file gives it its name.</summary>
public sealed class TestScene : SceneControllerBase
{
    /// <summary>What happened to all scenes: "First enters", "First quits" ...</summary>
    public static List<string> Story { get; } = [];

    public override DisplayType displayType => _isBattle ? DisplayType.Battle : DisplayType.Main;

    public override string sceneName => _place;

    public override string bgmName => bgmContinued;

    public override Action? returnThisScene => _canReturn ? () => Orvane.Core.SceneLoader.Instance.LoadSceneAsync(_place) : null;

    protected override void OnCreated()
    {
        base.OnCreated();
        onBeforeEnter += () => Story.Add($"{_place} enters");
        onBeforeQuit += () => Story.Add($"{_place} quits");
    }

    [Bound]
    private string _place = "";

    [Bound]
    private bool _isBattle;

    [Bound]
    private bool _canReturn = true;
}
