using Orvane.Core;
using Orvane.VO;

namespace Client.Tests.ways.players;

/// <summary>What looks like a breach and is none, each with its reason.</summary>
public static class Allowances
{
    public static bool MayDiffer(Knowledge.Difference found) =>
        found.Place.Split('.')[^1]
            is
                // Each side notes the moment in which it has heard of something.
                "last_login_at"
                or "last_accessed_at"
                or "created_at"
                or "updated_at"
                or "play_at"
                or "last_produced_at"
                or "next_ap_recovery_at"
                or "next_bp_recovery_at"
        || found is { Here.Length: > 0, Told.Length: > 0 } && found.Place.EndsWith(".reward_received_at", StringComparison.Ordinal)
        // Stacks and cards go by their code.
        || found.Place.EndsWith("].id", StringComparison.Ordinal)
        // Others fight on, too.
        || found.Place.StartsWith("player.mage_ranking.", StringComparison.Ordinal)
        // True only in the reply that has just taken the price.
        || found.Place.EndsWith(".use_required_item", StringComparison.Ordinal)
        // Parties are kept when they set out, and with them what they take upon themselves for a higher score.
        || found.Place.StartsWith("player.all_parties[", StringComparison.Ordinal)
        || found.Place.StartsWith("player.current_sp_score_attack_members[", StringComparison.Ordinal)
            && found.Place.Contains("].option_codes", StringComparison.Ordinal)
        // Whoever has looked at the war's page knows how it ended; home tells him all the same.
        || found.Place.EndsWith(".clan_result_flg", StringComparison.Ordinal)
        // How a weapon's effect was drawn matters until it is decided on.
        || found.Place.EndsWith(".selected_rarity", StringComparison.Ordinal)
        || found.Place.EndsWith(".used_item_code", StringComparison.Ordinal)
        // It is told with each look at a room, where alone it counts.
        || found.Place.EndsWith("player.current_area_code", StringComparison.Ordinal)
        // Nothing shows them before the server is asked again.
        || found.Place.EndsWith(".clan_buff_ratio", StringComparison.Ordinal)
        || found.Place.StartsWith("player.team_members[", StringComparison.Ordinal)
            && found.Place.EndsWith(".point", StringComparison.Ordinal)
        || found.Place.StartsWith("pvp_details", StringComparison.Ordinal) && found.Place.EndsWith(".rate", StringComparison.Ordinal)
        // Fighters grow, and with them what a tower has left them, which each look at it tells. Who has fallen is known.
        || found.Place.StartsWith("player.towers[", StringComparison.Ordinal)
            && (
                found.Place.Contains("].units[", StringComparison.Ordinal) && found is { Here.Length: > 0, Told.Length: > 0 }
                || found.Place.EndsWith(".last_revived_at", StringComparison.Ordinal)
            )
        // What comes with the next login has not come yet.
        || found.Place is "player.badge.guild_invitation" or "player.badge.present"
        || found.Here.Length == 0
            && (found.Place == "items[code_item_1007_0060]" || found.Told.Contains("\"code_furniture_9901_01\"", StringComparison.Ordinal))
        // Tries are counted for all quests, and few have a limit.
        || found.Place.EndsWith("].daily_count", StringComparison.Ordinal) && QuestOf(found.Place) is { daily_count_limit: 0 }
        // Nobody counts them: packs have no limit.
        || found.Place.StartsWith("player.gachas[code_gacha_pack_", StringComparison.Ordinal)
        // An offer ends by its own time, to which the client keeps, too.
        || found is { Told: "" } && found.Place.StartsWith("player.rank_up_groups[", StringComparison.Ordinal)
        // The client has a record of each season that was only looked at, as the server has of draws.
        || found is { Told: "", Here: var here } && here.Contains("\"pvp_code\"") && here.Contains("\"point\":0,")
        // And of each limit of the contest of few words that has no party and no score yet.
        || found is { Told: "", Here: var looked } && looked.Contains("\"option_codes\"") && looked.Contains("\"score\":0,")
        || found is { Here: "", Told: var told } && told.Contains("\"gacha_code\"") && told.Contains("\"count\":0,");

    private static QuestMasterVO? QuestOf(string place) => MasterVO.Instance.QuestMasterDic.GetValueOrDefault(place.Split('[', ']')[1]);

    /// <summary>What only the server can know, and what the player is told before he has typed something right.</summary>
    public static bool MayBeRefused(string message) =>
        message
            is "部屋が見つかりませんでした"
                or "この部屋は、もうありません。"
                or "メールアドレスかパスワードが違います。"
                or "上限を超えるため受け取れませんでした。"
                // Somebody took the last seat in that moment.
                or "今は、呼べません。"
                // Its time stands over the chest.
                or "この宝箱は、まだ開きません。"
                // The button is grey, and this is how it tells why.
                or "闘士は全回復しています。"
        || message.StartsWith("名前は、", StringComparison.Ordinal);

    /// <summary>What takes something without a price.</summary>
    public static bool MayCost(string route, string code) =>
        route
            is
                // He pours for as long as he holds, and sees his purse grow lighter.
                "POST units/{}/level_up_with_money"
                // What makes something may break over it, of which he hears.
                or "POST garden_objects/{}/produce"
                // The counter takes what nobody needs as soon as he comes, and tells what has become of it.
                or "POST shops/exchange_souls"
        // A raid that he left takes its ticket when he comes back for its end, maybe days after he has seen the price.
        || route == "POST battles/finish" && App.core.currentBattleVO?.isRejoined == true
        // A draw may bring some of the very coins that it costs.
        || route == "POST gachas/pick" && code == "code_item_0010_0001"
        // The window speaks of tickets, which have a longer name.
        || route == "POST battles/use_speed_ticket" && code == "code_item_1002_0001";

    /// <summary>What has its price where he chose it, and not where he begins it.</summary>
    public static bool HasPriceElsewhere(string route) =>
        // A way in the quest's paper, a piece of furniture in the shop from which he carries it into his room, a draw on its button.
        route.StartsWith("POST battles/", StringComparison.Ordinal)
        || route.StartsWith("POST gardens/buy", StringComparison.Ordinal)
        || route == "POST gachas/pick_select";

    public static bool MayComeInSilence(string route, string code) =>
        // What a house begins with.
        route is "POST users/login" or "POST players"
        // It lay before him when he chose it.
        || route is "POST gachas/apply_temporary_items"
        // The power of memories is told in percent.
        || code.StartsWith("code_item_1200_", StringComparison.Ordinal);

    /// <summary>What stands in several windows, one after the other, or what he has counted himself.</summary>
    public static bool MayComeOneByOne(string route) =>
        route
            is
                // What was found, and then what missions or the event's points have brought.
                "POST battles/finish"
                or "POST battles/use_speed_ticket"
                // What the guards have earned, and then what their points have brought.
                or "POST pvp_events/top"
                or "POST pvp_events/check_defense_reward"
                // Two jars of five.
                or "POST shops"
        // Nobody adds up what was drawn.
        || route.StartsWith("POST gachas/", StringComparison.Ordinal)
        // What missions bring counts as points in events, and each of those tells in a window of its own what the points have brought.
        || route.StartsWith("POST achievements/", StringComparison.Ordinal);

    public static bool MayBeReported(string text) =>
        // Whether a scene's music is still being read when the next scene begins is up to the disk.
        text.StartsWith("conflict SoundManager.LoadBGM", StringComparison.Ordinal)
        // He has none.
        || text.StartsWith("No browser can be opened", StringComparison.Ordinal);
}
