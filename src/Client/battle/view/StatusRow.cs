namespace Orvane.Battle.UI;

/// <summary>The signs of a fighter's statuses. When there are more than places, the page turns every second.</summary>
public sealed class StatusRow : Component
{
    /// <summary>Shows these from the first page on. The list stays the caller's: call again when it has changed.</summary>
    public void Show(IReadOnlyList<StatusSign> signs)
    {
        this.signs = signs;
        sinceTurn = 0;
        ShowPageBuff(0);
    }

    /// <param name="page">From 0.</param>
    public void ShowPageBuff(int page)
    {
        this.page = page;
        for (int i = 0; i < places.Length; i++)
        {
            int place = page * places.Length + i;
            places[i].Initialize(place < signs.Count ? signs[place] : default);
        }
    }

    public bool IsEmpty => signs.Count == 0;

    protected override void OnCreated()
    {
        places = [.. Node.GetAllBelow<BattleBuffIcon>(hiddenToo: true)];
        ShowPageBuff(page);
    }

    protected override void OnUpdate()
    {
        sinceTurn += Stage.Clock.Step;
        if (sinceTurn < turnSeconds || signs.Count <= places.Length)
            return;
        sinceTurn = 0;
        ShowPageBuff((page + 1) % ((signs.Count + places.Length - 1) / places.Length));
    }

    private const float turnSeconds = 1;

    private BattleBuffIcon[] places = [];
    private IReadOnlyList<StatusSign> signs = [];
    private int page;
    private float sinceTurn;
}
