namespace Orvane.Battle.UI;

/// <summary>The signs of a fighter's statuses. When there are more than places, the page turns every second.</summary>
public sealed class StatusRow : Component
{
    /// <summary>Shows these from the first page on. The list stays the caller's: call again when it has changed.</summary>
    public void Show(IReadOnlyList<StatusSign> signs)
    {
        this.signs = signs;
        page = 0;
        sinceTurn = 0;
        ShowPage();
    }

    protected override void OnCreated()
    {
        foreach (var place in Node.Children)
            places.Add((place.Get<Image>()!, place.GetBelow<NumberLabel>(hiddenToo: true)!));
        ShowPage();
    }

    protected override void OnUpdate()
    {
        sinceTurn += Stage.Clock.Step;
        if (sinceTurn < turnSeconds || signs.Count <= places.Count)
            return;
        sinceTurn = 0;
        page = (page + 1) % ((signs.Count + places.Count - 1) / places.Count);
        ShowPage();
    }

    private const float turnSeconds = 1;

    private readonly List<(Image Sign, NumberLabel Count)> places = [];
    private IReadOnlyList<StatusSign> signs = [];
    private int page;
    private float sinceTurn;

    private void ShowPage()
    {
        for (int i = 0; i < places.Count; i++)
        {
            int place = page * places.Count + i;
            var shown = place < signs.Count ? signs[place] : default;
            places[i].Sign.Enabled = shown.Picture is not null;
            places[i].Sign.Picture = shown.Picture;
            places[i].Count.Node.Active = shown.Count > 0;
            places[i].Count.Value = shown.Count;
        }
    }
}

/// <param name="Count">How often a status is there that counts; 0 for one that does not.</param>
public readonly record struct StatusSign(Picture? Picture, int Count = 0);
