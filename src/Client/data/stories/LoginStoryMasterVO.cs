using Orvane.Core;

namespace Orvane.VO;

/// <summary>A story that plays by itself after a login in its window, once the player has been shown around.</summary>
public class LoginStoryMasterVO : TerminableVO
{
    private const int RequiredTutorial = 9;

    public string code;
    public string story_code;

    public override bool IsAvailable(DateTime now = default) =>
        base.IsAvailable(now) && (App.core.playerVO?.unlocked_tutorials?.Contains(RequiredTutorial) ?? false);
}
