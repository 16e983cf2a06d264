/*
 * Opens the raid lobby with a chosen number of guests and switches it between its states. Each
 * opening goes through Open, which builds a room with SampleRaidRoom, sets shared values in
 * App.core and keeps the new screen in a field. Show must come first, for several states press
 * buttons on the screen it left there.
 */
using Orvane.Core;
using Scenes.Raid;

namespace Orvane.Tools;

/// <summary>The room before a raid: one seat is free still.</summary>
public sealed class RaidLobbyScreenSample : ISample
{
    public IReadOnlyList<string> States => ["full", "stamps", "leader", "list", "alone", "guest", "balloons", "supporters"];

    public void Show(Stage stage) => Open(guests: 1);

    public void Enter(Stage stage, string state)
    {
        switch (state)
        {
            case "full":
                Open(guests: 2);
                // Open has just replaced the field, so this reaches the new screen with three
                // members and not the one from Show.
                screen.ShowSample(isReady: true);
                break;
            case "stamps":
                screen.OnClickStampButton();
                break;
            case "leader":
                screen.OnCulickLeaderButton();
                break;
            case "list":
                screen.OnClickPartyUnit(0, 1);
                break;
            case "alone":
                Open(guests: 0);
                break;
            case "guest":
                Open(guests: 2, isOwner: false);
                break;
            case "balloons":
                Open(guests: 2);
                // Calls the stamp callback directly, once for each member, as if a stamp had
                // arrived. It needs a handler to be set by then and at least one stamp master, as
                // First throws on an empty collection.
                foreach (var member in App.core.currentMatchingVO!.reactiveRaidPlayerVOs)
                    App.proxy.fayeProxy.onStampReceive!(member.playerVO.id, App.core.stampMasters.Keys.First());
                break;
            case "supporters":
                screen.Node.Find("PartyTabs")!.Active = true;
                screen.Node.Find("SupportPartyTab")!.Get<Toggle>()!.IsOn = true;
                break;
        }
    }

    private RaidLobbyScreen screen = null!;

    private void Open(int guests, bool isOwner = true)
    {
        SampleRaidRoom.Enter(guests, isOwner: isOwner);
        App.core.editStampVOList = [];
        // Nobody listens.
        App.core.gameInfoVO.matching_poll_interval = 3600;
        screen = RaidLobbyScreen.Show(SampleRaidRoom.Quest);
    }
}
