using Orvane.VO;

namespace Scenes.Clan;

/// <summary>The cards that lie before the player, as many as there are alliances.</summary>
public sealed class ClanRandomSelectModule : Component
{
    /// <param name="onAfterSetCard">Gets the card that lies in the frame.</param>
    public void SetData(ClanBattleMasterVO clanBattle, Action<ClanRandomSelectCard> onAfterSetCard)
    {
        foreach (var _ in clanBattle.clanMasters)
        {
            var place = _cardPlace.Copy(_cardPlace.Parent);
            place.Active = true;
            place.GetBelow<ClanRandomSelectCard>()!.SetData(onAfterSetCard);
        }
    }

    /// <summary>Hidden; each card is a copy.</summary>
    [Bound]
    private Node _cardPlace = null!;
}
