using System.Numerics;

namespace Engine;

/// <summary>Lets small pictures fly out of its object's rectangle: sparks, snow, petals.</summary>
public sealed class Sparks : Graphic
{
    public Sparks() => Tappable = false;

    /// <summary>Whether new ones come. Those that fly end their flight in any case.</summary>
    [Bound]
    public bool Emits { get; set; } = true;

    [Bound]
    public Picture Picture { get; set; } = null!;

    /// <summary>How many come in a second.</summary>
    [Bound]
    public float Rate { get; set; } = 10;

    /// <summary>Seconds for which each of them flies.</summary>
    [Bound]
    public float Life { get; set; } = 1;

    /// <summary>Units a second when it sets out.</summary>
    [Bound]
    public float Speed { get; set; } = 60;

    /// <summary>Degrees, counter-clockwise; 90 is up.</summary>
    [Bound]
    public float Direction { get; set; } = 90;

    /// <summary>Degrees by which some set out to the left and to the right of it.</summary>
    [Bound]
    public float Spread { get; set; } = 180;

    /// <summary>What draws them somewhere, in units a second gained each second: things that fall have (0, -300).</summary>
    [Bound]
    public Vector2 Pull { get; set; }

    /// <summary>Degrees a second, to either side.</summary>
    [Bound]
    public float Turning { get; set; }

    /// <summary>Shares of the picture's size: when it sets out, and at its end.</summary>
    [Bound]
    public Vector2 Sizes { get; set; } = new(1, 0);

    /// <summary>The colour at its end; it sets out in <see cref="Graphic.Colour"/>.</summary>
    [Bound]
    public Colour EndColour { get; set; } = Colour.Clear;

    /// <summary>Switches these and all below them on or off, also those that are hidden just now.</summary>
    public void SwitchAll(bool on)
    {
        foreach (var sparks in Node.GetAllBelow<Sparks>(hiddenToo: true))
            sparks.Emits = on;
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        count = 0;
        due = 0;
    }

    protected internal override void OnUpdate()
    {
        float step = Stage.Clock.Step;
        for (int i = count - 1; i >= 0; i--)
        {
            ref var spark = ref flying[i];
            spark.Age += step;
            spark.Way += Pull * step;
            spark.Place += spark.Way * step;
            if (spark.Age >= Life)
                spark = flying[--count];
        }
        // After a long frame there are not more than ever fly at once.
        due = Emits ? Math.Min(due + Rate * step, Rate * Life) : 0;
        for (; due >= 1; due--)
            SetOut();
    }

    protected internal override void Draw(Painter painter)
    {
        for (int i = 0; i < count; i++)
        {
            ref readonly var spark = ref flying[i];
            float share = spark.Age / Life;
            float size = (Sizes.X + (Sizes.Y - Sizes.X) * share) / Picture.PixelsPerUnit;
            painter.Draw(Picture, Transform2.Of(spark.Place, spark.Turning * spark.Age, new(size)), Colour.Mix(Colour, EndColour, share));
        }
    }

    // The same ones fly in every picture that is taken of a screen.
    private readonly Random chance = new(1);

    private Spark[] flying = new Spark[16];
    private int count;
    private float due;

    private void SetOut()
    {
        if (count == flying.Length)
            Array.Resize(ref flying, count * 2);
        var room = Node.Rect;
        var (sin, cos) = MathF.SinCos((Direction + Either() * Spread) * (MathF.PI / 180));
        flying[count++] = new()
        {
            Place = new(room.Left + chance.NextSingle() * room.Width, room.Bottom + chance.NextSingle() * room.Height),
            Way = new Vector2(cos, sin) * Speed * (0.6f + 0.4f * chance.NextSingle()),
            Turning = Either() * Turning,
        };
    }

    /// <summary>From -1 to 1.</summary>
    private float Either() => chance.NextSingle() * 2 - 1;

    private struct Spark
    {
        public Vector2 Place;
        public Vector2 Way;
        public float Turning;
        public float Age;
    }
}
