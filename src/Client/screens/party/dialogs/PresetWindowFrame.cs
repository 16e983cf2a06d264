using Orvane.VO;

namespace Scenes.Shared.UnitList;

/// <summary>What stands round the presets: of what kind they are, how many there are, and the button that adds one.</summary>
public sealed class PresetWindowFrame : Component
{
    /// <param name="registerPartyCallBack">The present parties were put aside.</param>
    public void Initialize(
        IReadOnlyList<PartyPresetVO> presetInfoList,
        PresetKindType presetKind,
        CurrentPartyPresetData currentPartyPresetData,
        Action<PartyPresetVO> registerPartyCallBack
    )
    {
        presets = presetInfoList;
        this.presetKind = presetKind;
        current = currentPartyPresetData;
        this.registerPartyCallBack = registerPartyCallBack;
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
        ShowCount();
    }

    public void OnRegisterParty() =>
        PartyPresetDialog.Ask("現在のパーティを登録しますか？", () =>
            PartyPresetDialog.Save(presetKind, current, nextPresetIndex, saved => registerPartyCallBack?.Invoke(saved))
        );

    /// <summary>A preset has come or gone. The next number counts on either way: none is given twice while the dialog is open.</summary>
    public void OnCountChanged()
    {
        nextPresetIndex++;
        ShowCount();
    }

    [Bound]
    private Label _titleText = null!,
        _countText = null!;

    /// <summary>Tells that there is none.</summary>
    [Bound]
    private Node _displayBase = null!;

    private IReadOnlyList<PartyPresetVO> presets = [];
    private PresetKindType presetKind;
    private CurrentPartyPresetData current;
    private Action<PartyPresetVO>? registerPartyCallBack;
    private int nextPresetIndex;

    private void ShowCount()
    {
        _displayBase.Active = presets.Count == 0;
        _countText.Text = $"{presets.Count}件";
    }
}
