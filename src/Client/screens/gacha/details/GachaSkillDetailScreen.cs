using Orvane.SceneController;

namespace Scenes.Gacha;

/// <summary>What a book teaches.</summary>
public sealed class GachaSkillDetailScreen : DialogBase
{
    /// <param name="onReturn">Runs when it closes.</param>
    public void Initialize(string skillCode, Action? onReturn)
    {
        onBeforeClose = onReturn;
        _info.Set([skillCode]);
    }

    [Bound]
    private GachaSkillsDetailInfo _info = null!;
}
