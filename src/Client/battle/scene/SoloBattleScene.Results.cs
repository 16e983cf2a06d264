using Orvane.Battle;
using Orvane.Battle.UI;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.Util;
using Orvane.VO;
using Scenes.PvP;
using Scenes.Shared.Icon;

namespace Orvane.SceneController;

// The window that follows a battle.
public sealed partial class SoloBattleScene
{
    /// <summary>After a victory, and after a duel whatever its end.</summary>
    public void OpenBattleResultWindow(string winUnitCode)
    {
        Settings.Instance.UpdateFPS();
        UpdateTower();
        Stage.Timers.NextFrame(() =>
        {
            ShowResults();
            var battle = record;
            if (battle.IsDuel)
            {
                var duel = Results.Find("PvPResult")!.Get<PvPResultManager>()!;
                duel.Initialize(battle, ReturnMapScene, winUnitCode);
                duel.Show();
                return;
            }
            var result = Results.Find("BattleResult")!.Get<BattleResult>()!;
            switch ((QuestMasterVO.KIND)battle.questKind)
            {
                case QuestMasterVO.KIND.SCORE_ATTACK:
                    result.ScoreAttackInitialize(battle, Featured(battle), ReturnMapScene);
                    break;
                case QuestMasterVO.KIND.DAMAGERACE:
                    var (unit, damage) = BestStriker(battle);
                    result.DamageRankingInitialize(battle, ReturnMapScene, unit, damage);
                    break;
                default:
                    bool isRaid = battle.battleType == BattleVO.BattleType.RAID;
                    result.Initialize(battle, battle.battle_partyVOs, isRaid, ReturnMapScene, winUnitCode);
                    break;
            }
            result.Show(battle.repeatNum != 0);
        });
    }

    /// <summary>The very first victory: there is nothing to count yet. A special skill crowns it instead.</summary>
    public void OpenTutorialBattleResultWindow()
    {
        UpdateTower();
        Stage.Timers.NextFrame(() =>
        {
            ShowResults();
            ShowField();
            var (unit, skill) = record
                .battle_partyVOs.SelectMany(static party => party.unitVOs)
                .Select(static unit => (unit, skill: unit.specialActiveAbilityMasterVOs.FirstOrDefault()))
                .FirstOrDefault(static fighter => fighter.skill is not null);
            if (skill is not null)
            {
                Results.Find("ResultCutIn")!.Get<ChainCutinManager>()!.Play(unit, skill, null, null, () => ReturnMapScene(true));
                return;
            }
            // Nobody has one to show.
            Results.Find("Victory")!.Active = true;
            Stage.Timers.Delay(victorySeconds, () => ReturnMapScene(true));
        });
    }

    public void OpenBattleDefeatResultWindow(bool isSurrender)
    {
        Settings.Instance.UpdateFPS();
        isLoseBattle = true;
        Stage.Clock.Scale = BattleSpeed.normal;
        if (isSurrender || !record.IsDuel)
            inBattle = false;
        LentUnits.Return();
        UpdateTower();
        var tips = MasterVO.Instance.tips_masters.FindAll(static row => row.isDefeated && row.IsAvailable());
        var tip = tips.Count > 0 ? tips[App.Chance.Next(tips.Count)] : null;
        if (tip is { HasImage: true })
            // Without its picture the window opens all the same.
            SceneLoader.Instance.LoadAssetBundleAsync<Picture>(
                tip.image_path,
                picture => ShowDefeat(tip, picture, isSurrender),
                () => ShowDefeat(tip, null, isSurrender)
            );
        else
            ShowDefeat(tip, null, isSurrender);
    }

    /// <summary>A beast that all strike is hardly ever beaten by one: won or lost, what counts is how much was dealt.</summary>
    public void OpenWorldEmemyBattleResultWindow()
    {
        Settings.Instance.UpdateFPS();
        // Behind them everybody stands as the battle has left him; the controls are no part of that.
        Battle?.HideManagers();
        StartRoutine(
            ScreenShot.Take(lastSight =>
                Stage.Timers.NextFrame(() =>
                {
                    ShowResults();
                    LastSight.Get<Image>()!.Picture = lastSight;
                    LastSight.Active = true;
                    var battle = record;
                    var result = Results.Find("WorldEnemyBattleResult")!.Get<WorldEnemyBattleResult>()!;
                    result.Initialize(battle, battle.battle_partyVOs, ReturnMapScene);
                    result.Show();
                })
            )
        );
    }

    /// <summary>Whoever has lost tries again, with other parties if he likes.</summary>
    public void OnClickReBattle() => Ways.Open(Place.SecondTry);

    private const double victorySeconds = 1.5;

    private Node LastSight => Results.Find("LastSight")!;

    private void ShowResults()
    {
        Results.Active = true;
        Battle?.HideManagers();
        // What a lesson forbids in its fight, the book after it allows: the back key closes the report.
        TutorialPlayer.instance.playingTutorialBattle = false;
    }

    private void ShowDefeat(TipsMasterVO? tip, Picture? picture, bool isSurrender) => Stage.Timers.Delay(0.1, () =>
        {
            ShowResults();
            var battle = record;
            ShowField();
            var window = Results.Find("DefeatResult")!.Get<DefeatResult>()!;
            window.Initialize(battle, ReturnMapScene, picture, battle.IsRaidBattle, OnClickReBattle);
            window.Hint = tip?.content ?? "";
            window.ShowSpeaker(Battle?.lastSpeaker ?? Featured(battle), isSurrender || Battle is { isBattleSurrender: true });
            window.Node.Active = true;
        });

    /// <summary>Behind the window, in place of the room in which victories are counted.</summary>
    private void ShowField()
    {
        var field = App.core.currentBattle!.background;
        if (field != null && field.Node.GetBelow<Scenery>() is var place && place != null)
            Results.Find("ResultBg")!.Get<Scenery>()!.Place = place.Place;
    }

    /// <summary>The battle has moved the player on in the tower, or wounded his fighters.</summary>
    private void UpdateTower()
    {
        if (record.partyKind == (int)PartyVO.KINDS.TOWER && record.towerVO is { } tower)
            App.proxy.towerProxy.UpdateTowerVO(tower.tower_code);
    }

    /// <summary>Anyone of the first party.</summary>
    private static UnitVO Featured(BattleVO battle)
    {
        var units = battle.battle_partyVOs[0].unitVOs;
        var drawn = units[App.Chance.Next(units.Count)];
        var owned = App.core.IsSelectedPartySpScoreAttack
            ? App.core.spScoreAttackUnitVOs?.Find(unit => unit.id == drawn.id)
            : UnitVO.FindBy(drawn.id);
        return owned ?? drawn;
    }

    /// <summary>Who dealt most damage, and how much all dealt together. Damage of nobody does not count.</summary>
    private static (UnitVO? Unit, long Total) BestStriker(BattleVO battle)
    {
        var dealt = battle.battleResultVO.battleReportVO?.takeDamages.Where(static entry => entry.Key != 0).ToList() ?? [];
        return dealt.Count == 0
            ? (Featured(battle), 0)
            : (UnitVO.FindBy(dealt.MaxBy(static entry => entry.Value).Key), dealt.Sum(static entry => (long)entry.Value));
    }
}
