using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.TapStart;
using Orvane.VO;
using Vantor.Games.Client.Sdk.Wrapper;

namespace Orvane.SceneController;

/// <summary>The title: the game begins with a tap, wherever it lands. Every fatal error ends here.</summary>
public sealed partial class TapStartSceneController : SceneControllerBase
{
    /// <param name="onBeforeEnter">Runs before the title enters.</param>
    public static void Load(Action? onBeforeEnter = null)
    {
        SoundManager.Instance.StopBGM();
        SceneLoader.Instance.LoadSceneAsync(SceneName.TapStart, _ =>
        {
            Stage.Current.Clock.Scale = 1;
            // A series of battles may have lowered it.
            Settings.Instance.UpdateFPS();
            App.core.isCancelLoadAssetBundle = false;
            onBeforeEnter?.Invoke();
        });
    }

    public override string sceneName => SceneName.TapStart;

    /// <summary>Rows may bring other music; the title's own begins when the logo has landed.</summary>
    public override string bgmName => BgmMasterVO.PickBgmName(bgmNone, (int)BgmMasterVO.BGM_LOCATION_ENUM.TITLE, 0, "", "", "");

    /// <summary>The music for this run. Chosen once: the title stays as it is when the day ends.</summary>
    public string titleBGM { get; private set; } = "bgm_title";

    /// <summary>Version and public id, in the form that this run shows; null before the opening has come.</summary>
    public TitlePlayerInfo? playerInfo => opening == null ? null : opening.PlayerInfo;

    /// <summary>By the server's calendar.</summary>
    public static bool isSpecialDate => App.Now.Date == new DateTime(2019, 4, 1);

    /// <summary>Writes the player's id anew when another one plays here, who can begin at once. A first id comes with the login.</summary>
    public void UpdateDisplayId()
    {
        if (opening == null || string.IsNullOrEmpty(shownId) || shownId == LoginID.Instance.display_id)
            return;
        isClicked = false;
        ShowPlayerInfo();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        // Before each login the game becomes again what it was started as.
        VantorSdkWrapper.Instance.NotVantorApp();
        ShowSeason();
        StartRoutine(LoadOpening());
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        UpdateDisplayId();
    }

    protected override void OnDestroyed() => loading?.Dispose();

    [Bound]
    private Template _opening = null!;

    /// <summary>The picture that stands there until the opening is loaded.</summary>
    [Bound]
    private Node _first = null!;

    private static readonly string[] titleVoices = ["3101_greeting", "3311_greeting", "3312_greeting", "3332_greeting"];

    private IDisposable? loading;
    private TitleOpening? opening;
    private string? shownId;

    private IEnumerator<Wait> LoadOpening()
    {
        // Once the first picture is on the screen: it would have to share the processor with the loading. When the game starts, all is there already.
        yield return Wait.Frame;
        LoadTitle();
        loading = Stage.Assets.LoadTemplate(_opening.Name, template => StartRoutine(ShowWithPlace(template)));
    }

    private IEnumerator<Wait> ShowWithPlace(Template template)
    {
        double latest = Stage.Clock.Real + placePatience;
        while (!IsTitleBGLoaded && Stage.Clock.Real < latest)
            yield return Wait.Frame;
        // What comes later is not shown.
        SetTitleBGLoaded(true);
        Show(template);
    }

    private void Show(Template template)
    {
        opening = template.Create<TitleOpening>(Node);
        if (season is not null)
            opening.SwapPlace(season);
        if (isSpecialDate)
        {
            titleBGM = "bgm_ev_fes01";
            opening.ShowSpecialDate();
        }
        _first.Destroy();
        opening.Awoken += Greet;
        opening.StartButton.Click.Add(OnClick);
        opening.NoticesButton.Click.Add(OnClickInformation);
        opening.MenuButton.Click.Add(OnClickMenuButton);
        opening.obj32bitInfo.Click.Add(OnClickAndroid32bitInfo);
        opening.obj32bitInfo.Node.Active = !Environment.Is64BitProcess || !Environment.Is64BitOperatingSystem;
        ShowPlayerInfo();
        PrepareTaps();
    }

    /// <summary>What takes long only the first time is done while the title waits, or the frames after its first taps would stumble.</summary>
    private void PrepareTaps()
    {
        App.PrepareAssets();
        RemoveOldPackages();
        if (LoginID.Instance.uuid.Length == 0)
            Stage.Assets.PrepareTemplate(Dialogs.TemplateOf<TermsDialog>().Name);
        Task.Run(static () =>
        {
            TitleBackGround.Prepare();
            LoginID.Prepare();
            Ways.Prepare();
            // Nearly all that the start has made is there to stay: the first collection takes long too.
            GC.Collect(0);
        });
    }

    private void Greet()
    {
        SoundManager.Instance.LoadAndPlayBGM(titleBGM);
        SoundManager.Instance.PlayVoice(AssetBundlePaths.voice_path + titleVoices[App.Chance.Next(titleVoices.Length)]);
    }

    private void ShowPlayerInfo()
    {
        var version = Get<VersionChecker>()!;
        shownId = LoginID.Instance.display_id;
        playerInfo!.SetData(
            $"ver {version.GetVersion()}({version.GetBuildNumber()})",
            string.IsNullOrEmpty(shownId) ? null : "ID: " + shownId
        );
    }

    /// <summary>The first tap ends the opening, the next one begins the game. A hurried second one does not count.</summary>
    private void OnClick()
    {
        if (!CanEndLogo)
        {
            LogoSkip();
            return;
        }
        if (isClicked || isEntering)
            return;
        isClicked = true;
        Stage.Timers.Delay(doubleTapSeconds, () => isClicked = false, realTime: true);
        if (HasOldCache)
            AskToClearCache("古いキャッシュデータを削除する必要があります。\nキャッシュを削除してもよろしいでしょうか？");
        else
            PlayerCreateOrLoginWithModal();
    }

    private const float doubleTapSeconds = 0.5f;

    private bool isClicked;
}
