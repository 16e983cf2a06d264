using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shared.UnitList;

/// <summary>The parties that the player has put aside: to take one out, and to put the present one there.</summary>
public sealed class PartyPresetDialog : DialogBase
{
    /// <summary>All of that kind, as the server has them.</summary>
    public IReadOnlyList<PartyPresetVO> PartyPresetVOList => presets;

    /// <param name="partyPresetVOList">The presets of that kind; the dialog keeps the list up to date.</param>
    /// <param name="currentPartyPresetData">What is put aside.</param>
    /// <param name="onSelectPreset">These parties go instead.</param>
    public void Initialize(
        List<PartyPresetVO> partyPresetVOList,
        PresetKindType presetKind,
        CurrentPartyPresetData currentPartyPresetData,
        Action<List<PartyVO>> onSelectPreset
    )
    {
        presets = partyPresetVOList;
        this.presetKind = presetKind;
        current = currentPartyPresetData;
        this.onSelectPreset = onSelectPreset;
        presets.ForEach(AddRow);
        _window.Initialize(presets, presetKind, current, RegisterPartyCallBack);
    }

    /// <summary>The server has put it aside.</summary>
    public void RegisterPartyCallBack(PartyPresetVO partyPreset)
    {
        presets.Add(partyPreset);
        if (this == null)
            return;
        AddRow(partyPreset);
        _window.OnCountChanged();
    }

    /// <summary>The server has thrown it away.</summary>
    public void DeletePresetCallBack(PartyPresetVO partyPreset)
    {
        presets.Remove(partyPreset);
        if (this != null)
            _window.OnCountChanged();
    }

    /// <summary>Other parties stand there now, or it has another name.</summary>
    public void SavePresetCallBack(PartyPresetVO saved)
    {
        foreach (var preset in presets.Where(preset => preset.party_preset_id == saved.party_preset_id))
            (preset.partyName, preset.partyPresetList) = (saved.partyName, saved.partyPresetList);
    }

    public void OnClickBack() => Close();

    internal static void Ask(string question, Action yes) =>
        DialogManager.Open(YesNoDialog.Build("確認", question, yes, null, "決定", "戻る"));

    internal static void Save(PresetKindType kind, CurrentPartyPresetData parties, int number, Action<PartyPresetVO> saved)
    {
        if (kind == PresetKindType.SpScoreAttack)
            App.proxy.partyPresetProxy.RegisterSpScoreAttackPresetParty(parties, kind, number, saved);
        else
            App.proxy.partyPresetProxy.RegisterParty(parties, kind, number, saved);
    }

    [Bound]
    private PresetWindowFrame _window = null!;

    [Bound]
    private ScrollView _presets = null!;

    private List<PartyPresetVO> presets = [];
    private PresetKindType presetKind;
    private CurrentPartyPresetData current;
    private Action<List<PartyVO>>? onSelectPreset;

    private void AddRow(PartyPresetVO preset) =>
        Dialogs
            .New<PresetListItemBase>(_presets.Content)
            .Initialize(
                preset,
                presetKind,
                current,
                parties =>
                {
                    onSelectPreset?.Invoke(parties);
                    Close();
                },
                SavePresetCallBack,
                () => DeletePresetCallBack(preset)
            );
}
