namespace Orvane.Battle.UI;

/// <summary>The opening of a duel: both parties on two curtains, which then open on the field.</summary>
public sealed class Versus : Component
{
    [Bound]
    public VersusSide OwnSide = null!;

    [Bound]
    public VersusSide RivalSide = null!;

    public void Face()
    {
        Node.Active = true;
        Get<Animator>()!.Play("face");
    }

    public void Open() => Get<Animator>()!.Play("open");

    private void Close() => Node.Active = false;
}
