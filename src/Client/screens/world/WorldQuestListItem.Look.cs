/*
 * Fills the controls of one row in a quest list from its quest and its record. ShowQuest draws an
 * ordinary row and ends with ShowBoss and ShowCost, while ShowTimes draws the row around its
 * ranking result. Both set the cover and may set the picture of the row itself, so the later call
 * decides how these look. ShowCost remembers which item it showed and how many were held, and
 * OnUpdate draws the cost again once that number differs.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.World;

// What a row tells of its quest: its kind by colour and sign, who waits there, and what it costs.
public sealed partial class WorldQuestListItem
{
    [Bound]
    private Label _titleText = null!,
        _rankText = null!;

    [Bound]
    private QuestMarks _marks = null!;

    [Bound]
    private Node _cover = null!,
        _bountyMark = null!,
        _raidBountyMark = null!;

    [Bound]
    private Image _sign = null!,
        _bossIcon = null!;

    [Bound(Optional = true)]
    private AttrIcon? _bossAttribute;

    [Bound]
    private Node _cost = null!,
        _discount = null!;

    [Bound]
    private Image _costIcon = null!;

    [Bound]
    private Label _costText = null!,
        _discountText = null!;

    /// <summary>The master of a place has a plate of his own, whatever his quest's kind.</summary>
    [Bound]
    private bool _keepsPlate;

    private bool IsSub => questMaster.kind == (int)QuestMasterVO.KIND.SUB;

    private void ShowQuest()
    {
        var quest = questMaster;
        _titleText.Text = quest.name;
        _rankText.Text = questMaster.isStoryOnly ? "" : $"推奨ランク {quest.recommended_rank}";
        _cover.Active = IsUsedUp;
        _bountyMark.Active = !quest.isRaid && IsSought(BountyMasterVO.CATEGORY.ENEMY);
        _raidBountyMark.Active = quest.isRaid && IsSought(BountyMasterVO.CATEGORY.RAID);
        _marks.Show(
            quest,
            App.core.playerVO.quests.Find(own => own.quest_code == quest.code),
            isNext: IsSub && quest is { ableToEnter: true, isCleared: false }
        );
        // The sign is set even where ShowBoss then hides it; the plate changes only in rows that
        // do not keep their own.
        var (plate, sign) = Kind;
        if (!_keepsPlate)
            Get<Image>()!.Picture = Stage.Assets.Picture("controls/quest-" + plate);
        _sign.Picture = Stage.Assets.Picture("icons/" + sign);
        ShowBoss();
        ShowCost();
    }

    private void ShowTimes()
    {
        _cover.Active = false;
        _times!.Show(questMaster, record._rankingResultVO!, IsLocked);
        // Where somebody has won, that is what the row is about.
        Get<Image>()!.Picture = Stage.Assets.Picture(IsLocked && !_times.HasWinner ? "controls/quest-closed" : "controls/quest-raid");
    }

    /// <summary>
    /// The first case that fits wins, so the order matters. A locked raid is "closed" with a
    /// "lock", and a sub quest with a delivery target is "delivery" with a "gift", not "sub" with a
    /// "heart".
    /// </summary>
    private (string Plate, string Sign) Kind =>
        IsLocked ? ("closed", "lock")
        : questMaster.isStoryOnly ? ("story", "book")
        : questMaster.isRaid ? ("raid", "trunk")
        : questMaster.target_kind == (int)QuestMasterVO.TARGET_KIND.DELIVERY ? ("delivery", "gift")
        : questMaster.isChallenge ? ("challenge", "feather")
        : IsSub ? ("sub", "heart")
        : ("free", "map");

    /// <summary>
    /// A quest without a list of enemies counts as not sought, since null is not true.
    /// </summary>
    private bool IsSought(BountyMasterVO.CATEGORY category) =>
        !IsUsedUp && questMaster.enemyUnitMasters?.Exists(enemy => App.core.playerVO.IsBountyTargetEnemy(enemy, (int)category)) == true;

    /// <summary>Whoever rules a quest shows his face in place of its sign.</summary>
    private void ShowBoss()
    {
        // The first enemy stands for the boss; without the flag, a raid or any enemies there is
        // none.
        var boss = questMaster.boss_flg || questMaster.isRaid ? questMaster.enemyUnitMasters?.FirstOrDefault() : null;
        // Without a boss the row shows either the sign or the large lock. With one, both give way
        // to the face, and a locked quest gets the small lock.
        _sign.Node.Active = boss is null && !IsLocked;
        _lockIcon.Active = boss is null && IsLocked;
        _smallLock.Active = boss is not null && IsLocked;
        _bossIcon.ShowWhenLoaded(boss?.icon_path ?? "");
        _bossAttribute.Show(boss is not null);
        if (boss is not null && _bossAttribute != null)
            _bossAttribute.Set(boss.attribute_kind);
    }

    /// <summary>Shows the cost anew when the player's stock of what the quest costs has changed while the list is open.</summary>
    protected override void OnUpdate()
    {
        if (paidWith is not null && paidWith.have_num != shownHeld)
            ShowCost();
    }

    /// <summary>What the player has of it stands beside the price.</summary>
    private ItemMasterVO? paidWith;
    /// <summary>
    /// The number in the text drawn last; it counts only while paidWith is set.
    /// </summary>
    private int shownHeld;

    private void ShowCost()
    {
        // Cleared before the early return below, so that a row whose cost is hidden does not go on
        // watching an earlier item.
        paidWith = null;
        var raid = questMaster.isRaid ? MasterVO.Instance.RaidMasterDic[questMaster.target_codes[0]] : null;
        string? code = raid is null ? questMaster.required_item_code : raid.required_item_code;
        // A raid's price is already discounted here and must not be reduced again; the rate
        // further down is only shown, so a rate of 2 reads "1/2".
        int needed = raid?.discountedRequiredItemNum ?? questMaster.required_item_num;
        var item = MasterVO.Instance.ItemMasterDic.Find(code);
        _cost.Active = item is not null && needed > 0 && !questMaster.isStoryOnly;
        _discount.Active = _cost.Active && raid is { enableDiscounted: true };
        if (!_cost.Active)
            return;
        _costIcon.DrawWhenLoaded(item!.asset_bundle_icon_path);
        if (_discount.Active)
            _discountText.Text = $"割引 1/{raid!.ownerRequiredItemDiscountRate}";
        // Raids and boss quests show the stock beside the price and are watched by OnUpdate;
        // others show the bare price, such as "10".
        bool showsHeld = raid is not null || questMaster.boss_flg;
        paidWith = showsHeld ? item : null;
        int held = shownHeld = item.have_num;
        _costText.Text = showsHeld
            ? HeldAmount.Text(held, needed, _discount.Active, _keepsPlate ? HeldAmount.LackingOnDark : HeldAmount.Lacking)
            : $"{needed}";
    }
}
