using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared.Icon;

/// <summary>What a quest or a camp may bring, and how likely.</summary>
public sealed class DropItemIcon : ItemIcon
{
    /// <param name="dropItem">What a quest drops.</param>
    /// <param name="isDispItemNum">Show how many come at once.</param>
    /// <param name="iconSize">In units.</param>
    /// <param name="isShowDropCount">How many were found instead of how likely they are.</param>
    /// <param name="rewardItem">What a training camp brings; it takes the drop's place.</param>
    public void Initialize(
        DropItem? dropItem,
        bool isDispItemNum,
        float iconSize,
        bool isShowDropCount = false,
        TrainingCampRewardItemMasterVO? rewardItem = null
    )
    {
        this.dropItem = dropItem;
        var (code, num, ratio) = rewardItem is null
            ? (dropItem!.item_code, dropItem.drop_num, dropItem.drop_ratio)
            : (rewardItem.item_code, rewardItem.drop_base_num, rewardItem.drop_base_ratio);
        Initialize(code, isDispItemNum ? num : 0, ratio, iconSize, isShowDropCount: isShowDropCount);
        // Whoever has no such fighter or weapon with him finds none.
        if (dropItem?.drop_type is (int)DropItem.DropType.UNIT_SPECIAL or (int)DropItem.DropType.WEAPON_SPECIAL)
            _bonus_drop_icon.Active = true;
    }

    /// <param name="itemCode">The item.</param>
    /// <param name="itemNum">How many come at once; 0 says nothing of it.</param>
    /// <param name="dropRate">Per mille; 0 says nothing of it.</param>
    /// <param name="iconSize">In units.</param>
    /// <param name="isBonusDrop">Somebody in the party brings more of it.</param>
    /// <param name="weaponVO">The weapon that it is.</param>
    /// <param name="isShowDropCount">How many were found instead of how likely they are.</param>
    public void Initialize(
        string itemCode,
        int itemNum,
        int dropRate,
        float iconSize,
        bool isBonusDrop = false,
        WeaponVO? weaponVO = null,
        bool isShowDropCount = false
    )
    {
        var badge = _dropRateText.Node.Parent!;
        badge.Active = dropRate > 0;
        if (isShowDropCount)
            badge.Width = dropRateImageWidth;
        _dropRateText.Text = isShowDropCount ? $"×{dropItem?.drop_num ?? itemNum}" : App.core.GetRateLabel(dropRate);
        _numText.Show(itemNum > 0);
        if (isBonusDrop)
            _numText.Colour = bonusColour;
        // A mark that is lit stays so.
        if (isBonusDrop || RunsSpecialAttack(itemCode))
            _bonus_drop_icon.Active = true;
        Initialize(itemCode, iconSize, itemNum, weaponVO);
        KeepReadable(_dropRateText, badge);
    }

    private const float dropRateImageWidth = 85;

    private static readonly Colour bonusColour = new(0.73f, 0.91f, 0.54f);

    [Bound]
    private Label _dropRateText = null!;

    [Bound]
    private Node _bonus_drop_icon = null!;

    private DropItem? dropItem;

    private static bool RunsSpecialAttack(string item) =>
        MasterVO.Instance.sp_attack_masters.Exists(row => row.sp_attack_item == item && row.Begging_At < App.Now && row.End_At > App.Now);
}
