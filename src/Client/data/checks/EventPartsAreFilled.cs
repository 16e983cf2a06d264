using Rules.Protocol;

namespace Orvane.VO.Checks;

/// <summary>What a part of an event announces stands in lists of its own. A vote without candidates has no winner, and fails every login after it.</summary>
public sealed class EventPartsAreFilled : IMasterCheck
{
    public IEnumerable<MasterProblem> Run(MasterContent content)
    {
        var store = content.Store;
        foreach (var (index, part) in store.event_section_masters.Index())
        {
            var (isFilled, list) = (EventKind)part.event_kind switch
            {
                EventKind.Vote => (store.vote_masters.Exists(row => row.event_code == part.event_code), "vote_masters"),
                EventKind.Teams => (store.team_masters.Exists(row => row.event_section_code == part.code), "team_masters"),
                EventKind.Clans => (store.clan_masters.Exists(row => row.event_code == part.event_code), "clan_masters"),
                EventKind.Duels or EventKind.ClanDuels => (
                    store.pvp_masters.Exists(row => row.event_section_code == part.code),
                    "pvp_masters"
                ),
                _ => (true, ""),
            };
            if (!isFilled)
                yield return new MasterProblem("event_section_masters", index + 1, $"{list} has no row for it");
        }
    }
}
