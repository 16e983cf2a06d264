/*
 * Lists the picture paths that an event's score attack page needs, from backgrounds to tutorial
 * pages. SpecialScoreAttackQuestListDialog looks up its background in the same single instance.
 */
using Orvane.VO;
using Scenes.EventPage;

namespace Scenes.SpecialScoreAttack;

/// <summary>What the page of the contest of few words shows.</summary>
public sealed class SpecialScoreAttackAssets : PageAssets
{
    public static SpecialScoreAttackAssets Instance { get; } = new();

    private SpecialScoreAttackAssets() { }

    /// <summary>
    /// Tutorial pages count from 1: a total of 3 gives pages 1, 2 and 3, and 0 gives none.
    /// </summary>
    protected override IEnumerable<string> PathsOf(EventMasterVO vo) =>
        [
            vo.backGroundPath,
            .. vo.section_masters.Select(static section => section.logoPath),
            .. vo
                .section_masters.SelectMany(static section => section.button_masters)
                .SelectMany(static button => new[] { button.image_path, button.quest_base_image_path }),
            vo.questListBgPath,
            .. Enumerable.Range(1, vo.totalTutorialPageCount).Select(vo.GetEventTutorialImagePath),
        ];
}
