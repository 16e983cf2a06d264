/*
 * Fills a grid with every fighter in SampleRows.Units, each with its name, attribute and force.
 */
namespace Orvane.Tools;

/// <summary>All fighters, standing and breathing.</summary>
public sealed class FightersSample : ISample
{
    public void Show(Stage stage) => stage.Assets.Template("templates/samples/Fighters").Create();
}

public sealed class FightersSheet : SampleSheet
{
    protected override void OnCreated()
    {
        const int inRow = 7;
        for (int i = 0; i < SampleRows.Units.Count; i++)
        {
            var unit = SampleRows.Units[i];
            var cell = AddCell(81 + i % inRow * 162.3f, 124 + i / inRow * 158);
            // Even numbers play "wait_R" and odd ones "wait". As a row holds seven, an odd number,
            // the two alternate down the columns too.
            Play(cell, "Body", unit.GetChipPath, i % 2 == 0 ? "wait_R" : "wait");
            Write(cell, "Name", unit.name);
            Draw(cell, "Attribute", SampleRows.AttributeIcon(unit.attribute_kind));
            Draw(cell, "Force", SampleRows.ForceIcon(unit.group));
        }
    }
}
