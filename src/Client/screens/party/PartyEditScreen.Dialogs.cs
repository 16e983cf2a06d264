using Orvane.Core;
using Orvane.SceneController;
using Orvane.Sound;
using Orvane.VO;
using Scenes.Raid;

namespace Scenes.Shared.UnitList;

// The buttons that open something, and what comes back from there.
public partial class PartyEditScreen
{
    public void OnClickRecommendButton()
    {
        var dialog = Dialogs.New<AutoDeployDialog>();
        dialog.Initialize(
            (mainAttribute, attributes, force, isSpecialEffects) =>
                AutoDeploy(mainAttribute, attributes, force, isSpecialEffects, questMaster),
            AllowedGroups,
            _kind,
            IsSpecialQuest,
            _inTutorial,
            _isSpecialScoreAttack
        );
        DialogManager.Open(dialog);
    }

    /// <summary>Has the server put the parties together.</summary>
    public void AutoDeploy(int mainAttrType, List<int> subAttrTypeList, int group, bool isSpecialEffects, QuestMasterVO? quest)
    {
        string? option = _isSpecialScoreAttack
            ? SpecialScoreAttack
                .Options.Find(row => row.kind == (int)ScoreOptionMasterVO.KINDS.max_cost && row.kind_num == SpecialScoreAttack.CostLimit)
                ?.code
            : null;
        var drops = _dropItemList is { Count: > 0 } ? _dropItemList : _eventMasterVO?.dropItems ?? quest?.DropItemsWithEvent;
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
            isSpecialScoreAttack: _isSpecialScoreAttack,
            pvpCode: _pvp_code
        );
    }

    public void OnClickOrganizedSetButton()
    {
        if (!IsKeptByServer)
        {
            var kept = Dialogs.New<PresetListDialog>();
            kept.Initialize(preset => ReBuildPartyUnits(preset.ToPartyList()), [.. Rows], _towerVO);
            DialogManager.Open(kept);
            return;
        }
        var parties = UpdatePartyVOs();
        var current = new CurrentPartyPresetData(
            [.. parties.SelectMany(static party => party.unitIdsFillZero)],
            [.. parties.SelectMany(static party => party.UnitCodesFillEmpty())],
            Rows.ToDictionary(static row => row.GetPartyIndex, static row => row.GetLeaderUnitIndex)
        );
        App.proxy.partyPresetProxy.GetAllPresetPartyInfo(presetKind, presets =>
        {
            if (this == null)
                return;
            var dialog = Dialogs.New<PartyPresetDialog>();
            dialog.Initialize(presets, presetKind, current, ReBuildPartyUnits);
            DialogManager.Open(dialog);
        });
    }

    /// <summary>The parties of other battles can be put aside on this device alone.</summary>
    private bool IsKeptByServer => _isSpecialScoreAttack || _kind is (int)PartyVO.KINDS.MAIN or (int)PartyVO.KINDS.TOWER;

    public void OnClickWeaponChangeButton()
    {
        var dialog = Dialogs.New<EquipmentSetDialog>();
        dialog.Initialize(
            _isSpecialScoreAttack ? _editPartyList[0].spScoreAttackUnitVOList : [.. Rows.SelectMany(static row => row.UnitVOList)],
            _partyNum,
            _beginnerKind != BEGINNERBONUS_KIND.NON_BUFF,
            UpdateUnitForMySetChange
        );
        DialogManager.Open(dialog);
    }

    public void OnClickSpecialInfoButton()
    {
        var dialog = Dialogs.New<SpecialInfoDialog>();
        if (_towerVO is not null)
            dialog.Initialize(_towerVO);
        else if (_eventMasterVO is not null)
            dialog.Initialize(_eventMasterVO);
        else
            dialog.Initialize(questMaster!);
        DialogManager.Open(dialog);
    }

    public void OnClickGroupInfoButton()
    {
        var dialog = Dialogs.New<GroupBuffInfoDialog>();
        dialog.Initialize(_editPartyList);
        DialogManager.Open(dialog);
    }

    public void OnClickEnemyInfoButton()
    {
        var quest = questMaster;
        var step = _towerVO?.currentTowerStepMasterVO;
        var enemies = quest?.enemyUnitMasters
            ?? step?.enemyGroupMasterVOs.SelectMany(static group => group.enemyUnitMasterVOs).Distinct().ToList()
            ?? (Beast is { } beast ? [beast] : []);
        var dialog = Dialogs.New<EnemyInfoDialog>();
        dialog.Initialize(
            enemies,
            enemies.ConvertAll(enemy => quest?.GetEnemyNum(enemy.code) ?? _towerVO?.GetEnemyNumforSelectStep(enemy.code, step!) ?? 1)
        );
        DialogManager.Open(dialog);
    }

    /// <summary>The one that several strike, each in a battle of his own.</summary>
    private EnemyUnitMasterVO? Beast =>
        MasterVO.Instance.WorldBossEnemyMasterDic.Find(_code)?.enemyUnitMaster
        ?? MasterVO.Instance.hunting_masters.Find(row => row.code == _code)?.enemy_unit_master;

    public void OnClickTutorialButton() => DialogManager.Open(TutorialListDialog.Build("PartyEdit"));

    public void OnClickRaidKeyChangeButton()
    {
        var dialog = Dialogs.New<RaidPassChangeDialog>();
        dialog.Initialize();
        DialogManager.Open(dialog);
    }

    public void OnClickCostExpandButton()
    {
        if (Season is not null)
            ShortMessage.Show("闘技場のコストは固定されています");
        else if (
            (PartyVO.KINDS)_kind is PartyVO.KINDS.PVP or PartyVO.KINDS.PVP_DEFENSE
            && MasterVO.Instance.event_masters.Exists(IsOpenPvp)
        )
            ShortMessage.Show("PvPイベント中はコスト固定");
        else if (App.core.playerVO.isExpandedCost)
            ShortMessage.Show("既にコスト拡張済みです");
        else
            OpenCostExpansion();
    }

    private void OpenCostExpansion()
    {
        var dialog = Dialogs.New<PartyCostExpandDialog>();
        dialog.Initialize(() =>
        {
            if (this == null)
                return;
            SoundManager.Instance.PlaySE(_costExpandEffectSE);
            // Shown anew, its animation begins again.
            _costExpandEffectGO.Active = false;
            _costExpandEffectGO.Active = true;
            SetCostInfo();
        });
        DialogManager.Open(dialog);
    }

    private static readonly SEData _costExpandEffectSE = new();

    private static bool IsOpenPvp(EventMasterVO row) => row is { isOpen: true, isIncludePvpEvent: true };
}
