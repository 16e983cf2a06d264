namespace Orvane.VO;

/// <summary>A room of the garden.</summary>
public class GardenMasterVO
{
    public static readonly Colour WhiteGardenBg = Colour.White;
    public static readonly Colour BlueGardenBg = new(159 / 255f, 137 / 255f, 206 / 255f);
    public static readonly Colour GreenGardenBg = new(171 / 255f, 199 / 255f, 164 / 255f);
    public static readonly Colour RedGardenBg = new(212 / 255f, 164 / 255f, 164 / 255f);

    public string code;
    public string name;

    /// <summary>Open without being bought.</summary>
    public bool free;
    public int area_code;

    /// <summary>The place whose end opens the room, with the next place; those of the first world are numbered.</summary>
    public string AreaName =>
        MasterVO.Instance.quest_masters.Find(quest => quest.release_area_code == $"code_area_main_01{area_code:00}")?.areaMaster.name ?? "";

    public static Colour GetGardenBgColor(string colorName) =>
        colorName switch
        {
            "blue" => BlueGardenBg,
            "green" => GreenGardenBg,
            "red" => RedGardenBg,
            _ => WhiteGardenBg,
        };
}
