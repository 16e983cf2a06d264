/*
 * Finds the picture that stands for a status in battle. GetIcon tries the picture named by the
 * status' own master row, then asks SignOf for a sign by kind and builds the path from it. SignOf
 * lets Change add the direction where a kind can go both ways, and IsPhysicalAttr choose between
 * two signs for offence. Nothing is kept between calls, but the pictures come from the current
 * stage, so there must be one.
 */
using Orvane.Battle.BattleInfo;
using Orvane.Core.AssetBundle;
using Orvane.Util;
using Orvane.VO;
using Rules.Protocol;
using static Orvane.VO.ActiveAbilityEffectMasterVO;

namespace Scenes.ExpeditionMenu.Battle;

/// <summary>Which sign stands for a status.</summary>
public static class BuffIconAsset
{
    /// <summary>The status' own picture if its row names one, else that of its kind; null when there is none.</summary>
    public static Picture? GetIcon(Buff buff)
    {
        var assets = Stage.Current.Assets;
        // A name in the row is not enough: the stage's assets must also have the picture,
        // otherwise the sign of the kind is used.
        if (buff.buffMaster is { image_name.Length: > 0 } own && assets.Has(own.icon_image_path))
            return assets.Picture(own.icon_image_path);
        // A Speed status with buff set gives the sign "boot_up", so the path ends in
        // "buff_boot_up".
        if (SignOf(buff) is { } sign)
            return assets.Picture(AssetBundlePaths.buff_icon_path + "buff_" + sign);
        // Reached only for kinds that SignOf answers with null; the caller has to cope with the
        // null that follows.
        Utils.LogError("Unknown buff kind:" + buff.kind);
        return null;
    }

    /// <summary>Those that have a sign of their own.</summary>
    private const int weakenLevels = 4;

    /// <summary>
    /// The guarded arms for Resist and Mine must stay above the plain ones: with a named element
    /// Resist becomes "resist_" and the element, without one it falls through to "shield". Weaken
    /// at level 2 to 4 gives "broken2" to "broken4", and at any other level plain "broken".
    /// </summary>
    private static string? SignOf(Buff buff) =>
        (BuffKinds)buff.kind switch
        {
            BuffKinds.Resist when Elements.NameOf(buff.attr) is { } element => Change("resist_" + element, buff),
            BuffKinds.Mine when Elements.NameOf(buff.attr) is { } element => "mine_" + element,
            BuffKinds.Resist or BuffKinds.DefenseDamageBuff => Change("shield", buff),
            BuffKinds.Speed => Change("boot", buff),
            BuffKinds.Offense => Change(IsPhysicalAttr(buff.attr) ? "sword" : "star", buff),
            BuffKinds.AttackDamageBuff => Change("sword", buff),
            BuffKinds.CriticalUp => Change("target", buff),
            BuffKinds.MaxHp => Change("heart", buff),
            BuffKinds.Mind => Change("book", buff),
            BuffKinds.Double => Change("twin", buff),
            BuffKinds.Regen => "leaf",
            BuffKinds.Counter => "return",
            BuffKinds.Poison => "mushroom",
            BuffKinds.Stun => "spiral",
            BuffKinds.Fog => "cloud",
            BuffKinds.Silence => "mute",
            BuffKinds.Skin => "dome",
            BuffKinds.Revive => "candle",
            BuffKinds.Refresh => "drop",
            BuffKinds.Bind => "chain",
            BuffKinds.AntiRegene => "noleaf",
            BuffKinds.PhysicDrain => "fangs",
            BuffKinds.Protect => "umbrella",
            BuffKinds.Weaken => buff.level is > 1 and <= weakenLevels ? $"broken{buff.level}" : "broken",
            BuffKinds.Fortitude => "tower",
            BuffKinds.Cover => "cover",
            BuffKinds.Engage => "magnet",
            BuffKinds.Invisible => "ghost",
            BuffKinds.Parry => "cross",
            BuffKinds.Maximize => "grow",
            BuffKinds.FastRecast => "hourglass",
            BuffKinds.EchoCast => "echo",
            BuffKinds.Mine => "bomb",
            BuffKinds.HealAll => "healall",
            BuffKinds.FastSpecial => "lantern",
            BuffKinds.AttackAll => "fan",
            BuffKinds.AntiStatusDecline => "lock",
            BuffKinds.SwitchAbilityMode => "swap",
            BuffKinds.ReflectionUp => "mirror",
            _ => null,
        };

    /// <summary>Points up for the better, down for the worse.</summary>
    private static string Change(string sign, Buff buff) => sign + (buff.buff ? "_up" : "_down");

    /// <summary>
    /// Compares numbers, both ends included, so it depends on the order of the values in ATTR.
    /// </summary>
    internal static bool IsPhysicalAttr(int attribute) => attribute is >= (int)GameInfoVO.ATTR.STRIKE and <= (int)GameInfoVO.ATTR.SPEAR;
}
