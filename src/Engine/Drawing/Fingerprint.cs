using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A number that stands for everything that a frame shows: two frames that look alike have the same.</summary>
internal struct Fingerprint
{
    public ulong Value { get; private set; }

    public void Add(ulong part) => Value = (BitOperations.RotateLeft(Value, 27) ^ part) * 0x9E3779B97F4A7C15;

    public void Add(int part) => Add((ulong)(uint)part);

    public void Add(float x, float y = 0) => Add((ulong)BitConverter.SingleToUInt32Bits(x) << 32 | BitConverter.SingleToUInt32Bits(y));

    public void Add(Vector2 part) => Add(part.X, part.Y);

    /// <summary>Which object it is, not what it holds.</summary>
    public void Add(object? part) => Add(RuntimeHelpers.GetHashCode(part));

    public void Add(Colour colour)
    {
        Add(colour.R, colour.G);
        Add(colour.B, colour.A);
    }

    public void Add(in Transform2 place)
    {
        Add(place.A, place.B);
        Add(place.C, place.D);
        Add(place.X, place.Y);
    }
}

/// <summary>What a frame shows, and where: two that look alike have both the same.</summary>
internal readonly record struct Looks(ulong Things, ulong Places);
