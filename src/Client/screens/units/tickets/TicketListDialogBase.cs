/*
 * Lets the player pick one ticket for a fighter; subclasses supply the kind, the messages and the
 * test whether he can use it. Initialize gathers the held tickets, lays them out one row per piece
 * and selects the first. A click changes index and code together and redraws rows and details. The
 * decision checks the ticket again before its code goes to the callback.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.Unit;

/// <summary>What the player has of one kind of ticket, piece by piece, to use one of them on a fighter.</summary>
public abstract class TicketListDialogBase : DialogBase
{
    /// <param name="callback">Gets the code of a ticket that fits him. The caller closes the dialog.</param>
    public void Initialize(UnitVO unit, Action<string> callback)
    {
        // Set before the rows are built, because Fits and CanUse read it.
        _unitVO = unit;
        this.callback = callback;
        string rarity = RarityOf(unit.unitMaster.rarity);
        // False sorts before true, so tickets of the fighter's own rarity come first: for rarity
        // 4, those with kind_code "4" lead, and sort_order settles the rest within each group.
        var held = MasterVO
            .Instance.item_masters.Where(item => item.kind == (int)Kind && item.have_num != 0)
            .OrderBy(item => item.kind_code != rarity)
            .ThenBy(static item => item.sort_order)
            .ToList();
        _scrollView.Initialize(CreateInventoryListItemDatas(held), fixedPosition: true);
        // The first held item is also the first piece, so this code belongs to index 0. With
        // nothing held it is null and the button is off.
        selectedItemCode = held.FirstOrDefault()?.code;
        _decideButton.Interactable = selectedItemCode is not null;
        ShowEmpty(held.Count == 0);
        SetRightGroupInfo();
    }

    public int selectedItemIndex { get; private set; }

    public string? selectedItemCode { get; private set; }

    /// <summary>
    /// Compares places and not codes, so of several pieces of one ticket just one is marked.
    /// </summary>
    public bool IsSelected(int index) => index == selectedItemIndex;

    public void OnClickItemIcon(int index, string code)
    {
        if (index == selectedItemIndex)
            return;
        (selectedItemIndex, selectedItemCode) = (index, code);
        // The rows ask IsSelected anew, which moves the cursor from the old one to the new.
        _scrollView.UpdateCells();
        SetRightGroupInfo();
    }

    public void OnClideDecideButton()
    {
        // Tickets that don't fit can be selected and read about; they are turned down only here,
        // with a message.
        if (selectedItemCode is not { } code)
            ShortMessage.Show(NothingSelected);
        else if (Fits(MasterVO.Instance.ItemMasterDic[code]))
            callback(code);
        else
            ShortMessage.Show(DoesNotFit);
    }

    /// <summary>What is listed.</summary>
    protected abstract ItemMasterVO.ITEM_KIND Kind { get; }

    protected abstract string NothingSelected { get; }

    protected abstract string DoesNotFit { get; }

    protected UnitVO _unitVO { get; private set; } = null!;

    /// <summary>The fighter has use for tickets of this kind.</summary>
    protected abstract bool CanUse { get; }

    protected abstract void ShowEmpty(bool isEmpty);

    private const int iconSize = 112;

    [Bound]
    private EnhanceTicketListScrollView _scrollView = null!;

    [Bound]
    private ItemIcon _largeIcon = null!;

    [Bound]
    private Label _itemNameText = null!,
        _itemFlavorText = null!;

    [Bound]
    private Button _decideButton = null!;

    private Action<string> callback = null!;

    private static string RarityOf(int rarity) => rarity.ToString(System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>
    /// Both must hold: the fighter still has use for this kind, and the ticket is of his rarity.
    /// </summary>
    private bool Fits(ItemMasterVO item) => CanUse && item.kind_code == RarityOf(_unitVO.unitMaster.rarity);

    private List<EnhanceTicketListItemData> CreateInventoryListItemDatas(List<ItemMasterVO> items)
    {
        var pieces = new List<EnhanceTicketListItemData>();
        foreach (var item in items)
            for (int piece = 0; piece < item.have_num; piece++)
            {
                // A fresh variable for each piece, so each row's closures keep their own place.
                // Two of A and one of B give A the places 0 and 1, and B the place 2.
                int index = pieces.Count;
                pieces.Add(new(item, Fits(item), () => IsSelected(index), () => OnClickItemIcon(index, item.code)));
            }
        return pieces;
    }

    private void SetRightGroupInfo()
    {
        // No selection, or a code missing from the dictionary, hides the icon and empties both
        // texts.
        var item = selectedItemCode is null ? null : MasterVO.Instance.ItemMasterDic.GetValueOrDefault(selectedItemCode);
        _largeIcon.Show(item is not null);
        if (item is not null)
            _largeIcon.Initialize(item.code, iconSize, itemNum: 0);
        _itemNameText.Text = item?.name ?? "";
        _itemFlavorText.Text = item?.description ?? "";
    }
}
