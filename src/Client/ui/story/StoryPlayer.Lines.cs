/*
 * Puts the words of a text scene on the stage and moves the mode on once they can be read. The
 * frame update calls SetSerif, where the position kind picks the path. Narrations, descriptions
 * and poems wait in Mode.Animation and end in WaitInput; a speaker's line stays in Mode.Speaking
 * while it is typed and ends in FinishSerif, which the next update turns into WaitInput. The
 * routines entering, typing and finishing carry this, and StopLine must end them before the scene
 * index moves.
 */
using Orvane.VO;

namespace Orvane.SceneController;

// A scene with words: somebody says them, or they stand over the stage. They are typed as one reads.
public sealed partial class StoryPlayer
{
    /// <summary>Seconds from one character to the next.</summary>
    public const float TYPING_CHAR_INTERVAL = 0.01f;

    /// <summary>
    /// The pauses come on top of TYPING_CHAR_INTERVAL: a comma costs 0.21 seconds in all.
    /// </summary>
    private const float atComma = 0.2f;
    private const float atFullStop = 0.4f;
    private const float atQuestion = 0.3f;

    /// <summary>A line that does not begin for so long is shown all the same.</summary>
    private const float longestWait = 3;

    [Bound]
    private StoryText _scenarioText = null!;

    [Bound]
    private StoryText _stageDescription = null!;

    [Bound]
    private StoryText _characterDescription = null!;

    /// <summary>
    /// How many characters are shown, and so also the index of the next one.
    /// </summary>
    private int currentSerifStrIndex;

    /// <summary>The whole line is shown.</summary>
    private bool isSpeakEnd;

    /// <summary>A character of it is.</summary>
    private bool isFirstWord;

    /// <summary>What leads to the line, types it and completes it.</summary>
    private Routine? entering;
    private Routine? typing;
    private Routine? finishing;

    private void SetSerif()
    {
        mode = Mode.Speaking;
        isSpeakEnd = isFirstWord = false;
        currentSpeechModule = null;
        if (currentSceneVO is not { } scene)
        {
            // Past the last scene there are no words, so Type only waits for the background and
            // leads on to FinishSerif.
            StartTyping();
            return;
        }
        switch (scene.position_kind)
        {
            case SceneVO.POSITION_KIND_TO:
                SetNarration(scene);
                return;
            case SceneVO.POSITION_KIND_DESC_S:
                SetDefaultPreAnimation(withSpeech: true);
                ShowText(_stageDescription, scene);
                return;
            case SceneVO.POSITION_KIND_DESC_C:
                SetCharacterDescription(scene);
                return;
            case SceneVO.POSITION_KIND_POEM:
                SetPoem(scene);
                return;
        }
        currentSpeechModule = ModuleAt(scene.position_kind);
        // Without a module the line is not typed anywhere, but Type still has to run: it alone
        // leads out of Mode.Speaking here.
        if (currentSpeechModule == null)
            StartTyping();
        else
            SetSpeaker(currentSpeechModule, scene);
    }

    private void SetSpeaker(SpeechModule module, SceneVO scene)
    {
        if (scene.speaker_kind == SceneVO.SPEAKER_NONE)
        {
            module.Reset();
            StartTyping();
            return;
        }
        if (!scene.isSaidByPlayer)
        {
            module.SetName(scene.name ?? "", scene.speaker_kind);
            module.IsSpeechCharacterModule.SetStoryFaceInverse(scene.inverse_kind);
        }
        // A null kind brings nobody new, whereas SPEAKER_NONE has emptied the place above.
        if (scene.speaker_kind is not null)
            module.Welcome(scene.speaker_kind);
        module.Node.Active = true;
        _scenarioText.Leave();
        foreach (var other in speechModules)
            if (other != module)
                other.Listen();
        // Typing starts only when the character animation hands over to StartTyping; until then
        // the previous line would still stand here.
        module.serifText.Text = "";
        module.arrow.Active = false;
        module.Speak(withName: !scene.isSaidByPlayer && !string.IsNullOrEmpty(scene.name));
        PlayCharacterAnimation(module, scene, StartTyping);
    }

    private void StartTyping()
    {
        // Two typing routines would both advance currentSerifStrIndex and skip through the line.
        typing?.Stop();
        typing = StartRoutine(Type());
    }

    private IEnumerator<Wait> Type()
    {
        isSpeakEnd = isFirstWord = false;
        currentSerifStrIndex = 0;
        yield return Wait.Frame;
        if (!HasWords || currentSpeechModule == null)
        {
            while (IsBackGroundFading)
                yield return Wait.Frame;
            mode = Mode.FinishSerif;
            yield break;
        }
        var line = currentSpeechModule.serifText;
        string message = currentSceneVO!.message;
        // FinishSerif leaves this null, which shows everything, so it goes to zero before the new
        // text comes in.
        line.ShownCharacters = 0;
        line.Text = message;
        while (currentSerifStrIndex < line.CharacterCount)
        {
            // The delay precedes the next character and depends on those already shown. In "はい、そう"
            // the index is 3 after the comma, so "そ" comes 0.21 seconds later.
            yield return Wait.Seconds(DelayAfter(message, currentSerifStrIndex));
            isFirstWord = true;
            line.ShownCharacters = ++currentSerifStrIndex;
        }
        while (IsBackGroundFading)
            yield return Wait.Frame;
        FinishLine();
    }

    /// <summary>One pauses where a reader would.</summary>
    private static float DelayAfter(string message, int typed)
    {
        // The label's character count may differ from the message length, so the slice is clamped.
        // A question mark pauses only once the line break after it is typed too: "？\n" gives 0.31
        // seconds, "？" alone 0.01.
        var shown = message.AsSpan(0, Math.Min(typed, message.Length));
        return TYPING_CHAR_INTERVAL
            + (
                shown.EndsWith("、") ? atComma
                : shown.EndsWith("。") ? atFullStop
                : shown.EndsWith("？\n") ? atQuestion
                : 0
            );
    }

    /// <summary>
    /// Called by taps, by the log button and by Type at its end. While one completion is running,
    /// further calls do nothing; a line without words is left to Type.
    /// </summary>
    private void FinishLine()
    {
        if (finishing is { IsDone: false } || currentSpeechModule == null || !HasWords)
            return;
        finishing = StartRoutine(FinishSerif(currentSpeechModule, currentSceneVO!));
    }

    /// <summary>Shows the whole line, but not before it has begun.</summary>
    private IEnumerator<Wait> FinishSerif(SpeechModule module, SceneVO scene)
    {
        double latest = Stage.Clock.Game + longestWait;
        // A tap during the speaker's entrance waits here for the first character, or for three
        // seconds of game time at most.
        while (!isFirstWord && Stage.Clock.Game < latest)
            yield return Wait.Frame;
        isSpeakEnd = true;
        entering?.Stop();
        // Both routines end before the text is set, or they could start typing again or shorten
        // the line.
        typing?.Stop();
        // Set again because typing may not have begun when the wait ran out.
        module.serifText.Text = scene.message;
        module.serifText.ShownCharacters = null;
        module.arrow.Active = true;
        // Keeps a quick second tap from turning the page at once.
        TapLimitStart();
        AddLogText(scene.name, scene.message);
        mode = Mode.FinishSerif;
    }

    /// <summary>
    /// A routine left running would write the old line or change the mode in the middle of the next
    /// scene.
    /// </summary>
    private void StopLine()
    {
        entering?.Stop();
        typing?.Stop();
        finishing?.Stop();
        if (currentSpeechModule != null)
            currentSpeechModule.arrow.Active = false;
    }

    private void SetNarration(SceneVO scene)
    {
        mode = Mode.Animation;
        if (scene.speaker_kind == SceneVO.SPEAKER_NONE)
        {
            _scenarioText.Leave();
            WaitForStage(() => mode = Mode.WaitInput);
            return;
        }
        SetDefaultPreAnimation(withSpeech: false);
        foreach (var module in speechModules)
            module.Listen();
        // An absent or leaving panel comes in first and gets its words when the stage is still.
        // One that stands already only swaps them, fading out and in for half a second altogether.
        if (!_scenarioText.isShown || _scenarioText.isLeaving)
        {
            ShowInPlace(_scenarioText, null, null);
            WaitForStage(() =>
            {
                _scenarioText.text.Text = scene.message;
                AddLogText(scene.name, scene.message);
                mode = Mode.WaitInput;
            });
            return;
        }
        AddLogText(scene.name, scene.message);
        var words = _scenarioText.text;
        entering = StartRoutine(Change());

        IEnumerator<Wait> Change()
        {
            Tween.Opacity(words.Node, 0, changeSeconds).Start();
            yield return Wait.Seconds(changeSeconds);
            words.Text = scene.message;
            Tween.Opacity(words.Node, 1, changeSeconds).Start();
            yield return Wait.Seconds(changeSeconds);
            mode = Mode.WaitInput;
        }
    }

    private const float changeSeconds = 0.25f;

    private void SetCharacterDescription(SceneVO scene)
    {
        if (scene.speaker_kind == SceneVO.SPEAKER_NONE)
        {
            mode = Mode.Animation;
            _characterDescription.Leave();
            WaitForStage(() => mode = Mode.WaitInput);
            return;
        }
        SetDefaultPreAnimation(withSpeech: true);
        _characterDescription.Reset();
        // A path that is null, not loaded or of another type gives null, and the description comes
        // without a face.
        if (LoadedAsset<object>(scene.story_face_asset_bundle_path) is { } face)
        {
            var offset = new Node("offset", _characterDescription.storyFaceParent);
            SpeechCharacterModule.Make(face, offset);
            SpeechCharacterModule.Place(offset, scene.speaker_kind ?? "", isCentre: false);
        }
        ShowText(_characterDescription, scene);
    }

    private void ShowText(StoryText panel, SceneVO scene)
    {
        mode = Mode.Animation;
        ShowInPlace(panel, scene.name, scene.message);
        WaitForStage(() => mode = Mode.WaitInput);
    }

    /// <summary>All that nobody says stands in one place: what leaves it would be read through what comes.</summary>
    private void ShowInPlace(StoryText panel, string? name, string? message)
    {
        // Only panels already on their way out are silenced; one that still stands is not touched.
        foreach (var other in new[] { _scenarioText, _stageDescription, _characterDescription })
            if (other != panel && other.isLeaving)
                other.FallSilent();
        panel.Show(name, message);
    }

    /// <summary>Goes on when whatever comes and leaves has done so.</summary>
    private void WaitForStage(Action arrived)
    {
        // If entering is stopped, arrived does not run, so whoever stops it must set the mode, as
        // FinishSerif and the poem's skip button do.
        entering = StartRoutine(WaitForAll());

        IEnumerator<Wait> WaitForAll()
        {
            // Waiting a frame first keeps arrived from running inside the caller, even when
            // nothing moves.
            yield return Wait.Frame;
            while (IsStageMoving)
                yield return Wait.Frame;
            arrived();
        }
    }

    private bool IsStageMoving =>
        _scenarioText.IsAnimating
        || _stageDescription.IsAnimating
        || _characterDescription.IsAnimating
        || IsPoemMoving
        || Array.Exists(speechModules, static module => module.IsAnimating);
}
