using Orvane.Core;
using Scenes.EventPage;
using Scenes.Raid;

namespace Client.Tests.ways.players;

internal static partial class Errands
{
    /// <summary>Raids, towers and contests.</summary>
    private static Errand[] Fights =>
        [
            // Only his own alliance leaves a seat free for so long that he can call again: meanwhile he studies the enemy.
            new(
                "POST matchings/recruitment_again",
                Place.EventRaids,
                EventRaidsWay.ofAlliances,
                $"{raid}|RaidLobbyScreen/.*EnemyButton|EnemyInfoDialog|RecruitmentAgainButton"
            ),
            new("POST matchings/{}/quick_join", Place.RaidRooms, RaidRoomsWay.host, @"RaidButtonObje|RaidQuestListItem|File\.JoinButton"),
            // He closes the game in the middle of it.
            new("GET battles/rejoin", Place.RaidRooms, RaidRoomsWay.host, $"{raid}|FooterGO\\.ReadyButton|YesNoDialog.*YesButton"),
            new("POST matchings/stamp", Place.RaidRooms, RaidRoomsWay.host, $"{raid}|Stamp"),
            new("POST matchings/update_comment", Place.RaidRooms, RaidRoomsWay.host, $"{raid}|Comment"),
            new("POST matchings/secret_key_check", Place.RaidRooms, RaidRoomsWay.host, $"{raid}|RaidKeyChangeButton|RaidPassChangeDialog"),
            new("POST towers/attack_wall", Place.Tower, tower, $"{climb}|WallScreen/Content"),
            new("POST towers/open_chest", Place.Tower, tower, $"{climb}|TowerChest"),
            new("POST towers/revive_unit", Place.Tower, tower, $"{climb}|ReviveButton|ReviveScreen/Content"),
            new("POST towers/progress_reset", Place.Slope, "", $"{climb}|ResetButton"),
            new("POST towers/revive_units_by_spiral", Place.Event, "code_event_0005", $"QuestButton|{climb}|TowerRecoverButton"),
            // Only whoever has fought all his duels can buy others.
            new("POST payment_shops/buy_bp", Place.Arena, "", $"OpponentSymbol|{sally}|BpRecoveryButton|YesButton"),
            new("POST score_attacks/skip", Place.ScoreAttack, "", $"ScoreAttackQuest|{sally}|SkipButton"),
            new("POST parties/set_sp_score_attack_party", Place.SpecialScoreAttack, "", $"Quest|{sally}"),
            new("POST party_preset/register_sp_score_attack_party", Place.SpecialScoreAttack, "", $"Quest|{sally}|Preset"),
            new(
                "POST bounties/{}/complete",
                Place.Home,
                "",
                $"BountyButton|BountySolo|/Targets\\.|BountyQuestListItem|Skip|Ticket|{sally}|ReceiveButton"
            ),
        ];

    private const string tower = "code_tower_0004";

    /// <summary>From the file of a battle into it.</summary>
    private const string sally = "BattleButton|RecommendButtonGO|DecideButton|StartButton";

    private const string climb = $"EnterButton|TowerStep|{sally}";

    /// <summary>From the raids that can be hosted to a room of his own.</summary>
    private const string raid =
        "RaidButtonObje|RaidQuestListItem|RecruitButton|RecommendButtonGO|DecideButton|PartyEditScreen.*StartButton";
}
