/*
 * Loads an enemy's picture from the icon path of its master row into one image, which SetIconColor
 * can tint separately.
 */
using Orvane.VO;

namespace Scenes.Shared;

/// <summary>The bare picture of an enemy.</summary>
public sealed class EnemyUnitIcon : Icon.LoadingIcon
{
    public void Initialize(EnemyUnitMasterVO enemyUnitMasterVO) => SetFaceIcon(enemyUnitMasterVO);

    public void SetFaceIcon(EnemyUnitMasterVO vo) => Load(_iconRawImage, vo.icon_path);

    public void SetIconColor(Colour colour) => _iconRawImage.Tint(colour);

    [Bound(Optional = true)]
    private Image? _iconRawImage;
}
