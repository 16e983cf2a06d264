/*
 * Shows the effect on a card and holds the action to run: the decision button runs it and then
 * closes the dialog, while the back button closes without running it.
 */
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Unit.Passive;

/// <summary>Shows an effect once more before it is settled.</summary>
public sealed class PassiveDecisionDialog : DialogBase
{
    public void Initialize(PassiveAbilityMasterVO passive, int rarity, Action decisionAction)
    {
        this.decisionAction = decisionAction;
        _lptteryItem.Initialize(passive, rarity);
    }

    public void OnClickDecisionButton()
    {
        // A tap outside the opened state is dropped, so the action does not run then.
        if (mode != Mode.Opened)
            return;
        decisionAction();
        Close();
    }

    public void OnClickBackButton() => Close();

    [Bound]
    private PassiveGachaLptteryItem _lptteryItem = null!;

    private Action decisionAction = null!;
}
