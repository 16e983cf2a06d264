using Orvane.VO;

namespace Scenes.Garden.GardianDeploy;

/// <summary>What one role of the guardian comes to.</summary>
/// <param name="OfUnit">What the fighter in it brings; 0 while nobody has it.</param>
/// <param name="OfRoom">What the furniture adds.</param>
/// <param name="IsPercent">In percent, with one decimal; otherwise in points.</param>
public readonly record struct GuardianFigures(float OfUnit, float OfRoom, bool IsPercent)
{
    private const float tenth = 0.1f;

    /// <param name="room">None adds nothing.</param>
    public static GuardianFigures Of(StatusVO.KIND kind, UnitVO? unit, GardenVO? room) =>
        new(unit?.statusVO.GetGuardianStatus(kind) ?? 0, room?.totalStatus.GetGuardianStatus(kind) ?? 0, IsPercent: false);

    public static GuardianFigures Of(StatusVO.ATTR_REGIST_KIND kind, UnitVO? unit, GardenVO? room) =>
        new(
            (unit?.statusVO.GetGuardianCut(kind) ?? 0) * tenth,
            (room?.totalStatus.GetAttrRegistStatus(kind) ?? 0) * tenth,
            IsPercent: true
        );

    /// <summary>Both together.</summary>
    public string Total => IsPercent ? (OfUnit + OfRoom).ToString("F1") : ((int)OfUnit + (int)OfRoom).ToString();

    public string Room => IsPercent ? $"(ルーム補正+{OfRoom:F1}%)" : $"(ルーム補正+{OfRoom})";
}
