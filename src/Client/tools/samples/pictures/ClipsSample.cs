/*
 * Plays every clip of one fighter in a grid, with its name and length below. The sample creates
 * the template, and the sheet walks through the clips table, using the first text of each pair for
 * the figure and the second as the label.
 */
namespace Orvane.Tools;

/// <summary>All clips of one fighter side by side, each playing again and again.</summary>
public sealed class ClipsSample : ISample
{
    public void Show(Stage stage) => stage.Assets.Template("templates/samples/Clips").Create();
}

public sealed class ClipsSheet : SampleSheet
{
    protected override void OnCreated()
    {
        const int inRow = 8;
        string sheet = SampleRows.Units.Find(unit => unit.code == "code_unit_3332_01")!.GetChipPath;
        for (int i = 0; i < clips.Length; i++)
        {
            var (clip, name) = clips[i];
            // Eight to a row, so the 23 clips fill three rows, the last with seven. Clip 10 is in
            // column 2 of row 1, at 356.4 from the left and 320 from the top.
            var cell = AddCell(74 + i % inRow * 141.2f, 111 + i / inRow * 209);
            var figure = Play(cell, "Body", sheet, clip + "_R");
            // It rolls back by more than half its height.
            if (clip == "tumble")
                figure.Node.Position += new System.Numerics.Vector2(16, 0);
            Write(cell, "Name", name);
            // The length is asked for without the "_R" that is played, then multiplied by 1000 and
            // rounded: 0.8 for "wait" is written as "wait 800".
            Write(cell, "Note", $"{clip} {figure.LengthOf(clip) * 1000:0}");
        }
    }

    private static readonly (string, string)[] clips =
    [
        ("wait", "待機"),
        ("wait_normal_1", "見まわす"),
        ("wait_normal_2", "のびをする"),
        ("wait_normal_3", "あいさつ"),
        ("walk", "歩く"),
        ("dash", "走る"),
        ("move", "跳び移る"),
        ("attack", "攻撃"),
        ("magic", "魔法"),
        ("damage", "被弾"),
        ("down", "倒れる"),
        ("tumble", "転がる"),
        ("win", "勝利"),
        ("sit", "座る"),
        ("bath", "湯につかる"),
        ("sleep", "眠る"),
        ("dance_1", "踊る"),
        ("dance_2", "はね踊る"),
        ("extra_1", "FC・跳び斬り"),
        ("extra_2", "FC・二段"),
        ("extra_3", "FC・灯り"),
        ("metamorphosis", "変わる"),
        ("change_motion", "変わった"),
    ];
}
