using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.VO;

namespace Scenes.EventPage;

/// <summary>A button on an event's page: whether it is closed, and what a tap does.</summary>
public abstract class EventPageTopButtonBase : SectionButton
{
    /// <summary>The kind of the rows that this one is for.</summary>
    [Bound]
    public int kind;

    public virtual void Initialize(EventPageManager manager, EventMasterVO vo, EventSectionButtonMasterVO buttonVO)
    {
        _manager = manager;
        Initialize(vo, buttonVO);
    }

    public abstract void OnClickButton();

    protected override void OnCreated() => Get<Button>()!.Click.Add(OnClickButton);

    /// <summary>Why nothing can be done in an event that has ended.</summary>
    protected const string LOCK_STATE_ON_CLICK_MESSAGE = "現在開催されておりません";

    protected EventPageManager _manager = null!;

    protected string Opening => _buttonVO.beginningAt.ToString("MM/dd");

    /// <summary>The player has come so far in the story that events are his affair.</summary>
    protected static bool _isClearTutorial => Ways.IsUnlocked(Place.Event);

    protected static QuestMasterVO? LastOfTutorial =>
        MasterVO.Instance.QuestMasterDic.GetValueOrDefault(TutorialDatas.TUTORIAL_EVENT_OPEN_QUEST_CODE);

    /// <summary>The player has been there.</summary>
    protected static void Visit(ref bool isNew)
    {
        isNew = false;
        EventStatus.Instance.Save();
    }

    /// <summary>Names the quest that has to be won first.</summary>
    protected static string Requirement(QuestMasterVO? quest) =>
        quest is null ? LOCK_STATE_ON_CLICK_MESSAGE : $"以下のクエストをクリア後に解放されます。\n\n・{quest.NameWithPlace}\n";
}
