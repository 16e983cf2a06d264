using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Rules.Lessons;
using KIND = Orvane.Core.Tutorial.TutorialDatas.KIND;

namespace Scenes.World;

// Two quests teach what their file is good for: it tells beforehand what the enemies fear.
public partial class QuestInfoScreen
{
    /// <summary>Begins the quest's lesson, if it has one that the player still needs.</summary>
    public void TutorialCheck()
    {
        if (questMasterVO.code == LessonBattle.Third && !TutorialDatas.HasHad(KIND.EDIT_PARTY))
            TeachWeakness(KIND.EDIT_PARTY, isFreeQuestTutorial: false);
        else if (questMasterVO.code == LessonBattle.WeaponKinds)
            TeachWeakness(KIND.TUTORIAL_FREE_QUEST_WEAPON_KIND_WEEK_POINT, isFreeQuestTutorial: true);
    }

    /// <summary>The lessons' lines, by their places: before the enemies are looked at, and after.</summary>
    private const int invitation = 0,
        conclusion = 1;

    private const float lightOnEnemy = 62;

    /// <summary>After a dialog has gone.</summary>
    private const float pauseSeconds = 0.2f;

    private void TeachWeakness(KIND lesson, bool isFreeQuestTutorial)
    {
        var enemy = _enemies.First;
        if (enemy == null)
            return;
        Say(invitation, () => Hand.Set(enemy, () => PlayEnemyInfoTutorial(_enemies.OpenInfo()), radius: lightOnEnemy));

        void PlayEnemyInfoTutorial(EnemyInfoDialog shown)
        {
            shown._opendAfterAction += () => Say(conclusion, () =>
                {
                    shown.Close();
                    Stage.Timers.Delay(pauseSeconds, PointAtBattle);
                });
        }

        void PointAtBattle()
        {
            if (this != null)
                Hand.Set(_battleButton.Node, OnClickBattleButton);
        }

        void Say(int line, Action onSaid)
        {
            var dialog = Dialogs.New<NavigationMessageDialog>();
            dialog.Initialize(TutorialDatas.naviTextList[lesson][line], onSaid, isFreeQuestTutorial: isFreeQuestTutorial);
            DialogManager.Open(dialog);
        }
    }

    private static TutorialModalManager Hand => TutorialPlayer.instance.dialogmodal;
}
