using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using Scenes.World;
using KIND = Orvane.Core.Tutorial.TutorialDatas.KIND;

namespace Scenes.Shared.UnitList;

// The player has decided: what may hold him back, the saving, and the way out.
public partial class PartyEditScreen
{
    public void OnClickDecideButton()
    {
        Utils.Log("出撃ボタンが押された");
        if (leaderSelectMode)
            OnCulickLeaderButton();
        else if (IsBusy)
            DecideWithFigures();
        else if (occasion.IsDefence)
            AskToDefend();
        else if (autoRepeatAction is null || occasion.Tower is not null || HasTutorialParty)
            Decide(goExpeditionAction, confirmLimitBreakUnit: true);
        else
            AskHowOften();
    }

    /// <summary>Checks the parties, saves them and goes.</summary>
    /// <param name="confirmLimitBreakUnit">Ask whether to go without any special skill.</param>
    /// <returns>False when something keeps the player back; he has been told what.</returns>
    public bool Decide(Action<List<int>, List<int>>? enterBattleAction, bool confirmLimitBreakUnit)
    {
        if (TellsObstacle())
            return false;
        Ask(new(FindDoubts(confirmLimitBreakUnit && !HasTutorialParty)), Go);
        return true;

        void Go()
        {
            // A lent party is the server's own.
            if (HasTutorialParty)
                EnterBattle(enterBattleAction);
            else
                occasion.Save(UpdatePartyVOs(), () => EnterBattle(enterBattleAction));
        }
    }

    /// <summary>Remembers who goes, and lets them go.</summary>
    public void EnterBattle(Action<List<int>, List<int>>? enterBattleAction)
    {
        var core = App.core;
        core.selectedPartyKind = partyKind;
        core.selectedPartyVOs = UpdatePartyVOs();
        if (occasion is EventTowerOccasion { Tower: var tower })
            core.selectedStepCode = tower.current_step_code;
        core.selectedSupporterIds = [.. core.selectedPartyVOs.SelectMany(static party => party.supporterIdsFillZero)];
        if (enterBattleAction is null)
            return;
        EndEditLesson();
        enterBattleAction([.. core.selectedPartyVOs.SelectMany(static party => party.unitIdsFillZero)], core.selectedSupporterIds);
    }

    public override void OnClickCloseButton()
    {
        if (IsBoundToGo)
        {
            ShortMessage.Show("パーティを編成して、出撃しましょう！");
            return;
        }
        if (_partyEditUnitListWindow.isShowWindow)
        {
            _partyEditUnitListWindow.HideOneStep();
            return;
        }
        SceneLoader.Instance.mainContentGO.Find(SceneName.Home).Show(true);
        SceneLoader.Instance.globalMenu.OpenHeader();
        foreach (var backdrop in DialogManager.instance.modalParent.Children)
            backdrop.Active = true;
        onReturnClick();
    }

    private Routine? decides;

    /// <summary>The player was faster than the figures: his tap counts once they are there, unless he has opened the list since.</summary>
    private void DecideWithFigures()
    {
        bool wasListOpen = _partyEditUnitListWindow.isShowWindow;
        StopRoutine(decides);
        decides = StartRoutine(Await());

        IEnumerator<Wait> Await()
        {
            yield return Wait.Until(() => !IsBusy);
            if (!leaderSelectMode && (wasListOpen || !_partyEditUnitListWindow.isShowWindow) && !DialogManager.isOpenAnyDialog)
                OnClickDecideButton();
        }
    }

    /// <summary>A quest that is known may be fought several times in a row.</summary>
    private void AskHowOften()
    {
        if (IsOverCost)
        {
            ShortMessage.Show("コストオーバーのため開始できません。");
            return;
        }
        var dialog = Dialogs.New<AutoRepeatDialog>();
        dialog.Initialize(occasion.Code, (count, isQuit) =>
            Decide((units, supporters) => autoRepeatAction!(count, isQuit, units, supporters), confirmLimitBreakUnit: true)
        );
        DialogManager.Open(dialog);
    }

    /// <summary>What the player may have overlooked.</summary>
    private IEnumerable<string> FindDoubts(bool asksForSpecialSkills)
    {
        if (asksForSpecialSkills && !_editPartyList[0].unitList.Exists(static place => place.isHaveLimit))
            yield return "メインパーティにフレアキャストを持ったユニットが\n含まれていませんが、出撃しますか？";
        if (BarrierKind != 0 && !Rows.Any(row => row.unitList.Exists(place => place.unitVO?.GetsAtBarrier(BarrierKind) == true)))
            yield return "障壁を削れるスキルを持った闘士がいません。\nダメージを与えられませんが、出撃しますか？";
    }

    /// <summary>One question after the other; whoever has no doubt goes.</summary>
    private void Ask(Queue<string> doubts, Action go)
    {
        if (doubts.TryDequeue(out string? doubt))
            Ask("確認", doubt, () => Ask(doubts, go));
        else
            go();
    }

    /// <summary>Whoever is being led here and thinks better of it finds the hand where it was.</summary>
    private void Ask(string title, string question, Action go)
    {
        bool isLed = inTutorial != KIND.NONE;
        Action? stay = isLed ? () => PointAt(_startButton) : null;
        DialogManager.Open(YesNoDialog.Build(title, question, go, stay, "決定", "戻る"), cannotCloseByModal: isLed);
    }

    /// <summary>Tells what keeps the parties back.</summary>
    /// <returns>False when they can go.</returns>
    private bool TellsObstacle()
    {
        if (occasion.MissingEntry is { isAP: true })
            StaminaShortage.Tell();
        else if (FindObstacle() is { } obstacle)
            ShortMessage.Show(obstacle);
        else
            return false;
        return true;
    }

    /// <summary>Why the parties cannot go, in the order in which a player would mend it.</summary>
    private string? FindObstacle()
    {
        if (occasion.MissingEntry is not null)
            return "必要なアイテムが足りません";
        if (IsOverCost && !HasTutorialParty)
            return "コストオーバーのため開始できません。";
        if (partyKind == (int)PartyVO.KINDS.PVP_DEFENSE && currentCostPointNum < 1)
            return "パーティが編成されていません。パーティ編成をしてください";
        var main = _editPartyList[0].unitList;
        if (main.TrueForAll(static place => place.isNull))
            return "メインパーティを編成してください";
        if (main.Exists(place => occasion.IsWounded(place.unitId)))
            return "負傷したユニットが編成に含まれています";
        if (!HasTutorialParty && occasion.BrokenRule(Rows.Select(UnitsOf)) is { } rule)
            return rule;
        var ids = Rows.SelectMany(static row => row.unitList)
            .Where(static place => !place.isNull)
            .Select(static place => place.unitId)
            .ToList();
        return ids.Distinct().Count() < ids.Count ? "重複したユニットが編成に含まれています" : null;
    }

    private static List<UnitVO> UnitsOf(PartyEditItem row) => [.. row.unitList.Select(static place => place.unitVO).OfType<UnitVO>()];

    /// <summary>Parties that wait for challengers are registered once the player has agreed.</summary>
    private void AskToDefend()
    {
        if (TellsObstacle())
            return;
        // No screen opens an event's defence yet.
        var doubts = partyKind == (int)PartyVO.KINDS.PVP_EVENT_DEFENSE ? FindDoubts(asksForSpecialSkills: true) : [];
        Ask(new(doubts), () =>
            Ask("防衛編成決定", "現在設定されている防衛編成を登録します\n防衛編成登録を行ってもよろしいですか？", () =>
                occasion.Save(UpdatePartyVOs(), Defend)
            )
        );
    }

    private void Defend()
    {
        ShortMessage.Show("防衛編成を設定しました");
        EnterBattle(goExpeditionAction);
        if (inTutorial == KIND.PVP)
            FinishTutorialPvP();
        else
            onReturnClick();
    }
}
