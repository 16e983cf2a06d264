namespace Orvane.VO;

public class GachaResultRewardVO
{
    public ItemVO item;
    public UnitVO unit;
    public List<WeaponVO> weapons;
    public StoryVO story;
    public int quantity;
    public bool isNewUnit;
    public bool isMaxLevel;
    public bool is_max_special_level;
    public SpecialLevelGroupVO special_level_group;
    public KeyRingVO keyRingVO;
    public AvatarVO avatarVO;
    public int avatarCode;
}
