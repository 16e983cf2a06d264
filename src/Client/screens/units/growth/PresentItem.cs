/*
 * Fills one place with a present's icon and the held amount against the needed one, greyed and
 * with a plus sign while too few are held. SetData fills or empties the place, and a tap hands
 * what it stored to the callback from Initialize.
 */
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.Unit.Grade;

/// <summary>A present that the chosen steps ask for, and how many of it there are.</summary>
public sealed class PresentItem : Component
{
    public string itemCode { get; private set; } = "";

    /// <summary>
    /// Starts true, so a place that SetData has not reached counts as lacking, while one it has
    /// emptied does not.
    /// </summary>
    public bool lack { get; private set; } = true;

    public void Initialize(Action<ItemMasterVO, int> onClick) => this.onClick = onClick;

    /// <param name="present">None leaves the place empty.</param>
    public void SetData(ItemMasterVO? present, int needed)
    {
        itemCode = present?.code ?? "";
        Node.Active = present is not null;
        if (present is null)
        {
            lack = false;
            return;
        }
        requireNum = needed;
        int held = present.have_num;
        // Holding exactly enough is no lack: 5 of 5 gives false, 4 of 5 true.
        lack = held < needed;
        _itemIcon.Initialize(itemCode, iconSize, itemNum: 0);
        _itemIcon.SetColor(lack ? lacking : Colour.White);
        _requireNumText.Text = HeldAmount.Text(held, needed);
        _plusIconGO.Active = lack;
    }

    public void OnClick()
    {
        // An emptied place has no code to look up, so a tap on it does nothing.
        if (itemCode.Length > 0)
            onClick?.Invoke(MasterVO.Instance.ItemMasterDic[itemCode], requireNum);
    }

    private const float iconSize = 56;

    private static readonly Colour lacking = new(99 / 255f, 99 / 255f, 99 / 255f);

    [Bound]
    private ItemIcon _itemIcon = null!;

    [Bound]
    private Label _requireNumText = null!;

    [Bound]
    private Node _plusIconGO = null!;

    private int requireNum;
    private Action<ItemMasterVO, int>? onClick;
}
