using Orvane.Core;
using Orvane.VO;
using Scenes.Shared;

namespace Orvane.Proxy;

/// <summary>What a new grade of a fighter brings. Nothing opens it; players get it with the grade.</summary>
public sealed class UnitGradeAttributeProxy : BaseProxy
{
    /// <param name="callback">Runs when there is a memory to be shown.</param>
    public void ReceiveRewardItem(UnitGradeAttributeMasterVO unitGradeAttributeMasterVO, string unit_code, Action? callback = null) =>
        loader.PostJson<Nothing>("/api/unit_grade_rewards/receive_reward_items.json", new Param { ["unit_code"] = unit_code }, _ =>
        {
            foreach (var reward in unitGradeAttributeMasterVO.reward_item_masters)
                App.proxy.inventoryProxy.AddItemVO(reward.item_code, reward.amount);
            if (!unitGradeAttributeMasterVO.haveMemoryIllustration)
                return;
            CanvasModal.Instance.Hide();
            callback?.Invoke();
        });
}
