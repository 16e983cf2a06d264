/*
 * Lays a viewer over the full portrait of the first sample unit. Show builds portrait and viewer
 * under the same main content and keeps the viewer in a field, on which Enter then calls the click
 * handlers directly.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Scenes.Unit;

namespace Orvane.Tools;

/// <summary>A fighter's portrait on the whole screen: as it comes, on its side, and with his place for developers.</summary>
public sealed class FaceSceneViewSample : ISample
{
    public IReadOnlyList<string> States => ["turned", "measured", "closed"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var unit = SampleRows.Units[0];
        var portrait = stage.Assets.Template("templates/parts/FaceScene").Create<FaceSceneController>(SceneLoader.Instance.mainContentGO);
        portrait.CreateFaceScene(stage.Assets.Figure(unit.face_scene_image_path_none_torn), unit);
        view = Dialogs.New<FaceSceneView>(SceneLoader.Instance.mainContentGO);
        view.Initialize(static () => { });
        // CreateFaceScene has to run before this, because the viewer is given the parent of the
        // object which that call created.
        view.Show(portrait.TargetCreatedObject!.Parent!);
    }

    public void Enter(Stage stage, string state)
    {
        switch (state)
        {
            case "turned":
                view.OnClickRotateButton();
                break;
            case "measured":
                view.OnDebugInfo();
                break;
            case "closed":
                view.OnClickCloseButton();
                break;
        }
    }

    /// <summary>
    /// Null until Show has run, so Enter can't be called before it.
    /// </summary>
    private FaceSceneView view = null!;
}
