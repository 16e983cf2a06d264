using Newtonsoft.Json.Linq;

namespace BattleServer;

/// <summary>A row of an enemy's attack table: the abilities it uses in turn while its HP are in the row's band.</summary>
public sealed class EnemyAi
{
    static readonly RecordBinder ATTRIBUTE_NAMES = new(typeof(EnemyAi), "hp_ratio", "attack_indexes", "ratio");

    /// <summary>Percent.</summary>
    public int hp_ratio;
    public List<string> attack_indexes = [];

    /// <summary>The row's weight among those of its band.</summary>
    public int ratio;

    public static EnemyAi restore_from(JObject record)
    {
        var row = new EnemyAi();
        ATTRIBUTE_NAMES.Bind(row, record);
        return row;
    }
}
