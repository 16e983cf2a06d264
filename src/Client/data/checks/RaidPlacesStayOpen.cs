namespace Orvane.VO.Checks;

/// <summary>The map shows a place of raids only while its first one is open: one that comes and goes would take all others with it.</summary>
public sealed class RaidPlacesStayOpen : IMasterCheck
{
    public IEnumerable<MasterProblem> Run(MasterContent content)
    {
        var quests = content.Store.quest_masters;
        foreach (var place in content.Store.area_masters)
        {
            int first = quests.FindIndex(quest => quest.area_code == place.code);
            if (place.kind == (int)AreaMasterVO.Kinds.Raid && first >= 0 && quests[first].end_at != place.end_at)
                yield return new("quest_masters", first + 1, $"{quests[first].code} ends before its place; put a lasting raid first");
        }
    }
}
