using Engine;
using Orvane.Core;
using Orvane.Tools;

namespace Client.Tests.scene;

/// <summary>Scenes of the test's own: First, Second, Third, World, Fight and Nowhere, which can't be returned to.</summary>
public abstract class SceneTest : GameTest
{
    protected SceneTest()
        : base(Path.Combine(ContentFolders.Root, "tests", "Client.Tests", "scene", "content"))
    {
        ComponentTypes.Register(typeof(SceneTest).Assembly);
        SampleGame.LogIn();
        TestScene.Story.Clear();
        Loader.Begin("First");
    }

    protected static SceneLoader Loader => SceneLoader.Instance;

    /// <summary>Opens a scene and waits until it has entered.</summary>
    protected void Go(string scene)
    {
        Loader.LoadSceneAsync(scene);
        Arrive();
    }

    protected void Arrive()
    {
        for (int frame = 0; frame < 600 && Loader.IsSwitching; frame++)
        {
            Frame();
            PictureTaker.AwaitAssets(Stage);
        }
        Play(0.5);
    }
}
