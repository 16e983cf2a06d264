using Orvane.SceneController;

namespace Scenes.Gacha;

/// <summary>What a book teaches, for a player who is choosing among several.</summary>
public sealed class GachaSkillInfoDialog : DialogBase
{
    public void Initialize(string skillCode) => _gachaSkillsDetailInfo.Set([skillCode]);

    [Bound]
    private GachaSkillsDetailInfo _gachaSkillsDetailInfo = null!;
}
