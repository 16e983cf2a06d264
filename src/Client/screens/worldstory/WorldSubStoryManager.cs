/*
 * Fills the page of one chapter and gives the quest line its callbacks for taps and for the
 * neighbouring chapters. Moving to a neighbour runs Initialize again on the same component, so the
 * page is refilled in place. Taps come back to OnClickQuestInfoButton and OnClickTower, which sort
 * them by the quest's state. The quest's file itself is opened by whoever passed openQuestInfo.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.World;

namespace Scenes.WorldStory;

/// <summary>A chapter of one fighter's own story, with its quests.</summary>
public sealed class WorldSubStoryManager : Component
{
    /// <param name="openQuestInfo">Gets the code of a quest whose file is to be opened; null keeps the last one.</param>
    /// <param name="isDefeatAndMove">The quest before the next one has just been won.</param>
    public void Initialize(ChapterMasterVO chapter, Action<string>? openQuestInfo, bool isDefeatAndMove)
    {
        // The callbacks to neighbouring chapters pass null and rely on the action kept here. Until
        // a first call has supplied one, taps that would open a file do nothing.
        openQuestInfoAction = openQuestInfo ?? openQuestInfoAction;
        _chapterTitleText.Text = chapter.title;
        _chapterInfoText.Text = chapter.summary ?? "";
        var previous = Beside(chapter, -1);
        // The way back is there whenever a previous chapter exists, the way on only once this
        // chapter is cleared. A null callback stands for no way.
        var next = chapter.IsClear ? Beside(chapter, 1) : null;
        _worldStoryLineManager.Initialize(
            chapter.code,
            OnClickQuestInfoButton,
            OnClickTower,
            previous is null ? null : () => Initialize(previous, null, false),
            next is null ? null : () => Initialize(next, null, false),
            isDefeatAndMove
        );
        _questKizunaBG.ShowWhenLoaded(chapter.bg_image_path);
    }

    public void UpdateTowerList() => _worldStoryLineManager.UpdateTowerList();

    public void OnClickQuestInfoButton(string questCode)
    {
        var quest = MasterVO.Instance.QuestMasterDic[questCode];
        // Taps are dropped, not queued, while the line plays an animation.
        if (_worldStoryLineManager.isPlayingAnim)
            return;
        if (quest.isCleared)
            StoryQuests.TellAgain(quest);
        else if (quest.ableToEnter)
            openQuestInfoAction?.Invoke(questCode);
        else
            LockedQuests.Tell(quest.requiredQuestMasters);
    }

    /// <summary>
    /// Differs from the info button only for an open quest that is no delivery: this goes straight
    /// to the choice of parties instead of the quest's file.
    /// </summary>
    public void OnClickTower(string questCode)
    {
        var quest = MasterVO.Instance.QuestMasterDic[questCode];
        if (_worldStoryLineManager.isPlayingAnim)
            return;
        if (quest.isCleared)
            StoryQuests.TellAgain(quest);
        else if (!quest.ableToEnter)
            LockedQuests.Tell(quest.requiredQuestMasters);
        else if (quest.target_kind == (int)QuestMasterVO.TARGET_KIND.DELIVERY)
            openQuestInfoAction?.Invoke(questCode);
        else
            StoryQuests.OpenParties(quest);
    }

    [Bound]
    private WorldStoryLineManager _worldStoryLineManager = null!;

    [Bound]
    private Label _chapterTitleText = null!;

    [Bound]
    private Label _chapterInfoText = null!;

    [Bound]
    private Image _questKizunaBG = null!;

    private Action<string>? openQuestInfoAction;

    private static ChapterMasterVO? Beside(ChapterMasterVO chapter, int step)
    {
        // From chapter 3, step 1 asks for chapter 4. If that one carries another
        // sub_story_unit_code, or there is none, the result is null and Initialize offers no way
        // there.
        var other = ChapterMasterVO.GetChapter(chapter.part, chapter.chapter + step, chapter.episode, chapter.sub_story_unit_code);
        // At either end of his story the next chapters are somebody else's.
        return other?.sub_story_unit_code == chapter.sub_story_unit_code ? other : null;
    }
}
