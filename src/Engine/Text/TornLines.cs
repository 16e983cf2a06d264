using System.Text;
using Topten.RichTextKit;
using Topten.RichTextKit.Utils;

namespace Engine;

/// <summary>
/// Keeps words in one line, and a paragraph's last letters from standing alone: lines turn earlier, where a word begins. Japanese sets no
/// spaces between words; most begin where hiragana end.
/// </summary>
internal static class TornLines
{
    private const int leastLetters = 5;

    /// <summary>A longer text is set anew too often, and has room for words that are torn.</summary>
    private const int mostLines = 12;

    /// <returns>The places of the line ends that were put in, among the code points as they stand now.</returns>
    public static int[] Mend(TextBlock block)
    {
        int lines = block.Lines.Count;
        var turns = new List<int>();
        for (int i = 0; i + 1 < block.Lines.Count; i++)
        {
            var letters = block.CodePoints;
            var (start, end) = (block.Lines[i].Start, block.Lines[i].End);
            if (letters[end - 1] == '\n')
                continue;
            int paragraphEnd = end;
            while (paragraphEnd < letters.Length && letters[paragraphEnd] != '\n')
                paragraphEnd++;
            bool isWhole = lines > mostLines || BeginsWord(letters[end - 1], letters[end]);
            if ((isWhole && paragraphEnd - end >= leastLetters) || FindTurn(letters, start, end, paragraphEnd) is not { } turn)
                continue;
            block.InsertText(turn, "\n");
            // There may be no room for another line.
            if (block.Lines.Count > lines)
                block.DeleteText(turn, 1);
            else
                turns.Add(turn);
        }
        return [.. turns];
    }

    private static int? FindTurn(Utf32Buffer letters, int start, int end, int paragraphEnd)
    {
        for (int turn = end - 1; turn > (start + end) / 2; turn--)
            if (paragraphEnd - turn >= leastLetters && BeginsWord(letters[turn - 1], letters[turn]))
                return turn;
        return null;
    }

    private static bool BeginsWord(int before, int letter) =>
        before switch
        {
            ' ' or '　' => true,
            '、' or '。' or '！' or '？' or 'を' => !IsSign(letter),
            _ => IsHiragana(before) && before is not ('お' or 'ご') && !IsHiragana(letter) && !IsSign(letter),
        };

    private static bool IsHiragana(int letter) => letter is >= 'ぁ' and <= 'ゟ';

    /// <summary>What belongs to the letter before it.</summary>
    private static bool IsSign(int letter) =>
        letter is 'ー' or '々' || (letter is not ('「' or '『' or '（') && !Rune.IsLetterOrDigit(new Rune(letter)));
}
