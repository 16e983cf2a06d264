/*
 * Checks the walk, attack and wait clips of all fighters by computing positions from their poses,
 * without drawing anything.
 */
namespace Art.Tests.Figures;

/// What the game relies on when it moves fighters.
public class ClipsTests
{
    public static TheoryData<string> Everybody => [.. Fighters.All.Select(fighter => fighter.Latin)];

    /// The ground moves by a stride in each round; a foot that stands moves with it.
    [Theory]
    [MemberData(nameof(Everybody))]
    public void Feet_do_not_slide(string who)
    {
        var walk = Clips.Of(Fighters.Named(who).Look).Named("walk");
        // Adds up a leg of two parts, 12 and 10 long, whose knee angle counts from the hip's, then
        // the ground's way so far.
        double Foot(int time)
        {
            var pose = walk.At(time);
            double ahead = -12 * Sine(pose.FarHip) - 10 * Sine(pose.FarHip + pose.FarKnee);
            return ahead + walk.Stride * time / walk.Duration;
        }
        // Samples the first half of the round in sixteenths: a duration of 800 gives 0, 50, up to
        // 400.
        Assert.All(Enumerable.Range(0, 9), i => Assert.Equal(Foot(0), Foot(i * walk.Duration / 16), tolerance: 1.2));
    }

    [Theory]
    [MemberData(nameof(Everybody))]
    public void Blows_land_where_the_enemy_stands(string who)
    {
        var look = Fighters.Named(who).Look;
        var attack = Clips.Of(look).Named("attack");
        if (Figure.Missile(look) == null)
        {
            // Only attacks without a missile must reach the enemy themselves.
            Assert.InRange(Figure.Tip(look, attack.At(attack.Effect!.Value)).x, 70, 108);
        }
    }

    [Fact]
    public void Everybody_breathes_in_a_time_of_his_own() =>
        Assert.Distinct(Fighters.All.Select(fighter => Clips.Of(fighter.Look).Named("wait").Duration));

    static double Sine(double degrees) => Math.Sin(degrees * Math.PI / 180);
}
