using Orvane.Core;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Home;

/// <summary>What stands behind the home screen: starts its parts, and puts up the room.</summary>
public sealed partial class HomeManager : Component
{
    /// <summary>The stories and events that greet the player have not ended yet; notices wait for them.</summary>
    public bool _eventInformationFlg { get; private set; }

    public MainMenu GetMainMenu => _mainMenu;

    /// <summary>Sets the screen up before it is shown.</summary>
    /// <param name="loginVoiceMaster">What the home character says to somebody who has just logged in.</param>
    public void Initialize(VoiceMasterVO? loginVoiceMaster)
    {
        SceneLoader.Instance.globalMenu.Initialize();
        _mainMenu.Initialize(null);
        App.core.badgeVO?.UpdateAllForHome();
        ShowBanners(App.core.homeBannerVOs.FindAll(static banner => banner.isShow));
        App.proxy.fayeProxy.onHomeBannerChange = ShowBanners;
        updateRaidCampaign();
        _eventInformationFlg = false;
        SceneLoader.Instance.HideHTTPConnectionModal(false);
        _facesceneGroup.Initialize(loginVoiceMaster, voiceEventWait: false);
        SetHomeLayout();
    }

    /// <summary>Tells of raids while they cost less.</summary>
    public void updateRaidCampaign() => _raidCampaignBalloon.Active = RaidMasterVO.IsCampaignNowUnderway;

    public void ShowFirstMessage() => _facesceneGroup.ShowFirstMessage();

    /// <summary>Puts up the room of that package; the current home's when there is none.</summary>
    public void SetHomeBg(string path)
    {
        if (path.Length == 0)
            path = HomeMasterVO.Current?.bgPath ?? "";
        if (path.Length > 0)
            SceneLoader.Instance.LoadAssetBundleAsync<SceneryPlan>(path, room => _background.Place = room, () => SetHomeBg(""));
    }

    /// <summary>Hangs up what the season brings, the higher layers in front.</summary>
    public void SetHomeLayout()
    {
        if (MasterVO.Instance.home_layout_masters.Find(row => row.IsAvailable()) is not { } layout)
            return;
        foreach (var graphic in layout.home_layout_graphic_masters.OrderBy(graphic => graphic.layer))
            SceneLoader.Instance.LoadAssetBundleAsync<Picture>(graphic.LayoutGraphicPath, picture => HangUp(graphic, picture));
    }

    protected override void OnDestroyed()
    {
        if (App.proxy.fayeProxy.onHomeBannerChange == ShowBanners)
            App.proxy.fayeProxy.onHomeBannerChange = null;
    }

    [Bound]
    private HomeFaceSceneGroup _facesceneGroup = null!;

    [Bound]
    private BannerModule _bannerModule = null!;

    [Bound]
    private BannerModule _eventbannerModule = null!;

    [Bound]
    private Node _raidCampaignBalloon = null!;

    [Bound]
    private MainMenu _mainMenu = null!;

    [Bound]
    private Scenery _background = null!;

    [Bound]
    private Node _homeLayoutParent = null!;

    private void ShowBanners(List<HomeBannerVO> shown)
    {
        _bannerModule.Initialize(shown);
        _eventbannerModule.Initialize(shown);
    }

    private void HangUp(HomeLayoutGraphicMasterVO graphic, Picture picture)
    {
        if (this == null)
            return;
        var hung = new Node(graphic.code)
        {
            Size = picture.Size,
            Position = new(graphic.offset_x, graphic.offset_y),
            Scale = new(graphic.scale_x, graphic.scale_y),
        };
        hung.Add<Image>().Picture = picture;
        hung.MoveTo(_homeLayoutParent);
    }
}
