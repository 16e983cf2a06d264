/*
 * Makes the chosen fighter's figure answer a tap with a random clip and, for two of three
 * outcomes, a voice. UnitChipStand.Set loads the figure and then calls Arrive, which hands it to
 * the draggable parent and starts loading the voices. Say plays only what is loaded by then, so a
 * tap that comes too early moves the figure in silence.
 */
using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.Sound;
using Orvane.Util;
using Orvane.VO;
using Scenes.Shared;
using KIND = Orvane.VO.VoiceMasterVO.KIND_ENUM;

namespace Scenes.Unit;

/// <summary>The chosen fighter's figure. Tapped, it strikes, casts or starts; for a present it can be carried.</summary>
public sealed class MenuUnitChip : UnitChipStand
{
    public UnitSceneChipParent unitChip => _unitChip;

    /// <summary>What he says about his growth. It stays until <see cref="HideComment"/>.</summary>
    public void ShowComment(VoiceMasterVO? voice)
    {
        if (voice is not null)
            _balloon.SayAndStay(voice);
    }

    public void HideComment() => _balloon.End(stopsVoice: false);

    /// <summary>Back to his dish.</summary>
    public void Refresh() => _unitChip.Refresh();

    public void OnClickChipArea()
    {
        // A running one-time clip still has its end callback, so further taps are ignored until it
        // is over. The figure is null while it loads.
        if (isMoving || Chip == null)
            return;
        switch (App.Chance.Next(3))
        {
            case 0:
                Say([(int)KIND.ATTACK]);
                Play(ChipController.AnimAttack);
                break;
            case 1:
                Say(skillKinds);
                Play(ChipController.AnimMagic);
                break;
            // The remaining third, a 2 from the draw, has no voice; the figure is shaken sideways
            // instead.
            default:
                Play(ChipController.AnimDamage);
                Tween.Shake(Chip.Node, new(strength, 0), startSeconds).Start();
                break;
        }
    }

    /// <summary>Also after a story, which lets go of all that the scene has loaded.</summary>
    public void LoadVoices()
    {
        // The former fighter's voices are let go before the list is refilled; clearing it first
        // would lose the paths to release.
        AssetBundleManager.RemoveToAssetMap(cachedVoices, 0);
        cachedVoices.Clear();
        cachedVoices.AddRange(
            App.core.voiceMasters.Where(voice =>
                    voice.unit_code == _unitVO!.unit_code
                    && (voice.kind == (int)KIND.ATTACK || skillKinds.Contains(voice.kind))
                    && !string.IsNullOrEmpty(voice.number)
                )
                .Select(static voice => voice.voice_path)
        );
        SceneLoader.Instance.LoadAssetBundlesAsync(cachedVoices, static _ => { });
    }

    /// <summary>
    /// Set has stored the new fighter before this runs, so LoadVoices can count on _unitVO.
    /// </summary>
    protected override void Arrive(ChipController chip)
    {
        _unitChip.Set(chip);
        LoadVoices();
    }

    protected override void OnDestroyed()
    {
        // The base lets go of the cached figures; without this call they would stay loaded.
        base.OnDestroyed();
        AssetBundleManager.RemoveToAssetMap(cachedVoices, 0);
    }

    private const float strength = 4;
    private const float startSeconds = 0.15f;

    private static readonly List<int> skillKinds =
    [
        (int)KIND.SKILL_BIG,
        (int)KIND.SKILL_NORMAL,
        (int)KIND.SKILL_SMALL,
        (int)KIND.SKILL_BUFF,
        (int)KIND.SKILL_DEBUFF,
    ];

    [Bound]
    private UnitSceneChipParent _unitChip = null!;

    [Bound]
    private SpokenLine _balloon = null!;

    private readonly List<string> cachedVoices = [];

    /// <summary>
    /// Needs at least one kind, since the first is also passed alone. Nothing is heard when no
    /// voice is picked or its asset is not loaded.
    /// </summary>
    private void Say(List<int> kinds)
    {
        if (
            VoiceManager.PickVoice(kinds[0], _unitVO!.unit_code, kinds) is { } voice
            && SceneLoader.Instance.FindAsset<VoiceData>(voice.voice_path) is { } spoken
        )
            SoundManager.Instance.PlayVoice(spoken);
    }
}
