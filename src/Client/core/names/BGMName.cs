/*
 * Gives the music tracks names that the compiler checks, and an array for code that goes through
 * them in a row. Each constant has its own identifier as its text, so a misspelt constant fails
 * when compiling and not when the music should play. The array is filled by hand: declaring a
 * constant does not add it.
 */
namespace Orvane.Core;

/// <summary>The names of the music.</summary>
public static class BGMName
{
    /// <summary>
    /// The only name without the bgm_ prefix, so a filter on that prefix would miss it. It is a
    /// different name from bgm_battle_01.
    /// </summary>
    public const string battle01 = "battle01";
    public const string bgm_battle_01 = "bgm_battle_01";
    public const string bgm_battle_02 = "bgm_battle_02";
    public const string bgm_battle_03 = "bgm_battle_03";
    public const string bgm_battle_04 = "bgm_battle_04";
    public const string bgm_battle_05 = "bgm_battle_05";
    public const string bgm_battle_06 = "bgm_battle_06";
    public const string bgm_battle_07 = "bgm_battle_07";
    public const string bgm_battle_08 = "bgm_battle_08";
    public const string bgm_battle_win01 = "bgm_battle_win01";
    public const string bgm_ev_clan_title = "bgm_ev_clan_title";
    public const string bgm_ev_fes01 = "bgm_ev_fes01";
    public const string bgm_ev_heiwa = "bgm_ev_heiwa";
    public const string bgm_ev_maintheme = "bgm_ev_maintheme";
    public const string bgm_ev_normal = "bgm_ev_normal";
    public const string bgm_ev_sad = "bgm_ev_sad";
    public const string bgm_ev_unrest = "bgm_ev_unrest";
    public const string bgm_home = "bgm_home";
    public const string bgm_room = "bgm_room";
    public const string bgm_summon = "bgm_summon";
    public const string bgm_tsuioku = "bgm_tsuioku";
    public const string bgm_world = "bgm_world";
    public const string bgm_world_02 = "bgm_world_02";

    /// <summary>
    /// The field can't be replaced, but its entries can: a caller that writes to one changes it for
    /// everybody.
    /// </summary>
    public static readonly string[] names =
    [
        battle01,
        bgm_battle_01,
        bgm_battle_02,
        bgm_battle_03,
        bgm_battle_04,
        bgm_battle_05,
        bgm_battle_06,
        bgm_battle_07,
        bgm_battle_08,
        bgm_battle_win01,
        bgm_ev_clan_title,
        bgm_ev_fes01,
        bgm_ev_heiwa,
        bgm_ev_maintheme,
        bgm_ev_normal,
        bgm_ev_sad,
        bgm_ev_unrest,
        bgm_home,
        bgm_room,
        bgm_summon,
        bgm_tsuioku,
        bgm_world,
    ];
}
