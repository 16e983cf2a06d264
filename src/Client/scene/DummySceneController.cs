using Orvane.Core;

namespace Orvane.SceneController;

/// <summary>The empty scene between two others, for instance on the way from a scene back to itself.</summary>
public sealed class DummySceneController : SceneControllerBase
{
    /// <param name="otherwise">Leads on when a request fails before the next scene; without it the player goes where he belongs.</param>
    public static void Load(Action? onBeforeEnter = null, Action? onEnterComplete = null, Action? otherwise = null) =>
        SceneLoader.Instance.LoadSceneAsync(SceneName.Dummy, controller =>
        {
            var dummy = (DummySceneController)controller;
            dummy.isOnTheWay = true;
            dummy.otherwise = otherwise;
            if (onBeforeEnter is not null)
                controller.onBeforeEnter += onBeforeEnter;
            if (onEnterComplete is not null)
                controller.onEnterComplete += onEnterComplete;
        });

    /// <summary>Opens a scene anew for something else, although the player may be in it already.</summary>
    public static void OpenAnew(string scene, Action open)
    {
        if (SceneLoader.Instance.currentSceneName == scene)
            Load(open);
        else
            open();
    }

    public override string sceneName => SceneName.Dummy;

    public override string bgmName => bgmContinued;

    public override bool isHideWhenSceneLoaded => false;

    /// <summary>What should have followed does not come: nobody may be left where there is nothing.</summary>
    public override void GoOnAfterFailure()
    {
        if (!isOnTheWay)
            return;
        // That may fail too.
        var next = otherwise ?? (static () => App.LoadDefaultScene(false, false));
        otherwise = null;
        next();
    }

    private Action? otherwise;

    /// <summary>Something was to follow; a game that begins here waits for its first scene instead.</summary>
    private bool isOnTheWay;
}
