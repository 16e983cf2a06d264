using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shared.UnitList;

/// <summary>The parties that the player has put aside: to take one out, and to put the present one there.</summary>
public sealed class PartyPresetDialog : DialogBase
{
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
        nextPresetIndex = presets.Count == 0 ? 0 : presets.Max(static preset => preset.party_preset_id) + 1;
        _titleText.Text = presetKind switch
        {
            PresetKindType.Raid => "レイド編成セット",
            PresetKindType.WorldBoss => "ワールドボス編成セット",
            PresetKindType.MageWars => "ガーディアン編成セット",
            PresetKindType.PVP => "闘技場編成セット",
            PresetKindType.PVPDefense => "防衛編成セット",
            PresetKindType.ScoreAttack => "スコアタ編成セット",
            PresetKindType.SpScoreAttack => "イベント編成セット",
            _ => "編成セット",
        };
        presets.ForEach(AddRow);
        ShowCount();
    }

    public void OnRegisterParty() => Ask("現在のパーティを登録しますか？", () => Save(presetKind, current, nextPresetIndex, saved =>
            {
                nextPresetIndex++;
                presets.Add(saved);
                if (this == null)
                    return;
                AddRow(saved);
                ShowCount();
            }));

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
    private Label _titleText = null!,
        _countText = null!;

    /// <summary>Tells that there is none.</summary>
    [Bound]
    private Node _displayBase = null!;

    [Bound]
    private ScrollView _presets = null!;

    private List<PartyPresetVO> presets = [];
    private PresetKindType presetKind;
    private CurrentPartyPresetData current;
    private Action<List<PartyVO>>? onSelectPreset;

    /// <summary>Counts on with each preset that comes or goes: no number is given twice while the dialog is open.</summary>
    private int nextPresetIndex;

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
                () =>
                {
                    presets.Remove(preset);
                    nextPresetIndex++;
                    if (this != null)
                        ShowCount();
                }
            );

    private void ShowCount()
    {
        _displayBase.Active = presets.Count == 0;
        _countText.Text = $"{presets.Count}件";
    }
}
