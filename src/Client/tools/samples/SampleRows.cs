using Orvane.Core;
using Orvane.VO;

namespace Orvane.Tools;

/// <summary>The people and enemies of the master data, for pictures: no login and no server is needed.</summary>
internal static class SampleRows
{
    public static List<UnitMasterVO> Units { get; } = Read("unit_masters").unit_masters;

    /// <summary>Each kind once: of those that come in several strengths one is shown to players.</summary>
    public static List<EnemyUnitMasterVO> Enemies { get; } =
        Read("enemy_unit_masters").enemy_unit_masters.FindAll(enemy => enemy.displayable);

    public static List<ActiveAbilityMasterVO> Skills { get; } = Read("active_ability_masters").active_ability_masters;

    public static string AttributeIcon(int attribute) => "icons/attribute-" + attributes[attribute];

    public static string ForceIcon(int force) => "icons/force-" + forces[force - 1];

    private static readonly Dictionary<int, string> attributes = new()
    {
        [10] = "fire",
        [11] = "water",
        [12] = "wind",
        [20] = "light",
        [21] = "dark",
        [30] = "holy",
        [31] = "curse",
    };

    private static readonly string[] forces = ["corvin", "talvor", "mireth", "quillon"];

    private static MasterVO Read(string list)
    {
        string rows = File.ReadAllText(Path.Combine(ContentFolders.Content, "master", list + ".json"));
        return RecordBinder.Read<MasterVO>($"{{\"{list}\":{rows}}}");
    }
}
