using Newtonsoft.Json.Linq;

namespace BattleServer;

/// <summary>A row of an enemy's attack table: the abilities it uses in turn while its HP are in the row's band.</summary>
public sealed class EnemyAi
{
    static readonly RecordBinder<EnemyAi> ATTRIBUTE_NAMES = new()
    {
        { "hp_ratio", static row => ref row.hp_ratio },
        { "attack_indexes", static row => ref row.attack_indexes },
        { "ratio", static row => ref row.ratio },
    };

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
