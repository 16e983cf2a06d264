using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared;

/// <summary>A slot for a special effect of a weapon, and what it holds.</summary>
public sealed class WeaponPassiveAbilityList : Component
{
    public WeaponMasterVO? weaponMasterVO { get; set; }

    /// <summary>The lines that the text takes.</summary>
    public int GetTextLineCount => _infoText.LineCount;

    /// <param name="slot">The slot's rules.</param>
    /// <param name="ability">What it holds, if anything.</param>
    /// <param name="weapon">The owned weapon; without one its level counts as 0.</param>
    /// <param name="position">The slot's place on the weapon.</param>
    /// <param name="fromBlackSmithScreen">The line belongs to the details of a weapon.</param>
    public void Initialize(
        WeaponPassiveSlotMasterVO slot,
        WeaponPassiveAbilityVO? ability,
        WeaponVO? weapon,
        int position,
        bool fromBlackSmithScreen
    )
    {
        SetObjectsState(drawDetailButton: weapon is null);
        if (weapon is null && slot.GetPassiveGachaMasterVOs is [var only])
            ability = new() { passive_ability_code = only.passive_ability_code, rarity = only.rarity };
        if ((weapon?.level ?? 0) < slot.require_level)
            Show($"Lv{slot.require_level}で特殊効果の追加可能", none);
        else if (ability is not null)
            SetData(slot, ability, nonChange: false);
        else if (slot.pre_assignment)
            Show("獲得時に特殊効果を追加", drawn);
        else
            Show("特殊効果の追加可能", none);
    }

    public void SetData(WeaponPassiveSlotMasterVO slot, WeaponPassiveAbilityVO ability, bool nonChange) =>
        Show(
            (slot.change_flg ? "" : "<color=#ff0000>[変更不可]</color>") + ability.currentPassiveAbilityMasterVO?.description,
            ability.rarity
        );

    public void SetObjectsState(bool drawDetailButton) => _detailButton.Show(drawDetailButton);

    /// <summary>Entries of the rarity pictures.</summary>
    private const int none = 0;
    private const int drawn = 5;

    [Bound(Below = true)]
    private Label _infoText = null!;

    [Bound(Below = true)]
    private Image _rarityIcon = null!;

    [Bound(Optional = true, Below = true)]
    private Node? _detailButton;

    private void Show(string text, int rarity)
    {
        _infoText.Text = text;
        _rarityIcon.Picture = App.uiAssets.passiveRarityIcons[rarity];
    }
}
