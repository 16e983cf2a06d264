/*
 * Draws fighters as large cards, unit icons and face icons, then one icon for each state an icon
 * can show. CardsSample logs in before it creates the template, because the sheet reads
 * App.core.unitVOs as soon as it is created. The sheet fills the rows by rarity first, and then
 * AddState adds the icons with their words, some changed through the unit before drawing and
 * others through the icon afterwards.
 */
using Orvane.Core;
using Orvane.SceneController;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Orvane.Tools;

/// <summary>Fighters as cards and icons, in every state.</summary>
public sealed class CardsSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        stage.Assets.Template("templates/samples/Cards").Create();
    }
}

public sealed class CardsSheet : Component
{
    protected override void OnCreated()
    {
        foreach (int row in byRarity)
        {
            var unit = App.core.unitVOs[row];
            FillLargeCard(Stage.Assets.Template("templates/parts/LargeCard").Create(_large), unit);
            AddIcon(_icons, unit);
            Stage.Assets.Template("templates/parts/FaceIcon").Create<SimpleUnitIcon>(_icons).Set(unit.unit_code);
        }
        AddState("ふつう");
        AddState("選択中").cursorObject!.Active = true;
        AddState("お気に入り").favoriteIcon!.Node.Active = true;
        AddState("リーダー").LeaderIcon!.Active = true;
        AddState("最大レベル", static unit => unit.job_level = unit.max_level);
        AddState("選べない").SetIconColor(UnitIcon.Unavailable);
        AddState("読み込み中").DisposeLoadSubscription();
        // The flag is set before the first drawing. The icon is then initialized again with a
        // blank master, and its attribute is hidden after that, so that the second drawing comes
        // first.
        var empty = AddState("空き枠", static unit => unit.empty_flg = true);
        empty.Initialize(new VO.UnitMasterVO(), view: false, viewselect: false);
        empty.attributeIcon!.Node.Active = false;
    }

    /// <summary>One fighter of each rarity.</summary>
    private static readonly int[] byRarity = [15, 11, 12, 5, 0];

    [Bound]
    private Node _large = null!;

    [Bound]
    private Node _icons = null!;

    [Bound]
    private Node _states = null!;

    [Bound]
    private Node _stateWord = null!;

    private static UnitIcon AddIcon(Node row, VO.UnitVO unit)
    {
        var icon = App.prefabs.unitIcon.Create<UnitIcon>(row);
        icon.Initialize(unit, (int)UnitSortBalloon.TYPE.LEVEL);
        return icon;
    }

    private UnitIcon AddState(string name, Action<VO.UnitVO>? change = null)
    {
        // The number of children picks the unit, so each new icon moves on to the next one: with n
        // children already there it is unit n + 6. It must be read before AddIcon adds another
        // child.
        var unit = App.core.unitVOs[_states.ChildCount + 6];
        // The change is made to the unit in App.core itself and has to precede AddIcon, which
        // draws from it.
        change?.Invoke(unit);
        var icon = AddIcon(_states, unit);
        var word = _stateWord.Copy(icon.Node);
        word.Active = true;
        word.Get<Label>()!.Text = name;
        return icon;
    }

    /// <summary>
    /// The template must have a part under each name used here, with a Label or Image on it, and a
    /// RarityFrame on the card itself.
    /// </summary>
    private void FillLargeCard(Node card, VO.UnitVO unit)
    {
        var master = unit.unitMaster;
        card.Get<RarityFrame>()!.Rarity = unit.rarity;
        Draw(card, "Picture", "texture2d/unit_card/unit_card_" + master.image_name);
        Draw(card, "Attribute", SampleRows.AttributeIcon(master.attribute_kind));
        Draw(card, "Force", SampleRows.ForceIcon(master.group));
        Draw(card, "Weapon", "icons/kind-" + master.kind);
        Write(card, "NameText", master.name);
        Write(card, "LevelText", $"Lv.{unit.job_level}");
        Write(card, "CostText", $"{unit.cost}");
    }

    private void Draw(Node card, string part, string picture) => card.Find(part)!.Get<Image>()!.Picture = Stage.Assets.Picture(picture);

    private static void Write(Node card, string part, string text) => card.Find(part)!.Get<Label>()!.Text = text;
}
