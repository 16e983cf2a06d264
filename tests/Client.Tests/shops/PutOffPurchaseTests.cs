/*
 * Stalls the request that registers a deferred purchase, returns to the title while it is still
 * held and begins again. The new session must then open a dialog whose message contains 保留状態.
 */
using Client.Tests.ways;
using LocalServer;
using LocalServer.Requests;
using Orvane.Core;
using Orvane.SceneController;

namespace Client.Tests.shops;

/// <summary>What the store has put off until it is paid.</summary>
public class PutOffPurchaseTests() : WayTest(ReadyPlayer.Advanced)
{
    [Fact]
    public void The_server_hears_of_it_in_the_next_session_when_the_first_has_ended_too_soon()
    {
        Enter(Place.Home);
        Server.Faults.Plan(new PlannedFault("payment_shops/regist_pending_deferred_purchase", Fault.Stall));
        App.Instance!.DeferPurchase("code_payment_shop_newcomer");
        PlayUntil(() => Server.Faults.Held == 1, "its request");
        // Not before the server holds the request, so that the session ends with its registration
        // unanswered.
        App.ReturnToTitle();
        BeginAtTitle();
        PlayUntil(() => DialogManager.isOpenAnyDialog && Message.Contains("保留状態"), "the notice");
    }
}
