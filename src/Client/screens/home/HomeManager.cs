using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Home;

/// <summary>
/// What stands behind the home screen: starts its parts, puts up the room, and greets the player with what is new: stories and an event first, then
/// offers and notices.
/// </summary>
public sealed partial class HomeManager : Component
{
    public MainMenu GetMainMenu => _mainMenu;

    public BannerModule bannerModule => _bannerModule;

    /// <summary>Sets the screen up before it is shown.</summary>
    /// <param name="loginVoiceMaster">What the home character says to somebody who has just logged in.</param>
    /// <param name="beforeGreeting">May bring something that the player hears first, such as what a battle has opened.</param>
    public void Initialize(VoiceMasterVO? loginVoiceMaster, Action? beforeGreeting)
    {
        SceneLoader.Instance.globalMenu.Initialize();
        _mainMenu.Initialize(null);
        App.core.badgeVO?.UpdateAllForHome();
        App.core.badgeVO?.Update(BadgeVO.Kinds.MainQuest);
        App.core.badgeVO?.Update(BadgeVO.Kinds.Event);
        ShowBanners(App.core.homeBannerVOs.FindAll(static banner => banner.isShow));
        App.proxy.fayeProxy.onHomeBannerChange = ShowBanners;
        PrepareNotices();
        AskForMiniIcons();
        updateRaidCampaign();
        _itemEventButton.Active = ItemEvent is not null;
        ShowClan(isLogin: loginVoiceMaster is not null);
        Stage.CallEach(beforeGreeting);
        StartRoutine(GreetOnceAlone());
        _facesceneGroup.Initialize(loginVoiceMaster, playEventMovie);
        isInitialized = true;
        GoOnAfterNews();
        SetHomeLayout();
    }

    /// <summary>What waits behind the buttons may have been fetched, or have come, in a window over home.</summary>
    public void ShowMarks()
    {
        App.core.badgeVO?.UpdateAllForHome();
        _mainMenu.UpdateBattlePassIcon(isStart: false);
        _mainMenu.UpdateBeginnerMission();
    }

    /// <summary>Tells of raids while they cost less.</summary>
    public void updateRaidCampaign() => _raidCampaignBalloon.Active = RaidMasterVO.IsCampaignNowUnderway;

    public void ShowFirstMessage() => _facesceneGroup.ShowFirstMessage();

    /// <summary>Puts up the room of that package; the current home's when there is none.</summary>
    public void SetHomeBg(string path)
    {
        string usual = HomeMasterVO.Current?.bgPath ?? "";
        if (path.Length == 0)
            path = usual;
        // Whoever was tried before him may still be on his way with his own room.
        loadingRoom?.Dispose();
        loadingRoom =
            path.Length == 0
                ? null
                : SceneLoader.Instance.LoadAssetBundleAsync<SceneryPlan>(
                    path,
                    room => _background.Place = room,
                    () =>
                    {
                        if (path != usual && usual.Length > 0)
                            SetHomeBg(usual);
                        else
                            _background.Place = null;
                    },
                    _background
                );
    }

    /// <summary>Hangs up what the season brings, the higher layers in front.</summary>
    public void SetHomeLayout()
    {
        if (MasterVO.Instance.home_layout_masters.Find(static row => row.IsAvailable(App.Now)) is not { } layout)
            return;
        foreach (var graphic in layout.home_layout_graphic_masters.OrderBy(graphic => graphic.layer))
            Dialogs.New<HomeLayoutUI>(_homeLayoutParent).Initialize(graphic);
    }

    /// <summary>A story hides home, and with it ends what waited for the story's end.</summary>
    protected override void OnEnabled()
    {
        if (isInitialized)
            GoOnAfterNews();
    }

    protected override void OnDestroyed()
    {
        if (App.proxy.fayeProxy.onHomeBannerChange == ShowBanners)
            App.proxy.fayeProxy.onHomeBannerChange = null;
        ForgetNotices();
    }

    [Bound]
    private HomeFaceSceneGroup _facesceneGroup = null!;

    [Bound]
    private BannerModule _bannerModule = null!;

    [Bound]
    private BannerModule _eventbannerModule = null!;

    [Bound]
    private MiniIconModule _miniIconModule = null!;

    [Bound]
    private Node _raidCampaignBalloon = null!;

    [Bound]
    private MainMenu _mainMenu = null!;

    [Bound]
    private Scenery _background = null!;

    [Bound]
    private Node _homeLayoutParent = null!;

    private bool isInitialized;
    private IDisposable? loadingRoom;

    private void GoOnAfterNews()
    {
        StartRoutine(HomeInformationCheck());
        SetRankUpBtn();
    }

    private void ShowBanners(List<HomeBannerVO> shown)
    {
        _bannerModule.Initialize(shown);
        _eventbannerModule.Initialize(shown);
    }

    /// <summary>With them comes whether there is something new to read.</summary>
    private void AskForMiniIcons()
    {
        if (App.loader.IsLoggedIn)
            App.proxy.miniIconProxy.GetMiniIcons(icons =>
            {
                if (this != null)
                    _miniIconModule.Initialize(icons);
            });
    }
}
