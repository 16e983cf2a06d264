namespace Orvane.Tools;

/// <summary>The small and large visitors after closing time.</summary>
public sealed class EnemiesSample : ISample
{
    public void Show(Stage stage) => stage.Assets.Template("templates/samples/Enemies").Create();
}

public sealed class EnemiesSheet : SampleSheet
{
    protected override void OnCreated()
    {
        int shown = 0;
        foreach (var (count, floor, size) in shelves)
        {
            float step = 1136f / count;
            for (int i = 0; i < count; i++, shown++)
            {
                var enemy = SampleRows.Enemies[shown];
                var cell = AddCell(step * (i + 0.5f), floor);
                string path = $"gameobject/enemy_chip/{enemy.graphic}/{enemy.graphic}_control";
                Play(cell, "Body", path, "wait").Node.Scale = new(size);
                Write(cell, "Name", enemy.name);
                Draw(cell, "Attribute", SampleRows.AttributeIcon(enemy.attribute_kind));
            }
        }
    }

    /// <summary>How many stand on a shelf, how far below the upper edge, and how much enlarged.</summary>
    private static readonly (int Count, float Floor, float Size)[] shelves = [(6, 128, 1.35f), (6, 330, 1.3f), (4, 602, 1.24f)];
}
