using Orvane.Core;

namespace Orvane.VO;

/// <summary>A button of the event page: what it opens, when, and how it looks until then.</summary>
public partial class EventSectionButtonMasterVO : TerminableVO
{
    public string event_section_code;

    /// <summary>For quest buttons the kind of picture, its name and, for icons, how it shows: "icon/tree/show".</summary>
    public string image_name;
    public int view_kind;
    public int kind;

    /// <summary>The section that the button's target belongs to. Quest buttons of all sections are sorted by it.</summary>
    public int kind_section_number;
    public string kind_code;
    public string item_code;
    public int object_group;
    public string require_quest_code;
    public string event_layout_group_code;

    /// <summary>The place in the layout group, compared as text: "10" comes before "2".</summary>
    public string group_number;
    public float offset_x;
    public float offset_y;
    public float offset_z;
    public float scale_x;
    public float scale_y;
    public float scale_z;
    public string description;
    public string quest_icon_view_kind;

    private const int greyWhileClosed = 1;
    private const int hiddenWhileClosed = 2;

    public bool isOpen => IsAvailable();

    public bool isClose => !isOpen;

    /// <summary>The event can still be seen.</summary>
    public bool isView => event_master?.isView ?? false;

    public bool isOpenInEvent => event_master is { } its && its.beginningAt <= beginningAt && beginningAt < its.endAt;

    public bool isHidden => isHiddenView && isClose;

    public bool isHiddenView => view_kind == hiddenWhileClosed;

    public bool isGrayScaleView => view_kind == greyWhileClosed;

    public EventSectionMasterVO? event_section_master =>
        MasterVO.Instance.event_section_masters.Find(row => row.code == event_section_code);

    public EventMasterVO? event_master => event_section_master?.event_master;

    public int section_number => event_section_master!.section_number;

    public EventSectionLayoutGroupMasterVO? layout_group_master =>
        MasterVO.Instance.event_section_layout_group_masters.Find(row => row.code == event_layout_group_code);

    public QuestMasterVO? require_quest_master => MasterVO.Instance.QuestMasterDic.Find(require_quest_code);

    public QuestMasterVO? quest_master => MasterVO.Instance.QuestMasterDic.Find(kind_code);

    public ItemMasterVO? item_master => MasterVO.Instance.ItemMasterDic.Find(item_code);

    /// <summary>Whether the player has been in the quest that releases the button.</summary>
    public bool GetReleaseConditionFlg() =>
        string.IsNullOrEmpty(require_quest_code) || App.core.playerVO.quests.Exists(quest => quest.quest_code == require_quest_code);
}
