using Engine;
using Orvane.SceneController;

namespace Client.Tests.scene;

/// <summary>A scene that tells what happens to it. Its file gives it its name.</summary>
public sealed class TestScene : SceneControllerBase
{
    /// <summary>What happened to all scenes: "First enters", "First quits" ...</summary>
    public static List<string> Story { get; } = [];

    public override DisplayType displayType => isBattle ? DisplayType.Battle : DisplayType.Main;

    public override string sceneName => place;

    public override string bgmName => bgmContinued;

    public override Action? returnThisScene => canReturn ? () => Orvane.Core.SceneLoader.Instance.LoadSceneAsync(place) : null;

    protected override void OnCreated()
    {
        base.OnCreated();
        onBeforeEnter += () => Story.Add($"{place} enters");
        onBeforeQuit += () => Story.Add($"{place} quits");
    }

    [Bound]
    private string place = "";

    [Bound]
    private bool isBattle;

    [Bound]
    private bool canReturn = true;
}
