using Orvane.Battle;
using Orvane.Battle.UI;
using Orvane.Core;
using Orvane.Core.Tutorial;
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

    /// <summary>The very first victory: there is nothing to count yet. A special skill crowns it instead, which the navigator promises.</summary>
    public void OpenTutorialBattleResultWindow()
    {
        UpdateTower();
        Stage.Timers.NextFrame(() =>
        {
            ShowResults();
            ShowField();
            var announced = App
                .core.currentBattleVO!.battle_partyVOs.SelectMany(static party => party.unitVOs)
                .Select(static unit => (unit, skill: unit.specialActiveAbilityMasterVOs.FirstOrDefault()))
                .FirstOrDefault(static fighter => fighter.skill is not null);
            if (announced.skill is not { } skill)
            {
                TellVictory();
                return;
            }
            var promise = Dialogs.New<NavigationMessageDialog>();
            promise.Initialize("お見事です、頭首様。\n次の戦いでは、闘士のとっておきも使えます。", () =>
                Results.Find("ResultCutIn")!.Get<ChainCutinManager>()!.Play(announced.unit, skill, null, null, TellVictory)
            );
            DialogManager.Open(promise);
        });

        void TellVictory()
        {
            Results.Find("Victory")!.Active = true;
            Stage.Timers.Delay(victorySeconds, () => ReturnMapScene(true));
        }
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
        Stage.Timers.NextFrame(() =>
        {
            ShowResults();
            var battle = record;
            ShowField();
            var result = Results.Find("WorldEnemyBattleResult")!.Get<WorldEnemyBattleResult>()!;
            result.Initialize(battle, battle.battle_partyVOs, ReturnMapScene);
            result.Show();
        });
    }

    private const double victorySeconds = 1.5;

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
            string? unused = UnusedStrength(battle);
            window.Initialize(battle, ReturnMapScene, unused is null ? picture : null, battle.IsRaidBattle, static () =>
                Ways.Open(Place.SecondTry)
            );
            window.Hint = unused ?? tip?.content ?? "";
            window.ShowSpeaker(Battle?.lastSpeaker ?? Featured(battle), isSurrender || Battle is { isBattleSurrender: true });
            // The beast stays as it was left: others go on from there.
            if (battle.hunting_vo is { } hunt)
                window.Comfort = $"強敵に{Dealt(battle) + TakenOffBarrier(hunt, battle):#,0}ダメージを与えました。";
            window.Node.Active = true;
        });

    /// <summary>
    /// Advice that comes before all tips: special skills that nobody has used, a place that stayed empty, skills that were saved, a fighter who could
    /// be stronger at once, or a quest that is meant for higher ranks.
    /// </summary>
    private static string? UnusedStrength(BattleVO battle) =>
        HasSavedSpecialSkills(battle) ? "FCが溜まったままです。自動でも、FCは頭首様が使います。闘士の顔を引き上げてください。"
        : HasEmptyPlaces(battle) ? "パーティに空いた場所がありました。\n次は、もう一人連れていきましょう。"
        : HasSavedSkills(battle)
            ? "SPがたくさん残っています。闘士の札を押すと、スキルを選べます。「自動」をつけると、闘士が自分で使います。"
        : App.core.playerVO.unlockGrowth
        // The special contest lends high ones to everybody.
        && !App.core.IsSelectedPartySpScoreAttack
        && battle.p_battle_unitVOs.Find(static unit => UnitVO.FindBy(unit.id) is { ableToEnhance: true }) is { } weak
            ? $"{weak.unitMaster.name}の魂ランクを、今すぐ上げられます。「闘士」の「強化」でどうぞ。"
        : MasterVO.Instance.QuestMasterDic.GetValueOrDefault(battle.quest_code ?? "") is { IsForHigherRanks: true } quest
            ? $"ここの推奨ランクは{quest.recommended_rank}、今は{App.core.playerVO.rank}です。先に「マップ」のクエストで腕をみがきましょう。"
        : null;

    /// <summary>Somebody has stayed at home who may stand there, and whom the player could afford.</summary>
    private static bool HasEmptyPlaces(BattleVO battle)
    {
        var quest = battle.GetQuestMasterVO;
        // Contests and towers have rules of their own, in hunts fighters rest, and some parties are put together by others.
        if (
            battle.partyKind == (int)PartyVO.KINDS.SCORE_ATTACK
            || App.core.IsSelectedPartySpScoreAttack
            || battle.hunting_vo is not null
            || battle.towerVO is not null
            || quest is not { tutorial_party_id: 0 }
        )
            return false;
        var player = App.core.playerVO;
        var parties = battle.battle_partyVOs.FindAll(party => party.player_id == player.id);
        var fighters = parties.SelectMany(static party => party.unitVOs).Select(static unit => unit.id).ToHashSet();
        var supporters = App.core.selectedSupporterIds.Select(UnitVO.FindBy).OfType<UnitVO>().ToList();
        int cost = parties.Sum(static party => party.unitVOs.Sum(static unit => unit.cost)) + supporters.Sum(UnitIcon.SupporterCost);
        return App.core.unitVOs.Exists(unit =>
            !fighters.Contains(unit.id)
            && !supporters.Contains(unit)
            && cost + unit.cost <= player.max_unit_cost
            && (quest.allowed_groups is not { Count: > 0 } allowed || allowed.Contains(unit.unitMaster.group))
            && parties.Exists(party => party.HasPlaceFor(unit))
        );
    }

    /// <summary>The player has switched automatic play off, and gave few orders.</summary>
    private static bool HasSavedSkills(BattleVO battle) =>
        !App.core.currentBattle!.IsAutomatic
        && !battle.IsDuel
        && 2 * battle.p_battle_unitVOs.Sum(static unit => unit.real_mp) > battle.p_battle_unitVOs.Sum(static unit => unit.statusVO.mp);

    /// <summary>Enough for two of them was left: one may have come too late, two were forgotten.</summary>
    private static bool HasSavedSpecialSkills(BattleVO battle) =>
        !battle.IsDuel && battle.p_battle_unitVOs.Exists(static unit => unit.player_special_point >= 2 * UnitVO.FullGauge);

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
        return dealt.Count == 0 ? (Featured(battle), 0) : (UnitVO.FindBy(dealt.MaxBy(static entry => entry.Value).Key), Dealt(battle));
    }

    private static long Dealt(BattleVO battle) =>
        battle.battleResultVO?.battleReportVO?.takeDamages.Where(static entry => entry.Key != 0).Sum(static entry => (long)entry.Value)
        ?? 0;

    /// <summary>The alliance counts this as damage, too; the battle's report knows only what went through.</summary>
    private static int TakenOffBarrier(HuntingVO hunt, BattleVO battle) =>
        battle.enemy_unitVOs is [var beast, ..] ? Math.Max(hunt.enemy_barrier_hp - Math.Max(beast.real_barrier_hp, 0), 0) : 0;
}
