using System.Globalization;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Orvane.Tools;

/// <summary>Fills parts and rows from tables: one line is one of them, one column one of its objects.</summary>
internal static class SampleTable
{
    /// <summary>The list's first child is its row: as many of it as there are lines.</summary>
    public static void FillRows(this Node screen, string list, string columns, params string[] lines)
    {
        var rows = screen.Find(list)!;
        for (int i = 1; i < lines.Length; i++)
            rows[0].Copy(rows);
        for (int i = 0; i < lines.Length; i++)
            SetAll(rows[i], columns, lines[i]);
    }

    /// <param name="columns">Names, or paths of names; "." is the part itself.</param>
    public static void SetAll(this Node part, string columns, string line)
    {
        foreach (var (name, value) in Split(columns).Zip(Split(line)))
            Set(name.Split('/').Aggregate(part, static (node, step) => step == "." ? node : node.Find(step)!), value);
    }

    /// <summary>
    /// "-" hides the object, "+" shows it. Otherwise it takes what it can show: a text, a picture's path, a gauge's share from 0 to 1, a rarity
    /// from 1 to 5, a fighter by his number (3101), a thing and how many of it (1040_0001 ×3), a skill (3101_01_1_01), or a figure's drawings
    /// and clip (face 3101 story_02).
    /// </summary>
    public static void Set(this Node node, string value)
    {
        if (value is "-" or "+")
            node.Active = value == "+";
        else if (value.Length == 1 && node.Has<RarityFrame>(out var frame))
            frame.Rarity = int.Parse(value, CultureInfo.InvariantCulture);
        else if (node.Has<SimpleUnitIcon>(out var face))
            face.Set(UnitCode(value));
        else if (node.Has<UnitIcon>(out var unit))
            unit.Initialize(UnitCode(value));
        else if (node.Has<ItemIcon>(out var item))
            SetItem(item, value);
        else if (node.Has<SkillIcon>(out var skill))
            skill.SetBy(MasterVO.Instance.ActiveAbilityMasterDic["code_active_ability_" + value]);
        else if (node.Has<Figure>(out var figure))
            SetFigure(figure, value);
        else if (node.Has<Label>(out var label))
            label.Text = value.Replace("\\n", "\n", StringComparison.Ordinal);
        else if (node.Find("Fill") != null)
            node.Find("Fill")!.Get<Image>()!.Fill = float.Parse(value, CultureInfo.InvariantCulture);
        else
            node.Get<Image>()!.Picture = node.Stage.Assets.Picture(value);
    }

    private static string[] Split(string line) => line.Split('|', StringSplitOptions.TrimEntries);

    private static string UnitCode(string number) => $"code_unit_{number}_01";

    private static void SetItem(ItemIcon icon, string value)
    {
        string[] parts = value.Split(" ×");
        int amount = parts.Length > 1 ? int.Parse(parts[1], CultureInfo.InvariantCulture) : 0;
        icon.Initialize("code_item_" + parts[0], icon.Node.Width, amount);
    }

    private static void SetFigure(Figure figure, string value)
    {
        string[] parts = value.Split(' ');
        string path = parts[0] switch
        {
            "face" => $"gameobject/face_scene/unit_pic_{parts[1]}_01_00/unit_pic_{parts[1]}_01_00",
            "chip" => $"gameobject/char_chip/unit_sd_{parts[1]}_01_00/unit_sd_{parts[1]}_01_00_control",
            _ => $"gameobject/enemy_chip/enemy_{parts[1]}/enemy_{parts[1]}_control",
        };
        figure.Sheet = figure.Stage.Assets.Figure(path);
        figure.Play(parts[2], loop: true);
    }
}
