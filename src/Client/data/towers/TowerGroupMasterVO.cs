namespace Orvane.VO;

/// <summary>Who may climb the tower on one day of its rotation.</summary>
public class TowerGroupMasterVO
{
    public string tower_code;
    public List<int> groups;

    /// <summary>The day of the rotation on which these forces may climb, from 0.</summary>
    public int day;
}
