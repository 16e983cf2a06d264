/*
 * Lays out sample fighters on one sheet as soon as its template is created. The first loop shows
 * five fighters in three sizes, one for each rarity from 1 to 5; the second shows five more as
 * cards, each with a different state and its word. Both go through Add, which creates a part from
 * its template, and Fill, which writes the fighter's data into it.
 */
using Orvane.SceneController;

namespace Orvane.Tools;

/// <summary>Fighters as cards and icons, in every state.</summary>
public sealed class CardsSample : ISample
{
    public void Show(Stage stage) => stage.Assets.Template("templates/samples/Cards").Create();
}

public sealed class CardsSheet : Component
{
    protected override void OnCreated()
    {
        for (int i = 0; i < 5; i++)
        {
            var unit = byRarity[i];
            Fill(Add("LargeCard", _large), unit, i + 1);
            Fill(Add("UnitCard", _icons), unit, i + 1);
            Fill(Add("FaceIcon", _icons), unit, i + 1);
        }
        // The states use rows 5 to 9 of the sample units, each with the unit's own rarity. The
        // first state names no part, so its card stays as the template made it.
        for (int i = 0; i < states.Length; i++)
        {
            var card = Add("UnitCard", _states);
            Fill(card, SampleRows.Units[i + 5], SampleRows.Units[i + 5].rarity);
            if (states[i].Part.Length > 0)
                card.Find(states[i].Part)!.Active = true;
            var word = _stateWord.Copy(card);
            // The copy is switched on by itself, so the pattern it comes from may stay hidden.
            word.Active = true;
            word.Get<Label>()!.Text = states[i].Word;
        }
    }

    /// <summary>
    /// Row numbers in the sample units, ordered for display: the fighter at index i is drawn with
    /// rarity i + 1, whatever the unit's own rarity is.
    /// </summary>
    private static readonly VO.UnitMasterVO[] byRarity = [.. new[] { 15, 11, 12, 5, 0 }.Select(row => SampleRows.Units[row])];

    private static readonly (string Part, string Word)[] states =
    [
        ("", "ふつう"),
        ("Chosen", "選択中"),
        ("Favourite", "お気に入り"),
        ("Leader", "リーダー"),
        ("NotAllowed", "選べない"),
    ];

    [Bound]
    private Node _large = null!;

    [Bound]
    private Node _icons = null!;

    [Bound]
    private Node _states = null!;

    [Bound]
    private Node _stateWord = null!;

    private Node Add(string part, Node row) => Stage.Assets.Template("templates/parts/" + part).Create(row);

    /// <summary>
    /// One method serves all three templates because Draw and Write pass over parts that a template
    /// lacks. Only the RarityFrame must be there.
    /// </summary>
    private void Fill(Node card, VO.UnitMasterVO unit, int rarity)
    {
        card.Get<RarityFrame>()!.Rarity = rarity;
        Draw(card, "Face", unit.face_icon_path);
        Draw(card, "Picture", "texture2d/unit_card/unit_card_" + unit.image_name);
        Draw(card, "Attribute", SampleRows.AttributeIcon(unit.attribute_kind));
        Draw(card, "Force", SampleRows.ForceIcon(unit.group));
        Draw(card, "Weapon", "icons/kind-" + unit.kind);
        Write(card, "NameText", unit.name);
        // The level is made up from the rarity: 1 gives Lv.12 and 5 gives Lv.60.
        Write(card, "LevelText", $"Lv.{rarity * 12}");
        Write(card, "Value", $"Lv.{rarity * 12}");
        Write(card, "CostText", $"{unit.cost}");
    }

    private void Draw(Node card, string part, string picture)
    {
        var node = card.Find(part);
        if (node != null)
            node.Get<Image>()!.Picture = Stage.Assets.Picture(picture);
    }

    private static void Write(Node card, string part, string text)
    {
        var node = card.Find(part);
        if (node != null)
            node.Get<Label>()!.Text = text;
    }
}
