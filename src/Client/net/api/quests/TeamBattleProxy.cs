using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>The teams of an event, and the one that the player belongs to.</summary>
public sealed class TeamBattleProxy : BaseProxy
{
    public void GetTeamBattleInfo(string eventSectionCode, Action<TeamBattleInfo>? callback) =>
        loader.GetJson<TeamBattleInfo>("/api/team_members.json", new Param { ["event_section_code"] = eventSectionCode }, info =>
        {
            Join(info!);
            callback?.Invoke(info!);
        });

    /// <summary>A new member hears his team's chat from now on.</summary>
    private static void Join(TeamBattleInfo info)
    {
        if (string.IsNullOrEmpty(info.team_member?.team_code))
        {
            info.team_member = null;
            return;
        }
        var player = App.core.playerVO;
        info.isFirst = player.team_members.RemoveAll(known => known.team_id == info.team_member.team_id) == 0;
        if (info.isFirst)
        {
            player.team_code = info.team_member.team_code;
            App.proxy.fayeProxy.OpenChatCh();
        }
        player.team_members.Add(info.team_member);
    }
}
