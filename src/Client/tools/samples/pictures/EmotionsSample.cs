/*
 * Fills two rows of six portraits, one fighter to a row, with the six moods in the same order. The
 * upper row has plates and the plain clips, the lower one the talking clips without plates.
 */
namespace Orvane.Tools;

/// <summary>The six emotions of two fighters, talking.</summary>
public sealed class EmotionsSample : ISample
{
    public void Show(Stage stage) => stage.Assets.Template("templates/samples/Emotions").Create();
}

public sealed class EmotionsSheet : SampleSheet
{
    protected override void OnCreated()
    {
        for (int i = 0; i < 12; i++)
        {
            var unit = SampleRows.Units[i < 6 ? 6 : 8];
            var cell = AddCell(101 + i % 6 * 186.8f, 144 + i / 6 * 350);
            // For i = 8 this is unit 8 in column 2 of the lower row, playing "story_03_talk".
            Play(cell, "Portrait", unit.face_scene_image_path_none_torn, $"story_0{i % 6 + 1}{(i < 6 ? "" : "_talk")}");
            cell.Find("Plate")!.Active = i < 6;
            Write(cell, "Number", $"{i % 6 + 1}");
            Write(cell, "Name", moods[i % 6].Name);
            Write(cell, "Note", moods[i % 6].Note);
        }
    }

    private static readonly (string Name, string Note)[] moods =
    [
        ("平静", "静かに読書中"),
        ("喜び", "続きが届いた"),
        ("怒り", "頁が折れている"),
        ("悲しみ", "最終巻だった"),
        ("驚き", "犯人は館長"),
        ("照れ", "日記を読まれた"),
    ];
}
