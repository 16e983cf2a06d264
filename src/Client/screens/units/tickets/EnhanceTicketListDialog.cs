using Orvane.VO;
using SOUL_GRADE_COLOR = Orvane.VO.EnhancementGradeMasterVO.SOUL_GRADE_COLOR;

namespace Scenes.Unit;

/// <summary>Soul crystals: each lifts a fighter of its rarity to the first golden rank.</summary>
public sealed class EnhanceTicketListDialog : TicketListDialogBase
{
    protected override ItemMasterVO.ITEM_KIND Kind => ItemMasterVO.ITEM_KIND.GOLD_TICKET;

    protected override string NothingSelected => "魂結晶が選択されていません";

    protected override string DoesNotFit => "この魂結晶は使用できません";

    protected override bool CanUse => _unitVO.soulGradeColor < SOUL_GRADE_COLOR.GOLD;

    protected override void ShowEmpty(bool isEmpty) => _nonTextGO.Active = isEmpty;

    [Bound]
    private Node _nonTextGO = null!;
}
