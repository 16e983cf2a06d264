/*
 * Shows what re-entry costs and runs the caller's callback before closing; Initialize must come
 * first, as it stores that callback.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.World;

namespace Scenes.Yomotu;

/// <summary>Asks whether to give up the run and enter once more from below.</summary>
public sealed class YomotuResetDialog : DialogBase
{
    public void Initialize(string itemCode, int itemNum, Action callback)
    {
        this.callback = callback;
        _consumptionInfo.SetConsumptionInfo(itemCode, itemNum);
        // An unknown item gives null, and null >= itemNum is false, so the button stays off; so
        // does holding 2 of 3.
        _decideButton.Interactable = MasterVO.Instance.ItemMasterDic.GetValueOrDefault(itemCode)?.have_num >= itemNum;
    }

    public void OnClickDecideButton()
    {
        callback();
        Close();
    }

    public void OnClickDisableDecideButton() => ShortMessage.Show("再入場に必要なアイテムが不足しています");

    public void OnClickCloseButton() => Close();

    [Bound]
    private ConsumptionInfoGroup _consumptionInfo = null!;

    [Bound]
    private Button _decideButton = null!;

    private Action callback = null!;
}
