namespace Orvane.Battle.UI;

/// <summary>The cords that lead from a dragged portrait to its special skills: a set for one, two and three of them.</summary>
public sealed class FCArrows : Component
{
    public void Initialize(int count)
    {
        foreach (var set in _sets)
            set.Active = false;
        if (count >= 1 && count <= _sets.Length)
            targetArrow = _sets[count - 1];
    }

    /// <summary>Shows them anew, all unlit; or takes them away, unless one of them leads to a skill that was just chosen: those go by themselves.</summary>
    public void ViewArrow(bool view)
    {
        if (targetArrow == null || (!view && _animator.State.StartsWith(goingOut, StringComparison.Ordinal)))
            return;
        targetArrow.Active = view;
        if (view)
            ArrowAnim(unlit);
    }

    /// <summary>Takes them away at once. Called too when they have gone out after a choice.</summary>
    public void ViewReset()
    {
        _animator.Enabled = false;
        if (targetArrow != null)
            targetArrow.Active = false;
    }

    /// <summary>Lights the cord to the skill that the player points at.</summary>
    /// <param name="chosen">From the left; −1 for none.</param>
    public void PointAt(int chosen, int count) =>
        ArrowAnim(
            (chosen, count) switch
            {
                (< 0, _) => unlit,
                (_, 1) => "fc_slct_1",
                (0, 2) => "fc_slct_2_l",
                (_, 2) => "fc_slct_2_r",
                (0, _) => "fc_slct_3_l",
                (1, _) => "fc_slct_3_c",
                _ => "fc_slct_3_r",
            }
        );

    /// <summary>The skill was let go of there.</summary>
    public void Choose(int chosen, int count) =>
        ArrowAnim(
            (chosen, count) switch
            {
                (_, 1) or (1, 3) => goingOut + "center",
                (0, _) => goingOut + "left",
                _ => goingOut + "right",
            }
        );

    [Bound]
    private Animator _animator = null!;

    /// <summary>For one, two and three special skills.</summary>
    [Bound]
    private Node[] _sets = null!;

    private const string unlit = "fc_slct_stay";
    private const string goingOut = "fc_slcted_";

    private Node? targetArrow;

    private void ArrowAnim(string state)
    {
        _animator.Enabled = true;
        if (_animator.State != state)
            _animator.Play(state);
    }
}
