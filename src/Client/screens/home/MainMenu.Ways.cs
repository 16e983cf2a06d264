/*
 * Turns taps on the menu's buttons into moves elsewhere. Most handlers hand a Place to Go, which
 * asks Ways.Open and runs the onClick given to Initialize if the way was opened. Handlers that
 * show the quest list, a window, a dialog or the notices run onClick themselves straight
 * afterwards, while the newcomers' notice and the message about the alliance war leave it unrun.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Home;
using Scenes.Home.Achievement;

namespace Scenes.Shared;

// Where each button leads.
public sealed partial class MainMenu
{
    /// <summary>For a button that leads nowhere itself.</summary>
    public void OnClick() => onClick?.Invoke();

    public void OnClickWorldButton() => Go(Place.Map);

    public void OnClickScenarioButton()
    {
        // Without a chapter the tap does nothing, and onClick does not run either.
        if (chapterMasterVO is { } chapter)
            Go(Place.Story, $"{chapter.episode}");
    }

    public void OnClickQuestListButton()
    {
        QuestListScreen.Show();
        onClick?.Invoke();
    }

    public void OnClickUnitButton() => Go(Place.Units);

    public void OnClickEquipmentButton() => Go(Place.Weapons);

    public void OnClickGachaButton() => Go(Place.Gacha);

    public void OnClickShopButton() => Go(Place.Shop);

    public void OnClickExchangeButton() => Go(Place.TradeShop);

    public void OnClickRoomButton() => Go(Place.Garden);

    public void OnClickBountyButton()
    {
        MainAchievementWindow.LoadAndOpen(MainAchievementWindow.MENU.ACHIEVE_BEGINNER, Refresh, createFirstModal: true);
        onClick?.Invoke();

        void Refresh()
        {
            // The window may call back after this menu is gone, and the guide must not be set up
            // again then.
            if (this != null)
                _beginnerMissionGuide.Initialize();
        }
    }

    public void OnClickPresentBoxButton()
    {
        PresentBoxDialog.Show();
        onClick?.Invoke();
    }

    public void OnClickBattlePassButton() => Go(Place.BattlePass);

    public void OnClickLimitedBattlePassButton() => Go(Place.BattlePass, nameof(BattlePassMasterVO.Kinds.Limited));

    public void OnClickNotificationButton()
    {
        App.OpenBrowser(App.serverConfig.GetPlatformURL(ServerConfig.Notices), "お知らせ");
        onClick?.Invoke();
    }

    public void OnClickMageWarsButton() => Go(Place.War);

    public void OnClickDisableMageWarsButton()
    {
        // The message appears when no event is both open and of the clan or PvP sort; one such
        // event keeps it silent.
        if (!MasterVO.Instance.event_masters.Exists(static row => row.isOpen && (row.isIncludeClanEvent || row.isIncludePvpEvent)))
            ShortMessage.Show("同盟戦は現在開催されていません");
    }

    /// <summary>To the notice for those who have just come.</summary>
    public void OnClickWrenlowButton() => App.OpenBrowser(App.serverConfig.siteHost + "/informations/97", "お知らせ");

    private void Go(Place place, string code = "")
    {
        // A refused way leaves onClick unrun: in the menu of short ways, where onclick is Close,
        // the menu then stays open.
        if (Ways.Open(place, code))
            onClick?.Invoke();
    }
}
