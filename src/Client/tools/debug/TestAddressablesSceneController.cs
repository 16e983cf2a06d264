using Orvane.Core;

namespace Orvane.SceneController;

/// <summary>Loads two pictures and an effect by the keys that the catalogue knows them by, and logs what has come.</summary>
public sealed class TestAddressablesSceneController : SceneControllerBase
{
    public static void Load(Action? onBeforeEnter)
    {
        SoundManager.Instance.StopBGM();
        var black = SceneLoader.Instance.blackOutInLayer;
        black.Node.Active = true;
        black.BlackOutNowait();
        SceneLoader.Instance.LoadSceneAsync("TestAddressables", _ =>
        {
            Stage.Current.Clock.Scale = 1;
            App.core.isCancelLoadAssetBundle = false;
            onBeforeEnter?.Invoke();
        });
    }

    public override string sceneName => "TestAddressables";

    public override bool ableToReturnButton => true;

    /// <summary>A key that the catalogue does not know leaves the image as it is: no plate may stand in for it here.</summary>
    public void IsLoadTexture(Image image, string path)
    {
        if (Stage.Assets.Has(PackageOf(path)))
            SceneLoader.Instance.LoadAssetBundleAsync<Picture>(PackageOf(path), picture =>
            {
                image.Picture = picture;
                Log.Info($" texture:{Path.GetFileNameWithoutExtension(path)} load end ");
            });
    }

    /// <summary>As with a picture, nothing may stand in for what the catalogue does not know.</summary>
    public void IsLoadObject(Node target, string path)
    {
        if (Stage.Assets.Has(PackageOf(path)))
            SceneLoader.Instance.LoadAssetBundleAsync<FigureSheet>(PackageOf(path), sheet =>
            {
                var made = new Node(Path.GetFileNameWithoutExtension(path) + "(Clone)", target);
                made.Add<Figure>().Sheet = sheet;
                made.Get<Figure>()!.Play(sheet.Clips.First(), loop: true);
                Log.Info($" object:{made.Name} load end");
            });
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        IsLoadTexture(_targetImage, folder + "texture2d/event/code_event_0001/button/event_howto.png");
        IsLoadTexture(_targetImage_02, folder + "texture2d/face_icon/unit_face_3312_01.png");
        IsLoadObject(_targetParent, folder + "gameobject/ec/battle_effect_0000_06_0/battle_effect_0000_06_0_Control.prefab");
    }

    private const string folder = "Assets/BundleAssets/";

    [Bound]
    private Image _targetImage = null!,
        _targetImage_02 = null!;

    [Bound]
    private Node _targetParent = null!;

    /// <summary>Packages bear the key's name without its folder and ending.</summary>
    private static string PackageOf(string key) => Path.ChangeExtension(key[folder.Length..], null);
}
