/*
 * Follows a raid lesson from the guide's words to the hand that points at what to do, once with
 * the required item and once without. The lesson is made due again, the guide is tapped away, and
 * after a wait the light must still be there or have let go.
 */
using Engine;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Rules.Lessons;
using Scenes.Raid;

namespace Client.Tests.ui;

public class LessonHandTests : GameTest
{
    /// <summary>He would sit before a door for which he has no key, also after a restart.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(3, true)]
    public void A_lesson_lets_go_of_somebody_who_can_not_do_what_it_asks_for(int boxes, bool isLed)
    {
        SampleGame.OpenHeader();
        var quest = MasterVO.Instance.QuestMasterDic[LessonBattle.FirstRaid];
        App.core.playerVO.unlocked_tutorials.Remove((int)TutorialDatas.KIND.RAID4);
        string key = MasterVO.Instance.RaidMasterDic[quest.target_codes[0]].required_item_code;
        // The amount of the item that the quest's raid requires decides the outcome: with 0 the
        // light must go out by itself, with 3 it stays.
        App.core.items.Find(stack => stack.item_code == key)!.num = boxes;
        RaidQuestInfoScreen.Show(quest, viewjoin: true, null);
        PlayUntil(() => IsShown("NavigationMessageDialog(Clone)"), "the guide");
        var hand = TutorialPlayer.instance.modal;

        PlayUntil(
            () =>
            {
                // The var pattern also matches null, hence the check. Taps wait until the message
                // is fully opened.
                if (Stage.Root.GetBelow<NavigationMessageDialog>() is var words && words != null && words.mode == DialogBase.Mode.Opened)
                    DialogManager.TapBeside();
                return !DialogManager.isOpenAnyDialog && hand.AllModalActiveCheck;
            },
            "the hand"
        );
        Play(6);

        // In both cases touches must no longer be blocked, or the player would be stuck.
        Assert.Equal((isLed, false), (hand.AllModalActiveCheck, hand.GetTouchInvalid));
    }
}
