using System.Security.Cryptography;
using System.Text;

namespace Art;

/// The finished drawings of a package as text, and how they are painted into files: names without folder.
sealed record Draft(string Drawings, Func<IEnumerable<(string Extension, byte[] Content)>> Paint)
{
    /// Raise it whenever equal drawings shall give other files than before.
    const int Form = 9;

    /// Equal drawings give equal files, so this tells whether a package must be painted again.
    public string Hash => HashOf(Form + PieceDrawing.Content(Drawings));

    public static string HashOf(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)).AsSpan(0, 10));
}
