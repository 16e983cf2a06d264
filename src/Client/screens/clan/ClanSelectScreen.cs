using Orvane.Core;
using Orvane.VO;
using Scenes.Clan;

namespace Orvane.SceneController;

/// <summary>Where a player gets his alliance for a war: by choice, or by lot.</summary>
public sealed class ClanSelectScreen : ScreenBase
{
    /// <summary>Opens it over home.</summary>
    /// <param name="callback">Runs when he has one.</param>
    public static void Open(ClanBattleMasterVO clanBattle, Action? callback)
    {
        var menu = SceneLoader.Instance.globalMenu;
        bool wasChatting = menu.IsChatOpen;
        menu.CloseChatWindow();
        App.proxy.fayeProxy.CloseChatCh();
        var screen = Dialogs.New<ClanSelectScreen>();
        screen.Initialize(clanBattle, () =>
        {
            ScreenManager.CloseAllScreen();
            App.proxy.fayeProxy.OpenChatCh();
            if (wasChatting)
                menu.OnClickChatButton();
            callback?.Invoke();
        });
        ScreenManager.Open(screen, behindHeader: false, needReturnStack: false);
    }

    public void Initialize(ClanBattleMasterVO clanBattle, Action closeCallback)
    {
        _randomSelectPlayer.Node.Active = clanBattle.isRandomClanBattle;
        _optionallySelectPlayer.Node.Active = !clanBattle.isRandomClanBattle;
        if (clanBattle.isRandomClanBattle)
            _randomSelectPlayer.Initialize(clanBattle, closeCallback);
        else
            _optionallySelectPlayer.Initialize(clanBattle, closeCallback);
    }

    /// <summary>There is no way back without an alliance.</summary>
    public override Action onReturnClick => static () => { };

    [Bound]
    private ClanRandomSelectPlayer _randomSelectPlayer = null!;

    [Bound]
    private ClanOptionallySelectPlayer _optionallySelectPlayer = null!;
}
