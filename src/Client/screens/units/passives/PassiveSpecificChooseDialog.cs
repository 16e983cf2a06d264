using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Unit.Passive;

/// <summary>Lets the player choose the effect of a slot, at the price of something rare.</summary>
public sealed class PassiveSpecificChooseDialog : DialogBase
{
    /// <param name="position">The slot, from 0.</param>
    /// <param name="slot">Its rules.</param>
    /// <param name="selectedAction">An effect has changed.</param>
    public void Initialize(WeaponVO weapon, int position, WeaponPassiveSlotMasterVO slot, ItemVO requireItem, Action selectedAction)
    {
        (_weapon, _position, _requireItem, _selectedAction) = (weapon, position, requireItem, selectedAction);
        requiredLevel = slot.require_level;
        _slotText.Text = $"現在のスロット{position + 1}の特殊効果";
        _warningText.Text = $"※{requireItem.master.name}を消費します";
        _requireItemNameText.Text = requireItem.master.name;
        _requireItemIcon.SetItemIcon(requireItem.master);
        foreach (var possible in slot.PossibleWith(requireItem.master))
        {
            var row = Dialogs.New<WeaponPassiveChooseListItem>(_listItemParent);
            row.SetData(possible.passiveAbilityMasterVO!, possible.rarity, SelectPassive);
            _itemObjectList.Add(row);
        }
        ShowPage(isConfirmation: false);
        ShowItemCounts();
    }

    public void OnClickChooseBackButton() => Close();

    public void OnClickChooseDecideButton()
    {
        if (chosen == null)
        {
            ShortMessage.Show("特殊効果が選択されていません");
            return;
        }
        var current = _weapon.weapon_passive_abilities.Find(slot => slot.position == _position);
        ShowPage(isConfirmation: true);
        _currentLptteryItem.Initialize(current?.currentPassiveAbilityMasterVO, current?.rarity ?? 0);
        _newLptteryItem.Initialize(chosen.Passive, chosen.Rarity);
    }

    public void OnClickConfirmBackButton() => ShowPage(isConfirmation: false);

    public void OnClickConfirmDecideButton()
    {
        var dialog = Dialogs.New<PassiveDecisionDialog>();
        dialog.Initialize(chosen!.Passive, chosen.Rarity, Decide);
        DialogManager.Open(dialog);
    }

    [Bound]
    private Label _titleText = null!,
        _slotText = null!,
        _warningText = null!,
        _requireItemNameText = null!,
        _requireItemHaveNum = null!,
        _requireItemUseNum = null!;

    [Bound]
    private Node _passiveChoosePanel = null!,
        _passiveConfirmPanel = null!,
        _listItemParent = null!;

    [Bound]
    private ItemIconBase _requireItemIcon = null!;

    [Bound]
    private PassiveGachaLptteryItem _currentLptteryItem = null!,
        _newLptteryItem = null!;

    private readonly List<WeaponPassiveChooseListItem> _itemObjectList = [];
    private WeaponVO _weapon = null!;
    private int _position;
    private int requiredLevel;
    private ItemVO _requireItem = null!;
    private Action _selectedAction = null!;
    private WeaponPassiveChooseListItem? chosen;

    /// <summary>A second tap leaves nothing chosen.</summary>
    private void SelectPassive(WeaponPassiveChooseListItem row)
    {
        chosen = chosen == row ? null : row;
        foreach (var other in _itemObjectList)
            other.SetSelectFrameActive(other == chosen);
    }

    private void ShowPage(bool isConfirmation)
    {
        _titleText.Text = isConfirmation ? "特殊効果追加/変更確認" : "特殊効果の選択";
        _passiveChoosePanel.Active = !isConfirmation;
        _passiveConfirmPanel.Active = isConfirmation;
    }

    private void ShowItemCounts()
    {
        _requireItemHaveNum.Text = $"{_requireItem.num}";
        _requireItemUseNum.Text = $"{_requireItem.num - 1}";
    }

    private void Decide()
    {
        var (passive, rarity) = (chosen!.Passive, chosen.Rarity);
        App.proxy.weaponPassiveProxy.PassiveSelectByPremium(_weapon.id, _position, passive.code, _requireItem.item_code, id =>
        {
            _weapon.SetPassive(
                new()
                {
                    id = id,
                    passive_ability_code = passive.code,
                    selected_passive_code = "",
                    rarity = rarity,
                    position = _position,
                    require_level = requiredLevel,
                }
            );
            _selectedAction();
            if (this != null)
                Close();
        });
    }
}
