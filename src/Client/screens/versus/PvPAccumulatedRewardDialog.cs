using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.PvP;

/// <summary>
/// Something that the points of a season have brought. Nothing opens it; players see what they receive there in the window of all things
/// received.
/// </summary>
public sealed class PvPAccumulatedRewardDialog : DialogBase
{
    public void Initialize(string itemCode, int count)
    {
        _rewardDisplay.Initialize(itemCode, count, isBonus: false);
        _nameText.Text = MasterVO.Instance.ItemMasterDic[itemCode].name;
    }

    [Bound]
    private PvPGetItemListItem _rewardDisplay = null!;

    [Bound]
    private Label _nameText = null!;
}
