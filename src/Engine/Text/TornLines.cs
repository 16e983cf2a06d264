using System.Text;
using Topten.RichTextKit;

namespace Engine;

/// <summary>
/// Keeps a paragraph's last letters from standing alone in a line: the line before turns earlier, where a word begins. Japanese sets no
/// spaces between words; most begin where hiragana end.
/// </summary>
internal static class TornLines
{
    private const int leastLetters = 5;

    /// <returns>The places of the line ends that were put in, among the code points as they stand now.</returns>
    public static int[] Mend(TextBlock block)
    {
        var letters = block.CodePoints;
        var lines = block.Lines.Select(static line => (line.Start, line.End)).ToArray();
        var turns = new List<int>();
        for (int i = 1; i < lines.Length; i++)
        {
            var (start, end) = lines[i];
            bool endsHere = i == lines.Length - 1 || letters[end - 1] == '\n';
            if (
                endsHere
                && letters[start - 1] != '\n'
                && end - start < leastLetters
                && FindTurn(lines[i - 1].Start, start, end) is { } turn
            )
                turns.Add(turn);
        }
        for (int i = turns.Count - 1; i >= 0; i--)
            block.InsertText(turns[i], "\n");
        return [.. turns.Select(static (turn, earlier) => turn + earlier)];

        int? FindTurn(int lineBefore, int start, int end)
        {
            for (int turn = start - 1; turn > (lineBefore + start) / 2; turn--)
                if (end - turn >= leastLetters && BeginsWord(letters[turn - 1], letters[turn]))
                    return turn;
            return null;
        }
    }

    private static bool BeginsWord(int before, int letter) =>
        before is '、' or '。' or '！' or '？'
            ? !IsSign(letter)
            : IsHiragana(before) && before is not ('お' or 'ご') && !IsHiragana(letter) && !IsSign(letter);

    private static bool IsHiragana(int letter) => letter is >= 'ぁ' and <= 'ゟ';

    /// <summary>What belongs to the letter before it.</summary>
    private static bool IsSign(int letter) =>
        letter is 'ー' or '々' || (letter is not ('「' or '『' or '（') && !Rune.IsLetterOrDigit(new Rune(letter)));
}
