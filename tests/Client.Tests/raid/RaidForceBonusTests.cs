/*
 * Checks which force bonuses light up for the parties in a raid's room. Row builds a party of one
 * force, or of mixed ones, from the master data; the first party is the player's and the others
 * are strangers'. The dialog gets them all, and the titles of its lit rows are compared with what
 * is expected.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Shared.UnitList;

namespace Client.Tests.raid;

/// <summary>What the parties in a raid's room earn by being of one force: the player's own, and all together.</summary>
public class RaidForceBonusTests : GameTest
{
    /// <summary>
    /// Not a force: Row takes one fighter of each force for it.
    /// </summary>
    private const int mixed = 0;

    /// <summary>
    /// Three parties of force 1 earn the great formation, two only the player's own. With 2, 1, 1
    /// his own counts alone, and with a mixed party of his the two strangers earn nothing.
    /// </summary>
    [Theory]
    [InlineData("超陣形：青龍", 1, 1, 1)]
    [InlineData("青龍の陣", 1, 1)]
    [InlineData("白虎の陣", 2, 1, 1)]
    [InlineData("", mixed, 1, 1)]
    public void Strangers_count_only_together_with_the_player(string earned, params int[] forces)
    {
        SampleGame.Begin();
        var rows = forces.Select(Row).ToList();
        var dialog = Dialogs.New<GroupBuffInfoDialog>();
        dialog.Initialize(rows[0], rows[1..]);
        DialogManager.Open(dialog);
        Play(0.5);
        // A row is lit when its DisableGO is off. With none lit the joined text is empty, as the
        // last case expects.
        var lit = dialog
            .Node.GetAllBelow<SpecialInfoListItem>()
            .Where(static row => !row.Node.Find("DisableGO")!.Active)
            .Select(static row => row.Node.Find("TitleText")!.Get<Label>()!.Text);
        Assert.Equal(earned, string.Join(", ", lit));
    }

    private RaidLobbyEditItem Row(int force)
    {
        var units = MasterVO.Instance.unit_masters;
        var party = force == mixed ? units.DistinctBy(static unit => unit.forceGroup) : units.Where(unit => unit.forceGroup == force);
        var row = Dialogs.New<RaidLobbyEditItem>(Stage.Root);
        row.SetData(
            new RaidPlayerVO
            {
                playerVO = App.core.playerVO,
                partyUnitVOs =
                [
                    .. party.Select(
                        (unit, place) =>
                            new RaidUnitVO
                            {
                                id = place + 1,
                                unit_code = unit.code,
                                job_level = 1,
                                grade = 1,
                            }
                    ),
                ],
            },
            null,
            static _ => { },
            static (_, _, _, _) => { },
            static (_, _) => 0,
            0,
            isSpecial: false,
            isOwner: false
        );
        return row;
    }
}
