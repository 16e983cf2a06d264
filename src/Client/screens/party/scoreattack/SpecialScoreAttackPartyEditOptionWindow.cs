using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shared.UnitList;

/// <summary>On the party screen of a special score attack: the cost limit and all that multiplies the score.</summary>
public sealed class SpecialScoreAttackPartyEditOptionWindow : Component
{
    public OptionListWindow Options => _optionListWindow;

    public IEnumerable<Toggle> CostLimits => _costLimitWindow.Limits;

    /// <param name="onBeforeChange">Brings the present party's record up to date and returns it.</param>
    /// <param name="onChange">Another cost limit counts: its party is to be shown.</param>
    /// <param name="onApply">A recommended party goes.</param>
    public void Initialize(Func<PartyVO> onBeforeChange, Action onChange, Action<List<PartyVO>> onApply)
    {
        this.onApply = onApply;
        // The options are the player's as a member, which he becomes here.
        _costLimitWindow.Initialize(onBeforeChange, () =>
        {
            onChange();
            _optionListWindow.ChangeCost();
        });
        _optionListWindow.Initialize();
    }

    public void OnClickSpScoreAttackRecommendButton()
    {
        if (SpecialScoreAttack.EndIfOver())
            return;
        var dialog = Dialogs.New<SpScoreAttackRecommendDialog>();
        dialog.Initialize(SpecialScoreAttack.Term!.code, SpecialScoreAttack.CostLimit, onApply!);
        DialogManager.Open(dialog);
    }

    public void OnClickRules()
    {
        var dialog = Dialogs.New<SpScoreAttackHelpDialog>();
        dialog.Initialize(SpecialScoreAttack.Term?.code);
        DialogManager.Open(dialog);
    }

    [Bound]
    private OptionListWindow _optionListWindow = null!;

    [Bound]
    private CostLimitWindow _costLimitWindow = null!;

    private Action<List<PartyVO>>? onApply;
}
