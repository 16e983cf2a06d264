/*
 * Lists the best of one force, each row with its own action for a tap. MageWarsManager builds the
 * rows, shows the window and calls Init; the table then gives each cell its data through
 * UpdateContent, and the cell's OnClick runs the action that came with it.
 */
using Orvane.UI;
using Orvane.VO;

namespace Scenes.MageWars;

public sealed record MageWarsRankingListItemData(RankingVO ranking, int force, Action onClick);

/// <summary>The hundred best of a force.</summary>
public sealed class MageWarsRankingListScrollView : TableViewController<MageWarsRankingListItemData>
{
    public void Init(string forceName, List<MageWarsRankingListItemData> rows, bool keepPosition)
    {
        _forceNameText.Text = forceName + "勢力ＴОＰ１００ランキング";
        Initialize(rows, fixedPosition: !keepPosition);
    }

    /// <summary>That of the window in which it lies.</summary>
    public Animator animator => Node.Parent!.Get<Animator>()!;

    /// <summary>
    /// Switches the whole window around the table, not the table alone, and starts its animation
    /// afresh at each showing.
    /// </summary>
    public void Show(bool isShown)
    {
        animator.Node.Active = isShown;
        if (isShown)
            animator.Restart();
    }

    [Bound]
    private Label _forceNameText = null!;
}

/// <summary>A tap goes to attack him.</summary>
public sealed class MageWarsRankingListItem : TableViewCell<MageWarsRankingListItemData>
{
    public override void UpdateContent(MageWarsRankingListItemData itemData)
    {
        // Kept because OnClick gets no argument; before the first content a tap does nothing.
        listItemData = itemData;
        _playerInfo.Iniaitlize(itemData.ranking);
    }

    public void OnClick() => listItemData?.onClick();

    [Bound]
    private MageWarsPlayerInfo _playerInfo = null!;

    private MageWarsRankingListItemData? listItemData;
}
