/*
 * Runs the game with a temporary folder of downloaded pictures, empties it through the cache
 * dialog and checks that a picture can still be loaded.
 */
using System.Numerics;
using Orvane.Core;
using Orvane.SceneController;

namespace Client.Tests.title;

/// <summary>Another server has sent pictures that the game has itself.</summary>
public sealed class CacheClearingTests() : GameTest(Download())
{
    [Fact]
    public void An_emptied_store_gives_the_games_own_pictures_back()
    {
        // One picture is asked for before the clearing and a different one after it, so the second
        // can't come from what was already loaded.
        Stage.Assets.Picture("icons/attribute-fire");
        DialogManager.Open(Dialogs.New<NowCacheClearingDialog>());
        PlayUntil(() => IsShown("ConfirmDialog(Clone)"));
        Assert.False(Directory.Exists(ContentFolders.Packages));
        // A picture that can't be read would be complained of.
        Assert.NotEqual(Vector2.Zero, Stage.Assets.Picture("icons/attribute-water").Size);
    }

    public override void Dispose()
    {
        // The folder is static and would otherwise be carried into the next test.
        ContentFolders.Packages = null;
        base.Dispose();
    }

    /// <summary>
    /// Runs before the base constructor, as its argument, so the folder is filled and set when the
    /// game starts.
    /// </summary>
    private static string Download()
    {
        string folder = Directory.CreateTempSubdirectory("packages").FullName;
        string icons = Directory.CreateDirectory(Path.Combine(folder, "icons")).FullName;
        foreach (string file in Directory.GetFiles(Path.Combine(ContentFolders.Build, "pictures", "icons"), "attribute-*"))
            File.Copy(file, Path.Combine(icons, Path.GetFileName(file)));
        return ContentFolders.Packages = folder;
    }
}
