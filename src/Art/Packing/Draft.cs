using System.Security.Cryptography;
using System.Text;

namespace Art;

/// The finished drawings of a package as text, and how they are painted into files: names without folder.
sealed record Draft(string Drawings, Func<IEnumerable<(string Extension, byte[] Content)>> Paint)
{
    /// Equal drawings give equal files, so this tells whether a package must be painted again.
    public string Hash => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(PieceDrawing.Content(Drawings))).AsSpan(0, 10));
}
