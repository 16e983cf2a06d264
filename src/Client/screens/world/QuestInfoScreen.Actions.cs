using Orvane.Core;
using Orvane.VO;

namespace Scenes.World;

// From the file into the battle.
public partial class QuestInfoScreen
{
    /// <summary>The party goes as it stands.</summary>
    public void OnClickBattleButton()
    {
        var party = App.core.partyVOs.Find(party => party is { kind: (int)PartyVO.KINDS.MAIN, index: 0 });
        App.core.selectedPartyKind = (int)PartyVO.KINDS.MAIN;
        App.core.selectedPartyVOs = party is null ? [] : [party];
        var units = Enumerable
            .Range(0, PartyVO.MAX_PARTY_UNIT_NUM)
            .Select(place => party?.party_units.Find(unit => unit.unit_index == place)?.unit_id ?? 0)
            .ToList();
        QuestPlayer.Instance.PlayQuest(_questMasterVO, units, [], null, false, OpenEventCode ?? "", (int)PartyVO.KINDS.MAIN);
    }
}
