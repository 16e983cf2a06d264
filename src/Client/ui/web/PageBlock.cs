namespace Shared;

/// <summary>One piece of a web page; the page is a column of them.</summary>
/// <param name="Text">With the tags that labels obey; the address of a picture.</param>
/// <param name="Links">In the order of the text.</param>
public sealed record PageBlock(PageBlock.Kind Is, string Text, IReadOnlyList<PageLink> Links)
{
    public enum Kind
    {
        Title,
        Heading,
        Text,
        Item,
        Picture,
        Rule,
    }
}

/// <summary>A part of a block's text that leads elsewhere. Its place counts no tags.</summary>
public sealed record PageLink(int Start, int Length, string Address);
