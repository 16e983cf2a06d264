using Scenes.Shared;

namespace Scenes.Home;

/// <summary>The offers of each rank that was reached lately, one beside the other.</summary>
public sealed class RankUpPackScrollRect : TutorialScrollRect
{
    public IReadOnlyList<RankUpPackListItem> ListDatas { get; private set; } = [];

    /// <param name="isActiveButton">The player may buy here; when a rank has just been reached he is only told.</param>
    public void Initialize(List<RankUpPackListItem> pages, bool isActiveButton)
    {
        ListDatas = pages;
        Initialize(pages);
        _footerText.Node.Active = isActiveButton;
    }

    public override void Clear()
    {
        base.Clear();
        ListDatas = [];
    }
}
