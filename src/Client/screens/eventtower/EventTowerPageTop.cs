/*
 * Fills the first view from the event's section and button rows, and sends each click on to the
 * manager, a dialog or EventJumps. Initialize gathers the buttons of all sections into one list,
 * from which the shop, gacha, event change and story rows are looked up anew at each use. It must
 * run before Show or any click, since both need the manager or that list. Show can run again and
 * again, and refreshes the guide's line and the state of the gacha button.
 */
using Orvane.VO;
using Scenes.EventPage;

namespace Scenes.EventTower;

/// <summary>The first view of an event's towers: its name, somebody who knows his way, and the ways to everything else that belongs to it.</summary>
public sealed class EventTowerPageTop : Component
{
    /// <summary>
    /// LoadPage waits for this before the first view is chosen; it is true at once when the guide
    /// has no figures to load.
    /// </summary>
    public bool IsTowerNaviLoadEnd => _towerNavi.IsLoadEnd;

    public void Initialize(EventTowerPageManager manager)
    {
        this.manager = manager;
        var vo = manager.masterVO;
        // Without a current section the logo takes the one with the highest number: of sections 1,
        // 2 and 3 it is 3.
        _logoImageGO.InitializeEventTower(vo, manager.sectionMasterVO ?? vo.section_masters.MaxBy(static row => row.section_number));
        _logoImageGO.Show();
        // Emptied first, so that a second call does not lay the groups out on top of the old ones.
        _objectGroups.ForEach(static group => group.ClearChildren());
        // A row's object_group is an index into _objectGroups and must lie within it, or the
        // lookup throws.
        foreach (var row in vo.section_masters.SelectMany(static section => section.layout_masters))
            if (row.kind != (int)SectionLayout.Kind.Row)
                SectionLayout.SetLayoutGroup(row, _objectGroups[row.object_group]);
        // StoryCode, Shop, Gacha and EventChange search this list, so it has to be filled before
        // the lines below.
        buttons = [.. vo.section_masters.SelectMany(static section => section.button_masters)];
        _towerNavi.Initialize(buttons.FindLast(static button => button.isNpcButton)?.kind_code ?? "");
        _storyButton.Active = StoryCode.Length > 0;
        Place(_shopButton, Shop);
        Place(_gachaButton, Gacha);
        Place(_eventChangeButton, EventChange);
        if (EventChange is { } change)
            _eventChangeImage.Picture = EventTowerPageAssets.Instance.Find<Picture>(EventTowerPageAssets.ChangeButtonOf(change));
    }

    public void Show()
    {
        Node.Active = true;
        _towerNavi.UpdateDisplay(random: true);
        ShowWhetherDrawIsOver();
    }

    public void Hide() => Node.Active = false;

    public void OnclickMovieButton() => manager.PlayMovie();

    public void OnclickTutorialButton() => manager.ShowTutorialPopup();

    public void OnclickAchievementButton() => manager.ShowAchievements();

    public void OnclickStoryButton()
    {
        if (StoryCode.Length > 0)
            manager.ChangeStoryState(StoryCode);
    }

    public void OnclickRewordButton() => EventTowerRewardDialog.Create(manager);

    public void OnclickRankingButton() => EventTowerRankingDialog.Create(manager);

    /// <summary>
    /// Place hides the button when the event has no such row, so a click implies that Shop is not
    /// null. The same holds for the two below.
    /// </summary>
    public void OnclickShopButton() => EventJumps.Go(Shop!);

    public void OnclickGachaButton() => EventJumps.Go(Gacha!);

    public void OnClickEventChangeButton() => EventJumps.Go(EventChange!);

    [Bound]
    private EventPageLogoImage _logoImageGO = null!;

    /// <summary>Rows name their parent by its place here.</summary>
    [Bound]
    private List<Node> _objectGroups = [];

    [Bound]
    private EventTowerTopNavi _towerNavi = null!;

    [Bound]
    private Node _storyButton = null!;

    [Bound]
    private Button _shopButton = null!,
        _gachaButton = null!,
        _eventChangeButton = null!;

    [Bound]
    private Image _eventChangeImage = null!;

    private EventTowerPageManager manager = null!;
    private List<EventSectionButtonMasterVO> buttons = [];

    /// <summary>
    /// When several rows qualify the last one counts, here and in the lookups below.
    /// </summary>
    private EventSectionButtonMasterVO? Shop => buttons.FindLast(static button => button.isShopButton);

    private EventSectionButtonMasterVO? Gacha => buttons.FindLast(static button => button.isGachaButton);

    private EventSectionButtonMasterVO? EventChange => buttons.FindLast(static button => button.isEventChangeButton);

    /// <summary>
    /// The code comes from the section that the button points to, not the one it stands in: a
    /// button with kind_section_number 2 plays the story of section 2. A missing button, section or
    /// code gives an empty text, which hides the story button.
    /// </summary>
    private string StoryCode =>
        buttons.FindLast(static button => button.isStoryButton) is { } story
            ? manager.masterVO.section_masters.Find(section => section.section_number == story.kind_section_number)?.story_code ?? ""
            : "";

    /// <summary>It may be another event's, which ends before this one can be seen no more.</summary>
    private void ShowWhetherDrawIsOver()
    {
        // Without a gacha row the pattern fails and this is false, so the hidden button simply
        // stays unlocked.
        bool isOver = Gacha is { isClose: true };
        _gachaButton.Node.Find("LockGO")!.Active = isOver;
        _gachaButton.Face!.Colour = isOver ? SectionButton.Locked : Colour.White;
    }

    /// <summary>An event without it has no such button.</summary>
    private static void Place(Button button, EventSectionButtonMasterVO? row)
    {
        button.Node.Active = row is not null;
        if (row is null)
            return;
        button.Node.Position = new(row.offset_x, row.offset_y);
        button.Node.Scale = new(row.scale_x, row.scale_y);
        button.Node.GetBelow<Label>(hiddenToo: true)!.Text = row.description ?? "";
        // Position, scale and text are already set, so a row without a picture keeps the button's
        // own picture and size.
        if (EventTowerPageAssets.Instance.Find<Picture>(row.image_path) is not { } picture)
            return;
        button.Face!.Picture = picture;
        // Button and face both take the picture's size, so that neither is stretched or left
        // larger than the other.
        button.Node.Size = button.Face.Node.Size = picture.Size;
    }
}
