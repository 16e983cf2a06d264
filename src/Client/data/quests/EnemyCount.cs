namespace Orvane.VO;

/// <summary>Counts appearances: two groups with one wolf each have two wolves.</summary>
internal static class EnemyCount
{
    public static int Of(string enemyCode, List<EnemyGroupMasterVO>? groups) =>
        groups?.Sum(group => group.enemyUnitMasterVOs.Count(enemy => enemy.code == enemyCode)) ?? 0;
}
