/*
 * Checks which dialogs the contest shows after a battle, and in which order. Each case hands the
 * running contest scene the rewards and the quest that was won, then looks at the first dialog,
 * closes it and looks for a second.
 */
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.ScoreAttack;

namespace Client.Tests.scoreattack;

public class SpecialRewardsTests : GameTest
{
    private const string quest = "code_quest_score_attack_0041";

    /// <param name="first">What is shown; nothing when there is nothing to tell.</param>
    [Theory]
    [InlineData(null, null, quest, null, false)]
    [InlineData(0, 0, quest, null, false)]
    [InlineData(0, 1, null, "GetItemDialog(Clone)", false)]
    [InlineData(1, 1, null, "GetItemDialog(Clone)", false)]
    [InlineData(1, 0, quest, "ScoreAttackSkipDialog(Clone)", false)]
    [InlineData(1, 1, quest, "ScoreAttackSkipDialog(Clone)", true)]
    public void What_all_have_earned_follows_what_a_battle_has_brought(int? found, int? earned, string? won, string? first, bool hasMore)
    {
        new SpecialScoreAttackSample().Show(Stage);
        // The scene gets there by itself; rewards are handed over only once it stands at its top
        // state.
        PlayUntil(() => Contest != null && Contest.CurrentState == SpecialScoreAttackSceneManager.State.Top, "the contest");

        // Two lists go in, found things first and earned ones second. With 1, 1 and a quest the
        // skip dialog comes first and the item dialog after it; with 1, 0 nothing follows.
        Contest!.DrawRewardItemsDialog(found is null ? null : [Things(found.Value), Things(earned!.Value)], won);
        Play(1);

        Assert.Equal(first is not null, DialogManager.isOpenAnyDialog);
        if (first is null)
            return;
        Assert.True(IsShown(first));
        Find(first).Get<DialogBase>()!.Close();
        Play(1);
        Assert.Equal(hasMore, IsShown("GetItemDialog(Clone)"));
    }

    private SpecialScoreAttackSceneManager? Contest => Stage.Root.GetBelow<SpecialScoreAttackSceneManager>();

    private static List<RewardItemVO> Things(int count) =>
        [.. Enumerable.Range(0, count).Select(static _ => new RewardItemVO { item = new(ItemMasterVO.PVP_COIN, 3) })];
}
