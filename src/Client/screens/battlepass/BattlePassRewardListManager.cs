/*
 * Runs the reward list of the current battle pass. Initialize picks the season's rows from the
 * master and splits them into free and premium; InitRewardList then sets the receive-all button,
 * the recommended rewards and the columns from those lists and the player's pass. Pass and Season
 * are read from the page manager at each use, and after receiving everything the page is asked to
 * refresh.
 */
using Orvane.Core;
using Orvane.VO;

namespace Scenes.BattlePass;

/// <summary>What every level of a pass brings: a column for each, the next that is worth the way, and one button for all that waits.</summary>
public sealed class BattlePassRewardListManager : Component
{
    public void Initialize()
    {
        var rows = MasterVO.Instance.battle_pass_reward_masters.FindAll(row => row.battle_pass_code == Season.code);
        normalBattlePassRewardsMasters = rows.FindAll(static row => !row.is_payment);
        premiumBattlePassRewardsMasters = rows.FindAll(static row => row.is_payment);
        _normalBannerRawImage.ShowWhenLoaded(Season.normalBannerPath);
        _premiumBannerRawImage.ShowWhenLoaded(Season.premiumBannerPath);
        InitRewardList();
    }

    /// <summary>
    /// Needs the two lists that Initialize fills. It does not read the master again, only the
    /// player's pass.
    /// </summary>
    public void InitRewardList()
    {
        ShowWhetherAnythingComes();
        _premiumReceiveAllLockIcon.Active = !Pass.havePremiumPass;
        ShowNextRecommended();
        GenerateScroll();
    }

    /// <summary>With the switch on, pages with rice balls stay for a hungrier day.</summary>
    public void ShowWhetherAnythingComes() =>
        _normalReceiveAllButton.Interactable = Waiting.Any(row =>
            !_isApCheck.IsOn || !row.items.Exists(static part => MasterVO.Instance.ItemMasterDic[part.item_code].isAP)
        );

    /// <summary>
    /// The state of the switch goes along with the request. The list may be gone when the answer
    /// comes, so the refresh is guarded.
    /// </summary>
    public void OnClickReceiveAll() => App.proxy.battlePassProxy.ReceiveAllRewards(Pass.battle_pass_code, _isApCheck.IsOn, _ =>
        {
            if (this != null)
                _topManager.Refresh();
        });

    /// <summary>
    /// Both parts are needed, as a free and a premium reward can share a level.
    /// </summary>
    public bool IsReceived(int level, bool isPremium) =>
        Pass.received_rewards.Exists(reward => reward.level == level && reward.is_payment == isPremium);

    [Bound]
    private BattlePassTopPageManager _topManager = null!;

    [Bound]
    private Node _premiumReceiveAllLockIcon = null!,
        _premiumNextRecommendLockIcon = null!,
        _nothingRecommended = null!;

    [Bound]
    private Image _normalBannerRawImage = null!,
        _premiumBannerRawImage = null!;

    [Bound]
    private Button _normalReceiveAllButton = null!;

    [Bound]
    private Toggle _isApCheck = null!;

    [Bound]
    private Label _nextRecommendText = null!;

    [Bound]
    private BattlePassRewardIcon _normalNextRecommendIcon = null!,
        _premiumNextRecommendIcon = null!,
        _normalNextRecommend2ndIcon = null!,
        _premiumNextRecommend2ndIcon = null!;

    [Bound]
    private BattlePassRewardScrollView _battlePassRewardScrollView = null!;

    private List<BattlePassRewardMasterVO> normalBattlePassRewardsMasters = [];
    private List<BattlePassRewardMasterVO> premiumBattlePassRewardsMasters = [];

    private BattlePassVO Pass => _topManager.CurrentBattlePass;

    private BattlePassMasterVO Season => _topManager.CurrentBattlePassMaster;

    /// <summary>What the player has reached and not taken.</summary>
    private IEnumerable<BattlePassRewardMasterVO> Waiting =>
        normalBattlePassRewardsMasters
            .Concat(Pass.havePremiumPass ? premiumBattlePassRewardsMasters : [])
            .Where(row => row.level <= Pass.level && !IsReceived(row.level, row.is_payment));

    private void ShowNextRecommended()
    {
        var normal = NextRecommended(normalBattlePassRewardsMasters);
        // The premium reward is looked for only when there is a free one, whose level the text
        // shows. Without one, all four icons are hidden and the notice appears instead.
        var premium = normal is null ? null : NextRecommended(premiumBattlePassRewardsMasters);
        _nothingRecommended.Active = normal is null;
        _nextRecommendText.Text = normal is null ? "" : $"Lv.{normal.level}";
        _premiumNextRecommendLockIcon.Active = premium is not null && !Pass.havePremiumPass;
        Show(_normalNextRecommendIcon, normal, 0);
        Show(_normalNextRecommend2ndIcon, normal, 1);
        Show(_premiumNextRecommendIcon, premium, 0);
        Show(_premiumNextRecommend2ndIcon, premium, 1);
    }

    /// <summary>
    /// Takes the first match in the master's order; a reward at the player's own level no longer
    /// counts as next.
    /// </summary>
    private BattlePassRewardMasterVO? NextRecommended(List<BattlePassRewardMasterVO> rewards) =>
        rewards.Find(row => row.level > Pass.level && row.is_recommend);

    private void Show(BattlePassRewardIcon icon, BattlePassRewardMasterVO? reward, int place)
    {
        // A null reward makes the comparison false, so it hides the icon just as too few items do.
        // With one item, place 0 is shown and place 1 is hidden.
        bool isThere = reward?.items.Count > place;
        icon.Node.Active = isThere;
        if (isThere)
            icon.SetIcon(reward!.items[place].item_code, IsReceived(reward.level, reward.is_payment), reward.items[place].amount, true);
    }

    private void GenerateScroll()
    {
        // One column for each level that has a free reward, in rising order. The premium half is
        // null where that level has none.
        var columns = normalBattlePassRewardsMasters
            .DistinctBy(static row => row.level)
            .OrderBy(static row => row.level)
            .Select(row => new BattlePassRewardListItemData(
                row,
                premiumBattlePassRewardsMasters.Find(premium => premium.level == row.level),
                Pass
            ))
            .ToList();
        _battlePassRewardScrollView.Init(columns, fixPos: false);
        // Follows Init, so that the columns are there to move to. With nothing taken yet it goes
        // to level 1; otherwise to the lowest waiting level. If none waits and the highest taken
        // is 7, it goes to 8, but not beyond MaxLv. The cast to int? lets Min give null for an
        // empty sequence instead of throwing.
        _battlePassRewardScrollView.SetPlayerPosition(LevelToShow);
    }

    /// <summary>Where something waits; otherwise what comes after all that was taken.</summary>
    private int LevelToShow =>
        Pass.received_rewards.Count == 0
            ? 1
            : Waiting.Min(static row => (int?)row.level)
                ?? Math.Min(Pass.received_rewards.Max(static reward => reward.level) + 1, Season.MaxLv);
}
