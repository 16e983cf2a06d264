using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>The player's parties.</summary>
public sealed partial class PartyProxy : BaseProxy
{
    /// <summary>Borrows the fighters and parties of a lesson's battle.</summary>
    public void TutorialParty(int party_id, Action<List<PartyVO>>? callback, AppLoader.ErrorCallback? errorCallBack = null) =>
        loader.PostJSON(
            "/api/parties/tutorial_party.json",
            new JObject { ["party_id"] = party_id },
            reply =>
            {
                var lent = Decode<TutorialPartyVO>(reply);
                foreach (var unit in lent.tutorial_units)
                {
                    unit.isTutorial = true;
                    unit.player_id = App.core.playerVO.id;
                    // The same fighters may have been lent before.
                    App.core.unitVOs.RemoveAll(owned => owned.id == unit.id);
                    App.core.unitVOs.Add(unit);
                }
                callback?.Invoke(lent.tutorial_partys);
            },
            errorCallBack
        );
}
