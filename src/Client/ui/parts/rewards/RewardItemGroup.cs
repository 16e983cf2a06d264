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
        _itemListScrollRect.Enabled = _itemListContent.ChildCount > CalcItemIconNum(iconSize);
        ShowArrows();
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

    protected override void OnUpdate() => ShowArrows();

    private const float nearEnd = 0.05f;

    [Bound]
    private ScrollView _itemListScrollRect = null!;

    [Bound]
    private Node _itemLeftArrow = null!,
        _itemRightArrow = null!,
        _nonItemTextGO = null!,
        _itemListContent = null!;

    private void AddIcon(TrainingCampRewardItemMasterVO reward, float size)
    {
        var icon = Dialogs.New<DropItemIcon>(_itemListContent);
        icon.Initialize(dropItem: null, isDispItemNum: false, size, rewardItem: reward);
        icon.ListenToTaps(() => DialogManager.OpenItemDetailDialog(reward.item_code));
    }

    private void ShowArrows()
    {
        float place = _itemListScrollRect.Enabled ? _itemListScrollRect.NormalizedPosition.X : 0;
        _itemLeftArrow.Active = _itemListScrollRect.Enabled && place > nearEnd;
        _itemRightArrow.Active = _itemListScrollRect.Enabled && place < 1 - nearEnd;
    }
}
