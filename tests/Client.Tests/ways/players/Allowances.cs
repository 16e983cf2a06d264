namespace Client.Tests.ways.players;

/// <summary>What looks like a breach and is none, each with its reason.</summary>
internal static class Allowances
{
    public static bool MayDiffer(Knowledge.Difference found) =>
        found.Place.Split('.')[^1]
            is
                // Each side notes the moment in which it has heard of something.
                "last_login_at"
                or "last_accessed_at"
                or "created_at"
                or "updated_at"
        // Stacks and cards go by their code.
        || found.Place.EndsWith("].id", StringComparison.Ordinal)
        // Others fight on, too.
        || found.Place.StartsWith("player.mage_ranking.", StringComparison.Ordinal)
        // Parties are kept when they set out.
        || found.Place.StartsWith("player.all_parties[", StringComparison.Ordinal)
        // Nothing shows them before the server is asked again.
        || found.Place.EndsWith(".clan_buff_ratio", StringComparison.Ordinal)
        || found.Place.StartsWith("pvp_details", StringComparison.Ordinal) && found.Place.EndsWith(".rate", StringComparison.Ordinal)
        // What comes with the next login has not come yet.
        || found.Place.EndsWith(".guild_invitation", StringComparison.Ordinal)
        || found is { Place: "items[code_item_1007_0060]", Here: "" }
        // The server keeps a record of each draw that was only looked at.
        || found is { Here: "", Told: var told } && told.Contains("\"gacha_code\"") && told.Contains("\"count\":0,");

    /// <summary>What only the server can know, and what the player is told before he has typed something right.</summary>
    public static bool MayBeRefused(string message) =>
        message is "メールアドレスかパスワードが違います。" or "上限を超えるため受け取れませんでした。"
        || message.StartsWith("名前は、", StringComparison.Ordinal);

    public static bool MayBeReported(string text) =>
        // Whether a scene's music is still being read when the next scene begins is up to the disk.
        text.StartsWith("conflict SoundManager.LoadBGM", StringComparison.Ordinal)
        // He has none.
        || text.StartsWith("No browser can be opened", StringComparison.Ordinal);
}
