/*
 * Turns a pack's weighted rows into percentages, one for each card in the scroll list and one for
 * each rarity in a single line of text. Initialize does both from the rows it is given.
 */
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.MemorialCard;

/// <summary>What a pack can hold, and how often.</summary>
public sealed class PackInfoDialog : DialogBase
{
    public void Initialize(List<GachaItemMasterVO> gacaItemMasterVOs)
    {
        // Cards and rarities share this divisor, so their figures agree: weights 30, 50 and 20
        // make 100, the first card shows 30.000%, and if the first two share a rarity it shows
        // 80.0%.
        int total = gacaItemMasterVOs.Sum(static row => row.weight);
        SetTotalProbabilityText(gacaItemMasterVOs, total);
        _memorialProbabilityScrollView.Initialize(
            gacaItemMasterVOs.ConvertAll(row => new MemorialProbabilityListItemData(row, total)),
            fixedPosition: true
        );
    }

    public void OnClickConsiderationsDialog() => DialogManager.Open(Dialogs.New<ConsiderationsDialog>());

    [Bound]
    private MemorialProbabilityScrollView _memorialProbabilityScrollView = null!;

    [Bound]
    private Label _totalProbabilityText = null!;

    /// <summary>How often each rarity comes.</summary>
    private void SetTotalProbabilityText(List<GachaItemMasterVO> rows, int total) =>
        _totalProbabilityText.Text = string.Concat(
            rows.GroupBy(static row => row.GetMemorialCardRarity)
                .Select(rarity => $"{rarity.Key}：{(float)rarity.Sum(static row => row.weight) / total:0.0%}　")
        );
}

/// <summary>What there is to know about the odds.</summary>
public sealed class ConsiderationsDialog : DialogBase;
