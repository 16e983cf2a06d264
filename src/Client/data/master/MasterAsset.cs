namespace Orvane.VO;

/// <summary>Holds the master store of this process. Returning to the title drops it, and the next login loads anew.</summary>
public class MasterAsset
{
    public static readonly string ASSET_NAME = "masters";
    public static readonly string DIR = "masters/";
    public static readonly string PATH = "Assets/BundleAssets/" + DIR + ASSET_NAME + ".asset";
    public static readonly string ASSET_BUNDLE_NAME = DIR + ASSET_NAME;

    private static MasterAsset? instace;

    public MasterVO? masterVO;

    public static MasterAsset Instance
    {
        get => instace ??= new MasterAsset();
        set => instace = value;
    }
}
