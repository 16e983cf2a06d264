using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.PvP;

/// <summary>
/// Something that the points of a season have brought. Nothing opens it yet; players see what they receive there in the window of all things
/// received.
/// </summary>
public sealed class PvPAccumulatedRewardDialog : DialogBase
{
    public void Initialize(string itemCode, int count)
    {
        _rewardDisplay.Initialize(itemCode, ItemIconWrapper.BASE_SIZE, count > 1 ? count : 0);
        _nameText.Text = MasterVO.Instance.ItemMasterDic[itemCode].name;
        _rewardDisplay.ListenToTaps(() => DialogManager.OpenItemDetailDialog(itemCode));
    }

    [Bound]
    private ItemIcon _rewardDisplay = null!;

    [Bound]
    private Label _nameText = null!;
}
