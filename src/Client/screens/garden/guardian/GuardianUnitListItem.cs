using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.UnitList;

namespace Scenes.Garden.GardianDeploy.UnitList;

/// <summary>A fighter who could take a role of the guardian.</summary>
public sealed class GuardianUnitListItemData : UnitListItemData
{
    public Action<UnitVO>? onClick;
    public GuardianBaseVO? guardianBaseVO;
    public bool selected;
}

/// <summary>His cell. Nothing opens it; players see <see cref="IntegrationUnitListItem"/>.</summary>
public sealed class GuardianUnitListItem : UnitListItem<GuardianUnitListItemData>
{
    public override void UpdateContent(GuardianUnitListItemData itemData)
    {
        base.UpdateContent(itemData);
        unitIcon.cursorObject.Show(itemData.selected);
        SetDeployIcon();
    }

    /// <summary>Names the role that he has.</summary>
    public void SetDeployIcon()
    {
        string role = _data.guardianBaseVO?.ShortTitleOf(_data.unitVO.id) ?? "";
        _deployText.Text = role;
        _deployText.Node.Parent!.Active = role.Length > 0;
    }

    public void OnClick() => _data.onClick?.Invoke(_data.unitVO);

    [Bound]
    private Label _deployText = null!;
}
