/*
 * Shows battle effects in a grid, each in a loop. Show creates the template for the common effects
 * and the status signs, and Enter the one for the large effects of special skills, whatever state
 * it is given. Each sheet has its own table of pairs, in which the first text is part of the
 * picture's path and the second is the label.
 */
namespace Orvane.Tools;

/// <summary>The effects of battles, each again and again, and the signs of statuses; those of special skills are a state of their own.</summary>
public sealed class EffectsSample : ISample
{
    public IReadOnlyList<string> States => ["special"];

    public void Show(Stage stage) => stage.Assets.Template("templates/samples/Effects").Create();

    public void Enter(Stage stage, string state) => stage.Assets.Template("templates/samples/SpecialEffects").Create();
}

public sealed class SpecialEffectsSheet : SampleSheet
{
    protected override void OnCreated()
    {
        const int inRow = 5;
        for (int i = 0; i < effects.Length; i++)
        {
            var (effect, name) = effects[i];
            // Five to a row: effect 7 stands in column 2 of row 1, at 568 from the left and 478
            // from the top.
            var cell = AddCell(116 + i % inRow * 226, 162 + i / inRow * 316);
            // The effect's name goes into both the folder and the control's name, so a new row in
            // the table needs a figure that follows this pattern with "_large".
            Play(cell, "Effect", $"gameobject/ec/battle_effect_{effect}_large/battle_effect_{effect}_large_control", "anime_1");
            Write(cell, "Name", name);
        }
    }

    private static readonly (string, string)[] effects =
    [
        ("fire", "火"),
        ("water", "水"),
        ("wind", "風"),
        ("light", "光"),
        ("dark", "闇"),
        ("holy", "天"),
        ("curse", "冥"),
        ("heal", "回復"),
        ("revive", "復活"),
        ("up", "変身"),
    ];
}

public sealed class EffectsSheet : SampleSheet
{
    protected override void OnCreated()
    {
        const int inRow = 6;
        for (int i = 0; i < effects.Length; i++)
        {
            var (effect, name) = effects[i];
            // Six to a row, so the 18 effects fill three rows. Effect 13 stands in column 1 of row
            // 2, at 199 from the left and 526 from the top.
            var cell = AddCell(73 + i % inRow * 126, 114 + i / inRow * 206);
            Play(cell, "Effect", $"gameobject/ec/battle_effect_{effect}/battle_effect_{effect}_control", "anime_1");
            Write(cell, "Name", name);
        }
        foreach (string status in statuses)
        {
            // The signs are copies of one node placed under _statuses; unlike the cells above,
            // they get no position here.
            var sign = _sign.Copy(_statuses);
            sign.Active = true;
            sign.Get<Image>()!.Picture = Stage.Assets.Picture("texture2d/buff_icon/buff_" + status);
        }
    }

    private static readonly (string, string)[] effects =
    [
        ("fire", "火"),
        ("water", "水"),
        ("wind", "風"),
        ("earth", "地"),
        ("light", "光"),
        ("dark", "闇"),
        ("curse", "冥"),
        ("holy", "天"),
        ("heal", "回復"),
        ("up", "強化"),
        ("down", "弱化"),
        ("poison", "毒"),
        ("stun", "気絶"),
        ("silence", "沈黙"),
        ("barrier", "結界"),
        ("revive", "復活"),
        ("special", "FC"),
        ("hit", "打撃"),
    ];

    /// <summary>
    /// Each word is the end of a picture's name, so "leaf" draws buff_leaf, and the order here is
    /// the order in which signs are added. Words must be parted by a single space, since a double
    /// one would yield an empty name.
    /// </summary>
    private static readonly string[] statuses =
    [
        .. "sword_up sword_down shield_up shield_down boot_up boot_down star_up book_up target_up twin_up heart_up leaf drop return".Split(
            ' '
        ),
        .. "dome candle fangs umbrella tower cover magnet ghost cross grow hourglass echo bomb healall fan lantern mirror".Split(' '),
        .. "swap lock mushroom spiral cloud mute chain noleaf broken".Split(' '),
    ];

    [Bound]
    private Node _statuses = null!;

    [Bound]
    private Node _sign = null!;
}
