using LocalServer.Requests;

namespace LocalServer;

/// <summary>
/// What clients can ask for and the game does not have yet: each gets one readable refusal. Whoever builds a feature takes its line out;
/// <c>./test</c> lists what is left.
/// </summary>
public static class Later
{
    public static void Add(Routes routes)
    {
        routes.NotYet("着せかえ", "avatars/active_abilities", "avatars/unequip", "avatars/{}/equip");
        routes.NotYet("ビンゴ", "bingos");
        routes.NotYet("ランキング", "rankings/{}", "total_damage_rankings", "total_damage_rankings/{}");
        routes.NotYet("闘技場の得点", "stationary_pvps/pvp_point");
        routes.NotYet("守護者の戦い", "guardian_bases", "guardian_bases/{}", "guardians", "guardians/{}", "players/mage_ranking");
        routes.NotYet("ワールドボス", "world_boss/receive_reward", "world_boss/world_boss_information");
    }
}
