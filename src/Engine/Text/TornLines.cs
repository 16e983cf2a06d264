using System.Text;

namespace Engine;

/// <summary>
/// Keeps words in one line, and a paragraph's last letters from standing alone: lines turn earlier, where a word begins. Japanese sets no
/// spaces between words; most begin where hiragana end. A verb's stem holds on to what follows it: 思い出, 受け取り. A sentence begins in
/// the next line where that costs none.
/// </summary>
internal static class TornLines
{
    private const int leastLetters = 5;

    /// <summary>That few may stand alone when a word would be torn otherwise.</summary>
    private const int leastOfWord = 3;

    /// <summary>A longer text is set anew too often, and has room for words that are torn.</summary>
    private const int mostLines = 12;

    private static readonly string[] verbs = ["ありま", "ござい", "くださ", "いただ", "なりま"];
    private static readonly string[] nouns = ["とき", "こと", "ため"];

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
            int half = start + (end - start) / 2;
            int third = start + (end - start) / 3;
            // A last word of two letters stays whole when nothing better is found: 写し.
            int? found =
                isWhole && paragraphEnd - end >= leastLetters ? null
                : isWhole ? FindTurn(letters, half, Math.Min(end - 1, paragraphEnd - leastLetters))
                : FindTurn(letters, third, Math.Min(end - 1, paragraphEnd - leastOfWord)) ?? FindTurn(letters, end - 1, end - 1);
            if (lines <= mostLines && FindSentence(letters, half, end - 1) is { } sentence)
            {
                block.Turn(sentence);
                if (block.Lines.Count == lines)
                    continue;
                block.TakeTurnBack(sentence);
            }
            if (found is not { } turn)
                continue;
            block.Turn(turn);
            // There may be no room for another line.
            if (block.Lines.Count > lines && (isWhole || block.Height > room))
                block.TakeTurnBack(turn);
            else
                lines = block.Lines.Count;
        }
    }

    /// <summary>The last place between the two where a sentence begins.</summary>
    private static int? FindSentence(int[] letters, int earliest, int latest)
    {
        for (int turn = latest; turn >= Math.Max(earliest, 1); turn--)
            if (letters[turn - 1] is '。' or '！' or '？' && BeginsWord(letters, turn))
                return turn;
        return null;
    }

    /// <summary>The last place between the two where a word begins.</summary>
    private static int? FindTurn(int[] letters, int earliest, int latest)
    {
        for (int turn = latest; turn >= Math.Max(earliest, 1); turn--)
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
            _ when Opens(letter) => !Opens(before),
            // A pause belongs to what is said after it.
            '。' or '！' or '？' when letter == '…' => true,
            '、' or '。' or '！' or '？' or 'を' => !IsSign(letter),
            _ when BeginsVerb(letters, place) || BeginsNoun(letters, place) => true,
            'お' or 'ご' => false,
            _ when letter is 'お' or 'ご' && place + 1 < letters.Length && IsKanji(letters[place + 1]) => IsHiragana(before),
            _ => IsHiragana(before)
                && !IsHiragana(letter)
                && !IsSign(letter)
                && !(
                    place > 1
                    && IsKanji(letters[place - 2])
                    && (EndsStem(before) || EndsNumber(letters[place - 2], before))
                    && IsKanji(letter)
                ),
        };
    }

    /// <summary>Among hiragana alone no word shows where it begins, but a few come after a particle all the time.</summary>
    private static bool BeginsVerb(int[] letters, int place)
    {
        if (letters[place - 1] is not ('は' or 'が' or 'も' or 'で' or 'て' or 'に'))
            return false;
        return BeginsOneOf(verbs, letters, place);
    }

    /// <summary>80%以上のとき.</summary>
    private static bool BeginsNoun(int[] letters, int place) =>
        letters[place - 1] is 'の' or 'る' or 'た' && BeginsOneOf(nouns, letters, place);

    private static bool BeginsOneOf(string[] words, int[] letters, int place)
    {
        foreach (string word in words)
        {
            int same = 0;
            while (same < word.Length && place + same < letters.Length && letters[place + same] == word[same])
                same++;
            if (same == word.Length)
                return true;
        }
        return false;
    }

    /// <summary>三つ編み, 二つ折り.</summary>
    private static bool EndsNumber(int number, int letter) =>
        letter == 'つ' && number < char.MaxValue && "一二三四五六七八九".Contains((char)number);

    /// <summary>に, て and じ are left out: they mostly end a word (本に書く, 同じ本).</summary>
    private static bool EndsStem(int letter) => letter < char.MaxValue && "いきぎしちみびりえけげせべめれ".Contains((char)letter);

    private static bool IsKanji(int letter) => letter is (>= '一' and <= '鿿') or '々';

    private static bool IsHiragana(int letter) => letter is >= 'ぁ' and <= 'ゟ';

    /// <summary>What belongs to the letter before it.</summary>
    private static bool IsSign(int letter) => letter is 'ー' or '々' || (!Opens(letter) && !Rune.IsLetterOrDigit(new Rune(letter)));

    private static bool Opens(int letter) => letter is '「' or '『' or '（';
}
