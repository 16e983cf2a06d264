/*
 * Shows the page of the first damage race among the quests, then its reward dialog or its ranking.
 * The ranking is asked of the proxy, and its dialog opens only in the callback, with the result at
 * hand.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.EventPage;

namespace Orvane.Tools;

/// <summary>The race of an event, with a player who has taken part.</summary>
public sealed class DamageRankingQuestInfoScreenSample : ISample
{
    public bool IsOnline => true;

    public IReadOnlyList<string> States => ["rewards", "ranking", "party"];

    public void Show(Stage stage)
    {
        SampleGame.OpenHeader().ShowReturnButton(static () => { });
        var screen = stage
            .Assets.Template("templates/damage/DamageRankingQuestInfoScreen")
            .Create<DamageRankingQuestInfoScreen>(SceneLoader.Instance.mainContentGO);
        screen.Initialize(Quest, static () => { });
        screen.Show();
    }

    public void Enter(Stage stage, string state)
    {
        if (state == "rewards")
        {
            DamageRankingRewardDialog.Create(Quest, 240_737);
            return;
        }
        App.proxy.rankingProxy.TotalDamageRankingsTop(Quest.code, (code, result) =>
        {
            TotalDamageRanking.ShowDialog(code, result);
            // "party" goes one step further than "ranking": after a delay of 0.5 it clicks the
            // first row it finds, which needs the dialog's rows to exist.
            if (state == "party")
                stage.Timers.Delay(0.5, () => stage.Root.GetBelow<DamageRankingListItem>()!.OnClick());
        });
    }

    /// <summary>
    /// Searched anew at each use; First throws if there is no such quest.
    /// </summary>
    private static QuestMasterVO Quest =>
        MasterVO.Instance.quest_masters.First(static quest => quest.kind == (int)QuestMasterVO.KIND.DAMAGERACE);
}
