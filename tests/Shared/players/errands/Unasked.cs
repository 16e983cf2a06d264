namespace Client.Tests.ways.players;

/// <summary>What can be asked of the server and no player can cause here, each kind with its reason.</summary>
public static class Unasked
{
    public static bool IsNobodys(string route) => routes.Contains(route);

    private static readonly HashSet<string> routes =
    [
        // No screen of the game asks for it; other programs may.
        "GET bingos",
        "GET group_chats",
        "GET group_chats/{}",
        "GET inventories",
        "GET rankings/event_ranking",
        "GET speed_runs",
        "GET stories/function_stories",
        "GET stories/game_start_story",
        "GET stories/show_story_without_login",
        "GET stories/story_codes",
        "POST achievements/complete_all_by_group",
        "POST achievements/complete_all_with",
        "POST active_abilities/unlock",
        "POST avatars/active_abilities",
        "POST avatars/unequip",
        "POST avatars/{}/equip",
        "POST blocks",
        "POST games/init",
        "POST gardens",
        "POST gardens/produce",
        "POST gardens/receive_garden_ap",
        "POST group_chats",
        "POST group_chats/{}",
        "POST matchings/open_possible_enemy_list",
        "POST mini_icons/invisible_payment_shop_icons",
        "POST payment_shops/buy_ebp",
        "POST pvp_events/bp_recovery",
        "POST pvp_events/influence_battle_top",
        "POST stationary_pvps/pvp_point",
        "POST towers/re_entry",
        "POST unit_grade_rewards/receive_reward_items",
        "POST units/{}/present",
        "POST users/get_display_id",
        // Nobody can retire from a duel, which alone would ask for it.
        "POST battles/surrender",
        // For developers.
        "GET garden_special_talks/reset",
        "POST debug_logs/create_log",
        "POST users/debug_login",
        // The store that comes along takes each payment at once.
        "POST payment_shops/regist_pending_deferred_purchase",
        // Other services ask, or are asked; none is linked here.
        "GET payment_shops/display_sbps_purchased_items",
        "GET payment_shops/encrypt_sbps_params",
        "GET players/get_jwt",
        "GET users/current_cooperations",
        "POST ng_word_checkers/ng_word_check",
        "POST receipt_verifications/brimwell_purchase_cancel",
        "POST receipt_verifications/receipt_verification",
        "POST settlement_common_process/get_untreated_receipt",
        "POST take_overes/brwl_userinfo_acquisition",
        "POST take_overes/inherit_user",
        "POST take_overes/token_verification_api",
        "POST take_overes/update_userdata",
        "POST take_overes/userdata_to_user_token",
        "POST users/facebook_cooperation",
        "POST users/generate_portal_token",
        "POST users/reset_facebook_cooperation",
        "POST users/reset_portal_cooperation",
        "POST users/reset_twitter_cooperation",
        "POST users/twitter_cooperation",
        "POST vantor/request",
        "POST voided_purchases/voided_purchase_check",
        "POST vtg/confirm_login",
        "POST vtg/payment",
        "POST vtg/prepare_payment",
        "POST vtg/update_onetime_token",
    ];
}
