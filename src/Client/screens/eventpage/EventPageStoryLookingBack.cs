/*
 * Shows the told quests of one story area at a time, with a toggle banner for each area of the
 * event. Initialize has to come first: it stores the manager and collects the areas, then builds
 * the banners, and that ends by filling the list. A tap on a banner runs UpdateList, which changes
 * areaMaster and fills the list again from it.
 */
using Orvane.VO;
using Scenes.WorldStory;

namespace Scenes.EventPage;

/// <summary>The stories of an event that have been told, a tab for each of its places.</summary>
public sealed class EventPageStoryLookingBack : Component
{
    public void Initialize(EventPageManager manager)
    {
        this.manager = manager;
        areas = MasterVO.Instance.area_masters.FindAll(row =>
            row.kind == (int)AreaMasterVO.Kinds.StoryLookingBack && row.event_code == manager.masterVO.code
        );
        SetAreaBanners();
    }

    public void SetAreaBanners()
    {
        // Chosen only while nothing is chosen, so building the banners again keeps the current
        // tab. With no areas it stays null, and CreateList then shows an empty list.
        areaMaster ??= areas.FirstOrDefault();
        _chapterStoryBannerContent.ClearChildren();
        foreach (var area in areas)
        {
            var banner = _chapterStoryBanner.Create<UnitSubStoryToggle>(_chapterStoryBannerContent);
            banner.Get<Toggle>()!.Group = _bannerGroup;
            // The callback captures this pass's own area, so each banner opens its own list.
            banner.Initialize(() => UpdateList(area.code), area == areaMaster);
            banner.SetByArea(area.code);
        }
        CreateList();
    }

    public void UpdateList(string areaCode)
    {
        areaMaster = MasterVO.Instance.AreaMasterDic[areaCode];
        CreateList();
    }

    /// <summary>A story that has been told shows so, and the list is made anew for it.</summary>
    public void CreateList() =>
        _list.Show(
            manager.masterVO,
            areaMaster?.questMasterVOs.Where(static quest => quest.IsAvailable()) ?? [],
            _ => CreateList(),
            EventPageManager.scrollPos
        );

    public void Show() => Node.Active = true;

    public void Hide() => Node.Active = false;

    [Bound]
    private EventQuestList _list = null!;

    [Bound]
    private Template _chapterStoryBanner = null!;

    [Bound]
    private Node _chapterStoryBannerContent = null!;

    [Bound]
    private ToggleGroup _bannerGroup = null!;

    private EventPageManager manager = null!;
    private List<AreaMasterVO> areas = [];
    private AreaMasterVO? areaMaster;
}
