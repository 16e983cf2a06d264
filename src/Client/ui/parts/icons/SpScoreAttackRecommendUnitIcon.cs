using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shared.Icon;

/// <summary>A fighter of a party that is recommended for a special score attack; some are lent for it.</summary>
public sealed class SpScoreAttackRecommendUnitIcon : LoadingIcon
{
    public void Initialize(SpScoreAttackUnitVO unitVO, bool isLeader)
    {
        this.unitVO = unitVO;
        Load(_faceRawImage, unitVO.face_icon_image_path);
        _rarityIcon.SetIcon(unitVO.rarity);
        _portrait.Rarity = unitVO.rarity;
        _leaderIcon.Active = isLeader;
        _costImageNum.CreateNum(unitVO.cost);
        _attrIcon.Set(unitVO.attribute_kind);
        _rentalText.Active = unitVO.IsRental;
    }

    [Bound]
    private Image _faceRawImage = null!;

    /// <summary>The frame.</summary>
    [Bound]
    private RarityFrame _portrait = null!;

    [Bound]
    private RarityIcon _rarityIcon = null!;

    [Bound]
    private Node _leaderIcon = null!;

    [Bound]
    private ImageNum _costImageNum = null!;

    [Bound]
    private AttrIcon _attrIcon = null!;

    [Bound]
    private Node _rentalText = null!;

    private SpScoreAttackUnitVO? unitVO;

    /// <summary>A long press tells more about the fighter.</summary>
    private void OnHoldIcon()
    {
        if (unitVO is not null)
            UnitInfoDialog.Show(unitVO);
    }
}
