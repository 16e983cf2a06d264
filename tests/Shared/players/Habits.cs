using System.Text.RegularExpressions;

namespace Client.Tests.ways.players;

/// <summary>What a player has learnt of the game's controls: those that ask something of the server are worth another try, those that he knows less.</summary>
public sealed partial class Habits(Random chance)
{
    /// <summary>What he has come for, if anything: all that has to do with it comes first.</summary>
    public Errand? Errand
    {
        get;
        set
        {
            field = value;
            errandsTries.Clear();
        }
    }

    public string Choose(IReadOnlyList<string> controls)
    {
        var weights = controls.Select(WeightOf).ToList();
        double dice = chance.NextDouble() * weights.Sum();
        int chosen = 0;
        while (chosen + 1 < weights.Count && (dice -= weights[chosen]) > 0)
            chosen++;
        string control = controls[chosen];
        tries[control] = tries.GetValueOrDefault(control) + 1;
        errandsTries[control] = errandsTries.GetValueOrDefault(control) + 1;
        return control;
    }

    /// <param name="worth">What has come of the last try: more for what has changed something on the server.</param>
    public void Learn(string control, double worth) => worths[control] = (worths.GetValueOrDefault(control, worth) + worth) / 2;

    private const double unknown = 2;

    private readonly Dictionary<string, int> tries = [];

    /// <summary>Since he has come for something.</summary>
    private readonly Dictionary<string, int> errandsTries = [];

    private readonly Dictionary<string, double> worths = [];

    /// <summary>What an errand needs he does as often as it takes, whatever has come of it before.</summary>
    private const double errandsWeight = 100;

    private double WeightOf(string control)
    {
        if (Errand is { } errand && errand.IsAbout(control))
            return errandsWeight / (1 + errandsTries.GetValueOrDefault(control));
        double weight = worths.GetValueOrDefault(control, unknown) / Math.Pow(1 + tries.GetValueOrDefault(control), 2);
        if (Decides().IsMatch(control))
            weight *= 3;
        else if (DoesLittle().IsMatch(control))
            weight *= 0.3;
        return Errand is not null && LeadsAway().IsMatch(control) ? weight / 30 : weight;
    }

    /// <summary>The head of every scene, the ways out, and what may hide from him what he looks for.</summary>
    [GeneratedRegex(@"/(Header|Orbs|Stamina|Tabs|Ribbon)\.|\.ExitButton$|Sort|Filter")]
    private static partial Regex LeadsAway();

    /// <summary>The last word before something happens.</summary>
    [GeneratedRegex(
        @"\.[^.]*(Decide|Submit|Start|Yes|Enhance|Equip|Use|Buy|Sell|Set|Receive|Present|Learn|Unlock|Complete|Save|Make)[^.]*$"
    )]
    private static partial Regex Decides();

    /// <summary>Explains something, sorts it, or leads away.</summary>
    [GeneratedRegex(@"\.[^.]*(Info|More|Detail|Help|Icon|Face|Sort|Filter|Chat|Tab|Back|Close|Home|Cancel|No)[^.]*$")]
    private static partial Regex DoesLittle();
}
