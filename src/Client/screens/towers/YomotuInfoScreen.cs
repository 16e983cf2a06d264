using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.World;

/// <summary>A tower that takes something from whoever begins a run, and nothing from whoever goes on with his.</summary>
public sealed class YomotuInfoScreen : TowerEntrance
{
    public override bool StandsAlone => !isFromList;

    /// <summary>The one that is open now.</summary>
    public static TowerMasterVO? Current =>
        MasterVO.Instance.tower_masters.Find(static tower => tower is { IsYomotu: true, IsEventTower: false } && tower.IsAvailable());

    /// <param name="isFromList">Whoever leaves it is back at the list of towers.</param>
    public static void Open(TowerMasterVO tower, Action? onClose, bool isFromList = false)
    {
        // First: what lies open gives title and music back to the scene as it goes.
        ScreenManager.CloseAllScreen();
        var screen = Dialogs.New<YomotuInfoScreen>();
        screen.isFromList = isFromList;
        screen.Initialize(tower, onClose);
        ScreenManager.Open(screen, backModal: true);
    }

    public override void Initialize(TowerMasterVO towerMasterVO, Action? onClose)
    {
        base.Initialize(towerMasterVO, onClose);
        App.core.badgeVO?.SeeSlope();
        PlayOwnMusic();
        isRunning = App.core.playerVO.towers.Exists(tower => tower.tower_code == towerMasterVO.code && tower.initialized);
        entry = MasterVO.Instance.ItemMasterDic.GetValueOrDefault(towerMasterVO.required_item_code);
        _enterButtonText.Text = isRunning ? "続きから" : "開始";
        _consumptionInfo.Node.Active = !isRunning;
        _consumptionInfo.SetConsumptionInfo(towerMasterVO.required_item_code, towerMasterVO.required_item_num);
        ShowHeld();
    }

    public void OnClickDisableEnter() => ShortMessage.Show("必要なアイテムが足りません");

    public override void Dispose()
    {
        if (!isEnter && !string.IsNullOrEmpty(tempBgmName) && SceneLoader.Instance.GetCurrentController() != null)
            SceneLoader.Instance.PlayCurrentSceneBgm();
        base.Dispose();
    }

    /// <summary>What the entry takes may come while the door is looked at.</summary>
    protected override void OnUpdate()
    {
        if (entry is not null && entry.have_num != shownHeld)
            ShowHeld();
    }

    protected override void BeforeEnter() => isEnter = true;

    private const int musicPlace = 1000;

    [Bound]
    private Button _enterButton = null!;

    [Bound]
    private Label _enterButtonText = null!;

    [Bound]
    private ConsumptionInfoGroup _consumptionInfo = null!;

    /// <summary>What the entry takes.</summary>
    private ItemMasterVO? entry;
    private int shownHeld;
    private bool isRunning;
    private bool isFromList;
    private string? tempBgmName;
    private bool isEnter;

    private void ShowHeld()
    {
        shownHeld = entry?.have_num ?? 0;
        _enterButton.Interactable = isRunning || shownHeld >= 1;
        _consumptionInfo.ShowHeld(shownHeld);
    }

    /// <summary>The slope has a tune of its own; the scene's comes back with the scene.</summary>
    private void PlayOwnMusic()
    {
        var scene = SceneLoader.Instance.GetCurrentController();
        tempBgmName = scene == null ? null : scene.bgmName;
        SoundManager.Instance.LoadAndPlayBGM(BgmMasterVO.PickBgmName("bgm_story_0002", musicPlace, 0, "", "", ""));
    }
}
