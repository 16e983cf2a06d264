using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using static Orvane.Core.Tutorial.TutorialDatas;

namespace Orvane.Core;

// The way from one scene to the next: black, the old one goes, the new one is loaded with what it asks for, and enters.
public sealed partial class SceneLoader
{
    /// <summary>From the first fade until the next scene has entered.</summary>
    public bool IsSwitching { get; private set; }

    /// <summary>Opens a scene. The scene that is shown already only closes its screens, except the title and the garden, which begin anew.</summary>
    /// <param name="newSceneName">The name of its file in <c>content/scenes</c>.</param>
    /// <param name="beforeEnterCallback">Runs when all is loaded, just before the scene enters.</param>
    public void LoadSceneAsync(string newSceneName, Action<SceneControllerBase>? beforeEnterCallback = null) =>
        LoadSceneAsync(newSceneName, null, beforeEnterCallback);

    /// <param name="newSceneName">The name of its file in <c>content/scenes</c>.</param>
    /// <param name="assetBundleLoadCallback">Adds what the scene needs to <see cref="loadAssetBundleNameList"/>.</param>
    /// <param name="beforeEnterCallback">Runs when all is loaded, just before the scene enters.</param>
    public void LoadSceneAsync(
        string newSceneName,
        Action<SceneControllerBase>? assetBundleLoadCallback,
        Action<SceneControllerBase>? beforeEnterCallback
    )
    {
        if (newSceneName == SceneName.Initialize)
            return;
        // Something that was begun before the way back to the title wants to go on: the session that it belongs to is over.
        if (currentSceneName == title && newSceneName != title && MasterAsset.Instance.masterVO is null)
            return;
        // At once, and again when the way there is free: the scene that comes before may have begun something.
        if (newSceneName == title)
            App.EndSession();
        if (IsSwitching)
        {
            // Two taps in one moment: the later wish is granted when the first has arrived. Only the title is never passed by: it ends the session.
            if (destination == title)
                return;
            destination = newSceneName;
            next = () => LoadSceneAsync(newSceneName, assetBundleLoadCallback, beforeEnterCallback);
            return;
        }
        if (newSceneName == currentSceneName && !SceneTraits.Of(newSceneName).BeginsAnew)
        {
            Stay(beforeEnterCallback);
            return;
        }
        if (!Stage.Assets.Has("scenes/" + newSceneName))
        {
            // Names come from the code alone: whoever gets here has misspelt one, and the player stays where he is.
            Log.Error($"There is no scene '{newSceneName}'.");
            return;
        }
        destination = newSceneName;
        IsSwitching = isLoading = true;
        globalMenu.CloseChatWindow();
        var switching = new Switch(newSceneName, assetBundleLoadCallback, beforeEnterCallback);
        ChangeMainContent(true);
        isSettingReturnAction = false;
        OpenEventAreas();
        var leave = _exitSceneAction;
        _exitSceneAction = null;
        // Whoever is on his way to the title has no session any more in which to save anything.
        if (newSceneName != title)
            Stage.CallEach(leave);
        if (currentSceneName == SceneName.Initialize || blackOutInLayer.IsBlackOut)
        {
            QuitCurrentScene(switching);
            return;
        }
        // Dialogs lie over the darkness: they take no taps either while it falls.
        App.SetPossibleAndroidBackAction(false);
        httpConnectionModal.Hold();
        blackOutInLayer.BlackOut(() => QuitCurrentScene(switching));
    }

    /// <summary>Shows the first scene of a run at once, without a fade.</summary>
    public void Begin(string sceneName)
    {
        // The game's first scene only opens the title, whose entrance sets the back key free.
        App.SetPossibleAndroidBackAction(sceneName != SceneName.Initialize);
        _mainContent.ClearChildren();
        var controller = CreateScene(sceneName);
        ShowHeaderIn(sceneName);
        if (controller != null)
            controller.EnterAtOnce();
    }

    private sealed record Switch(string SceneName, Action<SceneControllerBase>? Loaded, Action<SceneControllerBase>? BeforeEnter);

    private const string title = SceneName.TapStart;

    private Action? next;

    /// <summary>Where the switch that is under way, or the wish that waits for it, leads in the end.</summary>
    private string destination = "";

    private void Stay(Action<SceneControllerBase>? beforeEnterCallback)
    {
        var controller = GetCurrentController();
        if (currentSceneName == SceneName.World && beforeEnterCallback is not null && controller != null)
        {
            beforeEnterCallback(controller);
            return;
        }
        if (blackOutInLayer.IsBlackOut)
            blackOutInLayer.BlackIn();
        // Whoever asked the server on the way may have left it up for the scene that follows: none does.
        HideHTTPConnectionModal();
        ScreenManager.CloseAllScreen();
    }

    /// <summary>An event may have begun since the login: its areas open with the next scene.</summary>
    private void OpenEventAreas()
    {
        bool isLoggedIn = currentSceneName is not (SceneName.Initialize or SceneName.TapStart) && App.loader.IsLoggedIn;
        if (isLoggedIn && HasHad(KIND.UNIT) && MasterVO.Instance.event_masters.Exists(row => row.isOpen))
            App.proxy.areaProxy.OpenEventArea(static () => Utils.Log("イベント開催時間になったのでエリア開放"));
    }

    /// <summary>The pictures of the next tips come with the scene, so that the veil never waits for them.</summary>
    private void ListNextTips()
    {
        foreach (bool isEvent in new[] { false, true })
            if (App.core.tips.NextDownloadImagePath(isEvent) is { Length: > 0 } path)
                loadAssetBundleNameList.Add(path);
    }

    private void QuitCurrentScene(Switch switching)
    {
        if (currentSceneName != SceneName.Initialize)
        {
            ShowHTTPConnectionModal(
                IsShowingBattleTips ? AppLoader.MODAL_TYPE.NORMAL : SceneTraits.VeilBetween(currentSceneName, switching.SceneName)
            );
            IsVeiledOnTheWay = true;
        }
        var old = GetCurrentController();
        RecordReturnAction(old, switching.SceneName);
        if (old == null)
        {
            OnCompleteQuitCurrentScene(switching, old);
            return;
        }
        old.onQuitComplete += () => OnCompleteQuitCurrentScene(switching, old);
        old.Quit();
    }

    /// <summary>The door to raids closes with the scene: whoever waits for the player there gets him no more.</summary>
    private static partial void ForgetWayBackFromRaids();

    private void OnCompleteQuitCurrentScene(Switch switching, SceneControllerBase? old)
    {
        if (!SceneTraits.Of(currentSceneName).IsOnTheWay)
            preSceneName = currentSceneName;
        ForgetWayBackFromRaids();
        if (old != null)
        {
            old.Node.Active = false;
            old.ClearCallbacks();
        }
        if (old != null && old.displayType == SceneControllerBase.DisplayType.Battle)
        {
            // The story that followed the battle has lifted it.
            blackOutInLayer.Node.Active = true;
            blackOutInLayer.BlackOutNowait();
        }
        DisposeCachedAsset();
        if (IsNowAssetsLoading)
        {
            StoryManager.Instance.StopLoading();
            CancelLoadingAsset();
        }
        StartRoutine(LoadNewSceneOperation(switching, old));
    }

    private IEnumerator<Wait> LoadNewSceneOperation(Switch switching, SceneControllerBase? old)
    {
        globalMenu.ChangeHedarCanvas(true);
        bool isReady = false;
        Stage.Assets.LoadTemplate("scenes/" + switching.SceneName, _ => isReady = true);
        while (!isReady)
            yield return Wait.Frame;
        // By its reference: a scene that is opened anew has the same name.
        if (old != null)
            old.Node.DestroyNow();
        Stage.IsBetweenScenes = true;
        // Scenes hold taps until they know whether a lesson begins, and may be left before.
        TutorialPlayer.instance.tapLock.Active = false;
        TutorialPlayer.instance.modal.TouchInvalid(false);
        var controller = CreateScene(switching.SceneName);
        if (controller == null)
        {
            EndSwitch();
            yield break;
        }
        InitRootCanvasGroup(controller);
        PrepareScene(switching, controller);
        yield return StartRoutine(LoadListedAssetBundlesAsync());
        // Whatever fails there, the way on to the next one is free.
        Stage.CallEach(() => EnterScene(switching, controller));
        EndSwitch();
    }

    /// <summary>Such a scene fades in when it enters.</summary>
    private static void InitRootCanvasGroup(SceneControllerBase newController)
    {
        if (newController.displayType == SceneControllerBase.DisplayType.Main)
            newController.Node.Opacity = 0;
    }

    private SceneControllerBase? CreateScene(string sceneName)
    {
        var scene = Stage.Assets.Template("scenes/" + sceneName).Create(_mainContent);
        scene.Name = sceneName;
        currentSceneName = sceneName;
        Utils.Log($"Scene '{sceneName}' was loaded.");
        return scene.GetBelow<SceneControllerBase>(hiddenToo: true);
    }

    private void PrepareScene(Switch switching, SceneControllerBase controller)
    {
        Stage.CallEach(() => switching.Loaded?.Invoke(controller));
        if (!isSettingReturnAction)
            SetOnClickReturnButtonAction(null);
        globalMenu.UpdateTutorialButtonActive(currentSceneName);
        ListNextTips();
        DialogManager.ClearForNextScene();
        // Nothing more comes of those that were still to be told.
        TutorialPlayer.instance.waitingFlg = 0;
        globalMenu.ResetModal();
        ScreenManager.SetQuestList(null);
        ScreenManager.instance.SetCallBackReturnAction(null, forceChange: true);
        // A battle may have been left while they were off.
        SetTapEffectEnable(true);
    }

    private void EnterScene(Switch switching, SceneControllerBase controller)
    {
        var traits = SceneTraits.Of(currentSceneName);
        if (traits.ForgetsWaysBack)
            returnActionDic.Clear();
        ShowHeaderIn(currentSceneName);
        IsVeiledOnTheWay = false;
        // Whatever fails there, darkness and veil must lift, also where the scene would do it itself.
        int failures = Stage.Failures;
        Stage.CallEach(() => switching.BeforeEnter?.Invoke(controller));
        bool hasFailed = Stage.Failures > failures;
        if (blackOutInLayer.IsBlackOut && (hasFailed || !traits.LightsItself))
            blackOutInLayer.BlackIn();
        if ((hasFailed || controller.isHideWhenSceneLoaded) && !_reMatching)
            HideHTTPConnectionModal(false);
        if (traits.LightsItself)
            controller.EnterNoBlackIn();
        else if (preSceneName == SceneName.Initialize)
            controller.EnterAtOnce();
        else
            controller.Enter();
    }

    /// <summary>Brings the header back where the scene has one: whoever has hidden it may have gone without a word.</summary>
    public void ShowHeader() => ShowHeaderIn(currentSceneName);

    /// <summary>In the empty scene between two others whatever lies there decides.</summary>
    internal bool AllowsHeader => currentSceneName == SceneName.Dummy || SceneTraits.Of(currentSceneName).HasHeader;

    private void ShowHeaderIn(string sceneName) => globalMenu.headerGO.Active = SceneTraits.Of(sceneName).HasHeader;

    private void EndSwitch()
    {
        IsSwitching = isLoading = false;
        var waiting = next;
        next = null;
        waiting?.Invoke();
    }
}
