/*
 * Checks a character on the story's stage: how he fades in and out, how his picture is exchanged,
 * and what is left when he is stopped. The constructor sets up the same mirrored person for each
 * test. A new movement starts from the end of the one before, so opacity and mode never carry over
 * a half-finished state.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;

namespace Client.Tests.story;

public class StandingCharacterTests : GameTest
{
    private readonly StandingCharacter person;
    private readonly FigureSheet oriel;

    public StandingCharacterTests()
    {
        SampleGame.LogIn();
        person = Dialogs.New<StandingCharacter>(SceneLoader.Instance.mainContentGO);
        oriel = Face("code_unit_3101_01");
        person.Initialize("オリエル", oriel, SceneVO.INVERSE_KIND_ON, null);
    }

    [Fact]
    public void Each_movement_ends_the_one_before_and_begins_at_its_own_start()
    {
        Assert.Equal(0, person.Node.Opacity);
        person.FadeIn();
        Play(0.5);
        // The fade takes about a second, so half a second gives an opacity near 0.5.
        Assert.InRange(person.Node.Opacity, 0.4f, 0.6f);
        Assert.Equal(StandingCharacter.Mode.FadingIn, person.mode);

        person.FadeOut();
        // Fading out first completes the fade in, so opacity jumps from about 0.5 to 1 before it
        // begins to fall.
        Assert.Equal((1, StandingCharacter.Mode.FadeInFinish), (person.Node.Opacity, person.mode));
        Play(1.1);
        Assert.Equal((0, StandingCharacter.Mode.FadeOutFinish), (person.Node.Opacity, person.mode));
    }

    [Fact]
    public void Who_stands_there_stays_and_somebody_else_takes_his_place()
    {
        var image = person.Node.Find("CharacterImage")!;
        // The node itself is kept, to tell whether the picture is left standing or made anew.
        var first = image[0];

        person.UpdateNameAndSceneObject("オリエル", oriel, SceneVO.INVERSE_KIND_NONE, null);
        // INVERSE_KIND_NONE leaves the mirroring as it was: the scale stays at the -1 that ON has
        // set.
        Assert.Equal((1, true, -1), (image.ChildCount, ReferenceEquals(first, image[0]), image.Scale.X));

        person.UpdateNameAndSceneObject("ベッカ", Face("code_unit_3311_01"), SceneVO.INVERSE_KIND_OFF, null);
        // Another face replaces the old node, so there is still just one child, and OFF turns the
        // scale back to 1.
        Assert.Equal((1, false, 1), (image.ChildCount, ReferenceEquals(first, image[0]), image.Scale.X));
    }

    [Fact]
    public void Whoever_is_stopped_is_where_he_was_and_keeps_his_face()
    {
        person.FadeIn();
        Play(1.1);
        person.Shake();
        Play(0.2);

        // Stopped in the middle of the shaking, when he may be off his place. He must return to 0
        // and be invisible again, but his picture stays.
        person.Dispose();

        Assert.Equal((0, 0f, 1), (person.Node.Opacity, person.Node.Position.X, person.Node.Find("CharacterImage")!.ChildCount));
    }

    private FigureSheet Face(string code) => Stage.Assets.Figure(MasterVO.Instance.UnitMasterDic[code].face_scene_image_path_none_torn);
}
