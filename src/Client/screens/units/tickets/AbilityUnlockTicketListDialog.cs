using Orvane.Core;
using Orvane.VO;

namespace Scenes.Unit;

/// <summary>An old master's teachings: each opens a fighter of its rarity another place for a skill.</summary>
public sealed class AbilityUnlockTicketListDialog : TicketListDialogBase
{
    public void OnClickGoShop()
    {
        Ways.Open(Place.Shop);
        Close();
    }

    protected override ItemMasterVO.ITEM_KIND Kind => ItemMasterVO.ITEM_KIND.ABILITY_UNLOCK_TICKET;

    protected override string NothingSelected => "老師の教えが選択されていません";

    protected override string DoesNotFit => "この老師の教えは使用できません";

    protected override bool CanUse => _unitVO.unlocked_active_ability_positions.Count < _unitVO.unitMaster.max_active_ability_count;

    protected override void ShowEmpty(bool isEmpty) => _textFrame.Active = _startButton.Node.Active = isEmpty;

    /// <summary>Where some can be had.</summary>
    [Bound]
    private Button _startButton = null!;

    [Bound]
    private Node _textFrame = null!;
}
