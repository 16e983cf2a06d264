using Orvane.Core;

namespace Orvane.SceneController;

/// <summary>The empty scene between two others, for instance on the way from a scene back to itself.</summary>
public sealed class DummySceneController : SceneControllerBase
{
    public static void Load(Action? onBeforeEnter = null, Action? onEnterComplete = null) =>
        SceneLoader.Instance.LoadSceneAsync("Dummy", controller =>
        {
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
        if (App.loader.IsLoggedIn)
            App.LoadDefaultScene(false, false);
        else
            App.ReturnToTitle();
    }
}
