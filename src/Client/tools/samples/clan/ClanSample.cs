/*
 * Opens the clan scene for a player whose war SampleWar has set up, with 740 points and 600 as the
 * last received. Show must run first, since Enter works on the logged-in player and on the loaded
 * scene. The states then open a dialog over the scene or make it go through its entry step again.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Clan;

namespace Orvane.Tools;

/// <summary>A war in its second week: how the alliances stand, a reward that waits, and what there is to win.</summary>
public sealed class ClanSample : ISample
{
    public IReadOnlyList<string> States => ["waiting-reward", "points", "places"];

    public void Show(Stage stage)
    {
        SampleGame.OpenHeader();
        string war = SampleWar.Join();
        var player = App.core.playerVO;
        (player.clan_point, player.clan_last_received_point) = (740, 600);
        SceneLoader.Instance.LoadSceneAsync(SceneName.Clan, null, controller =>
            ((ClanSceneController)controller).Initialize(war, true, 37, InfluencePictureSample.Rankings)
        );
    }

    public void Enter(Stage stage, string state)
    {
        if (state == "points")
            ClanPtRewardDialog.Create("code_event_0002");
        else if (state == "places")
            ShowPlaces();
        else
        {
            // The rise from 740 to 1,200 has to come before the call below, so that the entry step
            // meets the new total.
            App.core.playerVO.clan_point = 1_200;
            stage.Root.GetBelow<ClanSceneController>()!.CallOnBeforeEnter(blackin: false);
        }
    }

    private static void ShowPlaces()
    {
        var dialog = Dialogs.New<ClanRankingRewardDialog>();
        dialog.Init(37, 2, Of("code_ranking_0006"), Of("code_ranking_0015"));
        DialogManager.Open(dialog);
    }

    /// <summary>
    /// Keeps the order of the table; a code without rows gives an empty list.
    /// </summary>
    private static List<RankingRewardMasterVO> Of(string ranking) =>
        MasterVO.Instance.ranking_reward_masters.FindAll(row => row.ranking_code == ranking);
}
