using Orvane.Core;

namespace Orvane.SceneController;

/// <summary>
/// What is open when a backdrop comes moves under it, into the front layers of the main canvas, and returns to its place when the backdrop
/// goes. Backdrops may go in any order.
/// </summary>
internal sealed class Covered
{
    /// <summary>Moves everything that is open under the backdrop that comes now. Hand the cover to <see cref="Return"/> when it goes.</summary>
    /// <param name="isClaimed">False for a cover that the next backdrop takes over.</param>
    public Cover Take(bool isClaimed)
    {
        var cover = new Cover(isClaimed);
        if (covers.Count > 0 && !covers[^1].IsClaimed)
        {
            cover.Moved.AddRange(covers[^1].Moved);
            covers.RemoveAt(covers.Count - 1);
        }
        var screens = ScreenManager.instance;
        MoveOpen(DialogManager.instance.Node, screens.frontDialog, cover);
        MoveOpen(screens.behindHeaderParent, screens.frontScreen, cover);
        MoveOpen(SceneLoader.Instance.globalMenu.DialogHolder, screens.frontScreen, cover);
        MoveOpen(screens.infrontHeaderParent, screens.frontScreen, cover);
        covers.Add(cover);
        return cover;
    }

    public void Return(Cover cover)
    {
        int place = covers.IndexOf(cover);
        if (place < 0)
            return;
        covers.RemoveAt(place);
        // A newer backdrop still lies over it.
        if (place < covers.Count)
            covers[place].Moved.AddRange(cover.Moved);
        else
            foreach (var (moved, parent, index) in cover.Moved)
                if (moved != null)
                {
                    moved.MoveTo(parent);
                    moved.Index = index;
                }
    }

    /// <summary>What is shown anew lies under nothing until the next backdrop comes, whoever has covered it before.</summary>
    public void Release(Node node)
    {
        foreach (var cover in covers)
        {
            int place = cover.Moved.FindIndex(moved => ReferenceEquals(moved.Node, node));
            if (place < 0)
                continue;
            node.MoveTo(cover.Moved[place].Parent);
            cover.Moved.RemoveAt(place);
            return;
        }
    }

    /// <summary>Brings back what was covered without a backdrop of its own.</summary>
    public void ReturnUnclaimed()
    {
        if (covers.Count > 0 && !covers[^1].IsClaimed)
            Return(covers[^1]);
    }

    /// <summary>Destroys what is covered: its backdrops are gone, and so is the scene that it belonged to.</summary>
    public void Clear()
    {
        foreach (var cover in covers)
        foreach (var (moved, _, _) in cover.Moved)
            if (moved != null && moved.ActiveInTree)
                moved.Destroy();
        covers.Clear();
    }

    /// <summary>Whether it lies under a backdrop now and hid the header until that came.</summary>
    public bool LayOverHeader(Node node) =>
        covers.Exists(cover =>
            cover.Moved.Exists(moved =>
                ReferenceEquals(moved.Node, node) && ReferenceEquals(moved.Parent, ScreenManager.instance.infrontHeaderParent)
            )
        );

    internal sealed record Cover(bool IsClaimed)
    {
        public List<(Node Node, Node Parent, int Index)> Moved { get; } = [];
    }

    private readonly List<Cover> covers = [];

    private static void MoveOpen(Node layer, Node front, Cover cover)
    {
        foreach (var open in layer.Children.ToArray())
            if (open.Active)
            {
                cover.Moved.Add((open, layer, open.Index));
                open.MoveTo(front);
            }
    }
}
