using Orvane.VO;
using Scenes.Common;

namespace Scenes.PvP;

/// <summary>To what the war of the alliances pays out. It is there only while there is one.</summary>
public sealed class AllienceRewardListButton : Component
{
    protected override void OnStarted() => Node.Active = War is not null;

    private void OnClick()
    {
        if (War is { } war)
            CommonRewardDialog.CreateForClan(war, RankingVO.KIND.CLAN);
    }

    /// <summary>With two of them nobody could tell whose rewards are meant.</summary>
    private static EventMasterVO? War =>
        MasterVO.Instance.event_masters.FindAll(static row => row is { isOpen: true, isIncludeClanEvent: true }) is [var only]
            ? only
            : null;
}
