using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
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

    public void OnClickQuestListButton() => Announce("依頼の一覧");

    public void OnClickUnitButton() => Announce("闘士の部屋");

    public void OnClickEquipmentButton()
    {
        if (OpenEquipment())
            _onClick?.Invoke();
    }

    /// <summary>Equipment is made and forged once the story has led there.</summary>
    /// <returns>False when the player has been told that it is too early.</returns>
    public static bool OpenEquipment()
    {
        bool isOpen = MasterVO.Instance.QuestMasterDic.GetValueOrDefault(equipmentQuest) is { isCleared: true };
        if (isOpen)
            NotYet.Tell("装備");
        else
            ShortMessage.Show("装備は1部2章5節をクリアすると解放されます");
        return isOpen;
    }

    public void OnClickGachaButton() => Announce("ガチャ");

    public void OnClickShopButton() => Announce("商店");

    public void OnClickExchangeButton() => Announce("交換所");

    public void OnClickRoomButton() => Announce("部屋");

    public void OnClickBountyButton()
    {
        MainAchievementWindow.LoadAndOpen(MainAchievementWindow.MENU.ACHIEVE_BEGINNER, RefreshGuide, createFirstModal: true);
        _onClick?.Invoke();

        void RefreshGuide()
        {
            if (this != null)
                _beginnerMissionGuide.Initialize();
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

    /// <summary>To the fights between alliances. Whoever belongs to none chooses one first, or joins the tournament of now.</summary>
    public void OnClickMageWarsButton()
    {
        var events = MasterVO.Instance.event_masters;
        bool hasClan = !string.IsNullOrEmpty(App.core.playerVO.clan_code);
        if (!hasClan && events.Find(static row => row is { isOpen: true, isIncludeClanEvent: true }) is { } clanEvent)
            InfluenceSelectedTeamSceneController.Load(clanEvent, null);
        else if (!hasClan && events.Exists(static row => row is { isOpen: true, isIncludePvpEvent: true }))
            NotYet.Tell("闘技祭");
        else
            NotYet.Tell("同盟戦");
        _onClick?.Invoke();
    }

    private const string equipmentQuest = "code_quest_main_0102_50";

    private void OpenBattlePass(BattlePassMasterVO.Kinds kind, string closed)
    {
        if (BattlePassMasterVO.CurrentBattlePassMaster((int)kind) is { } season)
            Announce(season.name);
        else
            ShortMessage.Show(closed);
    }

    private void Announce(string place)
    {
        NotYet.Tell(place);
        _onClick?.Invoke();
    }
}
