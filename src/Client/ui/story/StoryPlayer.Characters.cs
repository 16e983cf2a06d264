/*
 * Puts a scene's speakers on the stage. SetCharacter is the way in: it ends the background fade,
 * lets MakeRoom send away whoever cannot stay beside the new position, then picks that position's
 * module. With a module, Show fills it and PlayCharacterAnimation moves the portrait, calling
 * NextScene when that is over; without one, typing starts at once. The outcome is kept in
 * currentSpeechModule and mode, which the rest of the player shares.
 */
using Orvane.VO;

namespace Orvane.SceneController;

// Who comes, changes and leaves.
public sealed partial class StoryPlayer
{
    [Bound]
    private SpeechModule _leftSpeechModule = null!;

    [Bound]
    private SpeechModule _centerSpeechModule = null!;

    [Bound]
    private SpeechModule _rightSpeechModule = null!;

    /// <summary>The large one, who stands alone.</summary>
    [Bound]
    private SpeechModule _bossSpeechModule = null!;

    /// <summary>Whose line it is; null when nobody says it.</summary>
    private SpeechModule? currentSpeechModule;

    /// <summary>
    /// Built at the first reading and kept, because an initializer cannot read the bound fields.
    /// </summary>
    private SpeechModule[] speechModules => field ??= [_leftSpeechModule, _centerSpeechModule, _rightSpeechModule, _bossSpeechModule];

    /// <summary>
    /// Null for positions without a portrait of their own, such as POSITION_KIND_DESC_C;
    /// SetCharacter then goes straight to typing.
    /// </summary>
    private SpeechModule? ModuleAt(int position) =>
        position switch
        {
            SceneVO.POSITION_KIND_L => _leftSpeechModule,
            SceneVO.POSITION_KIND_C => _centerSpeechModule,
            SceneVO.POSITION_KIND_R => _rightSpeechModule,
            SceneVO.POSITION_KIND_B or SceneVO.POSITION_KIND_CENTER => _bossSpeechModule,
            _ => null,
        };

    /// <summary>Sets the scene up once; the next one begins when its animation has ended.</summary>
    private void SetCharacter(SceneVO scene)
    {
        // Set before anything below, since both the typing branch and NextScene may move the mode
        // on within this same call.
        mode = Mode.Charcter;
        FinishBackGround();
        MakeRoom(scene);
        currentSpeechModule = ModuleAt(scene.position_kind);
        if (currentSpeechModule == null)
        {
            mode = Mode.Speaking;
            StartTyping();
        }
        else
        {
            // A null speaker_kind is neither of the two constants, so it reaches Show, which falls
            // back on the module's previous speaker. SPEAKER_CLOSE shows nobody new: a small
            // module only plays the scene's animation, while the large one is emptied first.
            if (scene.speaker_kind == SceneVO.SPEAKER_NONE)
                currentSpeechModule.Dismiss();
            else if (scene.speaker_kind != SceneVO.SPEAKER_CLOSE)
                Show(currentSpeechModule, scene);
            else if (currentSpeechModule == _bossSpeechModule)
                _bossSpeechModule.IsSpeechCharacterModule.Reset();
            PlayCharacterAnimation(currentSpeechModule, scene, NextScene);
        }
        // Without an animation the next scene is here already: the sound of the line that this one prepares.
        PlaySE();
    }

    /// <summary>
    /// Decides by the new position who may stay. L and C only ask the large one to leave, R moves
    /// no speaker, and CENTER clears the three small modules at once instead of letting them walk
    /// off. Closing the large one at B ends in the default branch, so the text and the descriptions
    /// stay too.
    /// </summary>
    private void MakeRoom(SceneVO scene)
    {
        switch (scene.position_kind)
        {
            case SceneVO.POSITION_KIND_L or SceneVO.POSITION_KIND_C:
                _bossSpeechModule.Leave();
                break;
            case SceneVO.POSITION_KIND_R:
                break;
            case SceneVO.POSITION_KIND_CENTER:
                _leftSpeechModule.Reset();
                _centerSpeechModule.Reset();
                _rightSpeechModule.Reset();
                if (scene.speaker_kind == SceneVO.SPEAKER_CLOSE)
                    return;
                break;
            case SceneVO.POSITION_KIND_B when scene.speaker_kind != SceneVO.SPEAKER_CLOSE:
                _leftSpeechModule.Leave();
                _centerSpeechModule.Leave();
                _rightSpeechModule.Leave();
                break;
            default:
                return;
        }
        _scenarioText.Leave();
        // False, because the switch has dealt with the speakers already: true would also send away
        // those who may stay, such as the one at R when the scene is at L.
        SetDefaultPreAnimation(withSpeech: false);
    }

    private void Show(SpeechModule module, SceneVO scene)
    {
        var character = module.IsSpeechCharacterModule;
        object? face = LoadedAsset<object>(scene.story_face_asset_bundle_path);
        // The same face in a module that has had a speaker only changes its emotion. A new face,
        // or none because it was not loaded, goes through SetStoryFace.
        if (face is not null && module.prevSpeakerKind is not null && character.CheckNowFace(SpeechCharacterModule.NameOf(face)))
            character.changeStoryFace(scene.emotion_kind);
        else
            character.SetStoryFace(face, scene.speaker_kind ?? module.prevSpeakerKind ?? "", scene.emotion_kind, scene.position_kind);
        character.SetStoryFaceInverse(scene.inverse_kind);
        module.Welcome(scene.speaker_kind ?? module.prevSpeakerKind ?? "");
        // The last line must not be read again while he comes in.
        module.serifText.Text = "";
    }

    /// <summary>Takes the descriptions and the poem off the stage, and those who speak if asked.</summary>
    private void SetDefaultPreAnimation(bool withSpeech)
    {
        if (withSpeech)
        {
            _leftSpeechModule.Leave();
            _centerSpeechModule.Leave();
            _rightSpeechModule.Leave();
            _scenarioText.Leave();
        }
        _stageDescription.Leave();
        _characterDescription.Leave();
        ResetPoem();
    }

    /// <summary>What he does as he comes or speaks. Nothing to do ends inside the call.</summary>
    private void PlayCharacterAnimation(SpeechModule module, SceneVO scene, Action ended)
    {
        var character = module.IsSpeechCharacterModule;
        var portrait = character.GetStoryFaceGO;
        // ended runs before this method returns, so a caller must expect the story to have moved
        // on when it gets control back.
        if (scene.anim_id == 0 || portrait == null)
        {
            ended();
            return;
        }
        entering = StartRoutine(Act());

        IEnumerator<Wait> Act()
        {
            if (module.IsModelFace)
                yield return StartRoutine(CharcterAnimation.ModelAnimation(portrait, scene.anim_id, character.animator));
            else
            {
                character.animator.Play(CharcterAnimation.GetAnimationName(scene.anim_id) ?? "");
                // A module that has been hidden counts as finished; otherwise the story could wait
                // for an animation that never reaches its end.
                yield return Wait.Until(() => !module.Node.ActiveInTree || character.animator.NormalizedTime >= 1);
            }
            ended();
        }
    }
}
