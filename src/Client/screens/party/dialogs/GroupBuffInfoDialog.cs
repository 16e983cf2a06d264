using Orvane.SceneController;
using GROUP = Orvane.VO.UnitMasterVO.GROUP;

namespace Scenes.Shared.UnitList;

/// <summary>What parties of one force alone earn, and which ones do.</summary>
public sealed class GroupBuffInfoDialog : DialogBase
{
    public void Initialize(IReadOnlyList<PartyEditItem> parties)
    {
        var forces = parties.Select(static party => party.AllSameGroup()).ToList();
        CreateList(forces, isUltra: forces[0] != GROUP.NONE && forces.TrueForAll(force => force == forces[0]), isRaid: false);
    }

    /// <summary>In a raid each party counts for itself.</summary>
    public void InitializeForRaid(IEnumerable<PartyRow> parties) =>
        CreateList(parties.Select(static party => party.AllSameGroup()).ToList(), isUltra: false, isRaid: true);

    public void OnClickBack() => Close();

    [Bound]
    private ScrollView _list = null!;

    /// <summary>What is earned comes first.</summary>
    private void CreateList(List<GROUP> forces, bool isUltra, bool isRaid)
    {
        List<GROUP> order = isUltra ? [GROUP.MIX, forces[0]] : [.. forces.Where(static force => force != GROUP.NONE)];
        order.AddRange([GROUP.SEIRYU, GROUP.BYAKKO, GROUP.SUZAKU, GROUP.GENBU, GROUP.MIX]);
        foreach (var force in order.Distinct())
        {
            var item = Dialogs.New<SpecialInfoListItem>(_list.Content);
            if (force == GROUP.MIX)
                item.SetData(isUltra ? forces[0] : GROUP.NONE, isUltra: true);
            else
                item.SetData(force, isUltra: false);
            for (int i = 0; i < forces.Count && !isUltra; i++)
                if (forces[i] == force)
                    item.SetGroupBuffDataForParty(i, isRaid);
        }
    }
}
