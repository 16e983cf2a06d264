namespace Orvane.VO;

/// <summary>Somebody who has attacked the player's defence.</summary>
public class PvPOpponentInfo
{
    public int id;
    public DateTime created_at;
    public string name;
    public string favorite_unit_code;
    public int rank;
    public int power;

    /// <summary>The player's defence has held.</summary>
    public bool isWon;

    public List<string> mainUnitCodeList = [];
    public List<string> subFirstUnitCodeList = [];
    public List<string> subSecondUnitCodeList = [];
}
