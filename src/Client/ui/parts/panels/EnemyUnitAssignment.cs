using Orvane.VO;

namespace Scenes.Shared;

/// <summary>An enemy's name and resistances. Nothing opens it; players see <see cref="EnemyResistance"/>.</summary>
public sealed class EnemyUnitAssignment : Component
{
    public void SetData(EnemyUnitMasterVO master)
    {
        _enemyNameText.Write(master.name);
        if (_enemyResistance != null)
            _enemyResistance.Initialize(master);
    }

    [Bound(Optional = true)]
    private Label? _enemyNameText;

    [Bound(Optional = true)]
    private EnemyResistance? _enemyResistance;
}
