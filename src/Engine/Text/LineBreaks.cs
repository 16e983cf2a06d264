using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>
/// Where a line may end: after spaces, and nearly anywhere in Japanese, but no line begins with what closes or prolongs, none ends with what
/// opens, and foreign words and numbers stay whole. The classes and their order are those of the Unicode standard's line breaking. Besides, a number
/// stays with what it counts: 3節, 50枚.
/// </summary>
internal static class LineBreaks
{
    /// <summary>Whether the line may turn before each letter.</summary>
    public static bool[] Find(ReadOnlySpan<int> letters)
    {
        var may = new bool[letters.Length + 1];
        if (letters.Length == 0)
            return may;
        // What stands before the spaces decides, too.
        var before = ClassOf(letters[0]);
        bool isSpaced = before == Class.Space;
        for (int i = 1; i < letters.Length; i++)
        {
            var letter = ClassOf(letters[i]);
            switch (letter)
            {
                case Class.Newline:
                    before = letter;
                    isSpaced = false;
                    continue;
                case Class.Space:
                    isSpaced = true;
                    continue;
                // A mark or a joiner is part of its letter.
                case Class.Mark when !isSpaced && before != Class.Newline:
                    continue;
            }
            may[i] =
                before == Class.Newline
                || (isSpaced ? MayTurnAfterSpace(before, letter) : MayTurn(before, letter) && !Counts(before, letters[i]));
            before = IsJoiner(letters[i]) ? Class.Glue : letter;
            isSpaced = false;
        }
        return may;
    }

    private enum Class
    {
        /// <summary>Kanji, kana, pictures: a line may turn on both sides.</summary>
        Ideograph,
        Letter,
        Digit,
        Space,
        Newline,
        Mark,

        /// <summary>Nothing turns beside it.</summary>
        Glue,
        Open,
        Close,

        /// <summary>Small kana, ー, 々 and the like.</summary>
        NoStart,
        Exclamation,
        Quote,
        Ellipsis,

        /// <summary>Full stop, comma and colon of foreign texts.</summary>
        Infix,
        Slash,
        Hyphen,
        Dash,

        /// <summary>Before a number: $, ¥, №.</summary>
        Prefix,

        /// <summary>After a number: %, °.</summary>
        Postfix,
    }

    private static bool Counts(Class before, int letter) => before == Class.Digit && letter is >= '一' and <= '鿿';

    private static bool MayTurnAfterSpace(Class before, Class letter) =>
        !IsNeverFirst(letter)
        && before != Class.Open
        && !(before == Class.Quote && letter == Class.Open)
        && !(before == Class.Close && letter == Class.NoStart)
        && !(before == Class.Dash && letter == Class.Dash);

    /// <summary>Not even after a space.</summary>
    private static bool IsNeverFirst(Class letter) =>
        letter is Class.Close or Class.Exclamation or Class.Infix or Class.Slash or Class.Glue;

    private static bool MayTurn(Class before, Class letter)
    {
        if (IsNeverFirst(letter) || letter is Class.Quote or Class.Hyphen or Class.NoStart)
            return false;
        // A pause belongs to what is said after it, unless it breaks that off.
        if (letter == Class.Ellipsis)
            return before
                is not (
                    Class.Ideograph
                    or Class.Letter
                    or Class.Digit
                    or Class.Exclamation
                    or Class.Ellipsis
                    or Class.Open
                    or Class.Quote
                    or Class.Glue
                );
        bool isWord = letter is Class.Letter or Class.Digit;
        return before switch
        {
            Class.Open or Class.Quote or Class.Glue => false,
            Class.Letter or Class.Digit => !(isWord || letter is Class.Open or Class.Prefix or Class.Postfix),
            Class.Ideograph => letter != Class.Postfix,
            Class.Prefix => !(isWord || letter is Class.Open or Class.Ideograph),
            Class.Postfix => !(isWord || letter == Class.Open),
            Class.Infix => !isWord,
            Class.Slash or Class.Hyphen => letter != Class.Digit,
            Class.Dash => letter != Class.Dash,
            _ => true,
        };
    }

    private static Class ClassOf(int letter) =>
        letter switch
        {
            '\n' => Class.Newline,
            ' ' => Class.Space,
            >= 'a' and <= 'z' or >= 'A' and <= 'Z' => Class.Letter,
            >= '0' and <= '9' => Class.Digit,
            '\u00A0' or '\u2060' or '\uFEFF' or '\u202F' => Class.Glue,
            '(' or '[' or '{' => Class.Open,
            ')' or ']' or '}' or '、' or '。' or '，' or '．' or '｡' or '､' => Class.Close,
            '!' or '?' or '！' or '？' => Class.Exclamation,
            '"' or '\'' or '«' or '»' => Class.Quote,
            '…' or '‥' => Class.Ellipsis,
            '.' or ',' or ':' or ';' => Class.Infix,
            '/' => Class.Slash,
            '-' or '\u2010' or '\u2013' or '|' or '　' or '\t' => Class.Hyphen,
            '—' => Class.Dash,
            '$' or '+' or '\\' or '±' or '−' or '№' or '¥' or '£' or '€' or '＄' or '￥' => Class.Prefix,
            '%' or '°' or '‰' or '′' or '″' or '℃' or '％' or '¢' or '￠' => Class.Postfix,
            '〜'
            or '・'
            or '：'
            or '；'
            or 'ー'
            or '々'
            or '〻'
            or 'ゝ'
            or 'ゞ'
            or 'ヽ'
            or 'ヾ'
            or '゛'
            or '゜'
            or '‼'
            or '⁇'
            or '⁈'
            or '⁉' => Class.NoStart,
            'ｰ' or 'ﾞ' or 'ﾟ' or '･' or (>= 'ｧ' and <= 'ｯ') or (>= 'ㇰ' and <= 'ㇿ') => Class.NoStart,
            _ when letter < char.MaxValue && "ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶ".Contains((char)letter) => Class.NoStart,
            >= 0x2E80 => ClassOfWide(letter),
            _ => ClassOfOther(letter),
        };

    private static Class ClassOfWide(int letter) =>
        Category(letter) switch
        {
            UnicodeCategory.OpenPunctuation => Class.Open,
            UnicodeCategory.ClosePunctuation => Class.Close,
            UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark or UnicodeCategory.Format => Class.Mark,
            // The colour of a face or hand.
            UnicodeCategory.ModifierSymbol when letter > 0x1F000 => Class.Mark,
            _ => Class.Ideograph,
        };

    private static Class ClassOfOther(int letter) =>
        Category(letter) switch
        {
            UnicodeCategory.OpenPunctuation => Class.Open,
            UnicodeCategory.ClosePunctuation => Class.Close,
            UnicodeCategory.InitialQuotePunctuation or UnicodeCategory.FinalQuotePunctuation => Class.Quote,
            UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark or UnicodeCategory.Format or UnicodeCategory.Control =>
                Class.Mark,
            UnicodeCategory.DecimalDigitNumber => Class.Digit,
            UnicodeCategory.SpaceSeparator => Class.Space,
            _ => Class.Letter,
        };

    private static UnicodeCategory Category(int letter) =>
        Rune.IsValid(letter) ? Rune.GetUnicodeCategory(new(letter)) : UnicodeCategory.OtherSymbol;

    private static bool IsJoiner(int letter) => letter == 0x200D;
}
