/*
 * Shows a weapon kind as a picture and a name, both taken from one private table keyed by the
 * kind's code. The static methods read the same table for callers that need only one of the two.
 * Guardians go another way: their status kind borrows a weapon picture and takes its label from
 * the status class.
 */
using System.Globalization;
using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared.Icon;

/// <summary>The kind of weapon that a fighter carries.</summary>
public sealed class UnitKindIcon : Component
{
    /// <summary>Leaves the icon as it is when there is no such kind.</summary>
    public void Set(string unitKind)
    {
        // Null does not match this pattern, so both parts change together or not at all.
        if (Find(unitKind) is var (picture, name))
            Set(picture, name);
    }

    public void Set(Picture iconTexture, string kindName)
    {
        _image.Draw(iconTexture);
        _kindName.Write(kindName);
    }

    /// <summary>What a guardian is good at, told with weapons.</summary>
    public void SetGuardianIcon(int guardianStatusKind)
    {
        var assets = App.uiAssets;
        var kind = (StatusVO.KIND)guardianStatusKind;
        // Both kinds of defence share the shield; the label below is still asked for with the
        // exact kind.
        Picture? picture = kind switch
        {
            StatusVO.KIND.HP => assets.mageIcon,
            StatusVO.KIND.PHYSICAL_OFFENCE => assets.swordIcon,
            StatusVO.KIND.MAGICAL_OFFENCE => assets.gemIcon,
            StatusVO.KIND.PHYSICAL_DEFENCE or StatusVO.KIND.MAGICAL_DEFENCE => assets.shieldIcon,
            _ => null,
        };
        // Any other status leaves the earlier picture and name standing.
        if (picture is not null)
            Set(picture, StatusVO.GetStatusGuardianRoleLabel(kind));
    }

    /// <summary>
    /// The table's keys are strings, so the number is padded to two digits first: 3 becomes "03",
    /// 12 stays "12".
    /// </summary>
    public static Picture? GetKindTexture(int kindNum) => GetKindIconTexture(kindNum.ToString("00", CultureInfo.InvariantCulture));

    public static Picture? GetKindIconTexture(string unitKind) => Find(unitKind)?.Picture;

    /// <summary>Empty when there is no such kind.</summary>
    public static string GetKindText(string unitKind) => Find(unitKind)?.Name ?? "";

    [Bound(Optional = true)]
    private Image? _image;

    [Bound(Optional = true)]
    private Label? _kindName;

    /// <summary>
    /// Codes must match exactly. A new kind needs its picture and name here, or the setter ignores
    /// it, the texture lookups give null and the text is empty.
    /// </summary>
    private static (Picture Picture, string Name)? Find(string unitKind)
    {
        var assets = App.uiAssets;
        return unitKind switch
        {
            UnitMasterVO.KIND_SHIELD => (assets.shieldIcon, "盾"),
            UnitMasterVO.KIND_SWORD => (assets.swordIcon, "刀"),
            UnitMasterVO.KIND_SPEAR => (assets.spearIcon, "槍"),
            UnitMasterVO.KIND_TWIN_SWORD => (assets.twinSwordIcon, "暗器"),
            UnitMasterVO.KIND_FIST => (assets.fistIcon, "拳"),
            UnitMasterVO.KIND_BOW => (assets.bowIcon, "弓"),
            UnitMasterVO.KIND_MALLET => (assets.malletIcon, "大槌"),
            UnitMasterVO.KIND_LARGE_SWORD => (assets.largeSwordIcon, "大剣"),
            UnitMasterVO.KIND_SICKLE => (assets.sickleIcon, "戟"),
            UnitMasterVO.KIND_MAGE => (assets.mageIcon, "呪術書"),
            UnitMasterVO.KIND_GEM => (assets.gemIcon, "祠具"),
            UnitMasterVO.KIND_CANE => (assets.caneIcon, "杖"),
            UnitMasterVO.KIND_SPIRIT => (assets.spilitIcon, "精霊"),
            UnitMasterVO.KIND_MIX => (assets.mixIcon, "複数武器"),
            _ => null,
        };
    }
}
