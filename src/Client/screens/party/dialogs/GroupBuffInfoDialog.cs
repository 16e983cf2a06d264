/*
 * Lists the group bonuses, those that are earned first, and marks which parties earn them. Both
 * Initialize overloads reduce parties to their forces and let AreUnited decide on the joint bonus;
 * CreateList then orders and fills the rows. For a raid the others' forces count in that decision,
 * but only the player's own goes into the list.
 */
using Orvane.SceneController;
using Orvane.VO;
using GROUP = Orvane.VO.UnitMasterVO.GROUP;

namespace Scenes.Shared.UnitList;

/// <summary>What parties of one force alone earn, and which ones do.</summary>
public sealed class GroupBuffInfoDialog : DialogBase
{
    public void Initialize(IReadOnlyList<PartyEditItem> parties)
    {
        var forces = parties.Select(static party => party.AllSameGroup()).ToList();
        CreateList(forces, AreUnited(forces), isRaid: false);
    }

    /// <summary>In a raid the others' parties count only together with the player's own.</summary>
    public void Initialize(PartyRow own, IEnumerable<PartyRow> others)
    {
        var forces = others.Select(static party => party.AllSameGroup()).Prepend(own.AllSameGroup()).ToList();
        CreateList([forces[0]], AreUnited(forces), isRaid: true);
    }

    public void OnClickBack() => Close();

    [Bound]
    private ScrollView _list = null!;

    /// <summary>
    /// Fewer parties than the maximum never count as united, even when their forces agree.
    /// </summary>
    private static bool AreUnited(List<GROUP> forces) =>
        forces.Count == PartyVO.MAX_PARTY_NUM && forces[0] != GROUP.NONE && forces.TrueForAll(force => force == forces[0]);

    /// <summary>What is earned comes first.</summary>
    private void CreateList(List<GROUP> forces, bool isUltra, bool isRaid)
    {
        List<GROUP> order = isUltra ? [GROUP.MIX, forces[0]] : [.. forces.Where(static force => force != GROUP.NONE)];
        order.AddRange([GROUP.SEIRYU, GROUP.BYAKKO, GROUP.SUZAKU, GROUP.GENBU, GROUP.MIX]);
        // Relies on Distinct keeping the first of equals: Suzaku, none, Suzaku gives the rows
        // Suzaku, Seiryu, Byakko, Genbu and, last, the mix.
        foreach (var force in order.Distinct())
        {
            var item = Dialogs.New<SpecialInfoListItem>(_list.Content);
            if (force == GROUP.MIX)
                item.SetData(isUltra ? forces[0] : GROUP.NONE, isUltra: true);
            else
                item.SetData(force, isUltra: false);
            // With those forces, i = 0 and i = 2 mark the Suzaku row; under the joint bonus no
            // party is marked singly.
            for (int i = 0; i < forces.Count && !isUltra; i++)
                if (forces[i] == force)
                    item.SetGroupBuffDataForParty(i, isRaid);
        }
    }
}
