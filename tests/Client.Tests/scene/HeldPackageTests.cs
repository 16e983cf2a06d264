/*
 * Checks how packages are loaded, held, given back and retried, and how their variants, sizes and
 * hashes are read. The loading tests hand a callback to the manager and play frames until it has
 * run, because a package that nobody holds arrives later, while a held one is answered within the
 * call. That difference serves as proof of who still holds what. The manager's state is partly
 * static, so a test that sets its variants or manifest puts them back at its end.
 */
using Orvane.Core.AssetBundle;
using Orvane.Lib;

namespace Client.Tests.scene;

public sealed class HeldPackageTests : GameTest
{
    private const string beast = "gameobject/enemy_chip/enemy_0013/enemy_0013_control";

    /// <summary>
    /// Collects what the callbacks bring, in order of arrival. xUnit builds a new instance for each
    /// test, so it starts empty, unlike the static state of the manager.
    /// </summary>
    private readonly List<object?> loaded = [];

    [Fact]
    public void A_package_stays_until_its_last_holder_has_given_it_back()
    {
        var manager = AssetBundleManager.Instance;
        manager.LoadAssetAsync(beast, loaded.Add, unload: false);
        manager.LoadAssetAsync(beast, loaded.Add, unload: false);
        Assert.True(AssetBundleManager.IsDownloading(beast));
        PlayUntil(() => loaded.Count == 2, "the beast");
        Assert.False(AssetBundleManager.IsDownloading(beast));

        // Those who waited together hold it as one.
        manager.LoadAssetAsync(beast, loaded.Add, unload: false);
        // The shared wait counts as one hold and the third load as another, so this return leaves
        // one. That is why the fourth load is still answered at once, with the same object.
        AssetBundleManager.UnloadAssetBundle(beast);
        manager.LoadAssetAsync(beast, loaded.Add, unload: true);
        // No frame is played since the third load: 2 from the wait and 2 answered within their
        // calls make 4.
        Assert.Equal(4, loaded.Count);
        Assert.All(loaded, asset => Assert.Same(loaded[0], asset));

        AssetBundleManager.UnloadAssetBundle(beast);
        AssetBundleManager.UnloadAssetBundle(beast);
        manager.LoadAssetAsync(beast, loaded.Add, unload: true);
        PlayUntil(() => loaded.Count == 5, "the beast, read anew");
        // Being a different object shows that the package was really dropped and read again, not
        // handed out from a leftover hold.
        Assert.NotSame(loaded[0], loaded[4]);
    }

    [Fact]
    public void What_arrives_after_the_return_to_the_title_is_held_by_nobody()
    {
        var manager = AssetBundleManager.Instance;
        manager.LoadAssetAsync(beast, loaded.Add, unload: false);
        AssetBundleManager.ResetAssetBundleLoader();
        // The wait watches the stage's assets and not the list, since the reset has dropped the
        // callback and nothing would ever be added.
        PlayUntil(() => !Stage.Assets.IsLoading, "the beast");
        manager.LoadAssetAsync(beast, loaded.Add, unload: true);
        // Proves two things at once: the callback from before the reset was not called, and the
        // package isn't held, or this load would have filled the list already.
        Assert.Empty(loaded);
        PlayUntil(() => loaded.Count == 1, "the beast, read anew");
    }

    [Fact]
    public void Several_come_in_the_order_of_their_names_and_tell_how_far_they_are()
    {
        var manager = AssetBundleManager.Instance;
        var told = new List<string> { manager.LoadAssetProgress() };
        bool isDone = false;
        // The written parameter type picks the overload: an array gives the assets by position, a
        // dictionary gives them by name.
        manager.LoadAssetsAsync(
            [beast, "gameobject/nothing"],
            (object?[] assets) =>
            {
                loaded.AddRange(assets);
                isDone = true;
            },
            unload: true
        );
        PlayUntil(
            () =>
            {
                // The condition also records: it runs while frames are played and keeps a text
                // only when it differs from the last. With one of two packages done, the text goes
                // from empty to 50%.
                if (told[^1] != manager.LoadAssetProgress())
                    told.Add(manager.LoadAssetProgress());
                return isDone;
            },
            "both"
        );
        Assert.Equal(["", "50%"], told[..2]);
        Assert.Equal((true, true), (loaded[0] is not null, loaded[1] is null));
        Assert.Equal("", manager.LoadAssetProgress());
        Expect("'gameobject/nothing'", "asset == null, assetBundleName: gameobject/nothing");
    }

    [Fact]
    public void What_has_failed_is_remembered_and_tried_again()
    {
        const string missing = "gameobject/nothing";
        Dictionary<string, object?>? byName = null;
        AssetBundleManager.Instance.LoadAssetsAsync(
            [beast, missing],
            (Dictionary<string, object?> assets) => byName = assets,
            unload: true
        );
        PlayUntil(() => byName is not null, "both");
        Assert.Equal((true, true), (byName![beast] is not null, byName[missing] is null));
        Assert.Equal([missing], AssetBundleManager.DownloadingErrors.Keys);

        // One operation comes back for the one name that failed. The beast, which arrived, isn't
        // tried again.
        var again = Assert.Single(AssetBundleManager.ErrorLoadRetry());
        PlayUntil(() => again.IsDone, "the second try");
        Assert.True(again.IsError);
        // A failed retry leaves the name in place, so it could be tried once more.
        Assert.Equal([missing], AssetBundleManager.DownloadingErrors.Keys);
        Expect(missing, missing, missing);
    }

    [Theory]
    [InlineData("unit.sd", "unit.hd")]
    [InlineData("beast.sd", "beast.sd")]
    [InlineData("unit", "unit")]
    public void Of_several_forms_the_best_of_those_wanted_is_taken(string asked, string taken)
    {
        string[] offered = ["unit.4k.png", "unit.sd.png", "unit.hd.png", "beast.sd.png", "unit.png"];
        AssetBundleManager.AssetBundleManifest = [.. offered.Select(static name => new PackageFile(name, 1, "", []))];
        // Without wanted variants the name comes back as it was asked, whatever the manifest
        // offers.
        Assert.Equal(asked, AssetBundleManager.RemapVariantName(asked));
        // The wanted forms are hd and sd. For unit.sd the hd form is taken although sd stands
        // earlier in the manifest, and 4k is passed over because nobody wants it. The beast has no
        // hd form and keeps sd, and a name without a form stays as it is.
        AssetBundleManager.Variants = ["hd", "sd"];
        Assert.Equal(taken, AssetBundleManager.RemapVariantName(asked));
        AssetBundleManager.Variants = [];
        AssetBundleManager.AssetBundleManifest = null;
    }

    [Fact]
    public void The_music_of_a_place_can_be_got_ready()
    {
        Orvane.Tools.SampleGame.LogIn();
        var rules = new List<Orvane.VO.BgmMasterVO?>();
        var home = Orvane.VO.BgmMasterVO.BGM_LOCATION_ENUM.HOME;
        Orvane.VO.BgmMasterVO.LoadBgm((int)home, 0, "", "", "", rules.Add, showModal: true);
        PlayUntil(() => rules.Count > 0, "the music");
        // A place without music is answered with null within the call, for rules[1] is read below
        // without another frame.
        Orvane.VO.BgmMasterVO.LoadBgm(-1, 0, "", "", "", rules.Add, showModal: false);
        Assert.True(Orvane.Core.SceneLoader.Instance.FindAsset<Orvane.Sound.BGMData>(rules[0]!.bgm_path) is not null);
        Assert.Null(rules[1]);
    }

    [Fact]
    public void Sizes_are_added_up_and_doubled_or_broken_lines_left_out()
    {
        // The first a counts with 100 and its double with 7 is dropped; b is 250 in spite of its
        // carriage return. The empty line, c without a size and d with a word for one are passed
        // over. Asking for c then adds nothing: 100 + 250 + 0 = 350.
        var sizes = AssetBundleSizer.Read("a,100\nb,250\r\n\na,7\nc\nd,much\n");
        Assert.Equal(350, AssetBundleSizer.CalcDownloadSize(["a", "b", "c"], sizes));
        Expect("同じAssetBundle名が存在しています！");
    }

    [Fact]
    public void A_files_hash_lies_beside_it()
    {
        var folder = Directory.CreateTempSubdirectory();
        File.WriteAllText(Path.Combine(folder.FullName, "book"), "abc");
        // A missing hash file is told by null, not by an exception.
        Assert.Null(HashUtil.ReadMd5(folder.FullName, "book"));
        HashUtil.WriteMd5File(folder.FullName, "book");
        // The well-known MD5 of the three bytes "abc"; WriteAllText puts no byte order mark before
        // them.
        Assert.Equal("900150983cd24fb0d6963f7d28e17f72", HashUtil.ReadMd5(folder.FullName, "book"));
        folder.Delete(recursive: true);
    }
}
