using Orvane.Core;
using Orvane.Core.Tutorial;

namespace Orvane.Battle;

/// <summary>The first battles are fought with fighters that are only lent, in a party that stands in for the player's own.</summary>
internal static class LentUnits
{
    public static void Return()
    {
        App.core.unitVOs.RemoveAll(static unit => unit.isTutorial);
        var player = TutorialPlayer.instance;
        if (player.parties.Count == 0)
            return;
        var parties = App.core.partyVOs;
        foreach (var own in player.parties)
        {
            parties.RemoveAll(party => party.kind == own.kind && party.index == own.index);
            parties.Insert(Math.Min(own.index, parties.Count), own);
        }
        player.UnSetParties();
    }
}
