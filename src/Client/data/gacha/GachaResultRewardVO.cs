namespace Orvane.VO;

/// <summary>One thing that a draw gave.</summary>
public class GachaResultRewardVO
{
    private const int lowestRarity = 1;
    private const int lastCommonRarity = 2;

    public ItemVO item;

    [AbsentIsNull]
    public UnitVO unit;

    public List<WeaponVO> weapons;

    [AbsentIsNull]
    public StoryVO story;

    public int quantity;
    public bool isNewUnit;
    public bool isMaxLevel;
    public bool is_max_special_level;

    [AbsentIsNull]
    public SpecialLevelGroupVO special_level_group;

    [AbsentIsNull]
    public KeyRingVO keyRingVO;

    [AbsentIsNull]
    public AvatarVO avatarVO;

    public int avatarCode;

    /// <summary>A weapon of which the player had none before the draw, or a book that teaches what nobody knew.</summary>
    public bool isNewThing { get; set; }

    public WeaponVO? weapon => weapons?.FirstOrDefault();

    public int rarity => unit?.rarity ?? weapon?.master?.rarity ?? lowestRarity;

    public bool isRare => rarity > lastCommonRarity;
}
