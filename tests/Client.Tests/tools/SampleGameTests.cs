/*
 * Logs in to the sample game and checks that its player has what fights need, and separately that
 * a dialog class leads to its template.
 */
using Orvane.Core;
using Orvane.Tools;
using Orvane.VO;

namespace Client.Tests.tools;

public class SampleGameTests : GameTest
{
    [Fact]
    public void Its_player_owns_fighters_who_can_fight_and_a_full_main_party()
    {
        var player = SampleGame.LogIn();

        Assert.Same(player, App.core.playerVO);
        Assert.All(App.core.unitVOs, unit => Assert.True(unit.isOwn && unit.power > 0, unit.unit_code));
        // Empty places are not counted, so the first party passes only when it is filled to the
        // last place.
        Assert.Equal(PartyVO.MAX_PARTY_UNIT_NUM, App.core.partyVOs[0].party_units.Count(place => place.unitVO is not null));
        Assert.Contains(player.weapons, weapon => weapon.unit_id > 0);
        Assert.All(App.core.items, item => Assert.NotNull(item.master));
    }

    [Fact]
    public void A_template_is_found_by_the_class_that_it_makes() =>
        Assert.Equal("templates/dialogs/YesNoDialog", Orvane.SceneController.Dialogs.TemplateOf<Orvane.SceneController.YesNoDialog>().Name);
}
