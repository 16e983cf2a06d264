/*
 * Walks the parsed page depth first and flattens it into a list of blocks, with a new reader for
 * each call of the static Read. ReadChildren hands text to Write and elements to the private Read,
 * which comes back to ReadChildren for what lies within. The text, links, length and pending space
 * belong to the block being built: block elements close it through EndBlock, inline ones only put
 * tags around their part. Visible characters go through Append, which keeps length in step, while
 * tags go straight into the text, so links can be placed by length alone.
 */
using System.Text;
using AngleSharp.Dom;
using AngleSharp.Html.Parser;
using Orvane.Extensions;

namespace Shared;

/// <summary>Turns a web page into the blocks that a <see cref="WebView"/> shows: headings, paragraphs, lists, pictures and links.</summary>
public sealed class PageReader
{
    /// <summary>Takes a page apart into blocks. It takes a while and knows no stage: call it beside the main thread.</summary>
    /// <param name="address">Where the page came from; its links may be told relative to it.</param>
    public static List<PageBlock> Read(byte[] page, Uri address)
    {
        using var stream = new MemoryStream(page);
        var reader = new PageReader(address);
        reader.ReadChildren(new HtmlParser().ParseDocument(stream).Body!);
        // Words after the last block element, or in a page without any, are still pending here and
        // would be lost.
        reader.EndBlock();
        return reader.blocks;
    }

    private const string linkColour = "#24696C";

    /// <summary>
    /// Upper case is needed, as IsSeen compares that way. What lies inside such an element is
    /// skipped with it.
    /// </summary>
    private static readonly HashSet<string> unseen = ["HEAD", "SCRIPT", "STYLE", "TEMPLATE", "NOSCRIPT", "IFRAME", "OBJECT", "SVG"];

    private readonly Uri address;
    private readonly List<PageBlock> blocks = [];
    private readonly StringBuilder text = new();
    private readonly List<PageLink> links = [];
    private PageBlock.Kind kind = PageBlock.Kind.Text;

    /// <summary>Characters of the current text without tags.</summary>
    private int length;
    /// <summary>
    /// White space was read but is not written until something follows, so none trails at a block's
    /// end.
    /// </summary>
    private bool hasSpace;
    private bool keepsLines;

    private PageReader(Uri address) => this.address = address;

    private void ReadChildren(INode parent)
    {
        foreach (var child in parent.ChildNodes)
            if (child is IText words)
                Write(words.Data);
            else if (child is IElement element && IsSeen(element))
                Read(element);
    }

    private void Read(IElement element)
    {
        switch (element.LocalName)
        {
            case "h1":
                ReadBlock(element, PageBlock.Kind.Title);
                break;
            case "h2" or "h3" or "h4" or "h5" or "h6" or "dt":
                ReadBlock(element, PageBlock.Kind.Heading);
                break;
            case "li":
                ReadBlock(element, PageBlock.Kind.Item);
                break;
            case "p"
            or "div"
            or "section"
            or "article"
            or "main"
            or "header"
            or "footer"
            or "ul"
            or "ol"
            or "dl"
            or "dd"
            or "tr"
            or "table":
                ReadBlock(element, PageBlock.Kind.Text);
                break;
            case "hr":
                EndBlock();
                blocks.Add(new(PageBlock.Kind.Rule, "", []));
                break;
            // Splits the text around it into two blocks. Without a web address it falls to the
            // default case and leaves nothing.
            case "img" when Resolve(element.GetAttribute("src")) is { } picture:
                EndBlock();
                blocks.Add(new(PageBlock.Kind.Picture, picture, []));
                break;
            case "br":
                Append("\n");
                hasSpace = false;
                break;
            // Any other target, such as a mail address, leaves the words as plain text through the
            // default case.
            case "a" when Resolve(element.GetAttribute("href")) is { } target:
                ReadLink(element, target);
                break;
            case "b" or "strong":
                ReadIn(element, "<b>", "</b>");
                break;
            case "th":
                BeginCell();
                ReadIn(element, "<b>", "</b>");
                break;
            case "td":
                BeginCell();
                ReadChildren(element);
                break;
            case "pre":
                keepsLines = true;
                ReadBlock(element, PageBlock.Kind.Text);
                keepsLines = false;
                break;
            case "i" or "em":
                ReadIn(element, "<i>", "</i>");
                break;
            default:
                ReadChildren(element);
                break;
        }
    }

    /// <summary>
    /// Looks only at the element itself, not at style sheets. Spaces go first, so "display: none"
    /// is found too.
    /// </summary>
    private static bool IsSeen(IElement element) =>
        !unseen.Contains(element.TagName.ToUpperInvariant())
        && !element.HasAttribute("hidden")
        && element.GetAttribute("style")?.Replace(" ", "").Contains("display:none", StringComparison.OrdinalIgnoreCase) != true;

    /// <summary>A row is one line: a wide gap keeps its figures apart.</summary>
    private void BeginCell()
    {
        // The first cell gets no gap: cells A and B give A, one wide space, B, whatever white
        // space the source has between them.
        if (length > 0)
            Append("\u3000");
        hasSpace = false;
    }

    private void ReadBlock(IElement element, PageBlock.Kind own)
    {
        // Earlier text still belongs to the outer kind, so it is closed before kind changes, and
        // the inner text before kind is put back. An item holding A and then a paragraph B gives
        // two items.
        EndBlock();
        var outer = kind;
        // A paragraph in a list's item is still that item.
        kind = own == PageBlock.Kind.Text ? outer : own;
        ReadChildren(element);
        EndBlock();
        kind = outer;
    }

    private void ReadIn(IElement element, string begin, string end)
    {
        WriteSpace();
        text.Append(begin);
        ReadChildren(element);
        text.Append(end);
    }

    private void ReadLink(IElement element, string target)
    {
        // Written before start is taken, or the space would belong to the link. In "See Go" with
        // Go linked, the link is 4, 2.
        WriteSpace();
        int start = length;
        ReadIn(element, $"<color={linkColour}>", "</color>");
        if (length > start)
            links.Add(new(start, length - start, target));
    }

    /// <summary>Only pages of the web: nothing else may be asked for from here.</summary>
    private string? Resolve(string? reference) =>
        Uri.TryCreate(address, reference, out var target) && target.Scheme is "http" or "https" ? target.AbsoluteUri : null;

    private void EndBlock()
    {
        // Counts no tags, so an empty bold element makes no block. The links are copied because
        // the list is cleared and used again.
        if (length > 0)
            blocks.Add(new(kind, text.ToString(), links.ToArray()));
        text.Clear();
        links.Clear();
        length = 0;
        hasSpace = false;
    }

    private void Write(string words)
    {
        // Known only within this piece of text. "日", a line break and "本" give "日本", but "a", a
        // break and "b" give "a b".
        bool hasBreak = false;
        foreach (char letter in words)
            if (keepsLines && letter == '\n')
            {
                if (length > 0)
                    Append("\n");
                hasSpace = false;
            }
            else if (letter is ' ' or '\t' or '\n' or '\r' or '\f')
            {
                hasSpace = true;
                hasBreak |= letter is '\n';
            }
            else
            {
                // Japanese has no spaces: a line of the source that ends there goes on without one.
                if (hasBreak && IsWide(letter))
                    hasSpace = false;
                hasBreak = false;
                WriteSpace();
                Append(letter.ToString().Untagged());
            }
    }

    private void WriteSpace()
    {
        // A run of white space becomes one space, and none at a block's start or after a line
        // break.
        if (hasSpace && length > 0 && text[^1] != '\n')
            Append(" ");
        hasSpace = false;
    }

    private void Append(string letters)
    {
        // The mark comes with the first character, so an item without any stays empty. It counts
        // in length, and links after it start one later.
        if (length == 0 && kind == PageBlock.Kind.Item)
            letters = "・" + letters;
        text.Append(letters);
        length += letters.Length;
    }

    /// <summary>
    /// Kana, kanji and full-width forms lie above this bound.
    /// </summary>
    private static bool IsWide(char letter) => letter >= '\u2E80';
}
