namespace Orvane.VO;

/// <remarks>The sections of the event, and what kinds there are among them.</remarks>
public partial class EventMasterVO
{
    public List<EventSectionMasterVO> section_masters => MasterVO.Instance.event_section_masters.FindAll(row => row.event_code == code);

    public List<EventSectionMasterVO> available_sections => section_masters.FindAll(static row => row.isOpen);

    public List<EventSectionMasterVO> available_non_vote_sections => available_sections.FindAll(section => !section.isVote);

    /// <summary>In which votes are taken now.</summary>
    public List<EventSectionMasterVO> available_vote_sections => available_sections.FindAll(static section => section.isVote);

    /// <summary>The available section with the highest number.</summary>
    public EventSectionMasterVO? currentSectionMasterVO => available_sections.MaxBy(section => section.section_number);

    /// <summary>The one that follows, whether or not it is open yet.</summary>
    public EventSectionMasterVO? nextSectionMaster =>
        currentSectionMasterVO is { } current
            ? section_masters.Find(section => section.section_number == current.section_number + 1)
            : null;

    public EventSectionMasterVO? teamSection => section_masters.Find(section => section.isTeamBattle);

    public bool isIncludeItemEvent => isIncludeEventKind((int)EVENT_KINDS.Item);

    public bool isIncludeClanEvent => isIncludeEventKind((int)EVENT_KINDS.Clan);

    public bool isIncludePvpEvent => isIncludeEventKind((int)EVENT_KINDS.Pvp);

    public bool isIncludeClanPvpEvent => isIncludeEventKind((int)EVENT_KINDS.PvpClan);

    public bool isIncludeSpScoreAttack => isIncludeEventKind((int)EVENT_KINDS.SpScoreAttack);

    public bool isIncludeTower => available_sections.Exists(section => section.isIncludeTower);

    /// <summary>Holds before the section opens, too: teams are chosen ahead.</summary>
    public bool isIncludeAnyTeamBattle => teamSection is not null;

    public bool isIncludeEventKind(int eventKind) => available_sections.Exists(section => section.event_kind == eventKind);
}
