namespace Scenes.GachaResult;

/// <summary>Something comes out of its book, and a page tells what it is.</summary>
public abstract class ResultPanel : Component
{
    /// <summary>The player may go on.</summary>
    public bool ableToNext { get; private set; }

    /// <param name="clip">How the page comes.</param>
    /// <param name="isOver">All of it stands there at once, and nothing is waited for.</param>
    /// <param name="seen">Runs when the player has had time to see it.</param>
    protected void Appear(int rarity, string clip, bool isOver, Action? seen = null)
    {
        _bookStage.Open(rarity, isOver);
        _entrance.Begin(isOver);
        Node.Get<Animator>()!.Play(clip, isOver ? 1 : 0);
        ableToNext = isOver;
        if (!isOver)
            Stage.Timers.Delay(secondsUntilNext, () =>
            {
                ableToNext = true;
                seen?.Invoke();
            });
    }

    private const float secondsUntilNext = 1;

    [Bound]
    private BookStage _bookStage = null!;

    [Bound]
    private Entrance _entrance = null!;
}
