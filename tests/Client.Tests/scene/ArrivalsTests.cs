/*
 * Asks an image for several pictures in a row and checks that the last request wins, even when an
 * earlier picture finishes loading after it.
 */
using Engine;
using Orvane.Core;

namespace Client.Tests.scene;

public class ArrivalsTests : SceneTest
{
    private const string First = "texture2d/tips/tips_0001";
    private const string Second = "texture2d/tips/tips_0003";

    [Fact]
    public void A_picture_that_comes_late_does_not_cover_what_was_asked_for_after_it()
    {
        var place = new Node("Place").Add<Image>();
        place.DrawWhenLoaded(Second);
        PlayUntil(() => place.Picture is not null, "the picture");
        // Second has been loaded by now and First has not, so First arrives when Second has
        // already been asked for again.
        place.DrawWhenLoaded(First);
        place.DrawWhenLoaded(Second);
        PlayUntil(() => Loader.FindAsset<Picture>(First) is not null && !Loader.IsNowAssetsLoading, "the other one");
        Assert.Same(Loader.FindAsset<Picture>(Second), place.Picture);
    }

    [Fact]
    public void A_place_without_a_picture_stays_hidden_though_one_was_on_its_way()
    {
        var place = new Node("Place").Add<Image>();
        place.ShowWhenLoaded(First);
        place.ShowWhenLoaded("");
        // Waits until the picture has really come; before that the place would be hidden anyway.
        PlayUntil(() => Loader.FindAsset<Picture>(First) is not null && !Loader.IsNowAssetsLoading, "the picture");
        Assert.False(place.Node.Active);
    }
}
