using Orvane.Core;
using Rules.Protocol;

namespace Orvane.VO;

/// <summary>A story that plays by itself after a login in its window, once the player has been shown around.</summary>
public class LoginStoryMasterVO : TerminableVO
{
    public string code;
    public string story_code;

    public override bool IsAvailable(DateTime now = default) =>
        base.IsAvailable(now) && (App.core.playerVO?.unlocked_tutorials?.Contains((int)LessonKind.End) ?? false);
}
