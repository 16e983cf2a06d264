/*
 * Reports a bounty as completed and, once the server has replied, marks the caller's own record,
 * adds the reward named in its master row to the inventory and then calls back.
 */
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>Hunts for a price, open for a time.</summary>
public sealed class BountyProxy : BaseProxy
{
    public void Complete(BountyVO bountyVO, Action? callback) =>
        loader.PostJSON($"/api/bounties/{bountyVO.id}/complete.json", callback: _ =>
        {
            bountyVO.status = (int)BountyVO.STATUS.COMPLETED;
            App.proxy.inventoryProxy.AddItemVO(bountyVO.master.reward_item_code, bountyVO.master.reward_item_count);
            callback?.Invoke();
        });
}
