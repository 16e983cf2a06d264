/*
 * Creates the bosses' template, whose sheet fills one cell for each of the last three enemies with
 * a moving body, name, description and attribute.
 */
namespace Orvane.Tools;

/// <summary>The three bosses, and a fighter for their size.</summary>
public sealed class BossesSample : ISample
{
    public void Show(Stage stage) => stage.Assets.Template("templates/samples/Bosses").Create();
}

public sealed class BossesSheet : SampleSheet
{
    protected override void OnCreated()
    {
        // Bosses are known only by their place at the end of the list.
        var bosses = SampleRows.Enemies[^3..];
        for (int i = 0; i < bosses.Count; i++)
        {
            var cell = AddCell(192 + i * 376, 500);
            Play(cell, "Body", $"gameobject/enemy_chip/{bosses[i].graphic}/{bosses[i].graphic}_control", "wait");
            Write(cell, "Name", bosses[i].name);
            // Breaks the line after each full stop, and TrimEnd drops the break after the last.
            Write(cell, "Description", bosses[i].description.Replace("。", "。\n", StringComparison.Ordinal).TrimEnd());
            Draw(cell, "Attribute", SampleRows.AttributeIcon(bosses[i].attribute_kind));
        }
    }
}
