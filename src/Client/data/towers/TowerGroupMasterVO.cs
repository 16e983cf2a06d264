namespace Orvane.VO;

/// <summary>Who may climb the tower on one day of its rotation.</summary>
public class TowerGroupMasterVO
{
    public string tower_code;
    public List<int> groups;

    /// <summary>From 0.</summary>
    public int day;
}
