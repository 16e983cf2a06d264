namespace Orvane.VO.Checks;

/// <summary>Whoever finds a quest that pays far more for a meal than its like plays nothing else.</summary>
public sealed class NoQuestOverpays : IMasterCheck
{
    /// <summary>The most experience for a meal: at the story's beginning, and at its end.</summary>
    private const int first = 16;
    private const int last = 20;
    private const int ranksForOneMore = 12;

    public IEnumerable<MasterProblem> Run(MasterContent content)
    {
        foreach (var (index, quest) in content.Store.quest_masters.Index())
        {
            double line = Math.Min(last, first + (double)quest.recommended_rank / ranksForOneMore);
            int most = (int)(quest.required_item_num * line);
            // What costs nothing teaches, and is won once.
            if (quest.exp > most && !(quest.required_item_num == 0 && quest.only_once))
                yield return new("quest_masters", index + 1, $"pays {quest.exp} experience, and may pay {most} for what it costs");
        }
    }
}
