using System.Numerics;
using Orvane.Battle.UI;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Battle.Unit;

/// <summary>
/// The body of one unit on the field, whatever its side. It follows the engine's records and turns them into motion: a small machine of
/// <see cref="MODE"/>s that the battle steps once a frame.
/// </summary>
public abstract partial class BattleUnitBase : Component
{
    public enum MODE
    {
        NONE = 0,
        LOOP = 1,
        BATTLE_IN = 2,
        BATTLE_IN_WAIT = 3,
        BATTLE_START = 4,
        ATTACK = 5,
        ATTACK_LOOP = 6,
        ABILITY = 7,
        ABILITY_LOOP = 8,
        MAGIC = 9,
        MAGIC_LOOP = 10,
        BATTLE_DEAD = 11,
        BATTLE_DEAD_WAIT = 12,
        BATTLE_DEAD_END = 13,

        /// <summary>Dead, but blows that are on their way are still to be seen.</summary>
        BATTLE_DEAD_SUBSCRIPTION = 14,
        BATTLE_WIN = 15,
        BATTLE_WIN_WAIT = 16,
        JUMP = 17,
        JUMP_LOOP = 18,
        STONE_LOOP = 19,
        DAMAGE = 20,
        DAMAGE_LOOP = 21,
        FINISH = 22,
    }

    public enum SORTINGPRIORITY
    {
        SUBPARTY_01 = 10,
        SUBPARTY_02 = 20,
        BOSS_02 = 30,
        MAINPARTY = 40,
        BOSS_01 = 50,
        NONE = 60,
    }

    /// <summary>A place of a formation; x and y lie on the ground, z is its rank in depth.</summary>
    public sealed record PosAndScaleSet(float x, float y, float z, float scale)
    {
        public Vector3 pos => new(x, y, z);
    }

    public int sortPriority { get; set; }

    public int partyVOBattleKind { get; set; }

    /// <summary>A unit of the rival in a duel.</summary>
    public bool isPvPUnit { get; set; }

    /// <summary>Has changed its shape for the rest of the battle.</summary>
    public bool isMetamorphosis { get; protected set; }

    public UnitVOBase unitVOBase { get; set; } = null!;

    public MODE mode { get; private set; }

    public string modeName => mode.ToString();

    public virtual string unitName => unitVOBase.name;

    public virtual string? unitCode => null;

    public static BattleUnitManager? unitManager => App.core.currentBattle?.unitManager;

    public static BattleUIManager? uiManager => App.core.currentBattle?.uiManager;

    /// <summary>The object that stands in the formation.</summary>
    public virtual Node Root => Node;

    public abstract PosAndScaleSet posAndScale { get; }

    /// <summary>Where an effect stands that concerns its whole party. So far everybody shows his own.</summary>
    public abstract PosAndScaleSet posAndScalePartyEffect { get; }

    public void SetMode(MODE a_mode) => mode = a_mode;

    /// <summary>
    /// One more or one less action is on its way to this unit. Until all have landed its bar stands still, and so does the HP that it shows.
    /// </summary>
    public void SetAttackWaitCount(bool isPlus)
    {
        _attackWaitcount = Math.Max(0, _attackWaitcount + (isPlus ? 1 : -1));
        // A missile may still fly when the battle has been left.
        if (uiManager != null)
            Hud.upperUnitInfoManager.StopUpdate(this, _attackWaitcount != 0);
    }

    /// <summary>Somebody has struck, but nobody has seen it yet.</summary>
    public bool IsAwaitingBlow => _attackWaitcount > 0;

    public bool ReadyCheck() => true;

    /// <summary>Lets go of all that outlives the object.</summary>
    public virtual void Destructor() { }

    /// <summary>A blow has landed; others may still be on their way.</summary>
    public virtual void SeeBlow(int hpLeft) { }

    /// <summary>The HP shown follow those of the engine.</summary>
    public abstract void SyncRealHpWithBattleRealHp();

    /// <summary>Units stand only in a battle that has its field and its display.</summary>
    protected static BattleUnitManager Units => unitManager!;

    protected static BattleUIManager Hud => uiManager!;

    /// <summary>What is fought, and by whom.</summary>
    protected static BattleVO Record => Units.record;

    protected static BattleEffectManager Effects => App.core.currentBattle!.effectManager!;

    protected int _attackWaitcount;

    protected PosAndScaleSet _posAndScale = new(0, 0, 0, 1);

    protected PosAndScaleSet _posAndScalePartyEffect = new(0, 0, 0, 1);
}
