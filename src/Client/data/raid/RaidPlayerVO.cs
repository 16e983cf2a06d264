namespace Orvane.VO;

/// <summary>A member of a room, with the party that he brings.</summary>
public class RaidPlayerVO
{
    public PlayerVOBase playerVO;

    /// <summary>The fighters by the party's four places; null stands for an empty one.</summary>
    public List<RaidUnitVO?> partyUnitVOs = [];

    public int select_leader_index = -1;
    public string? selected_passive_ability_code;

    public bool ready => playerVO.ready;

    /// <summary>Nobody plays him: the owner has called him in.</summary>
    public bool ghost => playerVO.ghost;

    public void SetSpecialLevel()
    {
        foreach (var unit in partyUnitVOs)
            if (unit?.special_level_group is { level: not 0 } level)
                unit.SetSpecialLevelGroupVO(level, true);
    }
}
