/*
 * Creates a sheet of dialog parts from one template. DialogsSheet fills its items node from a
 * fixed table when it is created, one cell for each row.
 */
using Orvane.SceneController;

namespace Orvane.Tools;

/// <summary>Dialogs, a guided step and the waiting lantern side by side.</summary>
public sealed class DialogsSample : ISample
{
    public void Show(Stage stage) => stage.Assets.Template("templates/samples/Dialogs").Create();
}

public sealed class DialogsSheet : Component
{
    protected override void OnCreated()
    {
        foreach (var (icon, amount, rarity) in rewards)
        {
            var cell = Stage.Assets.Template("templates/parts/ItemCell").Create<RarityFrame>(_items);
            cell.Rarity = rarity;
            cell.Node.Find("Icon")!.Get<Image>()!.Picture = Stage.Assets.Picture("icons/" + icon);
            cell.Node.Find("Amount")!.Get<Label>()!.Text = amount;
        }
    }

    /// <summary>
    /// Each row is icon, amount and rarity: ("orb", "×50", 5) gives the picture icons/orb, the text
    /// as written and rarity 5.
    /// </summary>
    private static readonly (string, string, int)[] rewards =
    [
        ("orb", "×50", 5),
        ("rice", "×1", 3),
        ("coin", "×8,000", 2),
        ("ticket", "×2", 4),
        ("shard", "×12", 3),
        ("jam", "×3", 2),
        ("spoon", "×1", 1),
        ("bookmark", "×4", 2),
    ];

    /// <summary>
    /// Parent of the cells; it must be bound before OnCreated runs.
    /// </summary>
    [Bound]
    private Node _items = null!;
}
