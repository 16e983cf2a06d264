using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.World;

namespace Scenes.Book;

// All about whoever is chosen, and where enemies can be met.
public sealed partial class BookManager
{
    /// <summary>Offered for those who have joined.</summary>
    public void OnClickUnitDetailButton()
    {
        _bookUnitDetailInfo.SetData(_unitScrollRect.selectedUnitCode);
        _bookUnitAchieveInfo.DestroyUnitChip();
    }

    public void OnClickEnemyDetailButton() => _bookEnemyDetailInfo.SetData(_enemyScrollRect.selectedEnemyCode);

    public void OnClickSkillDetailButton()
    {
        var dialog = Dialogs.New<SkillInfoDialog>();
        dialog.Initialize(MasterVO.Instance.ActiveAbilityMasterDic[_skillScrollRect.selectedSkillCode].group_code, nowLevel: 1);
        DialogManager.Open(dialog);
    }

    public void OnClickQuestListButton()
    {
        string group = selectedEnemyAchieveList[0].kind_code;
        var enemy = MasterVO.Instance.enemy_unit_masters.First(row => row.name_group == group);
        var dialog = Dialogs.New<QuestListDialog>();
        dialog.Initialize(enemy, KillCount, OpenQuest);
        // A battle that begins here leads back to this page.
        App.core.returnEnemyCodeFromBattle = _enemyScrollRect.selectedEnemyCode;
        DialogManager.Open(dialog);

        void OpenQuest(string quest)
        {
            _questInfoScreenContainer.OpenFromDialog(quest, Reload);
            SceneLoader.Instance.SetOnClickReturnButtonAction(QuestInfoScreenContainer.ReturnToDialogs);
        }

        // Battles were skipped; the quest's file lies open still.
        void Reload() =>
            App.proxy.achievementProxy.LoadAchievements(() =>
            {
                if (this == null)
                    return;
                TakeGoals();
                Refresh();
                if (dialog != null)
                    dialog.UpdateKillCount(KillCount);
                QuestInfoScreenContainer.ReturnToDialogs();
            });
    }

    [Bound]
    private UnitDetailInfo _bookUnitDetailInfo = null!;

    [Bound]
    private BookEnemyDetailInfo _bookEnemyDetailInfo = null!;

    /// <summary>Nothing opens it here: a tap shows a skill in its dialog.</summary>
    [Bound]
    private BookSkillDetailInfo _bookSkillDetailInfo = null!;

    [Bound]
    private QuestInfoScreenContainer _questInfoScreenContainer = null!;

    private int KillCount => selectedEnemyAchieveList.Max(static goal => goal.current_kind_amount);

    /// <summary>To the next fighter who has joined; at the latest that is the same one.</summary>
    private void StepToUnit(int step)
    {
        int offset = step;
        while (UnitVO.FindByCode(_unitScrollRect.CheckMoveUnitCursor(offset)) is null)
            offset += step;
        _unitScrollRect.MoveUnitCursor(offset);
        _bookUnitDetailInfo.SetData(_unitScrollRect.selectedUnitCode);
    }

    private void StepToEnemy(int step)
    {
        _enemyScrollRect.MoveEnemyCursor(step);
        _bookEnemyDetailInfo.SetData(_enemyScrollRect.selectedEnemyCode);
    }

    private void StepToSkill(int step)
    {
        _skillScrollRect.MoveSkillCursor(step);
        _bookSkillDetailInfo.SetData(_skillScrollRect.selectedSkillCode);
    }
}
