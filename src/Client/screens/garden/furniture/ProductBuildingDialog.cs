using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.BuildingList;

namespace Scenes.Garden.BuildingList;

/// <summary>What a piece of the player's own makes, and the way to put it up.</summary>
public sealed class ProductBuildingDialog : DialogBase
{
    /// <param name="unableSetLabel">Why it can't be put up; empty when it can.</param>
    public void Initialize(ItemMasterVO itemMaster, string unableSetLabel, Action onClickSet)
    {
        (this.itemMaster, this.unableSetLabel, this.onClickSet) = (itemMaster, unableSetLabel, onClickSet);
        _buildingIcon.SetIcon(itemMaster);
        _buildingName.Text = itemMaster.name;
        _setButton.Interactable = unableSetLabel.Length == 0;
        _production.Show(itemMaster.gardenObjectMaster!);
    }

    public void OnClickSet() => onClickSet?.Invoke();

    public void OnClickInActiveSet()
    {
        if (HaveBuildingListItem.RefusalOf(unableSetLabel, itemMaster) is { } refusal)
            ShortMessage.Show(refusal);
    }

    [Bound]
    private BuildingIcon _buildingIcon = null!;

    [Bound]
    private Label _buildingName = null!;

    [Bound]
    private Button _setButton = null!;

    [Bound]
    private ProductionInfo _production = null!;

    private ItemMasterVO itemMaster = null!;
    private string unableSetLabel = "";
    private Action? onClickSet;
}
