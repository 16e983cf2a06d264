using System.Text;
using Newtonsoft.Json.Linq;
using Orvane.VO;

namespace Orvane.Core;

/// <summary>
/// Every call to the game server passes here. A request shows the connection veil, carries the values of the login, and ends in exactly one of:
/// its callback, its error callback, or a message to the player.
/// <para>Two names are alike: <see cref="PostJSON"/> sends JSON and hands over JSON, <see cref="PostJson{T}"/> sends a form and hands over a record with
/// all that the reply holds.</para>
/// <code>App.loader.GetJSON("/api/home.json", null, reply => Show(reply));</code>
/// </summary>
public sealed partial class AppLoader
{
    /// <summary>Gets the decoded reply.</summary>
    public delegate void Callback(JToken json);

    /// <summary>Gets the reply as a record; null when <typeparamref name="T"/> is <see cref="Nothing"/>.</summary>
    public delegate void CallbackMsgPack<T>(T? record);

    /// <summary>Gets the finished request when the server has refused it or could not be reached.</summary>
    public delegate void ErrorCallback(ServerRequest request);

    public const int TIME_OUT_MILI_SEC = 60000;

    public static AppLoader Instance => instance ??= new();

    /// <summary>Forgets the session with the server, cookie and all.</summary>
    public static void Dispose() => instance = null;

    /// <summary>Names the logged-in player's client to the server.</summary>
    public string? client_id;

    /// <summary>There is a player whom the server knows.</summary>
    public bool IsLoggedIn => client_id is not null;

    /// <summary>The realtime channel that the player is on.</summary>
    public string? faye_name = "";

    /// <summary>Requests leave the veil alone: whoever sets this shows and hides it.</summary>
    public bool force_modal_stop;

    /// <summary>What is sent in there neither raises a veil nor lifts the one that somebody else has up.</summary>
    public void SendBesideVeils(Action send)
    {
        force_modal_stop = true;
        send();
        force_modal_stop = false;
    }

    /// <summary>Whoever waits for an answer has gone, as after the return to the title: what still arrives is dropped.</summary>
    public void ForgetCalls()
    {
        visit++;
        SceneLoader.Instance.ForgetAnswers();
    }

    public void SetFayeName(string? name) => faye_name = name;

    /// <param name="msg">The JSON body; without one a form with the login values is sent.</param>
    /// <param name="retry">The same has been sent before.</param>
    /// <param name="nonModalHide">Leaves the veil up when the answer comes.</param>
    /// <param name="moreTries">How often it is sent again, a second apart, when the server can't be reached.</param>
    /// <param name="id">For callers who may send the same again themselves: the server carries it out once for each name.</param>
    public void PostJSON(
        string url,
        JObject? msg = null,
        Callback? callback = null,
        ErrorCallback? errorCallback = null,
        bool retry = false,
        string? host = null,
        MODAL_TYPE modal = MODAL_TYPE.NORMAL,
        bool nonModalHide = false,
        int moreTries = 0,
        Guid? id = null
    ) =>
        Post(
            new Call(url, host, modal, nonModalHide, errorCallback, Reader(callback))
            {
                Json = msg,
                IsResent = retry,
                MoreTries = moreTries,
                Id = id ?? Guid.NewGuid(),
            }
        );

    /// <summary>Sends a form, and gives what is read like the reply to <see cref="PostJSON"/>.</summary>
    public void PostForm(string url, Param form, Callback callback) =>
        Post(new Call(url, null, MODAL_TYPE.NORMAL, false, null, Reader(callback)) { Form = form });

    public void GetJSON(
        string url,
        Param? param = null,
        Callback? callback = null,
        ErrorCallback? errorCallback = null,
        string? host = null,
        MODAL_TYPE modal = MODAL_TYPE.NORMAL,
        bool nonModalHide = false
    ) => Get(new Call(url, host, modal, nonModalHide, errorCallback, Reader(callback)) { Form = param });

    /// <summary>Sends a form, and reads the reply into a new record.</summary>
    public void PostJson<T>(
        string url,
        Param? param = null,
        CallbackMsgPack<T>? callback = null,
        ErrorCallback? errorCallback = null,
        bool retry = false,
        string? host = null,
        MODAL_TYPE modal = MODAL_TYPE.NORMAL
    )
        where T : class, new() =>
        Post(new Call(url, host, modal, false, errorCallback, Reader(callback)) { Form = param, IsResent = retry });

    /// <summary>As <see cref="GetJSON"/>, but reads the reply into a new record.</summary>
    public void GetJson<T>(
        string url,
        Param? param = null,
        CallbackMsgPack<T>? callback = null,
        ErrorCallback? errorCallback = null,
        string? host = null,
        MODAL_TYPE modal = MODAL_TYPE.NORMAL,
        bool nonModalHide = false
    )
        where T : class, new() =>
        Get(
            new Call(url, host, modal, nonModalHide, errorCallback, Reader(callback))
            {
                Form = param,
                IsReadAside = typeof(T) == typeof(MasterVO),
            }
        );

    /// <summary>For a server that answers in the packed format, which nobody reads yet: it fails when the answer comes. Nothing opens it.</summary>
    public void PostMsgPack<T>(
        string url,
        Param? param = null,
        CallbackMsgPack<T>? callback = null,
        ErrorCallback? errorCallback = null,
        bool retry = false,
        string? host = null,
        MODAL_TYPE modal = MODAL_TYPE.NORMAL
    )
        where T : class, new() => Post(new Call(url, host, modal, false, errorCallback, ReadPacked) { Form = param, IsResent = retry });

    /// <summary>As <see cref="PostMsgPack{T}"/>. Nothing opens it.</summary>
    public void GetMsgPack<T>(
        string url,
        Param? param = null,
        CallbackMsgPack<T>? callback = null,
        ErrorCallback? errorCallback = null,
        string? host = null,
        MODAL_TYPE modal = MODAL_TYPE.NORMAL
    )
        where T : class, new() => Get(new Call(url, host, modal, false, errorCallback, ReadPacked) { Form = param });

    public static string Base64Decode(string text) => Encoding.UTF8.GetString(Convert.FromBase64String(text));

    private static AppLoader? instance;

    /// <summary>Counts the returns to the title.</summary>
    private int visit;
}
