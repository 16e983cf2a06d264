using Orvane.Core;

namespace Orvane.VO;

public partial class PlayerVO
{
    /// <summary>Another player's record leaves the session alone.</summary>
    public override void OnAfterDeserialize()
    {
        if (!App.Inisialized)
            return;
        var current = App.core.playerVO;
        if (!current.IsPersisted || current.id == id)
            Install();
    }

    /// <summary>Makes the parties, the badges and the public id of this player those of the session.</summary>
    public void Install()
    {
        App.core.partyVOs = all_parties;
        App.core.badgeVO = badge;
        LoginID.Instance.display_id = display_id;
    }
}
