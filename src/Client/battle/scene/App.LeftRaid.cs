/*
 * Passes the call and its fallback straight on to LeftRaid's offer.
 */
using Orvane.SceneController;

namespace Orvane.Core;

public sealed partial class App
{
    private static partial void OfferLeftRaid(Action otherwise) => LeftRaid.Offer(otherwise);
}
