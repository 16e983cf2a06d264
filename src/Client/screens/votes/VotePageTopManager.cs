/*
 * Runs the vote page with its two lists, the candidates and the ranking, of which the vote toggle
 * shows one at a time. Initialize stores event and section first, since nearly everything else
 * reads them, then fills the candidates, asks for the ranking and starts loading the pictures.
 * Each candidate's row data carries UpdateReward, the one place that refreshes the total, the
 * cells and the next reward after votes. The amount rewarded so far lives in the player's own
 * record, not on this page.
 */
using System.Globalization;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.EventPage;
using Scenes.Home.Achievement;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.Vote;

/// <summary>Everybody who stands for the vote, how all players have voted, and what the player's own votes bring.</summary>
public sealed class VotePageTopManager : Component
{
    public void Initialize(EventMasterVO vote, EventSectionMasterVO section)
    {
        (masterVO, sectionMasterVO) = (vote, section);
        var candidates = MasterVO.Instance.vote_masters.FindAll(row => row.event_code == vote.code);
        _voteCharaScrollView.Initialize(
            candidates.ConvertAll(row => new VoteCharaListItemData(row, sectionMasterVO.required_vote_item_code, UpdateReward)),
            fixedPosition: true
        );
        // The ranking arrives later through ShowRanking; the page does not wait for it.
        CreateAndUpdateRankingList();
        // Writes the stored amount back unchanged; the call is made for the total and the next
        // reward, which it fills in.
        UpdateReward(ReceivedAmount.last_received_amount);
        StartRoutine(ShowPictures());
    }

    /// <summary>Explains the vote to whoever sees it for the first time.</summary>
    public void TutorialView()
    {
        var seen = EventStatus.Instance.GetEventState(masterVO.code);
        if (seen.vote_tutorial_view_flg_num == (int)EventStatus.eViewFlgNum.END_VIEW)
            return;
        // Marked as seen and saved before the dialog opens, so the explanation counts as given
        // even if the player leaves in the middle of it.
        seen.vote_tutorial_view_flg_num = (int)EventStatus.eViewFlgNum.END_VIEW;
        EventStatus.Instance.Save();
        var dialog = Dialogs.New<EventPageTutorialDialog>();
        dialog.ComesByItself = true;
        dialog.Initialize(masterVO, null, isVote: true);
        DialogManager.Open(dialog);
    }

    /// <param name="amount">Rewards have been given up to so many votes.</param>
    public void UpdateReward(int amount)
    {
        // Goes into the player's record, where the reward dialog and the next visit to this page
        // read it again.
        ReceivedAmount.last_received_amount = amount;
        // The player's votes for other events are in the same list, so they are filtered out
        // before the sum.
        int votes = App.core.playerVO.vote_charas.Where(chara => chara.event_code == masterVO.code).Sum(static chara => chara.amount);
        _totalVoteAmountText.Text = votes.ToString(CultureInfo.InvariantCulture);
        _voteCharaScrollView.UpdateCells();
        UpdateNextReward(amount, votes);
    }

    /// <summary>Wired to the two pages' toggles.</summary>
    public void OnToggleActive(bool isOn)
    {
        // Both toggles report here, and a switch also reports the one that goes off. Dropping that
        // call keeps a switch to one reload and one sound.
        if (!isOn)
            return;
        // The vote toggle being off means the ranking was chosen, so it is asked for anew at each
        // such switch.
        if (!_voteToggle.IsOn)
            CreateAndUpdateRankingList();
        ShowList();
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SELECT);
    }

    public void ShowRanking(List<VoteCharaRankingVO> ranking)
    {
        // Has to be set before ShowList, which decides from it whether the notice for an empty
        // ranking appears.
        isRankingEmpty = ranking.Count == 0;
        ShowList();
        // DefaultIfEmpty makes this 0 for an empty ranking, where Max alone would throw.
        int most = ranking.Select(static place => place.total_amount).DefaultIfEmpty().Max();
        _voteRankingScrollView.Initialize(ranking.ConvertAll(place => new VoteRankingListItemData(place, most)));
    }

    public void OnClickBackButton() => SceneLoader.Instance.globalMenu.OnClickReturnSceneButton();

    public void OnClickRewardButton() => VoteRewardDialog.Create(sectionMasterVO.code, ReceivedAmount.last_received_amount);

    public void OnClickAchievementButton() => MainAchievementWindow.LoadAndOpen(MainAchievementWindow.MENU.EVENT);

    private const float iconSize = 80;

    [Bound]
    private EventPageLogoImage _logoImageGO = null!;

    [Bound]
    private Label _totalVoteAmountText = null!,
        _nextTargetText = null!;

    [Bound]
    private Node _bgParent = null!,
        _noRankingText = null!,
        _cord = null!;

    [Bound]
    private Toggle _voteToggle = null!;

    [Bound]
    private VoteCharaScrollView _voteCharaScrollView = null!;

    [Bound]
    private VoteRankingScrollView _voteRankingScrollView = null!;

    [Bound]
    private RewardItemIcon _itemIcon = null!;

    private EventMasterVO masterVO = null!;
    private EventSectionMasterVO sectionMasterVO = null!;
    private string nextItem = "";
    /// <summary>
    /// False until an answer says otherwise, so the notice does not appear while the first ranking
    /// is still on its way.
    /// </summary>
    private bool isRankingEmpty;

    /// <summary>How far the player has been rewarded; his record gets one with his first visit.</summary>
    private VoteReceivedRewardAmountVO ReceivedAmount
    {
        get
        {
            var amounts = App.core.playerVO.vote_received_reward_amounts;
            if (amounts.Find(row => row.event_code == masterVO.code) is { } known)
                return known;
            // The new record joins the player's list, so what UpdateReward writes through this
            // property is found again by the next call.
            amounts.Add(new() { event_code = masterVO.code });
            return amounts[^1];
        }
    }

    private IEnumerator<Wait> ShowPictures()
    {
        var assets = EventPageAssets.Instance;
        assets.Load(masterVO);
        // Logo and background come from these assets, so both wait until loading has finished; the
        // rest of the page is usable meanwhile.
        yield return Wait.Until(() => assets.isLoadFinish);
        _logoImageGO.Initialize(masterVO, sectionMasterVO, endSection: true);
        _logoImageGO.Show();
        assets.Find<Template>(masterVO.voteBackGroundPath)?.Create(_bgParent);
    }

    /// <summary>What was known of the ranking stays until the server tells more.</summary>
    private void CreateAndUpdateRankingList()
    {
        if (App.loader.IsLoggedIn)
            App.proxy.voteProxy.LoadRanking(masterVO.code, ranking =>
            {
                // The page may have been left before the answer came; its lists must not be
                // touched then.
                if (this != null)
                    ShowRanking(ranking);
            });
    }

    private void ShowList()
    {
        bool isVoting = _voteToggle.IsOn;
        _voteCharaScrollView.Node.Active = isVoting;
        _voteRankingScrollView.Node.Active = !isVoting;
        _noRankingText.Active = !isVoting && isRankingEmpty;
    }

    /// <summary>After the last reward one of them comes again and again.</summary>
    private void UpdateNextReward(int received, int votes)
    {
        var rewards = VoteRewardDialog.RewardsOf(sectionMasterVO.code);
        var again = rewards.Find(static row => row.repeat_point > 0);
        // With rewards at 10 and 50 and one from 100 on that repeats every 20: after 10 the next
        // is 50, after 50 it is the repeating one at 100, and from 100 on it stays that one.
        // Without a repeating reward nothing is found after the last, and icon and number
        // disappear.
        var next = again is not null && received >= again.total_point ? again : rewards.Find(row => row.total_point > received);
        _itemIcon.Node.Active = next is not null;
        _nextTargetText.Text = "";
        if (next is null)
            return;
        // Reaching the repeating reward for the first time costs its total_point; after that its
        // step is added to what has been rewarded, so 100 leads to 120 and 120 to 140.
        int target = next == again && received >= again.total_point ? received + again.repeat_point : next.total_point;
        _nextTargetText.Text = target.ToString(CultureInfo.InvariantCulture);
        // The cast keeps the fraction: 30 votes towards 50 fill 0.6, where whole numbers would
        // give 0.
        _cord.FillTo((float)votes / target);
        // An empty nextItem marks the first run, so the listener is added once. It reads the field
        // when tapped and thus opens whichever reward is shown by then.
        if (nextItem.Length == 0)
            _itemIcon.ListenToTaps(() => DialogManager.OpenItemDetailDialog(nextItem));
        nextItem = next.items[0].item_code;
        _itemIcon.Initialize(nextItem, iconSize, isCheck: false, next.items[0].amount);
    }
}
