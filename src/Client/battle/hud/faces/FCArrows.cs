namespace Orvane.Battle.UI;

/// <summary>The cords that lead from a dragged portrait to its special skills: a set for one, two and three of them.</summary>
public sealed class FCArrows : Component
{
    public const string cFC_SLCT_STAY = "fc_slct_stay";
    public const string cFC_SLCT_1 = "fc_slct_1";
    public const string cFC_SLCT_2_L = "fc_slct_2_l";
    public const string cFC_SLCT_2_R = "fc_slct_2_r";
    public const string cFC_SLCT_3_C = "fc_slct_3_c";
    public const string cFC_SLCT_3_L = "fc_slct_3_l";
    public const string cFC_SLCT_3_R = "fc_slct_3_r";
    public const string cFC_SLCTED_LEFT = "fc_slcted_left";
    public const string cFC_SLCTED_CENTER = "fc_slcted_center";
    public const string cFC_SLCTED_RIGHT = "fc_slcted_right";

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
            ArrowAnim(cFC_SLCT_STAY);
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
                (< 0, _) => cFC_SLCT_STAY,
                (_, 1) => cFC_SLCT_1,
                (0, 2) => cFC_SLCT_2_L,
                (_, 2) => cFC_SLCT_2_R,
                (0, _) => cFC_SLCT_3_L,
                (1, _) => cFC_SLCT_3_C,
                _ => cFC_SLCT_3_R,
            }
        );

    /// <summary>The skill was let go of there.</summary>
    public void Choose(int chosen, int count) =>
        ArrowAnim(
            (chosen, count) switch
            {
                (_, 1) or (1, 3) => cFC_SLCTED_CENTER,
                (0, _) => cFC_SLCTED_LEFT,
                _ => cFC_SLCTED_RIGHT,
            }
        );

    /// <summary>One of the states that the cords have; one that plays already goes on.</summary>
    public void ArrowAnim(string state)
    {
        _animator.Enabled = true;
        if (_animator.State != state)
            _animator.Play(state);
    }

    [Bound]
    private Animator _animator = null!;

    /// <summary>For one, two and three special skills.</summary>
    [Bound]
    private Node[] _sets = null!;

    private const string goingOut = "fc_slcted_";

    private Node? targetArrow;
}
