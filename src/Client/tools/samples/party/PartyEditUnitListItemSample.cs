using Orvane.Core;
using Orvane.VO;
using Scenes.Shared.UnitList;

namespace Orvane.Tools;

/// <summary>Fighters to be placed: one in the main party, one who supports, one who is hurt, one who can't go, and one who is being replaced.</summary>
public sealed class PartyEditUnitListItemSample : ISample
{
    public void Show(Stage stage)
    {
        sheet = PartSheet.Open(stage);
        Add(new() { getSelectedInfoText = static () => "M" });
        Add(new() { getSelectedInfoText = static () => "支", isEditBattleParty = static () => false });
        Add(new() { filterType = static () => PartyEditScreen.FILTER_TYPE.HP });
        Add(new() { enabled = false });
        Add(new() { getSelectedInfoText = static () => "S1", isDispSelectedCursor = static () => true });
    }

    private PartSheet sheet = null!;
    private int count;

    private void Add(PartyEditUnitListItemData row)
    {
        row.unitVO = App.core.unitVOs[count++];
        row.unitVO.exp = MasterVO.Instance.UnitLevelMasterDic[row.unitVO.job_level].required_exp / 2;
        (row.hp, row.mp) = (row.unitVO.statusVO.hp / 2, row.unitVO.statusVO.mp / 4);
        row.filterType ??= static () => PartyEditScreen.FILTER_TYPE.EXP;
        sheet.Add<PartyEditUnitListItem>().UpdateContent(row);
    }
}
