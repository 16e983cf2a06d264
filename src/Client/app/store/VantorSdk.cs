/*
 * Sends requests to the store as JSON over HTTP and reports the outcome through a pair of
 * callbacks. Initialize has to come first: it keeps the launch values as a session, which
 * getRequestModel copies into each body together with the kind. Request, which UpdateToken and
 * Payment use too, starts the routine Ask; that waits over several frames for the reply, then
 * calls the success or the failure handler.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Orvane.Core;

namespace Vantor.Games.Client.Sdk.Wrapper;

/// <summary>The way to the PC store itself. Each request is answered by exactly one of its handlers.</summary>
public sealed class VantorSdk : Component
{
    public enum Kind
    {
        /// <summary>
        /// The names matter as well as the numbers: getRequestModel sends the name as "kind", and
        /// VantorInfo parses its operations from it.
        /// </summary>
        Initialize = 1,
        UpdateToken = 2,
        CheckLogin = 3,
        GetPoint = 4,
        GetChip = 5,
        GetProfile = 6,
        Payment = 7,
    }

    /// <summary>
    /// Ask casts the store's result_code to this, so the numbers have to agree with what the store
    /// sends.
    /// </summary>
    public enum ErrorCode
    {
        Success = 0,
        Error = 100,
        NotInitialized = 101,
        NetworkError = 200,
        InvalidToken = 300,
        UnknownError = 999,
    }

    public delegate void SuccessHandler(Kind kind, VantorSdk sender, VantorApiResult result);

    public delegate void FailureHandler(Kind kind, VantorSdk sender, ErrorCode error);

    /// <summary>Where the store is: a setting of the build. Beside the game's server unless it is set.</summary>
    public static string? Host { get; set; }

    public bool IsInitialized => isInitialized;

    /// <exception cref="ArgumentException">The launcher has not told all three.</exception>
    public void Initialize(string accessToken, string viewerId, string onetimeToken, bool isSandbox)
    {
        // All three are checked before anything is assigned, so a call that throws leaves an
        // earlier session and isInitialized untouched.
        ArgumentException.ThrowIfNullOrEmpty(accessToken);
        ArgumentException.ThrowIfNullOrEmpty(viewerId);
        ArgumentException.ThrowIfNullOrEmpty(onetimeToken);
        session = new()
        {
            ["access_token"] = accessToken,
            ["viewer_id"] = viewerId,
            ["onetime_token"] = onetimeToken,
            ["sandbox"] = isSandbox,
        };
        isInitialized = true;
    }

    /// <summary>The body of a request of that kind.</summary>
    public JObject getRequestModel(Kind kind) => new(session) { ["kind"] = kind.ToString() };

    public void Request(SuccessHandler success, FailureHandler failure, Kind kind, JObject requestModel) =>
        StartRoutine(Ask(success, failure, kind, requestModel));

    public void UpdateToken(SuccessHandler success, FailureHandler failure) =>
        Request(success, failure, Kind.UpdateToken, getRequestModel(Kind.UpdateToken));

    public void Payment(
        string itemId,
        string itemName,
        int unitPrice,
        int quantity,
        string callbackurl,
        string finishurl,
        SuccessHandler success,
        FailureHandler failure
    )
    {
        // A fresh copy of the session, so the item's values added here do not turn up in later
        // requests.
        var model = getRequestModel(Kind.Payment);
        model["item_id"] = itemId;
        model["item_name"] = itemName;
        model["unit_price"] = unitPrice;
        model["quantity"] = quantity;
        model["callback_url"] = callbackurl;
        model["finish_url"] = finishurl;
        Request(success, failure, Kind.Payment, model);
    }

    /// <summary>
    /// Measured on Stage.Clock.Real: a request begun at 100 is given up once that clock reads 130.
    /// </summary>
    private const double patience = 30;

    private static readonly Dictionary<string, string> headers = new() { ["Content-Type"] = "application/json" };

    /// <summary>
    /// Only Initialize replaces it, so a renewed token gets into request bodies only through
    /// another Initialize. Until the first one it is empty.
    /// </summary>
    private JObject session = [];
    private bool isInitialized;

    private IEnumerator<Wait> Ask(SuccessHandler success, FailureHandler failure, Kind kind, JObject model)
    {
        // Checked here rather than in Request, so that a call made too early is answered through
        // the failure handler like other failures, and nothing is sent.
        if (!isInitialized)
        {
            failure(kind, this, ErrorCode.NotInitialized);
            yield break;
        }
        string address = (Host ?? ServerConfig.Instance.apiHost) + "/vantor/request";
        var request = ServerRequest.Start(address, headers, System.Text.Encoding.UTF8.GetBytes(model.ToString(Formatting.None)));
        double latest = Stage.Clock.Real + patience;
        yield return Wait.Until(() => request.isDone || Stage.Clock.Real >= latest);
        // Reached with isDone false when the time has run out; a finished request with an error
        // text ends the same way. Abandon comes before the handler, which may start a new request
        // at once.
        if (!request.isDone || request.error.Length > 0)
        {
            request.Abandon();
            failure(kind, this, ErrorCode.NetworkError);
            yield break;
        }
        if (Read(request) is not { } result)
            failure(kind, this, ErrorCode.UnknownError);
        else if (result.result_code != 0)
            failure(kind, this, Enum.IsDefined((ErrorCode)result.result_code) ? (ErrorCode)result.result_code : ErrorCode.Error);
        else
            success(kind, this, result);
    }

    private static VantorApiResult? Read(ServerRequest request)
    {
        try
        {
            // An empty body yields null without an exception, and malformed JSON is turned into
            // null below; Ask reports both as UnknownError.
            return JsonConvert.DeserializeObject<VantorApiResult>(request.text);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
