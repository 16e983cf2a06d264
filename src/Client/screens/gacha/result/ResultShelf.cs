using System.Globalization;
using System.Numerics;

namespace Scenes.GachaResult;

/// <summary>Where the things of a draw stand: at first as books on a shelf, of which one after the other is opened, at last side by side in an album.</summary>
public sealed class ResultShelf : Component
{
    /// <summary>Where the book of that index stands, seen from the middle of the screen.</summary>
    public static Vector2 PlaceOf(int index, int count) => new((index - (count - 1) / 2f) * shelfStep, shelfHeight);

    public void Stand(List<FooterGachaRewardListItem> rows)
    {
        this.rows = rows;
        for (int i = 0; i < rows.Count; i++)
            rows[i].Node.Position = OnShelf(i);
        _counter.Active = _albumPage.Active = false;
        _board.Active = true;
        Node.CatchesTaps = false;
    }

    /// <summary>That one stands out while it is looked at.</summary>
    public void Present(int index)
    {
        _counter.Active = rows.Count > 1;
        _counterText.Text = string.Create(CultureInfo.InvariantCulture, $"{index + 1} / {rows.Count}");
        if (index > 0)
            Move(rows[index - 1], OnShelf(index - 1), 1);
        Move(rows[index], OnShelf(index) + new Vector2(0, lift), 1);
    }

    /// <summary>Only once its guest has shown himself: a face on the shelf would tell beforehand who comes.</summary>
    public void Open(int index) => rows[index].Open();

    /// <summary>The first time they fly there from the shelf.</summary>
    public void OpenAlbum()
    {
        if (_albumPage.Active)
            return;
        _counter.Active = _board.Active = false;
        _albumPage.Active = true;
        Node.CatchesTaps = true;
        _leaf.Active = rows.Count == 1;
        _book.Active = rows.Count > 1;
        for (int i = 0; i < rows.Count; i++)
        {
            rows[i].ShowName();
            if (rows.Count == 1)
                Move(rows[i], onLeaf, leafScale);
            else
                Move(rows[i], InAlbum(i), albumScale, i * secondsBetween);
        }
    }

    // Cards on the shelf, and in the album: three and two on each of its pages.
    private const float shelfStep = 110.5f;
    private const float shelfHeight = -232;
    private const float lift = 12;
    private const float albumScale = 1.217f;
    private const float leafScale = 1.8f;
    private const float albumStep = 154;
    private const float albumRow = 210;
    private const float pageMiddle = 258;
    private const int inRow = 3;
    private const float secondsToMove = 0.32f;
    private const float secondsBetween = 0.03f;

    private static readonly Vector2 onLeaf = new(0, 52);

    [Bound]
    private Node _board = null!,
        _book = null!,
        _leaf = null!,
        _albumPage = null!,
        _counter = null!;

    [Bound]
    private Label _counterText = null!;

    private List<FooterGachaRewardListItem> rows = [];

    private Vector2 OnShelf(int index) => PlaceOf(index, rows.Count);

    private Vector2 InAlbum(int index)
    {
        int onLeft = (rows.Count + 1) / 2;
        bool isLeft = index < onLeft;
        (int place, int onPage) = isLeft ? (index, onLeft) : (index - onLeft, rows.Count - onLeft);
        int row = place / inRow;
        int inThisRow = Math.Min(inRow, onPage - row * inRow);
        float middle = isLeft ? -pageMiddle : pageMiddle;
        float x = middle + (place % inRow - (inThisRow - 1) / 2f) * albumStep;
        return new(x, onPage > inRow ? albumRow / 2 - row * albumRow + 42 : 42);
    }

    private static void Move(FooterGachaRewardListItem row, Vector2 place, float scale, float delay = 0) =>
        Tween
            .Together(
                Tween.Place(row.Node, place, secondsToMove).Ease(Easing.CubicOut),
                Tween.Scale(row.Node, scale, secondsToMove).Ease(Easing.CubicOut)
            )
            .After(delay)
            .Start();
}
