/*
 * Fills three scrolling lists with far more records than the player owns, to be seen at the top,
 * further down, at the end and nearly empty. Show repeats the player's units and items through
 * Times and initializes each list; Enter finds the same lists again by their type and moves or
 * refills them. Below stand the list classes and their cells, whose UpdateContent writes one
 * record into the bound parts.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;

namespace Orvane.Tools;

/// <summary>The three kinds of lists, with more records than anybody owns.</summary>
public sealed class ListsSample : ISample
{
    public IReadOnlyList<string> States => ["scrolled", "end", "short"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        // The 10,000 units are made once and given to both the unit list and the face list.
        var units = Times(App.core.unitVOs, 10_000);
        var items = Times(App.core.items, 500);
        stage.Assets.Template("templates/samples/widgets/Lists").Create();
        List<SampleUnitList>(stage).Initialize(units, fixedPosition: true);
        List<SampleItemList>(stage).Initialize(items, fixedPosition: true);
        List<SampleFaceList>(stage).Initialize(units, fixedPosition: true);
    }

    public void Enter(Stage stage, string state)
    {
        switch (state)
        {
            case "scrolled":
                List<SampleUnitList>(stage).setFirstVerticalPosition(2_345);
                List<SampleItemList>(stage).setFirstVerticalPosition(678);
                break;
            case "end":
                List<SampleUnitList>(stage).FixContentToEnd();
                List<SampleItemList>(stage).FixContentToEnd();
                List<SampleFaceList>(stage).FixContentToEnd();
                break;
            case "short":
                // Initialize is called again on the same list with fewer records. The ranges fail
                // if the player owns fewer than four units or eight items.
                List<SampleUnitList>(stage).Initialize(App.core.unitVOs[..3], fixedPosition: true);
                List<SampleItemList>(stage).Initialize(App.core.items[..8], fixedPosition: true);
                List<SampleFaceList>(stage).Initialize(App.core.unitVOs[..4], fixedPosition: true);
                break;
        }
    }

    /// <summary>
    /// A list is found by its class alone, so each list in the template needs a class of its own.
    /// </summary>
    private static T List<T>(Stage stage)
        where T : Component => stage.Root.GetBelow<T>()!;

    /// <summary>
    /// Goes round the records until count is reached: three records and a count of 7 give 0, 1, 2,
    /// 0, 1, 2, 0. The same objects are repeated, not copied. An empty list fails on the division
    /// by zero as soon as count is above 0.
    /// </summary>
    private static List<T> Times<T>(List<T> records, int count) =>
        [.. Enumerable.Range(0, count).Select(index => records[index % records.Count])];
}

public sealed class SampleUnitList : TableViewController<UnitVO>;

public sealed class SampleItemList : TableViewController<ItemVO>;

/// <summary>
/// Holds the same records as SampleUnitList, but is a separate class so that the search by type can
/// tell the two apart.
/// </summary>
public sealed class SampleFaceList : TableViewController<UnitVO>;

public sealed class SampleUnitRow : TableViewCell<UnitVO>
{
    /// <summary>
    /// Writes to each bound part, so nothing of an earlier record stays behind when a row is given
    /// another one.
    /// </summary>
    public override void UpdateContent(UnitVO itemData)
    {
        _face.Picture = Stage.Assets.Picture(itemData.face_icon_image_path);
        _attribute.Picture = Stage.Assets.Picture(SampleRows.AttributeIcon(itemData.unitMaster.attribute_kind));
        _who.Rarity = itemData.unitMaster.rarity;
        _nameText.Text = itemData.unitMaster.name;
        // DataIndex counts from 0, so the first row reads 1.
        _numberText.Text = $"{DataIndex + 1} 人目　Lv. {itemData.job_level}";
    }

    [Bound]
    private RarityFrame _who = null!;

    [Bound]
    private Image _face = null!;

    [Bound]
    private Image _attribute = null!;

    [Bound]
    private Label _nameText = null!;

    [Bound]
    private Label _numberText = null!;
}

public sealed class SampleItemCell : TableViewCell<ItemVO>
{
    public override void UpdateContent(ItemVO itemData)
    {
        _icon.Picture = Stage.Assets.Picture(itemData.master.asset_bundle_icon_path);
        _amount.Text = itemData.num.ToString();
        // The rarity comes from the place in the list and not from the item, going 1, 2, 3, 4, 5
        // and then 1 again. The frame is fetched from the cell itself, which must therefore carry
        // one.
        Get<RarityFrame>()!.Rarity = 1 + DataIndex % 5;
    }

    [Bound]
    private Image _icon = null!;

    [Bound]
    private Label _amount = null!;
}

public sealed class SampleFaceCell : TableViewCell<UnitVO>
{
    public override void UpdateContent(UnitVO itemData)
    {
        _face.Picture = Stage.Assets.Picture(itemData.face_icon_image_path);
        Get<RarityFrame>()!.Rarity = itemData.unitMaster.rarity;
    }

    [Bound]
    private Image _face = null!;
}
