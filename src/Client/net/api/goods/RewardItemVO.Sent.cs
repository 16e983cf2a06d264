/*
 * Routes the reward's notice of sent goods to InventoryProxy's message.
 */
using Orvane.Proxy;

namespace Orvane.VO;

public partial class RewardItemVO
{
    private static partial void TellOfSent() => InventoryProxy.TellOfSent();
}
