/*
 * Puts the logged-in player into the first alliance of the master data and moves the server clock
 * into that alliance's war. Join comes first, because it logs in; Reach then writes single
 * missions into the achievement proxy.
 */
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Tools;

/// <summary>The sample player belongs to an alliance, and its war is half over.</summary>
public static class SampleWar
{
    /// <returns>The war's code.</returns>
    public static string Join()
    {
        SampleGame.LogIn();
        var clan = MasterVO.Instance.clan_masters[0];
        App.core.playerVO.clan_code = clan.code;
        App.core.playerVO.clan_contribution_point = 1280;
        // Index 1 is the second period in table order, so the war needs at least two.
        var period = MasterVO.Instance.clan_period_masters.FindAll(row => row.clan_battle_code == clan.event_code)[1];
        ServerConfig.Instance.SetServerTime($"{period.beginningAt.AddDays(1):yyyy/MM/dd HH:mm:ss}");
        // Home has told him of everything.
        foreach (var row in MasterVO.Instance.event_masters)
        {
            var seen = EventStatus.Instance.GetEventState(row.code);
            seen.movie_view_flg_num = seen.dialog_view_flg_num = 1;
        }
        return clan.event_code;
    }

    /// <param name="mission">Period, group and step.</param>
    public static void Reach(string mission, AchievementVO.STATUS status, int amount = int.MaxValue)
    {
        // "2_01_1" becomes code_achievement_clan_02_01_1. The amount is capped at the row's own,
        // so the default means the full amount, and 2 stays 2 unless the row asks for less.
        var row = MasterVO.Instance.AchievementMasterDic.Find("code_achievement_clan_0" + mission)!;
        App.proxy.achievementProxy.AddOrUpdateAchievement(
            new()
            {
                achievement_code = row.code,
                status = (int)status,
                kind_amount = Math.Min(amount, row.kind_amount),
            }
        );
    }
}
