using System.Text.RegularExpressions;
using Orvane.Core;
using Orvane.VO;

namespace Client.Tests.ways.players;

/// <summary>Something that he comes to a place for, since he would hardly ever find it by chance.</summary>
/// <param name="Request">He is done when he has asked for it.</param>
/// <param name="Place">Where he goes for it; he goes only when the way there is open.</param>
/// <param name="Code">As <see cref="Ways.Open"/> takes it.</param>
/// <param name="Controls">Parts of the names of what he looks for on the way, divided by |; names are as a breach tells them.</param>
/// <param name="Suits">For whom among his fighters he comes; without one he stays away.</param>
internal sealed record Errand(string Request, Place Place, string Code, string Controls, Predicate<UnitVO>? Suits = null)
{
    public bool IsAbout(string control) => Regex.IsMatch(control, Controls);
}
