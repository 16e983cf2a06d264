using Orvane.VO;
using Scenes.EventTower;
using Scenes.SpecialScoreAttack;

namespace Scenes.EventPage;

/// <summary>The name of an event on its page, and how long it lasts.</summary>
public sealed class EventPageLogoImage : Component
{
    /// <param name="endSection">It is about this part alone, which may end before the event does.</param>
    public void Initialize(EventMasterVO vo, EventSectionMasterVO? section, bool endSection) =>
        Show(EventPageAssets.Instance, vo, section, endSection);

    public void InitializeEventTower(EventMasterVO vo, EventSectionMasterVO? section) =>
        Show(EventTowerPageAssets.Instance, vo, section, endSection: false);

    public void InitializeSpecialScoreAttack(EventMasterVO vo, EventSectionMasterVO? section) =>
        Show(SpecialScoreAttackAssets.Instance, vo, section, endSection: false);

    public void Show() => Node.Active = true;

    public void Hide() => Node.Active = false;

    [Bound]
    private Image _logoImage = null!;

    [Bound]
    private Label _limitText = null!;

    [Bound]
    private Node _endGO = null!;

    /// <param name="assets">Where the page has its pictures from.</param>
    private void Show(PageAssets assets, EventMasterVO vo, EventSectionMasterVO? section, bool endSection)
    {
        if (section is null)
            return;
        Node.Position = new(section.banner_offset_x, section.banner_offset_y);
        var logo = assets.Find<Picture>(section.logoPath);
        _logoImage.Picture = logo;
        _logoImage.Node.Active = logo is not null;
        if (logo is not null)
            _logoImage.Node.Size = logo.Size;
        bool isOver = endSection ? !section.isOpen : vo.isClose;
        _endGO.Active = isOver;
        _limitText.Node.Active = !isOver;
        _limitText.Text = $"開催日時：{(endSection ? section.endAt : vo.endAt):MM/dd HH:mm} まで";
    }
}
