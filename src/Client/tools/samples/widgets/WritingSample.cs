/*
 * Creates the text fields, then opens the letter and fills it through the stage's keyboard, with
 * three marking key presses on top for "marked".
 */
namespace Orvane.Tools;

/// <summary>A field of one line, and one of several.</summary>
public sealed class WritingSample : ISample
{
    public IReadOnlyList<string> States => ["written", "marked"];

    public void Show(Stage stage) => stage.Assets.Template("templates/samples/widgets/Writing").Create();

    public void Enter(Stage stage, string state)
    {
        var letter = stage.Root.Find("LetterField")!.Get<TextField>()!;
        letter.Open();
        // A letter that has text is left as it is, so entering "marked" after "written" does not
        // type it twice.
        if (letter.Text.Length == 0)
            stage.Keyboard.Type(
                "こんばんは。\n今夜は雨なので、傘のある人から順番に返却台へ来てください。灯油はわたしが足しておきます。\n\n館長"
            );
        if (state != "marked")
            return;
        for (int i = 0; i < 3; i++)
            stage.Keyboard.Press(EditKey.Up, marks: true);
    }
}
