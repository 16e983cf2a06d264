using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.Util;

namespace Vantor.Games.Client.Sdk.Wrapper;

/// <summary>
/// Between the game and the PC store, whose launcher can start the game. In that edition the store says who plays, and the game server takes
/// the payments. Tokens are never logged.
/// </summary>
public sealed partial class VantorSdkWrapper : Component
{
    public enum VANTOR_LOGIN_STATE
    {
        NONE,
        STANBY,
        INITIALIZED,
        LOGINED,
    }

    public enum VANTOR_ONE_TIME_TOLEN_STATE
    {
        NONE,
        SAFETY,
        HOT,
        UPDATTING,
    }

    /// <summary>From this age on, in seconds, a purchase needs a new one-time token first.</summary>
    public const int TOKEN_RESET_TIME_BUYITEM = 6900;

    /// <summary>After how many seconds a one-time token ends.</summary>
    public const int TOKEN_LIMIT = 7200;

    public static VantorSdkWrapper Instance =>
        instance == null ? instance = Stage.Current.Root.FindTagged(nameof(VantorSdkWrapper))!.Get<VantorSdkWrapper>()! : instance;

    /// <summary>The program was started as the store's edition.</summary>
    public static bool IsStoreEdition
    {
        get => SettingsStore.Edition == edition;
        set => SettingsStore.Edition = value ? edition : "";
    }

    public string viewerId = "";
    public string onetimeToken = "";
    public string accessToken = "";

    /// <summary>Seconds since the one-time token was made.</summary>
    public float tokenSeconds;

    public bool IsVantor_APP => isVantorApp;

    public bool IsCompletedInitialized => !isVantorApp || m_loginState is VANTOR_LOGIN_STATE.INITIALIZED or VANTOR_LOGIN_STATE.LOGINED;

    /// <summary>The game runs without the store's own player.</summary>
    public bool IsExeOnlyPlay => false;

    public string GetviewerId => viewerId;

    public string GetOnetimeToken => onetimeToken;

    /// <summary>Makes the game what it was started as, before each login. What the store has told since the start stays.</summary>
    public void ChooseEdition()
    {
        if (IsStoreEdition && viewerId.Length == 0)
            Initialize_VantorInfo();
        else
            SetVantorApp(IsStoreEdition);
    }

    /// <summary>Takes over what the launcher has told.</summary>
    public void Initialize_VantorInfo()
    {
        isSandbox = false;
        isVantorApp = true;
        m_loginState = VANTOR_LOGIN_STATE.STANBY;
        if (VantorSdkArgsModel.Load() is not { } told)
        {
            Utils.Log("Vantorログイン 失敗_Args");
            return;
        }
        viewerId = told.ViewerId;
        onetimeToken = told.OnetimeToken;
        accessToken = told.AccessToken;
        RrfleshTokenTtime();
        InitializeSdk();
        if (!vantorSdk.IsInitialized)
            return;
        m_loginState = VANTOR_LOGIN_STATE.INITIALIZED;
        Utils.Log("Vantorログイン 初期化成功");
    }

    /// <summary>Has the game server confirm with the store who plays.</summary>
    public void VantorLogin(Action callback, Action errorCallback)
    {
        Utils.Log("Vantor_Login_通信_スタート");
        App.proxy.vantorProxy.confirmLogin(
            viewerId,
            onetimeToken,
            () =>
            {
                m_loginState = VANTOR_LOGIN_STATE.LOGINED;
                Utils.Log("Vantor_Login_通信_成功");
                callback();
            },
            errorCallback
        );
    }

    /// <summary>Pays for premium currency.</summary>
    /// <param name="successCallBack">Gets the server's reply.</param>
    public void PaymentVantor(string shopCode, Action<JToken> successCallBack) =>
        App.proxy.vantorProxy.payment(viewerId, onetimeToken, shopCode, successCallBack);

    /// <summary>Makes sure that the one-time token lives long enough for a purchase.</summary>
    public void BeforeBuyVantorGameContent(Action successCallBack, Action failurcallBack)
    {
        if (tokenSeconds < TOKEN_RESET_TIME_BUYITEM)
        {
            successCallBack();
            return;
        }
        App.proxy.vantorProxy.updateOnetimeToken(
            viewerId,
            onetimeToken,
            token =>
            {
                onetimeToken = token;
                RrfleshTokenTtime();
                successCallBack();
            },
            failurcallBack
        );
    }

    public void ChangeState(VANTOR_LOGIN_STATE state) => m_loginState = state;

    public void NotVantorApp() => isVantorApp = false;

    public void SetVantorApp(bool onOff) => isVantorApp = onOff;

    /// <summary>The one-time token is new.</summary>
    public void RrfleshTokenTtime()
    {
        tokenSeconds = 0;
        _vantorTokenState = VANTOR_ONE_TIME_TOLEN_STATE.SAFETY;
    }

    protected override void OnCreated()
    {
        Node.Tag = nameof(VantorSdkWrapper);
        Stage.KeyPressed += ChangeDebugVantorInfo;
    }

    protected override void OnUpdate() => tokenSeconds += Stage.Clock.RealStep;

    protected override void OnDestroyed() => Stage.KeyPressed -= ChangeDebugVantorInfo;

    private const string edition = "store";

    private static VantorSdkWrapper? instance;

    [Bound]
    internal VantorSdk vantorSdk = null!;

    internal bool isSandbox;
    private bool isVantorApp;
    internal VANTOR_ONE_TIME_TOLEN_STATE _vantorTokenState { get; private set; }
    private VANTOR_LOGIN_STATE m_loginState;

    internal void InitializeSdk()
    {
        try
        {
            vantorSdk.Initialize(accessToken, viewerId, onetimeToken, isSandbox);
            clearLog();
            log("Initialized");
            log("IsSandbox:" + isSandbox);
        }
        catch (ArgumentException failure)
        {
            logException(failure.Message);
            Log.Error(nameof(VantorSdkWrapper), failure);
        }
    }
}
