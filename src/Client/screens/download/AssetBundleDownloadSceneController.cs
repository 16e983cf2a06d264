using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>The first download: everything that is needed soon, while people of the library introduce it. Not seen when nothing is missing.</summary>
public sealed partial class AssetBundleDownloadSceneController : SceneControllerBase
{
    /// <param name="onCompleteCallback">Runs when all is there, at once when nothing was missing.</param>
    public static void Load(Action onCompleteCallback) => Load(onCompleteCallback, onCompleteCallback);

    /// <summary>Looks what is missing and opens the scene, or goes on at once.</summary>
    /// <param name="onCompleteCallback">Runs when all is there.</param>
    /// <param name="onThroughCallback">Runs instead when nothing was missing.</param>
    /// <param name="beforeEnterCallback">Runs when the scene is loaded, before it knows what it will fetch.</param>
    public static void Load(Action onCompleteCallback, Action onThroughCallback, Action? beforeEnterCallback = null) =>
        PackageCatalogue.FindMissing(firstLabels, missing =>
        {
            // Without an answer the game goes on with what it has: pictures that are missing show a plate.
            if (missing is null or { Count: 0 })
            {
                Utils.Log("更新データなし");
                onThroughCallback();
                return;
            }
            Utils.Log("更新データあり");
            SceneLoader.Instance.LoadSceneAsync(
                SceneName.AssetBundleDownload,
                static _ => ListPeople(),
                controller =>
                {
                    beforeEnterCallback?.Invoke();
                    ((AssetBundleDownloadSceneController)controller).Initialize(missing, onCompleteCallback);
                }
            );
        });

    public override string sceneName => SceneName.AssetBundleDownload;

    public override string bgmName => BgmMasterVO.PickBgmName(bgmNone, downloadMusic, 0, "", "", "");

    /// <summary>Begins without an answer, and takes the question away.</summary>
    public void OnClickStartDownload()
    {
        if (download is not { IsPaused: true })
            return;
        if (DialogManager.isOpenAnyDialog)
            DialogManager.Close();
        StartDownload();
    }

    /// <summary>Nothing happens when it has begun already.</summary>
    public void StartDownload() => download?.Resume();

    protected override void OnStarted()
    {
        base.OnStarted();
        _barScale.Fill = 0;
        _progressText.Text = calculating;
        ShowPeople();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (download is null)
            return;
        if (!download.IsPaused)
            TakeTurns();
        _barScale.Fill = download.Progress;
        _progressText.Text =
            download.IsDone ? "ダウンロード完了"
            : download.Progress == 0 ? calculating
            : $"ダウンロード中...{download.Progress * 100:F1}%";
        if (download.IsDone)
            End(download);
    }

    protected override void OnDestroyed() => download?.Pause();

    /// <summary>What a new player needs soon.</summary>
    private static readonly string[] firstLabels =
    [
        "texture memorialstory",
        "gameobject char_chip",
        "gameobject bgm",
        "preload face_scene unit_pic_01",
        "preload face_scene unit_pic_02",
        "preload face_scene unit_pic_03",
        "preload face_scene unit_pic_04",
        "preload face_scene enemy_boss_01",
        "preload face_scene npc_01",
        "gameobject title_bg",
    ];

    private const int downloadMusic = 201;

    /// <summary>How many names of missing packages are told: enough to see what is wrong.</summary>
    private const int mostNames = 10;

    private const string calculating = "ダウンロードサイズを計算しています...";

    [Bound]
    private Image _barScale = null!;

    [Bound]
    private Label _progressText = null!;

    private PackageDownload? download;
    private Action completed = null!;

    private void Initialize(List<PackageFile> missing, Action onCompleteCallback)
    {
        completed = onCompleteCallback;
        download = new PackageDownload(missing, PackageCatalogue.BaseDownloadingURL, ContentFolders.Packages!);
        onEnterComplete += Ask;
    }

    private void Ask()
    {
        float size = download!.Size / 1024f / 1024f;
        DialogManager.Open(
            ConfirmDialog.Build("確認", $"{size:F2}MBの更新データがあります。\nダウンロードを開始します。", StartDownload, "開始する"),
            cannotCloseByModal: true
        );
    }

    private void End(PackageDownload ended)
    {
        download = null;
        Stage.Assets.LookAgain();
        if (ended.Failed.Count == 0)
        {
            CountFirstTime();
            completed();
            return;
        }
        DialogManager.Open(
            YesNoDialog.Build(
                "確認",
                $"{ended.Failed.Count}件のデータを取得できませんでした。\nもう一度試しますか？",
                () => TryAgain([.. ended.Failed]),
                () =>
                {
                    Report(ended.Failed);
                    completed();
                },
                "リトライ",
                "続ける"
            ),
            cannotCloseByModal: true
        );
    }

    /// <summary>Only once the player goes on without them: before that, the line itself may have been the reason.</summary>
    private void Report(IReadOnlyCollection<PackageFile> failed) =>
        App.proxy.debugProxy.CreateDebugLog(
            $"{failed.Count} files could not be downloaded: {string.Join(", ", failed.Take(mostNames).Select(static file => file.name))}",
            sceneName
        );

    private static void CountFirstTime()
    {
        if (ShownData.Instance.frist_asset_dl)
            return;
        ShownData.Instance.frist_asset_dl = true;
        ShownData.Instance.Save();
        AppsFlyerManager.Instance.FirstAssetBundleLoadCompletion();
    }

    private void TryAgain(List<PackageFile> left)
    {
        download = new PackageDownload(left, PackageCatalogue.BaseDownloadingURL, ContentFolders.Packages!);
        download.Resume();
    }
}
