using Orvane.Core;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Battle;

/// <summary>The fighter who stands for his party, large: beside a result glad or sad, before a duel at ease.</summary>
public sealed class WinnerPortrait : Component
{
    public void Show(UnitVO unit, bool isGlad = true) =>
        Show(unit, isGlad ? FaceSceneAnimator.cACTION_STORY02 : FaceSceneAnimator.cACTION_STORY04);

    /// <param name="clip">How he looks, as the people of stories do.</param>
    public void Show(UnitVO unit, string clip)
    {
        mood = clip;
        _portrait.Node.Active = false;
        string path = unit.break_num < 1 ? unit.face_scene_image_path_none_torn : unit.face_scene_image_path;
        _portrait.WhenLoaded<FigureSheet>(path, Appear);
    }

    [Bound]
    private Figure _portrait = null!;

    private string mood = "";

    private void Appear(FigureSheet sheet)
    {
        _portrait.Sheet = sheet;
        _portrait.Clip = mood;
        _portrait.Node.Active = true;
        _portrait.Play(mood, loop: true);
    }
}
