/*
 * Sets the story and memory buttons beside the portrait and opens the dialogs behind them.
 * UpdateSelectUnit calls ShowStoriesAndMemories when another fighter is shown. Both lists are
 * worked out from master data and unitVO at each use, so no stored copy has to be kept in step
 * with the shown fighter. A story ends in ComeBackFromStory, which opens the story list again.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.Unit.Memory;
using Scenes.Unit.StoryPlayer;

namespace Orvane.SceneController;

// His stories, and the memories that grow out of affection.
public sealed partial class UnitSceneController
{
    [Bound]
    private Button _unitStoryButton = null!,
        _memoryStoryButton = null!;

    /// <summary>One of his stories can be read and has not been.</summary>
    [Bound]
    private Node _newStoryMark = null!;

    [Bound]
    private Node _memoryStoryLockIcon = null!;

    /// <summary>Memories lie over everything.</summary>
    [Bound]
    private Node _memoryParent = null!;

    private List<PlayStoryMasterVO> Stories =>
        MasterVO.Instance.play_story_masters.FindAll(story => story.IsPair(PlayStoryMasterVO.PAIR_KIND.UNIT, unitVO.unit_code));

    private List<UnitGradeAttributeMasterVO> MemoryRows => [.. unitVO.unitMaster.GradeRows.Where(static row => row.haveMemoryIllustration)];

    private void ShowStoriesAndMemories()
    {
        var stories = Stories;
        _unitStoryButton.Node.Active = stories.Count > 0;
        UpdateStoryButtonBatch(stories);
        var memories = MemoryRows;
        // One row reached is enough. With rows at levels 5 and 10, grade 7 opens the button; grade
        // 4 leaves it visible but locked.
        bool hasMemory = memories.Exists(row => row.level <= unitVO.grade);
        _memoryStoryButton.Node.Active = memories.Count > 0;
        _memoryStoryButton.Interactable = hasMemory;
        _memoryStoryLockIcon.Active = !hasMemory;
    }

    private void UpdateStoryButtonBatch(List<PlayStoryMasterVO> stories) =>
        _newStoryMark.Active = stories.Exists(static story =>
            story.IsUnLockALL && !App.core.playerVO.seen_story_codes.Contains(story.story_code)
        );

    private void OnClickUnitStoryButton()
    {
        var stories = Stories;
        var dialog = Dialogs.New<UnitPlayStoryDialog>();
        dialog.Initialize(unitVO.unitMaster.name_version, unitVO.unitMaster.name, stories, ComeBackFromStory);
        DialogManager.Open(dialog, createFirstModal: true);
    }

    private void ComeBackFromStory()
    {
        // A story lets go of the scene's loaded voices, so both sets are loaded anew. The mark
        // follows, because a story may just have become a seen one.
        UpdateUnitTapVoice();
        _menuUnitChip.LoadVoices();
        UpdateStoryButtonBatch(Stories);
        SceneLoader.Instance.globalMenu.OpenHeader();
        OnClickUnitStoryButton();
    }

    private void OnClickMemoryButton()
    {
        var dialog = Dialogs.New<MemoryDialog>();
        dialog.Initialize(unitVO.unitMaster.name, unitVO.unitMaster.name_version, unitVO.grade, MemoryRows, _memoryParent);
        DialogManager.Open(dialog, createFirstModal: true);
    }

    /// <summary>
    /// Min throws on an empty list; this relies on the button being hidden when there are no memory
    /// rows.
    /// </summary>
    private void OnClickInactiveMemoryButton() =>
        ShortMessage.Show($"メモリアルシーンは親愛度{MemoryRows.Min(static row => row.level)}で解放されます。");
}
