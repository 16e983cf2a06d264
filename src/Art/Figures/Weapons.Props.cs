namespace Art;

/// <summary>What people hold in small pictures, apart from weapons.</summary>
internal static partial class Weapons
{
    /// <summary>
    /// Half the width of what has no handle: it lies between thumb and fingers, where a fist closes around everything else.
    /// </summary>
    public static double? HalfWidth(string weapon) =>
        weapon switch
        {
            "held-book" => 13.6,
            "held-map" => 12.8,
            "held-burnt" => 11,
            _ => null,
        };

    private static void Prop(string prop, PropPen pen, string sign)
    {
        switch (prop)
        {
            case "held-canopy": // an open umbrella, wide enough for one and a half
                pen.Add("M-1.4,-62 H1.4 V10 C1.4,16 8,16 8,11 L10.4,11 C10.4,20 -1.4,20 -1.4,11Z", Wood);
                pen.Add(
                    "M0,-78 C26,-76 44,-62 48,-44 Q40,-51 32,-45 Q24,-53 16,-46 Q8,-54 0,-47 Q-8,-54 -16,-46 Q-24,-53 -32,-45 Q-40,-51 -48,-44 C-44,-62 -26,-76 0,-78Z",
                    sign,
                    1.3,
                    Stroke(
                        "M0,-78 Q-14,-66 -16,-46 M0,-78 Q14,-66 16,-46 M0,-78 Q-28,-70 -32,-45 M0,-78 Q28,-70 32,-45",
                        1,
                        InnerLine(sign)
                    )
                );
                break;
            case "held-moon": // it pulls upwards; the tag tells when it has to be back
                pen.Mark(Stroke("M0,0 Q10,-30 4,-52", 3.4) + Stroke("M0,0 Q10,-30 4,-52", 1.4, OldPage));
                pen.Mark(Group(Scenery.Moon(0, 0, 26), 4, -78));
                pen.Add("M8,-34 L20,-30 L17,-18 L5,-22Z", Sunlit, 1, Stroke("M9,-28 l7,2", 1.6, Wax));
                break;
            case var held when held.StartsWith("held-"):
                pen.Mark(Group(Things.Draw(held[5..], new Depth(Page, 0, 1.9), null!, 0), 0, 6, 0.8), pen.Hung(0, 0));
                break;
        }
    }
}
