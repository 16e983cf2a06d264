using Rules.Formulas;

namespace Orvane.VO;

/// <summary>A key ring that the player owns and a unit may carry.</summary>
public class KeyRingVO
{
    public int id;
    public int key_ring_code;

    /// <summary>All that it has gathered since level 1.</summary>
    public int exp;

    public int level;
    public int unit_id;
    public int position;
    public int power;
    public int physical_offence;
    public int physical_defence;
    public int magical_offence;
    public int magical_defence;
    public int hp;
    public int mp;
    public int mind;
    public int agility;
    public int required_quantity;
    public int double_ratio;
    public bool favorited;
    public List<int> passiveAbilityCodes = [];

    public KeyRingMasterVO? master => MasterVO.Instance.KeyRingMasterDic.GetValueOrDefault(key_ring_code);

    /// <summary>What the level still lacks; −1 at the highest. An argument of −1 stands for the key ring's own value.</summary>
    public int GetRemainingEXP(int a_exp = -1, int a_rarity = -1, int a_keyRing_level = -1, int a_max_level = -1)
    {
        var rarity = a_rarity == -1 ? master!.rarity : a_rarity;
        return KeyRingLevel.Remaining(
            a_exp == -1 ? exp : a_exp,
            a_keyRing_level == -1 ? level : a_keyRing_level,
            a_max_level == -1 ? master!.max_level : a_max_level,
            at => RequiredAt(at, rarity)
        );
    }

    /// <summary>What it takes from a level to the next; 0 at the highest. An argument of −1 stands for the key ring's own value.</summary>
    public int GetNextExp(int a_level = -1, int a_rarity = -1, int a_max_level = -1)
    {
        var from = a_level == -1 ? level : a_level;
        return from < (a_max_level == -1 ? master!.max_level : a_max_level)
            ? RequiredAt(from, a_rarity == -1 ? master!.rarity : a_rarity) ?? 0
            : 0;
    }

    public void CopyFrom(KeyRingVO other)
    {
        id = other.id;
        key_ring_code = other.key_ring_code;
        exp = other.exp;
        level = other.level;
        unit_id = other.unit_id;
        position = other.position;
        power = other.power;
        physical_offence = other.physical_offence;
        physical_defence = other.physical_defence;
        magical_offence = other.magical_offence;
        magical_defence = other.magical_defence;
        hp = other.hp;
        mp = other.mp;
        mind = other.mind;
        agility = other.agility;
        required_quantity = other.required_quantity;
        double_ratio = other.double_ratio;
        favorited = other.favorited;
        passiveAbilityCodes = [.. other.passiveAbilityCodes];
    }

    private static int? RequiredAt(int level, int rarity) =>
        MasterVO.Instance.key_ring_level_masters.Find(row => row.level == level && row.rarity == rarity)?.required_quantity;
}
