using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Home;

/// <summary>The banners of one corner of home: they go round by themselves and at a stroke, and a tap leads to what they announce.</summary>
public sealed partial class BannerModule : Component
{
    public enum BannerType
    {
        LEFT_DOWN = 0,
        RIGHT_UP = 1,
    }

    /// <summary>Begins anew with these. Without any the corner stays empty.</summary>
    /// <param name="shown">Those of now, of both corners.</param>
    public void Initialize(List<HomeBannerVO> shown)
    {
        Node.Active = shown.Count > 0;
        if (shown.Count == 0)
            return;
        Dispose();
        currentIndex = 0;
        timer = 0;
        var own = shown.FindAll(IsMatchBannerType);
        onlyTwo = own.Count == 2;
        CreateBannerList(onlyTwo ? [.. own, .. own] : own);
        CreateButtons(own.Count);
    }

    /// <summary>Takes down all banners with their dots.</summary>
    public void Dispose()
    {
        indicators.Clear();
        _dots.ClearChildren();
        banners.ForEach(static banner => banner.Dispose());
        banners.Clear();
        _list.ClearChildren();
    }

    /// <param name="toRight">The next one comes in from the right.</param>
    public void Scroll(bool toRight)
    {
        int count = banners.Count;
        if (count < 2 || banners.Exists(static banner => banner.IsMoving))
            return;
        int pages = onlyTwo ? count / 2 : count;
        currentIndex = (currentIndex + count + (toRight ? 1 : -1)) % pages;
        SetButtonLighting();
        foreach (var banner in banners)
            banner.ChangeBannerPosition(count - 1, toRight);
    }

    public void OnSwipe(bool toRight)
    {
        Scroll(toRight);
        timer = 0;
    }

    protected override void OnUpdate()
    {
        if (timer >= scrollTime)
            OnSwipe(toRight: true);
        timer += Stage.Clock.Step;
    }

    /// <summary>Seconds until the next one comes by itself.</summary>
    private const float scrollTime = 5;

    [Bound]
    private BannerType _bannerPosition;

    [Bound]
    private Node _list = null!;

    [Bound]
    private Node _dots = null!;

    [Bound]
    private Picture _lit = null!;

    [Bound]
    private Picture _unlit = null!;

    private readonly List<HomeBannerListItem> banners = [];
    private readonly List<Image> indicators = [];
    private float timer;
    private int currentIndex;

    /// <summary>Two would leave a gap while they move: each is there twice.</summary>
    private bool onlyTwo;

    /// <summary>What a new player can't enter yet is not announced to him.</summary>
    private bool IsMatchBannerType(HomeBannerVO banner) =>
        banner.position
            == (_bannerPosition == BannerType.LEFT_DOWN ? (int)HomeBannerVO.POSITION.LEFT_DOWN : (int)HomeBannerVO.POSITION.RIGHT_UP)
        && (Ways.IsUnlocked(Place.FreeQuests) || !(banner.isTower || banner.isEvent));

    private void CreateBannerList(List<HomeBannerVO> shown)
    {
        foreach (var banner in shown)
            CreateBanners(banner, isAlone: shown.Count < 2);
        SetUpBanerPosition();
    }

    private void CreateBanners(HomeBannerVO banner, bool isAlone)
    {
        var item = Dialogs.New<HomeBannerListItem>(_list);
        banners.Add(item);
        item.Initialize(banners.Count, banner, OnClickBannerButton, isAlone ? null : OnSwipe);
    }

    /// <summary>The last one waits before the first: a pull to the other side shows it at once.</summary>
    private void SetUpBanerPosition()
    {
        if (banners.Count > 1)
            banners[^1].LastBannerSetting();
    }

    private void CreateButtons(int count)
    {
        for (int i = 0; i < count; i++)
        {
            var dot = new Node("Dot", _dots) { Extent = new(8) }.Add<Image>();
            dot.Tappable = false;
            indicators.Add(dot);
        }
        SetButtonLighting();
    }

    private void SetButtonLighting()
    {
        for (int i = 0; i < indicators.Count; i++)
            indicators[i].Picture = i == currentIndex ? _lit : _unlit;
    }
}
