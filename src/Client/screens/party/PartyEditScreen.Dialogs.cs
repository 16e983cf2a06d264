/*
 * Opens the dialogs behind the party editor's buttons and brings their results back into the rows
 * being edited. Most handlers build a dialog, fill it from the occasion, which decides what
 * applies to the current fight, and open it at once. Recommendations and server presets go through
 * a proxy first and continue in its callback, where the screen may already be gone. Whatever
 * supplies new parties, be it a recommendation, a kept preset or one from the server, ends in
 * ReBuildPartyUnits.
 */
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
        // The lambda reads questMaster when the player confirms, not when the dialog opens, so a
        // quest changed in between would count.
        dialog.Initialize(
            (mainAttribute, attributes, force, isSpecialEffects) =>
                AutoDeploy(mainAttribute, attributes, force, isSpecialEffects, questMaster),
            occasion.Groups,
            occasion.Kind,
            IsSpecialQuest,
            inTutorial,
            IsSpecialScoreAttack
        );
        DialogManager.Open(dialog);
    }

    /// <summary>Has the server put the parties together.</summary>
    public void AutoDeploy(int mainAttrType, List<int> subAttrTypeList, int group, bool isSpecialEffects, QuestMasterVO? quest)
    {
        // The code of the option row of kind max_cost whose kind_num equals the chosen CostLimit;
        // null if no row matches, and outside a special score attack.
        string? option = IsSpecialScoreAttack
            ? SpecialScoreAttack
                .Options.Find(row => row.kind == (int)ScoreOptionMasterVO.KINDS.max_cost && row.kind_num == SpecialScoreAttack.CostLimit)
                ?.code
            : null;
        // The screen's own drop list wins only if it holds something; null and empty alike fall
        // back to what the occasion offers, and if that is null too, null is sent.
        var drops = dropItemList is { Count: > 0 } ? dropItemList : occasion.Finds;
        App.proxy.partyProxy.Recommend(
            partyKind,
            occasion.Code,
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
                // The rows are rebuilt before the tutorial goes on, so that its next step meets
                // the new parties.
                ReBuildPartyUnits(parties);
                ContinueTutorial();
            },
            optionCode: option,
            isSpecialScoreAttack: IsSpecialScoreAttack,
            pvpCode: pvp_code,
            rules: IsSpecialScoreAttack ? SpecialScoreAttack.ChosenRules.ConvertAll(static option => option.code) : null
        );
        // Started beside the request, not in its callback: the callback continues the tutorial
        // only when parties have come.
        if (awaitsDeployment)
            StartRoutine(PointAgainIfRefused());
    }

    public void OnClickOrganizedSetButton()
    {
        // Without presets on the server, the dialog for kept ones opens directly and the method
        // ends here, so no request is sent.
        if (!occasion.HasPresetsOnServer)
        {
            var kept = PresetListDialog.Build();
            kept.Initialize(preset => ReBuildPartyUnits(preset.ToPartyList()), [.. Rows], occasion.Tower);
            DialogManager.Open(kept);
            return;
        }
        // Taken before the request, so the dialog compares against the parties as they stood at
        // the tap.
        var parties = UpdatePartyVOs();
        var current = new CurrentPartyPresetData(
            [.. parties.SelectMany(static party => party.unitIdsFillZero)],
            [.. parties.SelectMany(static party => party.UnitCodesFillEmpty())],
            GetCurrentLeaderUnit()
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

    /// <summary>
    /// A special score attack passes only the first row's own list; otherwise the units of all rows
    /// are joined in row order.
    /// </summary>
    public void OnClickWeaponChangeButton() =>
        OpenEquipment(
            IsSpecialScoreAttack ? _editPartyList[0].spScoreAttackUnitVOList : [.. Rows.SelectMany(static row => row.UnitVOList)],
            OpenRows,
            beginnerKind != BEGINNERBONUS_KIND.NON_BUFF
        );

    public void OnClickSpecialInfoButton()
    {
        var dialog = Dialogs.New<SpecialInfoDialog>();
        occasion.Describe(dialog);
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
        var enemies = occasion.Enemies;
        var dialog = Dialogs.New<EnemyInfoDialog>();
        // The counts run parallel to the enemies: the number at index 2 belongs to the third
        // enemy.
        dialog.Initialize(enemies, enemies.ConvertAll(occasion.CountOf));
        DialogManager.Open(dialog);
    }

    public void OnClickTutorialButton() => DialogManager.Open(TutorialListDialog.Build("PartyEdit"));

    public void OnClickRaidKeyChangeButton()
    {
        var dialog = Dialogs.New<RaidPassChangeDialog>();
        dialog.Initialize();
        DialogManager.Open(dialog);
    }

    public void OnClickCostExpandButton()
    {
        // The order matters: a fixed cost is explained first, even to a player who has already
        // expanded, and the dialog opens only if neither reason applies.
        if (occasion.FixedCost is { } reason)
            ShortMessage.Show(reason);
        else if (App.core.playerVO.isExpandedCost)
            ShortMessage.Show("既にコスト拡張済みです");
        else
            OpenCostExpansion();
    }

    /// <summary>On which place each party's leader stands.</summary>
    private Dictionary<int, int> GetCurrentLeaderUnit() =>
        Rows.ToDictionary(static row => row.GetPartyIndex, static row => row.GetLeaderUnitIndex);

    private void OpenCostExpansion()
    {
        var dialog = Dialogs.New<PartyCostExpandDialog>();
        dialog.Initialize(() =>
        {
            if (this == null)
                return;
            SoundManager.Instance.PlaySE(costExpandEffectSE);
            // Shown anew, its animation begins again.
            _costExpandEffectGO.Active = false;
            _costExpandEffectGO.Active = true;
            // The cost is drawn again here because the expansion changes the limit while the
            // screen stays open.
            SetCostInfo();
        });
        DialogManager.Open(dialog);
    }

    private static readonly SEData costExpandEffectSE = new();
}
