using Orvane.Core.Tutorial;
using Orvane.VO;

namespace Orvane.Core;

// Which battles are fought here and which on the battle server.
public sealed partial class QuestPlayer
{
    public void PlayBattle(List<int> unitIds, List<int> supportUnitIds, string event_code, int partyKind) => NotYet.Tell("戦闘");

    private void PlayTowerBattle(TowerVO tower, List<int> unitIds) => NotYet.Tell("塔");

    /// <summary>The login's answer says which kinds the battle server runs; lessons are never among them.</summary>
    internal static bool IsOnServer(QuestMasterVO quest) =>
        !TutorialDatas.GetTutorialQuestCodes.Contains(quest.code)
        && (QuestMasterVO.KIND)quest.kind switch
        {
            QuestMasterVO.KIND.MAIN => App.core.isServerForMainBattle,
            QuestMasterVO.KIND.SUB => App.core.isServerForSubBattle,
            QuestMasterVO.KIND.FREE or QuestMasterVO.KIND.EVENT_STORY => App.core.isServerForFreeBattle,
            _ => false,
        };
}
