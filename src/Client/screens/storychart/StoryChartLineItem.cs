using Orvane.VO;

namespace Scenes.Home;

/// <summary>One line of the story's chart.</summary>
public sealed class StoryChartLineItem : EpisodePictures
{
    /// <param name="chapters">One for each cell; none leaves it a blank page.</param>
    public void Initialize(List<ChapterMasterVO?> chapters)
    {
        for (int i = 0; i < _storyChartItems.Length; i++)
            _storyChartItems[i].Initialize(chapters[i], chapters[i] is { } chapter ? PictureOf(chapter) : null);
    }

    [Bound]
    private StoryChartItem[] _storyChartItems = null!;
}
