using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;

namespace Scenes.ScoreAttack;

// What happens on the way from the door to the first page, and between the pages.
public sealed partial class SpecialScoreAttackSceneManager
{
    private void LoadAddressableAssets_Enter() =>
        StartRoutine(Load(() => ChangeState(State.Initialize), static () => true, ChangeInitState));

    private void Initialize_Enter()
    {
        CreateGround(masterVO.backGroundPath);
        // Some places have somebody of their own.
        if (_bgParent.GetBelow<Figure>() == null && UnitVO.FindByCode(App.core.playerVO.HomeFighter) is { } unit)
            _cheer.Show(unit, FaceSceneAnimator.cACTION_STORY02);
        _rankingBoard.Initialize(spScoreAttackRankingResultVOs, masterVO.score_attack_code);
        _specialScoreAttackTopMenu.Initialize(this);
    }

    private void ChangeInitState() => StartRoutine(ShowFirstView());

    private IEnumerator<Wait> ShowFirstView()
    {
        ChangeState(State.Top);
        // Whoever is here for the first time reads what it is about before the story begins.
        while (DialogManager.isOpenAnyDialog)
            yield return Wait.Frame;
        bool hasStories = masterVO.eventStoryCodes.Count > 0;
        if (!masterVO.isOpen && !hasStories)
            yield break;
        storyCode = hasStories ? masterVO.currentStoryCode : "";
        ChangeState(State.Story);
    }

    private void Story_Enter()
    {
        if (storyCode.Length == 0 || App.core.playerVO.seen_story_codes.Contains(storyCode))
        {
            ChangeState(State.Top);
            return;
        }
        _specialScoreAttackTopMenu.Node.Active = false;
        App.proxy.storyProxy.PlayEventStartStory(storyCode, () =>
        {
            if (this == null)
                return;
            _specialScoreAttackTopMenu.Node.Active = true;
            ChangeState(State.Top);
        });
    }

    private void Top_Enter()
    {
        if (eventStatusData.tutorial_view_flg_num == (int)EventStatus.eViewFlgNum.NONE && masterVO.tutorialPageCount > 0)
            ShowTutorialPopup();
    }

    /// <summary>The player may have laid out other parties.</summary>
    private void QuestList_Exit() => _rankingBoard.UpdateItemsSD();
}
