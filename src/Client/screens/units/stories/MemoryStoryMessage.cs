/*
 * Plays one memory as a chain of animator states that taps drive forward. Initialize hides the
 * header, puts up a guard and starts the pictures loading; Begin waits for them, then shows the
 * title. From there OnClick moves through the loops, and the third one hands taps to the typed
 * text until no line is left. The closing state destroys the node, and OnDestroyed gives back the
 * header and guard and calls onEnd.
 */
using Orvane.Core;
using Orvane.Lib;
using Orvane.Sound;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Unit.Memory;

/// <summary>One memory: a picture, and what is said over it. Each tap leads on; while it is there nothing else can be done.</summary>
public sealed class MemoryStoryMessage : Component
{
    /// <param name="isBurstBreak">The second picture.</param>
    /// <param name="onEnd">It is over.</param>
    public void Initialize(MemoryMasterVO? memory, bool isBurstBreak, Action? onEnd)
    {
        callback = onEnd;
        piece = isBurstBreak ? _burstBreak : _normal;
        header = SceneLoader.Instance.globalMenu.headerGO;
        header.Active = false;
        CanvasModal.Instance.ShowHeaderGuard();
        piece.VoiceText.Initialize(SetNextMessage);
        piece.VoiceText.ClearMessage();
        if (memory is not null)
        {
            voiceMasters.AddRange(memory.GetVoiceMasters(isBurstBreak));
            piece.CreatedText.Text = isBurstBreak ? memory.GetUpdatedDay : memory.GetCreateDay;
            Load(piece.BGImage, memory.bg_image_path);
            Load(piece.MainImage, isBurstBreak ? memory.burst_break_image_path : memory.main_image_path);
        }
        // Starts after both Load calls have counted themselves, so the wait in Begin can't end
        // between them. Without a memory the count is 0 and it passes at once.
        StartRoutine(Begin());
    }

    /// <summary>A tap anywhere.</summary>
    public void OnClick()
    {
        // Drops taps while a transition runs, before the title has had its time, and while the
        // piece is still hidden behind the loading.
        if (isWait || Stage.Clock.Real < seenFrom || !piece.Node.Active)
            return;
        // While lines are being told, a tap belongs to the text and must not move the animator.
        if (isSpeaking)
        {
            piece.VoiceText.OnClick();
            return;
        }
        switch (piece.Animator.State)
        {
            case loop + "1":
                SoundManager.Instance.PlaySE(tapSE);
                GoOn(loop + "2", static () => { });
                break;
            case loop + "2":
                GoOn(loop + "3", Speak);
                break;
            case loop + "3":
                GoOn(loop + "4", static () => { });
                break;
            case loop + "4":
                GoOn("MemoryStory_out", () => StartRoutine(End()));
                break;
        }
    }

    protected override void OnDestroyed()
    {
        // The game may end here too; then the header is gone before it.
        if (header == null)
            return;
        // Undoes what Initialize took, and tells the caller last, when header and guard are back
        // in order.
        SoundManager.Instance.StopVoice();
        header.Active = true;
        CanvasModal.Instance.HideHeaderGuard();
        callback?.Invoke();
    }

    /// <summary>
    /// Must stay a constant, since the case labels in OnClick are built from it.
    /// </summary>
    private const string loop = "MemoryStory_Loop_";

    private static readonly SEData tapSE = new("pick", null);

    [Bound]
    private MemoryPiece _normal = null!,
        _burstBreak = null!;

    /// <summary>What is still to be said.</summary>
    private readonly List<VoiceMasterVO> voiceMasters = [];

    private MemoryPiece piece = null!;
    private Node? header;
    private Action? callback;
    private int loadCount;
    private bool isWait;
    private bool isSpeaking;

    /// <summary>From when on its title, which comes by itself, can be turned.</summary>
    private double seenFrom;

    private void Load(Image image, string path)
    {
        loadCount++;
        image.WhenLoaded<Picture>(path, picture =>
        {
            image.Picture = picture;
            loadCount--;
        });
    }

    /// <summary>The first line is its title.</summary>
    private IEnumerator<Wait> Begin()
    {
        yield return Wait.Until(() => loadCount == 0);
        SceneLoader.Instance.HideHTTPConnectionModal(false);
        piece.Node.Active = true;
        seenFrom = Stage.Pointer.SeenFrom;
        piece.Next.Active = false;
        if (voiceMasters.Count > 0)
        {
            piece.TitleText.Text = voiceMasters[0].message;
            Say(voiceMasters[0]);
            // The title is used up here, so Speak starts with the second line. Of three lines, one
            // is the title and two are told.
            voiceMasters.RemoveAt(0);
        }
        yield return Wait.Until(() => Stage.Clock.Real >= seenFrom);
        piece.Next.Active = true;
    }

    private void GoOn(string state, Action then)
    {
        // Blocks further taps until the animator has reached the awaited state, so one tap sets
        // the trigger once. The name given must be the state that "Tap" really leads to, or the
        // wait never ends.
        isWait = true;
        piece.Animator.SetTrigger("Tap");
        StartRoutine(Await());

        IEnumerator<Wait> Await()
        {
            yield return Wait.Until(() => piece.Animator.State == state);
            isWait = false;
            then();
        }
    }

    /// <summary>The next line. After the last, taps lead on again.</summary>
    private void Speak()
    {
        // With only a title there is nothing to tell: this stays false, and the next tap goes from
        // the third loop to the fourth.
        isSpeaking = voiceMasters.Count > 0;
        piece.VoiceText.ClearMessage();
        if (!isSpeaking)
            return;
        piece.VoiceText.Tell(voiceMasters[0].message);
        Say(voiceMasters[0]);
    }

    private void SetNextMessage()
    {
        // The line being told stays at index 0 until it is finished, so it is removed here and not
        // in Speak.
        voiceMasters.RemoveAt(0);
        if (voiceMasters.Count > 0)
        {
            Speak();
            return;
        }
        // Must be cleared before OnClick, which would otherwise hand the tap back to the text
        // instead of leaving the third loop.
        isSpeaking = false;
        OnClick();
    }

    private static void Say(VoiceMasterVO line)
    {
        // A line without a number is shown as text only.
        if (!string.IsNullOrEmpty(line.number))
            SoundManager.Instance.PlayVoice(line.voice_path);
    }

    private IEnumerator<Wait> End()
    {
        yield return WaitForAnimation.Of(piece.Animator);
        Node.Destroy();
    }
}
