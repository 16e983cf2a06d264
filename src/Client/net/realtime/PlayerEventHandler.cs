/*
 * Applies one realtime message to the player's state, all within the constructor. It checks that
 * the message carries a data object with a command, logging and dropping it otherwise, then passes
 * command and info to Handle. Handle reads the values through Needed and writes them to
 * App.core.playerVO, and for point updates also to the current battle's result.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Proxy.Faye;

/// <summary>What the server tells this player alone.</summary>
public sealed class PlayerEventHandler
{
    public PlayerEventHandler(JObject message)
    {
        if (message["data"] is not JObject data)
            Utils.Log("not contain data.");
        else if (!data.ContainsKey("command"))
            Utils.Log("not contain command.");
        else
            Handle((string?)data["command"], data["info"] as JObject ?? []);
    }

    private static void Handle(string? command, JObject info)
    {
        var player = App.core.playerVO;
        // The player may still be reading it, and takes its older totals over when he is done.
        var result = App.core.currentBattleVO?.battleResultVO ?? new();
        // Without a battle result at hand, result is a throwaway object, so the point cases write
        // to it without a null check.
        switch (command)
        {
            case "update_block":
                _ = (Needed("sender_id"), Needed("recipient_id"));
                player.blocked_players.Add(BaseProxy.BuildVO<BlockVO>(info));
                break;
            case "destroy_key_ring":
                int destroyed = (int)Needed("id");
                // FindIndex gives −1 for a ring the player does not hold, so news of id 7 arriving
                // twice removes it once and then does nothing.
                if (player.key_rings.FindIndex(keyRing => keyRing.id == destroyed) is >= 0 and var index)
                    player.key_rings.RemoveAt(index);
                break;
            case "update_uuid":
                // Throws before the assignment, so a null uuid neither replaces the present one
                // nor gets saved.
                LoginID.Instance.uuid = (string?)Needed("uuid") ?? throw new FormatException("The news of the account names none.");
                LoginID.Instance.Save();
                break;
            case "update_ap":
                // Both values are read before either is assigned, so a missing recovery time
                // leaves ap untouched too.
                var (ap, next) = ((int)Needed("ap"), (string)Needed("next_ap_recovery_at")!);
                player.ap = result.ap = ap;
                player.next_ap_recovery_at = next;
                player.nextApRecoveryAt = null;
                break;
            case "update_bp":
                player.bp = player.bpr.Value = result.bp = (int)Needed("bp");
                break;
            case "update_ebp":
                player.ebp = player.ebpr.Value = result.ebp = (int)Needed("ebp");
                break;
            case "update_achievement":
                var achievement = BaseProxy.BuildVO<AchievementVO>(Needed("achievement"));
                if (!player.achievements.Exists(known => known.achievement_code == achievement.achievement_code))
                    player.achievements.Add(achievement);
                break;
            case "update_key_ring":
                var keyRing = BaseProxy.BuildKeyRingVO(info);
                // A ring already owned stays as it is; repeated news does not replace it.
                if (!player.key_rings.Exists(owned => owned.id == keyRing.id))
                    player.key_rings.Add(keyRing);
                break;
            case "update_badge":
                App.core.badgeVO?.UpdateBy(info);
                break;
            case "update_avatar" or "update_region":
                // Accepted without effect, which keeps them out of the error log below.
                break;
            default:
                Utils.LogError("HandlePlayerEvent, not implemented: " + command);
                break;
        }

        // News that lacks something changes nothing: whoever lost his account over it would not get it back.
        JToken Needed(string key) => BaseProxy.Required(info, key);
    }
}
