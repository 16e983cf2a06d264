namespace Rules.Formulas;

/// <summary>A Japanese keyboard makes letters, digits and signs as wide as its own.</summary>
public static class WideLetters
{
    private const char First = '！';
    private const char Last = '～';
    private const int Offset = First - '!';

    /// <summary>The same as other keyboards write it. The runtime's own tables for that do not come with the game.</summary>
    public static string Narrow(string text) => string.Create(text.Length, text, static (signs, wide) =>
        {
            for (var i = 0; i < signs.Length; i++)
                signs[i] = wide[i] switch
                {
                    >= First and <= Last => (char)(wide[i] - Offset),
                    '　' => ' ',
                    var other => other,
                };
        });
}
