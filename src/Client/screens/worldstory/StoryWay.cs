using Orvane.Core;
using Orvane.VO;

namespace Orvane.SceneController;

public sealed class StoryWay() : Way(Place.Story)
{
    public override void Enter(string code)
    {
        var chapter = ChapterMasterVO.GetCurrentChapter((int)ChapterMasterVO.EPISODE_KIND.COMMON, false, "", -1);
        WorldStorySceneController.Load(chapter?.episode ?? 0, null, 0, -1);
    }
}
