namespace Art.Tests.Scenes;

/// The lines of the small pictures are text: a misspelt thing shows here.
public class ScenesTests
{
    [Fact]
    public void Every_picture_can_be_drawn() => Assert.All(Art.Scenes.All.Values, scene => Assert.NotEmpty(scene.Draw(426, 240, true)));

    [Fact]
    public void Every_fighter_has_a_picture() => Assert.All(Fighters.All, fighter => Assert.Contains(fighter.Latin, Art.Scenes.All.Keys));
}
