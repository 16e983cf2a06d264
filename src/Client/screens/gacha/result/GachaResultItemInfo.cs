using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.GachaResult;

/// <summary>A thing that was drawn, and how many there are of it.</summary>
public sealed class GachaResultItemInfo : ResultPanel
{
    /// <param name="lookBackOrSkip">It stands there at once, and nothing is waited for.</param>
    /// <param name="isStopper">It lies among the presents.</param>
    public void Set(GachaResultRewardVO reward, bool lookBackOrSkip, bool isStopper)
    {
        Appear(reward.rarity, coming, lookBackOrSkip);
        _itemIcon.Initialize(reward.item.item_code, iconSize, reward.quantity);
        string name = MasterVO.Instance.ItemMasterDic[reward.item.item_code].name;
        _message.Text = isStopper
            ? $"{name}が{reward.quantity}個プレゼントボックスに送られました"
            : $"{name}を{reward.quantity}個入手しました";
    }

    private const string coming = "come";
    private const float iconSize = 179.2f;

    [Bound]
    private ItemIcon _itemIcon = null!;

    [Bound]
    private Label _message = null!;
}
