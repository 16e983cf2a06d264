/*
 * Chooses the sounds for one drawn reward by its kind and rarity. ShowReward calls PlayJingle once
 * the panel is set, and leaves it out when the player looks back at a reward. StopJingle goes
 * through the whole set by name, so it need not know which one was started.
 */
using Orvane.Core;
using Orvane.Sound;
using Orvane.Util;
using Orvane.VO;

namespace Scenes.GachaResult;

// What is heard when a book opens: the rarer its guest, the longer it rings.
public sealed partial class RewardEffectGroup
{
    public void StopJingle()
    {
        foreach (var jingle in (SEData[])[newJingle, ssrJingle, srJingle, rareJingle, normalJingle])
            SoundManager.Instance.StopSE(jingle.name);
    }

    private static readonly SEData normalJingle = new(),
        rareJingle = new(),
        srJingle = new(),
        ssrJingle = new(),
        newJingle = new();

    private static void PlayJingle(GachaResultRewardVO reward)
    {
        var item = reward.item is null ? null : MasterVO.Instance.ItemMasterDic[reward.item.item_code];
        // A soul's kind_code is a unit code, so a soul rings like the unit itself. Other items
        // leave this null and are judged by rarity further down.
        string? unit =
            item is null ? reward.unit?.unit_code
            : item.kind == (int)ItemMasterVO.ITEM_KIND.SOUL ? item.kind_code
            : null;
        if (unit is not null)
        {
            // Rings besides the rarity jingle, not instead of it.
            if (reward.isNewUnit)
                SoundManager.Instance.PlaySE(newJingle);
            int unitRarity = MasterVO.Instance.UnitMasterDic[unit].rarity;
            SoundManager.Instance.PlaySE(
                unitRarity switch
                {
                    5 => ssrJingle,
                    3 or 4 => srJingle,
                    2 => rareJingle,
                    _ => normalJingle,
                }
            );
            // No desktop shakes in anybody's hand.
            if (unitRarity is >= 3 and <= 5)
                Utils.LogWarning("Not supports vibration!");
            return;
        }
        // Without an ability or weapon master the rarity counts as 0, which gives normalJingle; a
        // weapon of rarity 5 still gets srJingle.
        int rarity = item is null ? reward.weapon?.master?.rarity ?? 0 : item.activeAbilityMaster?.rarity ?? 0;
        SoundManager.Instance.PlaySE(
            rarity > 2 ? srJingle
            : rarity == 2 ? rareJingle
            : normalJingle
        );
    }
}
