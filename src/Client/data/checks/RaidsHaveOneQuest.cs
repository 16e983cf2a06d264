namespace Orvane.VO.Checks;

/// <summary>A room knows only its raid: a second quest with the same one would be won as the first.</summary>
public sealed class RaidsHaveOneQuest : IMasterCheck
{
    public IEnumerable<MasterProblem> Run(MasterContent content)
    {
        var known = new HashSet<string>();
        foreach (var (index, quest) in content.Store.quest_masters.Index())
            if (quest.isRaid)
                foreach (string raid in quest.target_codes.Where(raid => !known.Add(raid)))
                    yield return new(
                        "quest_masters",
                        index + 1,
                        $"raid {raid} belongs to an earlier quest; give {quest.code} one of its own"
                    );
    }
}
