/*
 * Turns the damage dealt to a world boss into points, shows them with the time, the boss and the
 * parties, and puts them into the player's inventory. Initialize does all of this before anything
 * is played, so each call credits the points again and it should run once per battle. Show then
 * reveals the window, starts the playback and leaves the rest to a routine.
 */
using Orvane.Core;
using Orvane.Util;
using Orvane.VO;
using Scenes.ExpeditionMenu.Battle;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Orvane.Battle;

/// <summary>After a battle against a world boss, won or lost: the points that the damage brought.</summary>
public sealed class WorldEnemyBattleResult : ResultWindow
{
    public void Initialize(BattleVO battleVO, List<BattlePartyVO> partyVOs, Action<bool> returnMapCallBack)
    {
        Begin(battleVO, returnMapCallBack, _dropItemAndExpResult);
        // Each damage is widened to long before it is added, so a large sum does not overflow. A
        // missing report or damage table counts as 0 points.
        long points = result.battleReportVO?.takeDamages?.Values.Sum(static damage => (long)damage) ?? 0;
        _dropItemAndExpResult.Initialize(
            new ResultRewards
            {
                Parties = partyVOs.ConvertAll(static party => party.unitVOs),
                IsGlad = result.won,
                Exp = result.reward?.exp ?? 0,
            }
        );
        _ribbon.Show(result.won);
        // The factor turns thousandths into seconds: 95,000 becomes 95.
        _timeText.Text = Utils.ConvertSecToTimeString(result.total_time * 0.001f, false, true);
        ShowBeast(battleVO.enemy_boss_enemy_code);
        ShowPoints(points, BonusOf(battleVO, partyVOs));
        var rewardPoint = ItemOf(ItemMasterVO.ITEM_KIND.WORLD_BOSS_REWARD_POINT);
        _rewardPtIcon.SetItemIcon(rewardPoint);
        _ptIcon.SetItemIcon(ItemOf(ItemMasterVO.ITEM_KIND.WORLD_BOSS_POINT));
        // Credits the points without the bonus. They are capped before the cast, because a long
        // above int.MaxValue would otherwise wrap to a wrong amount.
        if (points > 0)
            App.proxy.inventoryProxy.AddItemVO(rewardPoint.code, (int)Math.Min(points, int.MaxValue));
    }

    public void Show()
    {
        Node.Active = true;
        SoundManager.Instance.PlaySE(BattleSEAsset.Instance.battleFinish);
        _dropItemAndExpResult.Begin();
        StartRoutine(LeaveWhenRead());
    }

    [Bound]
    private DropItemAndExpResult _dropItemAndExpResult = null!;

    [Bound]
    private ResultRibbon _ribbon = null!;

    [Bound]
    private ResultSum _timeText = null!;

    [Bound]
    private ItemIconBase _rewardPtIcon = null!,
        _ptIcon = null!;

    [Bound]
    private Label _rewardPointText = null!;

    [Bound]
    private Label _pointText = null!;

    [Bound]
    private Node _bonusGO = null!;

    /// <summary>Whom they struck.</summary>
    [Bound]
    private EnemyIcon _beast = null!;

    /// <summary>
    /// First throws when no row has the kind, so the master data must hold one for both kinds that
    /// Initialize asks for.
    /// </summary>
    private static ItemMasterVO ItemOf(ItemMasterVO.ITEM_KIND kind) => MasterVO.Instance.item_masters.First(row => row.kind == (int)kind);

    /// <summary>
    /// When the code leads to no boss or no unit, the icon is hidden rather than left with old
    /// content.
    /// </summary>
    private void ShowBeast(string code)
    {
        var beast = MasterVO.Instance.WorldBossEnemyMasterDic.Find(code)?.enemyUnitMaster;
        _beast.Node.Active = beast is not null;
        if (beast is not null)
            _beast.Set(beast);
    }

    /// <summary>
    /// Null means no bonus: the sign is hidden and the factor is 1. A rate of 1,500 arrives from
    /// BonusOf as 1.5, so 1,001 points show as 1,501, the fraction cut off. The product is taken in
    /// double because float loses single points above some 16 million.
    /// </summary>
    private void ShowPoints(long points, float? bonus)
    {
        _bonusGO.Active = bonus is not null;
        _rewardPointText.Text = $"{points:#,0}";
        _pointText.Text = $"{(long)(points * (double)(bonus ?? 1)):#,0}";
    }

    /// <summary>A certain fighter in any of the parties brings more; nothing without him.</summary>
    private static float? BonusOf(BattleVO battle, List<BattlePartyVO> parties) =>
        MasterVO.Instance.WorldBossEnemyMasterDic.Find(battle.enemy_boss_enemy_code)?.worldBossMaster is { } boss
        && parties.Exists(party => party.unitVOs.Exists(unit => unit.unit_code == boss.bonus_unit_code))
            ? boss.bonus_point_rate * 0.001f
            : null;
}
