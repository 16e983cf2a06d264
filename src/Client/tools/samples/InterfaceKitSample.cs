/*
 * Builds a sheet of interface parts from small tables when its template is created. Signs are
 * copied from a cell on the sheet itself, while faces, items and round buttons come from part
 * templates; the gauges are set to fixed shares. The held buttons are dressed up later, in
 * OnStarted. Parts are found by name, and a missing one fails at once, so names in the templates
 * and here must change together.
 */
using Orvane.SceneController;

namespace Orvane.Tools;

/// <summary>Every control of the house on one sheet, to look at and to try.</summary>
public sealed class InterfaceKitSample : ISample
{
    public void Show(Stage stage) => stage.Assets.Template("templates/samples/InterfaceKit").Create();
}

public sealed class InterfaceKitSheet : Component
{
    protected override void OnCreated()
    {
        foreach (var (sign, word) in attributes)
            AddSign(_attributes, $"icons/attribute-{sign}", word, 43);
        foreach (var (sign, word) in forces)
            AddSign(_forces, $"icons/force-{sign}", word, 86);
        ShowRarities();
        foreach (var (icon, word, badge) in doors)
            AddDoor(icon, word, badge);
        // Shares of the whole gauge: 0.72 fills 72 percent of it.
        SetFill("Hp", 0.72f);
        SetFill("Mp", 0.45f);
        SetFill("Low", 0.16f);
        SetFill("Stamina", 0.83f);
    }

    protected override void OnStarted()
    {
        // The names are put together here: "Primary" looks for a node called "PrimaryHeld".
        foreach (string kind in new[] { "Primary", "Second", "Danger" })
            HoldForShow(Node.Find(kind + "Held")!.Get<Button>()!);
    }

    private static readonly (string, string)[] attributes =
    [
        ("fire", "火"),
        ("water", "水"),
        ("wind", "風"),
        ("earth", "地"),
        ("holy", "天"),
        ("light", "光"),
        ("dark", "闇"),
        ("curse", "冥"),
    ];

    private static readonly (string, string)[] forces =
    [
        ("mireth", "ミレス"),
        ("talvor", "タルヴォル"),
        ("corvin", "コルヴィン"),
        ("quillon", "クイロン"),
    ];

    private static readonly (string, string, string)[] doors =
    [
        ("map", "世界地図", ""),
        ("garden", "庭", "!"),
        ("mission", "ミッション", "5"),
        ("gift", "贈り物", "12"),
        ("mail", "手紙", ""),
    ];

    /// <summary>
    /// The order carries the rarity: the entry at index 0 is shown with rarity 1 and the one at
    /// index 4 with rarity 5.
    /// </summary>
    private static readonly (string Face, string Item, string Amount)[] rarities =
    [
        ("3242_01", "spoon", "×1"),
        ("3231_01", "jam", "×3"),
        ("3302_01", "rice", "×12"),
        ("3312_01", "ticket", "×2"),
        ("3101_01", "orb", "×50"),
    ];

    [Bound]
    private Node _attributes = null!;

    [Bound]
    private Node _forces = null!;

    [Bound]
    private Node _signCell = null!;

    [Bound]
    private Node _faces = null!;

    [Bound]
    private Node _items = null!;

    [Bound]
    private Node _round = null!;

    /// <summary>
    /// The width is set for each copy, as one pattern serves both rows. Eight attributes of 43 and
    /// four forces of 86 both come to 344, before any gaps.
    /// </summary>
    private void AddSign(Node row, string picture, string word, float width)
    {
        var cell = _signCell.Copy(row);
        cell.Active = true;
        cell.Width = width;
        cell.Find("Icon")!.Get<Image>()!.Picture = Stage.Assets.Picture(picture);
        cell.Find("Word")!.Get<Label>()!.Text = word;
    }

    private void ShowRarities()
    {
        for (int i = 0; i < rarities.Length; i++)
        {
            var face = Stage.Assets.Template("templates/parts/FaceIcon").Create<RarityFrame>(_faces);
            face.Rarity = i + 1;
            face.Node.Find("Face")!.Get<Image>()!.Picture = Stage.Assets.Picture("texture2d/face_icon/unit_face_" + rarities[i].Face);
            var item = Stage.Assets.Template("templates/parts/ItemCell").Create<RarityFrame>(_items);
            item.Rarity = i + 1;
            // Starts three further on, so the five faces bear the attributes from earth to curse,
            // index 3 to 7. That is the end of the table: a sixth rarity would need another choice
            // here.
            face.Node.Find("Attribute")!.Get<Image>()!.Picture = Stage.Assets.Picture("icons/attribute-" + attributes[i + 3].Item1);
            item.Node.Find("Icon")!.Get<Image>()!.Picture = Stage.Assets.Picture("icons/" + rarities[i].Item);
            item.Node.Find("Amount")!.Get<Label>()!.Text = rarities[i].Amount;
        }
    }

    private void AddDoor(string icon, string word, string badge)
    {
        var door = Stage.Assets.Template("templates/parts/RoundButton").Create(_round);
        door.Find("Icon")!.Get<Image>()!.Picture = Stage.Assets.Picture("icons/" + icon);
        door.Find("Word")!.Get<Label>()!.Text = word;
        // An empty badge hides the whole mark, so the empty count written below is not seen.
        door.Find("Badge")!.Active = badge.Length > 0;
        door.Find("Count")!.Get<Label>()!.Text = badge;
        // Each call has its own word, so each button says its own.
        door.Get<Button>()!.Click.Add(() => Say(word));
    }

    private void SetFill(string gauge, float share) => Node.Find(gauge)!.Find("Fill")!.Get<Image>()!.Fill = share;

    /// <summary>Looks as if a finger lay on it.</summary>
    private static void HoldForShow(Button button)
    {
        // Only the looks change: the picture for a pressed button is put in, and the children are
        // moved by the button's Sink to match. The button itself is not pressed, and nothing here
        // undoes it.
        button.Get<Image>()!.Picture = button.Down;
        foreach (var child in button.Node.Children)
            child.Position -= new System.Numerics.Vector2(0, button.Sink);
    }

    private void Say(string word) => ShortMessage.Show(word);
}
