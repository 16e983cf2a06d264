using System.Text;

namespace Engine;

/// <summary>
/// Keeps words in one line, and a paragraph's last letters from standing alone: lines turn earlier, where a word begins. Japanese sets no
/// spaces between words; most begin where hiragana end. A verb's stem holds on to what follows it: 思い出, 受け取り.
/// </summary>
internal static class TornLines
{
    private const int leastLetters = 5;

    /// <summary>That few may stand alone when a word would be torn otherwise.</summary>
    private const int leastOfWord = 3;

    /// <summary>A longer text is set anew too often, and has room for words that are torn.</summary>
    private const int mostLines = 12;

    /// <param name="room">How high the text may become for the sake of a whole word.</param>
    public static void Mend(TextBlock block, float room)
    {
        int lines = block.Lines.Count;
        var letters = block.Letters;
        for (int i = 0; i + 1 < block.Lines.Count; i++)
        {
            var (start, end) = (block.Lines[i].Start, block.Lines[i].End);
            if (block.EndsParagraph(end))
                continue;
            int paragraphEnd = end;
            while (paragraphEnd < letters.Length && letters[paragraphEnd] != '\n')
                paragraphEnd++;
            bool isWhole = lines > mostLines || BeginsWord(letters, end);
            if ((isWhole && paragraphEnd - end >= leastLetters) || FindTurn(letters, start, end, paragraphEnd, isWhole) is not { } turn)
                continue;
            block.Turn(turn);
            // There may be no room for another line.
            if (block.Lines.Count > lines && (isWhole || block.Height > room))
                block.TakeTurnBack(turn);
            else
                lines = block.Lines.Count;
        }
    }

    /// <param name="isWhole">No word is torn as it is: only a good turn is better.</param>
    private static int? FindTurn(int[] letters, int start, int end, int paragraphEnd, bool isWhole)
    {
        int earliest = start + (end - start) / (isWhole ? 2 : 3);
        int latest = Math.Min(end - 1, paragraphEnd - (isWhole ? leastLetters : leastOfWord));
        for (int turn = latest; turn >= earliest; turn--)
            if (BeginsWord(letters, turn))
                return turn;
        return null;
    }

    private static bool BeginsWord(int[] letters, int place)
    {
        var (before, letter) = (letters[place - 1], letters[place]);
        return before switch
        {
            ' ' or '　' => true,
            // A pause belongs to what is said after it.
            '。' or '！' or '？' when letter == '…' => true,
            '、' or '。' or '！' or '？' or 'を' => !IsSign(letter),
            'お' or 'ご' => false,
            _ when letter is 'お' or 'ご' && place + 1 < letters.Length && IsKanji(letters[place + 1]) => IsHiragana(before),
            _ => IsHiragana(before)
                && !IsHiragana(letter)
                && !IsSign(letter)
                && !(place > 1 && IsKanji(letters[place - 2]) && EndsStem(before) && IsKanji(letter)),
        };
    }

    /// <summary>に, て and じ are left out: they mostly end a word (本に書く, 同じ本).</summary>
    private static bool EndsStem(int letter) => letter < char.MaxValue && "いきぎしちみびりえけげせべめれ".Contains((char)letter);

    private static bool IsKanji(int letter) => letter is (>= '一' and <= '鿿') or '々';

    private static bool IsHiragana(int letter) => letter is >= 'ぁ' and <= 'ゟ';

    /// <summary>What belongs to the letter before it.</summary>
    private static bool IsSign(int letter) =>
        letter is 'ー' or '々' || (letter is not ('「' or '『' or '（') && !Rune.IsLetterOrDigit(new Rune(letter)));
}
