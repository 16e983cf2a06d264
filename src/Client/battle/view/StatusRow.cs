namespace Orvane.Battle.UI;

/// <summary>The signs of a fighter's statuses. When there are more than places, the page turns every second.</summary>
public sealed class StatusRow : Component
{
    /// <summary>Shows these from the first page on. The list stays the caller's: call again when it has changed.</summary>
    public void Show(IReadOnlyList<Picture> signs)
    {
        this.signs = signs;
        page = 0;
        sinceTurn = 0;
        ShowPage();
    }

    protected override void OnCreated()
    {
        foreach (var place in Node.Children)
            places.Add(place.Get<Image>()!);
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

    private readonly List<Image> places = [];
    private IReadOnlyList<Picture> signs = [];
    private int page;
    private float sinceTurn;

    private void ShowPage()
    {
        for (int i = 0; i < places.Count; i++)
        {
            int sign = page * places.Count + i;
            places[i].Enabled = sign < signs.Count;
            if (sign < signs.Count)
                places[i].Picture = signs[sign];
        }
    }
}
