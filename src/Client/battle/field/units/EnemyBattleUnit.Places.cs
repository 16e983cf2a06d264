using Orvane.Util;
using Orvane.VO;

namespace Orvane.Battle.Unit;

// Where it stands, and how it comes and goes.
public sealed partial class EnemyBattleUnit
{
    public override PosAndScaleSet posAndScale
    {
        get
        {
            var enemy = enemyUnitVO;
            if (enemy.IsLarge && IsAlone)
                return _posAndScale = placeOfOnlyGiant;
            if (enemy.IsLarge)
            {
                bool isFirst = enemy.pos == 1;
                sortPriority = (int)(isFirst ? SORTINGPRIORITY.BOSS_02 : SORTINGPRIORITY.BOSS_01);
                return _posAndScale = isFirst ? placeOfFirstGiant : placeOfSecondGiant;
            }
            if (enemy.pos > 0 && IsBesideBoss)
                return _posAndScale = besideBoss[Math.Min(SmallOnesBefore, besideBoss.Length - 1)];
            return enemy.pos > 0 && enemy.pos < posAndScales.Length ? _posAndScale = posAndScales[enemy.pos] : _posAndScale;
        }
    }

    public override PosAndScaleSet posAndScalePartyEffect => _posAndScalePartyEffect = new(0, 0, 1000, 1);

    public bool IsOneOfTwoBosses => BossesInWave > 1;

    /// <summary>So large that nothing is shown over its face: numbers and names stand beside it.</summary>
    public bool IsGiant => enemyUnitVO.IsLarge && !IsOneOfTwoBosses;

    /// <summary>Where they stand.</summary>
    public float Side => Node.StagePosition.X - besideGiant;

    /// <summary>Others stand before it: what is under its feet would lie on their faces.</summary>
    public bool IsInRear => !enemyUnitVO.IsLarge && _posAndScale.y > front;

    public void SetInitPosition()
    {
        var place = posAndScale;
        // The side of the enemies lies a little nearer than its table says.
        var ground = Ground.At(place.pos - new System.Numerics.Vector3(0, nearer, 0));
        bool isLarge = enemyUnitVO.IsLarge;
        Node.Position = ground with { Y = isLarge ? bossGround + place.pos.Y * bossDepth : ground.Y + roomForBar };
        float size =
            !isLarge ? smallSize
            : IsOneOfTwoBosses ? Math.Min(1, highestOfTwo / Chip.Height)
            : Math.Min(giant, highestAlone / Chip.Height);
        Node.Scale = new(place.scale * size);
        // All take their places anew with each who comes: the others may still be running in.
        if (mode is MODE.LOOP or MODE.NONE && Body.Position == default)
            Chip.Play(ChipController.AnimWait, loop: true);
        Hud.upperUnitInfoManager.SyncUnitInfoPosAndScale(this);
    }

    /// <summary>Shown for the first time.</summary>
    public void ViewEnemy()
    {
        if (viewflg)
            return;
        viewflg = true;
        SetObjectActive(enemyUnitVO.pos > 0);
    }

    public void SetObjectActive(bool active)
    {
        Node.Active = active;
        if (active)
            Hud.upperUnitInfoManager.Show(this);
        else
            Hud.upperUnitInfoManager.Hide(this);
        Hud.buffEffectManager.SetCursorActive(this, active);
        if (active)
            Chip.Play(ChipController.AnimWait, loop: true);
    }

    /// <summary>Hides the enemy, which gives way to what it turns into.</summary>
    public void HideForMutate()
    {
        Node.Active = false;
        SetMode(MODE.BATTLE_DEAD_END);
    }

    private const float smallSize = 1.2f;
    private const float besideGiant = 256;
    private const float nearer = 1.015625f;

    /// <summary>The farthest depth of the places in the first row.</summary>
    private const float front = 1;

    /// <summary>Those in front carry their bar under their feet: it has to stay above the lanterns and cards at the foot of the screen.</summary>
    private const float roomForBar = 56;

    /// <summary>Bosses are seen from head to foot: the nearest stands on the edge of its bar, others little farther back.</summary>
    private const float bossGround = -62;
    private const float bossDepth = 8;

    /// <summary>Whoever faces a whole party alone fills his side of the field, up to the buttons.</summary>
    private const float giant = 1.4f;
    private const float highestAlone = 356;

    /// <summary>Giants side by side leave something to be seen of each other.</summary>
    private const float highestOfTwo = 240;

    /// <summary>By the place that the engine gives it; the first is never used.</summary>
    private static readonly PosAndScaleSet[] posAndScales =
    [
        new(0, 0, 0, 1),
        new(-5.2f, 4, 4012, 0.8f),
        new(-5.4f, 0.4f, 4010, 0.99f),
        new(-8.9f, 3.5f, 4011, 0.85f),
        new(-9.2f, -0.1f, 4013, 1),
    ];

    private static readonly PosAndScaleSet placeOfOnlyGiant = new(-7, 1, 4010, 1);
    private static readonly PosAndScaleSet placeOfFirstGiant = new(-4.9f, 3, 4010, 1);
    private static readonly PosAndScaleSet placeOfSecondGiant = new(-8, 0, 4010, 1);

    /// <summary>Left of the boss's bar, which would cover the places of small ones.</summary>
    private static readonly PosAndScaleSet[] besideBoss = [new(-1.9f, 0.4f, 4010, 0.99f), new(-1.4f, 4.1f, 4012, 0.85f)];

    private bool IsAlone => Group is { enemy_unit_codes.Count: 1 };

    private bool IsBesideBoss => BossesInWave > 0;

    private int BossesInWave => Group?.enemy_unit_codes.Count(IsBoss) ?? 0;

    /// <summary>How many of its wave have a place already.</summary>
    private int SmallOnesBefore => Group?.enemy_unit_codes.Take(enemyUnitVO.pos - 1).Count(static code => !IsBoss(code)) ?? 0;

    private static bool IsBoss(string code) => MasterVO.Instance.EnemyUnitMasterDic[code].size == EnemyUnitMasterVO.Large;

    private EnemyGroupMasterVO? Group => MasterVO.Instance.EnemyGroupMasterDic.GetValueOrDefault(enemyUnitVO.enemy_group_code);
}
