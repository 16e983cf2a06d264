namespace BattleServer;

/// <summary>
/// Where several players fight together, they join each other's special skills: whoever adds his own in time, each player once, strikes
/// harder than the one before.
/// </summary>
public sealed class SpecialChain(Battle battle)
{
    const int MOST_PLAYERS = 3;

    readonly List<int> player_ids = [];
    long open_until;
    int rest_time;

    /// <summary>A special skill is about to work: it joins the chain, or begins another one.</summary>
    public void join(PartyUnit unit, ActiveAbility ability)
    {
        if (battle.solo)
            return;
        if (battle.total_time > open_until || player_ids.Count == MOST_PLAYERS || player_ids.Contains(unit.side.id))
            player_ids.Clear();
        player_ids.Add(unit.side.id);
        ability.chain_ratio = 1 + bonus_of(ability) / 100f;
        rest_time = ability.chain_duration_sec * 1000;
        open_until = battle.total_time + rest_time;
    }

    /// <summary>As clients show it; none where a player fights alone.</summary>
    public Document? info() =>
        battle.solo
            ? null
            : new Entries(4)
            {
                { "play_cb", player_ids.Count > 1 },
                { "stage", player_ids.Count - 1 },
                { "rest_time", rest_time },
                { "used_player_ids", DocumentList.Of([.. player_ids]) },
            };

    int bonus_of(ActiveAbility ability) =>
        player_ids.Count switch
        {
            1 => 0,
            2 => ability.chain_bonus1,
            _ => ability.chain_bonus2,
        };
}
