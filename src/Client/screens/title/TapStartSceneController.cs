using Orvane.Core;
using Orvane.TapStart;

namespace Orvane.SceneController;

/// <summary>The title: the game begins with a tap, wherever it lands.</summary>
public sealed class TapStartSceneController : SceneControllerBase
{
    /// <param name="callback">Runs before the title enters.</param>
    public static void Load(Action? callback = null) => SceneLoader.Instance.LoadSceneAsync("TapStart", _ => callback?.Invoke());

    public override string sceneName => "TapStart";

    public override string bgmName => bgmNone;

    protected override void OnStarted()
    {
        base.OnStarted();
        StartRoutine(LoadOpening());
    }

    protected override void OnDestroyed() => loading?.Dispose();

    [Bound]
    private Template _opening = null!;

    /// <summary>The picture that stands there until the opening is loaded.</summary>
    [Bound]
    private Node _first = null!;

    private IDisposable? loading;
    private TitleOpening? opening;

    private IEnumerator<Wait> LoadOpening()
    {
        // Once the first picture is on the screen: it would have to share the processor with the loading.
        yield return Wait.Frame;
        loading = Stage.Assets.LoadTemplate(_opening.Name, Show);
    }

    private void Show(Template template)
    {
        opening = template.Create<TitleOpening>(Node);
        _first.Destroy();
        opening.StartButton.Click.Add(OnClick);
        opening.NoticesButton.Click.Add(OnClickInformation);
        opening.MenuButton.Click.Add(OnClickMenuButton);
        var version = Get<VersionChecker>()!;
        string id = LoginID.Instance.display_id;
        App.PrepareAssets();
        opening.PlayerInfo.SetData($"ver {version.GetVersion()}({version.GetBuildNumber()})", id.Length == 0 ? null : "ID: " + id);
    }

    /// <summary>The first tap ends the opening, the next one begins the game.</summary>
    private void OnClick()
    {
        if (opening == null)
            return;
        if (opening.IsAwake)
            Begin();
        else
            opening.Skip();
    }

    private void OnClickInformation() => NotYet.Tell("お知らせ");

    private void OnClickMenuButton() => NotYet.Tell("メニュー");

    /// <summary>Asks where the servers are, logs in and goes to wherever the player belongs.</summary>
    private void Begin()
    {
        var version = Get<VersionChecker>()!;
        var app = App.Instance!;
        App.serverConfig.GetAccessPoint(version.GetVersion(), version.GetBuildNumber(), _ => app.UuidLoginStart(app.OnInitializeComplete));
    }
}
