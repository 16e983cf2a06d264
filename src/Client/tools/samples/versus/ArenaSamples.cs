namespace Orvane.Tools;

/// <summary>Three rivals, the strongest first.</summary>
public sealed class PvPEventManagerSample : LayoutSample
{
    protected override void Open(Stage stage)
    {
        var page = OpenPage(stage, "versus/PvPEventManager", "闘技場", "PvP");
        page.SetAll(
            "ProfileFaceIcon | PlayerNameText | PlayerRateText | WinIconText | DisplayItemCount | NextCount | ItemIcon",
            "3101 | 灯守 | 1,480 | 5連勝中 | 240 | 60 | 1040_0001"
        );
        page.SetAll("GuardFigure | GuardText | CoinText", @"chip 3418 wait_R | お客さまには、\n深くお辞儀を。 | 1,320");
        page.Find("Badge")!.Set("-");
        page.FillRows("BpTable", ".", "+", "+", "+", "+");
        page.FillRows(
            "OpponentList",
            "ProfileFaceIcon | ClanIcon | PlayerName | RankText | PartyStrength | Even",
            $"face 3311 story_02 | {clan}talvor | なべのふた | 位 64 | 21,870 | -",
            $"face 3232 story_01 | {clan}mireth | kasa8 | 位 41 | 19,640 | +",
            $"face 3409 story_01 | {clan}corvin | 左ききの右手 | 位 38 | 17,205 | -"
        );
        string[][] parties =
        [
            ["3311", "3407", "3403", "3404"],
            ["3232", "3403", "3404", "3101"],
            ["3409", "3302", "3418", "3419"],
        ];
        for (int i = 0; i < parties.Length; i++)
            page.Find("OpponentList")![i].FillRows("UnitIconList", "UnitIcon", parties[i]);
    }

    private const string clan = "texture2d/clan_icon/clan_icon_";
}

public sealed class DefenseHistoryBaseSample : LayoutSample
{
    protected override void Open(Stage stage)
    {
        var dialog = OpenDialog(stage, "versus/DefenseHistoryBase", "places/vault");
        dialog.FillRows(
            "HistoryItemCreator",
            "ResultImage | ResultText | TimeText | ProfileFaceIcon | PlayerName | RankText | PartyStrength",
            $"{held} | 12分前 | 3416 | 声が小さい | 位 43 | 18,930",
            $"{lost} | 12/23 21:14 | 3302 | あと一回だけ | 位 101 | 34,120",
            $"{held} | 12/23 20:02 | 3407 | ふくらし粉 | 位 23 | 9,470",
            $"{held} | 12/22 23:58 | 3419 | zzz | 位 53 | 20,015",
            $"{held} | 12/22 19:31 | 3411 | mado_2F | 位 56 | 20,480"
        );
        string[][] main =
        [
            ["3416", "3410", "3404", "3413"],
            ["3302", "3332", "3242", "3103"],
            ["3407", "3311", "3417", "3408"],
            ["3419", "3242", "3103", "3413"],
            ["3411", "3302", "3416", "3417"],
        ];
        var rows = dialog.Find("HistoryItemCreator")!;
        for (int i = 0; i < main.Length; i++)
        {
            rows[i].FillRows("MainParty", "Who", main[i]);
            rows[i].FillRows("SubFirstParty", "Who", main[(i + 2) % main.Length]);
            rows[i].FillRows("SubSecondParty", "Who", main[(i + 3) % main.Length][..(4 - i % 2)]);
        }
    }

    private const string held = "controls/plate-leaf | 守りきった";
    private const string lost = "controls/plate-wax | 破られた";
}
