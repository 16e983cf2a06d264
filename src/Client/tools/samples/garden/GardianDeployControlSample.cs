/*
 * Shows the control for placing units in the guardian's roles, over a furnished room. Show fills
 * the player's guardian when nobody is logged in, then creates and keeps the control; Enter clicks
 * a place or turns pages on that same control.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Garden.GardianDeploy;

namespace Orvane.Tools;

/// <summary>The player's guardian, with a few of its roles still free.</summary>
public sealed class GardianDeployControlSample : ISample
{
    public IReadOnlyList<string> States => ["resistances", "endurance", "choose"];

    public void Show(Stage stage)
    {
        var room = SampleRoom.Furnish(stage);
        var player = App.core.playerVO;
        var units = App.core.unitVOs;
        // A player who is logged in keeps the guardian he has. For the sample player, the 0 among
        // hp_unit_ids stands for a place with no unit.
        if (!App.loader.IsLoggedIn)
            player.guardian_base = new GuardianBaseVO
            {
                offense_unit_id = units[0].id,
                defense_unit_id = units[1].id,
                magic_offense_unit_id = units[2].id,
                attr1_resistance_unit_id = units[3].id,
                attr10_resistance_unit_id = units[4].id,
                attr20_resistance_unit_id = units[5].id,
                hp_unit_ids = [units[6].id, 0, units[7].id],
            };
        control = Dialogs.New<GardianDeployControl>(SceneLoader.Instance.mainContentGO);
        // The callback only names the lodgers in a short message; a null list gives an empty one.
        control.Initialize(room, static lodgers =>
            ShortMessage.Show(string.Join("、", (lodgers ?? []).Select(unit => unit.unitMaster.name)))
        );
        control.Show(stage.Assets.Picture("interface/night"), player.guardian_base);
    }

    public void Enter(Stage stage, string state)
    {
        // Each state other than "choose" turns one page forward at once.
        if (state == "choose")
            control.Node.GetBelow<DeployedUnitListItem>()!.OnClick();
        else
            control.Turn(back: false);
        // "endurance" lies one page beyond "resistances", so it takes a second turn, held back
        // until the first has had its time.
        if (state == "endurance")
            stage.Timers.Delay(pageSeconds, () => control.Turn(back: false));
    }

    private const float pageSeconds = 0.3f;

    /// <summary>
    /// Set by Show, so Enter can't be called before it.
    /// </summary>
    private GardianDeployControl control = null!;
}
