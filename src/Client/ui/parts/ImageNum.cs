using System.Numerics;

namespace Scenes.Shared;

/// <summary>A number as a row of drawn digits. Its object becomes as wide as the row.</summary>
public sealed partial class ImageNum : Component
{
    public enum ALIGNMENT
    {
        RIGHT = 1,
        LEFT = 2,

        /// <summary>As <see cref="RIGHT"/>: the screen centres the number's own object.</summary>
        CENTER = 3,
    }

    /// <summary>The signs of a number that are no digits: its point, and the mark of seconds.</summary>
    public const int KindNum_Dot = 100,
        KindNum_Second = 101;

    public int num => (int)cachedNum;

    public float floatnum => (float)cachedNum;

    /// <summary>Does nothing when it shows that number already, so that it may be called at every refresh.</summary>
    public void CreateNum(long a_num, ALIGNMENT align = ALIGNMENT.RIGHT, int zeroPadDigit = 0)
    {
        if (a_num == cachedNum)
            return;
        AddWhole(a_num);
        Draw(a_num, align, zeroPadDigit);
    }

    /// <summary>The digits behind the point are cut off, not rounded.</summary>
    public void CreatefloatNum(float a_num, ALIGNMENT align = ALIGNMENT.RIGHT, int zeroPadDigit = 0, int requestDigits = 1)
    {
        // A decimal takes the seven digits that a float really has.
        decimal exact = (decimal)a_num;
        decimal fraction = exact % 1;
        for (int i = 0; i < requestDigits; i++)
        {
            fraction *= 10;
            glyphs.Insert(0, (int)fraction);
            fraction %= 1;
        }
        glyphs.Add(KindNum_Dot);
        AddWhole(a_num < exactUpTo ? (long)exact : (long)a_num);
        Draw(a_num, align, zeroPadDigit);
    }

    public void CreateNumWithSecond(int a_num, ALIGNMENT align = ALIGNMENT.RIGHT, int zeroPadDigit = 0)
    {
        if (a_num == cachedNum)
            return;
        glyphs.Add(KindNum_Second);
        AddWhole(a_num);
        Draw(a_num, align, zeroPadDigit);
    }

    /// <summary>Colours the digits that there are; those that a longer number adds later have the face's own colour.</summary>
    public void SetColor(Colour color)
    {
        foreach (var glyph in createdNumRT.Values)
            glyph.Colour = color;
    }

    public void Dispose()
    {
        Node.ClearChildren();
        createdNumRT.Clear();
        cachedNum = nothing;
    }

    protected override void OnCreated()
    {
        // A copy of a number that was drawn brings its digits along and does not know them.
        if (createdNumRT.Count == 0)
            Node.ClearChildren();
    }

    private const double nothing = -1;

    /// <summary>From here on a float has no digits behind the point, and more before it than a decimal takes over.</summary>
    private const float exactUpTo = 10_000_000;

    [Bound]
    private FONT _font = FONT.DEFAULT;

    /// <summary>Room behind each digit.</summary>
    [Bound]
    private int _space;

    /// <summary>What new digits are coloured with.</summary>
    [Bound]
    private Colour _colour = Colour.White;

    /// <summary>The digits made so far; 1 is the one at the end that stays in place.</summary>
    private readonly Dictionary<int, Image> createdNumRT = [];

    /// <summary>What is drawn. A float would take 16777217 for the number before it.</summary>
    private double cachedNum = nothing;

    /// <summary>What is to be drawn, from the last sign to the first.</summary>
    private readonly List<int> glyphs = [];

    private void AddWhole(long number)
    {
        if (number == 0)
            glyphs.Add(0);
        for (; number > 0; number /= 10)
            glyphs.Add((int)(number % 10));
    }

    private void Draw(double number, ALIGNMENT align, int zeroPadDigit)
    {
        while (glyphs.Count < zeroPadDigit)
            glyphs.Add(0);
        foreach (var old in createdNumRT.Values)
            old.Node.Active = false;
        float x = 0;
        for (int i = 0; i < glyphs.Count; i++)
        {
            bool fromLeft = align == ALIGNMENT.LEFT;
            int place = fromLeft ? glyphs.Count - 1 - i : i;
            int width = GlyphWidth(glyphs[place]);
            Place(GlyphAt(place + 1), glyphs[place], width, fromLeft ? new(0, 0.5f) : new(1, 0.5f), fromLeft ? x : -x);
            x += width + _space;
        }
        Node.Width = x;
        cachedNum = number;
        glyphs.Clear();
    }

    private void Place(Image image, int glyph, int width, Vector2 side, float x)
    {
        image.Picture = GlyphPicture(glyph);
        var node = image.Node;
        node.Anchors = (side, side);
        node.Pivot = side;
        node.Position = new(x, 0);
        node.Size = new(width, GlyphHeight);
        node.Active = true;
    }

    private Image GlyphAt(int key)
    {
        if (createdNumRT.TryGetValue(key, out var known))
            return known;
        var made = new Node("Glyph", Node).Add<Image>();
        made.Colour = _colour;
        made.Tappable = false;
        return createdNumRT[key] = made;
    }
}
