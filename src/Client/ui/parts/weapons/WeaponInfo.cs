/*
 * Draws a weapon from its master data, and from the owned weapon too when one is given. Most bound
 * parts are optional, so that different layouts can share the class, and Set fills the ones it
 * finds. It ends with ShowPassive, whose handle is kept in passiveLoad until the next one replaces
 * it or the component is destroyed. The level is not part of Set: callers write it through
 * SetWeapomLevelText.
 */
using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shared;

/// <summary>A weapon at a glance: picture, name, rarity and special effect.</summary>
public class WeaponInfo : Component
{
    public virtual void Set(WeaponMasterVO? master, bool ministrySkillName = false, WeaponVO? weaponVO = null, bool isLock = false)
    {
        // Without master data, whatever was drawn before stays as it is.
        if (master is null)
            return;
        // Rarity and frame are filled only along with the icon; a layout without _icon leaves both
        // untouched.
        if (_icon != null)
        {
            _icon.InitializeBase(master.itemMaster!.code);
            _icon.itemIconRawImage.Colour = Colour.White;
            if (_rarity != null)
                _rarity.Set(master.rarity);
            if (_picture != null)
                _picture.Rarity = master.rarity;
        }
        _nameText.Write(ministrySkillName ? master.name.ToMinistry(longestName) : master.name);
        _materialMark.Show(master.isOnlyProduceItem);
        // The loan mark and the rarity take turns. Without an owned weapon nothing counts as lent,
        // so the rarity shows.
        if (_rentalObje != null)
        {
            bool isLent = weaponVO is { IsRetal: true };
            _rentalObje.Active = isLent;
            _rentalLockObje.Show(isLock);
            _rarity.Show(!isLent);
        }
        ShowPassive(master, weaponVO);
    }

    public void SetWeapomLevelText(int weapomLevel) => _weaponLevelText.Write($"Lv.{weapomLevel}/10");

    protected override void OnDestroyed() => passiveLoad?.Dispose();

    private const int longestName = 8;

    [Bound(Optional = true)]
    private ItemIconBase? _icon;

    [Bound(Optional = true)]
    private Label? _nameText;

    [Bound(Optional = true)]
    private RarityStraIcon? _rarity;

    /// <summary>The metal of the frame.</summary>
    [Bound(Optional = true)]
    private RarityFrame? _picture;

    [Bound(Optional = true)]
    private Node? _rentalObje,
        _rentalLockObje;

    /// <summary>What only makes others stronger may look like a weapon of its name.</summary>
    [Bound(Optional = true)]
    private Node? _materialMark;

    [Bound(Optional = true)]
    private Image? _passiveIcon,
        _passiveFrame;

    [Bound(Optional = true)]
    private Label? _weaponLevelText;

    private IDisposable? passiveLoad;

    private void ShowPassive(WeaponMasterVO master, WeaponVO? owned)
    {
        if (_passiveFrame == null)
            return;
        _passiveFrame.Node.Active = master.havePassiveAbilitySlot;
        if (!master.havePassiveAbilitySlot)
            return;
        // The field holds one handle, so the earlier one must be released before it is
        // overwritten.
        passiveLoad?.Dispose();
        // An owned weapon supplies its own effect icon; without one, the master data supplies it.
        passiveLoad = owned is null
            ? master.SetPassiveIcon(_passiveFrame, _passiveIcon.Draw)
            : owned.SetPassiveIcon(_passiveFrame, _passiveIcon.Draw);
    }
}
