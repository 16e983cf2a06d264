using Orvane.Core;
using Orvane.Extensions;
using Orvane.VO;
using Scenes.Unit.List;
using Scenes.Unit.Passive;

namespace Scenes.Unit;

/// <summary>
/// Where weapons are worked on: the book of all that the player has, and the page on which one of them gets another effect. Whoever uses it
/// adds what can be done with a weapon.
/// </summary>
public sealed class Workshop : Component
{
    /// <summary>What the open page of the book is called.</summary>
    public string Header
    {
        set => _headerText.Text = value;
    }

    /// <summary>Leads back from the other page.</summary>
    public void OpenBook() => ShowPage(isPassive: false);

    public void ChangePassive(WeaponVO weapon)
    {
        ShowPage(isPassive: true);
        _passiveWindow.SetDatas(weapon);
    }

    /// <summary>The page of effects shows the weapon as it is now.</summary>
    public void ShowPassive(WeaponVO weapon) => _passiveWindow.Refresh(weapon);

    /// <summary>How many weapons there are, and how many there can be.</summary>
    public void ShowCount()
    {
        if (this != null)
            _haveWeaponNumText.Text =
                $"{App.core.playerVO.weapons.Count.NumberWithDelimiter()}/{App.core.playerVO.max_weapon_count.NumberWithDelimiter()}";
    }

    public void OfferRoom() => IncreaseWeaponCountDialog.Offer(ShowCount);

    [Bound]
    private Label _headerText = null!,
        _haveWeaponNumText = null!;

    /// <summary>One of them is shown.</summary>
    [Bound]
    private Node _window = null!;

    [Bound]
    private PassiveWindow _passiveWindow = null!;

    private void ShowPage(bool isPassive)
    {
        _window.Active = !isPassive;
        _passiveWindow.Node.Active = isPassive;
    }
}
