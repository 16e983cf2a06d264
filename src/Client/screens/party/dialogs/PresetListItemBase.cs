/*
 * Shows one stored preset as a row and lets the player apply, overwrite, rename or delete it.
 * Applying, overwriting and deleting ask first through PartyPresetDialog; all but applying then go
 * to the server, and the row and the dialog's list change only on its answer. The row and that
 * list hold the same preset object, so a change to it reaches both. Show redraws name, power and
 * faces after a change, and UnitOf picks the fighter for a slot according to the preset's kind.
 */
using Orvane.Core;
using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shared.UnitList;

/// <summary>One party that was put aside: its name, its power and the faces of its first party.</summary>
public sealed class PresetListItemBase : Component
{
    public void Initialize(
        PartyPresetVO partyPresetVO,
        PresetKindType presetKind,
        CurrentPartyPresetData currentPartyPresetData,
        Action<List<PartyVO>> onSelectPreset,
        Action<PartyPresetVO> savePresetCallBack,
        Action deletePresetCallBack
    )
    {
        preset = partyPresetVO;
        this.presetKind = presetKind;
        current = currentPartyPresetData;
        this.onSelectPreset = onSelectPreset;
        this.savePresetCallBack = savePresetCallBack;
        this.deletePresetCallBack = deletePresetCallBack;
        Show();
    }

    /// <summary>
    /// The parties are built only on consent, from the preset as it is then.
    /// </summary>
    public void OnSelectParty() =>
        PartyPresetDialog.Ask(Called + "を現在のパーティに適用しますか？", () => onSelectPreset?.Invoke(preset.ToPartyList()));

    public void OnSaveParty() =>
        PartyPresetDialog.Ask(Called + "を現在のパーティで上書きしますか？", () =>
            PartyPresetDialog.Save(presetKind, current, preset.party_preset_id, saved =>
            {
                // The callback has to come before Show: it copies the saved name and parties into
                // the listed preset, which is the object this row draws.
                savePresetCallBack?.Invoke(saved);
                Show();
            })
        );

    public void OnPartyNameEdit()
    {
        var dialog = Dialogs.New<PresetNameChangeDialog>();
        dialog.Initialize(OnSubmitPresetName, preset.partyName);
        DialogManager.Open(dialog);
    }

    public void OnSubmitPresetName(string newPresetName) =>
        App.proxy.partyPresetProxy.ChangePresetName(presetKind, preset.party_preset_id, newPresetName, () =>
        {
            // Set even if the row is gone, since the dialog's list holds the same object; Show
            // then does nothing.
            preset.partyName = newPresetName;
            Show();
        });

    public void OnDeleteParty() =>
        PartyPresetDialog.Ask(Called + "を削除しますか？", () =>
            App.proxy.partyPresetProxy.DeletePartyPreset(presetKind, preset.party_preset_id, () =>
            {
                // The list drops the preset first, whether or not the row still exists; only
                // removing the node needs the row.
                deletePresetCallBack?.Invoke();
                if (this != null)
                    Node.Remove();
            })
        );

    /// <summary>All of its parties count.</summary>
    public void DisplayTotalPower(PartyPresetVO partyPresetVO) =>
        _totalPowerText.Write(partyPresetVO.AllPartyUnitList().Sum(slot => UnitOf(slot)?.power ?? 0));

    /// <summary>The faces of the main party.</summary>
    public void CreateUnitIcon(PartyPresetVO partyPresetVO)
    {
        _unitIconHolder.ClearChildren();
        // Null and an empty list both end here, with the old faces already cleared.
        if (partyPresetVO.partyPresetList is not [var main, ..])
            return;
        // A slot whose fighter is gone gets no face, just as it counts 0 towards the total power.
        foreach (var slot in main.party_units)
            if (UnitOf(slot) is { } unit)
                Dialogs
                    .New<IntegrationUnitListItem>(_unitIconHolder)
                    .UpdateContent(
                        new IntegrationUnitListItemData
                        {
                            unitVO = unit,
                            situation = IntegrationUnitListItemData.eSITUATION.PrisetParty,
                            status = (int)UnitSortBalloon.TYPE.LEVEL,
                            isLeader = slot.unit_index == main.leader_index,
                        }
                    );
        // Runs after the loop because it needs the icons to exist; those without a status text are
        // passed over.
        foreach (var icon in _unitIconHolder.GetAllBelow<UnitIcon>())
            if (icon.statusText != null)
                icon.statusText.Node.Scale = new(levelScale);
    }

    [Bound]
    private Label _partyNameText = null!,
        _totalPowerText = null!;

    [Bound]
    private Node _unitIconHolder = null!;

    /// <summary>The faces are small, and their levels are still to be read.</summary>
    private const float levelScale = 1.5f;

    private PartyPresetVO preset = null!;

    /// <summary>What a question calls it: not every preset has a name.</summary>
    private string Called => string.IsNullOrEmpty(preset.partyName) ? "この編成" : preset.partyName.Untagged();

    private PresetKindType presetKind;
    private CurrentPartyPresetData current;
    private Action<List<PartyVO>>? onSelectPreset;
    private Action<PartyPresetVO>? savePresetCallBack;
    private Action? deletePresetCallBack;

    private void Show()
    {
        if (this == null)
            return;
        _partyNameText.Text = preset.partyName;
        DisplayTotalPower(preset);
        CreateUnitIcon(preset);
    }

    /// <summary>Null for somebody who is no longer there.</summary>
    private UnitVO? UnitOf(PartyUnitVO slot) => presetKind == PresetKindType.SpScoreAttack ? slot.GetSpScoreAttackUnitVO() : slot.unitVO;
}
