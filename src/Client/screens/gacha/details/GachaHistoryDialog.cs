/*
 * Shows a gacha's logo and name with the items of one past draw, or a notice when the history
 * holds none.
 */
using Orvane.SceneController;
using Orvane.UI;
using Orvane.Util;
using Orvane.VO;

namespace Scenes.Gacha;

/// <summary>What the player's last draw has brought.</summary>
public sealed class GachaHistoryDialog : DialogBase
{
    public void Initialize(GachaMasterVO gachaMaster, GachaHistoryVO history)
    {
        _logoName.Text = gachaMaster.name;
        Utils.Log(gachaMaster.stampCardLogoURL);
        StartRoutine(_logoImage.SetTexture(gachaMaster.stampCardLogoURL));
        // The pattern also fails on a null list, so null and empty both bring up the notice.
        bool isEmpty = history.items is not { Count: > 0 };
        _noRecordObject.Active = isEmpty;
        _dateLine.Active = _scrollObject.Active = !isEmpty;
        // Leaves before the time and the list are read, since neither is shown without items.
        if (isEmpty)
            return;
        var time = history.pickAtTime;
        _pickDateText.Text = $"{time:yyyy/MM/dd}   {time:HH:mm}";
        // Each item_code must be a key of ItemMasterDic, from which the row gets its master data.
        _scrollView.Initialize(
            history.items.ConvertAll(static item => new GachaHistoryListItemData(
                MasterVO.Instance.ItemMasterDic[item.item_code],
                item.quantity
            ))
        );
    }

    [Bound]
    private WWWTexture _logoImage = null!;

    /// <summary>Where there is no picture of it.</summary>
    [Bound]
    private Label _logoName = null!;

    [Bound]
    private Label _pickDateText = null!;

    [Bound]
    private Node _dateLine = null!,
        _noRecordObject = null!,
        _scrollObject = null!;

    [Bound]
    private GachaHistoryScrollView _scrollView = null!;
}
