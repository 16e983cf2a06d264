using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.GachaResult;

/// <summary>A weapon that was drawn.</summary>
public sealed class GachaResultWeaponInfo : ResultPanel
{
    /// <param name="isNew">The player had none like it.</param>
    /// <param name="lookBackOrSkip">It stands there at once, and nothing is waited for.</param>
    /// <param name="isLimitOver">The player's shelf was full: it lies among the presents, which he is told.</param>
    /// <param name="isStopper">It lies there in any case.</param>
    public void Set(WeaponVO drawn, bool isNew, bool lookBackOrSkip, bool isLimitOver, bool isStopper)
    {
        var weapon = drawn.master!;
        string opening = weapon.rarity switch
        {
            >= 3 => "Gacha_WeaponResult",
            2 => "Gacha_WeaponResult_Gold",
            _ => "Gacha_WeaponResult_Normal",
        };
        Appear(weapon.rarity, opening, lookBackOrSkip, () =>
        {
            if (isLimitOver && !isStopper)
                ShortMessage.Show("所持上限を超えている為、入手した装備はプレゼントボックスに送られました");
        });
        // What lies among the presents gets its special effect only when it is taken.
        _weaponInfo.Set(weapon, ministryWeaponName: false, null, level: 1, drawn.id == 0 ? null : drawn);
        _risingIcon.SetItemIcon(weapon.itemMaster!);
        _rarity.Set(weapon.rarity);
        _newObject.Active = isNew;
    }

    [Bound]
    private DetailWeaponInfo _weaponInfo = null!;

    /// <summary>What comes out of the book.</summary>
    [Bound]
    private ItemIconBase _risingIcon = null!;

    [Bound]
    private Node _newObject = null!;

    [Bound]
    private RarityStraIcon _rarity = null!;
}
