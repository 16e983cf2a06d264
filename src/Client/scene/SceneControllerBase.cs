using Orvane.Core;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>The base of every scene's controller: how a scene comes and goes, its title in the header and its music.</summary>
/// <remarks>It lies on the outermost object of <c>content/scenes/NAME.txt</c>. Its static <c>Load</c> goes through <see cref="SceneLoader"/>.</remarks>
public abstract partial class SceneControllerBase : Component
{
    public enum DisplayType
    {
        /// <summary>A menu scene.</summary>
        Main = 0,

        Battle = 1,
    }

    /// <summary>The music stops.</summary>
    public const string bgmNone = "bgm_none";

    /// <summary>The music goes on.</summary>
    public const string bgmContinued = "bgm_continued";

    public virtual DisplayType displayType => DisplayType.Main;

    /// <summary>Opens this scene again as the player left it, for the header's return button.</summary>
    public virtual Action? returnThisScene => null;

    /// <summary>The return button leads home when no scene was left before.</summary>
    public virtual bool ableToReturnButton => false;

    /// <summary>The connection veil goes when the scene has loaded.</summary>
    public virtual bool isHideWhenSceneLoaded => true;

    /// <summary>The name of its file in <c>content/scenes</c>.</summary>
    public virtual string sceneName => "SceneName";

    public virtual string bgmName
    {
        get => field.Length > 0 ? field : UsualMusic;
        set;
    } = "";

    /// <summary>For as long as nobody has named another.</summary>
    protected virtual string UsualMusic => BgmMasterVO.PickBgmName("bgm_world", menuMusic, 0, "", "", "");

    public virtual string headerTitle => "";

    public virtual string headerSubTitle => "";

    public event Action? onBeforeEnter;
    public event Action? onBeforeQuit;
    public event Action? onEnterComplete;
    public event Action? onQuitComplete;

    /// <summary>Leaves the scene with the next frame.</summary>
    public bool quit { get; set; }

    /// <summary>The back key closes what the player has unfolded in the scene itself.</summary>
    /// <returns>False when there was nothing.</returns>
    public virtual bool FoldUp() => false;

    /// <summary>Lets the scene answer the back key in its own way.</summary>
    /// <returns>False when it has none.</returns>
    public virtual bool TakeBackKey() => false;

    public void SetBgmName(string name) => bgmName = name;

    public virtual void Enter()
    {
        transition.Enter(blackin: true);
        PlayBGM();
    }

    /// <summary>As <see cref="Enter"/>, but whoever made the screen black lifts it too.</summary>
    public virtual void EnterNoBlackIn()
    {
        transition.Enter(blackin: false);
        PlayBGM();
    }

    public virtual void Quit() => transition.Quit();

    /// <summary>The first scene of a run is there without a fade, and so is the title after it: the window shows its picture already.</summary>
    internal void EnterAtOnce()
    {
        CallOnBeforeEnter(blackin: false);
        Node.Opacity = 1;
        CallOnEnterComplete();
        PlayBGM();
    }

    public virtual void Dispose() => ScreenManager.CloseAllScreen();

    /// <summary>Something that was asked for has failed, and the player has read why. A scene in which he could do nothing now goes on by itself.</summary>
    public virtual void GoOnAfterFailure() { }

    /// <summary>
    /// All that lay over the scene has closed. The player may have got, spent or sold something there: what depends on it is shown anew, and what he has
    /// chosen, opened or begun stays.
    /// </summary>
    protected virtual void OnUncovered() { }

    public void CallOnBeforeEnter(bool blackin)
    {
        var loader = SceneLoader.Instance;
        loader.globalMenu.SetTitleText(headerTitle, headerSubTitle);
        loader.globalMenu.SetHeaderUI();
        Stage.CallEach(onBeforeEnter);
        if (blackin && loader.blackOutInLayer.IsBlackOut)
            loader.blackOutInLayer.BlackIn();
    }

    public void CallOnBeforeQuit() => Stage.CallEach(onBeforeQuit);

    public void CallOnEnterComplete() => Stage.CallEach(onEnterComplete);

    public void CallOnQuitComplete()
    {
        if (displayType == DisplayType.Battle)
            QuestPlayer.Instance.PlayStoryAfterBattle(() => Stage.CallEach(onQuitComplete));
        else
            Stage.CallEach(onQuitComplete);
        Dispose();
    }

    public void ClearEventOnBeforeEnter() => onBeforeEnter = null;

    public void ClearEventOnBeforeQuit() => onBeforeQuit = null;

    public void ClearEventOnEnterComplete() => onEnterComplete = null;

    public void ClearEventOnQuitComplete() => onQuitComplete = null;

    public void ClearCallbacks() => onQuitComplete = null;

    /// <summary>Ends the fade where it is. The next one begins anew.</summary>
    public void DisposeTransition()
    {
        fade?.Dispose();
        fade = null;
    }

    protected override void OnCreated() => Node.Name = sceneName;

    protected override void OnStarted() => SceneLoader.Instance.isLoading = false;

    protected override void OnUpdate()
    {
        bool isCovered = DialogManager.isOpenAnyDialog || ScreenManager.isOpenAnyScreen;
        if (wasCovered && !isCovered && !quit && !SceneLoader.Instance.IsSwitching)
            OnUncovered();
        wasCovered = isCovered;
        if (!quit)
            return;
        Quit();
        quit = false;
    }

    private const int menuMusic = 300;

    private bool wasCovered;

    private SceneTransition? fade;

    protected SceneTransition transition => fade ??= new SceneTransition(this);
}
