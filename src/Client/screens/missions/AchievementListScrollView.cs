using Orvane.UI;
using Orvane.VO;

namespace Scenes.Home.Achievement;

/// <summary>A mission as its row shows it.</summary>
/// <param name="onClick">Fetches what it brings.</param>
/// <param name="isPurchasedBattlePass">The player has bought the pass with which some missions open.</param>
public sealed class AchievementListItemData(
    AchievementMasterVO achievementVO,
    Action<AchievementMasterVO> onClick,
    bool isPurchasedBattlePass
)
{
    public AchievementMasterVO achievementVO = achievementVO;
    public Action<AchievementMasterVO> onClick = onClick;
    public bool isPurchasedBattlePass = isPurchasedBattlePass;
}

public sealed class AchievementListScrollView : TableViewController<AchievementListItemData>
{
    /// <param name="fixPos">Begin at the first row again.</param>
    public void Init(List<AchievementListItemData> rows, bool fixPos)
    {
        _noItemText.Active = rows.Count == 0;
        Initialize(rows, fixPos);
    }

    public override float CellWidthAtIndex(int index) => _cellWidthAtIndex;

    public override float CellHeightAtIndex(int index) => _cellHeightAtIndex;

    [Bound]
    private Node _noItemText = null!;

    [Bound]
    private float _cellWidthAtIndex = 743.3f;

    [Bound]
    private float _cellHeightAtIndex = 110;
}
