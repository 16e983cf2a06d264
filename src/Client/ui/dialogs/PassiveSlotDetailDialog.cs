using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.Unit.Passive;

/// <summary>All that a slot of a weapon may come to hold.</summary>
public sealed class PassiveSlotDetailDialog : DialogBase
{
    /// <param name="position">The slot, from 0.</param>
    public void Initialize(WeaponMasterVO weapon, int position)
    {
        _weaponIcon.InitializeBase(weapon.itemMaster!.code);
        _rarityStraIcon.Set(weapon.rarity);
        _nameText.Text = weapon.name;
        _statusListItemCreater.CreateSlotPassiveAbility(weapon, position, static () => { });
    }

    [Bound]
    private ItemIconBase _weaponIcon = null!;

    [Bound]
    private RarityStraIcon _rarityStraIcon = null!;

    [Bound]
    private Label _nameText = null!;

    [Bound]
    private StatusListItemCreater _statusListItemCreater = null!;
}
