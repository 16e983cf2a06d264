/*
 * Opens event pages by their code and leads them into their other views. Some states load another
 * event and return at once; the rest act on the page that is already on the stage, through its
 * manager or its buttons. Every load goes through one method, which marks the event's guide and
 * stories as seen before the scene starts.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.EventPage;

namespace Orvane.Tools;

/// <summary>The page of an event, whatever day it is, with all that lies behind its first view.</summary>
public sealed class EventPageSample : ISample
{
    public IReadOnlyList<string> States => ["quests", "raids", "stories", "help", "refused", "alliances", "vote", "all year", "switcher"];

    public void Show(Stage stage)
    {
        SampleGame.OpenHeader();
        Load("code_event_0001");
    }

    public void Enter(Stage stage, string state)
    {
        if (state == "all year")
        {
            Load("code_event_2000_0110_item");
            return;
        }
        if (state is "alliances" or "vote")
        {
            // The player joins the first alliance before the page loads, so that the page finds
            // him a member.
            App.core.playerVO.clan_code = MasterVO.Instance.clan_masters[0].code;
            Load(state == "vote" ? "code_event_0006" : "code_event_0002");
            return;
        }
        var manager = stage.Root.GetBelow<EventPageManager>()!;
        switch (state)
        {
            case "quests":
                manager.ChangeQuestState(Button(manager, static button => button.isQuestButton));
                break;
            case "raids":
                manager.ChangeRaidState();
                break;
            case "stories":
                manager.ChangeStoryLookgingBack();
                break;
            case "help":
                manager.ShowTutorialPopup();
                break;
            case "refused":
                // Pressed as a button and not called on the manager, so that the page's own check
                // of the quest takes part.
                stage.Root.Find("QuestButton3")!.Get<Button>()!.Press();
                break;
            case "switcher":
                Ways.Open(Place.Events);
                break;
        }
    }

    /// <summary>
    /// Takes the first match in the order of sections and then of buttons; First throws if no
    /// button fits.
    /// </summary>
    private static EventSectionButtonMasterVO Button(EventPageManager manager, Predicate<EventSectionButtonMasterVO> isMeant) =>
        manager.masterVO.section_masters.SelectMany(static section => section.button_masters).First(button => isMeant(button));

    private static void Load(string code)
    {
        var vo = MasterVO.Instance.EventMasterDic.Find(code)!;
        var seen = EventStatus.Instance.GetEventState(code);
        // Guide and stories are recorded before the page loads, so that it need not begin with
        // them. The story codes are appended, so loading an event twice adds them twice.
        seen.tutorial_view_flg_num = (int)EventStatus.eViewFlgNum.END_VIEW;
        App.core.playerVO.seen_story_codes.AddRange(vo.section_masters.Select(static section => section.story_code));
        EventPageSceneController.Load(code, EVENT_ENTER_STATE.Top, null);
    }
}
