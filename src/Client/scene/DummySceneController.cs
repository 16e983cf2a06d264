using Orvane.Core;

namespace Orvane.SceneController;

/// <summary>The empty scene between two others, for instance on the way from a scene back to itself.</summary>
public sealed class DummySceneController : SceneControllerBase
{
    public static void Load(Action? onBeforeEnter = null, Action? onEnterComplete = null) =>
        SceneLoader.Instance.LoadSceneAsync("Dummy", controller =>
        {
            ((DummySceneController)controller).isOnTheWay = true;
            if (onBeforeEnter is not null)
                controller.onBeforeEnter += onBeforeEnter;
            if (onEnterComplete is not null)
                controller.onEnterComplete += onEnterComplete;
        });

    public override string sceneName => "Dummy";

    public override string bgmName => bgmContinued;

    public override bool isHideWhenSceneLoaded => false;

    /// <summary>What should have followed does not come: nobody may be left where there is nothing.</summary>
    public override void GoOnAfterFailure()
    {
        if (isOnTheWay)
            App.LoadDefaultScene(false, false);
    }

    /// <summary>Something was to follow; a game that begins here waits for its first scene instead.</summary>
    private bool isOnTheWay;
}
