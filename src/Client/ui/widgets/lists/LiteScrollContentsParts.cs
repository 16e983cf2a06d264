namespace Orvane.UI;

/// <summary>A row of a <see cref="LiteScrollContents"/>.</summary>
public abstract class LiteScrollContentsParts : TableViewCell<LiteScrollContentsParts.BaseContentData>
{
    /// <summary>What a row shows; each list derives its own.</summary>
    public abstract class BaseContentData;

    /// <summary>The row's place on its page.</summary>
    public int ContentIndex => DataIndex;

    public virtual void SetData(BaseContentData data) { }

    public override void UpdateContent(BaseContentData itemData) => SetData(itemData);
}
