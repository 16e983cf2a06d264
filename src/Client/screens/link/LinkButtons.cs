using Orvane.Core;
using Orvane.Util;

namespace Scenes.BrimwellConnect;

/// <summary>Does one thing when the button on its object is pressed.</summary>
public abstract class ButtonScript : Component
{
    public Button Button => button == null ? button = Get<Button>()! : button;

    protected override void OnStarted() => Button.Click.Add(Press);

    protected abstract void Press();

    private Button? button;
}

/// <summary>Links the player to his account at the publisher.</summary>
public sealed class InhButton : ButtonScript
{
    public void OnButton() => new InheritingPlayerData().InheritingAPI(fromTitle: false);

    protected override void Press() => OnButton();
}

/// <summary>Tries out how the publisher hears of a player's progress.</summary>
public sealed class CreateBrimwellConnectUser : ButtonScript
{
    public void UpdateUser() => App.proxy.brimwellConnectProxy.UpdateUserData();

    protected override void Press() => UpdateUser();
}

/// <summary>Tries out what the publisher tells of an account. Whose, is told by the developer's machine.</summary>
public sealed class InherPlayer : ButtonScript
{
    public void UserData() =>
        App.proxy.brimwellConnectProxy.GetUserInfoAPI(Setting("ACCESS_TOKEN"), Setting("ID_TOKEN"), Setting("NONCE"), null);

    protected override void Press() => UserData();

    private static string Setting(string name) => Environment.GetEnvironmentVariable("LUMINART_TEST_" + name) ?? "";
}

/// <summary>Tries out the publisher's look at words.</summary>
public sealed class NGWordChecker : ButtonScript
{
    public void WordCheckAPI() =>
        App.proxy.brimwellConnectProxy.NGWordCheck("あいうえお", passes =>
            Utils.Log("ワードチェック結果 : " + (passes ? "通った" : "通らない"))
        );

    /// <summary>For a platform that checks words by itself.</summary>
    public void NativeDelegate(string resultMessage)
    {
        Utils.Log("result : " + resultMessage);
        _text.Text = resultMessage;
    }

    protected override void Press() => WordCheckAPI();

    [Bound]
    private Label _text = null!;
}

/// <summary>Tries out how purchases are registered.</summary>
public sealed class ReceiptVerification : ButtonScript
{
    public void PurchaseProcessingRegistration() =>
        App.proxy.brimwellConnectProxy.PurchaseRegistrationAPI(() => Utils.Log("仮想通貨購入処理登録:完了"));

    public void PutPaymentInfo(string productID, string receipt, string transactionID) =>
        App.proxy.brimwellConnectProxy.PaymentInfoAPI(productID, receipt, transactionID);

    protected override void Press() => PurchaseProcessingRegistration();
}

/// <summary>A button that is not for players.</summary>
public sealed class NewBehaviourScript : Component
{
    public Button MyButton => myButton == null ? myButton = Get<Button>()! : myButton;

    protected override void OnStarted() => MyButton.Node.Active = false;

    private Button? myButton;
}
