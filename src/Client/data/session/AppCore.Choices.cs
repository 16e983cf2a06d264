using Orvane.VO;

namespace Orvane.Core;

// What one screen hands to the next. It outlives a return to the title.
public partial class AppCore
{
    /// <summary>The event of the current page, score attack or tower.</summary>
    public string? currentEventCode;

    public string? currentEventAreaCode;
    public string? currentEventQuestCode;
    public EVENT_KINDS currentEventKind;
    public string? selectedEventTowerCode;
    public string? selectedStepCode;

    /// <summary>The line of the story whose map was open last.</summary>
    public int preEpisodeKind;

    /// <summary>The delivery's quest whose file was opened last, until its thing is found; empty without one.</summary>
    public string openedDelivery = "";

    /// <summary>Where an event's page was left.</summary>
    public EVENT_ENTER_STATE _beforePageKind;

    /// <summary>Where an event tower's page was left.</summary>
    public EVENT_ENTER_STATE _beforeTowerPageKind;

    /// <summary>The player's tower as it was shown last: he is shown what has changed since.</summary>
    public TowerVO? shownTower;

    /// <summary>Shows the stamina anew after it has changed; set by the screen that shows it.</summary>
    public Action? updateApAction;

    /// <summary>Whoever shows the stamina may be gone by now, and must not spoil what changed it.</summary>
    public void RefreshAp() => Stage.CallEach(updateApAction);

    /// <summary>The current battle was entered from the event tower's quests.</summary>
    public bool IsEventTowerBattle => _beforeTowerPageKind == EVENT_ENTER_STATE.Quest;

    private void ForgetChoices()
    {
        currentEventCode = currentEventAreaCode = currentEventQuestCode = selectedEventTowerCode = selectedStepCode = null;
        currentEventKind = default;
        preEpisodeKind = 0;
        _beforePageKind = _beforeTowerPageKind = default;
        shownTower = null;
        openedDelivery = "";
        returnUnitCodeFromBattle = returnEnemyCodeFromBattle = "";
        isFromLevelUp = isFromEnhance = false;
        // His place beside his face is that of the month, as on the war's own page.
        MageBattleRankingsResultVO.isMonthly = true;
    }
}
