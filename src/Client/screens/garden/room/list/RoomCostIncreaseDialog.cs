/*
 * Sells a room one more unit of furniture cost for a stone plate. Initialize must run before any
 * click: it fills the labels from the room and the plate's master record, and keeps the room and
 * the callback. The button only sends the request; callback, message and closing wait for the
 * garden proxy's answer.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Garden;

/// <summary>A stone plate lets a little more stand in the room.</summary>
public sealed class RoomCostIncreaseDialog : DialogBase
{
    /// <param name="onExpand">Runs when it has become more.</param>
    public void Initialize(GardenVO gardenVO, Action? onExpand)
    {
        (this.gardenVO, this.onExpand) = (gardenVO, onExpand);
        var plate = MasterVO.Instance.item_masters.Find(static item => item.kind == (int)ItemMasterVO.ITEM_KIND.ROOM_STONE_PLATE)!;
        _itemIcon.InitializeBase(plate.code);
        _itemName.Text = plate.name;
        _haveNum.Text = plate.have_num.ToString();
        // The 1 added here matches the amount that OnClickIncreaseButton sends: a room with a
        // maximum of 50 reads 50→51.
        _increaseNum.Text = $"{gardenVO.max_cost}→<color=#d9153a>{gardenVO.max_cost + 1}</color>";
        // At zero plates the button is disabled, and a tap on it runs the handler added below,
        // which says what is lacking.
        _increaseButton.Interactable = plate.have_num > 0;
        _increaseButton.ClickWhenDisabled.Add(OnClickDisableIncreaseButton);
    }

    public void OnClickIncreaseButton() => App.proxy.gardenProxy.ExpandCost(gardenVO, 1, () =>
        {
            onExpand?.Invoke();
            ShortMessage.Show("ルームのコストが上昇しました");
            Close();
        });

    public void OnClickDisableIncreaseButton() => ShortMessage.Show(_itemName.Text + "を所持していません");

    public void OnClickCloseButton() => Close();

    [Bound]
    private ItemIconBase _itemIcon = null!;

    [Bound]
    private Label _itemName = null!;

    [Bound]
    private Label _haveNum = null!;

    [Bound]
    private Label _increaseNum = null!;

    [Bound]
    private Button _increaseButton = null!;

    private GardenVO gardenVO = null!;
    private Action? onExpand;
}
