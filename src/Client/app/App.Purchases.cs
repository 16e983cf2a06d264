using Orvane.SceneController;

namespace Orvane.Core;

// Purchases that the store has put off until they are paid. The server has to know of each.
public sealed partial class App
{
    /// <param name="storeSpecificId">The store's own name for what was bought.</param>
    public void DeferPurchase(string storeSpecificId)
    {
        pendingProducts.Enqueue(storeSpecificId);
        if (pendingProducts.Count == 1)
            Stage.Timers.NextFrame(RegisterPendingProduct);
    }

    private const double secondsBetweenTries = 60;

    private readonly Queue<string> pendingProducts = new();

    private IDisposable? nextTry;

    /// <summary>Also at each login: with a session ends whatever it has asked the server.</summary>
    private void RegisterPendingProduct()
    {
        nextTry?.Dispose();
        if (pendingProducts.Count == 0)
            return;
        proxy.paymentShopProxy.RegistPendingDeferredPurchase(
            pendingProducts.Peek(),
            productName =>
            {
                pendingProducts.Dequeue();
                core.pending = true;
                DialogManager.Open(ConfirmDialog.Build("確認", productName + "のご購入は保留状態となりました。", null, "決定"));
                RegisterPendingProduct();
            },
            () => nextTry = Stage.Timers.Delay(secondsBetweenTries, RegisterPendingProduct, realTime: true)
        );
    }
}
