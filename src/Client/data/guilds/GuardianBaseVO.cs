using Orvane.Core;
using Rules.Formulas;
using Rules.Protocol;

namespace Orvane.VO;

/// <summary>The guardians that a player has posted: one for each status and resistance, and some for its hit points.</summary>
public class GuardianBaseVO
{
    public const int LIMIT_HP_UNIT_NUM = 6;

    /// <summary>Those that one fighter has each. Any number may lend their HP.</summary>
    private static readonly GuardianPost[] posts =
    [
        StatusVO.KIND.PHYSICAL_OFFENCE,
        StatusVO.KIND.PHYSICAL_DEFENCE,
        StatusVO.KIND.MAGICAL_OFFENCE,
        StatusVO.KIND.MAGICAL_DEFENCE,
        StatusVO.ATTR_REGIST_KIND.PHYSICAL,
        StatusVO.ATTR_REGIST_KIND.FIRE,
        StatusVO.ATTR_REGIST_KIND.WATER,
        StatusVO.ATTR_REGIST_KIND.WIND,
        StatusVO.ATTR_REGIST_KIND.LIGHT,
        StatusVO.ATTR_REGIST_KIND.DARK,
    ];

    public int offense_unit_id;
    public int defense_unit_id;
    public int magic_offense_unit_id;
    public int magic_defense_unit_id;
    public int attr1_resistance_unit_id;
    public int attr10_resistance_unit_id;
    public int attr11_resistance_unit_id;
    public int attr12_resistance_unit_id;
    public int attr20_resistance_unit_id;
    public int attr21_resistance_unit_id;

    /// <summary>By slot; 0 or less where nobody stands.</summary>
    public List<int> hp_unit_ids;

    private List<UnitVO>? keptGardenUnitVOs;

    /// <summary>How many slots for hit points the player's rank has opened.</summary>
    public static int EnableHpUnitsNum => GuardianRole.HpPlaces(App.core.playerVO.rank);

    /// <summary>Whether a place that the player could fill is empty.</summary>
    public bool HaveEmptyUnit => RoleUnitIds.Exists(id => id <= 0) || hp_unit_ids.Take(EnableHpUnitsNum).Any(id => id <= 0);

    /// <summary>The guardians that walk in the garden: some of them, drawn anew at each read.</summary>
    public List<UnitVO> PickRandomUnitList
    {
        get
        {
            var ids = hp_unit_ids.Concat(RoleUnitIds).Where(id => id > 0).ToList();
            while (ids.Count > GameLimits.RoomFighters)
                ids.RemoveAt(App.Chance.Next(ids.Count));
            return [.. ids.Select(UnitVO.FindBy).OfType<UnitVO>()];
        }
    }

    /// <summary>The fighters of the room, drawn by lot once and kept.</summary>
    public List<UnitVO> gardenUnitVOs => keptGardenUnitVOs ??= PickRandomUnitList;

    public void ResetGardenUnitVOs() => keptGardenUnitVOs = null;

    public GuardianBaseVO Clone()
    {
        var copy = (GuardianBaseVO)MemberwiseClone();
        copy.hp_unit_ids = [.. hp_unit_ids];
        copy.keptGardenUnitVOs = null;
        return copy;
    }

    public UnitVO? GetHpUnitVO(int index) => index < hp_unit_ids.Count ? UnitVO.FindBy(hp_unit_ids[index]) : null;

    /// <param name="kind">A <see cref="StatusVO.KIND"/>.</param>
    public UnitVO? GetStatusUnitVO(int kind) => UnitAt((StatusVO.KIND)kind);

    /// <param name="kind">A <see cref="StatusVO.ATTR_REGIST_KIND"/>.</param>
    public UnitVO? GetAttrRegistUnitVO(int kind) => UnitAt((StatusVO.ATTR_REGIST_KIND)kind);

    /// <summary>Who has the post; nobody where one fighter alone can't.</summary>
    public UnitVO? UnitAt(GuardianPost post) => posts.Contains(post) ? UnitVO.FindBy(IdAt(post)) : null;

    /// <summary>What the fighter does; null for whoever has no post.</summary>
    public GuardianPost? PostOf(int unitId)
    {
        foreach (var post in posts)
            if (IdAt(post) == unitId)
                return post;
        return hp_unit_ids.Contains(unitId) ? StatusVO.KIND.HP : null;
    }

    /// <summary>What he is called for it, without the word's last letter; empty for whoever has no post.</summary>
    public string ShortTitleOf(int unitId) => PostOf(unitId) is { } post ? post.Title[..^1] : "";

    // Whoever is given a role gives up the one that he had.

    /// <param name="unitId">0 leaves the role to nobody.</param>
    public void Post(GuardianPost post, int unitId)
    {
        Dismiss(unitId);
        IdAt(post) = unitId;
    }

    /// <param name="place">From 0.</param>
    /// <param name="unitId">0 leaves the place empty.</param>
    public void PostForHp(int place, int unitId)
    {
        Dismiss(unitId);
        while (hp_unit_ids.Count <= place)
            hp_unit_ids.Add(0);
        hp_unit_ids[place] = unitId;
    }

    private List<int> RoleUnitIds => [.. posts.Select(post => IdAt(post))];

    private ref int IdAt(GuardianPost post)
    {
        switch (post)
        {
            case { Raises: StatusVO.KIND.PHYSICAL_OFFENCE }:
                return ref offense_unit_id;
            case { Raises: StatusVO.KIND.PHYSICAL_DEFENCE }:
                return ref defense_unit_id;
            case { Raises: StatusVO.KIND.MAGICAL_OFFENCE }:
                return ref magic_offense_unit_id;
            case { Raises: StatusVO.KIND.MAGICAL_DEFENCE }:
                return ref magic_defense_unit_id;
            case { KeepsOff: StatusVO.ATTR_REGIST_KIND.PHYSICAL }:
                return ref attr1_resistance_unit_id;
            case { KeepsOff: StatusVO.ATTR_REGIST_KIND.FIRE }:
                return ref attr10_resistance_unit_id;
            case { KeepsOff: StatusVO.ATTR_REGIST_KIND.WATER }:
                return ref attr11_resistance_unit_id;
            case { KeepsOff: StatusVO.ATTR_REGIST_KIND.WIND }:
                return ref attr12_resistance_unit_id;
            case { KeepsOff: StatusVO.ATTR_REGIST_KIND.LIGHT }:
                return ref attr20_resistance_unit_id;
            case { KeepsOff: StatusVO.ATTR_REGIST_KIND.DARK }:
                return ref attr21_resistance_unit_id;
            default:
                throw new ArgumentOutOfRangeException(nameof(post), post, "Guardians have no such post for one fighter");
        }
    }

    private void Dismiss(int unitId)
    {
        foreach (var post in posts)
            if (IdAt(post) == unitId)
                IdAt(post) = 0;
        for (int place = 0; place < hp_unit_ids.Count; place++)
            if (hp_unit_ids[place] == unitId)
                hp_unit_ids[place] = 0;
    }
}
