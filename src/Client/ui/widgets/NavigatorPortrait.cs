/*
 * Puts a speaker's name and looping figure on show. The name is written at once, while the figure
 * waits until its sheet has loaded and Appear receives it.
 */
using Orvane.Core;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>Who speaks to the player: the navigator, or in the quests that teach somebody else.</summary>
public sealed class NavigatorPortrait : Component
{
    /// <summary>Guided steps take no taps before she has come.</summary>
    public void Show(bool isFreeQuestTutorial)
    {
        var rows = MasterVO.Instance;
        var teaching = rows.UnitMasterDic[teacher];
        _name.Text = isFreeQuestTutorial ? teaching.name : "ナビゲーター";
        // Raised before the load begins; success lowers it in Appear and failure in the last
        // callback, so neither outcome leaves it set.
        SceneLoader.Instance._loadNaviNpc = true;
        SceneLoader.Instance.LoadAssetBundleAsync<FigureSheet>(
            isFreeQuestTutorial ? teaching.face_scene_image_path_none_torn : rows.NpcMasterDic[navigator].FaceSceneIconPath,
            sheet => Appear(sheet, isFreeQuestTutorial ? "story_02" : "story_01"),
            static () => SceneLoader.Instance._loadNaviNpc = false
        );
    }

    [Bound]
    private Label _name = null!;

    [Bound]
    private Figure _figure = null!;

    private const string navigator = "code_npc_0200_0003";
    private const string teacher = "code_unit_3332_01";

    private void Appear(FigureSheet sheet, string manner)
    {
        // Lowered ahead of the check below, so that a portrait gone before its sheet arrives still
        // clears the flag.
        SceneLoader.Instance._loadNaviNpc = false;
        if (this == null)
            return;
        _figure.Sheet = sheet;
        _figure.Node.Active = true;
        _figure.Play(manner, loop: true);
    }
}
