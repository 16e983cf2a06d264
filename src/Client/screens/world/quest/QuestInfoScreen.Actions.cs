using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.UnitList;

namespace Scenes.World;

// From the file to the parties, and on into the battle; or past it.
public partial class QuestInfoScreen
{
    public override void OnClickBattleButton() => ChooseParties().Present();

    /// <summary>To the parties, where the tickets lie open already. Who could not go hears why.</summary>
    public void OnClickSkipButton()
    {
        if (_battleButton.Interactable)
            ChooseParties().PresentWithTickets();
        else
            OnClickDisableBattleButton();
    }

    private PartyEditScreen ChooseParties()
    {
        bool canSkip = questMasterVO is { can_skip: true, isCleared: true };
        var parties = Dialogs.New<PartyEditScreen>();
        parties.Initialize(
            questMasterVO.code,
            (int)PartyVO.KINDS.MAIN,
            questMasterVO.party_count_limit,
            Go,
            battleSkipAction: canSkip ? UseTicket : null,
            autoRepeatAction: canSkip ? AutoRepeat : null,
            dropItemList: dropItems
        );
        return parties;
    }

    /// <summary>Wins the quest so many times without a fight, a ticket for each.</summary>
    public void UseTicket(int num, List<int> unitIds, List<int> supportUnitIds)
    {
        string? eventCode = MasterVO.Instance.event_masters.Find(static row => row is { isIncludeItemEvent: true, isOpen: true })?.code;
        App.proxy.battleProxy.UseSpeedTicket(unitIds, supportUnitIds, questMasterVO.code, num, eventCode, ShowSkip);
    }

    /// <summary>Fights so many times in a row.</summary>
    public void AutoRepeat(int num, bool isQuit, List<int> unitIds, List<int> supportUnitIds) =>
        QuestPlayer.Repeat(questMasterVO, num, isQuit, unitIds, supportUnitIds, OpenEventCode ?? "");

    private void Go(List<int> unitIds, List<int> supportUnitIds) =>
        QuestPlayer.Instance.PlayQuest(
            questMasterVO,
            unitIds,
            supportUnitIds,
            returnAction: null,
            isRetry: false,
            OpenEventCode ?? "",
            (int)PartyVO.KINDS.MAIN
        );

    private void ShowSkip(List<BattleRewardVO> rewards)
    {
        // The parties have done their part.
        ScreenManager.Return();
        var effect = Dialogs.New<SpeedTicketEffectScreen>();
        effect.Initialize(App.core.playerVO.favorite_unit_code, () => ShowRewards(rewards));
        ScreenManager.Open(effect, behindHeader: false, backModal: true);
    }

    private void ShowRewards(List<BattleRewardVO> rewards)
    {
        var result = Dialogs.New<SpeedTicketResultDialog>();
        result.Iniailize(rewards, () => FinishSkip(rewards));
        DialogManager.Open(result);
    }

    private void FinishSkip(List<BattleRewardVO> rewards)
    {
        SceneLoader.Instance.globalMenu.OpenHeader();
        if (this != null)
        {
            UpdateBattleButtonStatus();
            UpdateRequiredItem();
        }
        UnitGetScreen.Introduce(
            rewards.SelectMany(static reward => reward.eventrewardItemVOs).SelectMany(static group => group),
            // The new rank comes first: lists that are fetched anew close the file, and whatever is still loading with it.
            () => App.CheckRankUp(onUseSpeedTicket)
        );
    }
}
