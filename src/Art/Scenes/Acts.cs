/*
 * Turns the act word of a scene line into a pose for a fighter. Two tables feed it: Moments
 * freezes the fighter's own clips at a given time, so those poses depend on the Look, while Known
 * holds fixed poses built once from Poses and shared by all fighters. Scene.Actor first asks Knows
 * which of its words is an act, falls back to "stand", and then calls Of. Eyes, mouth, Effect and
 * Unarmed of the result are only a start, as Actor sets them again from the other words of the
 * line.
 */
namespace Art;

/// <summary>What people do in small pictures: one word, one pose. Words for eyes and mouths may follow it.</summary>
internal static class Acts
{
    /// <summary>Moments of everybody's own clips, where the weapon decides.</summary>
    private static readonly Dictionary<string, (string Clip, int Time)> Moments = new()
    {
        ["stand"] = ("wait", 0),
        ["walk"] = ("walk", 0),
        ["run"] = ("dash", 45),
        ["swing"] = ("attack", 200),
        ["strike"] = ("attack", 250),
        ["cast"] = ("magic", 700),
        ["lie"] = ("sleep", 0),
    };

    /// <summary>
    /// Static fields are set from top to bottom, so this one and the three below it must stay above
    /// Known, which builds its poses from them.
    /// </summary>
    private static readonly Pose Stand = Poses.Stand;
    /// <summary>
    /// Unarmed holds only while the line puts nothing in the hand: Scene.Actor keeps it when no
    /// thing is held and clears it otherwise.
    /// </summary>
    private static readonly Pose Free = Stand with { Unarmed = true };
    /// <summary>
    /// Switches Unarmed off, so that "sit" and "read" keep what the look carries unless the line
    /// says "free"; "doze" switches it on again for itself.
    /// </summary>
    private static readonly Pose Seated = Poses.Seated with { Unarmed = false };

    /// <summary>Sits on the ground, or on anything of that height.</summary>
    private static readonly Pose Low = Stand.Arms((-46, -60), (20, -40)).Legs((-88, 10), (-78, 6)) with { Y = 21, Torso = 4 };

    /// <summary>
    /// Poses that are the same for every look. A face given here is a default: "nap" has closed
    /// eyes, but "nap happy" gets happy ones in Scene.Actor. A key that also stands in Moments
    /// would never be reached, because Of looks there first. Actor takes the first word of a line
    /// that is an act, so a new key must not equal a word for eyes, a mouth or a held thing, or
    /// that word would change the pose too.
    /// </summary>
    private static readonly Dictionary<string, Pose> Known = new()
    {
        ["cower"] = Grounded(Poses.Crouch.Arms((-80, -90), (-50, -100)).Face("hurt", "wave").Lean(20, 12)),
        ["reach"] = Stand.Arms((-122, -16), (34, -30)).Lean(-5, -12) with { NearHip = 12, NearKnee = 16, Weapon = 0, Mouth = "o" },
        ["offer"] = Stand.Arms((-74, -14), (-52, -34)) with { Torso = 6, Weapon = 0 },
        ["carry"] = Stand.Arms((-38, -28), (-40, -74)) with { Torso = -4, Weapon = 0, Grip = 1 },
        ["point"] = Free.Arms((-98, -4), (30, -96)) with { Torso = -3, Mouth = "shout" },
        ["call"] = Stand.Arms((-88, -20), (-70, -100)).Face("closed", "shout").Lean(-6, -8),
        ["hush"] = Stand.Lean(5, 4) with { NearShoulder = -66, NearElbow = -92, Mouth = "o" },
        ["sneak"] = Grounded(Poses.Crouch.Arms((-76, -40), (-30, -90)).Legs((-56, 54), (14, 40)).Lean(14, -6) with { Weapon = 0 }),
        ["bend"] = Stand.Arms((34, -10), (44, -8)).Lean(58, 36) with { Weapon = -64, Eyes = "closed", Cape = 30 },
        ["doze"] = Seated.Arms((-40, -60), (-30, -70)).Face("closed", "o").Lean(22, 30) with { Unarmed = true },
        ["sit"] = Seated,
        ["read"] = Seated.Arms((-36, -30), (-30, -68)) with { Head = 8, Weapon = 0, Grip = 1 },
        ["nap"] = Low.Arms((-8, -70), (30, -70)).Face("closed", "o").Lean(-16, -10) with { Unarmed = true },
        ["soak"] = Free.Arms((-100, 40), (100, -40)) with { Eyes = "happy" },
        ["climb"] = Free.Arms((-128, -20), (-58, -62)).Legs((-66, 76), (-8, 20)).Lean(6, -14),
        ["drift"] = Grounded(
            Stand.Arms((-84, -6), (-72, -8)).Legs((-26, 16), (26, 30)).Face("closed", "o").Lean(-4, 16) with
            {
                Weapon = 0,
            }
        ),
    };

    /// <summary>
    /// Covers both tables, so a word that passes here cannot fail in Of. In "Becca carry burnt -66
    /// 0" it picks "carry" and passes over the rest. Case counts.
    /// </summary>
    public static bool Knows(string word) => Moments.ContainsKey(word) || Known.ContainsKey(word);

    /// <summary>
    /// "strike" gives the attack clip of this look at time 250, with Effect and Trail emptied so
    /// that nothing of the running clip stays in a still picture. The "with" belongs to the clip
    /// branch alone; poses from Known come back as they are. Actor puts the held thing into the
    /// look before it calls this, so the clip is chosen for what the hand really holds. A word in
    /// neither table throws KeyNotFoundException, hence the question to Knows first.
    /// </summary>
    public static Pose Of(Look who, string word) =>
        Moments.TryGetValue(word, out var moment)
            ? Clips.Of(who).Named(moment.Clip).At(moment.Time) with
            {
                Effect = "",
                Trail = null,
            }
            : Known[word];

    /// <summary>
    /// Adds the floor offset of this very pose to the Y it already has. It has to be the outermost
    /// step: arms, legs or lean changed after it would no longer match the offset that was
    /// measured.
    /// </summary>
    private static Pose Grounded(Pose pose) => pose with { Y = pose.Y + PoseMixer.FloorOffset(pose) };
}
