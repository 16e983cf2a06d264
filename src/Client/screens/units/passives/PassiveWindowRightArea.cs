using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Unit.Passive;

/// <summary>What can be pressed into a slot, and what may come of it.</summary>
public sealed class PassiveWindowRightArea : Component
{
    /// <summary>The rules of the chosen slot.</summary>
    public WeaponPassiveSlotMasterVO? WeaponPassiveSlotMasterVO { get; set; }

    /// <summary>Empty while nothing is chosen. It outlives a look at slots that take other things.</summary>
    public string CurrentSelectItemCode { get; private set; } = "";

    /// <summary>Something is chosen that the slot takes.</summary>
    public bool IsItemChosen => items.Exists(item => item.Code == CurrentSelectItemCode);

    /// <param name="guide">Goes when there is nothing more to choose.</param>
    public void Initialize(Node guide)
    {
        this.guide = guide;
        CurrentSelectItemCode = "";
        _lotteryModal.Active = _itemListFrame.Active = false;
        foreach (var text in _probablityTexts)
            text.Text = "0%";
        _decisionButton.Interactable = false;
        items.Clear();
        _requireItemParent.ClearChildren();
        _lotteryParent.ClearChildren();
    }

    /// <summary>Shows another slot. What was chosen stays so, wherever it can be used.</summary>
    public void SetDatas(string slotMasterCode)
    {
        WeaponPassiveSlotMasterVO = MasterVO.Instance.weapon_passive_slot_masters.Find(slot => slot.code == slotMasterCode);
        _lotteryModal.Active = _itemListFrame.Active = guide.Active = true;
        _decisionButton.Interactable = false;
        _lotteryParent.ClearChildren();
        _requireItemParent.ClearChildren();
        items.Clear();
        foreach (string code in WeaponPassiveSlotMasterVO!.require_item_codes)
        {
            var item = Dialogs.New<WeaponPassiveRequireItem>(_requireItemParent);
            item.SetData(code, SelectRequireItem);
            items.Add(item);
        }
        if (IsItemChosen)
            SelectRequireItem(CurrentSelectItemCode);
    }

    public void SelectRequireItem(string itemCode)
    {
        CurrentSelectItemCode = itemCode;
        foreach (var choice in items)
            choice.ShowChosen(choice.Code == itemCode);
        var item = MasterVO.Instance.ItemMasterDic[itemCode];
        for (int i = 0; i < _probablityTexts.Count; i++)
            _probablityTexts[i].Text = $"{item.rarity_ratios.ElementAtOrDefault(i) / 10}%";
        _lotteryParent.ClearChildren();
        _effects.NormalizedPosition = new(0, 1);
        foreach (var possible in WeaponPassiveSlotMasterVO!.PossibleWith(item))
            Dialogs.New<PassiveGachaLptteryItem>(_lotteryParent).Initialize(possible.passiveAbilityMasterVO, possible.rarity);
        guide.Active = _lotteryModal.Active = _itemListFrame.Active = false;
        _decisionButton.Interactable = GetCurrentSelectItem().num > 0;
    }

    /// <summary>The player's stack of the chosen item; an empty one when he has used the last.</summary>
    public ItemVO GetCurrentSelectItem() =>
        App.core.items.Find(item => item.item_code == CurrentSelectItemCode) ?? new ItemVO(CurrentSelectItemCode, 0);

    [Bound]
    private Node _requireItemParent = null!,
        _lotteryParent = null!;

    /// <summary>One for each rarity.</summary>
    [Bound]
    private List<Label> _probablityTexts = [];

    /// <summary>Lies over the effects until an item is chosen.</summary>
    [Bound]
    private Node _lotteryModal = null!;

    [Bound]
    private ScrollView _effects = null!;

    [Bound]
    private Button _decisionButton = null!;

    [Bound]
    private Node _itemListFrame = null!;

    private readonly List<WeaponPassiveRequireItem> items = [];
    private Node guide = null!;
}
