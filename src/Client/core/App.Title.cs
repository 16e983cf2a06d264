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
        LetGo();
        sceneLoader.HideHTTPConnectionModal();
        if (sceneLoader.currentSceneName == SceneName.TapStart && !OpeningMovieScreen.playedOP)
        {
            GoOnAfterFailure();
            return;
        }
        loader.ForgetCalls();
        proxy.fayeProxy.Disconnect();
        StoryManager.Instance.ForceStopStory();
        sceneLoader.CancelLoadingAsset();
        AssetBundleManager.ResetAssetBundleLoader();
        QuestPlayer.Instance.Reset();
        TutorialPlayer.instance.ForceStop();
        sceneLoader.globalMenu.Dispose();
        sceneLoader.SetMainCanvasActive(true);
        Ways.Open(Place.Title);
    }

    /// <summary>The player has read what failed, and stays where he is.</summary>
    public static void GoOnAfterFailure()
    {
        LetGo();
        var scene = sceneLoader.GetCurrentController();
        if (scene != null)
            scene.GoOnAfterFailure();
    }

    /// <summary>Whoever wanted to take guard and veil away himself will not come to it any more.</summary>
    private static void LetGo()
    {
        CanvasModal.Instance.Hide();
        proxy.userProxy.nonModalHide = false;
    }

    /// <summary>The next login loads the master data anew.</summary>
    internal static void Forget()
    {
        sceneLoader.returnActionDic.Clear();
        DialogManager.DestroyChildObjects();
        StoryManager.Instance.HideBlackPanel();
        MasterAsset.Instance = new MasterAsset();
    }
}
