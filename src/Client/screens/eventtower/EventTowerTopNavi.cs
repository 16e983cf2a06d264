using Orvane.Core;
using Orvane.Util;
using Orvane.VO;

namespace Scenes.EventTower;

/// <summary>Somebody who knows his way in the towers: one after another they come and say something. An event may have nobody.</summary>
public sealed class EventTowerTopNavi : Component
{
    /// <summary>Everybody has come.</summary>
    public bool IsLoadEnd { get; private set; }

    /// <param name="groupCode">Whose lines they are.</param>
    public void Initialize(string groupCode)
    {
        Show(false);
        lines = MasterVO.Instance.event_npc_masters.FindAll(row => row.npc_group_code == groupCode);
        string[] paths = [.. lines.Select(static line => ChipPathOf(line)).Distinct()];
        int awaited = paths.Length;
        IsLoadEnd = awaited == 0;
        foreach (string path in paths)
            SceneLoader.Instance.LoadAssetBundleAsync<FigureSheet>(
                path,
                sheet =>
                {
                    if (this == null)
                        return;
                    var chip = ChipController.Create(
                        sheet,
                        _chipParent,
                        defaultAnimName: ChipController.AnimWaitNormal_1,
                        direction: ChipController.Direction.RIGHT
                    );
                    chip.Node.Active = false;
                    chips[path] = chip.Node;
                    Arrive();
                },
                Arrive
            );

        void Arrive() => IsLoadEnd = --awaited == 0;
    }

    /// <summary>Somebody says something.</summary>
    /// <param name="random">Otherwise the lines come one after the other, and after the last the first.</param>
    public void UpdateDisplay(bool random)
    {
        if (!IsLoadEnd || lines.Count == 0)
            return;
        talkIndex = random ? App.Chance.Next(lines.Count) : talkIndex % lines.Count;
        var line = lines[talkIndex++];
        foreach (var (path, chip) in chips)
            chip.Active = path == ChipPathOf(line);
        _naviName.Text = MasterVO.Instance.UnitMasterDic[line.npc_code].name;
        _talkText.Text = line.message;
        Show(true);
    }

    public void Show(bool isThere) => Node.Active = isThere;

    public void Onclick() => UpdateDisplay(random: true);

    [Bound]
    private Node _chipParent = null!;

    [Bound]
    private Label _naviName = null!,
        _talkText = null!;

    private readonly Dictionary<string, Node> chips = [];
    private List<EventNpcMasterVO> lines = [];

    /// <summary>The line that comes next.</summary>
    private int talkIndex;

    private static string ChipPathOf(EventNpcMasterVO line) => MasterVO.Instance.UnitMasterDic[line.npc_code].GetChipPath;
}
