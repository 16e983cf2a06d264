using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Rules.Masters;

namespace Orvane.Tools;

/// <summary>
/// One logged-in player for all samples and tests, with all master rows: rank 40, every fighter and weapon, some of every item, three
/// chapters behind him. Needs no server.
/// </summary>
public static class SampleGame
{
    /// <summary>Begins his session, unless a server has let a player in.</summary>
    public static PlayerVO LogIn()
    {
        if (!App.loader.IsLoggedIn)
            return Begin();
        KeepHomeQuiet(App.core.playerVO);
        return App.core.playerVO;
    }

    /// <summary>Lets him in and shows the header, as scenes do.</summary>
    public static GlobalMenu OpenHeader()
    {
        var player = LogIn();
        var menu = SceneLoader.Instance.globalMenu;
        menu.OpenHeader();
        menu.Initialize(player);
        return menu;
    }

    /// <summary>Begins his session whoever plays: for what only he owns.</summary>
    public static PlayerVO Begin()
    {
        var rows = Rows();
        MasterAsset.Instance = new MasterAsset { masterVO = rows };
        var player = Player(rows);
        var login = RecordBinder.Empty<LoginResultVO>();
        login.player = player;
        login.units = rows.unit_masters.Select(Unit).ToList();
        login.items = rows
            .item_masters.Select((item, index) => new ItemVO(item.code, 3 + index * 7 % 90) { id = firstId + index })
            .ToList();
        player.weapons = rows.weapon_masters.Select((weapon, index) => Weapon(weapon, index, login.units)).ToList();
        player.all_parties = [.. parties.Select((_, index) => Party(index, login.units))];
        login.OnAfterDeserialize();
        KeepHomeQuiet(player);
        return player;
    }

    /// <summary>Nothing new greets him at home.</summary>
    public static void KeepHomeQuiet(PlayerVO player)
    {
        player.seen_story_codes.AddRange(
            MasterVO.Instance.play_story_masters.Where(static story => story.PlayHome).Select(static story => story.story_code)
        );
        player.rank_up_groups.ForEach(static offer => EventStatus.Instance.GetEventState(offer.savingCode).dialog_view_flg_num = 1);
        App.core.homeInformationVOs.ForEach(static notice => HomeInformation.Instance.Add(notice.id, notice.is_display_daily));
        HomeSceneController.SettingEventDialogViewFlg();
    }

    /// <summary>The next session reads the rows anew. For samples that change some, as to open a contest whatever day it is.</summary>
    public static void ForgetRows() => read = null;

    private const int playerId = 1;
    private const int firstId = 1000;
    private const int rank = 40;

    /// <summary>What comes round again every few weeks has its times for one moment: in another hour the rows are read anew.</summary>
    private static (DateTime Hour, MasterVO Rows)? read;

    private static MasterVO Rows()
    {
        var hour = App.Now.Date.AddHours(App.Now.Hour);
        if (read is { } known && known.Hour == hour)
            return known.Rows;
        var rows = RecordBinder.Read<MasterVO>(MasterPacker.Pack(Path.Combine(ContentFolders.Content, "master"), App.Now));
        // Its look-ups go through the one store of the process.
        MasterAsset.Instance = new MasterAsset { masterVO = rows };
        rows.Initialize();
        read = (hour, rows);
        return rows;
    }

    private static PlayerVO Player(MasterVO rows)
    {
        var player = RecordBinder.Empty<PlayerVO>();
        player.id = playerId;
        player.name = "灯守";
        player.display_id = "00400040";
        player.player_ch = "/player/sample";
        player.rank = rank;
        player.rank_exp = rows.player_rank_masters.Find(static row => row.rank == rank)!.total_required_exp + 1240;
        player.ap = 62;
        player.bp = player.ebp = 3;
        player.money = 128_400;
        player.free_power = 1_250;
        player.favorite_unit_code = player.home_unit_code = rows.unit_masters[0].code;
        player.current_area_code = 101;
        player.max_weapon_count = 200;
        player.badge = RecordBinder.Empty<BadgeVO>();
        player.memorial_collect_bonus = new();
        player.unlocked_tutorials = [.. Enumerable.Range(1, 250)];
        player.seen_story_codes = [.. rows.quest_masters.SelectMany(quest => new[] { quest.before_story_code, quest.after_story_code })];
        player.seen_story_codes.RemoveAll(string.IsNullOrEmpty);
        player.areas = rows.area_masters.ConvertAll(area => new AreaVO { area_code = area.code });
        player.quests = rows
            .quest_masters.Where(quest => quest.code.StartsWith("code_quest_main_", StringComparison.Ordinal))
            .Select(quest => new QuestVO { quest_code = quest.code, reward_received_at = "2026/01/10 12:00:00" })
            .ToList();
        return player;
    }

    private static UnitVO Unit(UnitMasterVO master, int index) =>
        new()
        {
            id = firstId + index,
            player_id = playerId,
            unit_code = master.code,
            rarity = master.rarity,
            attribute_kind = master.attribute_kind,
            job_level = 8 + index * 5 % 33,
            grade = 1 + index % 4,
            favorited = index % 5 == 0,
            max_weapon_count = 1 + index % 3,
            created_at = $"2026/01/{1 + index % 28:00} 12:00:00",
            active_abilities = master
                .initial_active_ability_codes.Select(
                    (code, place) => new ActiveAbilityVO { active_ability_code = code, position = place + 1 }
                )
                .ToList(),
        };

    /// <summary>The first weapons go to the fighters they are made for.</summary>
    private static WeaponVO Weapon(WeaponMasterVO master, int index, List<UnitVO> units)
    {
        int level = 1 + index % 5;
        var levels = MasterVO.Instance.WeaponLevelMasterDic[master.rarity];
        return new()
        {
            id = firstId + index,
            player_id = playerId,
            weapon_code = master.code,
            level = level,
            exp = Enumerable.Range(1, level - 1).Sum(below => levels[below].required_quantity),
            unit_id = units.Find(unit => unit.unit_code == master.required_unit_code)?.id ?? 0,
            position = 1,
        };
    }

    /// <summary>The main party is full; the two behind it have room.</summary>
    private static readonly string[][] parties =
    [
        ["code_unit_3312_01", "code_unit_3232_01", "code_unit_3302_01", "code_unit_3101_01"],
        ["code_unit_3403_01", "code_unit_3410_01"],
        ["code_unit_3407_01"],
    ];

    private static PartyVO Party(int index, List<UnitVO> units) =>
        new()
        {
            kind = (int)PartyVO.KINDS.MAIN,
            index = index,
            leader_index = 0,
            party_units =
            [
                .. parties[index]
                    .Select(
                        (code, place) =>
                            new PartyUnitVO
                            {
                                unit_id = units.Find(unit => unit.unit_code == code)!.id,
                                unit_code = code,
                                unit_index = place,
                            }
                    ),
            ],
        };
}
