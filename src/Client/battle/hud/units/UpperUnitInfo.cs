using Orvane.Battle.Unit;
using Orvane.SceneController;

namespace Orvane.Battle.UI;

/// <summary>What floats at a unit on the field: its strength, its statuses, and the name of the skill that it uses.</summary>
public abstract class UpperUnitInfo : Component
{
    /// <summary>Blows are on their way: the bar waits until they land.</summary>
    public void SetIgnoreFlag(bool ignores) => isWaiting = ignores;

    /// <summary>A part of it has found its last place.</summary>
    public bool isMoved { get; set; }

    public BattleSkillWord SkillWord => _skillWord;

    /// <summary>The unit whose bar it is.</summary>
    public BattleUnitBase View { private get; set; } = null!;

    public void Follow()
    {
        if (View == null)
            return;
        Node.Position = Node.Parent!.FromStage(PlaceAt(View));
        PlaceName();
    }

    public virtual void Dispose()
    {
        _buffFrame.Dispose();
        _buffFrame = null!;
    }

    [Bound]
    protected UnitGaugeManager _hpGauge = null!;

    [Bound]
    protected StatusRow _statuses = null!;

    [Bound]
    protected BuffPopUps _buffPopUps = null!;

    [Bound]
    private BattleSkillWord _skillWord = null!;

    protected BattleBuffFrame _buffFrame { get; private set; } = null!;

    protected bool isWaiting { get; private set; }

    protected abstract System.Numerics.Vector2 PlaceAt(BattleUnitBase view);

    /// <summary>The name of its skill stands over it.</summary>
    protected virtual void PlaceName() { }

    protected void InitBuffFrame() => _buffFrame = new(_statuses, _buffPopUps);
}
