namespace Orvane.VO;

/// <summary>The parties on the screen, on their way into a preset.</summary>
/// <param name="unitIds">Four for each party; 0 for an empty place.</param>
/// <param name="unitCodes">The same by their codes; empty for an empty place.</param>
/// <param name="selectLeader">The leader's place in each party; −1 for none.</param>
public readonly record struct CurrentPartyPresetData(List<int> unitIds, List<string> unitCodes, Dictionary<int, int> selectLeader);
