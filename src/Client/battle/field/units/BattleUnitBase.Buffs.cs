using Orvane.Battle.BattleInfo;
using Orvane.Core.AssetBundle;
using static Orvane.VO.ActiveAbilityEffectMasterVO;

namespace Orvane.Battle.Unit;

// The statuses that the unit has, and what each of them does to how it looks and what the display offers.
public abstract partial class BattleUnitBase
{
    /// <summary>Those that are shown.</summary>
    public List<Buff> buffList => x_buffList;

    public float specialUpRatio => UpRatio(BuffKinds.FastSpecial);

    public float mpUpRatio => UpRatio(BuffKinds.Maximize);

    public virtual void BuffNotify(Buff a_info)
    {
        if (a_info.start)
            StartBuff(a_info);
        else
            EndBuff(a_info);
        BuffCheck();
    }

    public virtual void BuffCheck()
    {
        SyncStink();
        SyncStun();
        SyncBerserker();
        SyncPoison();
        SyncSilence();
        SyncBind();
        SyncFog();
        unitVOBase.isInAir = HasBuff(BuffKinds.Invisible);
    }

    public void SyncStink() => unitVOBase.hasStink = HasBuff(BuffKinds.Stink);

    public void SyncStun() => unitVOBase.hasStun = HasBuff(BuffKinds.Stun);

    public void SyncBerserker() => unitVOBase.hasBerserker = HasBuff(BuffKinds.Berserker);

    public void SyncPoison() => unitVOBase.hasPoison = HasBuff(BuffKinds.Poison);

    public void SyncSilence() => unitVOBase.hasSilence = HasBuff(BuffKinds.Silence);

    public void SyncBind() => unitVOBase.hasBind = HasBuff(BuffKinds.Bind);

    public void SyncFog() => unitVOBase.hasFog = HasBuff(BuffKinds.Fog);

    public bool HasBuff(BuffKinds a_buff) => x_buffList.Exists(buff => buff.kind == (int)a_buff);

    /// <summary>Whether the list has one of the same kind, direction and attribute that comes from the same place.</summary>
    public static bool CheckBuffExist(Buff targetBuff, List<Buff> targetBuffList) =>
        targetBuffList.Exists(buff => Matches(buff, targetBuff));

    /// <summary>Turned to stone: neither moves nor acts.</summary>
    public virtual void StartStone() { }

    public virtual void StopStone() { }

    private readonly List<Buff> x_buffList = [];

    /// <summary>The latest that was told of each status, also of those that have ended.</summary>
    private readonly List<Buff> lastestBuffList = [];

    private PassingStatus? stunEffect;
    private PassingStatus? silenceEffect;

    private void StartBuff(Buff notice)
    {
        if (CheckBuffExist(notice, x_buffList))
        {
            UpdateStackBuffList(notice);
            return;
        }
        if (notice is { kind: (int)BuffKinds.DelayDamage, is_begin: false })
            return;
        x_buffList.Add(notice);
        switch ((BuffKinds)notice.kind)
        {
            case BuffKinds.Poison:
                _colorEffect.StartPoison();
                break;
            case BuffKinds.Stun:
                StartStone();
                ShowStatus(ref stunEffect, "battle_effect_0000_43_5");
                break;
            case BuffKinds.Silence:
                ShowStatus(ref silenceEffect, "battle_effect_0000_42_5");
                break;
            case BuffKinds.Invisible when mode is not (MODE.JUMP or MODE.JUMP_LOOP):
                // A blow that has not begun would never land, and its targets would wait for it until the battle is over.
                if (intended != MODE.NONE)
                    ForceInvolkeActionEffect();
                mode = MODE.JUMP;
                break;
            case BuffKinds.Bleeding:
                PlayBleedingEffect(notice.ability_code);
                break;
            default:
                OnBuffChanged(notice);
                break;
        }
    }

    /// <summary>A status that counts is there once more, or once less.</summary>
    private void UpdateStackBuffList(Buff notice)
    {
        int known = x_buffList.FindIndex(buff => Matches(buff, notice));
        if (x_buffList[known].buffMaster is { IsStack: true })
            x_buffList[known] = notice;
    }

    private void EndBuff(Buff notice)
    {
        int known = x_buffList.FindIndex(buff => Matches(buff, notice));
        if (known < 0)
            return;
        int kind = x_buffList[known].kind;
        x_buffList.RemoveAt(known);
        switch ((BuffKinds)kind)
        {
            case BuffKinds.Poison:
                _colorEffect.StopPoison();
                break;
            case BuffKinds.Stun:
                HideStatus(ref stunEffect);
                StopStone();
                if (HasBuff(BuffKinds.Poison))
                    _colorEffect.StartPoison();
                break;
            case BuffKinds.Silence:
                HideStatus(ref silenceEffect);
                break;
            default:
                OnBuffChanged(notice);
                break;
        }
    }

    /// <summary>What concerns the display when it starts as well as when it ends.</summary>
    private void OnBuffChanged(Buff notice)
    {
        switch ((BuffKinds)notice.kind)
        {
            case BuffKinds.MaxHp when notice.actor is { id: > 0 }:
                SyncUnit(notice.actor, null);
                break;
            case BuffKinds.Maximize or BuffKinds.FastSpecial:
                Hud.OnUIUpdateBuff(notice);
                break;
            case BuffKinds.HealAll:
                Hud.panelManager.OnStartOrEndHealAllBuff(this);
                break;
            case BuffKinds.AttackAll:
                Hud.panelManager.OnStartOrEndBuffAttackAll(this);
                break;
        }
    }

    private static bool Matches(Buff known, Buff sought) =>
        known.kind == sought.kind
        && known.buff == sought.buff
        && known.attr == sought.attr
        && (string.IsNullOrEmpty(sought.buff_code) ? known.ability_code == sought.ability_code : known.buff_code == sought.buff_code);

    private float UpRatio(BuffKinds kind)
    {
        foreach (var buff in x_buffList)
            if (buff.kind == (int)kind)
                return (buff.value + 100) / 100f;
        return 1;
    }

    /// <summary>A sign that circles over the unit as long as the status lasts.</summary>
    private void ShowStatus(ref PassingStatus? shown, string effect)
    {
        HideStatus(ref shown);
        var sheet = BattleAssets.Instance.GetAsset<FigureSheet>($"{AssetBundlePaths.effect_chip_path}{effect}/{effect}_Control");
        if (sheet is not null)
            shown = new PassingStatus(Chip, sheet);
    }

    private static void HideStatus(ref PassingStatus? shown)
    {
        shown?.Remove();
        shown = null;
    }
}
