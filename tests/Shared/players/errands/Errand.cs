using System.Text.RegularExpressions;
using Orvane.Core;
using Orvane.VO;

namespace Client.Tests.ways.players;

/// <summary>Something that he comes to a place for, since he would hardly ever find it by chance.</summary>
/// <param name="Request">He is done when he has asked for it.</param>
/// <param name="Place">Where he goes for it; he goes only when the way there is open.</param>
/// <param name="Code">As <see cref="Ways.Open"/> takes it.</param>
/// <param name="Controls">Parts of the names of what he looks for on the way, divided by |; names are as a breach tells them.</param>
/// <param name="Needs">What else has to be so for it to be worth the way.</param>
/// <param name="Suits">For whom among his fighters he comes.</param>
public sealed record Errand(
    string Request,
    Place Place,
    string Code,
    string Controls,
    Func<bool>? Needs = null,
    Predicate<UnitVO>? Suits = null
)
{
    public bool IsPossible => Ways.IsOpen(Place, Code) && Needs?.Invoke() != false && (Suits is null || Fighter is not null);

    public UnitVO? Fighter => Suits is null ? null : App.core.unitVOs.Find(Suits);

    public bool IsAbout(string control) => Regex.IsMatch(control, Controls);
}
