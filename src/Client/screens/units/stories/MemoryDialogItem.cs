/*
 * One row in a fighter's list of memories. Initialize decides from isOpen whether the row can be
 * pressed and whether its picture may be loaded. A press on an open row asks first, and only the
 * confirmed answer reaches Play, which builds the MemoryStoryMessage under the given parent node
 * and then tells the list that it has begun.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Unit.Memory;

/// <summary>A memory to look at. One that is still to come tells the affection that brings it.</summary>
public sealed class MemoryDialogItem : Component
{
    /// <param name="row">The grade that brings it.</param>
    /// <param name="showParent">Where it is shown.</param>
    /// <param name="playStoryAction">It begins.</param>
    public void Initialize(UnitGradeAttributeMasterVO row, Node showParent, bool isOpen, Action playStoryAction)
    {
        (unitGradeAttMaster, memoryStoryShowParent, this.playStoryAction) = (row, showParent, playStoryAction);
        var memory = row.GetMemoryMaster;
        // A row without a memory still gets a title; otherwise the suffix tells which of the
        // memory's two pictures this row stands for.
        _storyTitle.Text = memory is null ? "Nullでしたよ" : memory.name + (row.isBBMemoryIllustration ? burstText : normalText);
        _lockIcon.Active = !isOpen;
        Get<Button>()!.Interactable = isOpen;
        // What is still to come is not given away.
        _thumbnail.Enabled = false;
        // The image stays disabled until its picture has arrived, so an open row shows no empty
        // frame meanwhile.
        if (isOpen && memory is not null)
            _thumbnail.WhenLoaded<Picture>(row.isBBMemoryIllustration ? memory.burst_break_image_path : memory.main_image_path, picture =>
            {
                _thumbnail.Picture = picture;
                _thumbnail.Enabled = true;
            });
    }

    public void OnClickUnLockListItem() =>
        DialogManager.Open(
            YesNoDialog.Build(unitGradeAttMaster.GetMemoryMaster?.name ?? "", "このストーリーを再生しますか？", Play, null, "決定", "戻る")
        );

    public void OnClickLockListItem() => ShortMessage.Show($"メモリアルシーンは親愛度{unitGradeAttMaster.level}で解放されます。");

    private const string normalText = "(バースト前)";
    private const string burstText = "(バースト後)";

    [Bound]
    private Label _storyTitle = null!;

    [Bound]
    private Node _lockIcon = null!;

    [Bound]
    private Image _thumbnail = null!;

    private UnitGradeAttributeMasterVO unitGradeAttMaster = null!;
    private Node memoryStoryShowParent = null!;
    private Action playStoryAction = null!;

    private void Play()
    {
        // The modal covers the loading; MemoryStoryMessage takes it down itself once its pictures
        // are there.
        SceneLoader.Instance.ShowHTTPConnectionModal(AppLoader.MODAL_TYPE.NORMAL);
        Dialogs
            .New<MemoryStoryMessage>(memoryStoryShowParent)
            .Initialize(unitGradeAttMaster.GetMemoryMaster, unitGradeAttMaster.isBBMemoryIllustration, null);
        // Runs last: MemoryDialog passes its Close here, and the message already stands under its
        // own parent by then.
        playStoryAction();
    }
}
