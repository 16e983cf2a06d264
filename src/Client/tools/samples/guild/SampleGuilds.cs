/*
 * Makes up guilds and their members for the guild samples. New builds a guild from the key ring
 * masters and Member builds a person from his place in the list of names, so the same place gives
 * the same ids and texts each time. With joins the two and also writes the result to the player in
 * App.core, so the master data and the player must be loaded before this class is used.
 */
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Tools;

/// <summary>Alliances as the server would tell of them.</summary>
internal static class SampleGuilds
{
    /// <summary>
    /// Made once and shared by its users. Static fields are set in the order they are written, so
    /// New must not use names or homes, which are still null at this point.
    /// </summary>
    public static readonly List<GuildVO> List =
    [
        New(1, "二度寝の会", "8K2-301", 6, 18),
        New(2, "お先にどうぞ会", "4P7-118", 14, 9),
        New(3, "焼きおにぎり部", "1R9-552", 8, 24),
        New(4, "しずかな三階", "7Z0-003", 1, 6, GuildVO.POLICY.PRIVATE),
        New(5, "夜明けまで三戦", "3C3-333", 9, 30),
        New(6, "傘立て", "5A1-640", 15, 12),
    ];

    /// <param name="role">What the player is in it; 0 for nobody.</param>
    public static GuildVO With(int role)
    {
        var guild = New(9, "消灯後の会", "8K2-301", 6, 0);
        guild.message =
            "脚立は、借りた人がたたむこと。\n夜食は、ひとり一個まで。\n一個あまるのは、そのままで。\n\n次の討伐は、蜂蜜がそろった晩。";
        guild.message_updated_at_str = "2026/12/21 12:00:00";
        // When the player is the owner, the others start at place 1 and the first rank is left for
        // him; otherwise they start at place 0.
        guild.guild_member_vos = [.. names.Select((name, i) => Member(role == GuildMemberVO.OWNER ? i + 1 : i, name, guild.name))];
        // The role counts from 1, so role 1 goes in at index 0.
        if (role != 0)
            guild.guild_member_vos.Insert(role - 1, new GuildMemberVO { player_vo = App.core.playerVO, role = role });
        // Counted after the player has gone in: eight names, or nine members with him.
        guild.member_count = guild.guild_member_vos.Count;
        App.core.playerVO.UpdateGuildInfo(role == 0 ? 0 : guild.id, role == 0 ? GuildVO.NoGuild : guild.name);
        return guild;
    }

    /// <summary>
    /// Built anew on each call, with no guild, but with the same ids.
    /// </summary>
    public static List<PlayerVOBase> People => [.. names.Select((name, i) => Member(i, name, "").player_vo)];

    private static readonly string[] names =
    [
        "朝に弱いセツ",
        "港のミナト",
        "なべのふた",
        "三日坊主",
        "たぶん起きてる",
        "はさみ日和",
        "かどの席",
        "ぬるいお茶",
    ];

    private static readonly string[] homes = ["二階、毛布の中", "港側の窓", "台所のすみ", "地下、三段め"];

    /// <summary>
    /// The emblem is a key in the key ring masters. The limit is 30 members, so a guild with 30 is
    /// full.
    /// </summary>
    private static GuildVO New(
        int id,
        string name,
        string displayId,
        int emblem,
        int members,
        GuildVO.POLICY policy = GuildVO.POLICY.PUBLIC
    ) =>
        new()
        {
            id = id,
            name = name,
            display_id = displayId,
            icon_name = App.core.keyRingMasterDic[emblem].asset_bundle_keyring_icon_path,
            policy = (int)policy,
            member_count = members,
            max_member_count = 30,
            active = true,
            message = "",
            message_updated_at_str = "",
        };

    /// <summary>
    /// The place decides everything: place 2 gives id 2002, rank 51 and the third home. The
    /// remainders keep the unit and the home within their lists, and an empty guild name is written
    /// as 未所属. Roles go up with the place and stop at MEMBER.
    /// </summary>
    private static GuildMemberVO Member(int place, string name, string guild) =>
        new()
        {
            role = Math.Min(place + 1, GuildMemberVO.MEMBER),
            player_vo = new PlayerVOBase
            {
                id = 2000 + place,
                name = name,
                rank = 61 - place * 5,
                display_id = $"{31415926 + place * 2718281}",
                favorite_unit_code = App.core.unitVOs[place * 3 % App.core.unitVOs.Count].unit_code,
                title_code = "",
                guild_name = $"{(guild.Length > 0 ? guild : "未所属")}（図書館の住人・{homes[place % homes.Length]}）",
            },
        };
}
