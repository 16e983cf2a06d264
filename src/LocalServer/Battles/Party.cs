namespace LocalServer.Battles;

/// <summary>Four fighters that a player sends into a battle, by their places; the first party stands in front.</summary>
/// <param name="Leader">The place of the leader.</param>
/// <param name="PassiveCode">The passive ability that the leader gives the whole party; empty for none.</param>
public sealed record Party(IReadOnlyList<Fighter> Fighters, int Leader = 0, string PassiveCode = "");

/// <summary>A fighter as its owner has raised and equipped it.</summary>
/// <param name="Id">Its number among all fighters of the battle, by which commands name it.</param>
/// <param name="Code">Its row in <c>unit_masters</c>.</param>
public sealed record Fighter(int Id, string Code)
{
    /// <summary>The fighter's place in a party with gaps; null puts him behind the one before.</summary>
    public int? Place { get; init; }

    public int Level { get; init; } = 1;

    public int Grade { get; init; } = 1;

    public int SoulRank { get; init; }

    public IReadOnlyList<CarriedWeapon> Weapons { get; init; } = [];

    /// <summary>The skills in its slots, by their codes.</summary>
    public IReadOnlyList<string> SkillCodes { get; init; } = [];

    public IReadOnlyList<string> SpecialSkillCodes { get; init; } = [];

    /// <summary>What his owner's collection lends him: hundredths of a percent by the name of a number.</summary>
    public IReadOnlyDictionary<string, int> Collected { get; init; } = new Dictionary<string, int>();
}

/// <param name="Code">Its row in <c>weapon_masters</c>.</param>
/// <param name="PassiveCodes">The passive abilities stamped on it.</param>
public sealed record CarriedWeapon(string Code, int Level, IReadOnlyList<string> PassiveCodes);

/// <summary>Whoever sends parties into a battle.</summary>
public sealed record Participant(int Id, string Name, IReadOnlyList<Party> Parties)
{
    public int Rank { get; init; } = 1;

    /// <summary>Where a battle tells him what is only for him.</summary>
    public string Channel { get; init; } = $"/player/{Id}";

    /// <summary>Beginners are stronger in raids, and all who go with them.</summary>
    public bool IsHelped { get; init; }

    /// <summary>In the lesson on special skills, in which one fells everything.</summary>
    public bool LearnsSpecialSkills { get; init; }
}
