/*
 * Opens the information screen for the sample quest, then presses its buttons or opens a dialog
 * over it. Show finds the screen below the stage's root and keeps it for Enter, which therefore
 * has to come later. Some states use the screen's own click handlers, while "join" and "word"
 * build their dialogs here with callbacks that do nothing.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Raid;

namespace Orvane.Tools;

/// <summary>The file of a raid, and what opens from it.</summary>
public sealed class RaidQuestInfoScreenSample : ISample
{
    public IReadOnlyList<string> States => ["ticket", "tips", "searching", "bonus", "join", "word"];

    public void Show(Stage stage)
    {
        SampleGame.OpenHeader();
        RaidQuestInfoScreen.Show(MasterVO.Instance.QuestMasterDic[SampleRaidRoom.Quest], viewjoin: true, null);
        screen = stage.Root.GetBelow<RaidQuestInfoScreen>()!;
    }

    public void Enter(Stage stage, string state)
    {
        switch (state)
        {
            case "ticket":
                screen.OnClickRecruitButton();
                break;
            case "tips":
                screen.OnClickTipsButton();
                break;
            case "searching":
                // The interval is set ahead of the click, so that it is in place when the handler
                // runs.
                Orvane.Core.App.core.gameInfoVO.matching_poll_interval = 3600;
                screen.OnClickJoinButton();
                break;
            case "bonus":
                stage.Root.GetBelow<BeginnerBonusBanner>()!.PopUpDisplay();
                break;
            case "join":
                var ticket = Dialogs.New<RaidTicketDialog>();
                // The ticket is for the first raid master, which is picked apart from the quest on
                // the screen.
                ticket.Initialize(MasterVO.Instance.raid_masters[0], static () => { }, null);
                DialogManager.Open(ticket);
                break;
            case "word":
                var word = Dialogs.New<InputSecretWordDialog>();
                word.Initialize(static _ => { }, isMakeRoom: false);
                DialogManager.Open(word);
                break;
        }
    }

    private RaidQuestInfoScreen screen = null!;
}
