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
    public static GuardianFigures Of(GuardianPost post, UnitVO? unit, GardenVO? room) =>
        post.KeepsOff is { } element
            ? new(
                (unit?.statusVO.GetGuardianCut(element) ?? 0) * tenth,
                (room?.totalStatus.GetAttrRegistStatus(element) ?? 0) * tenth,
                IsPercent: true
            )
        : post.Raises is { } value
            ? new(unit?.statusVO.GetGuardianStatus(value) ?? 0, room?.totalStatus.GetGuardianStatus(value) ?? 0, IsPercent: false)
        : default;

    /// <summary>Both together.</summary>
    public string Total => IsPercent ? (OfUnit + OfRoom).ToString("F1") : ((int)OfUnit + (int)OfRoom).ToString();

    public string Room => IsPercent ? $"(ルーム補正+{OfRoom:F1}%)" : $"(ルーム補正+{OfRoom})";

    /// <summary>The same while nobody has the role.</summary>
    public string RoomAlone => IsPercent ? $"(ルーム補正+{OfRoom:0.#}%)" : Room;
}
