using System.Numerics;
using Client.Tests.ways;
using LocalServer;
using LocalServer.Players;
using Orvane.Core;
using Orvane.SceneController;
using Scenes.MageWars;
using Scenes.Versus;

namespace Client.Tests.versus;

public class MageWarsWayTests() : WayTest(ReadyPlayer.Advanced)
{
    [Fact]
    public void A_force_is_chosen_and_an_attack_begins_with_the_party()
    {
        BeginAtTitle();
        AwaitScene("Home");
        OnServer(records => records.Find<Player>(App.core.playerVO.id)!.Group = 0);
        App.core.playerVO.group = 0;
        MageWarsWay.EnterWar();
        Await("the guide", () => Stage.Root.GetBelow<MageWarsForceSelectScreen>() != null);
        Await("the cards", () => !IsShown("FrontModal"), meanwhile: () => Tap(Vector2.Zero));
        Tap("Card2");
        Await("the forces", () => SceneLoader.Instance.currentSceneName == "MageWars", meanwhile: () => Tap(Vector2.Zero));
        AwaitScene("MageWars");
        Assert.InRange(App.core.playerVO.group, 1, 4);

        // A first attack begins with the party.
        Await("somebody to attack", () => IsShown("Target0"));
        Play(1);
        Tap(Find("Target0").Find("AttackButton")!.StagePosition);
        Await("the party", () => IsShown("PartyEditScreen(Clone)"));
    }
}
