using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shared;

/// <summary>The picture of a skill with its stars.</summary>
public sealed class SkillIcon : LoadingIcon
{
    public Image skillIconRawImage => _image;

    public void SetBy(ActiveAbilityMasterVO activeAbilityMasterVO)
    {
        DisposeLoadSubscription();
        SetImage(_image, activeAbilityMasterVO.icon_image_path);
        if (_skillRarity != null)
        {
            _skillRarity.Set(activeAbilityMasterVO.rarity);
            // What can only be made has no rarity among the books that teach.
            _skillRarity.Node.Active =
                activeAbilityMasterVO.equipment_type?.Contains(ActiveAbilityMasterVO.EQUIPMENT_TYPE_PRODUCE_ONLY) != true;
        }
        _limitImage.Show(false);
    }

    public void SetImage(Image? image, string iconPath) => Load(image, iconPath);

    /// <summary>Takes away for good what the screen does not want.</summary>
    public void SetParts(bool isShowLimitIcon, bool isShowRarity)
    {
        if (!isShowLimitIcon && _limitImage != null)
            _limitImage.Node.Destroy();
        if (!isShowRarity && _skillRarity != null)
            _skillRarity.Node.Destroy();
        _limitImage = isShowLimitIcon ? _limitImage : null;
        _skillRarity = isShowRarity ? _skillRarity : null;
    }

    /// <summary>Puts the limit badge before or behind the picture.</summary>
    public void IconSwap(bool isFrontLimit)
    {
        if (_limitImage == null)
            return;
        _limitImage.Node.Index = isFrontLimit ? 1 : 0;
        if (_skillRarity == null)
            return;
        _skillRarity.Node.MoveTo(_limitImage.Node.Parent![1]);
        _skillRarity.Node.Position = default;
    }

    [Bound]
    private Image _image = null!;

    [Bound(Optional = true)]
    private Image? _limitImage;

    [Bound(Optional = true)]
    private SkillRarity? _skillRarity;
}
