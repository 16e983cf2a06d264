/*
 * Shows an event's period, its story button and the player's count of its coin. Setting has to
 * come first, as the buttons and UpdateItemCount use the event it keeps. UpdateItemCount can then
 * be called alone to refresh the numbers.
 */
using Orvane.Core;
using Orvane.Util;
using Orvane.VO;
using Scenes.Common;
using Scenes.EventPage;
using Scenes.Ranking;
using Scenes.Shared.Icon;

namespace Scenes.World;

/// <summary>Over an event's quests: how long it lasts, and what the player has gathered.</summary>
public sealed class WorldEventData : Component
{
    public void Setting(EventMasterVO eventMaster)
    {
        this.eventMaster = eventMaster;
        _scenario.Active = eventMaster.currentStoryCode.Length > 0;
        _periodText.Text = "開催期間:" + Utils.PeriodTextWithTime(eventMaster.beginningAt, eventMaster.endAt);
        var item = MasterVO.Instance.item_masters.Find(row =>
            row.kind == (int)ItemMasterVO.ITEM_KIND.COIN_FOR_EVENT && row.kind_code == eventMaster.code
        );
        _items.Active = item is not null;
        // An event without a coin of its own ends here, with the item part hidden.
        if (item is null)
            return;
        // Comes before the count, which looks for the event's record among the player's event
        // items.
        App.core.CreateEventItemIfNeeded(eventMaster);
        _itemIcon.InitializeBase(item.code);
        UpdateItemCount();
    }

    public void UpdateItemCount()
    {
        var gathered = App.core.eventItemVOs.Find(row => row.event_code == eventMaster.code);
        // No record and a record of 0 both show 0 twice, without looking up the item. Otherwise
        // num 50 and have_num 30 show as 50 gathered and 30 held.
        bool hasAny = gathered is { num: not 0 };
        _acquisitionText.Text = $"{(hasAny ? gathered!.num : 0)}";
        _possessionText.Text = $"{(hasAny ? MasterVO.Instance.ItemMasterDic[gathered!.item_code].have_num : 0)}";
    }

    public void OnRankingButton() => CommonRankingDialog.Create(eventMaster, EventPageTopRewardsButton.KindOf(eventMaster));

    public void OnBounsButton() => CommonRewardDialog.Create(eventMaster, EventPageTopRewardsButton.KindOf(eventMaster));

    public void OnScenarioButton() =>
        App.proxy.storyProxy.StoryScenes(eventMaster.currentStoryCode, static story =>
            StoryManager.Instance.StoryPlay(story, StoryManager.AfterBgmType.SCENE, null)
        );

    [Bound]
    private Label _periodText = null!,
        _acquisitionText = null!,
        _possessionText = null!;

    [Bound]
    private Node _items = null!,
        _scenario = null!;

    [Bound]
    private ItemIconBase _itemIcon = null!;

    private EventMasterVO eventMaster = null!;
}
