/*
 * Shows ten portraits in two rows and changes their moods for as long as the sheet runs. OnCreated
 * gathers the figures in portraits, and the routine begun in OnStarted plays new clips on them.
 */
namespace Orvane.Tools;

/// <summary>Ten half figures that breathe, blink and change their mood.</summary>
public sealed class PortraitsSample : ISample
{
    public void Show(Stage stage) => stage.Assets.Template("templates/samples/Portraits").Create();
}

public sealed class PortraitsSheet : SampleSheet
{
    protected override void OnCreated()
    {
        const int inRow = 5;
        for (int i = 0; i < inRow * 2; i++)
        {
            var unit = SampleRows.Units[i];
            var cell = AddCell(120 + i % inRow * 224, 164 + i / inRow * 312);
            portraits.Add(Play(cell, "Portrait", unit.face_scene_image_path_none_torn, "story_01"));
            // Only the first figure is made smaller and moved, to make room for its hat.
            if (i == 0)
                (portraits[0].Node.Scale, portraits[0].Node.Position) = (new(tallHat), new(-4, -8));
            Write(cell, "Name", unit.name);
            Draw(cell, "Attribute", SampleRows.AttributeIcon(unit.attribute_kind));
            Draw(cell, "Force", SampleRows.ForceIcon(unit.group));
        }
    }

    protected override void OnStarted() => StartRoutine(ChangeMoods());

    private const float tallHat = 0.365f;

    private readonly List<Figure> portraits = [];

    private IEnumerator<Wait> ChangeMoods()
    {
        for (int mood = 0; ; mood++)
        {
            yield return Wait.Seconds(3.2f);
            // Neighbours are one mood apart. In round 0 portrait 0 plays story_01 and portrait 1
            // story_02; in round 5 portrait 1 is back at story_01, since 6 % 6 is 0.
            for (int i = 0; i < portraits.Count; i++)
                portraits[i].Play($"story_0{(mood + i) % 6 + 1}", loop: true);
        }
    }
}
