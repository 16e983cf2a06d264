using System.Numerics;
using Orvane.Battle.BattleInfo;
using Orvane.Core.AssetBundle;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Battle.Unit;

/// <summary>A fighter out of somebody's party: on the player's side, or on the rival's in a duel.</summary>
public abstract class PartyBattleUnit : BattleUnitBase
{
    /// <summary>0 for the main party, also for everybody else's.</summary>
    public int party_index;

    public int party_unit_index = -1;

    public UnitVO unitVO { get; protected set; } = null!;

    public BattlePartyVO battlePartyVO { get; protected set; } = null!;

    public PlayerBattleUnitInfo info => keptInfo ??= new(this);

    /// <summary>Runs after each record that was taken over.</summary>
    public Action? onSyncUnit { get; set; }

    /// <summary>The row of the unit's party among those that share the field; −1 before it has one.</summary>
    public int partyOrder { get; protected set; } = -1;

    /// <summary>The place to which it always comes back.</summary>
    public Vector2 basePosition { get; protected set; }

    public override Node Root => parent;

    /// <summary>What its party's leader gives to all.</summary>
    public PassiveAbilityMasterVO? GetPassiveAbilityMaster() => PassiveAbilityMasterVO.Find(battlePartyVO.selected_passive_ability_code);

    /// <summary>How long its skills take to recover.</summary>
    public abstract void AbilityInfo(List<Ability>? abilities);

    public override void SyncUnit(BattleInfo.Unit a_unit, Buff? buffInfo)
    {
        if (IsOldNews(a_unit, buffInfo))
            return;
        if (a_unit.real_hp > 0 && unitVO.battle_real_hp == 0)
        {
            Utils.Log($"リレイズ処理 unitVO.battle_real_hp = {unitVO.battle_real_hp} a_unit.real_hp = {a_unit.real_hp}");
            Reraise(a_unit.real_hp);
        }
        TakeRecord(a_unit);
        onSyncUnit?.Invoke();
        base.SyncUnit(a_unit, buffInfo);
    }

    public override void SyncRealHpWithBattleRealHp()
    {
        if (unitVO.real_hp == unitVO.battle_real_hp)
            return;
        unitVO.real_hp = unitVO.battle_real_hp;
        onSyncUnit?.Invoke();
    }

    public override void BuffNotify(Buff a_info)
    {
        base.BuffNotify(a_info);
        info.OnBuffNotify?.Invoke(a_info);
        // Whoever falls in the air falls to the ground.
        if (mode == MODE.JUMP_LOOP && unitVO.battle_real_hp <= 0 && !HasBuff(ActiveAbilityEffectMasterVO.BuffKinds.Invisible))
            CancelJump();
    }

    public override void StartStone()
    {
        StopActing();
        flight.Land(Root, basePosition);
        Chip.Play(ChipController.AnimDown);
        SetMode(MODE.STONE_LOOP);
    }

    public override void StopStone()
    {
        if (mode != MODE.STONE_LOOP)
            return;
        Chip.Play(ChipController.AnimWait, loop: true);
        SetMode(MODE.LOOP);
    }

    public override void Reraise(int real_hp)
    {
        base.Reraise(real_hp);
        Effects.PlayRevival(Chip);
        Chip.Play(ChipController.AnimWait, loop: true);
        unitVO.real_hp = real_hp;
    }

    /// <summary>Out of reach, high above the field, as long as it is invisible.</summary>
    public override void Jump()
    {
        flight.Leap(Root, basePosition, Chip);
        // The engine names the skill only with its blow, but it begins now.
        var skill = unitVO.settedActiveAbilityVOs.Find(static skill =>
            skill.master?.effects.Exists(static effect => effect.kind == (int)ActiveAbilityEffectMasterVO.BuffKinds.Invisible) == true
        );
        if (skill is not null)
            Hud.upperUnitInfoManager.ShowSkillWord(skill.name, AttributesOf(skill.active_ability_code), false, false, this);
    }

    public override void CancelJump()
    {
        flight.Land(Root, basePosition);
        SetMode(MODE.LOOP);
        Chip.Play(ChipController.AnimWait, loop: true);
    }

    public override void OnMotionFinish()
    {
        base.OnMotionFinish();
        // The blow may have been the one with which it leaps up.
        if (mode != MODE.LOOP)
            return;
        flight.Stop();
        Root.Position = basePosition;
    }

    public override void DeadFadeOut(Action callback)
    {
        // The player's own and his comrades are told alike.
        string kind = this is PlayerBattleUnit ? nameof(PlayerBattleUnit) : GetType().Name;
        Utils.Log($"[{kind}.DeadFadeOut]{unitName}");
        base.DeadFadeOut(callback);
        BattleSounds.PlayUnitDeath();
        Chip.Play(ChipController.AnimDown, ended: () => _colorEffect.StartFadeOut(callback));
    }

    public override void Destructor()
    {
        base.Destructor();
        Chip.Stop();
        keptInfo?.Dispose();
        keptInfo = null;
    }

    protected override void ComeToGround()
    {
        flight.Stop();
        Body.Position += (Root.Position - basePosition) / Root.Scale;
        Root.Position = basePosition;
    }

    /// <summary>Messages are a little late: what recovers has a little less to go than they say.</summary>
    protected const int MessageWay = 100;

    protected const int partyPlaces = 4;

    protected Node parent = null!;

    /// <summary>Puts it into its place in one of the rows that the parties form.</summary>
    protected void TakePlace(int partyRow, bool isInCrowd)
    {
        partyOrder = partyRow;
        var place = posAndScale;
        basePosition = isInCrowd ? Ground.InCrowd(place.pos) : Ground.At(place.pos);
        Root.Position = basePosition;
        float size = isInCrowd ? Ground.SizeInCrowd(basePosition.Y) : Ground.SizeAt(basePosition.Y);
        Root.Scale = new(size * place.scale / fullScale);
        _colorEffect.Air = isInCrowd && partyRow > 0 ? distance : Colour.White;
        Hud.buffEffectManager.SetCursorPos(this);
    }

    /// <summary>Shows or hides it with all that belongs to it.</summary>
    protected void SetPresent(bool isThere)
    {
        Node.Active = isThere;
        if (isThere)
        {
            Hud.upperUnitInfoManager.Show(this);
            Hud.upperUnitInfoManager.SyncUnitInfoPosAndScale(this);
        }
        else
        {
            Hud.upperUnitInfoManager.Hide(this);
        }
        Hud.buffEffectManager.SetCursorActive(this, isThere);
    }

    protected ActiveAbilityVO? FindAbility(string code) => unitVO.GetSpecialAbilityVO(code) ?? unitVO.GetSettedActiveAbilityVO(code);

    protected static void TakeCost(ActiveAbilityVO ability, Ability told)
    {
        if (told.mp >= 0)
            ability.real_time_mp = told.mp;
        if (told.special_point >= 0)
            ability.real_time_special_point = told.special_point;
    }

    protected virtual void TakeRecord(BattleInfo.Unit record)
    {
        UnitRecords.Take(unitVO, record, IsAwaitingBlow);
        AbilityInfo(record.ability_info);
        AbilityInfo(record.special_ability_info);
    }

    protected override void OnUpdate()
    {
        // The scene fades out after the battle is over.
        if (Units != null && Units.GetHighHateUnitIds() is { Count: > 0 } hated)
            unitVO.hate = hated.Contains(unitVO.battle_index);
    }

    protected SORTINGPRIORITY Priority => battlePartyVO.party_index == 1 ? SORTINGPRIORITY.MAINPARTY : SORTINGPRIORITY.SUBPARTY_01;

    protected override void Swing() => BattleSounds.Play($"{AssetBundlePaths.se_path}se_battleunit_{unitVO.unit_code}_attack");

    /// <summary>Outside the table it stays where it was.</summary>
    protected PosAndScaleSet InTable(PosAndScaleSet[] table, int place) =>
        place >= 0 && place < table.Length ? _posAndScale = table[place] : _posAndScale;

    /// <summary>The scale of the places that the sizes on the field are made for.</summary>
    private const float fullScale = 1.1f;

    /// <summary>The parties behind the first stand in the air of the night.</summary>
    private static readonly Colour distance = new(0.62f, 0.78f, 0.85f);

    private readonly Flight flight = new();
    private PlayerBattleUnitInfo? keptInfo;
}
