using Orvane.Core;
using Orvane.VO;
using Scenes.Common;
using Scenes.Ranking;
using KIND = Orvane.VO.RankingVO.KIND;

// The small buttons: what there is to know about an event.
namespace Scenes.EventPage;

/// <summary>Opens the missions that belong to events.</summary>
public sealed class EventPageTopAchievementButton : EventPageTopButtonBase
{
    public override void OnClickButton() => _manager.ShowAchievements();
}

/// <summary>Opens what the event gives for points and places.</summary>
public sealed class EventPageTopRewardsButton : EventPageTopButtonBase
{
    public override void OnClickButton() => CommonRewardDialog.Create(_vo, KindOf(_vo));

    /// <summary>What counts in the event.</summary>
    internal static KIND KindOf(EventMasterVO vo) =>
        vo.isIncludeAnyTeamBattle ? KIND.TEAM_BATTLE
        : vo.isIncludeItemEvent ? KIND.ITEM_COLLECTION
        : KIND.ALL_PLAYERS;
}

public sealed class EventPageTopRankingButton : EventPageTopButtonBase
{
    public override void OnClickButton() => CommonRankingDialog.Create(_vo, EventPageTopRewardsButton.KindOf(_vo));
}

public sealed class EventPageTopTutorialButton : EventPageTopButtonBase
{
    public override void OnClickButton() => _manager.ShowTutorialPopup();
}

/// <summary>Tells the story of its part of the event again.</summary>
public sealed class EventPageTopStoryButton : EventPageTopButtonBase
{
    public override void OnClickButton()
    {
        var section = _vo.section_masters.Find(section => section.section_number == _buttonVO.kind_section_number);
        if (!string.IsNullOrEmpty(section?.story_code))
            _manager.ChangeStoryState(section.story_code);
    }

    protected override void SetButtonStatus()
    {
        BreakOnce(ref _eventStatusData.story_lock_open_anim_num);
        base.SetButtonStatus();
    }
}

public sealed class EventPageTopMovieButton : EventPageTopButtonBase
{
    public override void OnClickButton() => _manager.PlayMovie();
}

/// <summary>Opens the map of the world.</summary>
public sealed class EventPageTopFreeAreaButton : EventPageTopButtonBase
{
    public override void OnClickButton()
    {
        if (Ways.WhyNot(Place.FreeQuests) is { } refusal)
            _manager.Refuse(refusal);
        else
            _manager.ChangeSceneJumpState(_buttonVO);
    }

    protected override void SetButtonStatus()
    {
        _isLock = _buttonVO.isClose;
        base.SetButtonStatus();
    }
}

/// <summary>Opens the stories of the event that have been told.</summary>
public sealed class EventPageTopStoryLookingBackButton : EventPageTopButtonBase
{
    public override void OnClickButton()
    {
        if (!_isLock)
            _manager.ChangeStoryLookgingBack();
        else
            _manager.Refuse(_vo.isClose ? LOCK_STATE_ON_CLICK_MESSAGE : $"ストーリー回想は{Opening}から開放されます");
    }

    protected override void SetButtonStatus()
    {
        _isLock = _vo.isClose || _buttonVO.isClose;
        base.SetButtonStatus();
    }
}
