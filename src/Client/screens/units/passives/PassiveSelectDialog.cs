using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.Unit.Passive;

/// <summary>
/// Draws an effect for a slot, at the price of a seal. Where one was before, the player chooses between the two: until he has, nothing else closes
/// the dialog, and if he quits he finds it again.
/// </summary>
public sealed class PassiveSelectDialog : DialogBase
{
    /// <param name="position">The slot, from 0.</param>
    /// <param name="requireItem">The player's seals; an empty stack for a draw that is only to be decided.</param>
    /// <param name="selectedAction">An effect has changed.</param>
    public void Initialize(WeaponVO weapon, int position, ItemVO requireItem, Action selectedAction)
    {
        (this.weapon, this.position, this.requireItem, this.selectedAction) = (weapon, position, requireItem, selectedAction);
        _confirmationToggle.IsOn = WeaponPassiveSaveData.Instance.confirmation;
        _slotText.Text = _slotText.Text.Replace("99", $"{position + 1}", StringComparison.Ordinal);
        foreach (var name in _requireItemNameTexts)
            name.Text = requireItem.master.name;
        foreach (var icon in _requireItemIcons)
            icon.SetItemIcon(requireItem.master);
        ShowCurrent();
        ShowItemCounts();
        if (Current is { IsWaiting: true })
            ShowResult();
        else
            ShowConfirmation();
    }

    /// <summary>Draws.</summary>
    public void OnClickDecideButton() => App.proxy.weaponPassiveProxy.PassiveGacha(weapon.id, position, requireItem.item_code, drawn =>
        {
            weapon.SetPassive(drawn);
            if (this == null)
                return;
            ShowItemCounts();
            ShowResult();
        });

    public void OnClickBackButton() => Close();

    public void OnClickCurrent() => OnClickPassive(OldCard);

    public void OnClickNew() => OnClickPassive(_newLptteryItem);

    public void OnClickSelectDecisionButton()
    {
        var dialog = Dialogs.New<PassiveDecisionDialog>();
        var chosen = PassiveAbilityMasterVO.Find(this.chosen._passiveCode)!;
        dialog.Initialize(chosen, this.chosen._rarity, Decide);
        // There the back key leads back here.
        CanvasModal._backKeyGard = false;
        dialog.onBeforeClose += () => CanvasModal._backKeyGard = this != null && mode == Mode.Opened;
        DialogManager.Open(dialog);
    }

    /// <summary>What is chosen stays, and another is drawn.</summary>
    public void OnClickRetryButton() =>
        Keep(() =>
        {
            ShowCurrent();
            if (WeaponPassiveSaveData.Instance.confirmation)
                ShowConfirmation();
            else
                OnClickDecideButton();
        });

    public void OnClickNonInteractableRetryButton() => ShortMessage.Show("使用するアイテムが不足しています");

    public void ConfirmationToggle(bool isOn)
    {
        WeaponPassiveSaveData.Instance.confirmation = isOn;
        WeaponPassiveSaveData.Instance.Save();
    }

    /// <summary>However it went, the back key works again.</summary>
    protected override void OnDestroyed()
    {
        CanvasModal._backKeyGard = false;
        base.OnDestroyed();
    }

    [Bound]
    private Node _confirmationWindow = null!,
        _selectWindow = null!;

    /// <summary>What the slot holds, on each of the two pages.</summary>
    [Bound]
    private List<PassiveGachaLptteryItem> _currentLptteryItems = [];

    [Bound]
    private PassiveGachaLptteryItem _newLptteryItem = null!;

    [Bound]
    private Label _slotText = null!;

    // One for each place that shows the item.
    [Bound]
    private List<Label> _requireItemNameTexts = [],
        _requireItemHaveNums = [],
        _requireItemUseNums = [];

    [Bound]
    private List<ItemIconBase> _requireItemIcons = [];

    /// <summary>Stands where otherwise is told what another draw would leave.</summary>
    [Bound]
    private Node _baseTextObject = null!;

    [Bound]
    private Button _retryButton = null!,
        _decideButton = null!;

    [Bound]
    private Toggle _confirmationToggle = null!;

    /// <summary>Between the two cards.</summary>
    [Bound]
    private Node _or = null!;

    private WeaponVO weapon = null!;
    private int position;
    private ItemVO requireItem = null!;
    private Action selectedAction = null!;
    private PassiveGachaLptteryItem chosen = null!;

    private PassiveGachaLptteryItem OldCard => _currentLptteryItems[1];

    private WeaponPassiveAbilityVO? Current => weapon.weapon_passive_abilities.Find(slot => slot.position == position);

    private void ShowCurrent()
    {
        foreach (var card in _currentLptteryItems)
            card.Initialize(Current?.currentPassiveAbilityMasterVO, Current?.rarity ?? 0);
    }

    private void ShowItemCounts()
    {
        bool hasSome = requireItem.num > 0;
        foreach (var number in _requireItemHaveNums)
            number.Text = $"{requireItem.num}";
        foreach (var number in _requireItemUseNums)
        {
            number.Text = $"{requireItem.num - 1}";
            number.Node.Parent!.Active = hasSome;
        }
        _baseTextObject.Active = !hasSome;
        _retryButton.Interactable = _decideButton.Interactable = hasSome;
    }

    private void ShowConfirmation() => ShowPage(isResult: false);

    private void ShowResult()
    {
        var drawn = Current!;
        // An empty slot has taken the new one already.
        bool isChoice = drawn.IsWaiting;
        OldCard.Node.Active = _or.Active = isChoice;
        // Before the page comes: the card reveals what it holds then.
        if (isChoice)
            _newLptteryItem.Initialize(drawn.selectedPassiveAbilityMasterVO, drawn.selected_rarity);
        else
            _newLptteryItem.Initialize(drawn.currentPassiveAbilityMasterVO, drawn.rarity);
        ShowPage(isResult: true);
        OnClickPassive(isChoice ? OldCard : _newLptteryItem);
    }

    private void ShowPage(bool isResult)
    {
        _confirmationWindow.Active = !isResult;
        _selectWindow.Active = isResult;
        _nonModalCallback = CanvasModal._backKeyGard = isResult;
    }

    private void OnClickPassive(PassiveGachaLptteryItem card)
    {
        chosen = card;
        OldCard.ShowChosen(card == OldCard);
        _newLptteryItem.ShowChosen(card == _newLptteryItem);
    }

    private void Decide()
    {
        if (OldCard.Node.Active)
            Keep(Close);
        else
            Commit(Close);
    }

    private void Keep(Action done) =>
        App.proxy.weaponPassiveProxy.PassiveSelect(weapon.id, position, chosen._passiveCode, () => Commit(done));

    private void Commit(Action done)
    {
        var slot = Current!;
        (slot.passive_ability_code, slot.rarity, slot.selected_passive_code) = (chosen._passiveCode, chosen._rarity, "");
        weapon.SetPassive(slot);
        selectedAction();
        if (this != null)
            done();
    }
}
