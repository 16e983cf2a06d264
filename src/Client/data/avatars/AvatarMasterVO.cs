namespace Orvane.VO;

public class AvatarMasterVO
{
    public string name;
    public int code;
    public int appearance_code;
    public int zirozeviv_code;
    public int level;
    public int active_ability_code;
    public int passive_ability_code;
    public int drop_bonus_code;
}
