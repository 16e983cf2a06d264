using Orvane.Core.AssetBundle;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.TapStart;
using Orvane.VO;
using Scenes.Shared;

namespace Orvane.Core;

// The way back to the title, where every fatal error ends.
public sealed partial class App
{
    /// <summary>Ends whatever runs and shows the title. On the title itself it only lets the player press buttons again.</summary>
    public static void ReturnToTitle()
    {
        CanvasModal.Instance.Hide();
        sceneLoader.HideHTTPConnectionModal();
        if (sceneLoader.currentSceneName == SceneName.TapStart && !OpeningMovieScreen.playedOP)
        {
            GoOnAfterFailure();
            return;
        }
        proxy.fayeProxy.Disconnect();
        sceneLoader.CancelLoadingAsset();
        AssetBundleManager.ResetAssetBundleLoader();
        sceneLoader.globalMenu.Dispose();
        sceneLoader.SetMainCanvasActive(true);
        Ways.Open(Place.Title);
        QuestPlayer.Instance.GoOnWithoutStory();
        QuestPlayer.Instance.Reset();
    }

    /// <summary>The player has read what failed, and stays where he is.</summary>
    public static void GoOnAfterFailure()
    {
        CanvasModal.Instance.Hide();
        // Nobody knows whether the next raid's room is still there: the player goes on without it.
        if (sceneLoader._reMatching)
        {
            proxy.matchingProxy.Leave();
            sceneLoader.EndReMatching();
        }
        // A story that was asked for comes no more: the back key is free again.
        sceneLoader.isLoading = sceneLoader.IsSwitching;
        // A story that leads into a battle leaves without it.
        if (!ScreenManager.isOpenAnyScreen)
            sceneLoader.ShowHeader();
        var scene = sceneLoader.GetCurrentController();
        if (!QuestPlayer.Instance.GoOnWithoutStory() && scene != null)
            scene.GoOnAfterFailure();
    }

    /// <summary>
    /// Nobody can do anything more in a scene that makes way for the title: what lies over it goes at once, and what it has asked for comes to nothing.
    /// </summary>
    internal static void EndSession()
    {
        loader.ForgetCalls();
        // Whoever waited for one of them will not come to lift the veil and the header's guard.
        sceneLoader._reMatching = false;
        CanvasModal.Instance.HideHeaderGuard();
        StoryManager.Instance.ForceStopStory();
        TutorialPlayer.instance.ForceStop();
        DialogManager.DestroyChildObjects();
    }

    /// <summary>The next login loads the master data anew. What the old scene has begun while it faded ends with it.</summary>
    internal static void Forget()
    {
        EndSession();
        sceneLoader.returnActionDic.Clear();
        StoryManager.Instance.HideBlackPanel();
        core.LeaveBattle();
        MasterAsset.Instance = new MasterAsset();
    }
}
