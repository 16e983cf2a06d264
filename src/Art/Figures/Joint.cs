namespace Art;

/// <summary>Where a piece sits: a matrix. Moves and turns add up from the root to the hand.</summary>
internal readonly record struct Joint(double a, double b, double c, double d, double e, double f)
{
    public static readonly Joint Start = new(1, 0, 0, 1, 0, 0);

    public Joint Then(Joint joint) =>
        new(
            a * joint.a + c * joint.b,
            b * joint.a + d * joint.b,
            a * joint.c + c * joint.d,
            b * joint.c + d * joint.d,
            a * joint.e + c * joint.f + e,
            b * joint.e + d * joint.f + f
        );

    public Joint Move(double x, double y) => Then(new(1, 0, 0, 1, x, y));

    public Joint Turn(double degrees)
    {
        double angle = degrees * Math.PI / 180;
        double sine = Math.Sin(angle);
        double cosine = Math.Cos(angle);
        return Then(new(cosine, sine, -sine, cosine, 0, 0));
    }

    public Joint Stretch(double x, double y) => Then(new(x, 0, 0, y, 0, 0));

    public (double x, double y) At(double x, double y) => (a * x + c * y + e, b * x + d * y + f);

    public (double x, double y) ToLocal(double x, double y)
    {
        double determinant = a * d - b * c;
        return ((d * x - c * y) / determinant, (-b * x + a * y) / determinant);
    }

    public Joint Inverse()
    {
        double determinant = a * d - b * c;
        return new(
            d / determinant,
            -b / determinant,
            -c / determinant,
            a / determinant,
            (c * f - d * e) / determinant,
            (b * e - a * f) / determinant
        );
    }

    /// <summary>Whether two joints lie so close that nobody sees a difference.</summary>
    public bool Near(Joint other, double tolerance) =>
        Math.Abs(a - other.a) + Math.Abs(b - other.b) + Math.Abs(c - other.c) + Math.Abs(d - other.d) < tolerance
        && Math.Abs(e - other.e) + Math.Abs(f - other.f) < tolerance * 10;

    /// <summary>How far its two axes are from standing upright on each other: 0 to 1.</summary>
    public double Slant => Math.Abs(a * c + b * d) / Math.Sqrt((a * a + b * b) * (c * c + d * d));

    /// <summary>What it does besides moving and turning: the lengths of its axes.</summary>
    public Joint Form => Start.Stretch(Math.Sqrt(a * a + b * b), Math.Sqrt(c * c + d * d));

    /// <summary>What a unit of area becomes.</summary>
    public double Area => Math.Abs(a * d - b * c);

    public string Transform => $"transform=\"matrix({a:0.###},{b:0.###},{c:0.###},{d:0.###},{e:0.##},{f:0.##})\"";
}
