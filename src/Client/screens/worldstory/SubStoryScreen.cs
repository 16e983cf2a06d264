using Orvane.SceneController;
using Orvane.VO;
using Scenes.World;

namespace Scenes.WorldStory;

/// <summary>The choice of the fighters' own stories: who has one stands at the left, his chapter lies open at the right.</summary>
public sealed class SubStoryScreen : ScreenBase
{
    /// <param name="quests">Opens the files of quests.</param>
    /// <param name="unitCode">Whose story lies open; empty for the first that is not told yet.</param>
    /// <param name="isAlone">Nobody else's can be chosen.</param>
    /// <param name="isDefeatAndMove">One of its quests has just been won.</param>
    /// <param name="onLeave">It has closed: the player sees the map again, or leaves it.</param>
    public static SubStoryScreen Show(
        QuestInfoScreenContainer quests,
        string unitCode = "",
        bool isAlone = false,
        bool isDefeatAndMove = false,
        Action? onLeave = null
    )
    {
        var screen = Dialogs.New<SubStoryScreen>();
        screen.onLeave = onLeave;
        screen.Initialize(quests, unitCode, isAlone, isDefeatAndMove);
        ScreenManager.Open(screen, backModal: true);
        return screen;
    }

    /// <summary>A quest for each fighter whose own story has begun or can begin.</summary>
    public static List<QuestMasterVO> OpenStories() =>
        [
            .. MasterVO
                .Instance.quest_masters.Where(static quest =>
                    quest.kind == (int)QuestMasterVO.KIND.SUB
                    && (quest.ableToEnter || quest.isCleared)
                    && MasterVO.Instance.UnitMasterDic.ContainsKey(quest.unit_code)
                )
                .DistinctBy(static quest => quest.unit_code),
        ];

    public override void Close()
    {
        // Whoever closes all screens meets it until the frame ends.
        bool wasOpen = IsOpen();
        base.Close();
        if (wasOpen)
            onLeave?.Invoke();
    }

    public void Leave() => onReturnClick();

    public void OpenQuestInfo(string questCode)
    {
        bool isDelivery = MasterVO.Instance.QuestMasterDic[questCode].target_kind == (int)QuestMasterVO.TARGET_KIND.DELIVERY;
        WorldManager.DeliveryQuestCode = isDelivery ? questCode : "";
        if (isDelivery)
            quests.OpenDelivery(questCode, null, _worldSubStoryManager.UpdateTowerList);
        else
            quests.Open(questCode, viewjoin: true, null, null);
    }

    [Bound]
    private WorldSubStoryManager _worldSubStoryManager = null!;

    [Bound]
    private Node _scroll = null!,
        _banners = null!;

    [Bound]
    private ToggleGroup _bannerGroup = null!;

    [Bound]
    private Template _bannerPrefab = null!;

    /// <summary>The chapter takes the banners' place, too.</summary>
    private const float besideChapter = 28;

    private QuestInfoScreenContainer quests = null!;
    private Action? onLeave;

    private void Initialize(QuestInfoScreenContainer quests, string unitCode, bool isAlone, bool isDefeatAndMove)
    {
        this.quests = quests;
        if (isAlone)
        {
            _scroll.Active = false;
            _worldSubStoryManager.Node.SetEdges(left: besideChapter, right: besideChapter);
            Open(unitCode, isDefeatAndMove);
            return;
        }
        var stories = OpenStories();
        if (unitCode.Length == 0)
            unitCode = (
                stories.Find(static quest => quest is { isOpenArea: true, isCleared: false }) ?? stories.FirstOrDefault()
            )?.unit_code
                ?? "";
        foreach (var quest in stories)
        {
            var banner = _bannerPrefab.Create<UnitSubStoryToggle>(_banners);
            banner.Get<Toggle>()!.Group = _bannerGroup;
            banner.Initialize(() => Open(quest.unit_code, false), quest.unit_code == unitCode);
            banner.Set(MasterVO.Instance.UnitMasterDic[quest.unit_code], quest);
        }
        Open(unitCode, isDefeatAndMove);
    }

    private void Open(string unitCode, bool isDefeatAndMove)
    {
        var chapter = ChapterMasterVO.CurrentOf(unitCode);
        _worldSubStoryManager.Node.Active = chapter is not null;
        if (chapter is not null)
            _worldSubStoryManager.Initialize(chapter, OpenQuestInfo, isDefeatAndMove);
    }
}
