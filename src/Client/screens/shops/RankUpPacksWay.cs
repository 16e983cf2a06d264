/*
 * Shows the rank-up packs in their dialog; the code is not used.
 */
using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.Shop;

public sealed class RankUpPacksWay() : Way(Place.RankUpPacks)
{
    public override void Enter(string code) => RankUpPackDialog.ShowAll();
}
