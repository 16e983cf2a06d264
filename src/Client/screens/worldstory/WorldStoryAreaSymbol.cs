using Orvane.Core;
using Orvane.VO;

namespace Scenes.WorldStory;

/// <summary>A place on a map: where it lies, how it looks and what it is called.</summary>
public class WorldStoryAreaSymbol : Component
{
    public string symbolName => _symbolNameText.Text;

    public void Initialize(AreaMasterVO area)
    {
        Node.Active = true;
        Node.Position = area.pos;
        if (area.name != raidBattle)
            _symbolNameText.Text = area.name;
        _namePlate.Width = Math.Max(_namePlate.Width, _symbolNameText.OneLineWidth + besideName);
        ShowPicture(area);
    }

    /// <summary>Nobody waits for its picture any more.</summary>
    public void DisposeLoadSubscription()
    {
        _loadSub?.Dispose();
        _loadSub = null;
    }

    /// <summary>Places of this name keep what the template's plate says.</summary>
    private const string raidBattle = "レイドバトル";

    /// <summary>The plate's edges with a little air.</summary>
    private const float besideName = 22;

    protected IDisposable? _loadSub;

    protected virtual void ShowPicture(AreaMasterVO area) =>
        _loadSub = SceneLoader.Instance.LoadAssetBundleAsync<Picture>(area.image_path, picture =>
        {
            _symbolRawImage.Picture = picture;
            _symbolRawImage.Node.Active = true;
        });

    protected override void OnDestroyed() => DisposeLoadSubscription();

    [Bound]
    private Image _symbolRawImage = null!;

    [Bound]
    private Node _namePlate = null!;

    [Bound]
    protected Label _symbolNameText = null!;
}
