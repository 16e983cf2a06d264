using Orvane.VO;
using static Orvane.VO.BadgeVO.Kinds;

namespace Scenes.Home;

/// <summary>The mark on a button: that there is something new behind it, or how much waits there.</summary>
public class BadgeIcon : Component
{
    public enum Kinds
    {
        New = 0,
        Number = 1,
    }

    /// <param name="text">The number; what is none leaves the one that was shown.</param>
    public void Set(bool active, BadgeVO.Kinds kind, string? text)
    {
        bool isNumber = active && StyleOf(kind) == Kinds.Number;
        _newImage.Active = active && !isNumber;
        _numberImage.Active = isNumber;
        if (isNumber && int.TryParse(text, out int number))
            _count.Text = number < mostShown ? text : "+99";
    }

    private const int mostShown = 100;

    [Bound]
    private Node _newImage = null!;

    [Bound]
    private Node _numberImage = null!;

    [Bound]
    private Label _count = null!;

    private static Kinds StyleOf(BadgeVO.Kinds kind) =>
        kind
            is Bounty
                or BadgeVO.Kinds.Achievement
                or Present
                or Tower
                or Achievement_And_Bounty
                or Book_Achievement
                or MemorialAchivement
                or HaveMemorialPack
                or RankUpPack
            ? Kinds.Number
            : Kinds.New;
}
