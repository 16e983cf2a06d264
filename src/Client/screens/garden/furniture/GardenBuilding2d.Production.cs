using System.Numerics;
using Orvane.Core;
using Orvane.UI;
using Rules.Formulas;

namespace Scenes.Garden;

// What a piece has made while nobody looked, and how long the next one takes.
public sealed partial class GardenBuilding2d
{
    /// <summary>There is something to collect.</summary>
    public bool HasStock => _treasureGO.ActiveInTree;

    /// <summary>Where the sign of what it makes hangs in the room's picture; null without one.</summary>
    public Vector2? SignPlace => _produceParent.Active ? Node.Position + _produceParent.Position : null;

    /// <summary>Counts anew, and again when the next one is ready.</summary>
    public void SetProductionInfo()
    {
        var master = gardenObjectVO.masterVO;
        _produceParent.Active = isOwn && master.isProduceObject && master.produce_interval > 0;
        _nextProduct.Stop();
        if (!_produceParent.Active)
            return;
        var begun = gardenObjectVO.lastProducedAt == DateTime.MinValue ? App.Now : gardenObjectVO.lastProducedAt;
        // At the very moment in which one is ready the clock still stands at zero.
        int count = GardenProduction.Stacks(begun, App.Now.AddTicks(-1), master.produce_interval, master.max_stack_count);
        bool isFull = count >= master.max_stack_count;
        _treasureGO.Active = count > 0;
        _treasureText.Text = count.ToString();
        _maxStackGO.Active = isFull;
        _nextProduct.Node.Active = !isFull;
        if (!isFull)
            _nextProduct.Run(begun.AddMinutes((count + 1) * master.produce_interval), Countdown.Clock, SetProductionInfo);
    }

    /// <summary>A piece that has just come begins now.</summary>
    public void StartProductionTimer()
    {
        if (gardenObjectVO.masterVO.isProduceObject && gardenObjectVO.lastProducedAt == DateTime.MinValue)
            gardenObjectVO.lastProducedAt = App.Now;
        SetProductionInfo();
    }

    /// <summary>Over the piece.</summary>
    [Bound]
    private Node _produceParent = null!;

    [Bound]
    private Countdown _nextProduct = null!;

    [Bound]
    private Node _maxStackGO = null!;

    /// <summary>How many there are.</summary>
    [Bound]
    private Node _treasureGO = null!;

    [Bound]
    private Label _treasureText = null!;
}
