/*
 * Entering this place only shows a notice through NotYet.
 */
using Orvane.Core;

namespace Scenes.Unit;

public sealed class UnitDetailWay() : Way(Place.UnitDetail)
{
    public override void Enter(string code) => NotYet.Tell("闘士の詳細");
}
