using Orvane.SceneController;
using Scenes.Shared.Icon;

namespace Scenes.World;

/// <summary>The last stop before a battle: who waits there, what can be found, what it costs and who may go.</summary>
public abstract class BattleInfoScreen : ScreenBase
{
    public override void Close()
    {
        base.Close();
        _onCloseCallback?.Invoke();
    }

    public void Leave() => onReturnClick();

    public abstract void OnClickBattleButton();

    public void OnClickEnemyInfoButton() => _enemies.OpenInfo();

    protected Action? _onCloseCallback;

    [Bound]
    protected Label _requiredCost = null!;

    [Bound]
    protected Button _battleButton = null!;

    [Bound]
    protected FindList _drops = null!;

    [Bound]
    protected EnemyList _enemies = null!;

    /// <summary>Only these forces may go; all of them when there are none.</summary>
    protected void SetSallyBallon(List<int>? groups)
    {
        _sally.Active = groups is { Count: > 0 };
        foreach (int group in groups ?? [])
            Dialogs.New<ForceIcon>(_forces).SetIcon(group);
    }

    /// <summary>All finds have been added, if there were any.</summary>
    protected void FinishDrops() => _noDropText.Active = _drops.IsEmpty;

    [Bound]
    private Node _noDropText = null!,
        _sally = null!,
        _forces = null!;
}
