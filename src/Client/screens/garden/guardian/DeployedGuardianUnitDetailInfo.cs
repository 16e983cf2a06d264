using Orvane.VO;

namespace Scenes.Garden.GardianDeploy;

/// <summary>The role that is being given, and what it would come to with the fighter who is chosen in the list.</summary>
public sealed class DeployedGuardianUnitDetailInfo : Component
{
    /// <param name="onDeploy">Runs when the player's record has changed.</param>
    public void Initialize(GardenVO? gardenVO, Action onDeploy) => (this.gardenVO, this.onDeploy) = (gardenVO, onDeploy);

    /// <param name="hpIndexInList">The place among those who lend their HP; not used for other roles.</param>
    public void ShowAsStatusGuardian(UnitVO? unitVO, GuardianBaseVO guardianBaseVO, StatusVO.KIND statusKind, int hpIndexInList = 0) =>
        Show(unitVO, statusKind, StatusVO.GetStatusLabel(statusKind), id =>
        {
            if (statusKind == StatusVO.KIND.HP)
                guardianBaseVO.PostForHp(hpIndexInList, id);
            else
                guardianBaseVO.Post(statusKind, id);
        });

    public void ShowAsAttrRegistGuardian(UnitVO? unitVO, GuardianBaseVO guardianBaseVO, StatusVO.ATTR_REGIST_KIND attrRegistKind) =>
        Show(unitVO, attrRegistKind, StatusVO.GetAttrRegistStatusLabel(attrRegistKind), id => guardianBaseVO.Post(attrRegistKind, id));

    /// <param name="unitVO">Nobody empties the role.</param>
    public void UpdateUnit(UnitVO? unitVO)
    {
        this.unitVO = unitVO;
        _unitListItem.Set(unitVO, GuardianFigures.Of(role, unitVO, gardenVO));
    }

    public void Hide() => Node.Active = false;

    public void OnClickDeployButton()
    {
        post(unitVO?.id ?? 0);
        onDeploy();
    }

    [Bound]
    private DeployedUnitListItem _unitListItem = null!;

    [Bound]
    private Label _descriptionText = null!,
        _statusTitleText = null!;

    private GardenVO? gardenVO;
    private Action onDeploy = null!;

    /// <summary>The candidate.</summary>
    private UnitVO? unitVO;
    private GuardianPost role;

    /// <summary>Gives the role to the fighter of that number.</summary>
    private Action<int> post = null!;

    private void Show(UnitVO? unit, GuardianPost role, string status, Action<int> post)
    {
        (this.role, this.post) = (role, post);
        _unitListItem.SetRole(role);
        _statusTitleText.Text = status;
        _descriptionText.Text =
            $"{role.Title}に任命した闘士の{status}と、\nルームに置いた家具の補正値によって、\n魔導戦におけるガーディアンの{status}が決まります。";
        UpdateUnit(unit);
        Node.Active = true;
    }
}
