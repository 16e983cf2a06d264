using Orvane.VO;
using Scenes.Shared;

namespace Orvane.SceneController;

/// <summary>Who waits in a battle, with what they fear. The great ones stand apart.</summary>
public sealed class EnemyInfoDialog : DialogBase
{
    public void Initialize(EnemyUnitMasterVO enemyMaster) => Initialize([enemyMaster], [1]);

    /// <param name="enemyNum">How many there are of each.</param>
    public void Initialize(IReadOnlyList<EnemyUnitMasterVO> enemyMasterVOs, IReadOnlyList<int> enemyNum)
    {
        foreach (var (enemy, count) in enemyMasterVOs.Zip(enemyNum))
        {
            var row = enemy.size == EnemyUnitMasterVO.Large ? _bosses : _others;
            row.Active = true;
            Dialogs.New<EnemyIcon>(row).Set(enemy, count);
        }
    }

    public float GetOpenAnimTime() => animSec;

    public void OnClickBack() => Close();

    [Bound]
    private Node _bosses = null!,
        _others = null!;
}
