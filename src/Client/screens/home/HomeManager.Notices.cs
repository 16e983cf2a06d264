using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Scenes.InfluenceBattle;

namespace Scenes.Home;

// What waits until the player has heard of stories and events: offers and notices in pictures, and then what he has come for.
public sealed partial class HomeManager
{
    /// <summary>What the player has come home for.</summary>
    public Action? Errand { get; set; }

    private HomeInformationModule homeInformationModule = null!;

    /// <summary>Those that the player has not done away with wait over the header, which is out of reach then. A new one shows at once.</summary>
    private void PrepareNotices()
    {
        homeInformationModule = Dialogs.New<HomeInformationModule>(ScreenManager.instance.infrontHeaderParent);
        homeInformationModule.Initialize(
            App.core.homeInformationVOs.FindAll(static notice =>
                notice.isShow && !HomeInformation.Instance.IsCheckId(notice.id, notice.is_display_daily)
            ),
            isShow: false
        );
        App.proxy.fayeProxy.onHomeInformationChange = homeInformationModule.Initialize;
    }

    private void ForgetNotices()
    {
        if (homeInformationModule == null)
            return;
        if (App.proxy.fayeProxy.onHomeInformationChange == homeInformationModule.Initialize)
            App.proxy.fayeProxy.onHomeInformationChange = null;
        homeInformationModule.Node.Destroy();
    }

    private IEnumerator<Wait> HomeInformationCheck()
    {
        bool hasLearntToRaise = TutorialDatas.HasHad(TutorialDatas.KIND.UNIT);
        if (hasLearntToRaise)
            // Going to the event he may first have to choose an alliance, over home. What he has tapped may be on its way.
            yield return Wait.Until(() =>
                !_eventInformationFlg && !ScreenManager.isOpenAnyScreen && !SceneLoader.Instance.httpConnectionModalIsActive
            );
        // What follows is told once, and nobody would see it behind the message that leads to the title.
        if (App.loader.IsDayOver)
            yield break;
        if (hasLearntToRaise)
        {
            if (App.core.playerVO.clan_result_flg)
            {
                bool isSeen = false;
                ClanResultScreen.Open(() => isSeen = true);
                yield return Wait.Until(() => isSeen);
            }
            bool isTold = false;
            if (InfluenceDialog.CheckInfluence(() => isTold = true))
                // He may go on from there to the event's page.
                yield return Wait.Until(() => isTold && !SceneLoader.Instance.IsSwitching);
            if (greetsClan)
            {
                greetsClan = false;
                AutoOpenClanAchievement();
                yield return Wait.Until(static () => !ScreenManager.isOpenAnyScreen);
            }
        }
        var offers = StartRoutine(CheckAndShowRankUp());
        if (hasLearntToRaise && App.core.homeInformationVOs.Exists(static notice => notice.isShow))
            homeInformationModule.ShowInformations();
        while (homeInformationModule.isShowing)
        {
            _facesceneGroup.HideMessageInHomeInformation();
            yield return Wait.Frame;
        }
        yield return offers;
        // What a battle has brought is told first.
        yield return Wait.Until(static () => !IsHearingOfBattle);
        if (Errand is { } errand)
        {
            Errand = null;
            errand();
        }
        else
        {
            CheckTutorial();
        }
    }
}
