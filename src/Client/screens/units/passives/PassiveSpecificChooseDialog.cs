/*
 * Offers the effects a slot can take with one rare item, in two pages inside the same dialog.
 * Initialize builds a row for each possible effect, and a tap puts that row into chosen, which the
 * later steps read. The choose page's decide button fills the two comparison cards and turns to
 * the confirm page, whose own button opens a last dialog that leads to Decide. Only when the
 * request is answered does the weapon record change; then the caller is told and the dialog
 * closes.
 */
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
        (this.weapon, this.position, this.requireItem, this.selectedAction) = (weapon, position, requireItem, selectedAction);
        // Kept because Decide writes it into the weapon's new record; the slot itself isn't held.
        requiredLevel = slot.require_level;
        // Positions count from 0 but are shown from 1: position 0 reads as slot 1.
        _slotText.Text = $"現在のスロット{position + 1}の特殊効果";
        _warningText.Text = $"※{requireItem.master.name}を消費します";
        _requireItemNameText.Text = requireItem.master.name;
        _requireItemIcon.SetItemIcon(requireItem.master);
        foreach (var possible in slot.PossibleWith(requireItem.master))
        {
            var row = Dialogs.New<WeaponPassiveChooseListItem>(_listItemParent);
            row.SetData(possible.passiveAbilityMasterVO!, possible.rarity, SelectPassive);
            itemObjectList.Add(row);
        }
        ShowPage(isConfirmation: false);
        ShowItemCounts();
    }

    public void OnClickChooseBackButton() => Close();

    public void OnClickChooseDecideButton()
    {
        // Later steps read chosen without a check, so nobody may reach the confirm page without a
        // row. Going back and tapping the row off leads through here again.
        if (chosen == null)
        {
            ShortMessage.Show("特殊効果が選択されていません");
            return;
        }
        // Null when the slot holds no effect yet; the card then gets no effect and rarity 0.
        var current = weapon.weapon_passive_abilities.Find(slot => slot.position == position);
        // Before the page comes: the card reveals what it holds then.
        _currentLptteryItem.Initialize(current?.currentPassiveAbilityMasterVO, current?.rarity ?? 0);
        _newLptteryItem.Initialize(chosen.Passive, chosen.Rarity);
        ShowPage(isConfirmation: true);
    }

    /// <summary>
    /// The choice isn't cleared, so the player finds his row still framed.
    /// </summary>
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

    private readonly List<WeaponPassiveChooseListItem> itemObjectList = [];
    private WeaponVO weapon = null!;
    private int position;
    private int requiredLevel;
    private ItemVO requireItem = null!;
    private Action selectedAction = null!;
    /// <summary>
    /// Null while nothing is chosen. The row itself is held, so frames can be set by comparing
    /// rows.
    /// </summary>
    private WeaponPassiveChooseListItem? chosen;

    /// <summary>A second tap leaves nothing chosen.</summary>
    private void SelectPassive(WeaponPassiveChooseListItem row)
    {
        // Tapping A gives A, then B gives B, then B again gives null. With null no row matches
        // below, so all frames go out.
        chosen = chosen == row ? null : row;
        foreach (var other in itemObjectList)
            other.SetSelectFrameActive(other == chosen);
    }

    /// <summary>
    /// The two panels are switched together, so that exactly one page is seen.
    /// </summary>
    private void ShowPage(bool isConfirmation)
    {
        _titleText.Text = isConfirmation ? "特殊効果追加/変更確認" : "特殊効果の選択";
        _passiveChoosePanel.Active = !isConfirmation;
        _passiveConfirmPanel.Active = isConfirmation;
    }

    private void ShowItemCounts()
    {
        _requireItemHaveNum.Text = $"{requireItem.num}";
        // After the last one was taken, nothing is left to take.
        _requireItemUseNum.Text = $"{Math.Max(0, requireItem.num - 1)}";
    }

    private void Decide()
    {
        // Read before the request goes out, so the answer records the effect that was sent, even
        // if chosen has changed meanwhile.
        var (passive, rarity) = (chosen!.Passive, chosen.Rarity);
        App.proxy.weaponPassiveProxy.PassiveSelectByPremium(weapon.id, position, passive.code, requireItem.item_code, id =>
        {
            // Must come before selectedAction: PassiveWindow redraws its slots from this same
            // weapon and would otherwise show the old effect.
            weapon.SetPassive(
                new()
                {
                    id = id,
                    passive_ability_code = passive.code,
                    selected_passive_code = "",
                    rarity = rarity,
                    position = position,
                    require_level = requiredLevel,
                }
            );
            selectedAction();
            // The answer can come after the dialog has gone. The weapon and the caller are served
            // by then; only the dialog's own labels and closing are skipped.
            if (this == null)
                return;
            ShowItemCounts();
            Close();
        });
    }
}
