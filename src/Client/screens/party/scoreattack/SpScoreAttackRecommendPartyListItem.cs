/*
 * One row of the recommendation dialog: icons for the party's fighters and a button that passes
 * the party on.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shared.UnitList;

/// <summary>A recommended party, to be taken over.</summary>
public sealed class SpScoreAttackRecommendPartyListItem : Component
{
    public void Initialize(RecommendPartyMasterVO recommendParty, Action<List<PartyVO>> onClickApply)
    {
        for (int place = 0; place < recommendParty.GetUnitCodes.Count; place++)
        {
            string code = recommendParty.GetUnitCodes[place];
            // A code without a matching copy gets no icon. The leader is still marked rightly,
            // since place counts codes, not icons.
            if (App.core.spScoreAttackUnitVOs?.Find(unit => unit.unit_code == code) is { } unit)
                Dialogs.New<SpScoreAttackRecommendUnitIcon>(_unitIcons).Initialize(unit, place == recommendParty.leader_index);
        }
        // ToPartyList is read at the click, not while the row is built.
        _applyButton.Click.Add(() => onClickApply(recommendParty.ToPartyList));
    }

    [Bound]
    private Node _unitIcons = null!;

    [Bound]
    private Button _applyButton = null!;
}
