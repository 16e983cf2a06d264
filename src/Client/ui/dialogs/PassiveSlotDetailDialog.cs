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

    [Bound(Below = true)]
    private ItemIconBase _weaponIcon = null!;

    [Bound(Below = true)]
    private RarityStraIcon _rarityStraIcon = null!;

    [Bound(Below = true)]
    private Label _nameText = null!;

    [Bound(Below = true)]
    private StatusListItemCreater _statusListItemCreater = null!;
}
