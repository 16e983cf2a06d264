/*
 * Completes one mission or a whole page and leads the player through what comes of it. Both ways
 * note the fighters he has, ask the server, and then open either UnitGetScreen or an item pop-up.
 * Each step gets the next one as a callback: after the mission's own rewards GoOn stores the
 * event's lists, and EventRewardDialog works through them one by one. The window may be closed in
 * between, so its own drawing is guarded while the rewards go on.
 */
using Orvane.Core;
using Orvane.Proxy;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Home.Achievement;

// Fetches what missions bring, and shows it: fighters introduce themselves, things lie in a pop-up, and an event's own rewards follow.
public sealed partial class MainAchievementWindow
{
    public void OnClickCompleteButton(AchievementMasterVO mission)
    {
        // Without progress of the player there is nothing to send.
        if (mission.achievement is not { } progress)
            return;
        // A copy, taken before the request: the reply may add fighters to the shared list, and the
        // screen needs to know whom he had before.
        List<UnitVO> keptUnits = [.. App.core.unitVOs];
        App.proxy.achievementProxy.Complete(progress, reply =>
        {
            RefreshIfOpen();
            var rewards = mission.reward_item_masters;
            var items = rewards.ConvertAll(static reward => new ItemVO(reward.item_code, reward.amount));
            // UnitOf searches the fighters the player owns, so it can find a new one only after
            // the reply. Nulls, which stand for things, are dropped by OfType.
            var newUnits = rewards.Select(UnitOf).OfType<UnitVO>().ToList();
            if (newUnits.Count > 0)
                IntroduceUnits(newUnits, keptUnits, () => GoOn(reply.event_rewards));
            else
                ShowItems(items, rewards.ConvertAll(static reward => reward.weapon_level), reply);
            UpdateOthers(items);
        });
    }

    /// <summary>Everything on this page at once, also the missions that it holds back.</summary>
    public void OnCompleteAllButton()
    {
        // The bounty pages are not in this table, so nothing happens there.
        if (!menuToAchievementCategory.TryGetValue(menu, out int category))
            return;
        // ToList is needed: Achieved is a lazy query on the status, and after the reply these
        // missions may no longer match it.
        var rewards = Achieved(category).SelectMany(static row => row.reward_item_masters).ToList();
        List<UnitVO> keptUnits = [.. App.core.unitVOs];
        App.proxy.achievementProxy.CompleteAll(category, (reply, itemCodes) =>
        {
            RefreshIfOpen();
            var items = ItemVO.AddUp(rewards.Select(static reward => new ItemVO(reward.item_code, reward.amount)));
            // Only what the server names in itemCodes is shown as received.
            var received = items.FindAll(item => itemCodes.Contains(item.item_code));
            // A fighter whom several missions bring is introduced once.
            var newUnits = rewards.DistinctBy(static reward => reward.item_code).Select(UnitOf).OfType<UnitVO>().ToList();
            // The weapon levels are null here: they are matched to rewards by position, and the
            // summed list no longer has the places of the rewards.
            if (newUnits.Count > 0)
                IntroduceUnits(newUnits, keptUnits, () => ShowItems(received, null, reply));
            else
                ShowItems(received, null, reply);
            UpdateOthers(items);
        });
    }

    /// <summary>What events give for all that was done in them, one pop-up for each list.</summary>
    public List<List<RewardItemVO>> eventRewardItemVOs = [];

    /// <summary>
    /// Set together with the lists in GoOn; the index below stays under it while there is something
    /// to show.
    /// </summary>
    public int eventRewardLsitCountMax;

    /// <summary>The one that is shown.</summary>
    public int eventRewardLsitCount;

    private const string label = "ミッション報酬";

    /// <summary>The fighter whom a reward has brought; null for things.</summary>
    private static UnitVO? UnitOf(AchievementRewardItemMasterVO reward) =>
        reward.GetItemMaster() is { kind_code: { Length: > 0 } code } && MasterVO.Instance.UnitMasterDic.ContainsKey(code)
            ? App.core.unitVOs.Find(unit => unit.unit_code == code)
            : null;

    private void ShowItems(List<ItemVO> items, List<int>? weaponLevels, AchievementProxy.AchievementReward reply) =>
        DialogManager.Open(GetItemDialog.Build(items, label, () => GoOn(reply.event_rewards), rewardWeaponLv: weaponLevels));

    /// <summary>The player may have risen in rank, and the event's rewards are still to come.</summary>
    private void GoOn(List<List<RewardItemVO>>? eventRewards)
    {
        RefreshIfOpen();
        // No event rewards count as an empty list, which EventRewardDialog ends at once.
        eventRewardItemVOs = eventRewards ?? [];
        eventRewardLsitCountMax = eventRewardItemVOs.Count;
        eventRewardLsitCount = 0;
        EventRewardDialog();
    }

    private void EventRewardDialog()
    {
        // With three lists the index shows 0, 1 and 2 and gets here at 3. The fighters from all
        // lists are introduced together at the end.
        if (eventRewardLsitCount >= eventRewardLsitCountMax)
        {
            var joined = eventRewardItemVOs.SelectMany(static group => group).SelectMany(static reward => reward.units ?? []).ToList();
            eventRewardItemVOs = [];
            // No copy was made before these fighters came, so those he had are worked out as all
            // but the new ones.
            if (joined.Count > 0)
                IntroduceUnits(joined, [.. App.core.unitVOs.Except(joined)], null);
            return;
        }
        List<ItemVO> items = [.. eventRewardItemVOs[eventRewardLsitCount].Select(static reward => reward.GetItemVO(0)).OfType<ItemVO>()];
        // A list without items opens no pop-up; the chain must be moved on by hand, or the later
        // lists would never come.
        if (items.Count == 0)
        {
            Next();
            return;
        }
        var dialog = GetItemDialog.Build(items, "累積報酬を獲得しました", Next, isAfterBattle: true);
        dialog.ComesByItself = true;
        DialogManager.Open(dialog);

        void Next()
        {
            eventRewardLsitCount++;
            EventRewardDialog();
        }
    }

    private void IntroduceUnits(List<UnitVO> newUnits, List<UnitVO> keptUnits, Action? then)
    {
        var screen = Dialogs.New<UnitGetScreen>();
        screen.Initialize(newUnits, ShowAgain, keptUnits: keptUnits);
        // The window is hidden while the fighters are shown, and ShowAgain brings it back. What
        // follows runs even if the window is gone.
        if (this != null)
            ActiveHide();
        ScreenManager.Open(screen);

        void ShowAgain()
        {
            if (this != null)
                ActiveShow();
            then?.Invoke();
        }
    }

    /// <summary>An answer may come after the player has left.</summary>
    private void RefreshIfOpen()
    {
        // In an instance method this is no null reference; the test relies on the component's own
        // comparison, which counts a destroyed window as null.
        if (this != null)
            Refresh();
    }

    /// <summary>What the header and the buttons outside tell of it.</summary>
    private static void UpdateOthers(List<ItemVO> items)
    {
        App.core.badgeVO?.UpdateAchievement();
        if (items.Exists(static item => item.master.kind is (int)memorialPack or (int)specialMemorialPack))
            App.core.badgeVO?.Update(BadgeVO.Kinds.HaveMemorialPack);
        App.core.RefreshAp();
    }

    private const ItemMasterVO.ITEM_KIND memorialPack = ItemMasterVO.ITEM_KIND.MEMORIAL_NOMAL_PACK;
    private const ItemMasterVO.ITEM_KIND specialMemorialPack = ItemMasterVO.ITEM_KIND.MEMORIAL_SPECIAL_PACK;
}
