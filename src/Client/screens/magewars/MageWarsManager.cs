namespace Scenes.MageWars;

public partial class MageWarsManager
{
    /// <summary>Whether the screens show the month's ranking or the week's.</summary>
    public static bool isMonthly;
}
