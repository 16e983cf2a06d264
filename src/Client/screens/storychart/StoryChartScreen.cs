using Orvane.SceneController;
using Orvane.VO;
using static Orvane.VO.ChapterMasterVO.EPISODE_KIND;

namespace Scenes.Home;

/// <summary>The main story at a glance: the line that all share, and below it the parts that each of the four forces tells.</summary>
public sealed class StoryChartScreen : ScreenBase
{
    public override bool tapModalToClose => true;

    public void Initialize()
    {
        _firstEpisodes.Initialize([ChapterMasterVO.GetCurrentChapter((int)COMMON, false, "", -1)]);
        _secondEpisodes.Initialize(GetCurrentMainEpisodes(2));
        _thirdEpisodes.Initialize(GetCurrentMainEpisodes(3));
    }

    public void OnClickReturn() => onReturnClick();

    /// <summary>Where the player is with each of the four forces in that part; none where nothing is told yet.</summary>
    public static List<ChapterMasterVO?> GetCurrentMainEpisodes(int part) =>
        [.. new[] { CORVIN, TALVOR, MIRETH, QUILLON }.Select(kind => ChapterMasterVO.GetCurrentChapter((int)kind, false, "", part))];

    [Bound]
    private StoryChartLineItem _firstEpisodes = null!,
        _secondEpisodes = null!,
        _thirdEpisodes = null!;
}
