/*
 * Shows one quest as a row in a list, with its drop chance or amount, its bonus marks and the
 * tries left today. Initialize decides whether the quest is closed and keeps that in the cover
 * node, which OnClick reads back. An open row passes the quest code to the callback, while a tap
 * handled by OnClickDisableListItem explains the closure. Both first let LearnsOnMap divert the
 * player to the map.
 */
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Unit.Enhancement;

/// <summary>A quest that brings what is looked for. One that is closed says when it opens.</summary>
public sealed class MaterialQuestListItem : Component
{
    /// <param name="value">For money the amount, for anything else the chance in thousandths.</param>
    public void Initialize(bool isMoney, QuestMasterVO quest, int value, bool isUnitBonus, bool isWeaponBonus, Action<string> onClick)
    {
        (this.quest, this.onClick) = (quest, onClick);
        _questName.Text = quest.NameWithPlace;
        _unitBonusDropIconGO.Active = isUnitBonus;
        _weaponBonusDropIconGO.Active = isWeaponBonus;
        // A bonus mark takes the place of the figure, which is still set below but stays hidden
        // with its parent.
        _dropRatio.Node.Parent!.Active = !isUnitBonus && !isWeaponBonus;
        _dropRatio.Text = isMoney ? $"{value:N0}" : App.core.GetRateLabel(value);
        if (isMoney)
            _dropDescription.Text = "獲得氣力";
        _dailyCountText.Node.Parent!.Active = quest.daily_count_limit > 0;
        _dailyCountText.Text = quest.RestDailyCountText;
        // One reason is enough to close the row: earlier quests not cleared, the wrong weekday, or
        // no tries left.
        _diableGO.Active = !quest.isCleardRequredQuest || !quest.ableToEnterWeekly || quest.RestDailyCount < 1;
    }

    public void OnClick()
    {
        // The cover is tested first, so a closed row does not open the map from here.
        if (!_diableGO.Active && !LearnsOnMap())
            onClick(quest.code);
    }

    public void OnClickDisableListItem()
    {
        if (LearnsOnMap())
            return;
        if (quest.isCleardRequredQuest)
        {
            // With the earlier quests cleared, only the weekday or the daily count is left as a
            // reason; when both apply, the weekday is told.
            ShortMessage.Show(quest.ableToEnterWeekly ? "本日はもう挑戦できません" : "このクエストは特定の曜日にのみ挑戦可能です");
            return;
        }
        string required = string.Concat(
            quest.required_quest_codes.Select(static code => $"・{MasterVO.Instance.QuestMasterDic[code].NameWithPlace}\n")
        );
        DialogManager.Open(ConfirmDialog.Build("確認", "以下のクエストをクリア後に解放されます。\n\n" + required, null, "決定"));
    }

    [Bound]
    private Label _questName = null!,
        _dropDescription = null!,
        _dropRatio = null!,
        _dailyCountText = null!;

    [Bound]
    private Node _unitBonusDropIconGO = null!,
        _weaponBonusDropIconGO = null!,
        _diableGO = null!;

    private QuestMasterVO quest = null!;
    private Action<string> onClick = null!;

    /// <summary>Free quests are shown on the map first.</summary>
    private bool LearnsOnMap()
    {
        // True means that the map has been opened and the caller must stop; other kinds, and
        // players who have had this tutorial, go on as usual.
        if (quest.kind != (int)QuestMasterVO.KIND.FREE || TutorialDatas.HasHad(TutorialDatas.KIND.FREE_QUEST))
            return false;
        Ways.Open(Place.Quest, quest.code, leave: static () => DialogManager.SetChildObjectsActive(false));
        return true;
    }
}
