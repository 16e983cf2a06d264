using Orvane.Core;
using Orvane.VO;

namespace Orvane.Battle;

/// <summary>The fighter who stands beside a result, large and glad.</summary>
public sealed class WinnerPortrait : Component
{
    public void Show(UnitVO unit)
    {
        loading?.Dispose();
        _portrait.Node.Active = false;
        string path = unit.break_num < 1 ? unit.face_scene_image_path_none_torn : unit.face_scene_image_path;
        loading = SceneLoader.Instance.LoadAssetBundleAsync<FigureSheet>(path, Appear);
    }

    protected override void OnDestroyed() => loading?.Dispose();

    [Bound(Below = true)]
    private Figure _portrait = null!;

    /// <summary>How the people of stories look when they are happy.</summary>
    private const string glad = "story_02";

    private IDisposable? loading;

    private void Appear(FigureSheet sheet)
    {
        _portrait.Sheet = sheet;
        _portrait.Clip = glad;
        _portrait.Node.Active = true;
        _portrait.Play(glad, loop: true);
    }
}
