using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.PvP;

/// <summary>The banners of all events that hold a contest now, the one on screen first. A tap on another leads to its arena.</summary>
public sealed class EventBannerScrollrect : TutorialScrollRect
{
    /// <param name="current">The season on screen.</param>
    public void Initialize(List<PvpMasterVO> seasons, PvpMasterVO current)
    {
        cellWidth = _banner.Node.Width;
        this.seasons = [.. seasons.OrderBy(season => season.code != current.code)];
        var banners = new List<EventBannerListItem>();
        foreach (var season in this.seasons)
        {
            var banner = _banner.Node.Copy(Content).Get<EventBannerListItem>()!;
            banner.Node.Active = true;
            banner.Setting(season, isCurrent: season.code == current.code);
            banners.Add(banner);
        }
        for (int page = 0; page < seasons.Count; page++)
        {
            var dot = _dotBaseGO.Copy(_dotParent);
            dot.Active = true;
            dotImageList.Add(dot.Get<Image>()!);
        }
        Initialize(banners);
    }

    public override void Clear()
    {
        base.Clear();
        _dotParent.ClearChildren();
        dotImageList.Clear();
    }

    /// <summary>Until when a season's points count.</summary>
    public static string EndOf(PvpMasterVO season) => $"{season.endAt:MM/dd HH:mm}まで";

    protected override float COUNT_CHANGE_DIF => 6;

    /// <summary>Each banner has its own end beside it, and its dot.</summary>
    protected override void SetActiveArrowButtons()
    {
        base.SetActiveArrowButtons();
        _dateText.Text = EndOf(seasons[currentCount]);
        for (int page = 0; page < dotImageList.Count; page++)
            dotImageList[page].Picture = page == currentCount ? _selectDotSprite : _defDotSprite;
    }

    /// <summary>Hidden; each event gets a copy.</summary>
    [Bound]
    private EventBannerListItem _banner = null!;

    [Bound]
    private Label _dateText = null!;

    [Bound]
    private Picture _defDotSprite = null!,
        _selectDotSprite = null!;

    /// <summary>The second is hidden; each page gets a copy of it.</summary>
    [Bound]
    private Node _dotParent = null!,
        _dotBaseGO = null!;

    private readonly List<Image> dotImageList = [];

    private List<PvpMasterVO> seasons = [];
}

public sealed class EventBannerListItem : Component
{
    public void Setting(PvpMasterVO season, bool isCurrent)
    {
        (this.season, this.isCurrent) = (season, isCurrent);
        if (season.event_master is { } its)
            _image.ShowWhenLoaded(its.pvPBannerPath);
    }

    [Bound]
    private Image _image = null!;

    private PvpMasterVO season = null!;
    private bool isCurrent;

    private void OnClick()
    {
        if (!isCurrent)
            PvPEventSceneController.Load(season.code);
    }
}
