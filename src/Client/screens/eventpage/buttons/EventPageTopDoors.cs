/*
 * Leads from an event's page to its raids, contest, tower, damage ranking, draw, shop, vote and to
 * other events. SetButtonStatus turns the event's dates, the player's progress and the saved flags
 * into _isNew and _isLock, and where a class sets these it does so before the base call, which
 * gets no arguments. A tap comes later and either goes on, mostly through _manager, or explains
 * the refusal. _isLock holds no reason, so OnClickButton works that out again from the same
 * conditions.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.World;

// The large buttons: what can be done in an event besides its quests.
namespace Scenes.EventPage;

/// <summary>To the event's raids.</summary>
public sealed class EventPageTopRaidButton : EventPageTopButtonBase
{
    public override void OnClickButton()
    {
        // The order of the refusals matters: an ended event comes before the row's own date, and
        // the quest to be won is named only when neither date is the cause. Opening gives month
        // and day, so a row that begins on 5 March reads 03/05.
        if (!_isLock)
            _manager.ChangeRaidState();
        else if (_vo.isClose)
            _manager.Refuse(LOCK_STATE_ON_CLICK_MESSAGE);
        else if (_buttonVO.isClose)
            _manager.Refuse($"レイドクエストは{Opening}から開催されます");
        else
            _manager.Refuse(Requirement(_buttonVO.require_quest_master));
    }

    protected override void SetButtonStatus()
    {
        _isNew = _eventStatusData.raid_new_flg;
        _isLock = _buttonVO.isClose || !_buttonVO.GetReleaseConditionFlg();
        BreakOnce(ref _eventStatusData.raid_lock_open_anim_flg);
        base.SetButtonStatus();
    }
}

/// <summary>To the contest that belongs to the event.</summary>
public sealed class EventPageTopPvpButton : EventPageTopButtonBase
{
    public override void OnClickButton()
    {
        if (!_isLock)
        {
            // Clears the mark and saves it before the scene is left.
            Visit(ref _eventStatusData.pvp_new_flg);
            _manager.ChangeSceneJumpState(_buttonVO);
        }
        else if (!Ways.IsUnlocked(Place.PvpEvent))
            ShowShortMessage(Ways.WhyNot(Place.PvpEvent)!);
        else if (_vo.isClose)
            ShowShortMessage(LOCK_STATE_ON_CLICK_MESSAGE);
        else
        {
            // The date comes from the first section that holds the alliances' contest; without
            // one, the button's own beginning stands in. The format applies to whichever was
            // taken.
            var contest = _vo.section_masters.Find(static section => section.isPvpClanEvent);
            ShowShortMessage($"闘技場は {contest?.beginningAt ?? _buttonVO.beginningAt:yyyy/MM/dd} より開催");
        }
    }

    protected override void SetButtonStatus()
    {
        _isNew = _eventStatusData.pvp_new_flg;
        // Three causes end in one lock. OnClickButton asks for the player's progress first, then
        // for the event's end, and what remains is a row that is not open, answered with a date.
        _isLock = _vo.isClose || _buttonVO.isClose || !Ways.IsUnlocked(Place.PvpEvent);
        BreakOnce(ref _eventStatusData.pvp_lock_open_anim_flg);
        base.SetButtonStatus();
    }
}

/// <summary>To the tower that asks for something at its door.</summary>
public sealed class EventPageTopTowerButton : EventPageTopButtonBase
{
    public override void OnClickButton()
    {
        // The tap asks for the current tower itself instead of _isLock, because the screen below
        // needs that object. A date is promised only if the row is closed while the event still
        // runs.
        if (YomotuInfoScreen.Current is not { } tower)
            _manager.Refuse(_buttonVO.isClose && !_vo.isClose ? $"黄泉比良坂は{Opening}から開催されます" : LOCK_STATE_ON_CLICK_MESSAGE);
        else
        {
            var screen = Dialogs.New<YomotuInfoScreen>();
            // ChangeTopState is handed over as a callback and does not run here.
            screen.Initialize(tower, _manager.ChangeTopState);
            _manager.ChangePopupScreenState(screen, isShowHeader: true);
        }
    }

    protected override void SetButtonStatus()
    {
        _isNew = _eventStatusData.slope_new_flg;
        // The row's own dates do not count for this lock; they only choose the words of the
        // refusal.
        _isLock = _vo.isClose || YomotuInfoScreen.Current is null;
        BreakOnce(ref _eventStatusData.slope_lock_open_anim_flg);
        base.SetButtonStatus();
    }
}

/// <summary>To the quest in which the greatest blow counts.</summary>
public sealed class EventPageTopDamageRankingButton : EventPageTopButtonBase
{
    public override void OnClickButton()
    {
        if (!_isLock)
            _manager.ChangeDamageRankingState(_buttonVO);
        else if (_vo.isClose)
            _manager.Refuse(LOCK_STATE_ON_CLICK_MESSAGE);
        else if (!_isClearTutorial)
            _manager.Refuse("ダメランクエストは1部1章5節をクリアすると解放されます");
        else
            _manager.Refuse(_buttonVO.isClose ? $"ダメランクエストは{Opening}から開催されます" : LOCK_STATE_ON_CLICK_MESSAGE);
    }

    protected override void SetButtonStatus()
    {
        _isNew = _eventStatusData.damage_ranking_new_flg;
        // A row without a quest stays locked even while it is open. If the event runs and the
        // tutorial is cleared, the tap then ends in the general message.
        _isLock = _buttonVO.quest_master is null || !_isClearTutorial || _buttonVO.isClose;
        BreakOnce(ref _eventStatusData.damage_ranking_lock_open_anim_flg);
        base.SetButtonStatus();
    }
}

/// <summary>To the event's draw, or to the others once it has ended.</summary>
public sealed class EventPageTopGachaButton : EventPageTopButtonBase
{
    public override void OnClickButton()
    {
        // The lock is not asked here: a tap goes on even when the row is closed.
        Visit(ref _eventStatusData.gacha_new_flg);
        _manager.ChangeSceneJumpState(_buttonVO);
    }

    protected override void SetButtonStatus()
    {
        (_isNew, _isLock) = (_eventStatusData.gacha_new_flg, _buttonVO.isClose);
        base.SetButtonStatus();
    }
}

/// <summary>To where the event's coins are spent, also when it is over.</summary>
public sealed class EventPageTopShopButton : EventPageTopButtonBase
{
    public override void OnClickButton()
    {
        Visit(ref _eventStatusData.shop_new_flg);
        _manager.ChangeSceneJumpState(_buttonVO);
    }

    protected override void SetButtonStatus()
    {
        _isNew = _eventStatusData.shop_new_flg;
        base.SetButtonStatus();
    }
}

/// <summary>To another event's page.</summary>
public sealed class EventPageTopEventChangeButton : EventPageTopButtonBase
{
    public override void OnClickButton()
    {
        // There is no mark of its own to clear, so only the saving half of Visit is done.
        EventStatus.Instance.Save();
        _manager.ChangeSceneJumpState(_buttonVO);
    }
}

/// <summary>To the vote. While that is open, it calls whoever has a ticket left.</summary>
public sealed class EventPageTopVoteButton : EventPageTopButtonBase
{
    public override void OnClickButton() => VoteSceneController.Load();

    protected override void SetButtonStatus()
    {
        base.SetButtonStatus();
        string? ticket = _vo.available_vote_sections.FirstOrDefault()?.required_vote_item_code;
        // The pattern fails for a missing item as well as for a count of 0, so one ticket lights
        // the mark and none puts it out.
        _alertMark.Active = MasterVO.Instance.ItemMasterDic.Find(ticket) is { have_num: > 0 };
    }

    [Bound]
    private Node _alertMark = null!;
}
