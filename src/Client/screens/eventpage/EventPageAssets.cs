/*
 * Gathers the asset paths an event page needs from the event, its sections, buttons, clans and
 * teams. The vote background and the quest and raid banners give an empty string when they don't
 * apply. Tutorial pages are counted from 1, so a count of 3 gives pages 1, 2 and 3, and 0 gives
 * none.
 */
using Orvane.VO;

namespace Scenes.EventPage;

/// <summary>What the page of an ordinary event shows.</summary>
public sealed class EventPageAssets : PageAssets
{
    public static EventPageAssets Instance { get; } = new();

    /// <summary>
    /// Private, so that Instance stays the only one.
    /// </summary>
    private EventPageAssets() { }

    protected override IEnumerable<string> PathsOf(EventMasterVO vo)
    {
        var sections = vo.section_masters;
        // Made a list because it is gone through three times below: for the two banners and for
        // the pictures.
        List<EventSectionButtonMasterVO> buttons = [.. sections.SelectMany(static section => section.button_masters)];
        return
        [
            vo.backGroundPath,
            vo.currentSectionMasterVO is { isVote: true } ? vo.voteBackGroundPath : "",
            vo.poemPath,
            .. FilmsOfTeams(vo),
            buttons.Exists(static button => button.isQuestButton) ? vo.questBannerPath : "",
            buttons.Exists(static button => button.isRaidButton) ? vo.raidBannerPath : "",
            .. sections.Select(static section => section.logoPath),
            .. vo.clanMasters.Select(static clan => clan.icon_path),
            .. buttons.SelectMany(static button => new[] { button.image_path, button.quest_base_image_path }),
            .. Enumerable.Range(1, vo.totalTutorialPageCount).Select(vo.GetEventTutorialImagePath),
            .. Enumerable.Range(1, vo.voteTutorialPageCount).Select(vo.GetVoteEventTutorialImagePath),
        ];
    }

    /// <summary>Each team has its own, however many there are.</summary>
    private static IEnumerable<string> FilmsOfTeams(EventMasterVO vo) =>
        vo.teamSection is { } section
            ? MasterVO
                .Instance.team_masters.Where(team => team.event_section_code == section.code)
                .Select(team => $"{vo.poemPath}_{team.code}")
            : [];
}
