/*
 * Fills the player's own party row and opens the dialogs about the raid and the party.
 * Recommendations and presets both end in Fill, which clears the row, seats the first party given
 * and redraws. The proxies answer through callbacks, so the screen may be gone or the player ready
 * by then, and both are checked before the row changes. Choosing a leader is a mode: one button
 * turns leaderSelectMode on and off and locks the other controls meanwhile.
 */
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.UnitList;

namespace Scenes.Raid;

// The buttons that help with the party, and the choice of its leader.
public sealed partial class RaidLobbyScreen
{
    public void OnClickRecommendButton()
    {
        var dialog = Dialogs.New<AutoDeployDialog>();
        dialog.Initialize(
            AutoDeploy,
            quest.allowed_groups,
            PartyEditScreen.PARTY_KIND_FOR_RAID,
            quest.isSpecialQuest,
            TutorialDatas.KIND.NONE,
            isSpecialScoreAttack: false
        );
        DialogManager.Open(dialog);
    }

    public void OnClickOrganizedSetButton()
    {
        // Taken before the request goes out, so what changes while the answer is awaited is not in
        // it. The leaders are keyed by party index, so two rows with the same index would throw
        // here.
        var current = new CurrentPartyPresetData(
            [.. UpdatePartyVOs().SelectMany(static party => party.unitIdsFillZero)],
            [],
            _editPartyList.ToDictionary(static row => row.GetPartyIndex, static row => row.GetLeaderUnitIndex)
        );
        App.proxy.partyPresetProxy.GetAllPresetPartyInfo(PresetKindType.Raid, presets =>
        {
            if (this == null)
                return;
            var dialog = Dialogs.New<PartyPresetDialog>();
            dialog.Initialize(presets, PresetKindType.Raid, current, Fill);
            DialogManager.Open(dialog);
        });
    }

    public void OnClickWeaponChangeButton() => OpenEquipment(OwnRow.UnitVOList, 1, HasBeginnerBonus);

    public void OnClickEnemyInfoButton()
    {
        var enemies = quest.enemyUnitMasters ?? [];
        var dialog = Dialogs.New<EnemyInfoDialog>();
        // Counts match the enemies by position: the third number belongs to the third enemy.
        dialog.Initialize(enemies, enemies.ConvertAll(enemy => quest.GetEnemyNum(enemy.code)));
        DialogManager.Open(dialog);
    }

    public void OnClickSpecialInfoButton()
    {
        var dialog = Dialogs.New<SpecialInfoDialog>();
        dialog.Initialize(quest);
        DialogManager.Open(dialog);
    }

    public void OnClickGroupInfoButton()
    {
        var dialog = Dialogs.New<GroupBuffInfoDialog>();
        dialog.Initialize(OwnRow, Guests);
        DialogManager.Open(dialog);
    }

    /// <summary>While the leader is chosen, a tap on a fighter makes him one.</summary>
    public void OnCulickLeaderButton()
    {
        leaderSelectMode = !leaderSelectMode;
        foreach (var button in _buttons)
            button.Interactable = !leaderSelectMode;
        // Set apart from the other buttons because only the host may write the comment: for a
        // guest it stays locked when the mode ends, too.
        _raidCommentButton.Interactable = !leaderSelectMode && isOwner;
        _raidComment.ShowBalloon(!leaderSelectMode);
        _selectLeaderBgObject.Active = leaderSelectMode;
        _readyButton.Active = !leaderSelectMode;
        _leaderbuttonText.Text = leaderSelectMode ? "決定" : "リーダー";
        OwnRow.DrawPassiveStageEffect(leaderSelectMode);
    }

    public void OnNoInactive()
    {
        // The message blames readiness, which is not what blocks a tap while a leader is being
        // chosen.
        if (!leaderSelectMode)
            ShortMessage.Show("準備完了後はこの操作はできません。");
    }

    [Bound]
    private PartyDeploymenGroup _partyDeploymenGroup = null!;

    /// <summary>All that rests while a leader is chosen.</summary>
    [Bound]
    private Button[] _buttons = null!;

    /// <summary>Darkens what can't be tapped meanwhile, and tells what to do.</summary>
    [Bound]
    private Node _selectLeaderBgObject = null!;

    [Bound]
    private Label _leaderbuttonText = null!;

    private bool leaderSelectMode;

    private void AutoDeploy(int mainAttribute, List<int> attributes, int force, bool isSpecialEffects)
    {
        // What stands by the party is nobody's to choose but the player's.
        if (!IsEditBattleParty())
            return;
        App.proxy.partyProxy.Recommend(
            partyKind,
            quest.code,
            mainAttribute,
            attributes,
            force,
            isSpecialEffects,
            quest.enemyUnitMasters?.ConvertAll(static enemy => enemy.code),
            dropItemCodeList,
            parties =>
            {
                if (this != null)
                    Fill(parties);
            }
        );
    }

    /// <summary>Who is no longer with the player leaves his place empty.</summary>
    private void Fill(List<PartyVO> parties)
    {
        // An answer may come after the player has got ready; the party must not change under him
        // then. An empty list leaves the row as it was.
        if (parties.Count == 0 || isReady)
            return;
        OwnRow.AllClear();
        // The position in the list is the place in the row: the id at index 2 goes to unitList[2],
        // so there may be no more ids than places.
        foreach (var (place, id) in parties[0].unitIdsFillZero.Index())
            SetUnitToInfo(UnitVO.FindBy(id), OwnRow.unitList[place], isSwap: false, isSupport: false);
        // Comes after the fighters are seated, since clearing the row first would undo it; a
        // negative index sets no leader.
        if (parties[0].leader_index >= 0)
            OwnRow.SetLeaderAbility(parties[0].leader_index);
        UpdatePartyVOs();
        Refresh();
    }
}
