using Orvane.Core;
using Orvane.SceneController;

namespace Vantor.Games.Client.Sdk.Wrapper;

// What developers see of the store, over everything else.
public sealed partial class VantorSdkWrapper
{
    public enum DEBUG_VANTOR_INFO_STATE
    {
        NONE,
        ALL,
        TOKEN_LIMIT,
    }

    public DEBUG_VANTOR_INFO_STATE DebugDrawState { get; private set; }

    /// <summary>In development builds the space bar shows all, then the token's time, then nothing.</summary>
    public void ChangeDebugVantorInfo(char key)
    {
        if (key != ' ' || !App.IsDevelopmentBuild)
            return;
        DebugDrawState = (DEBUG_VANTOR_INFO_STATE)(((int)DebugDrawState + 1) % 3);
        if (info == null)
            info = Dialogs.New<VantorInfo>(Node);
        info.Show(DebugDrawState);
    }

    /// <summary>Minutes that the one-time token still lives.</summary>
    internal int MinutesLeft => TOKEN_LIMIT / 60 - (int)(tokenSeconds / 60);

    /// <summary>The end of what was logged last.</summary>
    internal string Result => logger.Length <= longestResult ? logger : logger[..longestResult];

    internal string paymentItemId = "test1";
    internal string paymentItemName = "テスト1";
    internal int paymentUnitPrice = 100;
    internal int paymentQuantity = 2;
    internal string paymentCallbackurl = ServerConfig.SITE_URL;
    internal string paymentFinishurl = ServerConfig.SITE_URL;

    private const int longestResult = 1000;

    private VantorInfo? info;
}
