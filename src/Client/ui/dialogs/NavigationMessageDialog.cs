using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>The navigator speaks, line after line. A tap anywhere leads on; after the last line the dialog closes.</summary>
public sealed class NavigationMessageDialog : DialogBase
{
    public override float modalAlpha => 0;

    public override Action onClickModal => Advance;

    /// <param name="image">Shown with all of the lines.</param>
    /// <param name="isFreeQuestTutorial">Somebody else speaks in the quests that teach.</param>
    public void Initialize(List<string> messages, Action? callback, Picture? image, bool isFreeQuestTutorial)
    {
        TutorialPlayer.instance.playingTutorialDialog = true;
        onBeforeClose += callback;
        _navigationImage.Picture = image;
        _navigationImage.Node.Active = image is not null;
        left = new(messages);
        _messageText.Text = left.Dequeue();
        ShowNavigator(isFreeQuestTutorial);
    }

    protected override void OnDestroyed() => loading?.Dispose();

    [Bound]
    private Label _messageText = null!;

    [Bound]
    private Label _name = null!;

    [Bound]
    private Image _navigationImage = null!;

    [Bound]
    private Figure _navigator = null!;

    private const string navigator = "code_npc_0200_0003";
    private const string teacher = "code_unit_3332_01";

    private Queue<string> left = [];
    private IDisposable? loading;

    private void ShowNavigator(bool isFreeQuestTutorial)
    {
        var rows = MasterVO.Instance;
        var teaching = rows.UnitMasterDic[teacher];
        _name.Text = isFreeQuestTutorial ? teaching.name : "ナビゲーター";
        SceneLoader.Instance._loadNaviNpc = true;
        loading = SceneLoader.Instance.LoadAssetBundleAsync<FigureSheet>(
            isFreeQuestTutorial ? teaching.face_scene_image_path_none_torn : rows.NpcMasterDic[navigator].FaceSceneIconPath,
            Appear,
            static () => SceneLoader.Instance._loadNaviNpc = false
        );
    }

    private void Appear(FigureSheet sheet)
    {
        SceneLoader.Instance._loadNaviNpc = false;
        _navigator.Sheet = sheet;
        _navigator.Node.Active = true;
        _navigator.Play("story_01", loop: true);
    }

    private void Advance()
    {
        if (left.TryDequeue(out string? next))
        {
            _messageText.Text = next;
            return;
        }
        TutorialPlayer.instance.playingTutorialDialog = false;
        ClickModalClose();
    }
}
