using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;
using static Scenes.Shared.Icon.StampIcon;

namespace Scenes.Raid;

/// <summary>Chooses the stamps that lie at hand: their places on one side, all stamps on the other. Two taps swap or replace.</summary>
public sealed class StampListEditModule : DialogBase
{
    /// <param name="stamps">What there is to choose from.</param>
    /// <param name="category">Only stamps that are made for that are offered.</param>
    /// <param name="onSaved">Gets the stamps at hand when the server has kept them.</param>
    public void Init(IEnumerable<StampMasterVO> stamps, StampModule.CATEGORY category, Action<List<StampMasterVO?>> onSaved)
    {
        editOkAct = onSaved;
        var atHand = StampPalette.AtHand();
        for (int place = 0; place < StampPalette.Places; place++)
        {
            var icon = Add(_places, atHand.ElementAtOrDefault(place), IconType.Edit);
            icon.SetEditNum(place + 1);
            editStpList.Add(icon);
        }
        foreach (var stamp in stamps.Where(stamp => stamp.categories.Contains((int)category)).OrderBy(static stamp => stamp.position))
            Add(_allStamps, stamp, IconType.AllStpList);
    }

    /// <summary>Sends what has changed.</summary>
    public void OnPushOkButton()
    {
        if (mode != Mode.Opened)
            return;
        var saved = App.core.editStampVOList ?? [];
        var changes = editStpList
            .Select(static (icon, place) => KeyValuePair.Create(place, icon.stampMasterVO!.name))
            .Where(place => saved.Count == 0 || (saved.GetValueOrDefault(place.Key) ?? "") != place.Value);
        App.proxy.stampEditProxy.UpdateEditStampList([.. changes], editOkAct);
        Close();
    }

    /// <summary>The places stay as they were.</summary>
    public void OnPushCancelButton() => Close();

    /// <summary>Empties all places; nothing is kept before the player says so.</summary>
    public void OnPushAllEditStampReset() =>
        DialogManager.Open(
            YesNoDialog.Build(
                "スタンプリセット",
                "全てのスタンプを外しますか？",
                () => editStpList.ForEach(static icon => icon.SetStampIconData(null)),
                null,
                "決定",
                "戻る"
            )
        );

    [Bound]
    private Node _places = null!,
        _allStamps = null!;

    /// <summary>Lies round the first of the two.</summary>
    [Bound]
    private Node _frame = null!;

    private readonly List<StampIcon> editStpList = [];
    private Action<List<StampMasterVO?>> editOkAct = null!;
    private StampIcon? selected;

    private StampIcon Add(Node list, StampMasterVO? stamp, IconType kind)
    {
        var icon = Dialogs.New<StampIcon>(list);
        icon.Initialize(stamp, onPushEditStamp, kind);
        return icon;
    }

    private void onPushEditStamp(StampIcon icon)
    {
        var first = selected;
        bool chooses = first == null || AreBothOffered(first, icon) && !HoldSame(first, icon);
        Select(chooses ? icon : null);
        if (chooses || AreBothOffered(first!, icon))
            return;
        if (first!._IconType == IconType.AllStpList)
            Put(icon, first.stampMasterVO);
        else if (icon._IconType == IconType.AllStpList)
            Put(first, icon.stampMasterVO);
        else
            Swap(first, icon);
    }

    private void Select(StampIcon? icon)
    {
        selected = icon;
        _frame.Active = icon != null;
        _frame.MoveTo(icon == null ? Node : icon.Node);
        _frame.SetEdges(frameEdge, frameEdge, frameEdge, frameEdge);
    }

    private const float frameEdge = -4;

    /// <summary>A stamp lies in one place only: where it was comes what it replaces.</summary>
    private void Put(StampIcon place, StampMasterVO? stamp)
    {
        var before = editStpList.Find(other => other.stampMasterVO!.name == stamp!.name);
        if (before != null)
            Swap(place, before);
        else
            place.SetStampIconData(stamp);
    }

    private static void Swap(StampIcon one, StampIcon other)
    {
        var stamp = one.stampMasterVO;
        one.SetStampIconData(other.stampMasterVO);
        other.SetStampIconData(stamp);
    }

    private static bool AreBothOffered(StampIcon one, StampIcon other) =>
        one._IconType == IconType.AllStpList && other._IconType == IconType.AllStpList;

    private static bool HoldSame(StampIcon one, StampIcon other) => one.stampMasterVO!.name == other.stampMasterVO!.name;
}
