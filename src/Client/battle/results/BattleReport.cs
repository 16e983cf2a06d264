using Orvane.Core;
using Orvane.VO;

namespace Orvane.Battle;

/// <summary>Who dealt, took and healed how much, for the whole battle or for each blow.</summary>
public sealed class BattleReport : Component
{
    public void Initialize(List<BattlePartyVO> battlePartyVOs, BattleReportVO report, bool isRaid)
    {
        rows.Clear();
        // Who hunts with his alliance brings all parties himself.
        bool hasPlayers = isRaid && battlePartyVOs.DistinctBy(static party => party.player_id).Count() == battlePartyVOs.Count;
        for (int i = 0; i < _columns.Length; i++)
        {
            _columns[i].ClearChildren();
            _partyNameTexts[i].Text = i < battlePartyVOs.Count ? NameOf(battlePartyVOs[i], i, hasPlayers) : "--";
            foreach (var unit in i < battlePartyVOs.Count ? battlePartyVOs[i].unitVOs : [])
            {
                var row = _reportUnitListItemPrefab.Create<ReportUnitListItem>(_columns[i]);
                row.Initialize(unit, report);
                rows.Add(row);
            }
        }
        ShowValues();
    }

    public void Show() => Node.Active = true;

    public void OnClickClose() => Node.Active = false;

    public void SumAverageToggleChanged()
    {
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SELECT);
        ShowValues();
    }

    protected override void OnEnabled() => App.SetAndroidBackAction(OnClickClose);

    protected override void OnDisabled() => App.DropAndroidBackAction(OnClickClose);

    [Bound]
    private Label[] _partyNameTexts = null!;

    [Bound]
    private Node[] _columns = null!;

    [Bound]
    private Template _reportUnitListItemPrefab = null!;

    /// <summary>On for sums, off for averages.</summary>
    [Bound]
    private Toggle _sumToggle = null!;

    private readonly List<ReportUnitListItem> rows = [];

    /// <summary>When the second party stayed empty, the second in the battle was the third.</summary>
    private static string NameOf(BattlePartyVO party, int index, bool hasPlayers) =>
        hasPlayers ? party.player_name
        : index == 0 ? "Main"
        : index == 1 && App.core.selectedPartyVOs is not [_, { unitVOs.Count: 0 }, { unitVOs.Count: > 0 }, ..] ? "Sub 1"
        : "Sub 2";

    private void ShowValues()
    {
        foreach (var row in rows)
            row.toggleSumAverage(_sumToggle.IsOn);
        Mark(static row => row.Dealt);
        Mark(static row => row.Taken);
        Mark(static row => row.Healed);
    }

    /// <summary>The highest of all lies on golden paper.</summary>
    private void Mark(Func<ReportUnitListItem, ReportUnitListItem.Value> value)
    {
        var best = rows.Select(value).MaxBy(static number => number.Shown);
        if (best is { Shown: > 0 })
            best.MarkBest();
    }
}
