/*
 * Shows the owned items as a list on one side and the chosen one in detail on the other.
 * Everything turns on selectedItemCode: a tap changes it, then the cells and the detail side are
 * drawn again from it. Using a box asks the server to open it, shows the contents in a further
 * dialog, and when that is done Refresh fills this one anew. Initialize therefore runs once before
 * the dialog opens and again after each opened box.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Home;

/// <summary>The player's things, what each of them is, and the boxes that he can open.</summary>
public sealed class InventoryDialog : DialogBase
{
    /// <summary>Also after a box has been opened. Who was chosen stays chosen.</summary>
    public void Initialize()
    {
        // False sorts before true, so boxes come first and sort_order counts only within each
        // group: a box with 50 stands before a coin with 1.
        var items = MasterVO
            .Instance.item_masters.Where(static item => dispItemKinds.Contains((ItemMasterVO.ITEM_KIND)item.kind) && item.have_num != 0)
            .OrderBy(static item => item.kind != (int)ItemMasterVO.ITEM_KIND.BOX)
            .ThenBy(static item => item.sort_order)
            .ToList();
        // Fills in only a missing choice. With no items it stays null, and the detail side is
        // emptied.
        selectedItemCode ??= items.FirstOrDefault()?.code;
        // Each row gets functions instead of values, so a cell asks for the current choice
        // whenever it is drawn and the rows need not be rebuilt after a tap.
        _listScrollView.Init(
            items.ConvertAll(item => new InventoryListItemData(item, () => IsSelected(item.code), () => OnClickItemIcon(item.code))),
            keepsPlace: true
        );
        SetRightGroupInfo();
    }

    public void OnClickItemIcon(string itemCode)
    {
        if (IsSelected(itemCode))
            return;
        // Must be set before the cells are updated, because they read it through IsSelected.
        selectedItemCode = itemCode;
        _listScrollView.UpdateCells();
        SetRightGroupInfo();
    }

    public void OnClickUseButton()
    {
        // Ignores presses while the dialog is not fully open, such as during its coming or going.
        if (mode != Mode.Opened)
            return;
        // The checks go from the general to the special: nothing chosen, not a box, a box whose
        // key is missing. Only what passes them is sent to the server.
        if (Selected is not { } item)
            ShortMessage.Show("アイテムが選択されていません");
        else if (item.kind != (int)ItemMasterVO.ITEM_KIND.BOX)
            ShortMessage.Show("このアイテムは使用出来ません");
        else if (MasterVO.Instance.BoxMasterDic[item.kind_code] is { IsAbleToOpen: false, keyItemMaster: { } key })
            ShortMessage.Show($"この箱を開けるには{key.name}が必要です。");
        else
            App.proxy.inventoryProxy.OpenBox(item.code, ShowContents);
    }

    public bool IsSelected(string itemCode) => selectedItemCode == itemCode;

    /// <summary>
    /// Decides which kinds are listed at all; an owned item of another kind does not appear. The
    /// order here has no influence on the list.
    /// </summary>
    private static readonly HashSet<ItemMasterVO.ITEM_KIND> dispItemKinds =
    [
        ItemMasterVO.ITEM_KIND.BOX,
        ItemMasterVO.ITEM_KIND.BOX_KEY,
        ItemMasterVO.ITEM_KIND.SPEED_TICKET,
        ItemMasterVO.ITEM_KIND.TRAINING_CAMP_TIME_SAVING,
        ItemMasterVO.ITEM_KIND.ROOM_STONE_PLATE,
        ItemMasterVO.ITEM_KIND.TRIGGER,
        ItemMasterVO.ITEM_KIND.ENHANCEMENT,
        ItemMasterVO.ITEM_KIND.SKILL_BOOK,
        ItemMasterVO.ITEM_KIND.PRESENT,
        ItemMasterVO.ITEM_KIND.COIN,
        ItemMasterVO.ITEM_KIND.GOLD_TICKET,
        ItemMasterVO.ITEM_KIND.ABILITY_UNLOCK_TICKET,
    ];

    private const float itemIconSize = 112;

    /// <summary>Keeps words together.</summary>
    private const char noBreakSpace = '\u00A0';

    [Bound]
    private InventoryListScrollView _listScrollView = null!;

    [Bound]
    private ItemIcon _itemIcon = null!;

    [Bound]
    private Label _itemNameText = null!,
        _itemDescriptionText = null!;

    [Bound]
    private Button _useButton = null!;

    /// <summary>
    /// Null while nothing is chosen. It outlives Initialize and is cleared only in Refresh.
    /// </summary>
    private string? selectedItemCode;

    /// <summary>
    /// Looked up anew at each read, so it follows both the choice and the master data. Null when
    /// nothing is found.
    /// </summary>
    private ItemMasterVO? Selected => MasterVO.Instance.ItemMasterDic.Find(selectedItemCode);

    private void SetRightGroupInfo()
    {
        var item = Selected;
        _itemIcon.Node.Active = item is not null;
        // Whoever presses it all the same hears why nothing happens.
        _useButton.Interactable = item is { kind: (int)ItemMasterVO.ITEM_KIND.BOX };
        _itemNameText.Text = item?.name ?? "";
        _itemDescriptionText.Text = item?.description.Replace(' ', noBreakSpace) ?? "";
        // An item with a box entry gets its probabilities below the description, after an empty
        // line.
        if (MasterVO.Instance.BoxMasterDic.Find(item?.kind_code) is { } box)
            _itemDescriptionText.Text += $"\n\n{box.getProbability.TrimEnd()}";
        if (item is null)
            ShortMessage.Show("所持アイテムが存在しません");
        else
            _itemIcon.Initialize(item.code, itemIconSize, itemNum: 0);
    }

    private void ShowContents(List<RewardItemVO> rewards)
    {
        App.core.badgeVO?.Update(BadgeVO.Kinds.Box);
        App.core.RefreshAp();
        // Rewards that give no item or one without a code are left out here; their units are still
        // gathered below.
        var items = rewards.Select(static reward => reward.GetItemVO(0)).OfType<ItemVO>().Where(static item => item.item_code.Length > 0);
        var units = rewards.SelectMany(static reward => reward.units ?? []).ToList();
        // Passes null instead of an empty list when no units came. Refresh is handed over to run
        // after the contents.
        var contents = GetItemDialog.Build([.. items], "以下のアイテムを入手しました", Refresh, units.Count > 0 ? units : null);
        contents.SetModalAlpha(0);
        // Nobody knows beforehand what a box holds, and nothing else tells it.
        contents.ComesByItself = true;
        Utils.NextFrameCall(() => DialogManager.Open(contents));
    }

    private void Refresh()
    {
        // The dialog may be gone by the time the contents are closed.
        if (this == null)
            return;
        // If the last box was opened, have_num is 0 and the choice is dropped, so Initialize takes
        // the first item. With one left, the same box stays chosen for the next press.
        if (Selected is not { have_num: > 0 })
            selectedItemCode = null;
        Initialize();
    }
}
