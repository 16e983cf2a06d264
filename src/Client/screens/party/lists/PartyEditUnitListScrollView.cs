using Orvane.Core;
using Orvane.UI;

namespace Scenes.Shared.UnitList;

/// <summary>Fighters in rows. In an event's tower their gauges and the value that they are sorted by take turns.</summary>
public sealed class PartyEditUnitListScrollView : TableViewController<IntegrationUnitListItemData>
{
    /// <param name="keepsPlace">Keep the place to which the player has scrolled.</param>
    public void Init(List<IntegrationUnitListItemData> rows, bool keepsPlace)
    {
        Initialize(rows, fixedPosition: !keepsPlace);
        if (rows is [{ IsTower: true }, ..])
            UnitIconAnim();
    }

    public void UnitIconAnim()
    {
        sequence?.Stop();
        sequence = null;
        bool hasGauges = App.core.IsEventTowerBattle;
        Fade(hasGauges ? 0 : 1);
        if (!hasGauges || SortStatus.Instance.isUnitStatusNonFead)
            return;
        float interval = _fullIntervalTime * 0.5f;
        sequence = Tween
            .Chain(
                Tween.Number(0, 1, _fadeTime, Fade).After(interval),
                Tween.Number(1, 0, _fadeTime, Fade).After(interval * 2),
                Tween.Number(0, 0, interval, Fade)
            )
            .Repeat()
            .Start();
    }

    protected override void OnDisabled()
    {
        sequence?.Stop();
        sequence = null;
    }

    [Bound]
    private float _fullIntervalTime = 2;

    [Bound]
    private float _fadeTime = 0.3f;

    private Tween? sequence;

    /// <summary>Only cells that exist move.</summary>
    private void Fade(float value)
    {
        for (var cell = Cells.First; cell is not null; cell = cell.Next)
            ((IntegrationUnitListItem)cell.Value).CrossFade(value);
    }
}
