using Orvane.VO;

namespace Scenes.Home;

/// <summary>Knows the picture of each line of the main story: the one that all share, and those of the four forces.</summary>
public abstract class EpisodePictures : Component
{
    /// <returns>None for stories that are no part of the main one.</returns>
    protected Picture? PictureOf(ChapterMasterVO chapter) =>
        (ChapterMasterVO.EPISODE_KIND)chapter.episode switch
        {
            ChapterMasterVO.EPISODE_KIND.COMMON => _mainStoryTexture2D,
            ChapterMasterVO.EPISODE_KIND.CORVIN => _storyWithCorvinTexture2D,
            ChapterMasterVO.EPISODE_KIND.TALVOR => _storyWithTalvorTexture2D,
            ChapterMasterVO.EPISODE_KIND.MIRETH => _storyWithMirethTexture2D,
            ChapterMasterVO.EPISODE_KIND.QUILLON => _storyWithQuillanTexture2D,
            _ => null,
        };

    [Bound]
    protected Picture _mainStoryTexture2D = null!;

    [Bound]
    private Picture _storyWithCorvinTexture2D = null!,
        _storyWithTalvorTexture2D = null!,
        _storyWithMirethTexture2D = null!,
        _storyWithQuillanTexture2D = null!;
}
