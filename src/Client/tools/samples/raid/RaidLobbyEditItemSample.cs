/*
 * Puts one RaidLobbyEditItem on the stage, with the logged-in player as owner of the raid, and
 * then drives that row into its other states. Show has to run before Enter, since it fills the row
 * field that Enter works on. The room is just a MatchingVO with a raid code and an owner, and it
 * is made the current one before the row gets its data.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.UnitList;

namespace Orvane.Tools;

/// <summary>The player's party in a raid's room that he has opened.</summary>
public sealed class RaidLobbyEditItemSample : ISample
{
    public IReadOnlyList<string> States => ["leader", "cleared", "closed"];

    public void Show(Stage stage)
    {
        var player = SampleGame.LogIn();
        App.core.currentMatchingVO = new MatchingVO { raid_code = MasterVO.Instance.raid_masters[0].code, owner_id = player.id };
        // Every slot of the first party has to hold a unit here, because Brought reads the unit's
        // fields at once and would throw on null.
        var member = new RaidPlayerVO
        {
            playerVO = player,
            partyUnitVOs = [.. App.core.partyVOs[0].party_units.Select(slot => SampleRaidRoom.Brought(slot.unitVO!, player.id))],
            select_leader_index = 0,
        };
        row = Dialogs.New<RaidLobbyEditItem>(stage.Root);
        row.SetData(member, null, static _ => { }, static (_, _, _, _) => { }, static (_, _) => 0, 0, isSpecial: false, isOwner: true);
    }

    public void Enter(Stage stage, string state)
    {
        switch (state)
        {
            case "leader":
                row.SetLeaderAbility(2);
                break;
            case "cleared":
                row.AllClear();
                break;
            case "closed":
                row.SetInActive();
                break;
        }
    }

    private RaidLobbyEditItem row = null!;
}
