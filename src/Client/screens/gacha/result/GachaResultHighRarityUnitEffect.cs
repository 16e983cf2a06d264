/*
 * Plays the entrance of a drawn fighter as a routine that its caller steps through frame by frame.
 * EffectExec finds the fighter's rows, loads his figure and the background side by side, and waits
 * for both. Then each row plays one state on the front and back animators together, with the face
 * created anew for it. The reward must hold a unit.
 */
using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.Util;
using Orvane.VO;

namespace Scenes.GachaResult;

/// <summary>The great entrance of somebody rare and new, before he is presented. His rows tell which moments it has.</summary>
public sealed class GachaResultHighRarityUnitEffect : Component
{
    /// <summary>Ends with the entrance.</summary>
    public IEnumerator<Wait> EffectExec(GachaResultRewardVO reward)
    {
        var unit = reward.unit.unitMaster;
        // A fighter without such rows gets no entrance: the loop below is passed over and the
        // routine ends once the loading is done.
        var moments = MasterVO.Instance.unit_offset_masters.FindAll(row =>
            row.kind == (int)UnitMasterVO.offseKind.GACHA_EFFECT && row.unit_code == unit.code
        );
        FigureSheet? sheet = null;
        // One for each of the two loads. Failure counts down as success does, so a missing asset
        // cannot hold the routine here for ever; sheet then stays null.
        int awaited = 2;
        var loader = SceneLoader.Instance;
        loader.LoadAssetBundleAsync<FigureSheet>(
            unit.face_scene_image_path_none_torn,
            loaded =>
            {
                sheet = loaded;
                awaited--;
            },
            () => awaited--
        );
        loader.LoadAssetBundleAsync<Picture>(
            AssetBundlePaths.Gacha_bg_path + background,
            picture =>
            {
                _gacha_result_sr_back_bg_base.Picture = picture;
                awaited--;
            },
            () => awaited--
        );
        while (awaited > 0)
            yield return Wait.Frame;
        _gacha_result_sr_front.Active = _gacha_result_sr_back.Active = true;
        foreach (var moment in moments)
        {
            // The option is padded to two digits, so 3 gives "gacha_result_sr_front_03". The back
            // animator is given the same name, and must have a state called so.
            string state = $"gacha_result_sr_front_{moment.kind_option:00}";
            frontAnimator.Play(state);
            backAnimator.Play(state);
            // Removes the face of the moment before, so the new one begins without a face for its
            // first 0.3 seconds.
            _faceScene.Dispose();
            yield return Wait.Seconds(untilHeAppears);
            _faceScene.CreateFaceScene(sheet, unit, offsetkind: UnitMasterVO.offseKind.GACHA_EFFECT, offsetkindoption: moment.kind_option);
            // The longer of the two animations decides when the next moment begins.
            yield return Wait.Until(() => frontAnimator.IsFinished && backAnimator.IsFinished);
        }
        _gacha_result_sr_front.Active = _gacha_result_sr_back.Active = false;
        _faceScene.Dispose();
    }

    private const string background = "gacha_result_bg_base_sr";
    private const float untilHeAppears = 0.3f;

    [Bound]
    private Node _gacha_result_sr_front = null!,
        _gacha_result_sr_back = null!;

    [Bound]
    private Image _gacha_result_sr_back_bg_base = null!;

    [Bound]
    private FaceSceneController _faceScene = null!;

    private Animator frontAnimator => _gacha_result_sr_front.Get<Animator>()!;

    private Animator backAnimator => _gacha_result_sr_back.Get<Animator>()!;
}
