/*
 * Shows a fighter in small by handing his master data to the icons for face, rarity, weapon kind,
 * group and position. SetUnit fills these and the frame; attribute and level are not part of it
 * and are set by their own methods. HideIcons takes some of the signs away again until the next
 * SetUnit.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.Gacha;

/// <summary>A fighter in small, with the signs of what he is. A screen may leave any of them out.</summary>
public sealed class GachaSelectIcon : Component
{
    public SimpleUnitIcon unitIcon => _unitIcon;

    public void SetUnit(UnitMasterVO unit)
    {
        // Brings back what HideIcons turned off, so the same icon can be used for another fighter.
        foreach (var part in (Component?[])[_unitIcon, _rarityIcon, _unitKindIcon, _unitGroupIcon, _unitPositionIcon, _rankFrameImage])
            part.Show(true);
        _unitIcon.Set(unit.code);
        if (_rarityIcon != null)
            _rarityIcon.SetIcon(unit.rarity);
        if (_unitKindIcon != null)
            _unitKindIcon.Set(unit.kind);
        if (_unitGroupIcon != null)
            _unitGroupIcon.Set(unit.forceGroup);
        if (_unitPositionIcon != null)
            _unitPositionIcon.Set(unit);
        // The frame follows the rarity, like the rarity sign above.
        _rankFrameImage.Draw(App.uiAssets.RankFrame(unit.rarity));
    }

    /// <summary>
    /// SetUnit leaves the attribute alone, so a caller who shows another fighter has to set it too.
    /// </summary>
    public void SetAttribute(int attribute)
    {
        if (_attrIcon != null)
            _attrIcon.Set(attribute);
    }

    public void SetLevel(int level) => _level.Write($"Lv.{level}");

    /// <summary>
    /// Empties the text and leaves the label itself on; SetLevel writes it anew.
    /// </summary>
    public void HideLevel() => _level.Write("");

    /// <summary>Leaves the face, and the faction where it is told.</summary>
    public void HideIcons()
    {
        // The rank frame is not in this list either and stays visible.
        foreach (var part in (Component?[])[_rarityIcon, _unitKindIcon, _unitPositionIcon])
            part.Show(false);
    }

    [Bound]
    private SimpleUnitIcon _unitIcon = null!;

    [Bound(Optional = true)]
    private RarityIcon? _rarityIcon;

    [Bound(Optional = true)]
    private UnitKindIcon? _unitKindIcon;

    [Bound(Optional = true)]
    private UnitGroupIcon? _unitGroupIcon;

    [Bound(Optional = true)]
    private UnitPositionIcon? _unitPositionIcon;

    [Bound(Optional = true)]
    private Image? _rankFrameImage;

    [Bound(Optional = true)]
    private AttrIcon? _attrIcon;

    [Bound(Optional = true)]
    private Label? _level;
}
