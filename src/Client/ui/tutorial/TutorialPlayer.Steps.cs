using Orvane.SceneController;
using Scenes.Home;
using Scenes.Shared;

namespace Orvane.Core.Tutorial;

// One step after the other: the picture moves, the message is typed, and a tap leads on.
public sealed partial class TutorialPlayer
{
    /// <summary>Takes the picture away.</summary>
    public void Dispose()
    {
        _pictureParent.ClearChildren();
        if (doReleaseMemory && picturePath.Length > 0)
            Stage.Assets.Forget(pictures + picturePath);
        (picturePath, animName, picture) = ("", "", null);
    }

    /// <summary>A picture's movement tells how far it is. No lesson waits for that yet.</summary>
    public void OnCallbackAnimationEvent(string animName, string tag) { }

    [Bound]
    private Messager _messager = null!;

    /// <summary>The message's window.</summary>
    [Bound]
    private Node _textWindow = null!;

    [Bound]
    private Node _pictureParent = null!;

    private const string pictures = "templates/tutorial/";

    /// <summary>So near to its end a movement counts as done.</summary>
    private const float done = 0.99f;

    private string picturePath = "";
    private string animName = "";
    private Animator? picture;

    /// <summary>The picture moves, and no tap counts.</summary>
    private bool isBusy;
    private bool isRead;

    private IEnumerator<Wait> Teach(List<TutorialStep> steps, bool isReported)
    {
        foreach (var step in steps)
        {
            if (!step.message_wait_anim_finish)
                Tell(step.message);
            ShowPicture(step.picture_name);
            if (step.anim_name.Length > 0 && step.anim_name != animName && picture != null)
            {
                picture.Play(animName = step.anim_name);
                isBusy = step.anim_finish_wait;
                float enough = step.anim_force_finish_time > 0 ? step.anim_force_finish_time : done;
                yield return Wait.Until(() => !isBusy || picture == null || picture.IsFinished || picture.NormalizedTime >= enough);
                isBusy = false;
            }
            if (step.message_wait_anim_finish)
                Tell(step.message);
            if (step.inputName)
                yield return StartRoutine(AskForName());
            else if (step.message.Length > 0)
                yield return Wait.Until(() => isRead);
        }
        if (isReported && steps.Exists(static step => step.send_finished))
            yield return StartRoutine(Report(kind));
        Close();
    }

    /// <summary>
    /// Tells the server that the player has had a lesson, and waits for its answer. Where none comes, a dialog says why; the lesson itself may lie
    /// over one, too.
    /// </summary>
    public static IEnumerator<Wait> Report(TutorialDatas.KIND kind)
    {
        bool isNoted = false;
        var below = DialogManager.instance.GetTopDialog();
        App.proxy.tutorialProxy.Show((int)kind, () => isNoted = true);
        yield return Wait.Until(() => isNoted || HasFailed());
        if (isNoted)
            yield break;
        // It would lie over the dialog.
        instance._window.Active = false;
        yield return Wait.Until(() => !HasFailed());
        // Otherwise the lesson would come again with the next login.
        App.proxy.tutorialProxy.Show((int)kind);

        bool HasFailed() => DialogManager.instance.GetTopDialog() is var top && top != null && top != below;
    }

    private void Tell(string message)
    {
        isRead = false;
        _textWindow.Active = message.Length > 0;
        _messager.Initialize(() => isRead = true);
        _messager.Tell(message);
    }

    private void ShowPicture(string name)
    {
        if (name == picturePath)
            return;
        Dispose();
        picturePath = name;
        if (name.Length == 0)
            return;
        picture = Stage.Assets.Template(pictures + name).Create(_pictureParent).Get<Animator>();
        picture!.RealTime = true;
        if (picture.Node.Has<TutorialAnimEventHandler>(out var events))
            events.Initialize(OnCallbackAnimationEvent);
    }

    /// <summary>The dialog stays until the server has taken the name.</summary>
    private IEnumerator<Wait> AskForName()
    {
        bool hasName = false;
        _window.Active = false;
        var dialog = Dialogs.New<NameChangeDialog>();
        dialog.InitializeAtTutorial(() => hasName = true);
        DialogManager.Open(dialog);
        yield return Wait.Until(() => hasName && !DialogManager.isOpenAnyDialog);
        _window.Active = true;
    }

    private void Clear()
    {
        Dispose();
        _messager.ClearMessage();
        _textWindow.Active = false;
        isBusy = false;
        _window.Active = false;
    }
}
