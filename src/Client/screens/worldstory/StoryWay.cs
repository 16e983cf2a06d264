/*
 * Leads into the story scene, at a given episode or at the common ones.
 */
using System.Globalization;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.SceneController;

public sealed class StoryWay() : Way(Place.Story)
{
    public override void Enter(string code)
    {
        // Digits alone pass: "12" enters episode 12, "-1" or " 3" loads COMMON.
        if (int.TryParse(code, NumberStyles.None, CultureInfo.InvariantCulture, out int episode))
            WorldStorySceneController.Enter(episode);
        else
            WorldStorySceneController.Load((int)ChapterMasterVO.EPISODE_KIND.COMMON, null, 0, -1);
    }
}
