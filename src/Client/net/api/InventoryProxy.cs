using Orvane.VO;

namespace Orvane.Proxy;

public partial class InventoryProxy
{
    /// <summary>Adds so many of the item to what the player holds, without asking the server.</summary>
    public void AddItemVO(string itemCode, int num) => throw new NotImplementedException();

    /// <summary>Adds the items without asking the server: money, stamina and points to the player, the rest to his stacks.</summary>
    public void AddItemVOs(List<ItemVO> itemVOs) => throw new NotImplementedException();
}
