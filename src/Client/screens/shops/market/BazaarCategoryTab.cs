namespace Orvane.SceneController;

/// <summary>A tab of the market. The chosen one answers, too: from offers it leads back to its things.</summary>
public sealed class BazaarCategoryTab : Toggle
{
    public override void OnClick(PointerEvent pointer)
    {
        if (Answers && IsOn)
            Change.Invoke(true);
        else
            base.OnClick(pointer);
    }
}
