using LocalServer.Bounties;
using LocalServer.Chat;
using LocalServer.Goals;
using LocalServer.Masters;
using LocalServer.Parties;
using LocalServer.Payments;
using LocalServer.Presents;
using LocalServer.Quests;
using LocalServer.Requests;
using LocalServer.ScoreAttacks;
using LocalServer.Storage;
using LocalServer.Towers;
using LocalServer.Units;
using LocalServer.Weapons;

namespace LocalServer.Players;

/// <summary>A player as clients read him.</summary>
public static class Profile
{
    /// <summary>What anyone may know of him.</summary>
    public static object Public(Player player) =>
        new
        {
            player.Id,
            player.Name,
            player.DisplayId,
            player.Rank,
            player.FavoriteUnitCode,
            player.HomeUnitCode,
            player.Group,
            player.TitleCode,
            player.GuildName,
            player.LastLoginAt,
            player.LastAccessedAt,
            player.CreatedAt,
        };

    /// <summary>All that his own client knows of him.</summary>
    public static object Own(Call call)
    {
        var player = call.Player;
        var journey = new Journey(call);
        return Json.Join(
            player,
            new
            {
                AllParties = Layout.Of(call.Records, player.Id),
                Weapons = call.Records.Of<Weapon>(player.Id),
                SpecialLevelGroups = call
                    .Records.Of<Unit>(player.Id)
                    .Where(unit => unit.SpecialLevel > 1)
                    .Select(unit => new
                    {
                        UnitId = unit.Id,
                        Level = unit.SpecialLevel,
                        ActiveAbilityGroupCodes = Fighters
                            .SpecialSkills(unit, call.Masters)
                            .Select(code => call.Masters.Get("active_ability_masters", code).Text("group_code")),
                    }),
                BlockedPlayers = call.Records.Of<Block>(player.Id).Select(block => block.View()),
                journey.Quests,
                journey.Areas,
                Achievements = Progress.Of(call),
                DisplayableBounties = BountyBoard.Of(call),
                Towers = TowerRoutes.Of(call),
                ScoreAttackMember = (object?)ScoreEncounter.Current(call) ?? new { },
                CurrentSpScoreAttackMembers = SpecialScoreAttack.Members(call),
                RankUpGroups = RankUpOffer.Update(call),
                Badge = new { Present = PresentBox.Waiting(call.Records, player.Id, call.Now).Count, GuildInvitation = 0 },
            },
            journey.CurrentChapters()
        );
    }
}
