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
        _itemListContent.ClearChildren();
        foreach (var reward in BestOfEach(rewards))
            AddIcon(reward, iconSize);
        _nonItemTextGO.Active = rewards.Count == 0;
    }

    /// <summary>Each thing once, with its best chance, where it first stands.</summary>
    public static IEnumerable<TrainingCampRewardItemMasterVO> BestOfEach(IEnumerable<TrainingCampRewardItemMasterVO> rewards) =>
        rewards.GroupBy(reward => reward.item_code).Select(same => same.MaxBy(reward => reward.drop_base_ratio)!);

    /// <summary>How many icons there is room for.</summary>
    public int CalcItemIconNum(float iconSize)
    {
        var row = _itemListContent.Get<Row>()!;
        return (int)((Node.Width - row.Padding.X - row.Padding.Y + row.Spacing) / (iconSize + row.Spacing));
    }

    [Bound]
    private Node _nonItemTextGO = null!,
        _itemListContent = null!;

    private void AddIcon(TrainingCampRewardItemMasterVO reward, float size)
    {
        var icon = Dialogs.New<DropItemIcon>(_itemListContent);
        icon.Initialize(dropItem: null, isDispItemNum: false, size, rewardItem: reward);
        icon.ListenToTaps(() => DialogManager.OpenItemDetailDialog(reward.item_code));
    }
}
