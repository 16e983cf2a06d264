using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared.UnitList;

internal sealed class QuestOccasion(string code, int kind, int partyNum) : Occasion(code, kind)
{
    public override PresetKindType PresetKind => partyNum == PartyVO.MAX_PARTY_NUM ? PresetKindType.Solo : PresetKindType.Exhibition;

    public override bool HasPresetsOnServer => true;
}

/// <summary>What the host or a guest of a raid's room brings.</summary>
internal sealed class RaidOccasion(string code, int kind) : Occasion(code, kind)
{
    /// <summary>Each raid has a party of its own.</summary>
    public override int PartyKind => int.Parse(Quest!.target_codes[0]);

    public override PresetKindType PresetKind => PresetKindType.Raid;

    /// <summary>The raid's room shows the same ones.</summary>
    public override bool HasPresetsOnServer => true;

    /// <summary>What a raid costs is told before, and differs for the host and his guests.</summary>
    public override (ItemMasterVO Item, int Count)? Entry => null;
}

/// <summary>A quest against time. No screen opens it.</summary>
internal sealed class SpeedRunOccasion(string code, int kind) : Occasion(code, kind)
{
    public override string Room => contest;

    public override PresetKindType PresetKind => PresetKindType.Solo;
}

/// <summary>Only the greatest damage of a single battle counts.</summary>
internal sealed class DamageOccasion(string code, int kind) : Occasion(code, kind)
{
    public override string Title(string? given) => "ダメランクエスト";

    public override PresetKindType PresetKind => PresetKindType.TotalDamageRanking;
}
