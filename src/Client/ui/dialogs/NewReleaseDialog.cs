using Orvane.Core;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>Announces what a won battle has opened: an area, or quests. Several come one after the other, with a stamp for each.</summary>
public sealed class NewReleaseDialog : DialogBase
{
    /// <param name="callback">Only the last dialog of a series has one.</param>
    public void SetQuest(IEnumerable<QuestMasterVO> quests, Action? callback)
    {
        Begin("新しいクエストが解放されました", callback);
        foreach (var quest in quests)
            AddRow(quest.areaMaster, quest.name, PlaceOf(quest));
    }

    public void SetAria(AreaMasterVO area, Action? callback)
    {
        Begin("新しいエリアが解放されました", callback);
        AddRow(area, area.name, "");
    }

    public void Hide() => Close();

    public static void PlaySE() => SoundManager.Instance.LoadAndPlaySE("se_sy_loginbonus_stamp");

    protected override string InAnimName => "new_quest_in";

    [Bound]
    private Label _title = null!;

    [Bound]
    private Node _contensParent = null!;

    /// <summary>Hidden; each news gets a copy.</summary>
    [Bound]
    private Node _row = null!;

    /// <summary>A part of an event that is named after its first quest has no place on the map: it is reached from home.</summary>
    private static string PlaceOf(QuestMasterVO quest)
    {
        var area = quest.areaMaster;
        return area.name != quest.name ? area.name
            : MasterVO.Instance.EventMasterDic.TryGetValue(area.event_code ?? "", out var festival) ? $"ホームのイベント「{festival.name}」"
            : "";
    }

    private Action? callback;
    private bool hasBegun;

    /// <summary>The news may be put together from several: it sounds once, and the last of them says how to go on.</summary>
    private void Begin(string title, Action? callback)
    {
        _title.Text = title;
        this.callback = callback;
        if (hasBegun)
            return;
        hasBegun = true;
        PlaySE();
        // However the player closes it.
        onBeforeClose += () => (this.callback ?? PlaySE)();
    }

    private void AddRow(AreaMasterVO area, string name, string place)
    {
        var row = _row.Copy(_contensParent);
        row.Active = true;
        row.Find("Name")!.Get<Label>()!.Text = name;
        row.Find("Place")!.Get<Label>()!.Text = place;
        row.Find("Place")!.Active = place.Length > 0;
        row.Find("Icon")!.Get<Image>()!.DrawWhenLoaded(area.image_path);
    }
}
