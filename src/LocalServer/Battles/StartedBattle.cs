using Newtonsoft.Json.Linq;

namespace LocalServer.Battles;

/// <summary>A battle that is set up: what the reply to its start tells.</summary>
/// <param name="Battle">The battle itself: its number, who fights, by which rules.</param>
/// <param name="Records">The part "local_battle", out of which clients build it.</param>
public sealed record StartedBattle(JObject Battle, BattleRecords Records)
{
    public IEnumerable<string> EnemyGroups => Battle["enemy_group_codes"]!.Select(static code => (string)code!);

    /// <summary>Those whom the player has sent into it, whomever his client names besides.</summary>
    public IEnumerable<int> FighterIds => Records["player_data"]["party_units"]!.Select(static fighter => (int)fighter["id"]!);

    /// <summary>The rival of a duel, as clients show him.</summary>
    public JObject? RivalInfo { get; init; }

    /// <summary>What leads clients into a raid tells more than into other battles.</summary>
    public object? Raid { get; init; }

    /// <summary>The siege that the battle belongs to.</summary>
    public object? Guardian { get; init; }
}
