using Orvane.Core;
using Orvane.Sound;
using Orvane.VO;

namespace Scenes.GachaResult;

// What is heard when a book opens: the rarer its guest, the longer it rings.
public sealed partial class RewardEffectGroup
{
    public void StopJingle()
    {
        foreach (var jingle in (SEData[])[_newJingle, _ssrJingle, _srJingle, _rareJingle, _normalJingle])
            SoundManager.Instance.StopSE(jingle.name);
    }

    private static readonly SEData _normalJingle = new(),
        _rareJingle = new(),
        _srJingle = new(),
        _ssrJingle = new(),
        _newJingle = new();

    private static void PlayJingle(GachaResultRewardVO reward)
    {
        var item = reward.item is null ? null : MasterVO.Instance.ItemMasterDic[reward.item.item_code];
        string? unit =
            item is null ? reward.unit?.unit_code
            : item.kind == (int)ItemMasterVO.ITEM_KIND.SOUL ? item.kind_code
            : null;
        if (unit is not null)
        {
            if (reward.isNewUnit)
                SoundManager.Instance.PlaySE(_newJingle);
            SoundManager.Instance.PlaySE(
                MasterVO.Instance.UnitMasterDic[unit].rarity switch
                {
                    5 => _ssrJingle,
                    3 or 4 => _srJingle,
                    2 => _rareJingle,
                    _ => _normalJingle,
                }
            );
            return;
        }
        int rarity = item is null ? reward.weapon?.master?.rarity ?? 0 : item.activeAbilityMaster?.rarity ?? 0;
        SoundManager.Instance.PlaySE(
            rarity > 2 ? _srJingle
            : rarity == 2 ? _rareJingle
            : _normalJingle
        );
    }
}
