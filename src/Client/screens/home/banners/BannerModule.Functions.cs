using System.Globalization;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.World;
using static Orvane.VO.HomeBannerVO;

namespace Scenes.Home;

// Where a banner leads.
public sealed partial class BannerModule
{
    public void OnClickBannerButton(HomeBannerVO banner)
    {
        switch ((FUNCTION)banner.function)
        {
            case FUNCTION.OPEN_WEBVIEW:
                App.OpenBrowser(banner.site_url, "お知らせ");
                break;
            case FUNCTION.OPEN_BROWSER:
                Browser.Open(banner.siteURL);
                break;
            case FUNCTION.OPEN_BROWSER_WITH_JWT:
                App.proxy.playerProxy.GetJWT(token => Browser.Open(WithToken(banner, token)));
                break;
            case FUNCTION.OPEN_BROWSER_WITH_ROOOT:
                Browser.Open($"{banner.site_url}?associate_token={Uri.EscapeDataString(App.core.playerVO.display_id)}");
                break;
            case FUNCTION.GO_PAYMENT_SHOP:
                SceneLoader.Instance.globalMenu.OnClickPaymentShopButton();
                break;
            case FUNCTION.GO_AREA:
                GoToArea(banner.address);
                break;
            case FUNCTION.GO_GACHA:
                Ways.Open(Place.Gacha, banner.address);
                break;
            case FUNCTION.GO_TOWER:
                GoToTower(banner.address);
                break;
            case FUNCTION.GO_EVENT:
                GoToEvent(banner.address);
                break;
            case FUNCTION.GO_RAID_LIST:
                SceneLoader.Instance.globalMenu.OpenRaidMatchingListScreen();
                break;
            case FUNCTION.GO_SHOP:
                Ways.Open(Place.Shop, banner.address);
                break;
            case FUNCTION.PLAY_STORY:
                PlayStory(banner.address);
                break;
            case FUNCTION.GO_SP_SCORE_ATTACK:
                GoToScoreAttack(banner.address);
                break;
            case FUNCTION.GO_MAP:
                GoToMap(banner.address);
                break;
            case FUNCTION.GO_VOTE:
                Ways.Open(Place.Vote, banner.address);
                break;
        }
    }

    private static string WithToken(HomeBannerVO banner, string token)
    {
        string address = $"{banner.site_url}?token={Uri.EscapeDataString(token)}";
        return string.IsNullOrEmpty(banner.site_url_params) ? address : $"{address}&{banner.site_url_params}";
    }

    private static void GoToTower(string code)
    {
        if (MasterVO.Instance.tower_masters.Find(row => row.code == code)?.IsAvailable() == true)
            WorldSceneController.LoadWithOpenTower(null, code);
        else
            ShortMessage.Show("該当の塔は現在開催されていません");
    }

    private static void GoToEvent(string code)
    {
        if (MasterVO.Instance.event_masters.Find(row => row.code == code)?.IsAvailable() == true)
            EventViewDialog.EventPageSceneLoad(code);
        else
            ShortMessage.Show("該当のイベントは現在開催されていません");
    }

    private static void GoToScoreAttack(string code)
    {
        if (QuestListScreen.isOpenSpScoreAttack)
            Ways.Open(Place.SpecialScoreAttack, code);
        else
            ShortMessage.Show(
                MasterVO.Instance.event_masters.Find(row => row.code == code)?.name + "は2部5章5節をクリアすると参加できます"
            );
    }

    private static void GoToMap(string world)
    {
        if (!QuestListScreen.isOpenFree)
            ShortMessage.Show(TutorialDatas.TUTORIAL_SHORTMESSAGE_FREE_QUEST);
        else if (int.TryParse(world, NumberStyles.None, CultureInfo.InvariantCulture, out int code))
            WorldSceneController.LoadWithOpenQuest(null, "", false, SceneLoader.Instance.currentSceneName == "World", false, false, code);
    }

    private static void PlayStory(string code) =>
        App.proxy.storyProxy.StoryScenes(code, story =>
            StoryManager.Instance.StoryPlay(
                story,
                StoryManager.AfterBgmType.NONE,
                null,
                isNotClearSceneAssets: true,
                callback: SceneLoader.Instance.PlayCurrentSceneBgm
            )
        );

    public static void GoToArea(string code)
    {
        var area = MasterVO.Instance.AreaMasterDic.GetValueOrDefault(code);
        if (area is not { isOpen: true })
            ShortMessage.Show("このエリアは開催期間外です");
        else if (!area.isDispOnWorld)
            ShortMessage.Show("このエリアは解放されていません");
        else if (area.questMasterVOs.Count > 0)
            GoToQuestsOf(area);
        else if (area.towerMasterVOs.Count > 0)
            WorldSceneController.LoadWithOpenTower(null, "");
        else if (area.kind != (int)AreaMasterVO.Kinds.WorldBoss)
            ShortMessage.Show("該当のクエストが存在しません");
        else if (MasterVO.Instance.world_boss_masters.Find(row => row.area_code == code)?.IsAvailable() == true)
            WorldSceneController.LoadWithOpenWorldBoss(null, code);
        else
            ShortMessage.Show("このエリアは開催期間外です");
    }

    private static void GoToQuestsOf(AreaMasterVO area)
    {
        if (area.questMasterVOs.Find(static quest => quest is { isCleardRequredQuest: true, ableToEnterWeekly: true }) is { } quest)
        {
            WorldSceneController.LoadWithOpenQuest(null, quest.code, false, false, false, false, 1);
            return;
        }
        var required = area
            .questMasterVOs.SelectMany(static quest => quest.requiredQuestMasters)
            .Where(row => row.area_code != area.code)
            .ToList();
        if (required.Count == 0)
            ShortMessage.Show("このエリアは現在入ることはできません");
        else
            LockedQuests.Tell(required);
    }
}
