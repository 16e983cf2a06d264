using Orvane.Core;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.SpeedRun;

/// <summary>One race: who waits at its end, how long it may take, and the player's best.</summary>
public sealed class SpeedRunListItem : Component
{
    public void Initialize(SpeedRunVO speedRunVO)
    {
        if (LastEnemy(speedRunVO) is { } boss)
            _enemyUnitIcon.Initialize(boss);
        _title.Text = speedRunVO.name;
        _time.Text = "制限時間 " + speedRunVO.limit_time_str;
        _bestTime.Text = "記録時間 " + speedRunVO.best_time_str;
        _disableGO.Active = App.core.playerVO.rank < speedRunVO.requred_rank;
        _disableText.Text = $"Rank{speedRunVO.requred_rank}で解放";
    }

    [Bound]
    private EnemyUnitIcon _enemyUnitIcon = null!;

    [Bound]
    private Label _title = null!,
        _time = null!,
        _bestTime = null!,
        _disableText = null!;

    /// <summary>Covers what the player's rank does not open yet.</summary>
    [Bound]
    private Node _disableGO = null!;

    private static EnemyUnitMasterVO? LastEnemy(SpeedRunVO run) =>
        run.enemy_group_codes.LastOrDefault() is { } last
        && App.core.enemyGroupMasterVOs.GetValueOrDefault(last)?.enemy_unit_codes.LastOrDefault() is { } enemy
            ? App.core.enemyUnitMasterDic.GetValueOrDefault(enemy)
            : null;
}
