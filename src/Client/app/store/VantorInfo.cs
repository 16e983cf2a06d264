/*
 * Edits the fields of the shared VantorSdkWrapper and starts requests through its VantorSdk,
 * keeping no copy of its own. OnCreated ties each text field to one wrapper value, so typing
 * writes there at once; FillFields goes the other way, when the full panel is shown or launch
 * arguments are loaded. Answers go to the wrapper's callbacks, and OnUpdate shows them by reading
 * its Result anew.
 */
namespace Vantor.Games.Client.Sdk.Wrapper;

/// <summary>The developers' window to the store: its values can be changed, its operations called.</summary>
public sealed class VantorInfo : Component
{
    /// <summary>
    /// The two panels exclude each other, and a state other than these two hides both. The fields
    /// are filled on showing because nothing refreshes them while the values change elsewhere.
    /// </summary>
    public void Show(VantorSdkWrapper.DEBUG_VANTOR_INFO_STATE state)
    {
        _all.Active = state == VantorSdkWrapper.DEBUG_VANTOR_INFO_STATE.ALL;
        _tokenLimit.Node.Active = state == VantorSdkWrapper.DEBUG_VANTOR_INFO_STATE.TOKEN_LIMIT;
        if (_all.Active)
            FillFields();
    }

    public void OnClickLoadArgs()
    {
        Store.clearLog();
        // Load gives null when it can't make out the arguments; the wrapper's values then stay as
        // they were, and the raw arguments are listed instead.
        if (VantorSdkArgsModel.Load() is { } told)
        {
            (Store.viewerId, Store.onetimeToken, Store.accessToken) = (told.ViewerId, told.OnetimeToken, told.AccessToken);
            Store.log("Success Load Args");
            FillFields();
            return;
        }
        Store.log("Failed Load Args");
        for (int i = 0; i < VantorSdkArgsModel.LaunchArguments.Length; i++)
            Store.log($"args[{i}]:{VantorSdkArgsModel.LaunchArguments[i]}");
    }

    public void OnClickInitialize() => Store.InitializeSdk();

    /// <param name="kind">The operation's name.</param>
    public void OnClickApi(string kind)
    {
        var sdk = Store.vantorSdk;
        // Parse throws on a name that Kind does not have, and it minds upper and lower case:
        // "GetPoint" works, "getpoint" does not.
        var operation = Enum.Parse<VantorSdk.Kind>(kind);
        if (operation == VantorSdk.Kind.UpdateToken)
            sdk.UpdateToken(Store.OnSuccessCallback, Store.OnFailureCallback);
        else if (operation == VantorSdk.Kind.Payment)
            sdk.Payment(
                Store.paymentItemId,
                Store.paymentItemName,
                Store.paymentUnitPrice,
                Store.paymentQuantity,
                Store.paymentCallbackurl,
                Store.paymentFinishurl,
                Store.OnSuccessCallback,
                Store.OnFailureCallback
            );
        else
            sdk.Request(Store.OnSuccessCallback, Store.OnFailureCallback, operation, sdk.getRequestModel(operation));
    }

    protected override void OnCreated()
    {
        Keep("ViewerId", text => Store.viewerId = text);
        Keep("OnetimeToken", text => Store.onetimeToken = text);
        Keep("AccessToken", text => Store.accessToken = text);
        Keep("Sandbox", text => Store.isSandbox = bool.TryParse(text, out bool value) && value);
        Keep("ItemId", text => Store.paymentItemId = text);
        Keep("ItemName", text => Store.paymentItemName = text);
        Keep("UnitPrice", text => Store.paymentUnitPrice = NumberOf(text));
        Keep("Quantity", text => Store.paymentQuantity = NumberOf(text));
        Keep("Callbackurl", text => Store.paymentCallbackurl = text);
        Keep("Finishurl", text => Store.paymentFinishurl = text);
    }

    protected override void OnUpdate()
    {
        if (_tokenLimit.Node.Active)
            _tokenLimit.Text = $"OnetimeToken LIMIT\n{Store.MinutesLeft}min";
        // The token's remaining time above is updated on its own, since it shows just when the
        // full panel is hidden.
        if (!_all.Active)
            return;
        _result.Text = Store.Result;
        _apis.Active = Store.vantorSdk.IsInitialized;
    }

    [Bound]
    private Node _all = null!;

    [Bound]
    private Node _apis = null!;

    [Bound]
    private Label _tokenLimit = null!;

    [Bound]
    private Label _result = null!;

    private static VantorSdkWrapper Store => VantorSdkWrapper.Instance;

    /// <summary>
    /// Text that is no whole number, is empty or does not fit an int counts as 0: "12" gives 12,
    /// "3000000000" gives 0.
    /// </summary>
    private static int NumberOf(string text) => int.TryParse(text, out int number) ? number : 0;

    /// <summary>
    /// The name has to be that of a node below _all that carries a TextField; otherwise this fails
    /// with a null reference, for Keep already in OnCreated.
    /// </summary>
    private TextField Field(string name) => _all.Find(name)!.Get<TextField>()!;

    private void Keep(string name, Action<string> take) => Field(name).Change.Add(take);

    private void FillFields()
    {
        // These names must match those in OnCreated, or a value is shown in one field and taken
        // from another. Sandbox is written as "True" or "False", which bool.TryParse reads back.
        foreach (
            var (name, text) in new (string, string)[]
            {
                ("ViewerId", Store.viewerId),
                ("OnetimeToken", Store.onetimeToken),
                ("AccessToken", Store.accessToken),
                ("Sandbox", $"{Store.isSandbox}"),
                ("ItemId", Store.paymentItemId),
                ("ItemName", Store.paymentItemName),
                ("UnitPrice", $"{Store.paymentUnitPrice}"),
                ("Quantity", $"{Store.paymentQuantity}"),
                ("Callbackurl", Store.paymentCallbackurl),
                ("Finishurl", Store.paymentFinishurl),
            }
        )
            Field(name).Text = text;
    }
}
