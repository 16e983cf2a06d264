using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Orvane.Battle;

/// <summary>Experience on the left page; then, step by step on the right one, what was found and what was earned.</summary>
public sealed class DropItemAndExpResult : ResultBody
{
    public void Initialize(ResultRewards rewards)
    {
        if (rewards.Report is null)
            Prepare(rewards, _unitExpResult);
        else
            InitializeForRaidMatching(rewards);
    }

    /// <summary>Several players fought.</summary>
    public void InitializeForRaidMatching(ResultRewards rewards) => Prepare(rewards, _raidExpResult);

    /// <summary>The chest jumps and opens, and goes.</summary>
    public IEnumerator<Wait> ShowDropAnim()
    {
        chest.Node.Active = true;
        chest.Play("drop");
        yield return StartRoutine(Last(chest.Length));
        chest.Node.Active = false;
    }

    /// <summary>Shows what was found without waiting for the chest, and turns no page.</summary>
    public void SkipWaitingTreasureDrop()
    {
        if (state == BattleResult.ANIMATIONSTATE.TREASURE_DROP)
            Tap();
    }

    protected override IEnumerator<Wait> Steps()
    {
        yield return StartRoutine(AnimExpOp());
        yield return StartRoutine(ShowDrop());
        yield return StartRoutine(FirstShowOp());
        yield return StartRoutine(EventShowOp());
        // A series of battles does not stop for a question.
        if (rewards.AsksForReview && !autoClose)
            RateBoxManager.Instance.TryShowRateBox(force: true, Complete);
        else
            Complete();
        state = BattleResult.ANIMATIONSTATE.ALL_END;
    }

    /// <summary>The parties come in and learn.</summary>
    private IEnumerator<Wait> AnimExpOp()
    {
        state = BattleResult.ANIMATIONSTATE.PARTY_UNITS_IN;
        ShowWinner();
        ShowChest();
        yield return StartRoutine(expResult.ShowOperation());
        state = BattleResult.ANIMATIONSTATE.EXP_UP;
        // Written at once: what is still to be seen of it may be skipped.
        expResult.UpdateGlobalUnitLevelAndExp();
        yield return StartRoutine(Last(expResult.PlayExpTween()));
        expResult.FinishExp();
        _rankInGO.Active = rewards.IsRankedIn;
        yield return StartRoutine(Look(BattleResult.ANIMATIONSTATE.END_EXP));
    }

    /// <summary>The chest opens, and what was found lies on the page.</summary>
    private IEnumerator<Wait> ShowDrop()
    {
        if (rewards.FillsChest)
        {
            state = BattleResult.ANIMATIONSTATE.TREASURE_DROP;
            yield return StartRoutine(ShowDropAnim());
        }
        if (rewards.Drops.Count > 0)
            yield return StartRoutine(ShowOp());
        if (rewards.TeachesEquipment)
            yield return StartRoutine(TellOfEquipment());
    }

    /// <summary>What the first victory brings, and whoever joins.</summary>
    private IEnumerator<Wait> FirstShowOp()
    {
        if (rewards.NewUnits.Count > 0 && !autoClose)
            yield return StartRoutine(Introduce());
        if (rewards.Firsts.Count + rewards.NewUnits.Count == 0)
            yield break;
        string note = rewards.IsFirstVictory ? "初回報酬として以下のアイテムを入手しました" : "新しい闘士が加わりました";
        _rewardPage.Show("クリア報酬", note, rewards.Firsts, rewards.NewUnits);
        yield return StartRoutine(Turn(BattleResult.ANIMATIONSTATE.FIRSTREWARD_END));
    }

    [Bound]
    private UnitExpResult _unitExpResult = null!;

    [Bound]
    private RaidMatchingExpResult _raidExpResult = null!;

    /// <summary>A chest that opens, and the larger one of a tower's last steps.</summary>
    [Bound]
    private Animator _treasureDropAnim = null!;

    [Bound]
    private Animator _bossDropAnim = null!;

    [Bound]
    private Node _rankInGO = null!;

    /// <summary>In the equipment store there was no room: the present box has it.</summary>
    private const int sentToPresents = 10;

    private ResultRewards rewards = null!;
    private UnitExpResult expResult = null!;

    private void Prepare(ResultRewards rewards, UnitExpResult expResult)
    {
        Reset();
        (this.rewards, this.expResult) = (rewards, expResult);
        expResult.Initialize(rewards);
        _rewardPage.Clear();
        _rankInGO.Active = false;
    }

    /// <summary>One fighter stands beside the book: whoever struck the last blow, or anybody of the first party.</summary>
    private void ShowWinner()
    {
        var winner = rewards.Parties.SelectMany(static party => party).LastOrDefault(unit => unit.unit_code == rewards.WinUnitCode);
        if (winner is null && rewards.Parties.FirstOrDefault() is { Count: > 0 } first)
            winner = first[App.Chance.Next(first.Count)];
        if (winner is not null)
            _winnerPortrait.Show(winner, rewards.IsGlad);
    }

    private void Complete()
    {
        rewards.Completed?.Invoke();
        IsRead = !autoClose;
    }

    private Animator chest => rewards.IsBossStep ? _bossDropAnim : _treasureDropAnim;

    /// <summary>What was won waits on the right page while the left one tells what was learned.</summary>
    private void ShowChest()
    {
        if (rewards.IsNothing && rewards.NoteOnNothing.Length > 0)
            _rewardPage.Show(rewards.Title, rewards.NoteOnNothing, []);
        if (!rewards.FillsChest)
            return;
        _rewardPage.Show(rewards.Title, "戦利品の箱が届いています", []);
        chest.Node.Active = true;
    }

    private IEnumerator<Wait> ShowOp()
    {
        var drops = Merge(rewards.Drops);
        var kept = drops.FindAll(static item => item.dropKind != sentToPresents);
        if (kept.Count > 0)
        {
            _rewardPage.Show("ドロップ報酬", "ドロップアイテムとして以下のアイテムを入手しました", kept);
            yield return StartRoutine(Turn(BattleResult.ANIMATIONSTATE.END_SHOW_ITEM));
        }
        var sent = drops.FindAll(static item => item.dropKind == sentToPresents);
        if (sent.Count == 0)
            yield break;
        _rewardPage.Show("ドロップ報酬", "装備品の所持数が上限に達しているため、プレゼントボックスに送りました", sent);
        yield return StartRoutine(Turn(BattleResult.ANIMATIONSTATE.END_SHOW_ITEM));
    }

    private static IEnumerator<Wait> TellOfEquipment()
    {
        bool isOver = false;
        GetItemDialog.GoOn(() => isOver = true, isTutorial: true);
        yield return Wait.Until(() => isOver);
    }

    /// <summary>Those who join have something to say before they stand in a list.</summary>
    private IEnumerator<Wait> Introduce()
    {
        bool isOver = false;
        var loader = SceneLoader.Instance;
        loader.globalMenuGO.Active = true;
        loader.globalMenu.CloseHeader();
        var screen = Dialogs.New<UnitGetScreen>();
        screen.Initialize(rewards.NewUnits, GoOn, isFromBattleResult: true, keptUnits: App.core.unitVOs);
        ScreenManager.Open(screen, behindHeader: false, backModal: true);
        yield return Wait.Until(() => isOver || screen == null);

        void GoOn()
        {
            loader.globalMenu.OriginalNotActive();
            isOver = true;
        }
    }

    private IEnumerator<Wait> EventShowOp()
    {
        foreach (var page in rewards.Events.SelectMany(RewardPage.PagesOf))
        {
            _rewardPage.Show("報酬", "累計報酬を獲得しました", page);
            yield return StartRoutine(Turn(BattleResult.ANIMATIONSTATE.EVENTREWARD_END));
        }
    }

    /// <summary>The player reads the page, however many leaves it has.</summary>
    private IEnumerator<Wait> Turn(BattleResult.ANIMATIONSTATE whenRead)
    {
        do
        {
            state = BattleResult.ANIMATIONSTATE.DROP_ITEM_SHOWING;
            yield return StartRoutine(Last(_rewardPage.AppearSeconds));
            _rewardPage.ShowAll();
            yield return StartRoutine(Look(whenRead));
        } while (_rewardPage.TurnLeaf());
    }

    /// <summary>Several of the same thing are one entry. Some are there thanks to a fighter in the party.</summary>
    private List<ItemVO> Merge(List<ItemVO> drops)
    {
        var merged = new List<ItemVO>();
        foreach (var drop in drops)
        {
            bool isSent = drop.dropKind == sentToPresents;
            if (merged.Find(known => known.item_code == drop.item_code && known.dropKind == sentToPresents == isSent) is { } known)
                known.num += drop.num;
            else
                merged.Add(new ItemVO(drop.item_code, drop.num) { dropKind = drop.dropKind, isBonusDrop = IsBonus(drop.item_code) });
        }
        return merged;
    }

    private bool IsBonus(string itemCode) =>
        MasterVO.Instance.sp_attack_masters.Exists(bonus =>
            bonus.sp_attack_item == itemCode
            && bonus.Begging_At < App.Now
            && App.Now < bonus.End_At
            && rewards.Parties.Exists(party => party.Exists(unit => unit.unit_code == bonus.sp_attack_from))
        );
}
