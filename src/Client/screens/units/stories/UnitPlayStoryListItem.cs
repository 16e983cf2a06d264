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
        (_playStoryMaster, _playStoryAction, _endStoryAction) = (story, playStoryAction, endStoryAction);
        _storyTitle.Text = story.title;
        _lockIcon.Active = !story.IsUnLockALL;
        _newIcon.Active = story.IsUnLockALL && !App.core.playerVO.seen_story_codes.Contains(story.story_code);
        Get<Button>()!.Interactable = story.IsUnLockALL;
    }

    public void OnClickUnLockListItem() =>
        DialogManager.Open(YesNoDialog.Build(_playStoryMaster.title, "このシナリオを再生しますか？", Fetch, null, "決定", "戻る"));

    public void OnClickLockListItem() => DialogManager.Open(CheckRequiredDialog.Build(_playStoryMaster.GetUnAchievedKeyText));

    [Bound]
    private Label _storyTitle = null!;

    [Bound]
    private Node _lockIcon = null!,
        _newIcon = null!;

    private PlayStoryMasterVO _playStoryMaster = null!;
    private Action _playStoryAction = null!;
    private Action _endStoryAction = null!;

    private void Fetch() => App.proxy.storyProxy.StoryScenes(_playStoryMaster.story_code, story =>
        {
            if (this != null)
                _playStoryAction();
            story.canContinuePlayStory = true;
            story.isASMR = _playStoryMaster.is_asmr;
            StoryManager.Instance.StoryPlay(story, StoryManager.AfterBgmType.SCENE, _endStoryAction);
        });
}
