/*
 * Shows what skipped battles have brought as table rows that slide in one after another.
 * UpdateContent binds a row's data and asks checkState whether the row is still in STANDBY; if so,
 * the row is parked out of view. OnUpdate then asks the same callback each frame until the state
 * changes, and slides the row in or puts it straight in place. FixContentToEnd scrolls the table
 * to its last rows.
 */
using Orvane.Core;
using Orvane.Extensions;
using Orvane.Sound;
using Orvane.UI;
using Scenes.Common;

namespace Scenes.World;

/// <summary>What one skipped battle has brought, or all of them.</summary>
public sealed record SpeedTicketResultListItemData(
    int money,
    int exp,
    List<(string Item, int Amount)> items,
    int index,
    string indexLabel,
    Func<int, SpeedTicketResultDialog.STATE> checkState
)
{
    public bool last { get; init; }
}

/// <summary>A row of the result; it waits beside the list until its turn has come.</summary>
public sealed class SpeedTicketResultListItem : TableViewCell<SpeedTicketResultListItemData>
{
    /// <summary>
    /// Later rows come in faster, a quarter more speed for each index. Index 0 gives 0.25, so the
    /// 0.1 s slide lasts 0.4 s; index 3 gives 1 and 0.1 s; index 7 gives 2 and 0.05 s.
    /// </summary>
    public static float SpeedScaleFor(int index) => (index + 1) * 0.25f;

    public override void UpdateContent(SpeedTicketResultListItemData itemData)
    {
        record = itemData;
        // A slide still running for an earlier record would go on moving _main after its position
        // is set below.
        slide?.Stop();
        _label.Text = itemData.indexLabel;
        _exp.Text = itemData.exp.NumberWithDelimiter();
        _money.Text = itemData.money.NumberWithDelimiter();
        _rewards.Fill(itemData.items);
        _noItems.Active = itemData.items.Count == 0;
        waits = itemData.checkState(itemData.index) == SpeedTicketResultDialog.STATE.STANDBY;
        _main.Position = waits ? Outside : System.Numerics.Vector2.Zero;
    }

    protected override void OnUpdate()
    {
        if (!waits || record.checkState(record.index) is SpeedTicketResultDialog.STATE.STANDBY)
            return;
        // Cleared before the sound and the slide start, so that they start once and not on every
        // frame.
        waits = false;
        if (record.checkState(record.index) == SpeedTicketResultDialog.STATE.GO)
        {
            SoundManager.Instance.PlaySE(record.last ? treasureSE : listInSE);
            slide = Tween.Place(_main, default, listItemMoveSec / SpeedScaleFor(record.index)).Ease(Easing.ExpoOut).Start();
        }
        else
        {
            // A state that is neither STANDBY nor GO skips sound and movement.
            _main.Position = default;
        }
    }

    protected override void OnDestroyed() => slide?.Stop();

    private const float listItemMoveSec = 0.1f;

    [Bound]
    private Node _main = null!,
        _noItems = null!;

    [Bound]
    private Label _label = null!,
        _exp = null!,
        _money = null!;

    [Bound]
    private RewardStrip _rewards = null!;

    private readonly SEData listInSE = new();
    private readonly SEData treasureSE = new();
    private SpeedTicketResultListItemData record = null!;
    private Tween? slide;
    private bool waits;

    private System.Numerics.Vector2 Outside => new(-2 * Width, 0);
}

/// <summary>The rows of the result.</summary>
public sealed class SpeedTicketResultScrollView : TableViewController<SpeedTicketResultListItemData>
{
    /// <summary>Lets the newest of so many rows be seen.</summary>
    public void FixContentToEnd(int rows)
    {
        // Takes every row to be as tall as the first. Ten rows of 100 with spacing 10 and no
        // padding make 1100; in a view of 600 the content moves to 500. Content shorter than the
        // view stays at 0.
        float height = rows * (GetCellHeightAtIndex(0) + spacingHeight) + padding.Z + padding.W;
        CachedScrollRect.Content.Position = CachedScrollRect.Content.Position with { Y = Math.Max(0, height - Node.Height) };
    }
}
