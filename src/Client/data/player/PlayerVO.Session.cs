using Orvane.Core;

namespace Orvane.VO;

public partial class PlayerVO
{
    /// <summary>Another player's record leaves the session alone, and so does the player's own where it comes without his parties.</summary>
    public override void OnAfterDeserialize()
    {
        if (!App.Inisialized)
            return;
        var current = App.core.playerVO;
        if (!current.IsPersisted || (current.id == id && all_parties.Count > 0))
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
