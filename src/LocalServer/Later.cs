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
        routes.NotYet(
            "アカウント連携",
            "users/twitter_cooperation",
            "users/facebook_cooperation",
            "users/portal_cooperation",
            "users/generate_portal_token",
            "users/get_display_id",
            "users/debug_login",
            "players/get_jwt"
        );
        routes.NotYet(
            "引き継ぎ",
            "take_overes/token_verification_api",
            "take_overes/inherit_user",
            "take_overes/brwl_userinfo_acquisition",
            "take_overes/userdata_to_user_token",
            "take_overes/update_userdata",
            "ng_word_checkers/ng_word_check"
        );
        routes.NotYet(
            "龍玉の購入",
            "payment_shops",
            "payment_shops/{}",
            "settlement_common_process/get_untreated_receipt",
            "receipt_verifications/receipt_verification",
            "receipt_verifications/brimwell_purchase_cancel",
            "voided_purchases/voided_purchase_check",
            "vtg/{}"
        );
        routes.NotYet("記録の送信", "debug_logs/create_log");
        routes.NotYet("ガチャ", "gachas/{}", "mini_icons/invisible_gacha_icons");
        routes.NotYet("ショップ", "shops", "shops/{}", "mini_icons/invisible_shop_icons", "mini_icons/invisible_payment_shop_icons");
        routes.NotYet("バザー", "markets", "markets/{}", "markets/{}/cancel", "markets/{}/buy");
        routes.NotYet("バトルパス", "battle_passes/{}");
        routes.NotYet("手配書", "bounties/{}/complete");
        routes.NotYet("思い出アルバム", "memorial_cards", "memorial_cards/{}");
        routes.NotYet("同盟", "guilds", "guilds/{}", "guilds/{}/{}", "huntings", "huntings/supply", "group_chats", "group_chats/{}");
        routes.NotYet("陣営", "clans", "clans/{}", "team_members");
        routes.NotYet("着せかえ", "avatars/active_abilities", "avatars/unequip", "avatars/{}/equip");
        routes.NotYet("投票", "vote_charas/{}");
        routes.NotYet("ビンゴ", "bingos");
        routes.NotYet(
            "お部屋",
            "gardens",
            "gardens/{}",
            "garden_objects",
            "garden_objects/{}/{}",
            "garden_units",
            "garden_special_talks/{}"
        );
        routes.NotYet("合宿", "training_camps/{}");
        routes.NotYet(
            "ランキング",
            "rankings",
            "rankings/{}",
            "time_attack_rankings",
            "time_attack_rankings/{}",
            "total_damage_rankings",
            "total_damage_rankings/{}"
        );
        routes.NotYet(
            "対戦の記録",
            "pvp_events/check_defense_reward",
            "pvp_events/defense_history_list",
            "pvp_events/bp_recovery",
            "stationary_pvps/pvp_point"
        );
        routes.NotYet("守護者の戦い", "guardian_bases", "guardian_bases/{}", "guardians", "guardians/{}", "players/mage_ranking");
        routes.NotYet("ことば比べの順位", "score_attacks/{}", "sp_score_attacks", "speed_runs");
        routes.NotYet("特別ことば比べ", "parties/set_sp_score_attack_party", "party_preset/register_sp_score_attack_party");
        routes.NotYet("ワールドボス", "world_boss/receive_reward", "world_boss/world_boss_information");
    }
}
