/*
 * Stands three characters side by side in a room and lets one tremble or leave. Show makes them
 * from the table of places and keeps them in people in the same order. The indexes rest on that
 * order: 0 is darkened, 1 has the candle and trembles, 2 fades out. Whoever reorders the table
 * changes who does what.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Tools;

/// <summary>Three people in a story's picture: one listens in the half dark, one has just had an idea.</summary>
public sealed class StandingCharactersSample : ISample
{
    public IReadOnlyList<string> States => ["trembling", "leaving"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var scene = stage.Assets.Template("templates/samples/Room").Create(SceneLoader.Instance.mainContentGO);
        people = [.. places.Select(place => Stand(stage, scene, place.Code, place.X, place.Inverse, place.Sign))];
        // Darkened before the fade begins, so this one comes in already dark.
        people[0].Darken();
        people.ForEach(static person => person.FadeIn());
    }

    public void Enter(Stage stage, string state)
    {
        if (state == "trembling")
            people[1].CreateShakeTween(new StandingCharacter.Shaker(0)).Start();
        else
            people[2].FadeOut();
    }

    /// <summary>
    /// The three stand 340 apart around the middle, and each uses another kind of inversion. A null
    /// sign means that no picture is loaded for it.
    /// </summary>
    private static readonly (string Code, float X, int Inverse, string? Sign)[] places =
    [
        ("code_unit_3312_01", -340, SceneVO.INVERSE_KIND_OFF, null),
        ("code_unit_3101_01", 0, SceneVO.INVERSE_KIND_NONE, "icons/candle"),
        ("code_unit_3311_01", 340, SceneVO.INVERSE_KIND_ON, null),
    ];

    /// <summary>
    /// Empty until Show has run, and Enter reads it by index.
    /// </summary>
    private List<StandingCharacter> people = [];

    /// <summary>
    /// The code must be in UnitMasterDic, which gives the name and the path of the figure. Everyone
    /// stands at the same height of -70, so x alone sets them apart.
    /// </summary>
    private static StandingCharacter Stand(Stage stage, Node scene, string code, float x, int inverse, string? sign)
    {
        var unit = MasterVO.Instance.UnitMasterDic[code];
        var person = Dialogs.New<StandingCharacter>(scene);
        person.Node.Position = new(x, -70);
        person.Initialize(
            unit.name,
            stage.Assets.Figure(unit.face_scene_image_path_none_torn),
            inverse,
            sign is null ? null : stage.Assets.Picture(sign)
        );
        return person;
    }
}
