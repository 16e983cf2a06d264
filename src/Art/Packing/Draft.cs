using System.Security.Cryptography;
using System.Text;

namespace Art;

/// <summary>The finished drawings of a package as text, and how they are painted into files: names without folder.</summary>
internal sealed record Draft(string Drawings, Func<IEnumerable<(string Extension, byte[] Content)>> Paint)
{
    /// <summary>Raise it whenever equal drawings shall give other files than before, as a new release of what paints them may.</summary>
    private const int Form = 9;

    /// <summary>Equal drawings give equal files, so this tells whether a package must be painted again.</summary>
    public string Hash => HashOf(Form + PieceDrawing.Content(Drawings));

    public static string HashOf(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)).AsSpan(0, 10));
}
