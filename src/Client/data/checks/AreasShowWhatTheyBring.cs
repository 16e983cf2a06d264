/*
 * Compares the item icons of an area with what its quests drop or give as first-time rewards, and
 * reports the icons that none of them brings.
 */
namespace Orvane.VO.Checks;

/// <summary>What the map shows beside a place is found in its quests.</summary>
public sealed class AreasShowWhatTheyBring : IMasterCheck
{
    public IEnumerable<MasterProblem> Run(MasterContent content)
    {
        var quests = content.Store.quest_masters.ToLookup(static quest => quest.area_code);
        // Areas without quests are passed over. Except also drops repeats, so an icon listed twice
        // is reported once.
        foreach (var (index, area) in content.Store.area_masters.Index())
            if (quests.Contains(area.code))
                foreach (string item in (area.item_icons ?? []).Except(quests[area.code].SelectMany(Brings)))
                    yield return new("area_masters", index + 1, $"no quest there brings {item}");
    }

    private static IEnumerable<string> Brings(QuestMasterVO quest) =>
        [
            .. (quest.drop_item_masters ?? []).Select(static drop => drop.item_code),
            .. (quest.first_time_reward_masters ?? []).Select(static reward => reward.reward_code),
        ];
}
