/*
 * Limits which motions a figure can be asked for. GotoAndPlay compares the label with the names in
 * the subclass's MotionLabel enum and passes known ones to UnitMovieClip; others go to Refuse,
 * where the subclass either ignores them or throws. Only the names count, the numbers behind them
 * are not used here.
 */
namespace Orvane.SwfMovieClip;

/// <summary>Somebody who knows only the motions that have a name in his list.</summary>
public abstract class PeopleMovieClip<TMotion> : UnitMovieClip
    where TMotion : struct, Enum
{
    public override void GotoAndPlay(string label, bool loop, float speed, Action? callback)
    {
        // The label must match to the letter, case included. The walkDirection setter plays
        // straight on the clip and does not come through here.
        if (motionList.Contains(label))
            base.GotoAndPlay(label, loop, speed, callback);
        else
            Refuse(label);
    }

    protected abstract void Refuse(string label);

    /// <summary>
    /// A static field of a generic class exists once for each TMotion, so figures of one kind share
    /// a list and different kinds do not mix.
    /// </summary>
    private static readonly HashSet<string> motionList = [.. Enum.GetNames<TMotion>()];
}

/// <summary>Somebody who only stands there.</summary>
public sealed class NPCMovieClip : PeopleMovieClip<NPCMovieClip.MotionLabel>
{
    public enum MotionLabel
    {
        stay_f = 1,
    }

    /// <summary>Unknown motions are passed over: the figure keeps standing.</summary>
    protected override void Refuse(string label) { }
}

public sealed class ZirozevivMovieClip : PeopleMovieClip<ZirozevivMovieClip.MotionLabel>
{
    public enum MotionLabel
    {
        stay_b = 1,
        stay_f,
        walk_b,
        walk_f,
        item_b,
        item_f,
        start_f,
        win_f,
        astay_b,
        astay_f,
        attack_b,
        attack_f,
        magic_b,
        magic_f,
        down_b,
        down_b_end,
        down_f,
        down_f_end,
        up_b,
        up_f,
        run_b,
        run_f,
    }

    protected override void Refuse(string label) => throw new ArgumentException("invalid zirozeviv label.");
}

public sealed class HeroineMovieClip : PeopleMovieClip<HeroineMovieClip.MotionLabel>
{
    /// <summary>
    /// Motions with a number must be asked for with it: win_f_1 is let through, while win_f is
    /// refused and throws.
    /// </summary>
    public enum MotionLabel
    {
        stay_b,
        stay_f,
        walk_b,
        walk_f,
        item_b,
        item_f,
        start_f,
        win_f_1,
        win_f_2,
        win_f_3,
        win_f_4,
        win_f_5,
        win_f_6,
        astay_b_1,
        astay_b_2,
        astay_b_3,
        astay_b_4,
        astay_b_5,
        astay_b_6,
        astay_f_1,
        astay_f_2,
        astay_f_3,
        astay_f_4,
        astay_f_5,
        astay_f_6,
        attack_b_1,
        attack_b_2,
        attack_b_3,
        attack_b_4,
        attack_f,
        magic_b_5,
        magic_b_6,
        magic_f,
        down_b,
        down_f,
        down_f_end,
        up_b,
        up_f,
        run_b,
        run_f,
        fishing_b,
        fishing_f,
        search_b,
        search_f,
        search_success_f,
    }

    protected override void Refuse(string label) => throw new ArgumentException("invalid heroine label. labelName:" + label);
}
