using Engine;
using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Rules.Masters;
using Scenes.EventPage;
using Scenes.World;
using State = Scenes.EventPage.EventPageManager.State;

namespace Client.Tests.eventpage;

/// <summary>The page of events as their rows make it, without a server.</summary>
public class EventPageTests : GameTest
{
    public EventPageTests()
    {
        SampleGame.LogIn();
        App.core.playerVO.clan_code = "code_clan_0001";
    }

    [Fact]
    public void A_round_is_played_from_opening_to_closing_and_each_page_opens_in_each_state()
    {
        var seen = new SortedSet<string>();
        // Clients take new rows with each login: here it is one in each half of the round.
        foreach (var (from, to) in new[] { (round, round.AddDays(20)), (round.AddDays(20), round.AddDays(38)) })
        {
            MoveTo(from);
            TakeRows();
            var moments = MasterVO
                .Instance.event_masters.Where(HasPage)
                .SelectMany(static vo => Moments(vo).Select(moment => (vo, moment)));
            foreach (
                var (vo, moment) in moments
                    .Where(entry => from <= entry.moment && entry.moment < to)
                    .OrderBy(static entry => entry.moment)
                    .ToList()
            )
            {
                if (moment > App.Now)
                    MoveTo(moment);
                Know(vo);
                Open(vo.code);
                if (seen.Add($"{vo.name} {(vo.isClose ? "終" : vo.currentSectionMasterVO!.section_number)}"))
                    OpenAll();
            }
        }
        Assert.Equal(
            [
                "うるう日の落としもの 3",
                "うるう日の落としもの 終",
                "同盟大そうじ 1",
                "同盟大そうじ 2",
                "同盟大そうじ 3",
                "同盟大そうじ 終",
                "大返却祭 1",
                "大返却祭 2",
                "大返却祭 3",
                "大返却祭 終",
            ],
            seen.Order(StringComparer.Ordinal)
        );
    }

    /// <summary>When the first events of a round open.</summary>
    private static readonly DateTime round = new(2026, 5, 5, 4, 0, 0);

    private EventPageManager Page => Stage.Root.GetBelow<EventPageManager>()!;

    private void MoveTo(DateTime moment) => Time.Set(new DateTimeOffset(moment, TimeSpan.Zero));

    /// <summary>As a client has them that logs in on this day.</summary>
    private static void TakeRows()
    {
        var rows = RecordBinder.Read<MasterVO>(MasterPacker.Pack(Path.Combine(ContentFolders.Content, "master"), App.Now));
        MasterAsset.Instance = new MasterAsset { masterVO = rows };
        rows.Initialize();
    }

    /// <summary>Teams are told by the server alone, and two kinds of events have pages of their own.</summary>
    private static bool HasPage(EventMasterVO vo) => vo.code is "code_event_0001" or "code_event_0002" or "code_event_0006";

    /// <summary>Just after something has opened or closed.</summary>
    private static IEnumerable<DateTime> Moments(EventMasterVO vo) =>
        vo
            .section_masters.Select(static section => section.beginningAt)
            .Append(vo.endAt)
            .Distinct()
            .Order()
            .Select(static moment => moment.AddSeconds(1))
            .Where(moment => vo.beginningAt <= moment && moment <= vo.closeAt);

    /// <summary>Its story and its help have been told.</summary>
    private static void Know(EventMasterVO vo)
    {
        App.core.playerVO.seen_story_codes.Add(vo.currentStoryCode);
        EventStatus.Instance.GetEventState(vo.code).tutorial_view_flg_num = 2;
    }

    private void Open(string code)
    {
        var before = Page;
        EventPageSceneController.Load(code, EventPageSceneController.EVENT_ENTER_STATE.Top, null);
        PlayUntil(
            () => Page is var page && page != null && page != before && page.CurrentState == State.Top && IsShown("Front"),
            "the page"
        );
    }

    /// <summary>What needs no server: lists, the help, and refusals.</summary>
    private void OpenAll()
    {
        var buttons = Stage.Root.GetAllBelow<EventPageTopButtonBase>();
        foreach (
            var button in buttons.Where(static button =>
                button
                    is EventPageTopQuestButton
                        or EventPageTopRaidButton
                        or EventPageTopStoryLookingBackButton
                        or EventPageTopTutorialButton
            )
        )
        {
            button.OnClickButton();
            Assert.NotEqual(State.Top, Page.CurrentState);
            if (Page.CurrentState == State.PopupWindow)
            {
                var window = DialogManager.instance.Node.GetBelow<DialogBase>()!;
                PlayUntil(() => window.mode == DialogBase.Mode.Opened, "the window");
                if (window is ConfirmDialog)
                    Tap("ConfirmButton");
                else
                    window.Close();
            }
            else
                SceneLoader.Instance.InvokeOnClickReturnButton();
            PlayUntil(() => Page.CurrentState == State.Top, "the way back");
        }
    }
}
