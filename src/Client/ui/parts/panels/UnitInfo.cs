/*
 * Shows a unit's names, rarity, kind, attribute, position and group. The two public Set methods
 * differ only in where the attribute comes from, and both end in the private one, which writes the
 * widgets. Apart from name and kind the widgets are optional, so small layouts can use it too.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shared;

/// <summary>Who a fighter is: name, rarity and signs.</summary>
public sealed class UnitInfo : Component
{
    /// <summary>
    /// For a character that is not tied to an owned unit: the attribute is the master's.
    /// </summary>
    public void Set(UnitMasterVO unitMaster) => Set(unitMaster, unitMaster.attribute_kind);

    /// <summary>
    /// Takes the attribute from the unit, which can differ from that of its master.
    /// </summary>
    public void Set(UnitVO unitVO) => Set(unitVO.unitMaster, unitVO.attribute_kind);

    public void SetRarityTexture(UnitMasterVO unitMaster)
    {
        // A rarity without a picture leaves the image unchanged.
        if (App.uiAssets.RarityIcon(unitMaster.rarity) is { } picture)
            _rarityImage.Draw(picture);
    }

    [Bound]
    private UnitKindIcon _kindIcon = null!;

    [Bound]
    private Label _unitName = null!;

    [Bound(Optional = true)]
    private Label? _unitNameRubi;

    /// <summary>Tells apart the forms of one person.</summary>
    [Bound(Optional = true)]
    private Label? _varName;

    [Bound(Optional = true)]
    private Image? _rarityImage;

    [Bound(Optional = true)]
    private ForceIcon? _forceIcon;

    [Bound(Optional = true)]
    private AttrIcon? _attributeIcon;

    [Bound(Optional = true)]
    private UnitPositionIcon? _unitPositionIcon;

    [Bound(Optional = true)]
    private UnitGroupIcon? _unitGroupIcon;

    /// <summary>
    /// The attribute is passed on its own because the master alone can't tell that of a particular
    /// unit.
    /// </summary>
    private void Set(UnitMasterVO master, int attribute)
    {
        _unitName.Text = master.name;
        _unitNameRubi.Write(master.name_kana);
        _varName.Write(master.name_version ?? "");
        _kindIcon.Set(master.kind);
        SetRarityTexture(master);
        // The faction's sign stands in its place.
        _forceIcon.Show(false);
        if (_unitPositionIcon != null)
            _unitPositionIcon.Set(master);
        if (_attributeIcon != null)
            _attributeIcon.Set(attribute);
        if (_unitGroupIcon != null)
            _unitGroupIcon.Set(master.forceGroup);
    }
}
