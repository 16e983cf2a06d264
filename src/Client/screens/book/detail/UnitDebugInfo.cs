/*
 * Each button handler passes one FaceSceneAnimator action constant to Play, which hands it to the
 * animator of the bound portrait controller.
 */
using Orvane.Util;
using static Orvane.Util.FaceSceneAnimator;

namespace Scenes.Book;

/// <summary>For developers: lets the portrait beside it play each of its animations. Nothing opens it.</summary>
public sealed class UnitDebugInfo : Component
{
    public void OnClickHomeTap() => Play(cACTION_HOMETAP);

    public void OnClickUnitTap() => Play(cACTION_TAP);

    public void OnClickCat() => Play(cACTION_CUT);

    public void OnClickStory01() => Play(cACTION_STORY01);

    public void OnClickStory02() => Play(cACTION_STORY02);

    public void OnClickStory03() => Play(cACTION_STORY03);

    public void OnClickStory04() => Play(cACTION_STORY04);

    public void OnClickStory05() => Play(cACTION_STORY05);

    public void OnClickStory06() => Play(cACTION_STORY06);

    [Bound]
    private FaceSceneController _faceSceneController = null!;

    private void Play(string action)
    {
        // Animator is only asked once a portrait has been created; a click before that, while its
        // sheet is still loading, does nothing.
        if (_faceSceneController.created)
            _faceSceneController.Animator!.ActionAnimation(action);
    }
}
