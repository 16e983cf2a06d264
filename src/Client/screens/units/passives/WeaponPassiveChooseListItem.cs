/*
 * Shows one effect with its rarity and reports taps on it; which row is chosen, and so framed, is
 * for the owner to decide.
 */
using Orvane.Core;
using Orvane.VO;

namespace Scenes.Unit.Passive;

/// <summary>An effect to choose.</summary>
public sealed class WeaponPassiveChooseListItem : Component
{
    public PassiveAbilityMasterVO Passive { get; private set; } = null!;

    public int Rarity { get; private set; }

    public void SetData(PassiveAbilityMasterVO passive, int rarity, Action<WeaponPassiveChooseListItem> onClick)
    {
        (Passive, Rarity, this.onClick) = (passive, rarity, onClick);
        // The rarity is used directly as an index, so it must lie within the list of icons.
        _rarityIcon.Picture = App.uiAssets.passiveRarityIcons[rarity];
        _infoText.Text = passive.description;
        SetSelectFrameActive(false);
    }

    public void SetSelectFrameActive(bool active) => _selectFrame.Active = active;

    /// <summary>
    /// Hands over the row, not the effect, so the owner can compare it with the row chosen before.
    /// </summary>
    public void OnClickItemButton() => onClick(this);

    [Bound]
    private Label _infoText = null!;

    [Bound]
    private Image _rarityIcon = null!;

    [Bound]
    private Node _selectFrame = null!;

    private Action<WeaponPassiveChooseListItem> onClick = null!;
}
