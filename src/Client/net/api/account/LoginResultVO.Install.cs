using Orvane.Core;
using Orvane.Extensions;

namespace Orvane.VO;

public partial class LoginResultVO
{
    public void OnBeforeSerialize() { }

    /// <summary>Makes this login the session's.</summary>
    public void OnAfterDeserialize()
    {
        if (!App.Inisialized)
            return;

        var core = App.core;
        // Whoever logs in anew during a session changes his own channel too.
        var realtime = App.proxy.fayeProxy;
        bool wasOnChannel = realtime.HasClient && core.playerVO.IsPersisted;
        if (wasOnChannel)
            realtime.ClosePlayerCh();

        if (core.playerVO.id != player.id)
        {
            core.ForgetPlayer();
            App.proxy.pvpProxy.ForgetPlayer();
        }
        // What the last battle has brought is told here, and would count twice. What it did for the alliance is still to be told.
        if (core.currentBattleVO is { battleResultVO: { } last } battle)
            battle.battleResultVO = new() { clanAchievements = last.clanAchievements };
        core.playerVO = player;
        SettingsStore.Player = player.id;
        // They remember how far the last one was.
        AchievementMasterVO.CachesReset();
        player.Install();
        CelebratedRank.Instance.Recall(player);
        player.bpr.Value = player.bp;
        player.ebpr.Value = player.ebp;

        core.isServerForMainBattle = is_server_for_main_battle;
        core.isServerForSubBattle = is_server_for_sub_battle;
        core.isServerForFreeBattle = is_server_for_free_battle;

        // Furniture that was moved as a day ended was never told to the server: whoever goes to his rooms asks how they are.
        core.gardenVOs = [];
        LeaveOutUnknown(MasterVO.Instance);
        core.unitVOs = units;
        core.items = items;
        world_boss_enemies.ForEach(static enemy => enemy.TakeOver());
        core.homeBannerVOs = home_banners;
        core.homeInformationVOs.Clear();
        core.homeInformationVOs.AddRange(
            home_informations.Where(notice => !HomeInformation.Instance.IsCheckId(notice.id, notice.is_display_daily))
        );
        core.eventItemVOs = event_items;
        core.pvpDetailVOs = pvp_details;
        AddTeamPoints();
        ListOpenRooms(core);
        (core.leftRaid, core.leftRaidHasEnded) = (left_raid ?? "", left_raid_has_ended);
        // The server tells of these once. Where the way in fails after the login, the player has not read them yet, and the next login is silent.
        if (login_bonus is { Count: > 0 })
            core.loginBonusVOs = login_bonus;
        if (score_attack_login_result is { from: not 0 })
            core.scoreAttackLoginRsultVO = score_attack_login_result;
        if (left_battle_cost > 0 || left_battle_rests)
            (core.leftBattleCost, core.leftBattleRests) = (left_battle_cost, left_battle_rests);
        core.restoredFrom = restored_from.ToDateTimeOr(core.restoredFrom, unreadable: core.restoredFrom);

        // An answer without a player is told to be none, and leads to the title.
        if (wasOnChannel && player.IsPersisted)
            realtime.OpenPlayerCh();
    }

    private void LeaveOutUnknown(MasterVO masters)
    {
        units.RemoveAll(unit => !masters.UnitMasterDic.Knows(unit.unit_code));
        foreach (var unit in units)
        {
            unit.active_abilities.RemoveAll(skill => !masters.ActiveAbilityMasterDic.Knows(skill.active_ability_code));
            unit.special_abilities.RemoveAll(skill => !masters.ActiveAbilityMasterDic.Knows(skill.special_ability_code));
        }
        player.areas?.RemoveAll(area => !masters.AreaMasterDic.Knows(area.area_code));
        player.displayable_bounties?.RemoveAll(bounty => !masters.BountyMasterDic.Knows(bounty.bounty_code));
    }

    /// <summary>
    /// The player's points for his team count as an item of the team's event. When the event has left the master data there is none.
    /// </summary>
    private void AddTeamPoints()
    {
        var masters = MasterVO.Instance;
        if (
            string.IsNullOrEmpty(player.team_code)
            || player.team_members.Find(row => row.team_code == player.team_code) is not { } member
            || !masters.TeamMasterDic.TryGetValue(member.team_code, out var team)
            || masters.event_section_masters.Find(row => row.code == team.event_section_code) is not { } section
            || masters.item_masters.Find(row => row.isTeamBattlePoint && row.kind_code == section.event_code) is not { } points
            || event_items.Exists(held => held.item_code == points.code)
        )
            return;
        event_items.Add(
            new EventItemVO
            {
                event_code = section.event_code,
                item_code = points.code,
                num = member.point,
            }
        );
    }

    private void ListOpenRooms(AppCore core)
    {
        core.currentMatchingList.Clear();
        foreach (var room in matchings)
            if (room.IsListedFor(player))
                core.currentMatchingList.Add(room);
        core.UpdateExistenceMatchingList();
    }
}
