using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shared.RewardItemList;

/// <summary>What a training camp may bring, one icon for each thing.</summary>
public sealed class RewardItemGroup : Component
{
    public void Initialize(IReadOnlyList<TrainingCampRewardItemMasterVO> rewards, Node parent, float iconSize)
    {
        Node.MoveTo(parent);
        itemIconSize = iconSize;
        givenNum = rewards.Count;
        _itemListContent.ClearChildren();
        foreach (var reward in BestOfEach(rewards))
            AddIcon(reward, iconSize);
        _nonItemTextGO.Active = rewards.Count == 0;
    }

    /// <summary>Each thing once, with its best chance, where it first stands.</summary>
    public static IEnumerable<TrainingCampRewardItemMasterVO> BestOfEach(IEnumerable<TrainingCampRewardItemMasterVO> rewards) =>
        rewards.GroupBy(reward => reward.item_code).Select(same => same.MaxBy(reward => reward.drop_base_ratio)!);

    /// <summary>How many icons there is room for, with as many gaps between them as the given rewards have. Nothing calls it.</summary>
    public int CalcItemIconNum()
    {
        if (givenNum == 0)
            return 0;
        var row = _itemListContent.Get<Row>()!;
        float each = (itemIconSize * givenNum + row.Spacing * (givenNum - 1)) / givenNum;
        return (int)((Node.Width - row.Padding.X - row.Padding.Y) / each);
    }

    [Bound]
    private Node _nonItemTextGO = null!,
        _itemListContent = null!;

    private float itemIconSize;
    private int givenNum;

    private void AddIcon(TrainingCampRewardItemMasterVO reward, float size)
    {
        var icon = Dialogs.New<DropItemIcon>(_itemListContent);
        icon.Initialize(dropItem: null, isDispItemNum: false, size, rewardItem: reward);
        icon.ListenToTaps(() => DialogManager.OpenItemDetailDialog(reward.item_code));
    }
}
