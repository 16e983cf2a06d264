using Scenes.Shared;

namespace Scenes.Shop;

/// <summary>One of the things that an exchange takes.</summary>
public sealed class ExchangeRequireItem : PriceTag
{
    public void UpdateItemInfo(int count) => Show(count);
}
