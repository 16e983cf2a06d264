using LocalServer.Accounts;
using LocalServer.Requests;

namespace LocalServer.Store;

/// <summary>What the game server asks the PC store, what the game asks it itself, and the publisher's look at purchases.</summary>
public sealed class StoreRoutes : Subject
{
    public override void Add(Routes routes)
    {
        routes.Post("vtg/confirm_login", call =>
        {
            StoreDesk.Admit(call);
            return null;
        });
        routes.Post("vtg/update_onetime_token", call => new { OnetimeToken = StoreDesk.Renew(call, StoreDesk.Admit(call)) });
        routes.Post("vantor/request", Ask, Access.Anyone);

        // The counter credits each receipt as it comes in, and nobody pays with real money: none is left over, and none is taken back.
        routes.Post("receipt_verifications/receipt_verification", call => new
        {
            Balance = new { Power = new { Free = call.Player.FreePower, Paid = call.Player.PaidPower } },
        });
        routes.Post("settlement_common_process/get_untreated_receipt", _ => new { Receipts = Array.Empty<string>() });
        routes.Post("voided_purchases/voided_purchase_check", _ => new Dictionary<string, int> { ["voidedStatus"] = 0 });
    }

    /// <summary>The store's own side, for the client's developers.</summary>
    private static object Ask(Call call)
    {
        var viewer = StoreDesk.Admit(call);
        return call.Values.Text("kind") switch
        {
            "UpdateToken" => new { OnetimeToken = StoreDesk.Renew(call, viewer), AccessToken = Secrets.New() },
            "CheckLogin" => new { InstallStatus = "installed" },
            "GetProfile" => new { Nickname = viewer.ViewerId },
            "GetPoint" => new { CanUsePoint = 0 },
            "GetChip" => new { CanUseChip = 0 },
            "Payment" => new { PaymentId = Secrets.New(), AcceptTime = $"{call.Now:yyyy/MM/dd HH:mm:ss}" },
            _ => throw Refusal.Unreadable("kind"),
        };
    }
}
