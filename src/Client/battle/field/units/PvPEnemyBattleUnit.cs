/*
 * Shows a duel rival from a PvPRivalVO.EnemyUnitVO by turning it into the UnitVO and BattlePartyVO
 * that the shared party code works with. Initialize must run first, since it fills these and
 * builds the figure; later news changes only the recasts, costs and order flag here. Unlike the
 * player's units, a rival never swaps skills here, and its special skill goes through SetMode.
 */
using Orvane.Battle.BattleInfo;
using Orvane.Core.AssetBundle;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Battle.Unit;

/// <summary>A fighter of the rival in a duel: it stands on the other side and looks the other way.</summary>
public sealed class PvPEnemyBattleUnit : PartyBattleUnit
{
    public PvPRivalVO.EnemyUnitVO pvpEnemyUnitVO { get; private set; } = null!;

    public override PosAndScaleSet posAndScale => InTable(places, party_unit_index + partyPlaces * partyOrder);

    /// <summary>
    /// The party effect stands on a unit place, picked by partyOrder alone: order 1 gives the
    /// second entry.
    /// </summary>
    public override PosAndScaleSet posAndScalePartyEffect => _posAndScalePartyEffect = places[partyOrder];

    public void Initialize(Node parent, PvPRivalVO.EnemyUnitVO record)
    {
        this.parent = parent;
        pvpEnemyUnitVO = record;
        SettingUnitVo(record);
        // A unit_id of code_unit_7 gives unit_SD_7_00, used both as folder and as the start of the
        // asset's name.
        string name = $"unit_SD_{record.unit_id.Replace("code_unit_", "")}_00";
        InitializeUnitChip(
            BattleAssets.Instance.GetAsset<FigureSheet>($"{AssetBundlePaths.char_chip_path}{name}/{name}_Control"),
            Priority,
            ispvpunit: true,
            facesRight: false
        );
    }

    public void SetInitPvPPosAndScale(int partyRow) => TakePlace(partyRow, isInCrowd: false);

    public void SetObjectActivation() => SetPresent(true);

    public override void AbilityInfo(List<Ability>? abilities)
    {
        foreach (var told in abilities ?? [])
            if (FindAbility(told.code) is { } ability)
            {
                // Capped at the full recast: with 10 seconds, 9900 told and a MessageWay of 300,
                // the sum of 10200 becomes 10000. Zero stays zero.
                ability.left_msec = told.left_msec == 0 ? 0 : Math.Min(told.left_msec + MessageWay, ability.recast_sec * 1000);
                TakeCost(ability, told);
            }
    }

    public override void Action(ActionInfo a_info, Action a_actionEffect)
    {
        base.Action(a_info, a_actionEffect);
        // Cleared after each action, so that the unit no longer counts as having an order under
        // way.
        unitVO.action_inquiry = false;
    }

    /// <summary>What it does in the presentation of its special skill.</summary>
    public void SpecialAction(ActionInfo a_info)
    {
        PrepareSpecialAction(a_info);
        _abilityName = "";
        SetMode(
            a_info.action.action == "attack" ? MODE.ATTACK
            : a_info.action.magic_flg ? MODE.MAGIC
            : MODE.ABILITY
        );
        unitVO.action_inquiry = false;
    }

    /// <summary>
    /// The clip plays once and onFinish is called at its end; it is not started again as a loop.
    /// </summary>
    public override void WinMotion(Action onFinish) => Chip.Play(ChipController.AnimWin, ended: onFinish);

    public override void Magic(ActionInfo? a_info)
    {
        base.Magic(a_info);
        BattleSounds.PlayUnitMagic();
    }

    /// <summary>
    /// Same heights and scales as the player's single-party table, with x mirrored about -0.5: 2.3
    /// there is -3.3 here.
    /// </summary>
    private static readonly PosAndScaleSet[] places =
    [
        new(-3.3f, -0.2f, 4002, 1.1f),
        new(-5.5f, 2, 4004, 1.1f),
        new(-7.7f, -0.2f, 4001, 1.1f),
        new(-9.9f, 2, 4003, 1.1f),
    ];

    /// <summary>The rival's totals are worked out already; the rest of the record is what the display asks for.</summary>
    private void SettingUnitVo(PvPRivalVO.EnemyUnitVO record)
    {
        // Battles count parties from 1.
        battlePartyVO = new BattlePartyVO
        {
            party_index = record.party_index + 1,
            selected_passive_ability_code = record.passive_ability_code,
        };
        // Skill positions count from 1, so the first code gets position 1. The unit_id must have
        // an entry in UnitMasterDic.
        unitVO = new UnitVO
        {
            id = record.id,
            battle_index = record.id,
            name = record.name,
            player_id = record.player_id,
            unit_code = record.unit_id,
            attribute_kind = MasterVO.Instance.UnitMasterDic[record.unit_id].attribute_kind,
            job_level = 1,
            grade = 1,
            enhancement_code = MasterVO.Instance.enhancement_masters.FirstOrDefault()?.code ?? "",
            max_hp = record.max_hp,
            max_mp = record.max_mp,
            active_abilities =
            [
                .. record.active_ability_codes.Select(
                    (code, place) => new ActiveAbilityVO { active_ability_code = code, position = place + 1 }
                ),
            ],
        };
        unitVO.TakeSpecialSkills(record.special_ability_codes);
        unitVO.ClearBuff();
        // Both the shown and the engine's hit points start full, so nothing seems lost before the
        // first blow.
        unitVO.real_hp = unitVO.battle_real_hp = record.max_hp;
        unitVO.real_mp = record.max_mp;
        unitVOBase = unitVO;
    }
}
