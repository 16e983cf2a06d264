using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>Keeps the client's copy of what the player owns in step with the server, which has the last word.</summary>
public sealed partial class InventoryProxy : BaseProxy
{
    /// <summary>Adds so many of the item to what the player holds, without asking the server.</summary>
    public void AddItemVO(string itemCode, int num) => App.core.AddItem(itemCode, num);

    /// <summary>Adds the items without asking the server: money, stamina and points to the player, the rest to his stacks.</summary>
    public void AddItemVOs(List<ItemVO> itemVOs) => App.core.AddItems(itemVOs);

    /// <summary>Takes so many of the item from what the player holds, without asking the server.</summary>
    public void ReduceItem(string item_code, int num) => App.core.TakeItem(item_code, num);

    /// <summary>A reward was more than the player can hold.</summary>
    public static void TellOfSent() => ShortMessage.Show("持ちきれない分は、プレゼントボックスに送りました");
}
