/*
 * Walks the way from the party screen into battle once for each of five modes, which differ only
 * in how the screen is opened. GoTo has the game recommend a party, reads the power and cost on
 * the screen, sets out, and compares both the fighters and the figures with what the server holds.
 * It ends once the battle scene has loaded.
 */
using System.Globalization;
using Client.Tests.net;
using Engine;
using LocalServer.Parties;
using LocalServer.Units;
using LocalServer.Weapons;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Scenes.Shared.UnitList;

namespace Client.Tests.party;

/// <summary>Before every kind of battle: the player's own parties, a tap on the button, and the battle that the server begins.</summary>
public class PartyModesTests : OnlineTest
{
    [Fact]
    public void A_quest() => GoTo(PartyBattlesSample.OpenQuest);

    [Fact]
    public void A_step_of_a_tower() => GoTo(PartyBattlesSample.OpenTower);

    [Fact]
    public void A_rival_in_the_arena() => GoTo(PartyBattlesSample.OpenArena);

    [Fact]
    public void A_score_attack() => GoTo(PartyBattlesSample.OpenScoreAttack);

    [Fact]
    public void A_raid_with_others() => GoTo(PartyBattlesSample.OpenRaid);

    /// <summary>Has a party put together, sets out with the mouse, and finds the party on the server.</summary>
    private void GoTo(Action open)
    {
        LogInAndWait();
        // Emptied first, because the wait after setting out takes a non-empty list as the sign
        // that this party was chosen.
        App.core.selectedPartyVOs = [];
        open();
        PlayUntil(() => Stage.Root.GetBelow<PartyEditScreen>() != null);
        AwaitFigures();
        Tap("RecommendButtonGO");
        Play(1);
        // The button is sought inside the dialog, since the party screen has a StartButton of its
        // own, which is tapped further down.
        Tap(Find("AutoDeployDialog(Clone)").Find("StartButton")!.StagePosition);
        PlayUntil(() => !DialogManager.isOpenAnyDialog && IsFree);
        AwaitFigures();
        // Read before setting out, while the party screen still shows them.
        var shown = (Number("TotalPowerPointImageNum"), Number("CurrentCostPointImageNum"));
        Tap("StartButton");
        Play(0.5);
        // Not every departure has to ask a question first, so DecideButton is tapped only if a
        // dialog stands open after half a second.
        if (DialogManager.isOpenAnyDialog)
            Tap("DecideButton");
        PlayUntil(() => App.core.selectedPartyVOs.Count > 0);
        var party = App.core.selectedPartyVOs[0];
        var gone = party.unitIdsFillZero;
        Assert.Equal(gone, Kept(party.kind));
        Assert.Equal(shown, Strength(gone));
        AwaitBattle();
    }

    /// <summary>
    /// Thousands separators are accepted, so "12,345" becomes 12345. A label with a sign, a space
    /// or other text makes the parse throw.
    /// </summary>
    private int Number(string label) =>
        int.Parse(Find(label).Get<Label>()!.Text, NumberStyles.AllowThousands, CultureInfo.InvariantCulture);

    private List<int> Kept(int kind) =>
        OnServer(records =>
            records.Of<StoredParty>(App.core.playerVO.id).Single(party => (int)party.Kind == kind && party.Index == 0).UnitIds
        );

    /// <summary>Power and cost, as the server works them out for the battle.</summary>
    private (int Power, int Cost) Strength(List<int> ids) =>
        OnServer(records =>
        {
            var masters = Server.World.Masters;
            var weapons = records.Of<Weapon>(App.core.playerVO.id);
            // Goes through the stored units and not the ids, so an id that came twice would still
            // count its fighter once.
            var units = records.Of<Unit>(App.core.playerVO.id).FindAll(unit => ids.Contains(unit.Id));
            return (units.Sum(new Equipment(masters, weapons).Power), units.Sum(unit => Fighters.Cost(unit, masters)));
        });

    private void AwaitFigures()
    {
        Play(1);
        PlayUntil(() => Find("RecommendButtonGO").Get<Button>()!.Answers);
        Play(0.6);
    }

    private void AwaitBattle() => PlayUntil(() => SceneLoader.Instance.currentSceneName == "SoloBattle" && !SceneLoader.Instance.isLoading);
}
