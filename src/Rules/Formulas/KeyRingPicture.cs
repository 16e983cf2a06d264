namespace Rules.Formulas;

/// <summary>Key rings show what hangs on them. Alliances choose one as their emblem, and name it by where its picture lies.</summary>
public static class KeyRingPicture
{
    public static string PathOf(int code) => $"texture2d/key_ring_icon/key_ring_{code:0000}";
}
