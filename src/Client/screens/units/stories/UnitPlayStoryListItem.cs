/*
 * One row in a fighter's list of stories. The master's unlock state drives the lock, the button
 * and the new mark, and the two update methods can be called again when that state or the list of
 * seen stories changes. A confirmed press fetches the scenes by story code and hands them to the
 * StoryManager.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Unit.StoryPlayer;

/// <summary>A story to read. One that is closed tells what opens it.</summary>
public sealed class UnitPlayStoryListItem : Component
{
    /// <param name="playStoryAction">It begins.</param>
    /// <param name="endStoryAction">It has ended.</param>
    public void Initialize(PlayStoryMasterVO story, Action playStoryAction, Action endStoryAction)
    {
        (playStoryMaster, this.playStoryAction, this.endStoryAction) = (story, playStoryAction, endStoryAction);
        _storyTitle.Text = story.title;
        UpdateLockData();
        UpdateNewData();
    }

    /// <summary>What it waits for may have come.</summary>
    public void UpdateLockData()
    {
        // Lock and button read the same condition, so a row is either locked or can be pressed.
        _lockIcon.Active = !playStoryMaster.IsUnLockALL;
        Get<Button>()!.Interactable = playStoryMaster.IsUnLockALL;
    }

    /// <summary>Open, and not read yet.</summary>
    public void UpdateNewData() =>
        _newIcon.Active = playStoryMaster.IsUnLockALL && !App.core.playerVO.seen_story_codes.Contains(playStoryMaster.story_code);

    /// <summary>
    /// Fetch is passed on as the answer to "決定"; nothing is requested before that.
    /// </summary>
    public void OnClickUnLockListItem() =>
        DialogManager.Open(YesNoDialog.Build(playStoryMaster.title, "このシナリオを再生しますか？", Fetch, null, "決定", "戻る"));

    public void OnClickLockListItem() => DialogManager.Open(CheckRequiredDialog.Build(playStoryMaster.GetUnAchievedKeyText));

    [Bound]
    private Label _storyTitle = null!;

    [Bound]
    private Node _lockIcon = null!,
        _newIcon = null!;

    private PlayStoryMasterVO playStoryMaster = null!;
    private Action playStoryAction = null!;
    private Action endStoryAction = null!;

    private void Fetch() => App.proxy.storyProxy.StoryScenes(playStoryMaster.story_code, story =>
        {
            // The row may be gone when the scenes arrive. The list is then not told, but the story
            // plays all the same.
            if (this != null)
                playStoryAction();
            // Both values are set before StoryPlay receives the story.
            story.canContinuePlayStory = true;
            story.isASMR = playStoryMaster.is_asmr;
            StoryManager.Instance.StoryPlay(story, StoryManager.AfterBgmType.SCENE, endStoryAction);
        });
}
