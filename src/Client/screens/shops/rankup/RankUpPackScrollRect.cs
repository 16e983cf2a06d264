using Scenes.Shared;

namespace Scenes.Home;

/// <summary>The offers of each rank that was reached lately, one beside the other.</summary>
public sealed class RankUpPackScrollRect : TutorialScrollRect
{
    /// <param name="isActiveButton">The player may buy here; when a rank has just been reached he is only told.</param>
    public void Initialize(List<RankUpPackListItem> pages, bool isActiveButton)
    {
        Initialize();
        _footerText.Node.Active = isActiveButton;
    }
}
