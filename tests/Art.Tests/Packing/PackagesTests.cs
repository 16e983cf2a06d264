/*
 * Compares the picture names in the master data with the paths that Packages offers. Each test
 * reads a list from the master folder, builds the paths that its rows call for and looks them up
 * in the shared set Paths. The tests that collect what is missing show those paths when they fail.
 * The last test needs no master data and checks the packages' paths themselves.
 */
using System.Text.Json;

namespace Art.Tests.Packing;

/// Every picture that the master data names is drawn.
public class PackagesTests
{
    /// <summary>
    /// Lookups are case-sensitive, so a path must match to the letter.
    /// </summary>
    static readonly HashSet<string> Paths = [.. Packages.All.Select(package => package.Path)];

    /// List, key, and the paths that a name stands for.
    public static TheoryData<string, string, string[]> Lists =>
        new()
        {
            {
                "unit_masters",
                "code",
                [
                    "figures/gameobject/char_chip/unit_sd_{0}_00/unit_sd_{0}_00_control",
                    "figures/gameobject/battle_scene/unit_bt_{0}_00/unit_bt_{0}_00_control",
                    "figures/gameobject/face_scene/unit_pic_{0}_00/unit_pic_{0}_00",
                    "pictures/texture2d/face_icon/unit_face_{0}",
                    "pictures/texture2d/xb_cutin_chara/unit_cb_{0}_00",
                ]
            },
            { "enemy_unit_masters", "graphic", ["figures/gameobject/enemy_chip/{0}/{0}_control", "pictures/texture2d/enemy_icon/{0}"] },
            { "active_ability_masters", "icon_name", ["pictures/texture2d/skill_icon/{0}"] },
            { "active_ability_masters", "effect", ["figures/gameobject/ec/{0}/{0}_control", "figures/gameobject/ec/{0}_r/{0}_control_r"] },
            { "passive_ability_masters", "icon_name", ["pictures/texture2d/passive_icon/{0}"] },
            { "buff_masters", "image_name", ["pictures/texture2d/buff_icon/{0}"] },
        };

    [Theory]
    [MemberData(nameof(Lists))]
    public void Every_row_has_its_pictures(string list, string key, string[] paths)
    {
        string file = Path.Combine(Folders.Master, list + ".json");
        using var rows = JsonDocument.Parse(
            File.ReadAllText(file),
            new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip }
        );
        // Rows without the key or with an empty name need no picture. Otherwise the prefix
        // "code_unit_" is dropped and the name put in lower case before it fills each pattern:
        // "code_unit_0000_AB" would ask for "pictures/texture2d/face_icon/unit_face_0000_ab" among
        // others.
        var missing = rows
            .RootElement.EnumerateArray()
            .Where(row => row.TryGetProperty(key, out var name) && name.GetString() != "")
            .Select(row => row.GetProperty(key).GetString()!.Replace("code_unit_", "").ToLowerInvariant())
            .Distinct()
            .SelectMany(name => paths.Select(path => string.Format(path, name)))
            .Where(path => !Paths.Contains(path));
        Assert.Empty(missing);
    }

    [Fact]
    public void Who_transforms_has_a_second_figure()
    {
        string file = Path.Combine(Folders.Master, "active_ability_masters.json");
        using var rows = JsonDocument.Parse(
            File.ReadAllText(file),
            new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip }
        );
        // The seven characters after the prefix name the fighter: "code_active_ability_0000_00_01"
        // would give "0000_00". A shorter code makes the slice throw, and so fails the test.
        string[] codes =
        [
            .. rows
                .RootElement.EnumerateArray()
                .Where(row => row.TryGetProperty("is_transform_sd", out var transforms) && transforms.GetBoolean())
                .Select(row => row.GetProperty("code").GetString()!["code_active_ability_".Length..][..7])
                .Distinct(),
        ];
        // Assert.All passes on an empty list, so without this line the test would prove nothing if
        // no row had the flag.
        Assert.NotEmpty(codes);
        Assert.All(codes, code => Assert.Contains($"figures/gameobject/char_chip/unit_sd_{code}_01/unit_sd_{code}_01_control", Paths));
    }

    /// Weapons and furniture have folders of their own.
    [Fact]
    public void Every_item_has_its_picture()
    {
        string file = Path.Combine(Folders.Master, "item_masters.json");
        using var rows = JsonDocument.Parse(
            File.ReadAllText(file),
            new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip }
        );
        // The kind picks the folder, and kind 7 also puts "th_" before the name. Names are not put
        // in lower case here, so a capital letter in the data counts as missing.
        var missing = rows
            .RootElement.EnumerateArray()
            .Select(row => (Kind: row.GetProperty("kind").GetInt32(), Name: row.GetProperty("image_name").GetString()!))
            .Where(item => item.Name != "")
            .Select(item =>
                item.Kind switch
                {
                    1 => $"pictures/texture2d/weapon_icon/{item.Name}",
                    7 => $"pictures/texture2d/garden_thumbnail/th_{item.Name}",
                    _ => $"pictures/texture2d/item_icon/{item.Name}",
                }
            )
            .Where(path => !Paths.Contains(path));
        Assert.Empty(missing);
    }

    /// <summary>
    /// Both sequences must agree in order and length. A capital letter changes an entry on the
    /// left, and a repeated path is dropped there, so either fails. The set Paths could not show a
    /// repetition, as it keeps equal paths once.
    /// </summary>
    [Fact]
    public void Paths_are_lower_case_and_lie_once() =>
        Assert.Equal(
            Packages.All.Select(package => package.Path.ToLowerInvariant()).Distinct(),
            Packages.All.Select(package => package.Path)
        );
}
