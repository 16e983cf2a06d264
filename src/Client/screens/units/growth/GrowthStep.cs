using Orvane.VO;

namespace Scenes.Unit;

/// <summary>What somebody has grown by.</summary>
/// <param name="Title">What has risen.</param>
/// <param name="Unit">What its number counts.</param>
/// <param name="From">Its old number.</param>
/// <param name="Before">His values before, with all that weapons and bonuses make of them: what they share in grows with him.</param>
/// <param name="Voice">What he says about it.</param>
internal sealed record GrowthStep(string Title, string Unit, int From, int To, StatusVO Before, StatusVO After, VoiceMasterVO? Voice)
{
    /// <summary>His soul rank before.</summary>
    public required string OldSoul { get; init; }

    public required int OldCost { get; init; }

    /// <summary>His voice alone is heard when not.</summary>
    public bool HasWords { get; init; } = true;

    /// <summary>Whether the fighter says something new at home from now on.</summary>
    public bool HasNewVoice { get; init; }

    /// <summary>The stories that the fighter can tell from now on.</summary>
    public IReadOnlyList<PlayStoryMasterVO> Stories { get; init; } = [];

    public IReadOnlyList<UnitGradeRewardItemMasterVO> Rewards { get; init; } = [];
}
