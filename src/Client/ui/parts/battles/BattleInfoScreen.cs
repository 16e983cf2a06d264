using Orvane.SceneController;

namespace Scenes.Shared;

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

    [Bound]
    protected ForceList _sally = null!;
}
