/*
 * Opens the vote scene for the first event that has a vote section available. Load looks for that
 * event before any scene change, then sets up the page and its music through the scene loader's
 * callbacks. The way back runs the same search again, because the answer may have changed since
 * the scene was entered.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.EventPage;
using Scenes.Vote;

namespace Orvane.SceneController;

/// <summary>The vote for everybody's favourite.</summary>
public sealed class VoteSceneController : SceneControllerBase
{
    public static void Load()
    {
        // Without a running vote the player gets a message and stays where he is.
        if (MasterVO.Instance.event_masters.Find(static row => row.available_vote_sections.Count > 0) is not { } vote)
        {
            ShortMessage.Show("現在投票は開催しておりません");
            return;
        }
        // TutorialView reads the event that Initialize stores, so the setup belongs in the first
        // callback and the tutorial in the second.
        SceneLoader.Instance.LoadSceneAsync(
            SceneName.Vote,
            controller =>
            {
                controller.bgmName = BgmMasterVO.PickKindOptionBgmName((int)BgmMasterVO.BGM_LOCATION_ENUM.EVENT, vote.code);
                ((VoteSceneController)controller)._manager.Initialize(vote, vote.available_vote_sections[0]);
            },
            static controller => ((VoteSceneController)controller)._manager.TutorialView()
        );
    }

    /// <summary>The vote may have ended meanwhile: then the way back leads home.</summary>
    public override Action returnThisScene =>
        static () =>
        {
            // Checked here and not left to Load, which would only show its message and lead
            // nowhere.
            if (MasterVO.Instance.event_masters.Exists(static row => row.available_vote_sections.Count > 0))
                Load();
            else
                HomeSceneController.Load(login: false);
        };

    public override bool ableToReturnButton => true;

    public override string sceneName => SceneName.Vote;

    protected override string UsualMusic => EventSceneControllerBase.MusicOfEvents;

    /// <summary>The way back is the page's own: the header stays away from it.</summary>
    public override bool FoldUp()
    {
        _manager.OnClickBackButton();
        return true;
    }

    [Bound]
    private VotePageTopManager _manager = null!;
}
