/*
 * Holds the sample master rows against the assets of the stage. One test gathers the paths that
 * the rows name into a single list, with OfEvent, OfTower, CardPack and OfGacha working out those
 * that depend on the row, and then looks each one up. The helpers return an empty string for a
 * picture that a row does not need, and the check drops these. The other test builds the place of
 * each event and looks for the group that holds its quest buttons.
 */
using Engine;
using Orvane.Core.AssetBundle;
using Orvane.VO;

namespace Client.Tests.data;

/// <summary>What special skills, events, enemies, shops and draws name by its path is there.</summary>
public class RowPicturesTests : GameTest
{
    [Fact]
    public void Every_row_has_its_pictures()
    {
        using var world = TestWorld.WithSamples();
        var rows = world.Masters;
        // The paths come from the same properties the client reads, so a change to how one is
        // built is checked here too. The tutorial pages of the battle pass have no rows; their
        // numbers, 1 to 3 and 1 to 2, are written out and must grow with the pages.
        string[] named =
        [
            .. rows.enemy_unit_masters.Select(enemy => enemy.face_scene_path),
            .. rows
                .active_ability_masters.Where(skill => skill.special)
                .SelectMany(skill => new[] { skill.large_effect_path, skill.MetamorphosisEffectPath }),
            .. rows.event_masters.SelectMany(OfEvent),
            .. rows.event_section_masters.Select(section => section.logoPath),
            .. rows.event_section_button_masters.SelectMany(button => new[] { button.image_path, button.quest_base_image_path }),
            .. rows.tower_masters.Where(tower => tower.IsEventTower).SelectMany(OfTower),
            .. rows.clan_period_masters.Select(period => AssetBundlePaths.clan_achievement_title_path + period.image_name),
            .. rows.battle_pass_masters.SelectMany(pass => new[] { pass.normalBannerPath, pass.premiumBannerPath }),
            .. Enumerable.Range(1, 3).Select(BattlePassMasterVO.GetNormalTutorialImagePath),
            .. Enumerable.Range(1, 2).Select(BattlePassMasterVO.GetLimitedTutorialImagePath),
            .. rows.item_masters.Where(item => item.kind is 141 or 142).Select(CardPack),
            .. rows.training_camp_masters.Select(camp => camp.backGroundPath),
            .. rows.vote_masters.Select(candidate => candidate.VoteIconPath),
            .. rows.gacha_masters.SelectMany(OfGacha),
        ];
        // Only empty paths are skipped; a null one fails at Length. The path is also the message,
        // so a failure names the missing picture.
        Assert.All(named.Where(path => path.Length > 0).Distinct(), path => Assert.True(Stage.Assets.Has(path), path));
    }

    [Fact]
    public void Every_event_has_a_place_with_room_for_its_quests()
    {
        using var world = TestWorld.WithSamples();
        // Finding the template is not enough: it is created, because the group is looked up by
        // name in the finished object.
        foreach (var row in world.Masters.event_masters)
            Assert.NotNull(Stage.Assets.Template(row.backGroundPath).Create().Find("QuestButtonGroup"));
    }

    private static IEnumerable<string> OfEvent(EventMasterVO row)
    {
        // Buttons of the event's sections are taken together, so a single quest or raid button in
        // one section is enough to require that banner. A page count of 0 gives an empty range and
        // so asks for no tutorial picture.
        var buttons = row.section_masters.SelectMany(section => section.button_masters).ToList();
        return
        [
            row.backGroundPath,
            .. row.bgPathes,
            row.dialogBgPath,
            row.dialogButtonPath,
            row.pvPBannerPath,
            OnServer(row.eventBannerURL),
            buttons.Exists(button => button.isQuestButton) ? row.questBannerPath : "",
            buttons.Exists(button => button.isRaidButton) ? row.raidBannerPath : "",
            row.section_masters.Exists(section => section.isVote) ? row.voteBackGroundPath : "",
            string.IsNullOrEmpty(row.score_attack_code) ? "" : row.questListBgPath,
            .. Enumerable.Range(1, row.totalTutorialPageCount).Select(row.GetEventTutorialImagePath),
            .. Enumerable.Range(1, row.voteTutorialPageCount).Select(row.GetVoteEventTutorialImagePath),
        ];
    }

    /// <summary>
    /// A tower with the code "x" needs three pictures, among them
    /// texture2d/event_tower/window/window_x.
    /// </summary>
    private static IEnumerable<string> OfTower(TowerMasterVO row) =>
        new[] { "banner/banner", "window/window", "reward_banner/banner" }.Select(picture => $"texture2d/event_tower/{picture}_{row.code}");

    /// <summary>
    /// The picture of a pack is named after that of its item: item_5 becomes card_pack_5.
    /// </summary>
    private static string CardPack(ItemMasterVO row) => AssetBundlePaths.card_pack_path + row.image_name.Replace("item", "card_pack");

    /// <summary>
    /// OnServer hands its text to Uri, which throws on an empty string, so the stamp card's logo is
    /// asked for only when there is a card. A recommended code such as code_item_0020_0007 becomes
    /// code_unit_0007 before its address is built. Back images are looked up under places/, not
    /// under the path that the row gives.
    /// </summary>
    private static IEnumerable<string> OfGacha(GachaMasterVO row) =>
        [
            row.title_label_path,
            OnServer(row.bannerURL),
            string.IsNullOrEmpty(row.gacha_stamp_card_code) ? "" : OnServer(row.stampCardLogoURL),
            .. row
                .recommended_item_codes.Where(code => code.StartsWith("code_item_0020_"))
                .Select(code => OnServer(row.textURL(code.Replace("item_0020", "unit")))),
            string.IsNullOrEmpty(row.front_image_name) ? "" : row.ItemGachaFrontImagePath(row.front_image_name),
            string.IsNullOrEmpty(row.back_image_name)
                ? ""
                : row.ItemGachaBackImagePath(row.back_image_name).Replace("gameobject/home_bg/home_bg_", "places/"),
        ];

    /// <summary>The server has its pictures under the paths of their addresses.</summary>
    private static string OnServer(string address) => Path.ChangeExtension(new Uri(address).AbsolutePath.TrimStart('/'), null);
}
