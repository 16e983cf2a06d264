/*
 * Shows one UnitMessage at a time in the main content node. Show logs in and calls Enter with
 * "comes", a state that States doesn't list; Enter destroys the message before, makes a new one
 * from the template for the state and shows it.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Sound;
using Orvane.VO;
using Scenes.GachaResult;

namespace Orvane.Tools;

/// <summary>A fighter speaks: when he has just come, when he has grown, and while his clothes burst.</summary>
public sealed class UnitMessageSample : ISample
{
    public IReadOnlyList<string> States => ["grows", "bursts"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        Enter(stage, "comes");
    }

    public void Enter(Stage stage, string state)
    {
        if (message != null)
            message.Node.Destroy();
        var template = state == "comes" ? Dialogs.TemplateOf<UnitMessage>() : stage.Assets.Template("templates/units/growth/GrownMessage");
        message = template.Create<UnitMessage>(SceneLoader.Instance.mainContentGO);
        message.Initialize();
        var unit = UnitVO.FindByCode("code_unit_3312_01")!.unitMaster;
        var (whole, torn) = (Face(0), Face(1));
        // Only "bursts" passes the torn figure first, with the whole one as the second figure and
        // a breakNum of 1.
        message.Show(
            unit,
            isGacha: state == "comes",
            state == "bursts" ? torn : whole,
            static () => { },
            state == "bursts" ? whole : null,
            VoiceManager.PickVoice((int)VoiceMasterVO.KIND_ENUM.GACHA_MESSAGE, unit.code),
            breakNum: state == "bursts" ? 1 : 0
        );

        // Reads the local unit, so it may be called only after that is assigned.
        FigureSheet Face(int step) => stage.Assets.Figure(unit.FaceSceneImagePathForMultiBreak(step));
    }

    private UnitMessage message = null!;
}
