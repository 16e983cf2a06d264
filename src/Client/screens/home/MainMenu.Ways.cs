using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.BattlePass;
using Scenes.Home;
using Scenes.Home.Achievement;

namespace Scenes.Shared;

// Where each button leads.
public sealed partial class MainMenu
{
    public void OnClickWorldButton()
    {
        bool isWorldScene = SceneLoader.Instance.currentSceneName == SceneName.World;
        WorldSceneController.LoadWithOpenQuest(null, "", false, isWorldScene, false, false, 1);
        _onClick?.Invoke();
    }

    public void OnClickScenarioButton()
    {
        if (chapterMasterVO is not { } chapter)
            return;
        WorldStorySceneController.Enter(chapter.episode);
        _onClick?.Invoke();
    }

    public void OnClickQuestListButton()
    {
        QuestListScreen.Show();
        _onClick?.Invoke();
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
        _onClick?.Invoke();

        void Refresh()
        {
            if (this != null)
                _beginnerMissionGuide.Initialize();
            // What was fetched may have filled the pass that lies open.
            var pass = SceneLoader.Instance.mainContentGO.GetBelow<BattlePassTopPageManager>();
            if (pass != null)
                pass.Refresh();
        }
    }

    public void OnClickPresentBoxButton()
    {
        PresentBoxDialog.Show();
        _onClick?.Invoke();
    }

    public void OnClickBattlePassButton() => OpenBattlePass(BattlePassMasterVO.Kinds.Normal, "現在バトルパスは開催しておりません");

    public void OnClickLimitedBattlePassButton() => OpenBattlePass(BattlePassMasterVO.Kinds.Limited, "現在周年パスは開催しておりません");

    public void OnClickNotificationButton()
    {
        LoginID.Instance.TouchLastSeenInformationAt();
        App.OpenBrowser(App.serverConfig.GetPlatformURL("/informations"), "お知らせ");
        App.core.badgeVO?.UpdateInformation(false);
        _onClick?.Invoke();
    }

    /// <summary>
    /// To the fights between alliances, or of the four forces while there are none. Whoever belongs to no alliance chooses one first, or joins the
    /// tournament of now.
    /// </summary>
    public void OnClickMageWarsButton()
    {
        var events = MasterVO.Instance.event_masters;
        bool hasClan = !string.IsNullOrEmpty(App.core.playerVO.clan_code);
        if (!hasClan && events.Find(static row => row is { isOpen: true, isIncludeClanEvent: true }) is { } clanEvent)
            InfluenceSelectedTeamSceneController.Load(clanEvent, null);
        else if (!hasClan && events.Exists(static row => row is { isOpen: true, isIncludePvpEvent: true }))
            Ways.Open(Place.PvpEvent);
        else
            Ways.Open(HasWar ? Place.AllianceBattle : Place.MageWars);
        _onClick?.Invoke();
    }

    /// <summary>Alliances or rivals fight over an event.</summary>
    private static bool HasWar =>
        MasterVO.Instance.event_masters.Exists(static row => row.isOpen && (row.isIncludeClanEvent || row.isIncludePvpEvent));

    public void OnClickDisableMageWarsButton() => ShortMessage.Show("同盟戦は現在開催されていません");

    /// <summary>To the notice for those who have just come.</summary>
    public void OnClickWrenlowButton() => App.OpenBrowser(App.serverConfig.siteHost + "/informations/97", "お知らせ");

    private void OpenBattlePass(BattlePassMasterVO.Kinds kind, string closed)
    {
        if (BattlePassMasterVO.CurrentBattlePassMaster((int)kind) is { } season)
            Go(Place.BattlePass, season.code);
        else
            ShortMessage.Show(closed);
    }

    private void Go(Place place, string code = "")
    {
        if (Ways.Open(place, code))
            _onClick?.Invoke();
    }
}
