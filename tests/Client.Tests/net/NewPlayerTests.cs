/*
 * Starts with a server that has no player for the device, so the way in also creates one and gives
 * him a party. IsOnHisWay is the goal of both tests: one reaches it undisturbed and goes on to the
 * first lesson, the other has one step fail, returns to the title and then has to reach it from
 * there.
 */
using LocalServer;
using LocalServer.Requests;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;

namespace Client.Tests.net;

public class NewPlayerTests() : OnlineTest(ReadyPlayer.Fresh)
{
    [Fact]
    public void A_device_without_a_player_gets_one_and_goes_to_his_first_battle()
    {
        LogIn();
        PlayUntil(IsOnHisWay);

        Assert.NotEmpty(App.core.unitVOs);
        Assert.True(App.core.selectedPartyVOs.TrueForAll(party => party.party_units.Count > 0));
        Assert.True(App.core.playerVO.isFirst);
        PlayUntil(() => !Scenes.Shared.CanvasModal.Instance.IsTapGuard());
        App.proxy.tutorialProxy.Show((int)TutorialDatas.KIND.FIRST_BATTLE);
        PlayUntil(() => !App.core.playerVO.isFirst);
    }

    [Theory]
    [InlineData("players", Fault.Refuse)]
    [InlineData("players", Fault.NoStatus)]
    [InlineData("players", Fault.HttpError)]
    [InlineData("players", Fault.DieAfter)]
    [InlineData("players/check_player_created", Fault.Refuse)]
    [InlineData("players/check_player_created", Fault.Rubbish)]
    [InlineData("players/check_player_created", Fault.DieBefore)]
    [InlineData("users/login", Fault.Refuse)]
    [InlineData("users/login", Fault.DieBefore)]
    [InlineData("parties/tutorial_party", Fault.Refuse)]
    [InlineData("parties/tutorial_party", Fault.HalfBody)]
    public void Whatever_fails_on_his_way_leads_back_to_a_title_that_works(string step, Fault fault)
    {
        // His first login only tells that he does not exist yet.
        bool isSecond = step != "users/login";
        // Asked for each request until the fault has struck. For users/login the first request
        // passes and sets isSecond, and the next one fails; for other steps the first request
        // already fails.
        Server.Faults.Whim = path =>
        {
            if (path != step || !isSecond)
            {
                isSecond |= path == step;
                return null;
            }
            // Taken off before it strikes, so the later login meets no fault.
            Server.Faults.Whim = null;
            return new PlannedFault(path, fault, fault == Fault.HttpError ? 500 : 1, "満員です");
        };
        LogIn();
        PlayUntilMessage();
        // The condition also acts: it confirms whatever dialog is open in that frame, so several
        // messages in a row are got through.
        PlayUntil(() =>
        {
            if (DialogManager.isOpenAnyDialog)
                Tap("ConfirmButton");
            return SceneLoader.Instance.currentSceneName == SceneName.TapStart && IsFree && !DialogManager.isOpenAnyDialog;
        });

        LogIn(App.Instance!.OnInitializeComplete);
        PlayUntil(IsOnHisWay);
        Logged.Clear();
    }

    /// <summary>
    /// A persisted player alone is not enough, because his party comes with a later request.
    /// </summary>
    private static bool IsOnHisWay() => App.core.playerVO.IsPersisted && App.core.selectedPartyVOs.Count > 0;
}
