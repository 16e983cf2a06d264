/*
 * Draws one mission in a list whose cells are used again for other missions. UpdateContent stores
 * the new data and redraws every part from it; the other members read the mission through
 * achievementListItemVO, so nothing here works before the first call. A mission that needs the
 * premium pass is greyed while the pass is missing, and a tap on it tells so. Taps on the main
 * button go back to the callback in the data, taps on the cell to AchievementWays.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;
using Rules.Formulas;
using Scenes.Shared.Icon;
using static Orvane.VO.AchievementMasterVO;

namespace Scenes.Home.Achievement;

/// <summary>A mission: how far it is, what it brings, and when it ends. A tap leads where it is done.</summary>
public class MainAchievementItem : TableViewCell<AchievementListItemData>
{
    public override void UpdateContent(AchievementListItemData itemData)
    {
        achievementListItemVO = itemData;
        // The cell may still be grey from the mission it showed before, so white is set as
        // expressly as grey.
        if (!isPurchasedPremiumBattlePass)
            Tint(IsClosed ? colorGray : colorWhite);
        bool isAchieved = achievementMasterVO.status == (int)AchievementVO.STATUS.ACHIEVED;
        // One flag drives all three, so the button can be pressed just when it gleams and the
        // golden paper is there.
        _mainButton.Interactable = _buttonEff.Node.Active = _achievedGO.Active = isAchieved;
        ShowWay();
        _mainText.Text = achievementMasterVO.name;
        SetRequire();
        SetRemainingTime();
        SetRewardItemIcon();
    }

    /// <summary>
    /// Shows at most two rewards. Both icons are made when first needed and then kept, since the
    /// cell goes on to show other missions.
    /// </summary>
    public virtual void SetRewardItemIcon()
    {
        var rewards = achievementMasterVO.reward_item_masters;
        if (rewardItemIcon == null)
            rewardItemIcon = CreateIcon(_itemIconParent, place: 0);
        if (rewards.Count > 0)
            Show(rewards[0], rewardItemIcon, _rewardNumText);
        // Hides the parent of the icon's node, so that the frame around the second reward goes
        // along with it.
        _itemIcon2Parent.Parent!.Active = rewards.Count > 1;
        if (rewards.Count < 2)
            return;
        if (reward2ItemIcon == null)
            reward2ItemIcon = CreateIcon(_itemIcon2Parent, place: 1);
        Show(rewards[1], reward2ItemIcon, _reward2NumText);
    }

    public void OnClickCompleteButton() => achievementListItemVO.onClick(achievementMasterVO);

    public void OnClickAchievementItem()
    {
        // Missions that are finished, and the kinds IsTodo leaves out, have no place to lead to.
        // The pass is asked about before the way, in the same order as in ShowWay.
        if (!IsTodo)
            return;
        if (IsClosed)
            ShortMessage.Show(closed);
        else
            AchievementWays.Go(achievementMasterVO);
    }

    protected AchievementMasterVO achievementMasterVO => achievementListItemVO.achievementVO;

    protected bool isPurchasedPremiumBattlePass => achievementListItemVO.isPurchasedBattlePass;

    /// <summary>All buttons that can be pressed gleam together.</summary>
    protected override void OnUpdate()
    {
        // The image is optional; a cell without it leaves the colour of its button alone.
        if (_allGetButtonEff != null)
            _buttonEff.Colour = _allGetButtonEff.Colour;
    }

    private static readonly Colour colorGray = new(0xB8 / 255f, 0xB4 / 255f, 0xB2 / 255f);
    private static readonly Colour colorWhite = Colour.White;
    private const float itemIconSize = 78.27549f;
    private const string closed = "プレミアムバトルパスを購入すると解放されます";

    [Bound]
    private Label _mainText = null!,
        _requireText = null!,
        _wayWord = null!,
        _rewardNumText = null!,
        _reward2NumText = null!;

    [Bound]
    private Countdown _remainingTimeText = null!;

    [Bound]
    private Image _requireImage = null!;

    [Bound]
    private Node _requireGO = null!,
        _itemIconParent = null!,
        _itemIcon2Parent = null!;

    /// <summary>The golden paper of what can be fetched.</summary>
    [Bound]
    private Node _achievedGO = null!;

    /// <summary>A tap leads somewhere.</summary>
    [Bound]
    private Node _wayGO = null!,
        _wayArrow = null!,
        _wayLock = null!;

    [Bound]
    private Button _mainButton = null!;

    [Bound]
    private Image _buttonEff = null!;

    /// <summary>That of the button for all of them.</summary>
    [Bound(Optional = true)]
    private Image? _allGetButtonEff;

    private Image listBaseImage => Get<Image>()!;

    private AchievementListItemData achievementListItemVO = null!;
    private ItemIcon? rewardItemIcon;
    private ItemIcon? reward2ItemIcon;

    /// <summary>The pass that opens it is not bought.</summary>
    private bool IsClosed => achievementMasterVO.IsPremiumMission && !isPurchasedPremiumBattlePass;

    /// <summary>Something is left to do, and not only by the way.</summary>
    private bool IsTodo =>
        achievementMasterVO.status == (int)AchievementVO.STATUS.UNACHIEVED
        && achievementMasterVO.kind is not (KIND_DEFAULT_CLEAR or KIND_CLEAR_ALL_DAILY or KIND_ENEMY or KIND_SEEN_SKILL);

    private void ShowWay()
    {
        // A closed mission shows this even if it leads nowhere, because the tap still tells about
        // the pass.
        _wayGO.Active = IsTodo && (IsClosed || AchievementWays.LeadSomewhere(achievementMasterVO));
        if (!_wayGO.Active)
            return;
        // Null means the way is free: arrow and general word. Otherwise the lock appears with the
        // reason as its text, and the missing pass goes before any other reason.
        string? refusal = IsClosed ? closed : AchievementWays.WhyNot(achievementMasterVO);
        _wayWord.Text = refusal ?? "行き先へ";
        (_wayArrow.Active, _wayLock.Active) = (refusal is null, refusal is not null);
    }

    private void Tint(Colour colour)
    {
        foreach (Graphic graphic in new Graphic[] { listBaseImage, _requireImage, _rewardNumText, _reward2NumText })
            graphic.Colour = colour;
    }

    private void SetRequire()
    {
        int amount = achievementMasterVO.kind_amount;
        // A mission that wants a single deed needs no bar. For 3 of 10 the text is 3/10 and the
        // bar is filled to 0.3.
        _requireGO.Active = amount >= 2;
        if (amount < 2)
            return;
        int current = achievementMasterVO.current_kind_amount;
        _requireText.Text = $"{current}/{amount}";
        // The cast comes before the division; whole numbers would give 0 until the goal is
        // reached.
        _requireImage.Fill = (float)current / amount;
    }

    private ItemIcon CreateIcon(Node parent, int place)
    {
        var icon = Dialogs.New<ItemIcon>(parent);
        // The closure keeps the place, not the reward. The icon outlives the mission it was made
        // for, so the reward is looked up at the tap, in the mission shown then.
        icon.ListenToTaps(() =>
        {
            var reward = achievementMasterVO.reward_item_masters[place];
            DialogManager.OpenItemDetailDialog(reward.item_code, weaponLv: reward.weapon_level);
        });
        return icon;
    }

    private void Show(AchievementRewardItemMasterVO reward, ItemIcon icon, Label number)
    {
        icon.Initialize(reward.item_code, itemIconSize, itemNum: 0);
        // Tint does not reach the icons, so they get their colour here.
        icon.SetColor(IsClosed ? colorGray : colorWhite);
        number.Text = $"×{reward.amount}";
    }

    /// <summary>
    /// Runs again through the countdown when the moment has passed, to find the next one. A moment
    /// that is already past gets no such callback, or an ended mission would start this over and
    /// over.
    /// </summary>
    private void SetRemainingTime()
    {
        var end = string.IsNullOrEmpty(achievementMasterVO.end_time) ? End : null;
        _remainingTimeText.Node.Active = end is not null;
        // What begins anew has another end then.
        if (end is { } moment)
            _remainingTimeText.Run(moment, TellLeft, moment > App.Now ? SetRemainingTime : null);
    }

    private static string TellLeft(TimeSpan left) => left > TimeSpan.Zero ? TimeLeft.Words(left) : "期限切れ";

    /// <summary>When it begins anew or is over; null when it stays.</summary>
    private DateTime? End
    {
        get
        {
            var now = App.Now;
            var end = achievementMasterVO.EndAt;
            // The next daily reset. If REFLESH_HOUR were 5, 03:00 would give 05:00 of the same
            // day, and 05:00 itself that of the next day.
            var tomorrow = now.Date.AddHours(REFLESH_HOUR).AddDays(now.Hour < REFLESH_HOUR ? 0 : 1);
            // The weekly case goes on from the next daily reset to the right weekday; adding 7
            // keeps the remainder from being negative. Were REFLESH_WEEK Monday (1) and that reset
            // on a Wednesday (3), (1 - 3 + 7) % 7 adds 5 days; on a Monday it adds none. A daily
            // event mission stops with its event if that ends before the reset. DateTime.MaxValue
            // stands for no end.
            return (CATEGORY)achievementMasterVO.category switch
            {
                CATEGORY.DAILY => tomorrow,
                CATEGORY.WEEKLY => tomorrow.AddDays(((int)REFLESH_WEEK - (int)tomorrow.DayOfWeek + 7) % 7),
                CATEGORY.EVENT_DAILY => now <= end && end < tomorrow ? end : tomorrow,
                CATEGORY.CLAN or CATEGORY.EVENT => end == DateTime.MaxValue ? null : end,
                _ => null,
            };
        }
    }
}
