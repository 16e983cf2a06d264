/*
 * Shows a poem from a loaded template and stays in Mode.Animation until its animator has played
 * through once or the skip button ends the wait. Taps meanwhile only turn that button in and out.
 * The poem itself remains until ResetPoem clears it.
 */
using Orvane.VO;

namespace Orvane.SceneController;

// Poems: templates that move by themselves, with a button that cuts them short.
public sealed partial class StoryPlayer
{
    public const string POEM_SKIP_BUTTON_IN_ANIMATION = "skipbtn_in";
    public const string POEM_SKIP_BUTTON_OUT_ANIMATION = "skipbtn_out";

    public void OnClickPoemSkipButton()
    {
        // Narrations use Mode.Animation too, so a poem must also be there.
        if (mode != Mode.Animation || _poemParent.ChildCount == 0)
            return;
        // It would have taken the button away.
        entering?.Stop();
        ResetPoemButton();
        // The stopped wait can no longer do this.
        mode = Mode.WaitInput;
        DisableAutoMode();
    }

    [Bound]
    private Animator _poemSkipButton = null!;

    private string prevPoemButtonAnimation = POEM_SKIP_BUTTON_OUT_ANIMATION;

    /// <summary>
    /// A poem without an animator counts as still.
    /// </summary>
    private bool IsPoemMoving =>
        _poemParent.ChildCount > 0 && _poemParent[0].Has<Animator>(out var animator) && animator.NormalizedTime < 1;

    private void SetPoem(SceneVO scene)
    {
        SetDefaultPreAnimation(withSpeech: true);
        mode = Mode.Animation;
        // If the template is missing, no button appears and only the rest of the stage is waited
        // for.
        if (LoadedAsset<Template>(scene.poem_asset_bundle_path) is { } poem)
        {
            poem.Create(_poemParent);
            _poemSkipButton.Node.Active = true;
        }
        WaitForStage(() =>
        {
            ResetPoemButton();
            mode = Mode.WaitInput;
        });
    }

    private void ResetPoem()
    {
        ResetPoemButton();
        _poemParent.ClearChildren();
    }

    private void ResetPoemButton()
    {
        _poemSkipButton.Node.Active = false;
        prevPoemButtonAnimation = POEM_SKIP_BUTTON_OUT_ANIMATION;
    }

    private void TurnPoemButton()
    {
        if (!_poemSkipButton.Node.Active)
            return;
        // Starting from out, the first tap plays in, the second out.
        prevPoemButtonAnimation =
            prevPoemButtonAnimation == POEM_SKIP_BUTTON_OUT_ANIMATION ? POEM_SKIP_BUTTON_IN_ANIMATION : POEM_SKIP_BUTTON_OUT_ANIMATION;
        _poemSkipButton.Play(prevPoemButtonAnimation);
    }
}
