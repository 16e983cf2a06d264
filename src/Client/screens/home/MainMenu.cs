using Orvane.Core;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;
using Scenes.Home;

namespace Scenes.Shared;

/// <summary>The ways out of home: the books at its foot, the map, and the round buttons beside it.</summary>
public sealed class MainMenu : Component
{
    /// <summary>The chapter that the adventure button leads to.</summary>
    public ChapterMasterVO? chapterMasterVO { get; private set; }

    /// <param name="onClick">Runs after most buttons: the shortcut menu closes itself that way.</param>
    public void Initialize(Action? onClick)
    {
        _onClick = onClick;
        chapterMasterVO = CurrentChapter();
        _chapterText.Text = chapterMasterVO?.title ?? "";
        _chapterText.Node.Parent!.Active = chapterMasterVO is not null;
        ShowBadges();
        _beginnerMissionGuide.Initialize();
    }

    public void OnClickWorldButton()
    {
        bool isWorldScene = SceneLoader.Instance.currentSceneName == "World";
        WorldSceneController.LoadWithOpenQuest(null, "", false, isWorldScene, false, false, 1);
        _onClick?.Invoke();
    }

    public void OnClickScenarioButton()
    {
        int episode = CurrentChapter()?.episode ?? 0;
        WorldStorySceneController.Load(episode, null, (int)WorldStorySceneController.RELOAD_OPTION.NONE, -1);
        _onClick?.Invoke();
    }

    public void OnClickQuestListButton() => Announce("依頼の一覧");

    public void OnClickUnitButton() => Announce("闘士の部屋");

    public void OnClickEquipmentButton()
    {
        if (MasterVO.Instance.QuestMasterDic.TryGetValue(equipmentQuest, out var quest) && !quest.isCleared)
            ShortMessage.Show("装備は1部2章5節をクリアすると解放されます");
        else
            Announce("装備");
    }

    public void OnClickGachaButton() => Announce("ガチャ");

    public void OnClickShopButton() => Announce("商店");

    public void OnClickExchangeButton() => Announce("交換所");

    public void OnClickRoomButton() => Announce("部屋");

    public void OnClickBountyButton() => Announce("任務");

    public void OnClickPresentBoxButton() => Announce("贈り物");

    public void OnClickNotificationButton()
    {
        LoginID.Instance.TouchLastSeenInformationAt();
        App.OpenBrowser(App.serverConfig.GetPlatformURL("/informations"), "お知らせ");
        App.core.badgeVO?.UpdateInformation(false);
        ShowBadges();
        _onClick?.Invoke();
    }

    private const string equipmentQuest = "code_quest_main_0102_50";

    [Bound]
    private Label _chapterText = null!;

    [Bound]
    private RoundButton _bountyButton = null!;

    [Bound]
    private RoundButton _presentBoxButton = null!;

    [Bound]
    private RoundButton _roomButton = null!;

    [Bound]
    private RoundButton _notificationButton = null!;

    [Bound]
    private BeginnerMissionGuideModule _beginnerMissionGuide = null!;

    private Action? _onClick;

    /// <summary>The story that all share comes first; who has finished it goes on with one of the forces.</summary>
    private static ChapterMasterVO? CurrentChapter() =>
        ChapterMasterVO.GetCurrentChapter((int)ChapterMasterVO.EPISODE_KIND.COMMON, true, "", -1)
        ?? ChapterMasterVO.GetCurrentChapter((int)ChapterMasterVO.EPISODE_KIND.QUILLON, false, "", -1)
        ?? ChapterMasterVO.GetCurrentChapter((int)ChapterMasterVO.EPISODE_KIND.COMMON, false, "", -1);

    private void ShowBadges()
    {
        var badge = App.core.badgeVO;
        _bountyButton.SetBadge(badge?.achievementAndBounty.Value ?? 0);
        _presentBoxButton.SetBadge(badge?.presentProperty.Value ?? 0);
        _roomButton.SetBadge(0);
        _notificationButton.SetBadge(badge is { information.Value: true } ? 1 : 0);
    }

    private void Announce(string place)
    {
        NotYet.Tell(place);
        _onClick?.Invoke();
    }
}
