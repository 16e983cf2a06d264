using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shared.UnitList;

// The buttons that open something, and what comes back from there.
public partial class PartyEditScreen
{
    public void OnClickRecommendButton() => AutoDeploy(0, [], 0, false, questMaster);

    /// <summary>Has the server put the parties together.</summary>
    public void AutoDeploy(int mainAttrType, List<int> subAttrTypeList, int group, bool isSpecialEffects, QuestMasterVO? quest)
    {
        string? option = _isSpecialScoreAttack
            ? ScoreAttackTermMasterVO
                .OpenSpecialTerm?.GetScoreOptionMasters.Find(row =>
                    row.kind == (int)ScoreOptionMasterVO.KINDS.max_cost && row.kind_num == SpecialScoreAttackStatus.Instance.limit_cost
                )
                ?.code
            : null;
        var drops = _dropItemList is { Count: > 0 } ? _dropItemList : _eventMasterVO?.dropItems;
        App.proxy.partyProxy.Recommend(
            partyKind,
            _code,
            mainAttrType,
            subAttrTypeList,
            group,
            isSpecialEffects,
            quest?.enemyUnitMasters?.ConvertAll(static enemy => enemy.code),
            drops?.ConvertAll(static drop => drop.item_code),
            parties =>
            {
                if (this == null)
                    return;
                ReBuildPartyUnits(parties);
                ContinueTutorial();
            },
            optionCode: option,
            isSpecialScoreAttack: _isSpecialScoreAttack
        );
    }

    public void OnClickRecommendWeaponButton() => NotYet.Tell("おすすめ武器");

    public void OnClickOrganizedSetButton() => NotYet.Tell("プリセット");

    public void OnClickWeaponChangeButton() => NotYet.Tell("装備の変更");

    public void OnClickSpecialInfoButton() => NotYet.Tell("特効の説明");

    public void OnClickGroupInfoButton() => NotYet.Tell("勢力ボーナス");

    public void OnClickEnemyInfoButton() => NotYet.Tell("敵の情報");

    public void OnClickTutorialButton() => DialogManager.Open(TutorialListDialog.Build("PartyEdit"));

    public void OnClickCostExpandButton()
    {
        if ((PartyVO.KINDS)_kind is PartyVO.KINDS.PVP or PartyVO.KINDS.PVP_DEFENSE && MasterVO.Instance.event_masters.Exists(IsOpenPvp))
            ShortMessage.Show("PvPイベント中はコスト固定");
        else if (App.core.playerVO.isExpandedCost)
            ShortMessage.Show("既にコスト拡張済みです");
        else
            NotYet.Tell("コスト拡張");
    }

    private static bool IsOpenPvp(EventMasterVO row) => row is { isOpen: true, isIncludePvpEvent: true };
}
