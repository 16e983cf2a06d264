/*
 * Fills a confirmation with an item's icon, name, price and owned count, and keeps the caller's
 * action until the player decides. Initalize has to run before the dialog is used, since the
 * decide button answers with the action stored there; going back closes without it.
 */
using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shared.UnitList;

/// <summary>Asks whether to pay for something with an item, and shows how many there are.</summary>
public sealed class CostConfirmDialog : DialogBase
{
    public Node GetDecideButton => _decideButton.Node;

    /// <param name="arengeText">What the item buys, to follow its name.</param>
    public void Initalize(string itemCode, int price, Action? callback, string? arengeText = null)
    {
        var item = MasterVO.Instance.ItemMasterDic[itemCode];
        _itemIcon.InitializeBase(itemCode);
        _itemName.Text = item.name;
        _requireNum.Text = price.NumberWithDelimiter();
        _haveNum.Text = item.have_num.NumberWithDelimiter();
        // Null or empty text falls back to the wording for recovery, so a purchase of another sort
        // has to bring its own.
        _description.Text =
            item.name + (string.IsNullOrEmpty(arengeText) ? "を消費して回復を行います\n" : arengeText) + "よろしいですか？\n";
        decideAction = callback;
    }

    public void OnClickDecide() => Answer(decideAction);

    public void OnClickBack() => Close();

    [Bound]
    private ItemIconBase _itemIcon = null!;

    [Bound]
    private Label _itemName = null!,
        _haveNum = null!,
        _requireNum = null!,
        _description = null!;

    [Bound]
    private Button _decideButton = null!;

    private Action? decideAction;
}
