using Orvane.Core;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.SpeedRun;

/// <summary>One race: who waits at its end, how long it may take, and the player's best.</summary>
public sealed class SpeedRunListItem : Component
{
    /// <param name="onClick">Runs only for whom the race is open.</param>
    public void Initialize(SpeedRunVO speedRunVO, Action<SpeedRunVO> onClick)
    {
        (this.speedRunVO, this.onClick) = (speedRunVO, onClick);
        if (LastEnemy(speedRunVO) is { } boss)
            _enemyUnitIcon.Initialize(boss);
        _title.Text = speedRunVO.name;
        _time.Text = "制限時間 " + speedRunVO.limit_time_str;
        _bestTime.Text = "記録時間 " + speedRunVO.best_time_str;
        _disableGO.Active = !IsOpen;
        _disableText.Text = $"Rank{speedRunVO.requred_rank}で解放";
    }

    public void OnClick()
    {
        if (IsOpen)
            onClick(speedRunVO);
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

    private SpeedRunVO speedRunVO = null!;
    private Action<SpeedRunVO> onClick = null!;

    private bool IsOpen => App.core.playerVO.rank >= speedRunVO.requred_rank;

    private static EnemyUnitMasterVO? LastEnemy(SpeedRunVO run) =>
        run.enemy_group_codes.LastOrDefault() is { } last
        && App.core.enemyGroupMasterVOs.GetValueOrDefault(last)?.enemy_unit_codes.LastOrDefault() is { } enemy
            ? App.core.enemyUnitMasterDic.GetValueOrDefault(enemy)
            : null;
}
