/*
 * Leads from the quest's page to the battle in two steps. The battle button opens the party
 * screen, limited to the number of parties the quest allows, and hands it Go. Go then starts the
 * quest with the units it is given.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.UnitList;

namespace Scenes.World;

// From the file to the parties, and on into the battle.
public partial class QuestInfoScreen
{
    public void OnClickBattleButton()
    {
        var parties = Dialogs.New<PartyEditScreen>();
        // The drop list is the one CreateDropItemList has gathered; until that has run, the party
        // screen gets it empty.
        parties.Initialize(_questMasterVO.code, (int)PartyVO.KINDS.MAIN, _questMasterVO.party_count_limit, Go, dropItemList: _dropItems);
        SceneLoader.Instance.globalMenu.CloseHeader();
        ScreenManager.Open(parties, behindHeader: false, modalTapToClose: true, needReturnStack: true, nonClear: false, backModal: true);
    }

    private void Go(List<int> unitIds, List<int> supportUnitIds) =>
        QuestPlayer.Instance.PlayQuest(
            _questMasterVO,
            unitIds,
            supportUnitIds,
            returnAction: null,
            isRetry: false,
            OpenEventCode ?? "",
            (int)PartyVO.KINDS.MAIN
        );
}
